// A member of an enumeration of the engine. One with `std::span<const NamedValue> MembersOf(It)` declared beside it can
// be written by name in layouts.
#pragma once

#include <span>

struct NamedValue {
    const char* Name = nullptr;
    int Value = 0;

    constexpr NamedValue() = default;
    template <typename Member>
    constexpr NamedValue(const char* name, Member value) : Name(name), Value(static_cast<int>(value)) {}
};
