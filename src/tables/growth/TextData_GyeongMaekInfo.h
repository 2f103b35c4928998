// The meridians: pages of steps that the player opens by challenges. The number of a page is ten times its high group
// plus its low group.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

enum class enum_CostType : int32_t;

class _TextData_GyeongMaekInfo {
public:
    int GyMk_Index = 0;
    int GyMk_HighGroup = 0, GyMk_LowGroup = 0; // the tab, and the page on that tab
    std::string GyMk_StepName;
    int GyMk_Step = 0;                           // the step's place on the page
    Dictionary<int, int> dic_Stat;               // how much is added to each stat
    int RewardIndex = 0;                         // the skill that the step gives; 0: none
    int iConditionType = 0, iConditionValue = 0; // see protocol/MeridianTerms.h
};

// The steps of a page that give skills.
struct RewardInfo {
    List<int> _list_Step, _list_RewardIndex;
};

class TextData_GyeongMaekInfo {
public:
    using Row = _TextData_GyeongMaekInfo;

    bool ReadTextData(std::string_view text);
    static int iRewardValue(int iHigh, int iLow) { return iHigh * 10 + iLow; }       // the number of a page
    static std::pair<int, int> GroupsOf(int page) { return {page / 10, page % 10}; } // its high and its low group
    // The number of the page that has this place in the list of the server.
    static int FindGyeongMaekAttain(int index) {
        return iRewardValue(index / Limits::MeridiansOfTab, index % Limits::MeridiansOfTab);
    }
    // Whether the player meets a MeridianCondition, and what it asks for, as a text. iVal is a title or a skill.
    static bool ConditionCheck_Receive(int iType, int iVal);
    static std::string Condition_Receive(int iType, int iVal);
    bool GyeongMaekDic_ContainCheck(int highGroup, int lowGroup) const; // whether there is such a page

    Dictionary<int, Row*> m_dicTextData_GyeongMaekInfo;
    List<int> GyMk_GroupCount;                               // the high groups
    Dictionary<int, int> m_dicSkillIndexGyeongMaekInfoIndex; // steps by the skill they give
    Dictionary<int, RewardInfo> m_dic_RewardInfo;            // by the numbers of pages
    std::set<int> dic_CSGyeongMaek;                          // the numbers of all pages
};

// The price and the chances of one try at a page. Each further try has a row of its own.
class _TextData_GyeongMaekEnchantInfo {
public:
    enum Goods { BlackPoints = 1, YellowPoints };
    enum RestartGoods { RestartWithSilver = 1, RestartWithCoins };

    int GyMkEnchant_Index = 0, GyMkEnchant_HighGroup = 0, GyMkEnchant_LowGroup = 0;
    int GyMkEnchant_ReinCount = 0;                             // the number of the try, from 1
    int _i32_GyMkEnchant_GoodsType = 0, GyMkEnchant_Goods = 0; // Goods, and the price of the try
    // RestartGoods, and the price of beginning the page anew.
    int _i32_GyMkEnchant_Restart_GoodsType = 0, _i32_GyMkEnchant_Restart_GoodsValue = 0;
    static constexpr int Certain = 1'000'000'000;
    Dictionary<int, int> dic_Percentage; // how likely the try opens 1, 2 or 3 points, as parts of Certain

    enum_CostType _CostType_GyMkEnchant_GoodsType() const;
    enum_CostType _CostType_GyMkEnchant_Restart_GoodsType() const;
};
class TextData_GyeongMaekEnchantInfo {
public:
    using Row = _TextData_GyeongMaekEnchantInfo;

    bool ReadTextData(std::string_view text);
    const Row* GetBaseTextData_ByMainSubTab(int iMainTap, int iSubTab) const; // the row of the page's first try
    int GetPage_MaxCount(int iMainTap, int iSubTab) const;                    // how many tries the page has
    // Whether tries at this page are paid with black points.
    bool GetPage_FullStsackCheck(int iMainTab, int iSubTab) const;

    Dictionary<int, Row*> m_dicTextData_GyeongMaekEnchantInfo;
    // By the numbers of pages: the row of the first try, and how many tries there are.
    Dictionary<int, Row*> m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab;
    Dictionary<int, int> m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount;
};
