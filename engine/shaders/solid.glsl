// Everything that is lit and opaque. Materials differ by the surface id that a vertex carries.
//
// On a graphics card light is worked out for each pixel. Software OpenGL has many pixels and few hands: FACE_LIGHT moves
// the same function to the last corner of each triangle. FLAT pieces take normal, colour and surface from that corner.

const float PLASTER = 0.0, WOOD = 1.0, ROOFING = 2.0, ROCK = 3.0, TRIM = 4.0, LIT_GLASS = 5.0, SIGN = 6.0;
const float GRASS = 7.0, ROUGH = 8.0, GLASS = 9.0, METAL = 10.0;

struct Light { vec3 still, main; };     // without and with the light that casts shadows

#ifdef FACE_LIGHT
face pass vec3 litStill;
face pass vec3 litMain;
pass vec3 farShadowPlace;
#else
face pass vec3 albedo;
face pass vec3 glow;
face pass vec4 finish;                  // metallic, smoothness, wet
face pass vec3 normal;
flat pass uvec2 lamps;
pass vec3 place;
pass vec3 bent;
#endif
#ifndef ALL_TRIM
flat pass float surface;
flat pass vec4 rows;                    // how a pattern lies on the face: up along x and y, sideways along x and z
#elif defined(PIXEL)
const float surface = TRIM;
#endif
pass vec4 local;                        // place in the mesh's own space; w = shade of the wall's foot
pass vec4 shadowPlace;
pass vec4 air;
#ifdef TEXTURED
pass vec2 uv;
#endif

#if defined(PIXEL) && !defined(FACE_LIGHT)
uniform samplerCube mirrorMap;
// What lies in a direction. The way ends at a wall of the room, and the cube knows that spot as seen from the room's middle.
// It holds upright pictures, so up and down change places.
vec3 mirrorAt(vec3 way, vec3 place, float blur) {
    if (mirrorReady < 0.5) return skyAt(way.y);
    vec3 here = clamp(place - roomMiddle.xyz, -0.99 * roomHalf.xyz, 0.99 * roomHalf.xyz), walls = (roomHalf.xyz - here * sign(way)) / max(abs(way), 1e-6);
    way = here + way * min(walls.x, min(walls.y, walls.z));
    return textureLod(mirrorMap, way * vec3(1, -1, 1), blur * 5.0).rgb;
}
#else
vec3 mirrorAt(vec3 way, vec3 place, float blur) { return skyAt(way.y); }
#endif

Light lightOn(vec3 color, float id, vec3 n, vec3 place, vec3 bent, vec3 glow, vec4 finish, uvec2 lamps) {
    vec3 toEye = eyePlace.xyz - bent;
    float distance = length(toEye);
    toEye /= distance;

    vec3 still = ambientLight(n);
    vec3 main = mainLight(place, n);
    still += fillLight(n);
#ifdef LAMPS
    for (int i = 0; i < 8; i++) {
        uint lamp = ((i < 4 ? lamps.x : lamps.y) >> uint(8 * (i & 3))) & 255u;
        if (lamp == 255u) break;
        vec3 way = lampPlace[lamp].xyz - place;
        float d2 = dot(way, way);
        way *= inversesqrt(max(d2, 1e-6));
#ifdef FACE_LIGHT
        d2 = max(d2, 3.0);      // one corner speaks for the whole face: close to the lamp it would set a long post alight
#endif
        still += lampColor[lamp].rgb * max(dot(n, way), 0.0) * fade(d2, lampPlace[lamp].w) * cone(way, lampCone[lamp].xyz, lampCone[lamp].w, lampColor[lamp].w);
    }
#endif

    float grey = luma(color);
    if (id <= ROOFING) color = max(mix(vec3(grey), color, 1.22), 0.0);   // plaster, wood and roofs: in the shade they turn grey otherwise

    // Leaves and lawns: warmer than their paint, and light comes through them.
    float green = clamp((color.g - max(color.r, color.b)) * 8.0, 0.0, 1.0) * ((id == TRIM || id == GRASS) ? 1.0 : 0.0);
#ifdef ON_Trasluz
    green *= 1.0 - min(_Trasluz, 1.0);   // what glows through is no leaf: in mint it would turn yellow
#endif
    color = mix(color, vec3(color.r + 0.13 * color.g, 0.86 * color.g, 0.6 * color.b), green);
    if (id == TRIM) still += green * vec3(0.26, 0.17, 0.05) * (1.0 - max(dot(n, toSun.xyz), 0.0)) * toSun.w;

    // The painted landscape holds the sun already; lit twice, the hills are mud.
    float painted = (id == ROCK || id == GRASS || id == ROUGH) ? 0.5 * smoothstep(35.0, 110.0, distance) * fogRange.z : 0.0;
    still = mix(still, vec3(0.8, 0.7, 0.8), painted);
    main *= 1.0 - painted;

#ifdef ON_Trasluz
    // We look at the shaded side of such slabs; light that shines through keeps them from being grey cardboard.
    vec3 hue = color / max(grey, 0.01);
    still += _Trasluz * 0.3 * (1.0 - 0.75 * max(n.y, 0.0)) * (0.8 * pow(hue, vec3(2.2))
        + 0.55 * mainColor.rgb * (0.5 - 0.5 * dot(n, toSun.xyz)) * pow(max(dot(-toEye, toSun.xyz), 0.0), 3.0));
#endif

    Light l = Light(color * still, color * main);

#ifndef FACE_LIGHT
    vec3 half_ = normalize(toEye + normalize(mainPlace.xyz - place * mainPlace.w));
    l.main += 0.3 * finish.y * finish.y * main * pow(max(dot(n, half_), 0.0), 8.0 + 120.0 * finish.y);

    // Metal and wet road mirror more the flatter one looks at them.
    if (finish.x > 0.5 || finish.z > 0.5 || id == METAL) {
        float first = mix(0.04, 1.0, finish.x), glance = 1.0 - max(dot(n, toEye), 0.0), g2 = glance * glance;
        l.still += reflections * (first + (1.0 - first) * finish.y * g2 * g2 * glance) * mirrorAt(reflect(-toEye, n), bent, 1.0 - finish.y);
    }
#endif

    // Panes look up even when we look down on them: mirrored lawn is dead.
    vec3 mirrored = reflect(-toEye, n);
    float rim = 1.0 - max(dot(n, toEye), 0.0);
    rim *= rim;
    if (id == GLASS) {
        float k = mix(0.26, 0.75, rim * rim);
        l.still = mix(l.still, mirrorAt(vec3(mirrored.x, abs(mirrored.y), mirrored.z), bent, 0.15) * vec3(0.46, 0.60, 0.82), k);
        l.main *= 1.0 - k;
    }
    if (id == METAL) {
        float bands = 0.5 + 0.5 * sin(7.0 * dot(n, toEye) + 4.0 * n.y);
        l.still = mix(l.still, (3.0 * color + 0.06) * (0.25 + 1.5 * bands) * luma(still + main), 0.75);
        l.main *= 0.25;
    }
    if (id == LIT_GLASS || id == SIGN) l = Light(color * (id == SIGN ? 1.6 : 1.0), vec3(0));
    l.still += glow;

    // Shadows end in the distance: there the light that they could take counts as certain.
    float open = clamp(distance * fogRange.w - 9.0, 0.0, 1.0);
    l.still += l.main * open;
    l.main *= 1.0 - open;
    return l;
}

#ifdef VERTEX
void main() {
    vec3 world = unbentPlace(), seen = sunk(world);
    gl_Position = eye * vec4(seen, 1);

    // Normals through the cofactors, so that stretched pieces keep theirs.
    vec3 x = vec3(toWorldX.x, toWorldY.x, toWorldZ.x), y = vec3(toWorldX.y, toWorldY.y, toWorldZ.y), z = vec3(toWorldX.z, toWorldY.z, toWorldZ.z);
    vec3 yz = cross(y, z);
    vec3 n = yz * facing.x + cross(z, x) * facing.y + cross(x, y) * facing.z;
    n *= sign(dot(x, yz)) * inversesqrt(max(dot(n, n), 1e-20));

    float id = paint.w;
#if defined(ALL_TRIM)
    id = TRIM;
#elif defined(_ReflectiveGlass)
    if (_GrassSurface > 0.5) id = GRASS;
    if (_ReflectiveGlass > 0.5) id = GLASS;
#endif
    vec3 color = mix(vec3(1), paint.rgb, _FuerzaVC) * tint.rgb;

    local = vec4(position, facing.w * 0.5 + 0.5);
    shadowPlace = mainView * vec4(world + n * mainReach.z * mainReach.w, 1);
    shadowPlace.z -= (1.0 - coat.w) * 1e4;      // so far in front that nothing shades it
    air = airAt(seen);

#ifndef ALL_TRIM
    surface = id;
    float slope = inversesqrt(max(1.0 - facing.y * facing.y, 0.01));
    vec2 eaves = vec2(-facing.z, facing.x) * slope / 0.30;
    rows = id == WOOD ? (abs(facing.y) > 0.7 ? vec4(1.0 / 0.26, 0, 0, 0) : vec4(0, 1.0 / 0.26, 0, 0))
        : id == PLASTER ? (abs(facing.y) > 0.7 ? vec4(1, 0, 0, 1) : vec4(0, 1, 1, 1))
        : vec4(0, slope / 0.34, eaves);
#endif
#ifdef GROUND_MAPS
    // The plane that a face lies in decides how its pattern is laid.
    vec3 steep = abs(facing.xyz);
    if (id == GRASS || id == ROUGH) rows = steep.y > max(steep.x, steep.z) ? vec4(1, 0, 0, 1) : steep.x > steep.z ? vec4(0, 1, 0, 1) : vec4(0, 1, 1, 0);
#endif

#ifdef FACE_LIGHT
    Light l = lightOn(color, id, n, world, seen, shine.rgb, coat, nearLamps);
    litStill = l.still + l.main * (1.0 - mainColor.w);
    litMain = l.main * mainColor.w;
    farShadowPlace = shadowPlace.xyz * mapScale[1].xyz + mapShift[1].xyz;
#else
    albedo = color;
    glow = shine.rgb;
    finish = coat;
    normal = n;
    lamps = nearLamps;
    place = world;
    bent = seen;
#endif
#ifdef TEXTURED
    uv = texturePlace * _BaseMap_ST.xy + _BaseMap_ST.zw;
#endif
}
#endif

#ifdef PIXEL
uniform sampler2D baseMap;
out vec4 result;

// Detail fades before it is too fine to be drawn steadily.
float detail(float pixel, float size) { return clamp(1.7 - 3.4 * pixel / size, 0.0, 1.0); }

// Lawns and rough ground have patterns of their own. Their vertex colours hold the mean colour already. From afar one
// would see the pattern repeat, so it fades before.
#ifdef GROUND_MAPS
uniform sampler2D grassMap;
uniform sampler2D earthMap;
#endif

vec3 pictureAt(float id, vec3 p) {
    vec3 c = vec3(1);
#ifdef TEXTURED
    c = colorAt(baseMap, uv).rgb;
#endif
#ifdef GROUND_MAPS
    vec2 q = 0.22 * vec2(dot(p.xz, rows.zw), dot(p.xy, rows.xy));
    vec3 grass = colorAt(grassMap, q).rgb * _GrassGain.rgb, earth = colorAt(earthMap, q).rgb * _EarthGain.rgb;
    float near = detail(length(fwidth(p)), 0.08);
    c = id == GRASS ? mix(vec3(1), grass, near) : id == ROUGH ? mix(vec3(1), earth, near) : c;
#endif
    return c;
}

#ifndef ALL_TRIM
vec3 treatment(float id, vec3 p) {
    float pixel = length(fwidth(p));
    vec2 along = vec2(dot(p.xz, rows.zw), dot(p.xy, rows.xy));

    // One slow noise for plaster, rock, grass and rough ground.
    bool ground = id == GRASS, rock = id == ROCK;
    vec2 q = ground ? 0.16 * p.xz : id == PLASTER ? 0.9 * along : vec2(p.x + p.z, p.y) * (rock ? vec2(0.4, 2.6) : vec2(0.05, 0.42));
    float n = noise(q);
    float layer = smoothstep(rock ? 0.45 : 0.48, rock ? 0.60 : 0.66, n);
    vec3 c = ground ? mix(vec3(0.90, 0.96, 0.92), vec3(1.14, 1.06, 0.86), n)
        : id == PLASTER ? vec3(0.95 + 0.1 * n - 0.15 * clamp(1.0 - 1.1 * p.y, 0.0, rows.y))     // walls are darker at the foot
        : rock ? vec3(1.0 - 0.22 * detail(pixel, 0.5) * layer)
        : id == ROUGH ? mix(vec3(1), vec3(0.80, 0.76, 0.86), detail(pixel, 2.4) * layer) : vec3(1);

    // One pattern of rows for boards and tiles.
    bool tiles = id == ROOFING;
    float r = floor(along.y);
    float piece = floor(along.x + 0.5 * mod(r, 2.0));
    float gap = smoothstep(tiles ? 0.80 : 0.86, tiles ? 0.97 : 0.93, along.y - r);
    float relief = (tiles ? 0.20 : 0.13) * (hash(vec2(r, piece)) - 0.5) - (tiles ? 0.34 : 0.30) * gap;
    if (id == WOOD || tiles) c = vec3(1.0 + detail(pixel, tiles ? 0.34 : 0.26) * relief);

    float warm = abs(fract(0.385 * p.y - 0.135) * 2.0 - 1.0);     // bright on the upper part of each floor's panes
    warm = 1.0 - warm * warm * (3.0 - 2.0 * warm);
    if (id == LIT_GLASS) c = mix(vec3(1, 0.72, 0.42), vec3(1), warm) * (1.05 + 0.75 * warm);
    return c;
}
#endif

void main() {
#ifdef FACE_LIGHT
    vec3 c = litStill + litMain * shadowAt(shadowPlace, farShadowPlace);
#else
    Light l = lightOn(albedo, surface, normalize(normal), place, bent, glow, finish, lamps);
    vec3 c = l.still + l.main * mix(1.0, shadowAt(shadowPlace), mainColor.w);
#endif
    c *= local.w;
#ifndef ALL_TRIM
    c *= treatment(surface, local.xyz);
#endif
    c *= pictureAt(surface, local.xyz);
    result = vec4(throughAir(c, air), 1);
}
#endif
