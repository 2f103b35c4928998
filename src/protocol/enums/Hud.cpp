/*
 * Lists the members of three enumerations of the main screen and the dialogs with their names, one
 * overload for each. The arrays are static, so they outlive the call that hands them out.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_CostType) {
    using enum enum_CostType;
    // Values jump from 13 to 5004, so an index can't stand for a value: BangpaCoin is at index 14.
    static constexpr EnumMember members[] = {
        {Coin, "Coin"},
        {Silver, "Silver"},
        {Gold, "Gold"},
        {TotalDia, "TotalDia"},
        {Merits, "Merits"},
        {Mileage, "Mileage"},
        {Heughyeolgong, "Heughyeolgong"},
        {Coin_TrainingCenter, "Coin_TrainingCenter"},
        {PetEXP, "PetEXP"},
        {Hwanghyeolgong, "Hwanghyeolgong"},
        {EventCoin_1, "EventCoin_1"},
        {EventCoin_2, "EventCoin_2"},
        {EventCoin_3, "EventCoin_3"},
        {AwakeCost, "AwakeCost"},
        {BangpaCoin, "BangpaCoin"},
        {Junbul_Merits, "Junbul_Merits"},
        {RelicEnergy, "RelicEnergy"},
        {SkillExp, "SkillExp"},
        {Null, "Null"},
    };
    return members;
}

EnumMembers MembersOf(StatType2914K) {
    using enum StatType2914K;
    // Sword follows Con at index 4, but its value is 11.
    static constexpr EnumMember members[] = {
        {Level, "Level"},     {Him, "Him"},         {Min, "Min"},     {Con, "Con"},
        {Sword, "Sword"},     {Knife, "Knife"},     {Spear, "Spear"}, {Claw, "Claw"},
        {Whepone, "Whepone"}, {MyungHo, "MyungHo"}, {Grade, "Grade"}, {Null, "Null"},
    };
    return members;
}

EnumMembers MembersOf(TalkPosType) {
    using enum TalkPosType;
    // These names aren't ASCII, so their bytes depend on the encoding that the compiler uses for
    // string literals.
    static constexpr EnumMember members[] = {{좌측중단, "좌측중단"}, {우측중단, "우측중단"}};
    return members;
}
