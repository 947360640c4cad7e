// The evening sky behind everything: one triangle at the far plane.

pass vec3 way;
pass vec2 off;      // from the sun, to its right and above it

#ifdef VERTEX
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    gl_Position = vec4(corner, 1, 1);
    // Right and up are as long as half the picture at distance 1.
    way = _SkyRight.xyz * corner.x + _SkyUp.xyz * corner.y + _SkyAhead.xyz;
    // Without a sun, toSun points straight up and has no sides.
    vec3 side = cross(vec3(0, 1, 0), toSun.xyz), right = dot(side, side) > 1e-8 ? normalize(side) : vec3(1, 0, 0);
    off = vec2(dot(way, right), dot(way, cross(toSun.xyz, right)));
}
#endif

#ifdef PIXEL
out vec4 result;

void main() {
    vec3 dir = normalize(way);
    vec3 c = skyAt(dir.y);
    float s = max(dot(dir, toSun.xyz), 0.0), s2 = s * s, s5 = s2 * s2 * s;
    // In the very middle of the sun there is no angle.
    float around = dot(off, off) > 1e-12 ? atan(off.y, off.x) : 0.0;
    float shafts = noise(vec2(around * 4.0 + 40.0, 3.0)) * noise(vec2(around * 9.0 + 90.0, 7.0)) * 1.4;
    vec3 sun = _SolColor.rgb * toSun.w;
    c += sun * (0.10 * s5 * s5 + 0.30 * pow(s, 220.0));
    c += sun * 1.5 * smoothstep(0.99939, 0.99961, s);        // the disc, 2.0 to 1.6 degrees
    c += sun * _Rayos * 0.10 * s5 * shafts;
    c = mix(c, luma(c) * vec3(0.82, 0.82, 0.94), 0.5 * _Tormenta);
    // A flash turns the sky cold and pale. Added to this bright sky it would be plain white, and hide its own bolt.
    float bolt = max(dot(dir, _FlashDir.xyz), 0.0);
    bolt *= bolt * bolt;
    c = mix(c, vec3(0.66, 0.7, 1.1), _Flash * (0.25 + 0.6 * bolt * bolt));
    result = vec4(c, 1);
}
#endif
