/*
 * Gives, for enumerations of maps, the pairs of value and name by which one can be turned into the
 * other. Each overload of MembersOf takes a value only so that its type picks the table; the value
 * itself is never read, so any value of the type gets the same list. The functions share no state
 * and can be called in any order. Nothing here ties a table to its enumeration, so a new
 * enumerator also needs a line in its table.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_MapType) {
    using enum enum_MapType;
    // Each text repeats its enumerator letter for letter, odd spellings included, as in
    // LawnesslessDungeon. The array is static so that it still exists after the return, should the
    // result only refer to it.
    static constexpr EnumMember members[] = {
        {Normal, "Normal"},
        {SpecialDungeon, "SpecialDungeon"},
        {AllianceMap, "AllianceMap"},
        {CastleMap, "CastleMap"},
        {QuizMap, "QuizMap"},
        {TrainingCave, "TrainingCave"},
        {PartyDungeon, "PartyDungeon"},
        {InfinityTower, "InfinityTower"},
        {PrivateField, "PrivateField"},
        {BossArea, "BossArea"},
        {BangpaBossRaidField, "BangpaBossRaidField"},
        {WorldBangPa, "WorldBangPa"},
        {QuestDungeon, "QuestDungeon"},
        {CooperateDungeon, "CooperateDungeon"},
        {LawnesslessDungeon, "LawnesslessDungeon"},
        {BossRaid, "BossRaid"},
        {DPS, "DPS"},
        {RankingDungeon, "RankingDungeon"},
        {MunpaDungeon, "MunpaDungeon"},
        {MunpaRaidDungeon, "MunpaRaidDungeon"},
        {WorldHunting, "WorldHunting"},
        {IntegrationWorldHunting, "IntegrationWorldHunting"},
        {ForsakenLandDungeon, "ForsakenLandDungeon"},
    };
    return members;
}

EnumMembers MembersOf(enum_MapSize) {
    using enum enum_MapSize;
    // A place in this list isn't the value: the second entry stands for 256, not 1.
    static constexpr EnumMember members[] = {{Small_128, "Small_128"}, {Big_256, "Big_256"}};
    return members;
}

// The using line stays inside each function because enumerations share names: BossRaid is 15 in
// enum_MapType but 1 here.
EnumMembers MembersOf(enum_Camera) {
    using enum enum_Camera;
    static constexpr EnumMember members[] = {{None, "None"}, {BossRaid, "BossRaid"}};
    return members;
}

EnumMembers MembersOf(enum_MapZone) {
    using enum enum_MapZone;
    static constexpr EnumMember members[] = {{Zone_Korea, "Zone_Korea"}, {Zone_Japan, "Zone_Japan"}};
    return members;
}

EnumMembers MembersOf(enum_LightEff) {
    using enum enum_LightEff;
    static constexpr EnumMember members[] = {{OFF, "OFF"}, {ON, "ON"}};
    return members;
}

EnumMembers MembersOf(enum_MiniMapUse) {
    using enum enum_MiniMapUse;
    static constexpr EnumMember members[] = {
        {Clickable, "Clickable"}, {NonClickable, "NonClickable"}, {Close, "Close"}, {Tutorial, "Tutorial"}};
    return members;
}

EnumMembers MembersOf(enum_Ride) {
    using enum enum_Ride;
    // None comes last because it is 8 here, while in enum_Camera and enum_Weather it is 0; the
    // value 0 gives "All".
    static constexpr EnumMember members[] = {
        {All, "All"},
        {Normal, "Normal"},
        {MiddleClass, "MiddleClass"},
        {HighClass, "HighClass"},
        {RareClass, "RareClass"},
        {HeroClass, "HeroClass"},
        {LegendClass, "LegendClass"},
        {CashClass, "CashClass"},
        {None, "None"},
    };
    return members;
}

EnumMembers MembersOf(enum_PVP) {
    using enum enum_PVP;
    static constexpr EnumMember members[] = {
        {SafeGround, "SafeGround"},
        {NormalGround, "NormalGround"},
        {DangerGround, "DangerGround"},
        {DisputeGround, "DisputeGround"},
    };
    return members;
}

EnumMembers MembersOf(enum_Weather) {
    using enum enum_Weather;
    static constexpr EnumMember members[] = {{None, "None"}, {Fog, "Fog"}};
    return members;
}

EnumMembers MembersOf(enum_CharLight) {
    using enum enum_CharLight;
    static constexpr EnumMember members[] = {{OFF, "OFF"}, {ON, "ON"}};
    return members;
}

EnumMembers MembersOf(enum_MapDisplayType) {
    using enum enum_MapDisplayType;
    static constexpr EnumMember members[] = {{WHOLE, "WHOLE"}, {SMALL, "SMALL"}};
    return members;
}

EnumMembers MembersOf(PlayType) {
    using enum PlayType;
    // The entries follow the values, from 0 to 2.
    static constexpr EnumMember members[] = {{DELAY_LOOP, "DELAY_LOOP"}, {DELAY_ONE, "DELAY_ONE"}, {LOOP, "LOOP"}};
    return members;
}
