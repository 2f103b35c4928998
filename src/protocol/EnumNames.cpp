/*
 * Searches a list of enumeration members from front to back, by value or by name, and stops at the
 * first match.
 */
#include "protocol/EnumNames.h"

std::string NameAmong(EnumMembers members, int value) {
    for (const EnumMember& member : members)
        if (member.Value == value) return member.Name;
    return std::to_string(value);
}

const EnumMember* MemberAmong(EnumMembers members, std::string_view name) {
    for (const EnumMember& member : members)
        if (member.Name == name) return &member;
    return nullptr;
}
