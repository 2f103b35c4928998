/*
 * Lists the enumerators of three enumerations of events, deals and money with their names, one
 * overload of MembersOf for each. Only the type of the argument matters, and the returned rows are
 * constant and live as long as the program.
 */
#include "protocol/EnumNames.h"

// Max = 20 is listed like an event, so there are 21 rows for 20 events. A new event needs a row
// here, since nothing derives the table from the enumeration.
EnumMembers MembersOf(enum_EventData) {
    using enum enum_EventData;
    static constexpr EnumMember members[] = {
        {LoginCheck, "LoginCheck"},
        {NewOrReturnMemberAttend, "NewOrReturnMemberAttend"},
        {EventAttend, "EventAttend"},
        {SevenDaysAttend, "SevenDaysAttend"},
        {AccessTime, "AccessTime"},
        {LevelUp, "LevelUp"},
        {Exchange, "Exchange"},
        {Draw, "Draw"},
        {TodaysBuff, "TodaysBuff"},
        {FirstPayment, "FirstPayment"},
        {SevenDayMission, "SevenDayMission"},
        {NewYearBingo, "NewYearBingo"},
        {AccumulatePayment, "AccumulatePayment"},
        {PremiumSeasonPass, "PremiumSeasonPass"},
        {Yutnori, "Yutnori"},
        {NpcSummon, "NpcSummon"},
        {RockPaperScissors, "RockPaperScissors"},
        {Roulette, "Roulette"},
        {NpcContribution, "NpcContribution"},
        {PayBack, "PayBack"},
        {Max, "Max"},
    };
    return members;
}

EnumMembers MembersOf(DealListType) {
    using enum DealListType;
    static constexpr EnumMember members[] = {{NpcShop, "NpcShop"}, {Storage, "Storage"}, {OlderShop, "OlderShop"}};
    return members;
}

// The same holds for Last = 12, which follows twelve kinds of money. Texts repeat the spelling of
// the enumerators, as in Reilc, so a search for another spelling finds nothing.
EnumMembers MembersOf(enum_AllGoodsType) {
    using enum enum_AllGoodsType;
    static constexpr EnumMember members[] = {
        {Coin, "Coin"},
        {Dia, "Dia"},
        {FreeDia, "FreeDia"},
        {Mileage, "Mileage"},
        {Mapae, "Mapae"},
        {SkillExp, "SkillExp"},
        {Reilc, "Reilc"},
        {Soulfire, "Soulfire"},
        {ZodiacStoneCost, "ZodiacStoneCost"},
        {WorldHunt, "WorldHunt"},
        {IntegrationWorldHuntGoods, "IntegrationWorldHuntGoods"},
        {FreeDiaLimit, "FreeDiaLimit"},
        {Last, "Last"},
    };
    return members;
}
