/*
 * Shows the guide missions week by week and the rewards for points. Open draws the parts that
 * depend on iGuideQuestUserType and asks the server; when the answer is in, TakeMissions shows the
 * tabs and either chooses the first or draws the chosen one anew. Both ways lead through ShowWeek,
 * which sorts the missions, fills the rows and sets points and dots. Progress and points are read
 * from Game() again at each drawing. ShowGuide has to run before ShowWeek, since it fills
 * List_TotalStepRewardLimitValue, from which the bar gets its end.
 */
#include "ui/tutorial/UICon_GuideQuest.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/quests/TextData_GuideQuest.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/hud/MenuDot.h"
#include "ui/tutorial/ListItem_GuideQuestMission.h"
#include "ui/tutorial/ListItem_GuideQuest_TotalStepReward.h"

COMPONENT(UICon_GuideQuest, UICon,
          FIELDS(TMPText_GuideQuestTitle, Text_GuideQuestEventTimeText, Image_GuideQuest_SelectBGNPC,
                 SpriteArr_GuideQuest_BG_NPC, _infinitScroll_MainTabs, MainTab, Text_WeekType, Obj_MainTabSelected,
                 MainTab_Badge, _infinitScroll_Mission, List_ListItem_GuideQuestMissions, Text_TotalStepReward,
                 Image_TotalStepReward_PrograssBar, List_TextTotalStepReward, List_TotalStepReward_Badge,
                 List_ListItemTotalStepReward),
          ACTIONS(ClickMainTab, Close))

namespace {
// Tabs count from 0, weeks from 1.
int WeekOf(int tab) {
    return tab + 1;
}

const List<GuideQuestData>* Missions(int week) {
    return Game().dicGuideMission.Find(week);
}
// The rewards for points; null without any.
const List<_TextData_GuideMissionInfo*>* TotalSteps() {
    return TextDataHolder::GetTextData_GuideMissionInfo().RowsOf(TextData_GuideMissionInfo::ForPoints);
}
// Steps beyond the end of the list count as not claimed.
bool IsStepClaimed(int step) {
    const List<bool>& claimed = Game().bIsTotalStepRewardedArr;
    return claimed.Has(step) && claimed[step];
}

// What can be done next stands first: rewards, then what is nearly reached; what is locked or over stands last.
std::pair<int, float> SortKey(const GuideQuestData& mission) {
    enum { Rewards, Open, Locked, Over, Unknown };
    // Asked before usState, so a reward to claim comes first whatever the state is.
    if (mission.CanClaim()) return {Rewards, 0};
    switch (mission.usState) {
    case GuideMissionState::Open: {
        // The 1 keeps a mission without a maximum from dividing by zero. 3 of 4 gives 0.75 and the
        // key {Open, -75}, which sorts before 1 of 4 with -25, as smaller keys come first.
        const float part =
            static_cast<float>(mission.uiProgress) / static_cast<float>(std::max(mission.uiProgressMax, 1u));
        return {Open, -std::nearbyint(part * 100)}; // missions that differ by less than a percent keep their order
    }
    case GuideMissionState::Locked: return {Locked, 0};
    case GuideMissionState::Claimed: return {Over, 0};
    default: return {Unknown, 0};
    }
}
} // namespace

// --- Opening. The window first shows what is known, and the weeks once the server has answered.

static const MenuDot guideDot{{.Places = {&BadgeManager_New::_obj_Badge_GuideMission},
                               .Window = enum_UICon::UICon_GuideQuest,
                               .IsLit = [] { return Game().IsCheckGuideQuestRedDotActived(); }}};

void UICon_GuideQuest::Open() {
    UICon::Open();
    ShowGuide();
    // Asks for all weeks and claims nothing; Click_Complete_Reward uses the same message for a
    // claim.
    Game().networkMain->SendGuideQuest(CP_GUIDE_QUEST::AllWeeks, CP_GUIDE_QUEST::NoReward);
}
// Set up with the program's static objects, so an answer reaches TakeMissions without any call
// from Open.
static const bool missionsCome = WindowKinds::RefreshesWith<UICon_GuideQuest>(
    Refresh::Guide, enum_UICon::UICon_GuideQuest, [](UICon_GuideQuest& window) { window.TakeMissions(); });

void UICon_GuideQuest::TakeMissions() {
    const bool isAnother = shownGuide != Game().iGuideQuestUserType;
    if (isAnother) ShowGuide(); // the server has sent another guide than the shown one
    for (int tab = 0; tab < MainTab.Count(); ++tab) {
        const List<GuideQuestData>* missions = Missions(WeekOf(tab));
        ShowPart(MainTab[tab], missions && !missions->Empty());
    }
    // With no tab chosen yet, or after a change of guide, the window starts at the first week and
    // fills the reward items; otherwise the chosen week stays and only the states of the rewards
    // are renewed.
    if (iTabIndex == -1 || isAnother)
        ClickMainTab(0);
    else
        UpdateUI();
}
void UICon_GuideQuest::ShowGuide() {
    shownGuide = Game().iGuideQuestUserType;
    SetGuideQuest_SelectBGNPCImage();
    SetQuideQuest_TitleText();
    SetQuideQuest_EventTimeText();
    SetMainTabTexts();
    SetText_TotalStepRewardTexts();
}
void UICon_GuideQuest::Close() {
    UICon::Close();
    // Makes the next answer start at the first week again.
    iTabIndex = -1;
    MenuDot::HasNews(enum_UICon::UICon_GuideQuest);
}

void UICon_GuideQuest::SetGuideQuest_SelectBGNPCImage() {
    const int kind = Game().iGuideQuestUserType;
    // A kind without a picture keeps the one shown before.
    if (SpriteArr_GuideQuest_BG_NPC.Has(kind))
        Image_GuideQuest_SelectBGNPC->SetSprite(SpriteArr_GuideQuest_BG_NPC[kind]->GetSprite());
}
void UICon_GuideQuest::SetQuideQuest_TitleText() {
    constexpr std::array Titles{"UI.GuideQuest.Normal.Title.Text", "UI.GuideQuest.Newbe.Title.Text",
                                "UI.GuideQuest.Return.Title.Text"};
    // As an unsigned number a negative kind becomes huge, so the one comparison below covers both
    // ends: -1 gives an empty title, like 3.
    const auto kind = static_cast<size_t>(Game().iGuideQuestUserType);
    TMPText_GuideQuestTitle->SetText(kind < Titles.size() ? Words(Titles[kind]) : "");
}
void UICon_GuideQuest::SetQuideQuest_EventTimeText() {
    const auto* guide =
        TextDataHolder::GetTextData_GuideQuest().GetTextDataGuideQuest_GuideType_Data(Game().iGuideQuestUserType);
    if (!guide) return;
    Text_GuideQuestEventTimeText->SetText(GameMain::GetAutoTranslate("LoginCheckCon.Open.82.24") + "\n" +
                                          PeriodText(static_cast<uint32_t>(guide->iGuideQuestStartTime),
                                                     static_cast<uint32_t>(guide->iGuideQuestEndTime), true));
}
void UICon_GuideQuest::SetMainTabTexts() {
    const std::string name = Words("UI.GuideQuest.Week.Text");
    for (int i = 0; i < Text_WeekType.Count(); ++i)
        Text_WeekType[i]->SetText(ReplaceAll(name, "<WEEK>", std::to_string(WeekOf(i))));
}
void UICon_GuideQuest::SetText_TotalStepRewardTexts() {
    const auto* steps = TotalSteps();
    if (!steps) return;
    const std::string name = Words("UI.GuideQuest.TotalStepReward.Text");
    List_TotalStepRewardLimitValue.Clear();
    for (const auto* step : *steps) {
        const int i = List_TotalStepRewardLimitValue.Count(), points = step->iGuideMissionQuestValue;
        // Added even where the window has no label for it, because the last value is the end of
        // the bar.
        List_TotalStepRewardLimitValue.Add(points);
        if (List_TextTotalStepReward.Has(i))
            List_TextTotalStepReward[i]->SetText(ReplaceAll(name, "<POINT>", ScoreText(points)));
    }
}

// --- A week

bool UICon_GuideQuest::IsCheckCurrentWeekOpend(int targetWeek) {
    const List<GuideQuestData>* missions = Missions(targetWeek);
    if (missions)
        for (const GuideQuestData& mission : *missions)
            if (mission.usState == GuideMissionState::Locked) return false;
    // A week without missions counts as open, so a tab isn't gray before its missions are known.
    return true;
}

void UICon_GuideQuest::ClickMainTab(int tab) {
    // A locked week only brings a message; the tab chosen before stays, with all its rows.
    if (const int week = WeekOf(tab); !IsCheckCurrentWeekOpend(week))
        return GameScreen::Toast(ReplaceAll(Words("UI.GuideQuest.Week.NotOpend.Text"), "<WEEK>", std::to_string(week)));
    iTabIndex = tab;
    if (tab == 0 && _infinitScroll_MainTabs) _infinitScroll_MainTabs->SetHorizontalPosition(0);
    ShowWeek();
    // False also sets the items of the rewards, which UpdateUI leaves as they are.
    SetListItem_GuideQuest_TotalStep_Rewards(false);
}
void UICon_GuideQuest::UpdateUI() {
    ShowWeek();
    SetListItem_GuideQuest_TotalStep_Rewards(true);
}

void UICon_GuideQuest::ShowWeek() {
    for (int i = 0; i < Text_WeekType.Count(); ++i) {
        const bool isChosen = i == iTabIndex;
        const enum_TextColor usual = IsCheckCurrentWeekOpend(WeekOf(i)) ? enum_TextColor::White : enum_TextColor::Gray;
        PaintTab(Text_WeekType[i], isChosen, ChosenTab, usual);
        if (Obj_MainTabSelected.Has(i)) Obj_MainTabSelected[i]->SetActive(isChosen);
    }
    // There may be more rows than this week needs: after a week of 8 missions, one of 5 would keep
    // the last 3 rows of the old week.
    SetListItem_GuideQuestMissions_Disable();
    SetListItem_GuideQuestMissionInfo(iTabIndex);
    CheckMainTabBadge();
    if (_infinitScroll_Mission) _infinitScroll_Mission->SetVerticalPosition(1);
    SetTotalStepReward_TextAndPrograss();
    CheckTotalStepRewardBadge();
}

void UICon_GuideQuest::SetListItem_GuideQuestMissions_Disable() {
    for (const auto& row : List_ListItem_GuideQuestMissions) row->SetListItem_GuideQuestMissionActive(false);
}

void UICon_GuideQuest::SetListItem_GuideQuestMissionInfo(int tab) {
    Sort_Dic_OnTextData_GuideQuest_Missions(tab);
    const List<int>& missions = List_OnTextData_GuideQuest_Missions;
    // Takes the last index that is needed, not the count: for 5 missions 4, and -1 for none.
    UIManager::CheckAndCreateTab(List_ListItem_GuideQuestMissions, missions.Count() - 1);
    for (int i = 0; i < missions.Count(); ++i) {
        List_ListItem_GuideQuestMissions[i]->ListArr = i;
        List_ListItem_GuideQuestMissions[i]->SetListItem(WeekOf(tab), missions[i]);
    }
}

void UICon_GuideQuest::Sort_Dic_OnTextData_GuideQuest_Missions(int tabIndex) {
    // Emptied before the test, so that a week without missions shows no rows of the last one.
    List_OnTextData_GuideQuest_Missions.Clear();
    const List<GuideQuestData>* missions = Missions(WeekOf(tabIndex));
    if (!missions || missions->Empty()) {
        Log::Warning("[Sort] 탭 {}에 해당하는 퀘스트 리스트가 존재하지 않습니다.", WeekOf(tabIndex));
        return;
    }
    // A copy is sorted, and the list in Game() keeps its order. The sort is stable, because
    // claimable, locked and claimed missions each share one key and would otherwise change places
    // at random.
    std::vector<GuideQuestData> sorted(missions->begin(), missions->end());
    std::stable_sort(sorted.begin(), sorted.end(),
                     [](const auto& one, const auto& other) { return SortKey(one) < SortKey(other); });
    for (const GuideQuestData& mission : sorted) List_OnTextData_GuideQuest_Missions.Add(mission.usQuestIndex);
}

void UICon_GuideQuest::CheckMainTabBadge() {
    // Covers every week, not just the chosen one, so that he sees where to look.
    for (int i = 0; i < MainTab_Badge.Count(); ++i) {
        const List<GuideQuestData>* missions = Missions(WeekOf(i));
        MainTab_Badge[i]->SetActive(missions && std::ranges::any_of(*missions, &GuideQuestData::CanClaim));
    }
}

// --- The rewards for points

void UICon_GuideQuest::SetTotalStepReward_TextAndPrograss() {
    const int points = Game().iGuideQuestTotalStepValue;
    // The last reward sets the end: with rewards at 100, 200 and 300, 120 points stand at 120 of
    // 300. Without rewards it is 0.
    const int most = List_TotalStepRewardLimitValue.Empty() ? 0 : List_TotalStepRewardLimitValue.Last();
    Text_TotalStepReward->SetText(GoalCountText(points, most, OutOf::Tight));
    ShowGoalBar(Image_TotalStepReward_PrograssBar, points, most);
}

void UICon_GuideQuest::SetListItem_GuideQuest_TotalStep_Rewards(bool bIsUpdated) {
    const auto* steps = TotalSteps();
    for (int i = 0; i < List_ListItemTotalStepReward.Count(); ++i) {
        ListItem_GuideQuest_TotalStepReward& slot = *List_ListItemTotalStepReward[i];
        const bool isThere = steps && steps->Has(i);
        // Hides the slot together with what surrounds it under its parent.
        ShowPart(slot.Object().Parent(), isThere);
        if (!isThere) continue;
        const _TextData_GuideMissionInfo& row = *(*steps)[i];
        // Claims count from 1, while the table and the claimed list count from 0.
        slot.iStep = i + 1;
        if (!bIsUpdated)
            slot.SetRewardItem(row.iGuideMissionRewardIndex1, row.iGuideMissionRewardAmount1, IsStepClaimed(i));
        // True while points are missing: for a reward at 100, 99 points give true and 100 give
        // false.
        slot.SetStepState(Game().iGuideQuestTotalStepValue < row.iGuideMissionQuestValue, IsStepClaimed(i));
    }
}

void UICon_GuideQuest::CheckTotalStepRewardBadge() {
    for (int i = 0; i < List_TotalStepReward_Badge.Count(); ++i)
        List_TotalStepReward_Badge[i]->SetActive(Game().CanClaimForPoints(i));
}

// Sends the wish and changes nothing here; the window follows when the missions come again.
void UICon_GuideQuest::Click_Complete_Reward(int iWeek, int iGuideMission_Index) {
    Game().networkMain->SendGuideQuest(iWeek, iGuideMission_Index);
}
