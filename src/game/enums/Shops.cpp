/*
 * Provides the member-and-text tables for enums of shop, gacha, exchange, payment and event code.
 * The type of the argument selects the overload, and its value plays no part, so any value of the
 * enum fetches the same complete list. The tables are compile-time constants, and the functions
 * change nothing and don't call one another. Strings follow the spelling of the enumerators
 * exactly, which means that text saved or compared elsewhere depends on that spelling and on its
 * case.
 */
#include "game/EnumNames.h"

// Case is mixed: "Emblem" and "Null" stand among upper-case names, whereas GachaRateType has
// "EMBLEM" and "NONE". Only ITEM, MAPAE, TRANSFORM and GEM are spelled alike in both lists, so
// matching by exact text works for those four alone.
EnumMembers MembersOf(GachaType) {
    using enum GachaType;
    static constexpr EnumMember members[] = {{ZODIAC, "ZODIAC"},       {SUHO, "SUHO"},       {MAPAE, "MAPAE"},
                                             {TRANSFORM, "TRANSFORM"}, {SERVER, "SERVER"},   {PASS, "PASS"},
                                             {ITEM, "ITEM"},           {ALCHEMY, "ALCHEMY"}, {GEM, "GEM"},
                                             {Emblem, "Emblem"},       {Null, "Null"}};
    return members;
}

// None sits fifth, between Silver... and Mileage groups of real goods, so neither the first nor
// the last pair can be taken as the empty choice.
EnumMembers MembersOf(GoodsType_Shop) {
    using enum GoodsType_Shop;
    static constexpr EnumMember members[] = {
        {Coin, "Coin"}, {Gold, "Gold"}, {Silver, "Silver"},         {Sangpyeongtongbo, "Sangpyeongtongbo"},
        {None, "None"}, {Itme, "Itme"}, {Mapaepiece, "Mapaepiece"}, {Mileage, "Mileage"}};
    return members;
}

// Seven of the 14 names contain ERROR, and others such as ITEM_NULL do not. To tell success from
// the rest, compare with SUCCESS and don't search the text for "ERROR".
EnumMembers MembersOf(enum_Result) {
    using enum enum_Result;
    static constexpr EnumMember members[] = {
        {SUCCESS, "SUCCESS"},
        {ENGINE_ERROR, "ENGINE_ERROR"},
        {MAP_INDEX_ERROR, "MAP_INDEX_ERROR"},
        {MAP_INDEX_NONT_FIELDM, "MAP_INDEX_NONT_FIELDM"},
        {MAP_POS_ERROR, "MAP_POS_ERROR"},
        {COUNT_ERROR, "COUNT_ERROR"},
        {TRANING_CENTER_POS, "TRANING_CENTER_POS"},
        {INDEX_ERROR_DELETE, "INDEX_ERROR_DELETE"},
        {WARP_ALEADY, "WARP_ALEADY"},
        {WARP_INDEX_ERROR, "WARP_INDEX_ERROR"},
        {ITEM_NULL, "ITEM_NULL"},
        {PKCool, "PKCool"},
        {IN_PARTY_DUNGEON, "IN_PARTY_DUNGEON"},
        {ERROR_REGIST_ON_BOSSAREA_STARTPOIN, "ERROR_REGIST_ON_BOSSAREA_STARTPOIN"}};
    return members;
}

// Local comes first here, while the MapType enum has World = 0 and Local = 1; pair them by name,
// not by index.
EnumMembers MembersOf(ZoneTab) {
    using enum ZoneTab;
    static constexpr EnumMember members[] = {{Local, "Local"}, {World, "World"}};
    return members;
}

// Max is listed as a pair of its own, so the array has 21 entries, 20 without it. A loop that
// should show only events has to skip Max.
EnumMembers MembersOf(enum_EventData) {
    using enum enum_EventData;
    static constexpr EnumMember members[] = {{LoginCheck, "LoginCheck"},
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
                                             {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(AttendType) {
    using enum AttendType;
    // New and Return need their capitals, because new and return are C++ keywords.
    static constexpr EnumMember members[] = {{New, "New"}, {Return, "Return"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(NpcShopSelectedType) {
    using enum NpcShopSelectedType;
    static constexpr EnumMember members[] = {{None, "None"}, {Inven, "Inven"}, {Shop, "Shop"}, {Deal, "Deal"}};
    return members;
}

EnumMembers MembersOf(DealListType) {
    using enum DealListType;
    static constexpr EnumMember members[] = {{NpcShop, "NpcShop"}, {Storage, "Storage"}};
    return members;
}

// After None the periods run from longest to shortest: Month, Week, Day.
EnumMembers MembersOf(LimitType_Period) {
    using enum LimitType_Period;
    static constexpr EnumMember members[] = {{None, "None"}, {Month, "Month"}, {Week, "Week"}, {Day, "Day"}};
    return members;
}

// None also exists in LimitType_Period, but it is a different type there, so a limit needs both
// values checked separately.
EnumMembers MembersOf(LimitType_Unit) {
    using enum LimitType_Unit;
    static constexpr EnumMember members[] = {{None, "None"}, {Id, "Id"}, {Server, "Server"}, {Character, "Character"}};
    return members;
}

// None closes the list here, whereas the LimitType enums open with it.
EnumMembers MembersOf(CashShopUITab) {
    using enum CashShopUITab;
    static constexpr EnumMember members[] = {
        {Package, "Package"},       {Goods, "Goods"},     {Growth, "Growth"}, {Convenience, "Convenience"},
        {SilverShop, "SilverShop"}, {Mileage, "Mileage"}, {Event, "Event"},   {None, "None"}};
    return members;
}

EnumMembers MembersOf(ItemGainType) {
    using enum ItemGainType;
    static constexpr EnumMember members[] = {{Single, "Single"}, {All, "All"}};
    return members;
}

// Last is part of the list, the 13th pair after 12 kinds of goods, so the array length is one more
// than the number of kinds.
EnumMembers MembersOf(enum_AllGoodsType) {
    using enum enum_AllGoodsType;
    static constexpr EnumMember members[] = {{Coin, "Coin"},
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
                                             {Last, "Last"}};
    return members;
}

EnumMembers MembersOf(enumCutSceneType) {
    using enum enumCutSceneType;
    // "Gacha" is a prefix of "Gacha_Result", so match the whole string.
    static constexpr EnumMember members[] = {{Gacha, "Gacha"}, {Gacha_Result, "Gacha_Result"}};
    return members;
}

EnumMembers MembersOf(Store) {
    using enum Store;
    static constexpr EnumMember members[] = {{Google, "Google"}, {Apple, "Apple"},   {Galaxy, "Galaxy"},
                                             {One, "One"},       {Window, "Window"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(GachaRateType) {
    using enum GachaRateType;
    static constexpr EnumMember members[] = {
        {NONE, "NONE"},           {ITEM, "ITEM"}, {MAPAE, "MAPAE"},  {PET, "PET"}, {EIGHTSTONE, "EIGHTSTONE"},
        {TRANSFORM, "TRANSFORM"}, {GEM, "GEM"},   {EMBLEM, "EMBLEM"}};
    return members;
}

EnumMembers MembersOf(DetailRewardType) {
    using enum DetailRewardType;
    static constexpr EnumMember members[] = {{SelectBox, "SelectBox"}, {PackageBox, "PackageBox"}};
    return members;
}

// The text here is "History", while SearchMainTab_New and ExchangeCon_SaleList_Mode use "Histroy".
// An exact comparison treats them as different names.
EnumMembers MembersOf(ExchangeTab) {
    using enum ExchangeTab;
    static constexpr EnumMember members[] = {{Search, "Search"}, {MyExchange, "MyExchange"}, {History, "History"}};
    return members;
}

// Favorite leads and there is no All, whereas SearchMainTab starts with All and ends with
// Favorite. Expendables and Consumable are two separate entries. An index kept from the older tabs
// would select another tab here.
EnumMembers MembersOf(SearchMainTab_New) {
    using enum SearchMainTab_New;
    static constexpr EnumMember members[] = {{Favorite, "Favorite"}, {Weapon, "Weapon"},
                                             {Armor, "Armor"},       {Accessories, "Accessories"},
                                             {Material, "Material"}, {Expendables, "Expendables"},
                                             {Book, "Book"},         {Consumable, "Consumable"},
                                             {Histroy, "Histroy"},   {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(enumBuy_State) {
    using enum enumBuy_State;
    static constexpr EnumMember members[] = {{Ready, "Ready"}, {Processing, "Processing"}, {End, "End"}};
    return members;
}

EnumMembers MembersOf(ClickMode) {
    using enum ClickMode;
    static constexpr EnumMember members[] = {{Price, "Price"}, {Count, "Count"}, {Password, "Password"}};
    return members;
}

EnumMembers MembersOf(ExchangeCon_SaleList_Mode) {
    using enum ExchangeCon_SaleList_Mode;
    // marketList starts in lower case, and its text does too.
    static constexpr EnumMember members[] = {{Histroy, "Histroy"}, {marketList, "marketList"}};
    return members;
}

EnumMembers MembersOf(MakeType) {
    using enum MakeType;
    static constexpr EnumMember members[] = {{Equipment, "Equipment"}, {Cook, "Cook"}};
    return members;
}

EnumMembers MembersOf(SummonType) {
    using enum SummonType;
    static constexpr EnumMember members[] = {{Summon, "Summon"}, {Synthesis, "Synthesis"}, {Redraw, "Redraw"}};
    return members;
}

// Yes comes first, so index 0 is not the negative answer. A scoped enum doesn't convert to bool by
// itself, so test against Yes or No by name.
EnumMembers MembersOf(FakeType) {
    using enum FakeType;
    static constexpr EnumMember members[] = {{Yes, "Yes"}, {No, "No"}};
    return members;
}

// OPENING lies between the two end states, so "not CLOSE" does not yet mean OPEN. Its text also
// begins with "OPEN", which a prefix match would confuse with the final state.
EnumMembers MembersOf(ListItem_GachaResult_STATE) {
    using enum ListItem_GachaResult_STATE;
    static constexpr EnumMember members[] = {{CLOSE, "CLOSE"}, {OPENING, "OPENING"}, {OPEN, "OPEN"}};
    return members;
}

EnumMembers MembersOf(enum_AlchemyListType) {
    using enum enum_AlchemyListType;
    static constexpr EnumMember members[] = {{ListItem, "ListItem"}, {Expectation, "Expectation"}, {Matter, "Matter"}};
    return members;
}

// Sinsu and Transform also occur in enum_Key, in the opposite order, and that list ends in Null
// where this one ends in None.
EnumMembers MembersOf(enum_SinsungType) {
    using enum enum_SinsungType;
    static constexpr EnumMember members[] = {{Sinsu, "Sinsu"}, {Transform, "Transform"}, {None, "None"}};
    return members;
}
