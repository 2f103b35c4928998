/*
 * Runs two panels about the armories of a guild. In the first, a click on an armory folds up what
 * was open, unfolds the levels of the new one and shows the stats of one level. In the second, a
 * click on a tab asks the server for the scores, and the rows are filled when
 * SetGuildArmoryContribution is called with them. It keeps the scores of the chosen tab, adds them
 * up for each member and lists the largest sums first.
 */
#include "ui/hud/dialogs/GuildArmoryPanels.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/ClanRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clans/Armories.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"

COMPONENT(UICon_ConfirmWin_GuildArmoryBenefit, Component,
          FIELDS(_Text_Title, _Text_SubTabList, _Text_Type, _Image_Type, Text_AbilityStatTitle, Text_AbilityStatSub,
                 Listitem_GuildArmoryBenefitStats),
          ACTIONS(ClickArmory, ClickSubTab, Close))
COMPONENT(UICon_ConfirmWin_GuildArmoryContribution, Component,
          FIELDS(_Text_SubType_TabList, _Obj_SubType_Selected, ListItem_ArmoryMemberContributions,
                 Text_MemberArmoryContribution_None),
          ACTIONS(ClickSubType, Close))

// --- What each level gives

void UICon_ConfirmWin_GuildArmoryBenefit::Open(int iGuildArmory_GroupIndex, int iGuildArmory_Level) {
    for (int i = 0; i < Armories::Known().Count() && i < _Text_Type.Count(); ++i)
        _Text_Type[i]->SetText(Armories::NameOf(i));
    UICon::ComeIntoView(Object());
    Text_AbilityStatTitle->SetText(Words("UI.MUNPA.GuildArmory.State"));
    Text_AbilityStatSub->SetText(Words("UI.MUNPA.GuildArmory.Power"));
    ClickSubType(iGuildArmory_GroupIndex, iGuildArmory_Level);
}
void UICon_ConfirmWin_GuildArmoryBenefit::Close() {
    // If the armory were still remembered, the next Open with it would count as a second click and
    // fold it up.
    _iSubType = NoArmory;
    UICon::GoOutOfView(Object());
}

void UICon_ConfirmWin_GuildArmoryBenefit::ClickArmory(int iGuildArmoryGroupIndex) {
    ClickSubType(iGuildArmoryGroupIndex, Armories::StateOf(iGuildArmoryGroupIndex)._i32Level);
}
void UICon_ConfirmWin_GuildArmoryBenefit::ClickSubType(int iGuildArmoryGroupIndex, int iGuildArmoryLevel) {
    // A click on the unfolded armory just folds it up. This is read before Fold, which forgets the
    // armory.
    const bool isUnfolded = iGuildArmoryGroupIndex == _iSubType;
    Fold();
    if (isUnfolded) return;
    SetSubTab_Init(iGuildArmoryGroupIndex);
    // Levels count from 1 and tabs from 0, so level 3 opens tab 2. Level 0, an armory without a
    // level yet, opens the first tab too.
    SubTab(std::max(iGuildArmoryLevel - 1, 0));
}

void UICon_ConfirmWin_GuildArmoryBenefit::Fold() {
    _iSubType = NoArmory;
    for (int i = 0; i < _Image_Type.Count(); ++i) {
        TurnFoldArrow(&_Image_Type[i]->Object(), false);
        // Puts the armories back in places 0, 1, 2 and so on, since SubTab has moved the levels in
        // between. The places that SubTab works out rely on this.
        _Image_Type[i]->Object().Parent()->SetSiblingIndex(i);
    }
    for (const Ref<Text>& label : _Text_SubTabList) ShowWithBox(label, false);
    HideStats();
}
void UICon_ConfirmWin_GuildArmoryBenefit::SetSubTab_Init(int iGuildArmoryGroupIndex) {
    _iSubType = iGuildArmoryGroupIndex;
    if (_Image_Type.Has(_iSubType)) TurnFoldArrow(&_Image_Type[_iSubType]->Object(), true);
    // Without a table of levels the tabs stay hidden, as Fold has left them.
    if (!Armories::LevelsOf(_iSubType)) return;
    _Text_Title->SetText(Armories::NameOf(_iSubType) + " " + Words("UI.MUNPA.GuildArmory.StepBenefitInfo"));
    constexpr const char* unit = "UICon_ConfirmWin_GuildArmoryBenefit.SetSubTab_Init.161.43";
    for (int i = 0; i < _Text_SubTabList.Count(); ++i) {
        _Text_SubTabList[i]->SetText(StageText(i + 1, unit));
        ShowWithBox(_Text_SubTabList[i], true);
    }
}
void UICon_ConfirmWin_GuildArmoryBenefit::SubTab(int iGuildArmory_StepLevel) {
    _iSubTabIndex = iGuildArmory_StepLevel;
    // The levels go right below their armory. For armory 1 they take places 2, 3 and so on, after
    // the armories in places 0 and 1.
    for (int i = 0; i < _Text_SubTabList.Count(); ++i)
        _Text_SubTabList[i]->Object().Parent()->SetSiblingIndex(i + _iSubType + 1);
    PaintTabs(_Text_SubTabList, {}, iGuildArmory_StepLevel);
    SetGuildArmoryBenefitStat();
}

void UICon_ConfirmWin_GuildArmoryBenefit::HideStats() {
    for (const auto& row : Listitem_GuildArmoryBenefitStats) ShowPart(row, false);
}
void UICon_ConfirmWin_GuildArmoryBenefit::SetGuildArmoryBenefitStat() {
    HideStats();
    const auto* levels = Armories::LevelsOf(_iSubType);
    const int place = _iSubTabIndex + 1; // row 0 is the armory before its first level
    if (!levels || !levels->Has(place)) return;
    const auto stats = (*levels)[place]->Stats();
    for (size_t i = 0; i < stats.size() && Listitem_GuildArmoryBenefitStats.Has(i); ++i) {
        const auto [stat, value] = stats[i];
        // A stat that is skipped leaves its row hidden; the stats after it don't move up, as row i
        // belongs to entry i.
        if (stat <= 0 || value == 0) continue;
        Listitem_GuildArmoryBenefitStats[i]->Set(TextData_ItemInfo::GetStatData(stat), StatNumber(value));
        ShowPart(Listitem_GuildArmoryBenefitStats[i], true);
    }
}

// --- Who has put in how much

void UICon_ConfirmWin_GuildArmoryContribution::Open() {
    ClickSubType(0);
    UICon::ComeIntoView(Object());
}
void UICon_ConfirmWin_GuildArmoryContribution::Close() {
    UICon::GoOutOfView(Object());
}
void UICon_ConfirmWin_GuildArmoryContribution::ClickSubType(int subTypeIndex) {
    Game().networkMain->SendGuildArmoryScore();
    PaintTabs(_Text_SubType_TabList, _Obj_SubType_Selected, subTypeIndex);
    // The rows don't change yet. When the scores come, they are filtered by the tab that is chosen
    // at that time, even if it was another one when they were asked for.
    iSelect_subTypeIndex = subTypeIndex;
}

int UICon_ConfirmWin_GuildArmoryContribution::ChosenArmory() const {
    // Tab 0 stands for all armories, so tab 3 is armory 2.
    return iSelect_subTypeIndex == 0 ? AllArmories : iSelect_subTypeIndex - 1;
}

void UICon_ConfirmWin_GuildArmoryContribution::SetGuildArmoryContribution(
    std::span<const stGuildArmoryScore> stGuildArmoryScoreArr) {
    ShowPart(Text_MemberArmoryContribution_None, false);
    for (const auto& row : ListItem_ArmoryMemberContributions) ShowPart(row, false);
    MemberArmoryContributionDataList_AddCheck(stGuildArmoryScoreArr);
    auto& members = MemberArmoryContributionDataList;
    // Checked after the scores are filtered, so a tab can be empty although other armories have
    // scores.
    if (members.Empty()) return TellItIsEmpty();
    // Members with equal sums keep the order in which they were added.
    std::stable_sort(members.begin(), members.end(), [](const auto& a, const auto& b) {
        return a.lMemberArmoryContribution > b.lMemberArmoryContribution;
    });
    ShowRows(ListItem_ArmoryMemberContributions, members.Count(),
             [&](int i, ListItem_ArmoryMemberContribution& row) { row.Set(members[i]); });
}

void UICon_ConfirmWin_GuildArmoryContribution::TellItIsEmpty() {
    // AllArmories is no single armory, so it is ruled out before IsOpened is asked. An armory that
    // isn't opened gets the red hint to open it first; otherwise the gray text begins with the
    // name of the tab.
    const bool isClosed = ChosenArmory() != AllArmories && !Armories::IsOpened(ChosenArmory());
    const Ref<Text>& label = Text_MemberArmoryContribution_None;
    label->SetText(isClosed ? Words("UI.MUNPA.GuildArmory.NeedOpenFirst")
                            : _Text_SubType_TabList[iSelect_subTypeIndex]->GetText() +
                                  Words("TextData.GuildArmory.ContributionListNull"));
    TextColours::SetTextColor(isClosed ? enum_TextColor::Red : enum_TextColor::Gray, label);
    ShowPart(label, true);
}
void UICon_ConfirmWin_GuildArmoryContribution::Add(uint32_t member, int64_t points) {
    // Scores hold just the number of a member. Who isn't in the guild's member data has no name or
    // class to show, and is left out.
    if (const auto known = Game().dicMunpaMemberData.Get(member))
        MemberArmoryContributionDataList.Add({known->mJob, known->name, points});
}
void UICon_ConfirmWin_GuildArmoryContribution::MemberArmoryContributionDataList_AddCheck(
    std::span<const stGuildArmoryScore> stGuildArmoryScoreArr) {
    MemberArmoryContributionDataList.Clear();
    Dictionary<uint32_t, int64_t> totals;
    for (int armory = 0; armory < static_cast<int>(stGuildArmoryScoreArr.size()); ++armory) {
        // The place in the span is the number of the armory. If a member has 20 points in armory 0
        // and 30 in armory 2, the tab for all shows 50, and tab 3 shows 30.
        if (ChosenArmory() != AllArmories && armory != ChosenArmory()) continue;
        // Entries without a member or without points are passed over, so nobody is listed with
        // nothing put in.
        for (const stMemeberArmoryScore& score : stGuildArmoryScoreArr[armory]._memberScore)
            if (score._dwCharunique != 0 && score._i32Score != 0) totals.Ensure(score._dwCharunique) += score._i32Score;
    }
    for (const auto& [member, points] : totals) Add(member, points);
}
