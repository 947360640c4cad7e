// Clouds hold their light in their colours. A ramp over the facing keeps them from looking like boulders.

face pass vec3 color;

#ifdef VERTEX
void main() {
    gl_Position = eye * vec4(placeInView(), 1);
    float up = normalize(vec3(dot(toWorldX.xyz, facing.xyz), dot(toWorldY.xyz, facing.xyz), dot(toWorldZ.xyz, facing.xyz))).y;
    vec3 ramp = mix(vec3(1.0, 0.36, 0.43), vec3(1.06, 0.86, 0.62), smoothstep(-0.6, 0.7, up));
    color = mix(paint.rgb, ramp, 0.65) * _Tint.rgb;
}
#endif

#ifdef PIXEL
out vec4 result;
void main() { result = vec4(color, 1); }
#endif
