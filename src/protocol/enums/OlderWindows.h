// Enumerations of the older generation of windows. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// What the older bag lists.
enum class InvenUIListType : int32_t { Close = 0, All = 1, Equip = 2, Etc = 3, Material = 4 };

// The pages of the older window of eight stones.
enum class EightStoneUIType : int32_t { Regist = 0, Combine = 1, Confirmation = 2 };

// The pages of the older window of events.
enum class enum_EventTab : int32_t {
    AccessTime = 0,
    NewMemberAttend = 1,
    LevelUp = 2,
    WelcomePackage = 3,
    Exchange = 4,
    Draw = 5,
    Auction = 6,
    FirstPayment = 7,
    ChargeReward = 8,
    DiscountSales = 9,
    Mileage = 10,
    TodaysBuff = 11,
    TodaysSpecialMission = 12,
    ComebackMemberAttend = 13,
    GrowPackage2 = 14
};

// Which equipment a ticket brings back: usual pieces, or those of the cash shop.
enum class RestoreType : int32_t { Normal = 0, Cash = 1 };

// Kinds of items that the older market lists, except equipment, which it lists by ItemDetailType.
namespace MarketKind {
enum : int32_t {
    Potions = 20,
    Charms = 22,
    SkillBooks = 23,
    Letters = 24,
    Recharges = 25,
    NatureStones = 26,
    Enhancing = 31,
    Materials = 32,
    Boxes = 33
};
}

// Kinds of lost equipment, numbered as an earlier version of the game numbered them.
namespace ReturnKind {
enum : int32_t {
    Cap = 0,
    Top = 1,
    Bottom = 2,
    Shoes = 3,
    Sword = 4,
    Fist = 5,
    Bow = 6,
    Fan = 7,
    Staff = 8,
    Shield = 9,
    Gun = 10,
    Necklace = 11,
    Bracelet = 12,
    Ring = 13,
    Needle = 19,
    Belt = 60
};
}

// The tabs of the window in which that is chosen.
enum class RestoreMainTab : int32_t { All = 0, Weapon = 1, Armor = 2, Accessories = 3, Accessories_Cash = 4 };

// The tabs of the older market.
enum class SearchMainTab : int32_t {
    All = 0,
    Weapon = 1,
    Armor = 2,
    Accessories = 3,
    OtherEquip = 4,
    Consum = 5,
    ETC = 6,
    Character = 7,
    Favorite = 8
};

// The grades by which it is searched.
enum class SearchingCondition_Class : int32_t {
    All = 0,
    Normal = 1,
    MiddleClass = 2,
    HighClass = 3,
    RareClass = 4,
    HeroClass = 5,
    LegendClass = 6,
    CashClass = 7
};

// The classes by which it is searched.
enum class SearchingCondition_Job : int32_t {
    All = 0,
    SwordsMan = 1,
    Archer = 2,
    Magician = 4,
    Monk = 8,
    Doctor = 16,
    Fighter = 32
};

// The order of its list.
enum class SearchingCondition_Sort : int32_t {
    RecentRegist = 0,
    LowPrice = 1,
    HighPrice = 2,
    LowUpgrade = 3,
    HighUpgrade = 4
};

// What the bag beside the older market or store lists.
enum class InvenListType : int32_t { All = 0, Equip = 1, Etc = 2 };

// The tabs of the older window in which items are made.
enum class ItemMakeUIContainer_MainTab : int32_t { Weapon = 0, Armor = 1, Accessories = 2, Etc = 3, Event = 4 };

// The pages of the older window of friends.
enum class FriendTab : int32_t { Friend = 0, Request = 1, Alert = 2 };

// The money of a price in older dialogs, ConfirmManager.
enum class CostType : int32_t { Coin = 0, Dia = 1, MarkOfHonor = 2, MarkOfTraining = 3, Mileage = 4, Dangun = 5 };

// Where equipment is worn, as the older windows number it. All others use ItemEquipPos_New.
enum class ItemEquipPos : int32_t {
    cap = 0,
    hair = 1,
    chest = 2,
    weapon = 3,
    bow = 4,
    shield = 5,
    leg = 6,
    shoes = 7,
    horse = 8,
    necklace = 9,
    bracelet1 = 10,
    bracelet2 = 11,
    ring1 = 12,
    ring2 = 13,
    sparehorse1 = 14,
    sparehorse2 = 15,
    belt = 16,
    shoulder = 17,
    gloves = 18,
    norigea = 19,
    armwarmer = 20
};

// Features of the older windows. Most can't be used on the world server: PlayUIManager::WorldFuncNotAllowedUI.
enum class ServerControl : int32_t {
    AlarmType = 0,
    NetworkLoadOff = 1,
    NotUse_1 = 2,
    NotUse_2 = 3,
    CashShop = 4,
    Skill = 5,
    Quest = 6,
    Mission = 7,
    ItemMake = 8,
    Exchange = 9,
    EightStone = 10,
    Friend = 11,
    Dogam = 12,
    Munpa = 13,
    Castle = 14,
    Dungeon = 15,
    KillingBook = 16,
    Attend = 17,
    Mail = 18,
    Event = 19,
    Restore = 20,
    ItemUpgrade = 21,
    NpcShop_Etc = 22,
    Warehouse = 23,
    SkillShop = 24,
    Rank = 25,
    SinSu = 26,
    SinSuQuick = 27,
    Alliance = 28,
    Block = 29,
    NotUse_30 = 30,
    NotUse_31 = 31,
    Relic = 32
};

// The level from which a window opens. Layouts write the names, see OlderEntry.
enum class LevelLimitUI : int32_t { CashShopUI = 10, DogamUI = 30, ExchangeUI = 50, MunpaAndDungeonUI = 100 };

// The buttons under what an NPC says, NpcTalkUIContainer.
enum class enum_Select_Type : int32_t { Main = 0, Sub1 = 1, Sub2 = 2, Funtion = 3, Null = 4 };

// What was lost in a death: CP_Restore.
enum class RestoreType_New : int32_t { EXP = 0, ITEM = 1 };

// Whether the button of the chosen equipment set is larger, PresetUI.
enum class enum_SizeChange : int32_t { Change = 0, None = 1 };
