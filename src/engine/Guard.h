// The engine calls game code through Guarded. If that code throws an exception, it is logged and the frame goes on.
#pragma once

#include "engine/Standard.h"

// Refers to a function without owning it, so it is only used for parameters.
class Call {
public:
    template <typename F>
    requires(!std::is_same_v<std::remove_cvref_t<F>, Call>) Call(F&& function)
        : target(const_cast<void*>(static_cast<const void*>(std::addressof(function)))),
          invoke([](void* f) { (*static_cast<std::remove_reference_t<F>*>(f))(); }) {}
    void operator()() const { invoke(target); }

private:
    void* target;
    void (*invoke)(void*);
};

// Calls the function. If it throws, the exception is logged with its stack trace, and the result is false. `where` says
// in the log what was called.
bool Guarded(const char* where, Call call);

// Logs the exception that is being handled, for catch blocks that also do something else.
void LogCurrentException(const char* where);
