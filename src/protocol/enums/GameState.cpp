/*
 * Gives the names of two enumerations of the game state, as tables that pair each value with its
 * spelling. The type of the argument alone picks the table.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_TryWarpBit) {
    using enum enum_TryWarpBit;
    // These values are numbers of bits, not masks: SiegeField is 10, so its mask would be 1 << 10
    // = 1024.
    static constexpr EnumMember members[] = {
        {IsDead, "IsDead"},
        {NoneWarpIndex_TextNotFilled, "NoneWarpIndex_TextNotFilled"},
        {NoneWarpIndex, "NoneWarpIndex"},
        {CanNotWarpPlaceHere_ByQuest_OnMapInfo, "CanNotWarpPlaceHere_ByQuest_OnMapInfo"},
        {GwangSal, "GwangSal"},
        {OnTraning, "OnTraning"},
        {OnDungeon, "OnDungeon"},
        {OnTutorial, "OnTutorial"},
        {OnMapLoad, "OnMapLoad"},
        {PartyDungeonReady, "PartyDungeonReady"},
        {SiegeField, "SiegeField"}};
    return members;
}

EnumMembers MembersOf(PCPartisan_2914K) {
    using enum PCPartisan_2914K;
    static constexpr EnumMember members[] = {{Neutrality, "Neutrality"}, {Jeongpa, "Jeongpa"}, {Sapa, "Sapa"}};
    return members;
}
