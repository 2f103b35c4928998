/*
 * Reads two tables about the meridians: the steps with their stats and skills, and the price and
 * chances of each try. Both join their rows to pages through iRewardValue, so steps and tries of a
 * page meet under the same number. The first table also answers whether the player meets a step's
 * condition and words that condition; the second tells how a page is paid for and how many tries
 * it has.
 */
#include "tables/growth/TextData_GyeongMaekInfo.h"

#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/MeridianTerms.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/Columns.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_GyeongMaekInfo& TextDataHolder::GetTextData_GyeongMaekInfo() {
    return Held<TextData_GyeongMaekInfo>();
}
static const TableResource gyeongMaekInfo("Harvolen_GyeongMaekInfo", TextDataHolder::GetTextData_GyeongMaekInfo,
                                          &TextData_GyeongMaekInfo::ReadTextData);

bool TextData_GyeongMaekInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The four stats take up the columns from 5 up to Reward at 13.
        enum Column { Name = 3, Step, Stat1, Reward = 13 };
        auto* step = NewRow<Row>();
        row.Read(0, step->GyMk_Index, step->GyMk_HighGroup, step->GyMk_LowGroup);
        step->GyMk_StepName = row[Name].Translated();
        step->GyMk_Step = row[Step].Int();
        step->dic_Stat = ReadStats(row, Stat1, 4);
        row.Read(Reward, step->RewardIndex, step->iConditionType, step->iConditionValue);

        m_dicTextData_GyeongMaekInfo.Add(row.Id(), step);
        // Keeps each high group once, in the order in which the table first names it.
        if (!GyMk_GroupCount.Contains(step->GyMk_HighGroup)) GyMk_GroupCount.Add(step->GyMk_HighGroup);
        // High group 2 and low group 3 give page 23. The low group has to stay between 0 and 9:
        // with 10, high group 1 would give 20, the same as high group 2 with low group 0.
        const int page = iRewardValue(step->GyMk_HighGroup, step->GyMk_LowGroup);
        // Comes before the return below, so that pages whose steps give no skill are known to
        // GyeongMaekDic_ContainCheck as well.
        dic_CSGyeongMaek.insert(page);
        if (step->RewardIndex == 0) return;
        m_dicSkillIndexGyeongMaekInfoIndex.Add(step->RewardIndex, step->GyMk_Index);
        // Created when the first skill of a page turns up, so a page without skills has no entry.
        RewardInfo& rewards = m_dic_RewardInfo.Ensure(page);
        // The two lists are parallel: entry i of one is the step, entry i of the other its skill.
        // Always add to both.
        rewards._list_Step.Add(step->GyMk_Step);
        rewards._list_RewardIndex.Add(step->RewardIndex);
    });
}

bool TextData_GyeongMaekInfo::ConditionCheck_Receive(int iType, int iVal) {
    // There may be no own character, for instance while none is in the world; the title then
    // counts as 0.
    const Ref<PC> own = OwnCharacter();
    // iVal is looked up as a skill whatever iType is; Asked tells which of the facts matters.
    return AreMet({.Asked = MeridianCondition{iType},
                   .Value = iVal,
                   .Title = own ? own->myunghoindex : 0,
                   .HasSkill = Game().holdSkill.Contains(iVal)});
}

std::string TextData_GyeongMaekInfo::Condition_Receive(int iType, int iVal) {
    const MeridianCondition asked{iType};
    std::string limit = Words("UI.Gyeongmaek.Limit");
    if (asked == MeridianCondition::Title) return limit + GameNames::GetMyungho(iVal) + Words("SYSTEM.Attain");
    // Skills are stored by index and then by level. The name is taken from level 1.
    const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Find(iVal);
    const _TextData_SKillInfo_New* skill = asked == MeridianCondition::Skill && levels ? levels->Get(1) : nullptr;
    // Empty for other kinds of condition and for a skill that the table lacks, so the prefix never
    // stands alone.
    return skill ? limit + skill->Skill_Name + Words("SYSTEM.Get") : "";
}

bool TextData_GyeongMaekInfo::GyeongMaekDic_ContainCheck(int highGroup, int lowGroup) const {
    return dic_CSGyeongMaek.contains(iRewardValue(highGroup, lowGroup));
}

// --- Challenges

TextData_GyeongMaekEnchantInfo& TextDataHolder::GetTextData_GyeongMaekEnchantInfo() {
    return Held<TextData_GyeongMaekEnchantInfo>();
}
static const TableResource gyeongMaekEnchantInfo("Harvolen_GyeongMaekEnchantInfo",
                                                 TextDataHolder::GetTextData_GyeongMaekEnchantInfo,
                                                 &TextData_GyeongMaekEnchantInfo::ReadTextData);

enum_CostType _TextData_GyeongMaekEnchantInfo::_CostType_GyMkEnchant_GoodsType() const {
    using enum enum_CostType;
    // Translates the table's own numbers into the game's cost types: 1 is Heughyeolgong, 2 is
    // Hwanghyeolgong. Other numbers give Null.
    switch (_i32_GyMkEnchant_GoodsType) {
    case BlackPoints: return Heughyeolgong;
    case YellowPoints: return Hwanghyeolgong;
    default: return Null;
    }
}
enum_CostType _TextData_GyeongMaekEnchantInfo::_CostType_GyMkEnchant_Restart_GoodsType() const {
    using enum enum_CostType;
    // These numbers have a meaning of their own: 1 is silver here, but black points in
    // GyMkEnchant_GoodsType.
    switch (_i32_GyMkEnchant_Restart_GoodsType) {
    case RestartWithSilver: return Silver;
    case RestartWithCoins: return Coin;
    default: return Null;
    }
}

bool TextData_GyeongMaekEnchantInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { One = 6, ResetGoods = 9 };
        auto* one = NewRow<Row>();
        row.Read(0, one->GyMkEnchant_Index, one->GyMkEnchant_HighGroup, one->GyMkEnchant_LowGroup,
                 one->GyMkEnchant_ReinCount, one->_i32_GyMkEnchant_GoodsType, one->GyMkEnchant_Goods);
        // Columns 6, 7 and 8 hold the chances for 1, 2 and 3 points. A cell of 250000000 means 25
        // percent.
        for (int opened = 1; opened <= 3; ++opened) one->dic_Percentage.Add(opened, row[One + opened - 1].Int());
        row.Read(ResetGoods, one->_i32_GyMkEnchant_Restart_GoodsType, one->_i32_GyMkEnchant_Restart_GoodsValue);
        m_dicTextData_GyeongMaekEnchantInfo.Add(row.Id(), one);
        const int page = TextData_GyeongMaekInfo::iRewardValue(one->GyMkEnchant_HighGroup, one->GyMkEnchant_LowGroup);
        auto& firstTries = m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab;
        // Keeps the first row of a page, which is its first try as long as the table lists the
        // tries in rising order.
        if (!firstTries.Contains(page)) firstTries.Add(page, one);
        // Set replaces the number with each row, so the last row of the page wins. Tries 1 to 10
        // leave 10; in another order the result would not be the highest.
        m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount.Set(page, one->GyMkEnchant_ReinCount);
    });
}

const _TextData_GyeongMaekEnchantInfo* TextData_GyeongMaekEnchantInfo::GetBaseTextData_ByMainSubTab(int iMainTap,
                                                                                                    int iSubTab) const {
    return m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab.Get(
        TextData_GyeongMaekInfo::iRewardValue(iMainTap, iSubTab));
}
int TextData_GyeongMaekEnchantInfo::GetPage_MaxCount(int iMainTap, int iSubTab) const {
    // The number of tries for a page that has no rows.
    constexpr int Usual = 10;
    return m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount.Get(
        TextData_GyeongMaekInfo::iRewardValue(iMainTap, iSubTab), Usual);
}
bool TextData_GyeongMaekEnchantInfo::GetPage_FullStsackCheck(int iMainTab, int iSubTab) const {
    const Row* first = GetBaseTextData_ByMainSubTab(iMainTab, iSubTab);
    // Looks at the first try alone, so it holds for the page if all its tries cost the same kind
    // of points. An unknown page gives false.
    return first && first->_i32_GyMkEnchant_GoodsType == first->BlackPoints;
}
