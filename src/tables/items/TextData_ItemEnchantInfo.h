// What one try to enhance an item costs and may bring, by group of material, rank of the item and the step to reach.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;

class _TextData_ItemEnchantInfo_New {
public:
    static constexpr int Certain = 10'000'000; // chances are parts of it

    int iEnchant_ItemGrop = 0, iEnchant_Upgrade = 0, iEnchant_Rank = 0, iEnchant_Cost = 0;
    int iEnchant_Per_Up = 0, iEnchant_Per_Perfect = 0; // a step up, or several
    // It stays, falls by one, falls to iEnchant_Reset_Level, is destroyed, or damaged.
    int iEnchant_Per_Keep = 0, iEnchant_Per_Fail = 0, iEnchant_Per_Zero = 0, iEnchant_Per_Distruction = 0,
        iEnchant_Per_Wound = 0;
    int iEnchant_Reset_Level = 0;
    bool iEnchant_Broadcast = false;
    int iEnchant_ProtectCnt = 0; // charms that protect it
    std::string StrUpgradeMsg;

    int ChanceOfSuccess() const { return iEnchant_Per_Up + iEnchant_Per_Perfect; }
    // A failure can leave the item worse than it was.
    bool CanWorsen() const {
        return iEnchant_Per_Fail > 0 || iEnchant_Per_Zero > 0 || iEnchant_Per_Distruction > 0 || iEnchant_Per_Wound > 0;
    }
};

class TextData_ItemEnchantInfo {
public:
    using Row = _TextData_ItemEnchantInfo_New;

    bool ReadTextData_New(std::string_view text);
    const Row* GetTextData(int MaterialItemIndex, int ItemRank, int TryUpgradeValue) const; // null without a row
    int GetSafeStep(int iSpecialIndex, int iItemRank) const; // the last one that can't fail; 0 without any
    int GetProtectCnt(int MaterialItemIndex, int ItemRank, int TryUpgradeValue) const;
    // Where the item lands after a failure, told by its result code.
    int GetEnchantFailResetStep(const ItemLiveData_New& liveData, int iEnchantGroup, int iType) const;

    // By group, rank and step.
    Dictionary<int, Dictionary<int, Dictionary<int, Row*>>> m_dicTextData_ItemEnchantInfo_New;
    // By group and rank: the first step that may destroy, or damage.
    Dictionary<int, Dictionary<int, int>> m_dicTextData_ItemEnchantBreak, m_dicTextData_ItemEnchantWound;

private:
    const Row* Find(int group, int rank, int step) const;
};
