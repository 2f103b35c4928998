/*
 * Pairs both values of enum_EnchantMaterType, 0 and 1, with their names.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_EnchantMaterType) {
    using enum enum_EnchantMaterType;
    static constexpr EnumMember members[] = {{Material, "Material"}, {Lucky, "Lucky"}};
    return members;
}
