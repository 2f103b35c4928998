#include "game/EnumNames.h"

EnumMembers MembersOf(ListItem_Upgrade_Type) {
    using enum ListItem_Upgrade_Type;
    static constexpr EnumMember members[] = {{None, "None"}, {MulityUpgrade, "MulityUpgrade"}};
    return members;
}

EnumMembers MembersOf(enum_EnchantMaterType) {
    using enum enum_EnchantMaterType;
    static constexpr EnumMember members[] = {{Material, "Material"}, {Lucky, "Lucky"}};
    return members;
}
