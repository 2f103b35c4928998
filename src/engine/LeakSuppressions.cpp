// Font patterns point at each other by offsets, which the leak detector can't follow.
extern "C" const char* __lsan_default_suppressions();
const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\n";
}
