// Depth as the light sees it, in the unbent world: bent shadows would crawl as the bend moves.

#ifdef VERTEX
// _Scale and _Shift lead from the first map to this one.
void main() {
    vec4 s = mainView * vec4(unbentPlace(), 1);
    gl_Position = vec4((s.xyz * _Scale.xyz + _Shift.xyz * s.w) * 2.0 - s.w, s.w);
}
#endif

#ifdef PIXEL
void main() { }
#endif
