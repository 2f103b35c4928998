// The tablets, which are also the looks of mounts: what they give, step by step, and how their slots and levels grow.
// Its source is MapaeTables.cpp.
#pragma once

#include "engine/Containers.h"

enum class enum_CoinType : int32_t;

class _TextData_MapaeInfo {
public:
    int iMapae_Index = 0;
    std::string strMapae_Name;
    int iMapae_Step = 0;
    std::string strMapae_Icon;
    std::string strMapae_Model;                  // the model of the mount
    int iMapae_Rank = 0;                         // as items have ranks
    Array<int, 6> iMapae_Stat, iMapae_StatValue; // the stats, and how much is added to each; 0: none
    int iMapae_ScrapPart = 0;                    // how many pieces taking one apart yields
    enum Classes { Fighting = 1, Shooting = 2, Magic = 3 };
    int iMapae_Job = 0;                           // the Classes that it suits; any other number: none
    int iRide_CoolTime = 0;                       // milliseconds until the ride button answers again
    int iRide_DelayTime = 0;                      // milliseconds until a character that mounts can act again
    std::string strRideEffName, strGetOffEffName; // the effects when a player mounts and gets off
    Array<int, 10> iMapae_GrowingStepData;        // not used
    // Not used: how much less the tablet gives in an auxiliary slot, in per cent, since iSlot_ValuePercent says that.
    int iMapae_SubEquipReduceRate = 0;
    int iMapae_BroadCast = 0; // not used: which draws all are told of follows from the grade (Drawn::TellAll)
};
class TextData_MapaeInfo {
public:
    using Row = _TextData_MapaeInfo;

    bool ReadTextData(std::string_view text);
    bool IsRedrawRank(int index) const; // good enough to be drawn again

    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_MapaeInfo; // by tablet and step
    Dictionary<int, Row*> m_dicTextData_MapaeInfo_Each;             // the first row of each tablet
    // Tablets by rank; a tablet appears once for each of its rows.
    Dictionary<int, List<int>> m_dicTextData_MapaeInfo_RankEach;
    Dictionary<std::string, Row*> m_dicTextData_MapaeInfo_For_ModelName;
};

// One step of an auxiliary slot, which adds a part of its tablet's stats.
class _TextData_MapaeSlotInfo {
public:
    int iSlot_Index = 0, iSlot_SlotIndex = 0; // the row, and the slot, from 0
    std::string iSlot_Name, iSlot_Icon;
    int iSlot_EnchantStep = 0;                                             // the step, from 0
    std::string iSlot_EnchantEffect;                                       // not used
    static constexpr int OnePercent = 100'000, Certain = 100 * OnePercent; // in the next two
    int iSlot_ValuePercent = 0;   // the part of its tablet's stats that the slot adds
    int iSlot_SuccessPercent = 0; // the chance to reach this step
    double Chance() const { return 1.0 * iSlot_SuccessPercent / Certain; }
    struct Material {
        enum_CoinType Kind; // see TabletPrice
        int Item, Count;
    };
    List<Material> Materials() const;                                              // what a try takes
    List<int> iSlot_MaterialTypeList, iSlot_MaterialList, iSlot_MaterialValueList; // Materials reads these
};
class TextData_MapaeSlotInfo {
public:
    bool ReadTextData(std::string_view text);
    // The row of the slot's present step, or of a later one: newStep is how many steps later. Null without such a row.
    static constexpr int Present = 0, Next = 1;
    const _TextData_MapaeSlotInfo* GetSlotInfo(int slotIndex, int newStep) const;
    // The slot's iSlot_ValuePercent in whole percent; -1 if the table lacks the slot.
    int SubSlotValuePercent(int index) const;

    // By the place of the row in the table, from 0.
    Dictionary<int, _TextData_MapaeSlotInfo*> m_dicTextData_MapaeSlotInfo;
};

// What a level of a tablet costs and gives. The last level's second row says what the tablet evolves into.
class _TextData_MapaeGrowupInfo {
public:
    std::string strMapaeName;
    int iLevel = 0;
    int iIndex = 0; // the tablet
    std::string strMapaeIcon;
    // What this level and evolving cost beside the station's price: kinds and amounts, see TabletPrice::AddMaterials.
    Array<int, 3> iGrowUp_RequiredMaterial, iGrowUp_RequiredValue;
    Array<int, 3> iGrowUp_NeedEvolveMaterial, iGrowUp_NeedEvolveMaterialValue;
    int iGrowUp_EvolveResult = 0;                // the tablet that it becomes
    Array<int, 6> iMapae_Stat, iMapae_StatValue; // as in _TextData_MapaeInfo
};
class TextData_MapaeGrowupInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, Dictionary<int, _TextData_MapaeGrowupInfo*>> m_dicTextData_MapaeGrowupInfo; // by tablet and level
    Dictionary<int, _TextData_MapaeGrowupInfo*> m_dicTextData_MapaeEvolutionInfo;               // by tablet
};
