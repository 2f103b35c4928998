#include "engine/StackTrace.h"

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>
#include <unwind.h>

namespace {
// The addresses of the calls. Collecting them is fast enough for every throw. Their names are only looked up when
// somebody asks.
struct Calls {
    uintptr_t Addresses[48];
    int Count = 0;

    // The first address belongs to the function that calls this, which nobody wants to see.
    [[gnu::always_inline]] void Take() {
        Count = 0;
        _Unwind_Backtrace(Add, this);
    }
    static _Unwind_Reason_Code Add(_Unwind_Context* context, void* data) {
        auto& calls = *static_cast<Calls*>(data);
        if (calls.Count == static_cast<int>(std::size(calls.Addresses))) return _URC_END_OF_STACK;
        calls.Addresses[calls.Count++] = _Unwind_GetIP(context);
        return _URC_NO_REASON;
    }
};
thread_local Calls lastThrow;

void IgnoreError(void*, const char*, int) {}

struct NamedCall {
    std::string Function; // the compiler's name; empty in libraries without symbols
    std::string Place;    // file and line, if the build knows them
};
int FillPlace(void* data, uintptr_t, const char* file, int line, const char*) {
    auto& call = *static_cast<NamedCall*>(data);
    if (!file || !call.Place.empty()) return 0;
    // The compiler names source files as seen from the build folder. That part of the path is removed.
    std::string_view path(file);
    while (path.starts_with("../")) path.remove_prefix(3);
    call.Place = fmt::format(" ({}:{})", path, line);
    return 0;
}
void FillFunction(void* data, uintptr_t, const char* symbol, uintptr_t, uintptr_t) {
    if (symbol) static_cast<NamedCall*>(data)->Function = symbol;
}
NamedCall CallAt(uintptr_t address) {
    static backtrace_state* const state = backtrace_create_state(nullptr, 1, IgnoreError, nullptr);
    NamedCall call;
    backtrace_pcinfo(state, address, FillPlace, IgnoreError, &call);
    backtrace_syminfo(state, address, FillFunction, IgnoreError, &call);
    return call;
}

// Calls without a name are left out. They only occur in libraries without symbols.
std::string NamesOf(const Calls& calls) {
    std::string trace;
    for (int i = 1; i < calls.Count; ++i) {
        // The address is the place to which the call returns, so the call is just before it.
        const NamedCall call = CallAt(calls.Addresses[i] - 1);
        if (call.Function.empty()) continue;
        if (!trace.empty()) trace += '\n';
        trace += ReadableName(call.Function.c_str()) + call.Place;
        if (call.Function == "main") break; // what the system did before that tells nothing
    }
    return trace;
}
} // namespace

std::string ReadableName(const char* symbol) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(symbol, nullptr, nullptr, &status),
                                                     &std::free);
    return status == 0 ? name.get() : symbol;
}

std::string StackTraceHere() {
    Calls calls;
    calls.Take();
    return NamesOf(calls);
}
std::string StackTraceOfLastThrow() {
    return NamesOf(lastThrow);
}

// Takes the place of the runtime's function for throwing. Every throw calls it, also those of libraries. It collects
// the addresses and then calls the original. Compilers declare that function differently, so this one only gets its
// name when it is linked.
extern "C" [[noreturn]] void PassThrow(void* thrown, void* type, void (*destroy)(void*)) asm("__cxa_throw");
void PassThrow(void* thrown, void* type, void (*destroy)(void*)) {
    using Throw = void (*)(void*, void*, void (*)(void*));
    static const Throw next = reinterpret_cast<Throw>(dlsym(RTLD_NEXT, "__cxa_throw"));
    lastThrow.Take();
    next(thrown, type, destroy);
    __builtin_unreachable();
}
