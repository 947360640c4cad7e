// Falling water: two layers of streaks that run down. v falls by 1 for 8 m, so time is added to it.

pass vec2 uv;
pass vec2 streaks;
pass float body;
pass vec4 air;

#ifdef VERTEX
void main() {
    vec3 world = placeInView();
    gl_Position = eye * vec4(world, 1);
    uv = texturePlace;
    streaks = texturePlace * _BaseMap_ST.xy + _BaseMap_ST.zw;
    body = paint.a;
    air = airAt(world);
}
#endif

#ifdef PIXEL
uniform sampler2D baseMap;
out vec4 result;

void main() {
    float t = eyePlace.w;
    vec2 a = streaks * _Tiling1.xy + vec2(0, t * _Vel1), b = streaks * _Tiling2.xy + vec2(0.37, t * _Vel2);
    float k = streaksAt(baseMap, a, b);
    vec3 c = mix(_ColorAgua.rgb, _ColorEspuma.rgb, smoothstep(1.0 - _Espuma, 1.0, k + 0.25 * (1.0 - body)));
    vec3 light = ambientLight(vec3(0, 0.5, 0)) + 0.5 * mainColor.rgb;
    c *= mix(vec3(luma(light)), light, 0.3);      // the evening sun would turn blue water green
    float alpha = _Alfa * body * smoothstep(0.0, 0.06, uv.x) * (1.0 - smoothstep(0.94, 1.0, uv.x));
    result = vec4(throughAir(c, air), alpha);
}
#endif
