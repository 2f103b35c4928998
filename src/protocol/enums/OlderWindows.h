// Enumerations of the older generation of windows. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// Which equipment a ticket brings back: usual pieces, or those of the cash shop.
enum class RestoreType : int32_t { Normal = 0, Cash = 1 };

// What the older market searches for: these kinds, and pieces of equipment by their ItemDetailType. The tools that have
// the same numbers have no button there.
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

// The tabs of the window in which lost equipment is brought back.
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

// The grades of items by which the older market is searched: CP_Trade_Process::m_byRank. CashClass: items of the cash
// shop, which have no grade.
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

// The order of its list: CP_Trade_Process::OlderSort. The newer market has a MarketSort.
enum class SearchingCondition_Sort : int32_t {
    RecentRegist = 0,
    LowPrice = 1,
    HighPrice = 2,
    LowUpgrade = 3,
    HighUpgrade = 4
};

// What the bag beside the older market or store lists.
enum class InvenListType : int32_t { All = 0, Equip = 1, Etc = 2 };

// The money of a price in older dialogs, ConfirmManager.
enum class CostType : int32_t { Coin = 0, Dia = 1, MarkOfHonor = 2, MarkOfTraining = 3, Mileage = 4, Dangun = 5 };

// Where equipment is worn, as the older windows and the clothes of characters in the field number it. All others use
// ItemEquipPos_New.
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

// The level from which an older window opens.
enum class LevelLimitUI : int32_t { CashShopUI = 10, DogamUI = 30, ExchangeUI = 50, MunpaAndDungeonUI = 100 };

// The features of the older windows. PlayUIManager::WorldFuncNotAllowedUI tells which of them the world server lacks.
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

// What was lost in a death: CP_Restore.
enum class RestoreType_New : int32_t { EXP = 0, ITEM = 1 };
