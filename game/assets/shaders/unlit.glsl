// Plain colour: signs, cones of light, particles, trails. SOFT geometry arrives bent, as quads made for this picture.

pass vec4 color;
pass vec2 uv;
pass vec4 air;

#ifdef VERTEX
#ifdef SOFT
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 paint;         // display colour
layout(location = 2) in vec2 texturePlace;

void main() {
    gl_Position = eye * vec4(position, 1);
    color = vec4(linear(paint.rgb), paint.a) * _BaseColor;
    air = airAt(position);
    uv = texturePlace * _BaseMap_ST.xy + _BaseMap_ST.zw;
}
#else
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 paint;         // linear
layout(location = 3) in vec2 texturePlace;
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
    color = paint * tint;
    air = airAt(world);
    uv = texturePlace * _BaseMap_ST.xy + _BaseMap_ST.zw;
}
#endif
#endif

#ifdef PIXEL
uniform sampler2D baseMap;
out vec4 result;

void main() {
    vec4 c = color * texture(baseMap, uv);
    result = vec4(throughAir(c.rgb, air), c.a);
}
#endif
