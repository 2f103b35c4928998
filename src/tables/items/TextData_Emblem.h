// Emblems, by their shape and rank, with the options that their slots can take.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/GrowthLimits.h"

class _TextData_Emblem {
public:
    int iIndex = 0;
    int iType = 0; // the emblem's shape, from 1
    std::string strName, strIcon;
    int iRank = 0;
    int iOptionGroup = 0; // the pool from which its options come
};

class _TextData_EmblemOption {
public:
    int iIndex = 0;
    std::string strName;
    int iRank = 0, iType = 0;               // of the emblems that can have it
    int iPoolGroupIndex = 0, iSubIndex = 0; // the pool, and the number within the options of that shape and rank
    int iMainOption = 0, iValue = 0;        // the stat that it raises, and by how much
    int iPercent = 0;                       // its chance within the pool, of a million
};

struct EmblemSlotPercentInfo {                      // all chances are of a million
    int iOpenPercent = 0;                           // the chance that the slot is open
    Array<int, Limits::EmblemShapes> iTypePercents; // the chance of each shape for an open slot
};
// The slots that equipment of a kind and rank has for emblems.
class _TextData_EmblemSlot {
public:
    int iIndex = 0;
    int iType = 0, iRank = 0; // of the equipment: its ItemDetailType, and its rank
    Array<EmblemSlotPercentInfo, Limits::EmblemSlots> percentInfos;
    int iItemIndex = 0, iItemValue = 0; // the item, and how many of it changing the slots takes
};

class TextData_Emblem {
public:
    bool ReadTextData(std::string_view text);
    bool ReadTextData_Option(std::string_view text);
    bool ReadTextData_Slot(std::string_view text);
    // These return null if the table has no such row. The type is that of the row: a shape, or a kind of equipment.
    const _TextData_Emblem* GetEmblemInfo(int type, int rank) const;
    const _TextData_EmblemOption* GetOptionInfo(int type, int rank, int subIndex) const;
    const _TextData_EmblemSlot* GetSlotInfo(int type, int rank) const;

    Dictionary<int, _TextData_Emblem*> m_dict_emblem;
    Dictionary<Int3, _TextData_Emblem*> m_dict_emblemByTypeRank;   // the third number is always 0
    Dictionary<Int3, _TextData_EmblemOption*> m_dict_emblemOption; // by type, rank and sub-index
    Dictionary<int, _TextData_EmblemOption*> m_dict_emblemOptionByIndex;
    Dictionary<int, List<_TextData_EmblemOption*>> m_dict_emblemOptionPool; // by pool
    Dictionary<Int3, _TextData_EmblemSlot*> m_dict_emblemSlot; // by type and rank; the third number is always 0
};

// What it costs to pass on the emblems of an item.
class _TextData_EmblemSuccessionInfo {
public:
    int iIndex = 0, iRank = 0; // both are the rank of the item
    // The same material, tradable and bound; bound ones are used first.
    int iMaterial_Index = 0, iMaterial_BoundIndex = 0;
    int iMaterial_Value = 0; // how many of the material it takes
};
class TextData_EmblemSuccessionInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_EmblemSuccessionInfo*> m_dicTextData_EmblemSuccessionInfo;
};
