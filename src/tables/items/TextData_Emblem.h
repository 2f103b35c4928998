// Emblems, by their shape and rank, with the options that their slots can take.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class _TextData_Emblem {
public:
    int iIndex = 0, iType = 0;
    std::string strName, strIcon;
    int iRank = 0, iOptionGroup = 0;
};

class _TextData_EmblemOption {
public:
    int iIndex = 0;
    std::string strName;
    int iRank = 0, iType = 0, iPoolGroupIndex = 0, iSubIndex = 0, iMainOption = 0, iValue = 0, iPercent = 0;
};

struct EmblemSlotPercentInfo {
    int iOpenPercent = 0;
    Array<int, 4> iTypePercents;
};
class _TextData_EmblemSlot {
public:
    int iIndex = 0, iType = 0, iRank = 0;
    Array<EmblemSlotPercentInfo, 4> percentInfos;
    int iItemIndex = 0, iItemValue = 0; // what changing a slot costs
};

class TextData_Emblem {
public:
    bool ReadTextData(std::string_view text);
    bool ReadTextData_Option(std::string_view text);
    bool ReadTextData_Slot(std::string_view text);
    // Null without one.
    const _TextData_Emblem* GetEmblemInfo(int type, int rank) const;
    const _TextData_EmblemOption* GetOptionInfo(int type, int rank, int subIndex) const;
    const _TextData_EmblemSlot* GetSlotInfo(int type, int rank) const;

    Dictionary<int, _TextData_Emblem*> m_dict_emblem;
    Dictionary<Int3, _TextData_Emblem*> m_dict_emblemByTypeRank;
    Dictionary<Int3, _TextData_EmblemOption*> m_dict_emblemOption; // by type, rank and sub-index
    Dictionary<int, _TextData_EmblemOption*> m_dict_emblemOptionByIndex;
    Dictionary<int, List<_TextData_EmblemOption*>> m_dict_emblemOptionPool;
    Dictionary<Int3, _TextData_EmblemSlot*> m_dict_emblemSlot;
};

class _TextData_EmblemSuccessionInfo {
public:
    int iIndex = 0, iRank = 0, iMaterial_Index = 0, iMaterial_BoundIndex = 0, iMaterial_Value = 0;
};
class TextData_EmblemSuccessionInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_EmblemSuccessionInfo*> m_dicTextData_EmblemSuccessionInfo;
};
