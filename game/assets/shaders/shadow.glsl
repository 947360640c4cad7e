// Depth as the light sees it, in the unbent world: bent shadows would crawl with the storm.

#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 4) in vec4 toWorldX;
layout(location = 5) in vec4 toWorldY;
layout(location = 6) in vec4 toWorldZ;

// set[0], set[1]: scale and shift of this map
void main() {
    vec4 p = vec4(position, 1);
    vec4 s = mainView * vec4(dot(toWorldX, p), dot(toWorldY, p), dot(toWorldZ, p), 1);
    gl_Position = vec4((s.xyz * set[0].xyz + set[1].xyz * s.w) * 2.0 - s.w, s.w);
}
#endif

#ifdef PIXEL
void main() { }
#endif
