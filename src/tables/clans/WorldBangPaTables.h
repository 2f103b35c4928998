// The war between the clans of all servers. The client only shows its rewards; the server needs the rest.
#pragma once

#include "engine/Containers.h"

// The bosses, and what is said when they come. Not used.
class _TextData_WorldBangPaBossInfo {
public:
    int _i32Index = 0, _i32MapIndex = 0, _i32BossIndex = 0; // the row, the map and the NPC
    std::string _strBossName, _strAppearText;
    int _i32DropGroupID = 0, _i32Type_AppearText = 0;
};
class TextData_WorldBangPaBossInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaBossInfo*> m_Dic_WorldBangPaBossInfo;
};

// The buffs for each rank: up to four stats, with a text for each. Not used.
class _TextData_WorldBangPaBuffInfo {
public:
    int _i32Index = 0, _i32Rank = 0;
    std::string _strIconSprite_Name;
    std::string _strBuffExplain1, _strBuffExplain2, _strBuffExplain3, _strBuffExplain4;
    int _i32BuffType1 = 0, _i32BuffType2 = 0, _i32BuffType3 = 0, _i32BuffType4 = 0;
    int _i32BuffVal1 = 0, _i32BuffVal2 = 0, _i32BuffVal3 = 0, _i32BuffVal4 = 0;
};
class TextData_WorldBangPaBuffInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaBuffInfo*> m_dic_WorldBangPaBuffInfo;
};

// The names of the grades that clans can reach. Not used.
class _TextData_WorldBangPaMarkInfo {
public:
    int _i32Index = 0;
    std::string _strGradeName;
};
class TextData_WorldBangPaMarkInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaMarkInfo*> m_dic_WorldBangPaMarkInfo;
};

class _TextData_WorldBangPaRewardInfo {
public:
    enum Winner { BossKillers = 1, BestPlayer = 2 };
    int _i32Type = 0;                              // who gets the reward: a Winner
    List<std::string> _strItemImage, _strItemName; // pictures and names in place of items
    Array<int, 4> _i32ItmeID, _i32ItemCnt;         // the items, and how many of each; 0: none
    Array<bool, 4> _bItemBoundType;                // always false: the table has no column for it
};
class TextData_WorldBangPaRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaRewardInfo*> m_dic_WorldBangPaRewardInfo; // by Winner
};
