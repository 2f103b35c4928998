/*
 * Fills one row of the guide's mission list from two sources: the mission table gives name, goal
 * and rewards, and the server's data for the week gives the progress. SetListItem joins them,
 * keeps numbers of the table row in the fields, and hands over to ShowRewards and ShowState. The
 * clicks work only from these fields, so SetListItem has to come first. Claiming is left to the
 * guide window.
 */
#include "ui/tutorial/ListItem_GuideQuestMission.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"
#include "ui/tutorial/UICon_GuideQuest.h"

COMPONENT(ListItem_GuideQuestMission, ListItem,
          FIELDS(Image_ListItem_Progress, _Text_ListItem_Title, _Text_ListItem_Goal, _Text_ListItem_CurProgress,
                 ListItem_ItemIcons, _Button_Reward, _Image_ListItem_Button, _Text_ListItem_Button,
                 _RectTransform_GuideMissionState_ButtonCon, _SceneObject_GoToGuideMission_ButtonCon,
                 Obj_MissionComplete, EFF_Stamp),
          ACTIONS(Click_Reward, Click_GoToMission))

namespace {
using Row = _TextData_GuideMissionInfo;

// Null both for a week without rows and for a number that the week doesn't have; the first row
// with the number counts.
const Row* FindRow(int week, int mission) {
    const List<Row*>* rows = TextDataHolder::GetTextData_GuideMissionInfo().RowsOf(week);
    if (rows)
        for (const Row* row : *rows)
            if (row->iGuideMissionIndex == mission) return row;
    return nullptr;
}

// The server's progress of a mission. A mission that it hasn't sent is locked.
GuideQuestData ProgressOf(const List<GuideQuestData>& missions, int mission) {
    const auto told = std::ranges::find(missions, mission, &GuideQuestData::usQuestIndex);
    return told == missions.end() ? GuideQuestData() : *told;
}

// What the button says, and why it can't be pressed.
struct ButtonTexts {
    const char *Caption, *WhyNot;
};
ButtonTexts TextsOf(int state, bool canClaim) {
    switch (state) {
    case GuideMissionState::Locked: return {"UI.Achievement.Locked", "UI.WHY.LOCKED"};
    case GuideMissionState::Claimed: return {"UI.Achievement.Completion", "MonsterCollectInfoCon.Taken"};
    // An open mission at 3 of 5 gets the Ongoing caption, at 5 of 5 the Rewarded one.
    default: return {canClaim ? "UI.Achievement.Rewarded" : "UI.Achievement.Ongoing", "UI.WHY.NOT_REACHED"};
    }
}
} // namespace

void ListItem_GuideQuestMission::SetListItem(int week, int iGuideMissionIndex) {
    iGuideMission_TabIndex = week;
    iGuideMission_Index = iGuideMissionIndex;
    const List<GuideQuestData>* missions = Game().dicGuideMission.Find(week);
    const Row* row = FindRow(week, iGuideMission_Index);
    // Without the week's missions or a table row, nothing is filled in and the row isn't switched
    // on here.
    if (!missions || !row) return;
    const GuideQuestData progress = ProgressOf(*missions, iGuideMission_Index);
    DataKey = iGuideMission_QuestInfoIndex = row->iGuideMissionQuestInfo;
    iMissionRewardIndex = row->iGuideMissionSubIndex;
    iUICon_Open_Index = row->iGuideMissionQuestUIinfo;
    iGuideMission_QuestTargetIndex = row->iGuideMissionQuestTarget;

    _Text_ListItem_Title->SetText(row->strGuideMissionName);
    std::string goal = row->strGuideMissionDesc;
    // Points follow the description, with BetweenLongFacts in between only if there is a
    // description. A mission with neither has an empty goal, and its text is hidden.
    if (row->iGuideMissionGoalPoint > 0)
        goal += (goal.empty() ? "" : BetweenLongFacts) +
                GameMain::GetTranslationFile("UI.GUIDE.POINTS", "<POINTS>", ScoreText(row->iGuideMissionGoalPoint));
    _Text_ListItem_Goal->SetText(goal);
    ShowPart(_Text_ListItem_Goal, !goal.empty());
    _Text_ListItem_CurProgress->SetText(CountText(progress.uiProgress, progress.uiProgressMax));
    ShowGoalBar(Image_ListItem_Progress, progress.uiProgress, progress.uiProgressMax);
    ShowRewards(*row);
    ShowState(progress.usState, progress.uiProgress >= progress.uiProgressMax);
    // Comes last, so that a row is switched on only once it is filled.
    SetListItem_GuideQuestMissionActive(true);
}

void ListItem_GuideQuestMission::ShowRewards(const Row& row) {
    RewardThings things;
    List<Ref<SceneObject>> slots;
    // The holders have the same order and count as ListItem_ItemIcons, so one place number serves
    // both lists.
    for (const Ref<ItemIcon_New>& icon : ListItem_ItemIcons) slots.Add(icon->Object().Parent());
    for (const Row::Reward& reward : row.Rewards())
        if (reward.IsItem()) things.Add(reward.Index, reward.Amount);
    // Items take the first places, and the other rewards go on from there: if ShowRewardItems
    // returns 2, the first reward that isn't an item goes to slots[2], the next to slots[3].
    int place = ShowRewardItems(ListItem_ItemIcons, things, slots);
    for (const Row::Reward& reward : row.Rewards()) {
        // Rewards that find no holder left are passed over: slots.Has is asked before slots[place]
        // is read.
        if (reward.IsItem() || !reward.IsThere() || !slots.Has(place)) continue;
        ShowPart(slots[place], true);
        ListItem_ItemIcons[place++]->SetDirectly_Goods(static_cast<enum_CostType>(reward.Index),
                                                       static_cast<uint32_t>(reward.Amount));
    }
}

void ListItem_GuideQuestMission::ShowState(int state, bool isReached) {
    // Full progress alone isn't enough: a claimed mission may still have it, and must not be
    // claimable again.
    const bool isOpen = state == GuideMissionState::Open, canClaim = isOpen && isReached;
    const ButtonTexts texts = TextsOf(state, canClaim);
    SetSceneObject_GuideQuestMissionActive(state == GuideMissionState::Claimed);
    _Button_Reward->SetInteractable(canClaim);
    _Button_Reward->SetWhyDead(Words(texts.WhyNot));
    // The way there is offered only while something is left to do and the table names a window.
    SetGoToMissionUIWidth(isOpen && !isReached && iUICon_Open_Index != 0);
    ShowPart(_Image_ListItem_Button, canClaim); // the picture of a button only shows while it can be pressed
    _Text_ListItem_Button->SetText(Words(texts.Caption));
    TextColours::SetTextColor(enum_TextColor::White, _Text_ListItem_Button);
}

void ListItem_GuideQuestMission::SetListItem_GuideQuestMissionActive(bool bIsActived) {
    Object().SetActive(bIsActived);
}
void ListItem_GuideQuestMission::SetSceneObject_GuideQuestMissionActive(bool bIsActived) {
    ShowPart(Obj_MissionComplete, bIsActived);
    ShowPart(EFF_Stamp, bIsActived);
}

void ListItem_GuideQuestMission::Click_Reward() {
    const auto window = UIManager::instance->Find<UICon_GuideQuest>(enum_UICon::UICon_GuideQuest);
    // Only asks the window for the reward, named by week and reward number. Nothing in the row
    // changes here.
    if (window) window->Click_Complete_Reward(iGuideMission_TabIndex, iMissionRewardIndex);
}
