// Glow around a storm: ribbons (u along, v across), puffs and lightning. Purely additive light would turn white before this sky.
// It covers much of the picture in many layers, so what can be worked out for each corner is.

pass vec4 color;
pass vec2 uv;

#ifdef VERTEX
// Brighter stretches run along a ribbon.
float wave(float u) {
#if defined(ON_Cloud) || defined(ON_Rayo)
    return 1.0;
#else
    return 0.65 + 0.35 * sin(6.283 * (5.0 * u - 1.2 * eyePlace.w));
#endif
}

void main() {
    gl_Position = eye * vec4(placeInView(), 1);
    uv = texturePlace;
    color.a = paint.a * wave(uv.x);
#ifdef SOFT
    color.rgb = linear(paint.rgb);
#else
    color.rgb = paint.rgb;
#endif
}
#endif

#ifdef PIXEL
out vec4 result;

void main() {
    vec3 glow = _EmissionColor.rgb;
#ifdef ON_Cloud
    float near = max(0.0, 1.0 - length(2.0 * uv - 1.0));
    float g = 0.35 * color.a * near * near;
    result = vec4(glow * color.rgb * 0.3 * g, 0.7 * g);
#elif defined(ON_Rayo)
    // Core, rim and a halo that thins out. No haze: a bolt behind the hills is as sharp as a near one.
    float d = min(abs(2.0 * uv.y - 1.0), 1.0);
    float cover = max(1.0 - smoothstep(0.4, 0.62, d), 0.7 * (1.0 - d));
    result = vec4(mix(_Nucleo.rgb, _Borde.rgb, smoothstep(0.12, 0.26, d)), 1) * (cover * color.a);
#else
    float d = min(abs(2.0 * uv.y - 1.0), 1.0), edge = 1.0 - d;
    float g = 0.35 * edge * edge * edge + 0.65 * (1.0 - smoothstep(0.06, 0.22, d));
    result = vec4(glow, 1) * (0.6 * g * color.a);
#endif
}
#endif
