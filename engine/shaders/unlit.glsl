// Plain colour: signs, cones of light, particles, trails.

face pass vec4 color;
pass vec4 air;
#ifndef NO_MAP      // such meshes come without texture places: the buffer holds anything there
pass vec2 uv;
#endif

#ifdef VERTEX
void main() {
    vec3 place = placeInView();
    gl_Position = eye * vec4(place, 1);
    air = airAt(place);
#ifndef NO_MAP
    uv = texturePlace * _BaseMap_ST.xy + _BaseMap_ST.zw + fract(_Desliza.xy * eyePlace.w);
#endif
#ifdef SOFT
    color = vec4(linear(paint.rgb), paint.a) * _BaseColor;
#else
    color = paint * tint;
#endif
}
#endif

#ifdef PIXEL
uniform sampler2D baseMap;
out vec4 result;

void main() {
    vec4 c = color;
#ifndef NO_MAP
    c *= colorAt(baseMap, uv);
#endif
    result = vec4(throughAir(c.rgb, air), c.a);
}
#endif
