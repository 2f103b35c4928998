// What one try to enhance an item costs and can bring. The group of the material, the rank of the item and the step to
// reach find the row.
#pragma once

#include "engine/Containers.h"
#include "protocol/EnhancingTerms.h"

class ItemLiveData_New;

class _TextData_ItemEnchantInfo_New {
public:
    int iEnchant_ItemGrop = 0; // the group of the material: its special index
    int iEnchant_Upgrade = 0;  // the step to reach
    int iEnchant_Rank = 0;     // the rank of the item
    // What follows is as the table has it; Terms() tells what holds. The price in coins:
    int iEnchant_Cost = 0;
    // The chances to rise by one step, or by several:
    int iEnchant_Per_Up = 0, iEnchant_Per_Perfect = 0;
    // The chances of a failure that leaves the item as it is, takes one step, sets it back to iEnchant_Reset_Level,
    // destroys it, or damages it.
    int iEnchant_Per_Keep = 0, iEnchant_Per_Fail = 0, iEnchant_Per_Zero = 0, iEnchant_Per_Distruction = 0,
        iEnchant_Per_Wound = 0;
    int iEnchant_Reset_Level = 0;
    bool iEnchant_Broadcast = false;
    int iEnchant_ProtectCnt = 0; // how many charms it takes to protect the item
    std::string StrUpgradeMsg;   // what the window says about this step; empty: its usual words

    // What such an attempt costs and can bring now. isProtected: charms protect the item.
    EnhancingTerms Terms(bool isProtected = false) const;
};

class TextData_ItemEnchantInfo {
public:
    using Row = _TextData_ItemEnchantInfo_New;

    bool ReadTextData_New(std::string_view text);
    // Some of these take the material itself, others its group. TryUpgradeValue: the step to reach
    const Row* GetTextData(int MaterialItemIndex, int ItemRank, int TryUpgradeValue) const; // null for no such row
    // How many charms it takes to protect the item.
    int GetProtectCnt(int MaterialItemIndex, const ItemLiveData_New& item, int TryUpgradeValue) const;
    int GetSafeStep(int iEnchantGroup, const ItemLiveData_New& item) const; // the highest that always succeeds; 0: none
    // The step that the item has after a failed try. iType is the result code from the server.
    int GetEnchantFailResetStep(const ItemLiveData_New& liveData, int iEnchantGroup, int iType) const;

    // By group, rank and step.
    Dictionary<int, Dictionary<int, Dictionary<int, Row*>>> m_dicTextData_ItemEnchantInfo_New;
    // By group and rank: the first step at which the item can be destroyed, and the first at which it can be damaged.
    Dictionary<int, Dictionary<int, int>> m_dicTextData_ItemEnchantBreak, m_dicTextData_ItemEnchantWound;

private:
    const Row* Find(int group, int rank, int step) const;
};
