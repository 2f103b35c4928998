// Every entry from the engine into game code runs guarded: what it throws becomes one log line, and the frame goes on.
#pragma once

#include "engine/Standard.h"

// A call without ownership; only for parameters.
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

// Runs the call; false when it threw, which is then logged as an exception with its stack trace. `where` names the
// entry for the log.
bool Guarded(const char* where, Call call);

// Logs the exception being handled; for catch blocks that do more than go on.
void LogCurrentException(const char* where);
