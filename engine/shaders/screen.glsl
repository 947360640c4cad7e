// Passes over the whole picture, or over some of its rows. One of COPY, BLUR, FOCUS, GLOW, GRADE, EDGES is defined; GRADE goes
// with BLUR as well. The inputs, such as _Step, are the fields of ScreenInputs.cs.

pass vec2 uv;

#ifdef VERTEX
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    gl_Position = vec4(corner, 0, 1);
    uv = corner * 0.5 + 0.5;
}
#endif

#ifdef PIXEL
uniform sampler2D baseMap;      // the picture
uniform sampler2D otherMap;     // blurred picture or depth
uniform sampler2D glowMap;
out vec4 result;

// Radius of the miniature blur in pixels of a picture of 1080 lines.
float miniature(float v) { return _BlurRadius * pow(clamp((abs(v - _BandCenter) - _BandClear) / max(0.5 - _BandClear, 0.001), 0.0, 1.0), _BlurSoftness); }

// The picture that is to be graded.
vec3 picture() {
#ifdef BLUR
    // One direction of the miniature blur.
    float r = miniature(uv.y) * _TexelsPerPixel, far = max(r / _SamplesPerSide, 1.0);
    vec3 sum = texture(baseMap, uv).rgb;
    float all = 1.0;
    for (float x = far; x < r + 1.0; x += far) {
        float w = min(r + 1.0 - x, 1.0) * (1.0 - 0.6 * min(x * x / (r * r), 1.0));     // the last sample comes in by degrees
        vec2 d = _Step * x;
        sum += w * (texture(baseMap, uv + d).rgb + texture(baseMap, uv - d).rgb);
        all += 2.0 * w;
    }
    return sum / all;
#elif defined(EXACT)
    return texelFetch(baseMap, ivec2(gl_FragCoord.xy), 0).rgb;
#else
    return texture(baseMap, uv).rgb;
#endif
}

#if defined(BLUR) && !defined(GRADE)
void main() { result = vec4(picture(), 1); }
#endif

#ifdef MIXED
// Where the blur begins, the blurred picture comes in by degrees.
vec3 mixed(vec3 sharp) { return mix(sharp, texture(otherMap, uv).rgb, smoothstep(1.0, 2.2, miniature(uv.y))); }
#else
vec3 mixed(vec3 sharp) { return sharp; }
#endif

#ifdef FOCUS
// A hint of focus.
const float SHARP = 10.0;       // metres before and behind the focus, which lies behind the hero: its face must not blur

void main() {
    float z = texture(otherMap, uv).r * 2.0 - 1.0;
    float d = 2.0 * _Near * _Far / (_Far + _Near - z * (_Far - _Near));
    float r = _FocusRadius * min(max(abs(d - _FocusDistance) - SHARP, 0.0) / max(d, 0.1), 1.0);
    // A hint of it: most of the light stays near its place.
    vec3 sum = texture(baseMap, uv).rgb;
    float all = 1.0, gap = 3.14159 / max(_Blades, 3.0);
    for (int i = 0; i < 12; i++) {
        float a = 2.4 * float(i), k = sqrt((float(i) + 0.5) / 12.0), w = (1.0 - k * k) * (1.0 - k * k);
        k *= cos(gap) / cos(mod(a, 2.0 * gap) - gap);      // spots take the shape of the shutter: a polygon between its blades
        sum += w * texture(baseMap, uv + _Step * r * k * vec2(cos(a), sin(a))).rgb;
        all += w;
    }
    result = vec4(sum / all, 1);
}
#endif

#ifdef GLOW
// Bright parts, smaller and softer each time.
void main() {
    vec3 c = vec3(0);
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            c += texture(baseMap, uv + 1.5 * _Step * vec2(x, y)).rgb * float((2 - x * x) * (2 - y * y)) / 16.0;
    float m = max(c.r, max(c.g, c.b));
    result = vec4(c * (_GlowThreshold > 0.0 ? max(m - _GlowThreshold, 0.0) / max(m, 0.001) : 1.0), 1);
}
#endif

// Light to display value. Roots are quicker than powers, and within a tenth of a step of 255 the same.
vec3 display(vec3 c) {
    vec3 r = sqrt(c);
    return mix(c * 12.92, -0.07843 - 0.05250 * c + 0.82557 * r + 0.30506 * sqrt(r), step(0.0038, c));
}

#ifdef GRADE
// Glow, exposure, contrast, saturation and tone curve in one go; the brightness goes along for the edges.
void main() {
    vec3 c = picture();
#ifdef GLOWING
    c += texture(glowMap, uv).rgb * _Glow;
#endif
    c = max(c * _Filter * _Exposure, 0.0);
    c = 0.18 * pow(c / 0.18, vec3(_Contrast));
    c = max(mix(vec3(luma(c)), c, _Saturation), 0.0);
#ifdef RICH_GRADE
    float l = luma(c), dark = 1.0 - smoothstep(0.0, 0.3, l), bright = smoothstep(0.55, 1.0, l);
    c *= (_Shadows.rgb + _Shadows.w) * dark + (_Midtones.rgb + _Midtones.w) * (1.0 - dark - bright) + (_Highlights.rgb + _Highlights.w) * bright;
    vec2 edge = abs(uv - 0.5) * _Vignette;
    c = mix(_VignetteColor, c, pow(clamp(1.0 - dot(edge, edge), 0.0, 1.0), _VignetteSoftness));
#endif
    c = mix(c, 1.0 - 0.04 / max(c - 0.6, 0.2), step(_ToneBend, c));
    c = display(c);
    // Half a step of noise: the sky shows bands otherwise.
    c = mixed(c + (hash(gl_FragCoord.xy) - 0.5) / 255.0);
    result = vec4(c, max(dot(c, vec3(0.299, 0.587, 0.114)), _Opaque));
}
#endif

#ifdef EDGES
// Smooths stairs: brightness changes across an edge, so each pixel takes from its neighbours along it.
void main() {
    ivec2 p = ivec2(gl_FragCoord.xy);
    vec3 middle = texelFetch(baseMap, p, 0).rgb;
    vec2 rise = vec2(texelFetch(baseMap, p + ivec2(1, 0), 0).a - texelFetch(baseMap, p - ivec2(1, 0), 0).a,
        texelFetch(baseMap, p + ivec2(0, 1), 0).a - texelFetch(baseMap, p - ivec2(0, 1), 0).a);
    float steep = length(rise);
    vec2 along = vec2(-rise.y, rise.x) / max(steep, 0.001) * _Step * 1.3;
    vec3 soft = 0.5 * (texture(baseMap, uv + along).rgb + texture(baseMap, uv - along).rgb);
    result = vec4(mixed(mix(middle, soft, smoothstep(0.04, 0.16, steep) * 0.75)), 1);
}
#endif

#ifdef COPY
void main() { result = vec4(texture(baseMap, uv).rgb, 1); }
#endif
#endif
