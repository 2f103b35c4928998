// The war between the clans of all servers.
#pragma once

#include "engine/Containers.h"

class _TextData_WorldBangPaBossInfo {
public:
    int _i32Index = 0, _i32MapIndex = 0;
    std::string _strBossName;
    int _i32BossIndex = 0, _i32DropGroupID = 0;
    std::string _strAppearText; // this field and the next aren't used
    int _i32Type_AppearText = 0;
};
class TextData_WorldBangPaBossInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaBossInfo*> m_Dic_WorldBangPaBossInfo;
};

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
    int _i32Type = 0; // who gets the reward: a Winner
    List<std::string> _strItemImage, _strItemName;
    Array<int, 4> _i32ItmeID, _i32ItemCnt;
    Array<bool, 4> _bItemBoundType;
};
class TextData_WorldBangPaRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WorldBangPaRewardInfo*> m_dic_WorldBangPaRewardInfo;
};
