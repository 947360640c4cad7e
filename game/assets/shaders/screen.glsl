// Passes over the whole picture, or over some of its rows. One of COPY, BLUR, FOCUS, GLOW, GRADE, EDGES is defined; GRADE goes
// with BLUR as well.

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

// Radius of the miniature blur in pixels of a picture of 1080 lines. set[1]: centre, half width of the sharp band, strength, softness
float miniature(float v) { return set[1].z * pow(clamp((abs(v - set[1].x) - set[1].y) / max(0.5 - set[1].y, 0.001), 0.0, 1.0), set[1].w); }

// The picture that is to be graded.
vec3 picture() {
#ifdef BLUR
    // One direction of the miniature blur. set[0]: step of one texel; texels in a pixel of 1080 lines; samples on each side
    float r = miniature(uv.y) * set[0].z, far = max(r / set[0].w, 1.0);
    vec3 sum = texture(baseMap, uv).rgb;
    float all = 1.0;
    for (float x = far; x < r + 1.0; x += far) {
        float w = min(r + 1.0 - x, 1.0) * (1.0 - 0.6 * min(x * x / (r * r), 1.0));     // the last sample comes in by degrees
        vec2 d = set[0].xy * x;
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
// A hint of focus. set[0]: one pixel at 1080 lines; set[2]: focus distance, largest radius, near, far; set[3].x: blades
const float SHARP = 10.0;       // metres before and behind the focus, which lies behind the hero: its face must not blur

void main() {
    float z = texture(otherMap, uv).r * 2.0 - 1.0;
    float d = 2.0 * set[2].z * set[2].w / (set[2].w + set[2].z - z * (set[2].w - set[2].z));
    float r = set[2].y * min(max(abs(d - set[2].x) - SHARP, 0.0) / max(d, 0.1), 1.0);
    // A hint of it: most of the light stays near its place.
    vec3 sum = texture(baseMap, uv).rgb;
    float all = 1.0, gap = 3.14159 / max(set[3].x, 3.0);
    for (int i = 0; i < 12; i++) {
        float a = 2.4 * float(i), k = sqrt((float(i) + 0.5) / 12.0), w = (1.0 - k * k) * (1.0 - k * k);
        k *= cos(gap) / cos(mod(a, 2.0 * gap) - gap);      // spots take the shape of the shutter: a polygon between its blades
        sum += w * texture(baseMap, uv + set[0].xy * r * k * vec2(cos(a), sin(a))).rgb;
        all += w;
    }
    result = vec4(sum / all, 1);
}
#endif

#ifdef GLOW
// Bright parts, smaller and softer each time. set[0]: one texel; set[2].x: threshold, 0 after the first time
void main() {
    vec3 c = vec3(0);
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            c += texture(baseMap, uv + 1.5 * set[0].xy * vec2(x, y)).rgb * float((2 - x * x) * (2 - y * y)) / 16.0;
    float m = max(c.r, max(c.g, c.b));
    result = vec4(c * (set[2].x > 0.0 ? max(m - set[2].x, 0.0) / max(m, 0.001) : 1.0), 1);
}
#endif

// Light to display value. Roots are quicker than powers, and within a tenth of a step of 255 the same.
vec3 display(vec3 c) {
    vec3 r = sqrt(c);
    return mix(c * 12.92, -0.07843 - 0.05250 * c + 0.82557 * r + 0.30506 * sqrt(r), step(0.0038, c));
}

#ifdef GRADE
// Glow, exposure, contrast, saturation and tone curve in one go; the brightness goes along for the edges.
// set[2]: exposure factor, contrast, saturation, glow; [3]: filter colour; [4]: vignette, its softness, start of the tone curve;
// [5], [6], [7]: shadows, midtones, highlights, each with what it adds; [8]: colour of the vignette; [0].w: 1 on the window itself, which must be opaque
void main() {
    vec3 c = picture();
#ifdef GLOWING
    c += texture(glowMap, uv).rgb * set[2].w;
#endif
    c = max(c * set[3].rgb * set[2].x, 0.0);
    c = 0.18 * pow(c / 0.18, vec3(set[2].y));
    c = max(mix(vec3(luma(c)), c, set[2].z), 0.0);
#ifdef RICH_GRADE
    float l = luma(c), dark = 1.0 - smoothstep(0.0, 0.3, l), bright = smoothstep(0.55, 1.0, l);
    c *= (set[5].rgb + set[5].w) * dark + (set[6].rgb + set[6].w) * (1.0 - dark - bright) + (set[7].rgb + set[7].w) * bright;
    vec2 edge = abs(uv - 0.5) * set[4].x;
    c = mix(set[8].rgb, c, pow(clamp(1.0 - dot(edge, edge), 0.0, 1.0), set[4].y));
#endif
    c = mix(c, 1.0 - 0.04 / max(c - 0.6, 0.2), step(set[4].z, c));
    c = display(c);
    // Half a step of noise: the sky shows bands otherwise.
    c = mixed(c + (hash(gl_FragCoord.xy) - 0.5) / 255.0);
    result = vec4(c, max(dot(c, vec3(0.299, 0.587, 0.114)), set[0].w));
}
#endif

#ifdef EDGES
// Smooths stairs: brightness changes across an edge, so each pixel takes from its neighbours along it. set[0]: one texel
void main() {
    ivec2 p = ivec2(gl_FragCoord.xy);
    vec3 middle = texelFetch(baseMap, p, 0).rgb;
    vec2 rise = vec2(texelFetch(baseMap, p + ivec2(1, 0), 0).a - texelFetch(baseMap, p - ivec2(1, 0), 0).a,
        texelFetch(baseMap, p + ivec2(0, 1), 0).a - texelFetch(baseMap, p - ivec2(0, 1), 0).a);
    float steep = length(rise);
    vec2 along = vec2(-rise.y, rise.x) / max(steep, 0.001) * set[0].xy * 1.3;
    vec3 soft = 0.5 * (texture(baseMap, uv + along).rgb + texture(baseMap, uv - along).rgb);
    result = vec4(mixed(mix(middle, soft, smoothstep(0.04, 0.16, steep) * 0.75)), 1);
}
#endif

#ifdef COPY
void main() { result = vec4(texture(baseMap, uv).rgb, 1); }
#endif
#endif
