/*
 * Supplies the member-and-text tables for enums of inventory, event, restore, search, crafting and
 * server control code. A call with any value of such an enum lands in the overload for its type,
 * which returns the whole list rather than the name of the value passed. Inside each function the
 * using enum declaration is local, which lets many enums share names such as All, Normal or Etc
 * without a clash. A new enumerator stays out of its list until a pair is added by hand, because
 * nothing here compares the two.
 */
#include "game/EnumNames.h"

// All comes second here, after Close, but first in InvenListType, so a position in one list must
// not be used in the other.
EnumMembers MembersOf(InvenUIListType) {
    using enum InvenUIListType;
    static constexpr EnumMember members[] = {
        {Close, "Close"}, {All, "All"}, {Equip, "Equip"}, {Etc, "Etc"}, {Material, "Material"}};
    return members;
}

EnumMembers MembersOf(InvenUIState) {
    using enum InvenUIState;
    // A single pair still makes an array, of length 1, so callers can walk it like the longer
    // lists.
    static constexpr EnumMember members[] = {{Normal, "Normal"}};
    return members;
}

EnumMembers MembersOf(EightStoneUIType) {
    using enum EightStoneUIType;
    static constexpr EnumMember members[] = {{Regist, "Regist"}, {Combine, "Combine"}, {Confirmation, "Confirmation"}};
    return members;
}

// Six names also occur in enum_EventData: AccessTime, LevelUp, Exchange, Draw, TodaysBuff and
// FirstPayment. Their places differ, AccessTime being first here and fifth there, so carry a value
// across by name and not by position.
EnumMembers MembersOf(enum_EventTab) {
    using enum enum_EventTab;
    static constexpr EnumMember members[] = {{AccessTime, "AccessTime"},
                                             {NewMemberAttend, "NewMemberAttend"},
                                             {LevelUp, "LevelUp"},
                                             {WelcomePackage, "WelcomePackage"},
                                             {Exchange, "Exchange"},
                                             {Draw, "Draw"},
                                             {Auction, "Auction"},
                                             {FirstPayment, "FirstPayment"},
                                             {ChargeReward, "ChargeReward"},
                                             {DiscountSales, "DiscountSales"},
                                             {Mileage, "Mileage"},
                                             {TodaysBuff, "TodaysBuff"},
                                             {TodaysSpecialMission, "TodaysSpecialMission"},
                                             {ComebackMemberAttend, "ComebackMemberAttend"},
                                             {GrowPackage2, "GrowPackage2"}};
    return members;
}

// There are four open states, so a test against Open alone misses Open2 to Open4. Compare the text
// in full as well, since "Open" is a prefix of the other three.
EnumMembers MembersOf(EventLockObject_STATE) {
    using enum EventLockObject_STATE;
    static constexpr EnumMember members[] = {
        {Lock, "Lock"}, {Open, "Open"}, {Open2, "Open2"}, {Open3, "Open3"}, {Open4, "Open4"}};
    return members;
}

// Shares no member with RestoreType_New, so neither list can stand in for the other.
EnumMembers MembersOf(RestoreType) {
    using enum RestoreType;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Cash, "Cash"}};
    return members;
}

// Accessories and Accessories_Cash are separate tabs; a prefix match on "Accessories" would catch
// both.
EnumMembers MembersOf(RestoreMainTab) {
    using enum RestoreMainTab;
    static constexpr EnumMember members[] = {{All, "All"},
                                             {Weapon, "Weapon"},
                                             {Armor, "Armor"},
                                             {Accessories, "Accessories"},
                                             {Accessories_Cash, "Accessories_Cash"}};
    return members;
}

// The first four entries match RestoreMainTab, after which the lists part. The text "ETC" is upper
// case here, while the inventory lists use "Etc", so a case-sensitive comparison keeps them apart.
EnumMembers MembersOf(SearchMainTab) {
    using enum SearchMainTab;
    static constexpr EnumMember members[] = {{All, "All"},
                                             {Weapon, "Weapon"},
                                             {Armor, "Armor"},
                                             {Accessories, "Accessories"},
                                             {OtherEquip, "OtherEquip"},
                                             {Consum, "Consum"},
                                             {ETC, "ETC"},
                                             {Character, "Character"},
                                             {Favorite, "Favorite"}};
    return members;
}

// These are the first eight names of enum_Ride in the same order. That enum also has None, which
// has no counterpart here, so a conversion must handle it separately.
EnumMembers MembersOf(SearchingCondition_Class) {
    using enum SearchingCondition_Class;
    static constexpr EnumMember members[] = {{All, "All"},
                                             {Normal, "Normal"},
                                             {MiddleClass, "MiddleClass"},
                                             {HighClass, "HighClass"},
                                             {RareClass, "RareClass"},
                                             {HeroClass, "HeroClass"},
                                             {LegendClass, "LegendClass"},
                                             {CashClass, "CashClass"}};
    return members;
}

EnumMembers MembersOf(SearchingCondition_Job) {
    using enum SearchingCondition_Job;
    // The columns are only layout: the array runs along each row, which puts Magician fourth,
    // after Archer.
    static constexpr EnumMember members[] = {{All, "All"},           {SwordsMan, "SwordsMan"}, {Archer, "Archer"},
                                             {Magician, "Magician"}, {Monk, "Monk"},           {Doctor, "Doctor"},
                                             {Fighter, "Fighter"}};
    return members;
}

// Unlike the class and job conditions, this list has no All entry, so code that expects a neutral
// first choice gets RecentRegist instead.
EnumMembers MembersOf(SearchingCondition_Sort) {
    using enum SearchingCondition_Sort;
    static constexpr EnumMember members[] = {{RecentRegist, "RecentRegist"},
                                             {LowPrice, "LowPrice"},
                                             {HighPrice, "HighPrice"},
                                             {LowUpgrade, "LowUpgrade"},
                                             {HighUpgrade, "HighUpgrade"}};
    return members;
}

EnumMembers MembersOf(InvenListType) {
    using enum InvenListType;
    static constexpr EnumMember members[] = {{All, "All"}, {Equip, "Equip"}, {Etc, "Etc"}};
    return members;
}

// Has no All tab; the first entry is already a real category, Weapon.
EnumMembers MembersOf(ItemMakeUIContainer_MainTab) {
    using enum ItemMakeUIContainer_MainTab;
    static constexpr EnumMember members[] = {
        {Weapon, "Weapon"}, {Armor, "Armor"}, {Accessories, "Accessories"}, {Etc, "Etc"}, {Event, "Event"}};
    return members;
}

EnumMembers MembersOf(FriendTab) {
    using enum FriendTab;
    // The capital matters in code: friend in lower case is a C++ keyword and could not name an
    // enumerator.
    static constexpr EnumMember members[] = {{Friend, "Friend"}, {Request, "Request"}, {Alert, "Alert"}};
    return members;
}

// Coin, Dia and Mileage also appear in enum_AllGoodsType, but the types are distinct, and Mileage
// comes fifth here against fourth there. Convert between them member by member.
EnumMembers MembersOf(CostType) {
    using enum CostType;
    static constexpr EnumMember members[] = {
        {Coin, "Coin"},       {Dia, "Dia"},      {MarkOfHonor, "MarkOfHonor"}, {MarkOfTraining, "MarkOfTraining"},
        {Mileage, "Mileage"}, {Dangun, "Dangun"}};
    return members;
}

// Rings, bracelets and spare horses have one entry for each slot, so "ring1" and "ring2" can be
// found but "ring" alone matches nothing. The text is in lower case throughout, unlike the tab
// names above.
EnumMembers MembersOf(ItemEquipPos) {
    using enum ItemEquipPos;
    static constexpr EnumMember members[] = {{cap, "cap"},
                                             {hair, "hair"},
                                             {chest, "chest"},
                                             {weapon, "weapon"},
                                             {bow, "bow"},
                                             {shield, "shield"},
                                             {leg, "leg"},
                                             {shoes, "shoes"},
                                             {horse, "horse"},
                                             {necklace, "necklace"},
                                             {bracelet1, "bracelet1"},
                                             {bracelet2, "bracelet2"},
                                             {ring1, "ring1"},
                                             {ring2, "ring2"},
                                             {sparehorse1, "sparehorse1"},
                                             {sparehorse2, "sparehorse2"},
                                             {belt, "belt"},
                                             {shoulder, "shoulder"},
                                             {gloves, "gloves"},
                                             {norigea, "norigea"},
                                             {armwarmer, "armwarmer"}};
    return members;
}

// The digits in the NotUse names don't give places in this array: counted from zero, NotUse_1
// stands at 2 and NotUse_2 at 3, while NotUse_30 and NotUse_31 do fall on 30 and 31. Relic follows
// at 32, which makes 33 pairs. Code that wants the number must read it from the enumerator and not
// from the index.
EnumMembers MembersOf(ServerControl) {
    using enum ServerControl;
    static constexpr EnumMember members[] = {{AlarmType, "AlarmType"},
                                             {NetworkLoadOff, "NetworkLoadOff"},
                                             {NotUse_1, "NotUse_1"},
                                             {NotUse_2, "NotUse_2"},
                                             {CashShop, "CashShop"},
                                             {Skill, "Skill"},
                                             {Quest, "Quest"},
                                             {Mission, "Mission"},
                                             {ItemMake, "ItemMake"},
                                             {Exchange, "Exchange"},
                                             {EightStone, "EightStone"},
                                             {Friend, "Friend"},
                                             {Dogam, "Dogam"},
                                             {Munpa, "Munpa"},
                                             {Castle, "Castle"},
                                             {Dungeon, "Dungeon"},
                                             {KillingBook, "KillingBook"},
                                             {Attend, "Attend"},
                                             {Mail, "Mail"},
                                             {Event, "Event"},
                                             {Restore, "Restore"},
                                             {ItemUpgrade, "ItemUpgrade"},
                                             {NpcShop_Etc, "NpcShop_Etc"},
                                             {Warehouse, "Warehouse"},
                                             {SkillShop, "SkillShop"},
                                             {Rank, "Rank"},
                                             {SinSu, "SinSu"},
                                             {SinSuQuick, "SinSuQuick"},
                                             {Alliance, "Alliance"},
                                             {Block, "Block"},
                                             {NotUse_30, "NotUse_30"},
                                             {NotUse_31, "NotUse_31"},
                                             {Relic, "Relic"}};
    return members;
}

// Names end in UI, so "CashShopUI" does not equal the "CashShop" of ServerControl. One entry
// covers both Munpa and Dungeon, which ServerControl lists apart, so the two lists don't map one
// to one.
EnumMembers MembersOf(LevelLimitUI) {
    using enum LevelLimitUI;
    static constexpr EnumMember members[] = {{CashShopUI, "CashShopUI"},
                                             {DogamUI, "DogamUI"},
                                             {ExchangeUI, "ExchangeUI"},
                                             {MunpaAndDungeonUI, "MunpaAndDungeonUI"}};
    return members;
}

EnumMembers MembersOf(enum_Select_Type) {
    using enum enum_Select_Type;
    // Null is an ordinary identifier, distinct from the NULL macro, so it needs no trailing
    // underscore. It is listed like any other member, and a loop over the pairs will meet it.
    static constexpr EnumMember members[] = {
        {Main, "Main"}, {Sub1, "Sub1"}, {Sub2, "Sub2"}, {Funtion, "Funtion"}, {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(RestoreType_New) {
    using enum RestoreType_New;
    static constexpr EnumMember members[] = {{EXP, "EXP"}, {ITEM, "ITEM"}};
    return members;
}

// Change comes before None, so the first pair is not the neutral one.
EnumMembers MembersOf(enum_SizeChange) {
    using enum enum_SizeChange;
    static constexpr EnumMember members[] = {{Change, "Change"}, {None, "None"}};
    return members;
}
