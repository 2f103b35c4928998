/*
 * Pairs the values of four enumerations about castles and factions with their names as text. The
 * overloads of MembersOf differ only in the type of their unnamed parameter, so the type picks the
 * table and the value passed plays no part. A new enumerator must be added here by hand, too.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(enum_CastleType) {
    using enum enum_CastleType;
    // Static, so that the table outlives the call and a result that refers to it stays valid.
    static constexpr EnumMember members[] = {
        {StrongPoint, "StrongPoint"}, {MainCastle, "MainCastle"}, {WorldCastle, "WorldCastle"}};
    return members;
}

EnumMembers MembersOf(CASTLE_TIME_STATE) {
    using enum CASTLE_TIME_STATE;
    static constexpr EnumMember members[] = {
        {CTS_LOADING, "CTS_LOADING"},
        {CTS_NONE, "CTS_NONE"},
        {CTS_DECLARE_START, "CTS_DECLARE_START"},
        {CTS_DECLARE_END, "CTS_DECLARE_END"},
        {CTS_READY_TEN_MIN, "CTS_READY_TEN_MIN"},
        {CTS_BATTLE, "CTS_BATTLE"},
        {CTS_BATTLE_END, "CTS_BATTLE_END"},
        {CTS_TARIFF_START, "CTS_TARIFF_START"},
        {CTS_TARIFF_END, "CTS_TARIFF_END"},
    };
    return members;
}

EnumMembers MembersOf(WORLD_CASTLE_TIME_STATE) {
    using enum WORLD_CASTLE_TIME_STATE;
    // The numbers differ from those of CASTLE_TIME_STATE: 5 is WORLD_CTS_READY_TEN_MIN here, but
    // CTS_BATTLE there.
    static constexpr EnumMember members[] = {
        {WORLD_CTS_LOADING, "WORLD_CTS_LOADING"},
        {WORLD_CTS_NONE, "WORLD_CTS_NONE"},
        {WORLD_CTS_ARMY_SETTING_START, "WORLD_CTS_ARMY_SETTING_START"},
        {WORLD_CTS_ARMY_JOIN_START, "WORLD_CTS_ARMY_JOIN_START"},
        {WORLD_CTS_ARMY_JOIN_END, "WORLD_CTS_ARMY_JOIN_END"},
        {WORLD_CTS_READY_TEN_MIN, "WORLD_CTS_READY_TEN_MIN"},
        {WORLD_BATTLE_START, "WORLD_BATTLE_START"},
        {WORLD_BATTLE_END, "WORLD_BATTLE_END"},
        {WORLD_CTS_TARIFF_START, "WORLD_CTS_TARIFF_START"},
        {WORLD_CTS_TARIFF_END, "WORLD_CTS_TARIFF_END"},
    };
    return members;
}

EnumMembers MembersOf(CP_DISPOSITION_CHANGE_enum_Type) {
    using enum CP_DISPOSITION_CHANGE_enum_Type;
    // These values begin at 1, so a value isn't its index: ToJungpa is 1, but stands at index 0.
    static constexpr EnumMember members[] = {
        {ToJungpa, "ToJungpa"}, {ToSapa, "ToSapa"}, {CheckCoolTime, "CheckCoolTime"}};
    return members;
}
