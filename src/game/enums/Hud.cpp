/*
 * Supplies name tables for a group of game enums covering costs, stats, sieges, parties, dialogs
 * and login, pairing each listed enumerator with its own spelling as text. The type of the
 * argument alone picks the MembersOf overload; the parameter has no name, so its value plays no
 * part. The chosen body builds a constant array and hands it back as EnumMembers, one result type
 * that serves arrays of different lengths. The functions share no mutable state and can be called
 * in any order. A table holds just the pairs typed into it, so a new enumerator stays absent until
 * a pair is added.
 */
#include "game/EnumNames.h"

// The using enum declaration (C++20) lets the pairs say Coin instead of enum_CostType::Coin, and
// its effect ends with the function body. That is why several functions in this file can list
// their own None, Null or Normal without a clash.
EnumMembers MembersOf(enum_CostType) {
    using enum enum_CostType;
    // Static storage keeps the array alive after the return; with an automatic array, a result
    // that referred to it would dangle. Being constexpr, the contents are fixed at compile time,
    // so there is no first-call setup to order or lock. The bound is deduced from the
    // initialisers, 19 pairs here, so adding a pair needs no count to be updated.
    static constexpr EnumMember members[] = {{Coin, "Coin"},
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
                                             {Null, "Null"}};
    // The array is named directly, not through a pointer, so its bound is still part of the type
    // when the conversion to EnumMembers takes place.
    return members;
}

EnumMembers MembersOf(StatType2914K) {
    using enum StatType2914K;
    // The text repeats the enumerator letter for letter, so a match on the ninth pair needs
    // "Whepone" exactly. The compiler does not compare the two halves: after renaming an
    // enumerator, the old string still compiles, so change both together.
    static constexpr EnumMember members[] = {{Level, "Level"},     {Him, "Him"},     {Min, "Min"},
                                             {Con, "Con"},         {Sword, "Sword"}, {Knife, "Knife"},
                                             {Spear, "Spear"},     {Claw, "Claw"},   {Whepone, "Whepone"},
                                             {MyungHo, "MyungHo"}, {Grade, "Grade"}, {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(Siege_State) {
    using enum Siege_State;
    // A pair's place in the array is not the enumerator's value. None sits at position 0 and
    // CastleStolen at position 18, but the numbers behind them come from the enum's declaration,
    // so take the value from the pair and not from its index.
    static constexpr EnumMember members[] = {{None, "None"},
                                             {Ready, "Ready"},
                                             {Eve, "Eve"},
                                             {Ing, "Ing"},
                                             {End, "End"},
                                             {Msg, "Msg"},
                                             {CastleGate_Broken_OutSide, "CastleGate_Broken_OutSide"},
                                             {CastleGate_Broken_InSide, "CastleGate_Broken_InSide"},
                                             {Create_CastleTower, "Create_CastleTower"},
                                             {CastleGate_SouthBroken, "CastleGate_SouthBroken"},
                                             {CastleGate_NorthBroken, "CastleGate_NorthBroken"},
                                             {CastleGate_EastBroken, "CastleGate_EastBroken"},
                                             {CastleGate_AllBroken, "CastleGate_AllBroken"},
                                             {Castle_FreeForAll, "Castle_FreeForAll"},
                                             {Castle_FreeForAll_NoMsg, "Castle_FreeForAll_NoMsg"},
                                             {CastleTower_Broken, "CastleTower_Broken"},
                                             {CastleDefence_Win, "CastleDefence_Win"},
                                             {CastleDraw, "CastleDraw"},
                                             {CastleStolen, "CastleStolen"}};
    return members;
}

EnumMembers MembersOf(PartyState) {
    using enum PartyState;
    static constexpr EnumMember members[] = {
        {None, "None"}, {PartyLeader, "PartyLeader"}, {PartyMember, "PartyMember"}};
    return members;
}

// Unlike PartyState, this table has no None pair, so a caller that needs a neutral choice cannot
// get one from here.
EnumMembers MembersOf(PartyUIState) {
    using enum PartyUIState;
    static constexpr EnumMember members[] = {{PartySetting, "PartySetting"},
                                             {PartyInvite, "PartyInvite"},
                                             {PartyInvitedResponse, "PartyInvitedResponse"},
                                             {PartyJoinRequest, "PartyJoinRequest"},
                                             {PartyJoinResponse, "PartyJoinResponse"},
                                             {MunpaAllianceAsk, "MunpaAllianceAsk"}};
    return members;
}

EnumMembers MembersOf(Confirm1UIType) {
    using enum Confirm1UIType;
    static constexpr EnumMember members[] = {{Normal, "Normal"},     {Input, "Input"},       {Input2, "Input2"},
                                             {Cost, "Cost"},         {MunpaSet, "MunpaSet"}, {CostInput, "CostInput"},
                                             {CheckBox, "CheckBox"}, {TaxBill, "TaxBill"},   {Cost2, "Cost2"}};
    return members;
}

// Normal is the first pair both here and in the Confirm1UIType table, so the text "Normal" does
// not say which of the two enums it came from. Keep the enum type next to any name that is stored
// or passed on.
EnumMembers MembersOf(Confirm2UIType) {
    using enum Confirm2UIType;
    static constexpr EnumMember members[] = {{Normal, "Normal"},
                                             {MunpaClass, "MunpaClass"},
                                             {MunpaAttendance, "MunpaAttendance"},
                                             {QuestAccept, "QuestAccept"},
                                             {CashShop, "CashShop"},
                                             {Exchange, "Exchange"},
                                             {MQuestAccept, "MQuestAccept"},
                                             {StatsByLevel, "StatsByLevel"},
                                             {CastleChallengeInfo, "CastleChallengeInfo"}};
    return members;
}

EnumMembers MembersOf(Confirm3UIType) {
    using enum Confirm3UIType;
    static constexpr EnumMember members[] = {{IntroNotice, "IntroNotice"}, {Log, "Log"}};
    return members;
}

EnumMembers MembersOf(LOGIN_TYPE) {
    using enum LOGIN_TYPE;
    static constexpr EnumMember members[] = {{GOOGLE, "GOOGLE"}, {APPLE, "APPLE"}};
    return members;
}

// Inside this body CostType is an enumerator of UserCost; it has nothing to do with the
// enum_CostType type used by the first function.
EnumMembers MembersOf(UserCost) {
    using enum UserCost;
    static constexpr EnumMember members[] = {{UserType, "UserType"}, {CostType, "CostType"}};
    return members;
}

EnumMembers MembersOf(TalkPosType) {
    using enum TalkPosType;
    // The enumerators are Hangul identifiers and the same characters form the text. The source
    // must be saved in an encoding the compiler reads correctly, such as UTF-8, and the bytes of
    // these narrow literals follow its execution character set, so compared text has to use that
    // same encoding.
    static constexpr EnumMember members[] = {{좌측중단, "좌측중단"}, {우측중단, "우측중단"}};
    return members;
}

EnumMembers MembersOf(PrepareSet) {
    using enum PrepareSet;
    static constexpr EnumMember members[] = {{None, "None"}, {Master, "Master"}, {Equality, "Equality"}};
    return members;
}

EnumMembers MembersOf(enum_Direct) {
    using enum enum_Direct;
    static constexpr EnumMember members[] = {{Top, "Top"}, {Bottom, "Bottom"}};
    return members;
}

// FadeOutReady stands at position 2, ahead of FadeOut at position 3. A prefix search for "FadeOut"
// would stop at the wrong pair, so names must be compared whole.
EnumMembers MembersOf(MsgMover_Item_State) {
    using enum MsgMover_Item_State;
    static constexpr EnumMember members[] = {{FadeIn, "FadeIn"},
                                             {MoveToGoal, "MoveToGoal"},
                                             {FadeOutReady, "FadeOutReady"},
                                             {FadeOut, "FadeOut"},
                                             {Off, "Off"}};
    return members;
}
