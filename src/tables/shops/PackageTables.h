// What packages hold, and how many diamonds come for free.
#pragma once

#include "engine/Containers.h"

class _TextData_PackageInfo {
public:
    struct Content {
        int Item = 0, Count = 0; // no item: an empty place
        bool IsBound = false;
    };
    Array<Array<Content, 8>, 20> Package_Item; // by place and by class, from 0
};
class TextData_PackageInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_PackageInfo*> m_dicTextData_PackageInfo;
};

// Packages that grow with the character: a reward for each level.
class _TextData_GrowPackage {
public:
    int iGrowPackage_CashStoreIDX = 0; // the goods of the shop that it belongs to
    int iGrowPackage_CheckLv = 0;      // 0: at once
    int iGrowPackage_Dia = 0, iGrowPackage_Coin = 0;
    List<int> list_RewardItemIDX; // by class, from 0
    int iGrowPackage_Var = 0;
    std::string iGrowPackage_TabName, iGrowPackage_Name, iGrowPackage_Background;
};
class TextData_GrowPackage {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_GrowPackage*> m_dicTextData_GrowPackage;
    Dictionary<int, List<_TextData_GrowPackage*>> m_mapping_GrowPackage; // by goods
};

class _TextData_FreeDiamondInfo {
public:
    int iIndex = 0;
    int iWeekly = 0, iMax = 0; // the most that come in a week, and that can be had
};
class TextData_FreeDiamondInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FreeDiamondInfo*> m_dicTextData_FreeDiaInfo;
};
