/*
 * Pairs both members of RangeSlider_Axis with their names as text.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(RangeSlider_Axis) {
    using enum RangeSlider_Axis;
    static constexpr EnumMember members[] = {{Horizontal, "Horizontal"}, {Vertical, "Vertical"}};
    return members;
}
