// A member of an enumeration of the engine. One with `std::span<const NamedValue> MembersOf(It)` declared beside it can
// be written by name in layouts.
#pragma once

#include <span>

struct NamedValue {
    const char* Name;
    int Value;
};
