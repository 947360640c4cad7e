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
#else
    float d = min(abs(2.0 * uv.y - 1.0), 1.0), edge = 1.0 - d;
    float g = 0.35 * edge * edge * edge + 0.65 * (1.0 - smoothstep(0.06, 0.22, d));
    result = vec4(glow, 1) * (0.6 * g * color.a);
#endif
}
#endif
