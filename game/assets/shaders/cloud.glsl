// Clouds hold their light in their colours. A ramp over the facing keeps them from looking like boulders.

face pass vec3 color;

#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 facing;
layout(location = 2) in vec4 paint;
layout(location = 4) in vec4 toWorldX;
layout(location = 5) in vec4 toWorldY;
layout(location = 6) in vec4 toWorldZ;
layout(location = 7) in vec4 tint;
layout(location = 8) in vec4 shine;

void main() {
    vec4 p = vec4(position, 1);
    vec3 world = vec3(dot(toWorldX, p), dot(toWorldY, p), dot(toWorldZ, p));
    world.y -= shine.w * bendDrop(world.xz);
    gl_Position = eye * vec4(world, 1);
    float up = normalize(vec3(dot(toWorldX.xyz, facing.xyz), dot(toWorldY.xyz, facing.xyz), dot(toWorldZ.xyz, facing.xyz))).y;
    vec3 ramp = mix(vec3(1.0, 0.36, 0.43), vec3(1.06, 0.86, 0.62), smoothstep(-0.6, 0.7, up));
    color = mix(paint.rgb, ramp, 0.65) * _Tint.rgb;
}
#endif

#ifdef PIXEL
out vec4 result;
void main() { result = vec4(color, 1); }
#endif
