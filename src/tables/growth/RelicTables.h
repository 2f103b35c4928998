// The relics, the stats that the climax of a relic's part can bring, and the tributes.
#pragma once

#include "engine/Containers.h"
#include "protocol/Relics.h"

// Where the windows list a relic: on a main tab and a tab below it, both from 0.
struct RelicRegion {
    int MainTab = 0, SubTab = 0;

    // The table has it as one number, with the tabs as tens and ones.
    int Number() const { return MainTab * 10 + SubTab; }
    static std::string NameOf(int number);
};

class _TextData_RelicInfo {
public:
    int iRelic_Index = 0;
    // iMap_Index: the number of its RelicRegion. Tables for the older window alone may have a map there.
    int iMainTab = 0, iMap_Index = 0;
    std::string strRelicSprite, strRelic_Name;
    int iPrefab_Index = 0; // its layout
    int iNeedLevel = 0;
    int iTimeOnOff = 0;      // not 0: the relic disappears at iTimeValue
    uint32_t iTimeValue = 0; // a server time
};
class TextData_RelicInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RelicInfo*> m_dicTextData_RelicInfo;
    Dictionary<int, List<_TextData_RelicInfo*>> m_dicRelicMapping; // by region
    Dictionary<int, List<int>> m_dicTextData_RelicTabInfo;         // regions by main tab
};

class _TextData_RelicClimax {
public:
    int iIndex = 0;
    int iGroup_Index = 0; // the iClimax_Index of the parts that can bring it
    int iStat_Index = 0, iStat_Value = 0;
    int iSuccess_Percent = 0; // a million is certain
};
class TextData_RelicClimax {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RelicClimax*> m_dicTextData_RelicClimax;
};

// Items that the player can offer for the relics' energy.
class _TextData_RelicTributeInfo {
public:
    int iRelicTribute_Index = 0, iItem_Index = 0;
    int iRelicTribute_Energy = 0; // that one such item gives
    int iRelicTribute_Cost = 0;   // the coins that offering it costs
};
class TextData_RelicTributeInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RelicTributeInfo*> m_dicTextData_RelicTributeInfo;
};
