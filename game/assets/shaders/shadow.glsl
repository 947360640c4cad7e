// Depth as the light sees it, in the unbent world: bent shadows would crawl with the storm.

#ifdef VERTEX
// set[0], set[1]: scale and shift of this map
void main() {
    vec4 s = mainView * vec4(unbentPlace(), 1);
    gl_Position = vec4((s.xyz * set[0].xyz + set[1].xyz * s.w) * 2.0 - s.w, s.w);
}
#endif

#ifdef PIXEL
void main() { }
#endif
