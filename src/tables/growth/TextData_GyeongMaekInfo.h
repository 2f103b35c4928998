// The meridians: pages of steps that challenges open. A page is named by ten times its high group plus its low group.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class _TextData_GyeongMaekInfo {
public:
    int GyMk_Index = 0;
    int GyMk_HighGroup = 0, GyMk_LowGroup = 0; // the tab, and the one below it
    std::string GyMk_StepName;
    int GyMk_Step = 0;
    Dictionary<int, int> dic_Stat;
    int RewardIndex = 0;                         // a skill; 0 for none
    int iConditionType = 0, iConditionValue = 0; // see TextData_GyeongMaekInfo::Condition
};

// The steps of a page that give skills.
struct RewardInfo {
    List<int> _list_Step, _list_RewardIndex;
};

class TextData_GyeongMaekInfo {
public:
    using Row = _TextData_GyeongMaekInfo;
    enum Condition { TitleReached = 1, SkillHeld };

    bool ReadTextData(std::string_view text);
    static int iRewardValue(int iHigh, int iLow) { return iHigh * 10 + iLow; } // the number of a page
    static bool ConditionCheck_Receive(int iType, int iVal);
    static std::string Condition_Receive(int iType, int iVal);
    // The server's list of meridians names no pages; their order does.
    static int FindGyeongMaekAttain(int index) {
        return iRewardValue(index / Limits::MeridiansOfTab, index % Limits::MeridiansOfTab);
    }
    bool GyeongMaekDic_ContainCheck(int highGroup, int lowGroup) const;

    Dictionary<int, Row*> m_dicTextData_GyeongMaekInfo;
    List<int> GyMk_GroupCount;                               // the high groups
    Dictionary<int, int> m_dicSkillIndexGyeongMaekInfoIndex; // steps by the skill they give
    Dictionary<int, RewardInfo> m_dic_RewardInfo;            // by page
    Dictionary<int, Dictionary<int, int>> dic_CSGyeongMaek;  // pages that exist
};

// A challenge of a page.
class _TextData_GyeongMaekEnchantInfo {
public:
    enum Goods { BlackPoints = 1, YellowPoints };
    enum RestartGoods { RestartWithSilver = 1, RestartWithCoins };

    int GyMkEnchant_Index = 0, GyMkEnchant_HighGroup = 0, GyMkEnchant_LowGroup = 0;
    int GyMkEnchant_ReinCount = 0; // the how many-th, from 1
    int _i32_GyMkEnchant_GoodsType = 0, GyMkEnchant_Goods = 0;
    int _i32_GyMkEnchant_Restart_GoodsType = 0, _i32_GyMkEnchant_Restart_GoodsValue = 0;
    Dictionary<int, int> dic_Percentage; // of outcomes 1, 2 and 3; a billion is certain

    enum_CostType _CostType_GyMkEnchant_GoodsType() const;
    enum_CostType _CostType_GyMkEnchant_Restart_GoodsType() const;
};
class TextData_GyeongMaekEnchantInfo {
public:
    using Row = _TextData_GyeongMaekEnchantInfo;

    bool ReadTextData(std::string_view text);
    const Row* GetBaseTextData_ByMainSubTab(int iMainTap, int iSubTab) const; // the page's first challenge
    int GetPage_MaxCount(int iMainTap, int iSubTab) const;
    bool GetPage_FullStsackCheck(int iMainTab, int iSubTab) const; // its challenges cost black points

    Dictionary<int, Row*> m_dicTextData_GyeongMaekEnchantInfo;
    Dictionary<int, Dictionary<int, int>> m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab; // first rows by page
    Dictionary<int, Dictionary<int, int>> m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount;
};
