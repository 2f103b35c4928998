// The options that arm guards can get when they are worked on. In spite of the name, rings have none.
#pragma once

#include "engine/Containers.h"

class _TextData_RingWork {
public:
    uint32_t _iIndex = 0;
    int _iOptionGroup = 0; // the special index of the material that brings it
    int _iOption = 0;      // the stat that it raises
    List<int> _Lst_Value;  // the values, one for each step
    int _iCost = 0;        // in coins
    int _iItem_Index = 0;  // not used
};

class TextData_RingWork {
public:
    bool ReadTextData(std::string_view text);
    // The rows of the options that a material can bring.
    List<uint32_t> GetTextData_Index_by_OptionGrop(int OptionGroupIndex) const {
        return m_dicTextData_OptionGroup_DataIndex.Get(OptionGroupIndex);
    }

    Dictionary<uint32_t, _TextData_RingWork*> m_dicTextData_RingWork;
    Dictionary<int, List<uint32_t>> m_dicTextData_OptionGroup_DataIndex;
};
