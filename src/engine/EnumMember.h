// The value and the name of an enumeration's member. Layouts can write an enumeration by name when `EnumMembers
// MembersOf(TheEnumeration)` is declared beside it, or in protocol/EnumNames.h for those of the game.
#pragma once

#include <span>

struct EnumMember {
    int Value = 0;
    const char* Name = nullptr;

    constexpr EnumMember() = default;
    template <typename E>
    constexpr EnumMember(E value, const char* name) : Value(static_cast<int>(value)), Name(name) {}
};
using EnumMembers = std::span<const EnumMember>;
