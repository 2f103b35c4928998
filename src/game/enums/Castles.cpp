/*
 * Gives the enums of castles, sieges, mercenaries and camps their tables, which pair each listed
 * value with its name as text. MembersOf is overloaded for each enum, and the type of the argument
 * alone picks the table. Each function opens its enum with using enum, fills a constant local
 * array and returns it as EnumMembers. The functions share no state and need no order of calls.
 * Nothing here checks the rows against the enum, so a new enumerator needs its row added by hand.
 */
#include "game/EnumNames.h"

// Any value serves as the argument, as it is never read: None and War both return the same eight
// rows.
EnumMembers MembersOf(enum_CastleState) {
    using enum enum_CastleState;
    // static keeps the array alive after the return, which matters if EnumMembers merely refers to
    // it. constexpr fills it at compile time, so calls during static initialisation find it
    // complete, too.
    static constexpr EnumMember members[] = {{None, "None"},
                                             {Peace, "Peace"},
                                             {ChallengeRequest, "ChallengeRequest"},
                                             {ChallengeSelect, "ChallengeSelect"},
                                             {ChallengeWait, "ChallengeWait"},
                                             {MercenaryRecruit, "MercenaryRecruit"},
                                             {WarWait, "WarWait"},
                                             {War, "War"}};
    return members;
}

EnumMembers MembersOf(enum_CastleType) {
    using enum enum_CastleType;
    // The length of the array comes from its rows, three here, so a new row needs no count to be
    // changed.
    static constexpr EnumMember members[] = {
        {StrongPoint, "StrongPoint"}, {MainCastle, "MainCastle"}, {WorldCastle, "WorldCastle"}};
    return members;
}

EnumMembers MembersOf(CASTLE_TIME_STATE) {
    using enum CASTLE_TIME_STATE;
    // The prefix belongs to the text: the battle is listed as "CTS_BATTLE", and no row reads just
    // "BATTLE".
    static constexpr EnumMember members[] = {{CTS_LOADING, "CTS_LOADING"},
                                             {CTS_NONE, "CTS_NONE"},
                                             {CTS_DECLARE_START, "CTS_DECLARE_START"},
                                             {CTS_DECLARE_END, "CTS_DECLARE_END"},
                                             {CTS_READY_TEN_MIN, "CTS_READY_TEN_MIN"},
                                             {CTS_BATTLE, "CTS_BATTLE"},
                                             {CTS_BATTLE_END, "CTS_BATTLE_END"},
                                             {CTS_TARIFF_START, "CTS_TARIFF_START"},
                                             {CTS_TARIFF_END, "CTS_TARIFF_END"}};
    return members;
}

EnumMembers MembersOf(WORLD_CASTLE_TIME_STATE) {
    using enum WORLD_CASTLE_TIME_STATE;
    // These names can't be made by putting WORLD_ before those of CASTLE_TIME_STATE: CTS_BATTLE
    // there stands against WORLD_BATTLE_START here, without CTS.
    static constexpr EnumMember members[] = {{WORLD_CTS_LOADING, "WORLD_CTS_LOADING"},
                                             {WORLD_CTS_NONE, "WORLD_CTS_NONE"},
                                             {WORLD_CTS_ARMY_SETTING_START, "WORLD_CTS_ARMY_SETTING_START"},
                                             {WORLD_CTS_ARMY_JOIN_START, "WORLD_CTS_ARMY_JOIN_START"},
                                             {WORLD_CTS_ARMY_JOIN_END, "WORLD_CTS_ARMY_JOIN_END"},
                                             {WORLD_CTS_READY_TEN_MIN, "WORLD_CTS_READY_TEN_MIN"},
                                             {WORLD_BATTLE_START, "WORLD_BATTLE_START"},
                                             {WORLD_BATTLE_END, "WORLD_BATTLE_END"},
                                             {WORLD_CTS_TARIFF_START, "WORLD_CTS_TARIFF_START"},
                                             {WORLD_CTS_TARIFF_END, "WORLD_CTS_TARIFF_END"}};
    return members;
}

EnumMembers MembersOf(enum_CastleTypeTab) {
    using enum enum_CastleTypeTab;
    static constexpr EnumMember members[] = {{Server, "Server"}, {World, "World"}, {Mercenary, "Mercenary"}};
    return members;
}

EnumMembers MembersOf(enum_MercenaryMenu) {
    using enum enum_MercenaryMenu;
    static constexpr EnumMember members[] = {
        {UserList, "UserList"}, {UserRecord, "UserRecord"}, {UserRank, "UserRank"}, {MasterList, "MasterList"}};
    return members;
}

EnumMembers MembersOf(enum_MercenaryListType) {
    using enum enum_MercenaryListType;
    static constexpr EnumMember members[] = {{Recruit, "Recruit"}, {Volunteer, "Volunteer"}, {Reward, "Reward"}};
    return members;
}

EnumMembers MembersOf(CampType) {
    using enum CampType;
    static constexpr EnumMember members[] = {{CampInfo, "CampInfo"}, {CampRanking, "CampRanking"}};
    return members;
}

EnumMembers MembersOf(CampRankType) {
    using enum CampRankType;
    // DeclaerState has an All as well. using enum holds only within its function body, so the two
    // don't clash.
    static constexpr EnumMember members[] = {{All, "All"}, {JeongPa, "JeongPa"}, {SaPa, "SaPa"}};
    return members;
}

EnumMembers MembersOf(CampRules) {
    using enum CampRules;
    static constexpr EnumMember members[] = {{CampJoinAndChange, "CampJoinAndChange"},
                                             {DisputeZone, "DisputeZone"},
                                             {Calculate, "Calculate"},
                                             {Contribution, "Contribution"},
                                             {Contents, "Contents"}};
    return members;
}

EnumMembers MembersOf(DisputeZoneType) {
    using enum DisputeZoneType;
    // The text keeps the case of the enumerator, so an exact comparison of "Pk" with "PK" fails.
    static constexpr EnumMember members[] = {{Pk, "Pk"}, {Party, "Party"}};
    return members;
}

EnumMembers MembersOf(SiegeConfirmType) {
    using enum SiegeConfirmType;
    static constexpr EnumMember members[] = {{Confirm_Declare, "Confirm_Declare"},
                                             {Confirm_DeclareCancel, "Confirm_DeclareCancel"},
                                             {Confirm_Defence, "Confirm_Defence"}};
    return members;
}

EnumMembers MembersOf(DeclaerState) {
    using enum DeclaerState;
    // None stands third here, but first for AreaMonster_MapType and last for CastleTeam. Its
    // position tells nothing; the value paired with it counts.
    static constexpr EnumMember members[] = {
        {Defence, "Defence"}, {Attack, "Attack"}, {None, "None"}, {Cancel, "Cancel"}, {All, "All"}};
    return members;
}

EnumMembers MembersOf(Control_InputDeclareCost_OpenType) {
    using enum Control_InputDeclareCost_OpenType;
    static constexpr EnumMember members[] = {{Declare, "Declare"}, {Tax_Coin, "Tax_Coin"}, {Tax_Gold, "Tax_Gold"}};
    return members;
}

EnumMembers MembersOf(UICon_Confirm_CastleCost_CostType) {
    using enum UICon_Confirm_CastleCost_CostType;
    static constexpr EnumMember members[] = {{Master, "Master"}, {Guild, "Guild"}, {GuildMember, "GuildMember"}};
    return members;
}

EnumMembers MembersOf(ShowType) {
    using enum ShowType;
    // The rows run from left to right, then down: OnlyGold, OnlyCoin and All, first with Single
    // and then with Multi, which makes six.
    static constexpr EnumMember members[] = {{OnlyGold_Single, "OnlyGold_Single"}, {OnlyCoin_Single, "OnlyCoin_Single"},
                                             {All_Single, "All_Single"},           {OnlyGold_Multi, "OnlyGold_Multi"},
                                             {OnlyCoin_Multi, "OnlyCoin_Multi"},   {All_Multi, "All_Multi"}};
    return members;
}

EnumMembers MembersOf(Alliance_RequestType) {
    using enum Alliance_RequestType;
    // Inside this body None means the value of this enum and hides any None of an outer scope.
    static constexpr EnumMember members[] = {
        {Alliance_Request, "Alliance_Request"}, {Alliance_Request_Cancel, "Alliance_Request_Cancel"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(AreaMonster_MapType) {
    using enum AreaMonster_MapType;
    static constexpr EnumMember members[] = {{None, "None"}, {Castle, "Castle"}, {Turfwar, "Turfwar"}};
    return members;
}

EnumMembers MembersOf(CastleTeam) {
    using enum CastleTeam;
    // The text is "Defencer" here but "Defence" for DeclaerState, so a name from one table isn't
    // found in the other.
    static constexpr EnumMember members[] = {{Attacker, "Attacker"}, {Defencer, "Defencer"}, {None, "None"}};
    return members;
}

// A bool doesn't convert to this enum by itself, so it can't pick this overload without a cast.
EnumMembers MembersOf(CastleState_MapType) {
    using enum CastleState_MapType;
    static constexpr EnumMember members[] = {{NO, "NO"}, {YES, "YES"}};
    return members;
}

EnumMembers MembersOf(HPType) {
    using enum HPType;
    // "CastleGate" is a whole name here, but only the beginning of "CastleGate_South" in the table
    // of CastleMsg_ImgType, so names have to be compared in full.
    static constexpr EnumMember members[] = {{CastleGate, "CastleGate"}, {CastleSinmul, "CastleSinmul"}};
    return members;
}

EnumMembers MembersOf(CastleMsg_ImgType) {
    using enum CastleMsg_ImgType;
    // "CastleGaate_Eest" repeats its enumerator letter for letter. Whoever respells one has to
    // respell the other, and a text kept elsewhere under the former name no longer matches.
    static constexpr EnumMember members[] = {{Backho, "Backho"},
                                             {Hwangryong, "Hwangryong"},
                                             {Jujag, "Jujag"},
                                             {Hyunmu, "Hyunmu"},
                                             {Signboard, "Signboard"},
                                             {CastleGaate_Eest, "CastleGaate_Eest"},
                                             {CastleGate_South, "CastleGate_South"},
                                             {None, "None"}};
    return members;
}
