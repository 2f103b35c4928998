#include "engine/StackTrace.h"

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>
#include <unwind.h>

namespace {
// Plain addresses are quick to take, so every throw can afford them; their names are looked up when somebody asks.
struct Calls {
    uintptr_t Addresses[48];
    int Count = 0;

    // Begins with the function that takes them, which is the throw itself.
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

struct Description {
    std::string Text;
    std::string Place; // file and line of the call looked up, where the build knows them
    bool AtEntry = false;
};

void IgnoreError(void*, const char*, int) {}

int AddPlace(void* data, uintptr_t, const char* file, int line, const char*) {
    auto& found = *static_cast<Description*>(data);
    if (!file || !found.Place.empty()) return 0;
    // Compiled files are named from the build folder.
    std::string_view path(file);
    while (path.starts_with("../")) path.remove_prefix(3);
    found.Place = fmt::format(" ({}:{})", path, line);
    return 0;
}

void AddName(void* data, uintptr_t, const char* symbol, uintptr_t, uintptr_t) {
    auto& found = *static_cast<Description*>(data);
    if (!symbol) return;
    found.Text += ReadableName(symbol) + found.Place + '\n';
    found.AtEntry = std::string_view(symbol) == "main";
}
} // namespace

std::string ReadableName(const char* symbol) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(symbol, nullptr, nullptr, &status),
                                                     &std::free);
    return status == 0 ? name.get() : symbol;
}

// Calls without a name, which only stripped libraries have, are left out.
std::string StackTraceOfLastThrow() {
    static backtrace_state* const state = backtrace_create_state(nullptr, 1, IgnoreError, nullptr);
    Description found;
    for (int i = 1; i < lastThrow.Count && !found.AtEntry; ++i) {
        // The address is that of the return; the call lies just before it.
        const uintptr_t address = lastThrow.Addresses[i] - 1;
        found.Place.clear();
        backtrace_pcinfo(state, address, AddPlace, IgnoreError, &found);
        backtrace_syminfo(state, address, AddName, IgnoreError, &found);
    }
    if (!found.Text.empty()) found.Text.pop_back();
    return std::move(found.Text);
}

// Every throw of the program, those of the libraries included, comes through here on its way to the runtime's own.
// Compilers disagree on how that is declared, so it has the name only when it is linked.
extern "C" [[noreturn]] void PassThrow(void* thrown, void* type, void (*destroy)(void*)) asm("__cxa_throw");
void PassThrow(void* thrown, void* type, void (*destroy)(void*)) {
    using Throw = void (*)(void*, void*, void (*)(void*));
    static const Throw next = reinterpret_cast<Throw>(dlsym(RTLD_NEXT, "__cxa_throw"));
    lastThrow.Take();
    next(thrown, type, destroy);
    __builtin_unreachable();
}
