// The name and the value of an enumeration's member. Layouts can write an enumeration by name when `std::span<const
// NamedValue> MembersOf(TheEnumeration)` is declared beside it.
#pragma once

#include <span>

struct NamedValue {
    const char* Name = nullptr;
    int Value = 0;

    constexpr NamedValue() = default;
    template <typename Member>
    constexpr NamedValue(const char* name, Member value) : Name(name), Value(static_cast<int>(value)) {}
};
