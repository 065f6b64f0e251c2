// Read by the sanitizers before main: linked into each sanitized program itself, since a library's copy
// would not be found.
extern "C" {
const char* __asan_default_options() {
    return "external_symbolizer_path=/usr/bin/llvm-symbolizer-19:print_suppressions=0";
}
const char* __ubsan_default_options() { return "print_stacktrace=1"; }
// The graphics driver is unloaded before leaks are counted and has no name any more.
const char* __lsan_default_suppressions() { return "leak:<unknown module>"; }
}
