// Reports of failures name the place.
#include "engine/StackTrace.h"

#include <gtest/gtest.h>

namespace {
// Lets functions fail or ask for a stack trace, then looks for their names in its text. They are
// kept from being inlined, since each must have a frame of its own to be named.
[[gnu::noinline]] int ThrowsItself() {
    throw std::runtime_error("own");
}
[[gnu::noinline]] int LibraryThrows() {
    // The exception is thrown inside the standard library, so this function is found only as a
    // caller further up the stack.
    return std::vector<int>().at(3);
}
[[gnu::noinline]] std::string Asks() {
    // Adding to the result leaves work to do after the call; a call in last place could replace
    // this frame before the trace is taken.
    return StackTraceHere() + '\n';
}

TEST(StackTrace, BeginsWithWhoeverAsks) {
    const std::string trace = Asks();
    EXPECT_LT(trace.find("Asks"), trace.find('\n')) << trace;
}

TEST(StackTrace, TellsWhereTheNewestExceptionWasThrown) {
    const std::map<std::string, int (*)()> failures{{"ThrowsItself", ThrowsItself}, {"LibraryThrows", LibraryThrows}};
    for (const auto& [name, fail] : failures) {
        try {
            fail();
        } catch (const std::exception&) {
        }
        // The stack has been unwound by now.
        const std::string trace = StackTraceOfLastThrow();
        EXPECT_NE(trace.find(name), std::string::npos) << trace;
    }
}
} // namespace
