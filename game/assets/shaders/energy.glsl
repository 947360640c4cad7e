// Glow around a storm: ribbons (u along, v across) and puffs. Purely additive light would turn white before this sky.
// It covers much of the picture in many layers, so what can be worked out for each corner is.

pass vec4 color;
pass vec2 uv;

#ifdef VERTEX
// Brighter stretches run along a ribbon.
float wave(float u) {
#ifdef ON_Cloud
    return 1.0;
#else
    return 0.65 + 0.35 * sin(6.283 * (5.0 * u - 1.2 * eyePlace.w));
#endif
}

#ifdef SOFT
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 paint;
layout(location = 2) in vec2 texturePlace;
void main() {
    gl_Position = eye * vec4(position, 1);
    color = vec4(linear(paint.rgb), paint.a * wave(texturePlace.x));
    uv = texturePlace;
}
#else
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 paint;
layout(location = 3) in vec2 texturePlace;
layout(location = 4) in vec4 toWorldX;
layout(location = 5) in vec4 toWorldY;
layout(location = 6) in vec4 toWorldZ;
layout(location = 8) in vec4 shine;
void main() {
    vec4 p = vec4(position, 1);
    vec3 world = vec3(dot(toWorldX, p), dot(toWorldY, p), dot(toWorldZ, p));
    world.y -= shine.w * bendDrop(world.xz);
    gl_Position = eye * vec4(world, 1);
    color = vec4(paint.rgb, paint.a * wave(texturePlace.x));
    uv = texturePlace;
}
#endif
#endif

#ifdef PIXEL
out vec4 result;

void main() {
    vec3 glow = _EmissionColor.rgb;
#ifdef ON_Cloud
    float near = max(0.0, 1.0 - length(2.0 * uv - 1.0));
    float g = 0.35 * color.a * near * near;
    result = vec4(glow * color.rgb * 0.3 * g, 0.7 * g);
#else
    float d = min(abs(2.0 * uv.y - 1.0), 1.0), edge = 1.0 - d;
    float g = 0.35 * edge * edge * edge + 0.65 * (1.0 - smoothstep(0.06, 0.22, d));
    result = vec4(glow, 1) * (0.6 * g * color.a);
#endif
}
#endif
