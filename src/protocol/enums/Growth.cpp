/*
 * Spells out the members of six enumerations about growth. The overloads are told apart by the
 * type of their argument, whose value is ignored. A member that is added to one of these
 * enumerations in Growth.h needs an entry here too, or its table lacks it.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_AppearanceType) {
    using enum enum_AppearanceType;
    static constexpr EnumMember members[] = {{Sinsu, "Sinsu"}, {Transform, "Transform"}};
    return members;
}

EnumMembers MembersOf(RewardType) {
    using enum RewardType;
    // The place in this table isn't the value, since 6 is unused: Mapae stands at index 5, but is
    // 7.
    static constexpr EnumMember members[] = {
        {Transform, "Transform"},
        {ZodiacStone, "ZodiacStone"},
        {Suho, "Suho"},
        {Gyeongmaek, "Gyeongmaek"},
        {Suho_Confirmed, "Suho_Confirmed"},
        {Mapae, "Mapae"},
        {Gem, "Gem"},
    };
    return members;
}

EnumMembers MembersOf(EngravingUpgradeType) {
    using enum EngravingUpgradeType;
    static constexpr EnumMember members[] = {{Enchant, "Enchant"}, {ValuePercent, "ValuePercent"}};
    return members;
}

EnumMembers MembersOf(UICon_Gem_Color) {
    using enum UICon_Gem_Color;
    // Max is listed too, so there are nine entries for eight colours.
    static constexpr EnumMember members[] = {
        {White, "White"}, {Green, "Green"}, {Blue, "Blue"},     {Purple, "Purple"}, {Black, "Black"},
        {Soil, "Soil"},   {Red, "Red"},     {Yellow, "Yellow"}, {Max, "Max"},
    };
    return members;
}

EnumMembers MembersOf(RelicSpriteType) {
    using enum RelicSpriteType;
    static constexpr EnumMember members[] = {
        {Unactivated, "Unactivated"}, {Low, "Low"}, {Middle, "Middle"}, {High, "High"},
        {Extreme, "Extreme"},         {Max, "Max"},
    };
    return members;
}

EnumMembers MembersOf(CHARACTER_STAT) {
    using enum CHARACTER_STAT;
    // CON comes before WIS here, unlike in BALANCE_POWER_PARTS32.
    static constexpr EnumMember members[] = {
        {STR, "STR"}, {DEX, "DEX"}, {INT, "INT"}, {CON, "CON"}, {WIS, "WIS"}, {CHA, "CHA"}, {ALL, "ALL"},
    };
    return members;
}
