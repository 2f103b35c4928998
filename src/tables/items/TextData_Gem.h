// Gems and the pools from which their options are drawn, the stats for whole pages of gems, and the stones of the five
// elements.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class _TextData_Gem {
public:
    int iIndex = 0;
    int iType = 0; // the colour
    std::string strName, strIcon;
    int iRank = 0;
    int iMainOption = 0;       // the pool of its main option
    Array<int, 4> iSubOptions; // the pools of its other options
};

class _TextData_GemOption {
public:
    int iIndex = 0;
    std::string strName;
    int iRank = 0, iPoolGroupIndex = 0;
    int iMainOption = 0; // the stat that the option gives; 0: it gives nothing
    int iValueMin = 0, iValueMax = 0;
    int iPercent = 0; // its chance within the pool, of a million
};

class TextData_Gem {
public:
    using Options = Dictionary<int, _TextData_GemOption*>;
    using Pools = Dictionary<int, List<_TextData_GemOption*>>;

    bool ReadTextData(std::string_view text);
    bool ReadTextData_MainOption(std::string_view text);
    bool ReadTextData_SubOption(std::string_view text);
    // For how many such boxes of gems the player still has room; nothing if the item isn't a box of gems.
    std::optional<int> CheckGemBoxUseCount(int gemBoxItemIndex) const;

    Dictionary<int, _TextData_Gem*> m_dict_Gem;
    Options m_dict_GemMainOption, m_dict_GemSubOption;
    Pools m_List_MainPoolGroups, m_List_SubPoolGroups; // the same options by pool
};

class _TextData_GemSet {
public:
    struct SetOption {
        int iStat = 0, iValue = 0;
    };
    int iIndex = 0;
    std::string strSetName;
    int iGroupIndex = 0; // the page that the gems lie on, from 0
    int iMinRank = 0;    // the rank that all gems of the page must have at least
    Array<SetOption, 3> SetOptions;
};

class TextData_GemSet {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_GemSet* TryGetSetInfo(int pageIdx, int minRank) const; // null if there is none

    Dictionary<int, _TextData_GemSet*> m_dict_GemSet;
    Array<Array<_TextData_GemSet*, 7>, Limits::GemPages> pageRankCache; // by page and rank
};

class _TextData_FiveElement {
public:
    uint32_t _iEngravingIndex = 0; // how an item remembers the stone that is set into it
    int _iItemIndex = 0;           // the stone
    int _iOption = 0;              // the stat that it gives
    List<int> _LstValue;           // the possible values by the rank of the engraving, from the least to the most
    int _iPayment = 0;             // the coins that working it in costs, and joining it
};

class TextData_FiveElement {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<uint32_t, _TextData_FiveElement*> m_dicTextData_FiveElement;
};
