// What the sanitizers ask of the program. Their own reader of line numbers would be one more package.
extern "C" const char* __asan_default_options();
const char* __asan_default_options() {
    return "external_symbolizer_path=/usr/bin/addr2line";
}

// Font patterns point at each other by offsets, which the leak detector can't follow.
extern "C" const char* __lsan_default_suppressions();
const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\n";
}
