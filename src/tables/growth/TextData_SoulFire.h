// The soul fires. Each is a group of steps to climb, and slots of steps can be refined level by level.
#pragma once

#include "engine/Containers.h"

class _TextData_SoulFire {
public:
    std::string strSoulFireName;
    int iGroupIndex = 0, iStep = 0;              // both from 1
    Array<int, 3> iStatType, iStatValue;         // the stats that the step gives, and how much; 0: no stat
    int iConsumptionAmount = 0;                  // how much soul fire it uses up at this step
    int iLimitLevel = 0;                         // the least level of the character
    int iEnchantItem = 0, iEnchantItemCount = 0; // what it costs to reach this step
    float iEnchantPercent = 0;                   // the chance; 1 is certain
    std::string strSlotIconName;
    int iEnchantOnOff = 0; // 1: the slot of this step can be refined
    bool CanBeRefined() const { return iEnchantOnOff == 1; }
};
class TextData_SoulFire {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SoulFire*> m_dicTextData_SoulFire;
    Dictionary<int, List<_TextData_SoulFire*>> m_dicSoulFireMapping; // by group, from 1; step by step
};

// One level of a refined slot.
class _TextData_SoulFireEnchantInfo {
public:
    int iSoulFireEnchantIndex = 0;
    std::string strSoulFireEnchantName;
    int iGroupIndex = 0, iEnchantStep = 0; // the soul fire and the level, from 1
    // The stats that the level gives, and how much.
    std::array<std::pair<int, int>, 3> Stats() const {
        return {{{iEnchantAbility1, iEnchantValue1},
                 {iEnchantAbility2, iEnchantValue2},
                 {iEnchantAbility3, iEnchantValue3}}};
    }
    int iEnchantAbility1 = 0, iEnchantValue1 = 0, iEnchantAbility2 = 0, iEnchantValue2 = 0, iEnchantAbility3 = 0,
        iEnchantValue3 = 0;
    // What it costs to reach the level: two items, how many of each, and points of soul fire.
    int iEnchantUseItem1 = 0, iEnchantUseItemValue1 = 0, iEnchantUseItem2 = 0, iEnchantUseItemValue2 = 0;
    int iEnchantUseSoulFire = 0;
    struct Needed {
        int Item, Count;
    };
    std::array<Needed, 2> ItemsNeeded() const {
        return {{{iEnchantUseItem1, iEnchantUseItemValue1}, {iEnchantUseItem2, iEnchantUseItemValue2}}};
    }
    float iEnchantPercent = 0; // the chance; 1 is certain
};
class TextData_SoulFireEnchantInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SoulFireEnchantInfo*> m_dicTextData_SoulFireEnchantInfo;
    Dictionary<int, List<_TextData_SoulFireEnchantInfo*>> m_dicSoulFireEnchantInfoMapping; // by group; level by level
};
