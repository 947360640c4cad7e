// What every program shares: the values of this frame, the bent ground, haze, colour and noise.
// Each file holds both stages; VERTEX or PIXEL is defined, and the two are joined by "pass" variables.

#ifdef VERTEX
#define pass out
invariant gl_Position;      // neighbours are drawn by different programs, and must meet without a seam
#else
#define pass in
#endif

// FLAT pieces take what is a matter of the face from the last corner of each triangle.
#ifdef FLAT
#define face flat
#else
#define face smooth
#endif

layout(std140) uniform Frame {
    mat4 eye;               // world to clip space
    vec4 eyePlace;          // camera; w = game time in seconds
    vec4 eyeAhead;          // view direction; w = metres per pixel one metre away
    vec4 bend;              // centre x, centre z, strength, deepest drop
    vec4 fog;               // colour; w = 1 while there is any
    vec4 fogRange;          // start, 1 / length, share of the sunset haze; w = 10 / distance at which shadows end
    vec4 skyLight, equatorLight, groundLight;
    vec4 skyTop, skyMiddle, skyLow, skyUnder;
    vec4 toSun;             // the drawn sun; w = 1 while there is one

    // The one light with shadows: a sun (mainPlace = direction to it, w = 0) or a spot (its place, w = 1).
    vec4 mainPlace;
    vec4 mainColor;         // w = share of the light that a shadow takes away
    vec4 mainCone;          // direction of a spot, cosine of its outer half angle
    vec4 mainReach;         // cosine of the inner half angle, 1 / range, size of a shadow texel in metres, normal bias
    mat4 mainView;          // world to the first shadow map, 0 to 1
    vec4 mapScale[4];       // the other maps see the same light, scaled and shifted
    vec4 mapShift[4];
    vec4 mapPlace[4];       // where each map lies in the shared texture: scale x, y, offset x, y

    float softShadows;      // 1 or 0
    float shadowMaps;       // how many
    float reflections;      // their strength
    float mirrorReady;      // 1 while there is a cube to look into
    vec4 roomMiddle, roomHalf;      // the room that the cube shows, and half its sides
    vec4 fillTo[5];
    vec4 fillColor[5];
    vec4 lampPlace[32];     // w = 1 / range
    vec4 lampColor[32];     // w = cosine of the inner half angle
    vec4 lampCone[32];      // direction, cosine of the outer half angle; -3 for a point light
};

uniform vec4 set[12];       // inputs of the material or of the pass; the engine defines a name for each

const vec3 LUMA = vec3(0.2126, 0.7152, 0.0722);
float luma(vec3 c) { return dot(c, LUMA); }

float bendDrop(vec2 xz) {
    vec2 d = xz - bend.xy;
    return bend.w * (1.0 - exp(-bend.z * dot(d, d) / max(bend.w, 0.001)));
}

// What a vertex brings. MESH: a piece of a mesh, which many instances share. SOFT: a corner of a quad that was made for this
// picture, so it stands in its place already.
#if defined(VERTEX) && defined(MESH)
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 facing;        // w = shade, -1 to 1
layout(location = 2) in vec4 paint;         // linear; w = surface, or opacity of a sheet
layout(location = 3) in vec2 texturePlace;
layout(location = 4) in vec4 toWorldX;      // of the instance, as the rest
layout(location = 5) in vec4 toWorldY;
layout(location = 6) in vec4 toWorldZ;
layout(location = 7) in vec4 tint;
layout(location = 8) in vec4 shine;         // emission, bend factor
layout(location = 9) in vec4 coat;          // metallic, smoothness, wet, takes shadows
layout(location = 10) in uvec2 nearLamps;   // eight numbers, 255 ends the list

vec3 unbentPlace() { return vec3(dot(toWorldX, vec4(position, 1)), dot(toWorldY, vec4(position, 1)), dot(toWorldZ, vec4(position, 1))); }
vec3 sunk(vec3 world) { return vec3(world.x, world.y - shine.w * bendDrop(world.xz), world.z); }
vec3 placeInView() { return sunk(unbentPlace()); }
#elif defined(VERTEX) && defined(SOFT)
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 paint;         // display colour
layout(location = 2) in vec2 texturePlace;

vec3 placeInView() { return position; }
#endif

vec3 linear(vec3 c) {
    float m = max(1.0, max(c.r, max(c.g, c.b)));   // keeps the hue of colours above 1
    c /= m;
    return mix(c / 12.92, pow((c + 0.055) / 1.055, vec3(2.4)), step(0.04045, c)) * m;
}

// Colour of the air between the eye and a (bent) place; w = how much of it there is.
vec4 airAt(vec3 place) {
    vec3 way = place - eyePlace.xyz;
    float d = length(way);
    float far = clamp((d - fogRange.x) * fogRange.y, 0.0, 1.0) * fog.w;
    // Lilac haze of the evening, warm towards the sun. From high above there is less air to look through.
    float sunward = max(dot(way / max(d, 0.01), toSun.xyz), 0.0);
    sunward *= sunward;
    sunward *= sunward;
    float haze = smoothstep(55.0, 260.0, d) * fogRange.z * mix(0.42, 0.26, smoothstep(20.0, 60.0, eyePlace.y));
    vec3 tint = mix(vec3(0.52, 0.40, 0.58), vec3(1.0, 0.60, 0.36), sunward);
    float all = 1.0 - (1.0 - haze) * (1.0 - far);
    return vec4(tint * haze * (1.0 - far) + fog.rgb * far, all);
}

vec3 throughAir(vec3 c, vec4 air) { return c * (1.0 - air.a) + air.rgb; }

// The evening sky without its sun, for things that mirror it.
vec3 skyAt(float y) {
    vec3 c = mix(skyLow.rgb, skyMiddle.rgb, smoothstep(0.0, 0.16, y));
    c = mix(c, skyTop.rgb, smoothstep(0.12, 0.62, y));
    return mix(c, skyUnder.rgb, 1.0 - smoothstep(-0.10, 0.02, y));
}

float hash(vec2 p) {
    p = fract(p * vec2(0.1731, 0.2897));
    p += dot(p, p.yx + 27.31);
    return fract((p.x + p.y) * p.x);
}

float noise(vec2 p) {
    vec2 i = floor(p), f = p - i;
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

vec3 ambientLight(vec3 n) { return mix(equatorLight.rgb, n.y > 0.0 ? skyLight.rgb : groundLight.rgb, abs(n.y)); }

// Lights without shadows; those that are off are black. No loop: it would cost more than the sum.
vec3 fillLight(vec3 n) {
    return fillColor[0].rgb * max(dot(n, fillTo[0].xyz), 0.0) + fillColor[1].rgb * max(dot(n, fillTo[1].xyz), 0.0)
        + fillColor[2].rgb * max(dot(n, fillTo[2].xyz), 0.0) + fillColor[3].rgb * max(dot(n, fillTo[3].xyz), 0.0)
        + fillColor[4].rgb * max(dot(n, fillTo[4].xyz), 0.0);
}

float cone(vec3 toLight, vec3 way, float outer, float inner) { return smoothstep(outer, inner, -dot(toLight, way)); }

float fade(float d2, float inverseRange) {
    float r = d2 * inverseRange * inverseRange;
    float near = clamp(1.0 - r * r, 0.0, 1.0);
    return near * near / max(d2, 0.05);
}

// The light with shadows, as it falls on an unbent place with this normal.
vec3 mainLight(vec3 place, vec3 n) {
    vec3 way = mainPlace.xyz - place * mainPlace.w;
    float d2 = dot(way, way);
    way *= inversesqrt(d2);
    float reach = mix(1.0, fade(d2, mainReach.y) * cone(way, mainCone.xyz, mainCone.w, mainReach.x), mainPlace.w);
    return mainColor.rgb * max(dot(n, way), 0.0) * reach;
}

#ifdef PIXEL
uniform sampler2DShadow shadowMap;

// The light of a colour picture. Software OpenGL is given its square root, which it reads much sooner than display values.
vec4 colorAt(sampler2D picture, vec2 uv) {
    vec4 c = texture(picture, uv);
#ifdef FACE_LIGHT
    c.rgb *= c.rgb;
#endif
    return c;
}

// Streaks on water, in two layers. Sharper by one mip level: seen at a slant they would fade too early.
float streaksAt(sampler2D picture, vec2 one, vec2 other) { return 0.6 * texture(picture, one, -1.0).r + 0.4 * texture(picture, other, -1.0).r; }

// A tent five texels wide. It touches six in a row; each read blends a pair of them, so three by three reads are enough.
float tentAt(vec3 s) {
    if (softShadows < 0.5) return texture(shadowMap, s);
    vec2 size = vec2(textureSize(shadowMap, 0)), p = s.xy * size - 2.5, first = floor(p), f = p - first, x = 0.5 - f;
    // Areas under the tent, in 1 / 12.5: of the outer pairs and their outermost texels, then of the middle pair.
    vec2 left = (2.0 - f) * (2.0 - f), right = (1.0 + f) * (1.0 + f), middle = 12.5 - left - right;
    vec2 a = first + 0.5 + (left - (1.0 - f) * (1.0 - f)) / left;
    vec2 b = first + 2.5 + (6.25 - right - 5.0 * x + x * abs(x)) / middle;
    vec2 c = first + 4.5 + f * f / right;
    a /= size;
    b /= size;
    c /= size;
    vec3 below = vec3(texture(shadowMap, vec3(a.x, a.y, s.z)), texture(shadowMap, vec3(b.x, a.y, s.z)), texture(shadowMap, vec3(c.x, a.y, s.z)));
    vec3 level = vec3(texture(shadowMap, vec3(a.x, b.y, s.z)), texture(shadowMap, vec3(b.x, b.y, s.z)), texture(shadowMap, vec3(c.x, b.y, s.z)));
    vec3 above = vec3(texture(shadowMap, vec3(a.x, c.y, s.z)), texture(shadowMap, vec3(b.x, c.y, s.z)), texture(shadowMap, vec3(c.x, c.y, s.z)));
    return dot(below * left.y + level * middle.y + above * right.y, vec3(left.x, middle.x, right.x)) / 156.25;
}

// 1 in the light, 0 in the shadow. The maps lie in one texture; the first that holds the place counts.
float shadowAt(vec4 place) {
    vec3 s = place.xyz / place.w;
    int maps = int(shadowMaps);
    for (int i = 0; i < maps; i++) {
        vec3 q = s * mapScale[i].xyz + mapShift[i].xyz;
        vec2 edge = abs(q.xy - 0.5);
        if (max(edge.x, edge.y) > 0.49 || abs(q.z - 0.5) > 0.5 && i < maps - 1) continue;
        return tentAt(vec3(q.xy * mapPlace[i].xy + mapPlace[i].zw, min(q.z, 1.0)));
    }
    return 1.0;
}

// The same in one read, from the place in each of two maps that lie one above the other. It asks for nothing of the frame:
// software OpenGL fetches every such number anew for every few pixels.
float shadowAt(vec4 place, vec3 far) {
    vec3 s = place.xyz / place.w;
    vec2 edge = abs(s.xy - 0.5);
    vec3 q = max(edge.x, edge.y) < 0.49 ? s : vec3(clamp(far.xy, 0.002, 0.998) + vec2(0, 1), far.z);
    return texture(shadowMap, vec3(q.x, 0.5 * q.y, min(q.z, 1.0)));
}
#endif
