// Two tables that clients keep and nothing asks for: what elements add to equipment by its kind, and what each step
// costs. The server alone decides about elements, and it goes by their stones: an element takes one stone and no coins,
// and adds what TextData_FiveElement says of that stone (TextData_Gem.h). These are for elements that grow by steps.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemElementEnchantInfo {
public:
    int _iIndex = 0, _iItem_ItemRank = 0;
    uint32_t _iEnchant_Upgrade = 0;     // the step to reach
    int _iNeedMaterial = 0, _iCost = 0; // how many materials and coins a try takes
    int _iBroadcast = 0;
    std::string StrUpgradeMsg;
};

class TextData_ItemElementEnchantInfo {
public:
    bool ReadTextData(std::string_view text);
    // By rank and step.
    Dictionary<int, Dictionary<uint32_t, _TextData_ItemElementEnchantInfo*>> m_dicTextData_ItemElementEnchantInfo;
};

class _TextData_ItemElementOption {
public:
    int _iIndex = 0;
    int _iTransIndex = 0;                                         // Makekey of the three fields below
    int _iDetailType = 0, _iItem_ItemRank = 0, _iElementType = 0; // ItemDetailType, the rank, and the element
    int _iOption = 0;                                             // the stat that it raises
    List<int> _Lst_iValue;                                        // how much it adds at each step
};

class TextData_ItemElementOption {
public:
    bool ReadTextData(std::string_view text);
    static int Makekey(int _iDetailType, int _iItem_ItemRank, int _iElementType) {
        return _iDetailType * 10'000 + _iItem_ItemRank * 100 + _iElementType;
    }
    Dictionary<int, _TextData_ItemElementOption*> dicTextData_ItemElementOption; // by _iTransIndex
};
