// The contents of packages, and limits for free diamonds.
#pragma once

#include "engine/Containers.h"

class _TextData_PackageInfo {
public:
    struct Content {
        int Item = 0;      // 0: the place is empty
        int UpOrCount = 0; // the enhancement of equipment, which comes as a single piece; how many of other items
        int Pieces() const;
        bool IsBound = false;
    };
    Array<Array<Content, 8>, 20> Package_Item; // for each of 20 places, the content for each class
};
class TextData_PackageInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_PackageInfo*> m_dicTextData_PackageInfo;
};

// Packages for growing characters: they hold a reward for each of several levels.
class _TextData_GrowPackage {
public:
    int Index = 0;                                   // the number of the row
    int iGrowPackage_CashStoreIDX = 0;               // the goods in the cash shop that unlock these rewards
    int iGrowPackage_CheckLv = 0;                    // the level that earns the reward; 0: it comes at once
    int iGrowPackage_Dia = 0, iGrowPackage_Coin = 0; // diamonds and coins
    List<int> list_RewardItemIDX;                    // one for each class
    int iGrowPackage_Var = 0;                        // how many of the item
    // The same in all rows of a package: what its tab and its page are called, and the picture behind the page.
    std::string iGrowPackage_TabName, iGrowPackage_Name, iGrowPackage_Background;
};
class TextData_GrowPackage {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_GrowPackage*> m_dicTextData_GrowPackage;
    Dictionary<int, List<_TextData_GrowPackage*>> m_mapping_GrowPackage; // by iGrowPackage_CashStoreIDX
};

class _TextData_FreeDiamondInfo {
public:
    int iIndex = 0;
    int iWeekly = 0, iMax = 0; // how many diamonds a player can get in a week, and how many he can have
};
class TextData_FreeDiamondInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FreeDiamondInfo*> m_dicTextData_FreeDiaInfo;
};
