// River and lake. The vertex colour's green is 0 at the shore and 1 in open water.

pass vec3 bent;
pass vec4 dye;
pass vec2 flow;
pass float depth;
pass vec4 air;

#ifdef VERTEX
void main() {
    vec3 world = unbentPlace();
    flow = _UsaUV > 0.5 ? texturePlace.yx : world.xz * 0.125;     // y runs with the current
    flow = flow * _BaseMap_ST.xy + _BaseMap_ST.zw;
    dye = tint;
    bent = sunk(world);
    gl_Position = eye * vec4(bent, 1);
    depth = paint.g;
    air = airAt(bent);
}
#endif

#ifdef PIXEL
uniform sampler2D baseMap;
out vec4 result;

void main() {
    float t = eyePlace.w, run = _Flujo * t, wave = _Vel * t;
    vec2 q = flow * _Escala + _Amp * vec2(sin(6.283 * flow.y + wave), sin(8.17 * flow.x + 0.8 * wave)) - vec2(0, run);
    float s = streaksAt(baseMap, q, 1.7 * q + vec2(0.37, -0.6 * run));
    float foam = smoothstep(0.80, 1.05, 1.0 - depth + 0.35 * s);
    float white = min(_Vetas * smoothstep(0.42, 0.75, s) + 0.75 * foam, 1.0);
    vec3 body = mix(vec3(0.296, 0.749, 0.823), vec3(0.040, 0.296, 0.477), smoothstep(0.0, 0.9, depth)) * dye.rgb;
    vec3 up = vec3(0, 1, 0), toEye = normalize(eyePlace.xyz - bent);
    vec3 light = skyLight.rgb + mainLight(bent, up) + fillLight(up);
    vec3 c = mix(mix(body, vec3(1), white) * light, vec3(1.0, 0.420, 0.263), 0.35 * pow(clamp(1.0 - toEye.y, 0.0, 1.0), 3.0));
    result = vec4(throughAir(c, air), max(0.55 + 0.35 * depth, white) * dye.a);
}
#endif
