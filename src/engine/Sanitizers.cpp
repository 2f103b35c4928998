// Settings for the sanitizers. addr2line finds the line numbers for them, as their own tool for it would need one more
// package.
extern "C" const char* __asan_default_options();
const char* __asan_default_options() {
    return "external_symbolizer_path=/usr/bin/addr2line";
}

// The font library finds its memory by offsets, which the leak detector can't follow. So its leaks are ignored.
extern "C" const char* __lsan_default_suppressions();
const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\n";
}
