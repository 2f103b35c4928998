/*
 * Gives the clan, raid, castle, ranking and guild auction enums a run-time list of their
 * enumerators paired with their text. A caller passes a value of the enum it wants listed. Only
 * the type of that value matters, since it picks the MembersOf overload and the parameter is
 * unnamed and never read. The chosen overload hands back its own constant table, so calls share no
 * changing state and may come in any order.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(MunpaMemberClass) {
    using enum MunpaMemberClass;
    // The table is static so that its rows outlive the call; a plain local array would be gone by
    // the time the caller looked at the result. Being constexpr, it is built at compile time and
    // needs no first-call initialization.
    static constexpr EnumMember members[] = {
        {Member, "Member"}, {Master, "Master"}, {ViceMaster, "ViceMaster"}, {Elder, "Elder"}};
    return members;
}

EnumMembers MembersOf(RaidProcess_Type) {
    using enum RaidProcess_Type;
    static constexpr EnumMember members[] = {
        {Summon, "Summon"}, {Join, "Join"}, {Exit, "Exit"}, {Summon_Check, "Summon_Check"}};
    return members;
}

// Row order does not group related entries. Counting from zero, DPSSword to DPSDoctor fill rows 4
// to 8, WaveDungeon is row 9, and DPSFighter and DPSGunner follow at 10 and 11. A loop over rows 4
// to 11 would therefore pick up WaveDungeon too.
EnumMembers MembersOf(enum_RankingType) {
    using enum enum_RankingType;
    static constexpr EnumMember members[] = {{Power, "Power"},
                                             {PVP, "PVP"},
                                             {Season, "Season"},
                                             {Level, "Level"},
                                             {DPSSword, "DPSSword"},
                                             {DPSArcher, "DPSArcher"},
                                             {DPSMagition, "DPSMagition"},
                                             {DPSMonk, "DPSMonk"},
                                             {DPSDoctor, "DPSDoctor"},
                                             {WaveDungeon, "WaveDungeon"},
                                             {DPSFighter, "DPSFighter"},
                                             {DPSGunner, "DPSGunner"}};
    return members;
}

EnumMembers MembersOf(enum_CastleUIType) {
    using enum enum_CastleUIType;
    static constexpr EnumMember members[] = {{CastleInfo, "CastleInfo"},
                                             {CastleManage, "CastleManage"},
                                             {CastleUpgrade, "CastleUpgrade"},
                                             {MercenaryRecruit, "MercenaryRecruit"},
                                             {MercenaryVolunteer, "MercenaryVolunteer"}};
    return members;
}

// Text from this table has to be compared in full. "ItemGacha" is also the start of
// "ItemGachaBound", and "ItemEnchant" the start of "ItemEnchantElement", so a prefix test would
// confuse them.
EnumMembers MembersOf(enum_SystemMsgType) {
    using enum enum_SystemMsgType;
    static constexpr EnumMember members[] = {{ItemMake, "ItemMake"},
                                             {ItemGacha, "ItemGacha"},
                                             {ItemEnchant, "ItemEnchant"},
                                             {ItemGet, "ItemGet"},
                                             {EightStornGacha, "EightStornGacha"},
                                             {EightStornCombine, "EightStornCombine"},
                                             {MonsterAppear, "MonsterAppear"},
                                             {LevelUp, "LevelUp"},
                                             {SinsuGacha, "SinsuGacha"},
                                             {SinsuCombine, "SinsuCombine"},
                                             {Reric, "Reric"},
                                             {TransformGacha, "TransformGacha"},
                                             {TransformCombine, "TransformCombine"},
                                             {ItemEnchantElement, "ItemEnchantElement"},
                                             {MapaeGacha, "MapaeGacha"},
                                             {ZodiacGacha, "ZodiacGacha"},
                                             {ItemTranscendence, "ItemTranscendence"},
                                             {ItemGachaBound, "ItemGachaBound"},
                                             {GemGacha, "GemGacha"}};
    return members;
}

EnumMembers MembersOf(MissionState) {
    using enum MissionState;
    // Nothing checks this list against the enum. Removing or renaming an enumerator breaks the
    // build here, but a newly added one compiles without a row and is then simply absent from the
    // result.
    static constexpr EnumMember members[] = {{Success, "Success"},
                                             {Success_Wait, "Success_Wait"},
                                             {UnSuccess, "UnSuccess"},
                                             {UnAccepted, "UnAccepted"},
                                             {Lock, "Lock"}};
    return members;
}

EnumMembers MembersOf(MunpaListType) {
    using enum MunpaListType;
    static constexpr EnumMember members[] = {
        {Rank, "Rank"}, {Recommend, "Recommend"}, {Search, "Search"}, {Apply, "Apply"}};
    return members;
}

EnumMembers MembersOf(MemberListType) {
    using enum MemberListType;
    static constexpr EnumMember members[] = {{Member, "Member"}, {Request, "Request"}};
    return members;
}

// After None in row 0, each key is followed directly by its Descend form: Class 1 and 2,
// Contribute 3 and 4, Attend 5 and 6.
EnumMembers MembersOf(SortMode) {
    using enum SortMode;
    static constexpr EnumMember members[] = {{None, "None"},
                                             {Class, "Class"},
                                             {ClassDescend, "ClassDescend"},
                                             {Contribute, "Contribute"},
                                             {ContributeDescend, "ContributeDescend"},
                                             {Attend, "Attend"},
                                             {AttendDescend, "AttendDescend"}};
    return members;
}

EnumMembers MembersOf(BuffBuy_State) {
    using enum BuffBuy_State;
    static constexpr EnumMember members[] = {
        {Bid, "Bid"}, {Bid_Cancel, "Bid_Cancel"}, {Bid_NotUsable, "Bid_NotUsable"}};
    return members;
}

// None closes this table, at row 9 of 0 to 9, whereas SortMode has it first, so None can't be
// found by a fixed position. Eight rows start with "GuildAuction_Error_"; the fifth starts with
// "GuildAuciton_Error_", and a lookup by text must use exactly that spelling.
EnumMembers MembersOf(AuctionErrorType) {
    using enum AuctionErrorType;
    static constexpr EnumMember members[] = {{GuildAuction_Error_MasterCheck, "GuildAuction_Error_MasterCheck"},
                                             {GuildAuction_Error_TextData_Empty, "GuildAuction_Error_TextData_Empty"},
                                             {GuildAuction_Error_CostType, "GuildAuction_Error_CostType"},
                                             {GuildAuction_Error_OverLap_BidList, "GuildAuction_Error_OverLap_BidList"},
                                             {GuildAuciton_Error_Empty_BidList, "GuildAuciton_Error_Empty_BidList"},
                                             {GuildAuction_Error_MaxBuffList, "GuildAuction_Error_MaxBuffList"},
                                             {GuildAuction_Error_MaxBidList, "GuildAuction_Error_MaxBidList"},
                                             {GuildAuction_Error_MinCoin, "GuildAuction_Error_MinCoin"},
                                             {GuildAuction_Error_GuildCoin_Check, "GuildAuction_Error_GuildCoin_Check"},
                                             {None, "None"}};
    return members;
}

// "Lock" is also a row of MissionState, so text stored without its enum type does not say which of
// the two was meant.
EnumMembers MembersOf(AuctionState) {
    using enum AuctionState;
    static constexpr EnumMember members[] = {{Lock, "Lock"}, {UnLock, "UnLock"}};
    return members;
}

EnumMembers MembersOf(GuildBuff_BuyType) {
    using enum GuildBuff_BuyType;
    static constexpr EnumMember members[] = {{Coin, "Coin"}, {Gold, "Gold"}};
    return members;
}

EnumMembers MembersOf(MunpaBuff_ListType) {
    using enum MunpaBuff_ListType;
    static constexpr EnumMember members[] = {{Week, "Week"}, {LastWeek, "LastWeek"}};
    return members;
}

EnumMembers MembersOf(GuildArmoryTab) {
    using enum GuildArmoryTab;
    static constexpr EnumMember members[] = {{ArmoryList, "ArmoryList"}, {ArmoryBenefit, "ArmoryBenefit"}};
    return members;
}

// Summon appears in RaidProcess_Type as well; the argument type alone decides which enum's Summon
// is returned.
EnumMembers MembersOf(RaidProcess_SummonCheck) {
    using enum RaidProcess_SummonCheck;
    static constexpr EnumMember members[] = {{Summon, "Summon"}, {NotSummon, "NotSummon"}};
    return members;
}
