/*
 * Pairs the values of AreaType with their names; Spacial is row 4, but number 99.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(AreaType) {
    using enum AreaType;
    static constexpr EnumMember members[] = {
        {Normal, "Normal"}, {Boss, "Boss"}, {Dungeon, "Dungeon"}, {Event, "Event"}, {Spacial, "Spacial"}};
    return members;
}
