/*
 * Sorts the season pass missions from the server into one list per category and shows one category
 * at a time in a fixed set of rows. New data always replaces the stored lists, but is drawn at
 * once only while the window is active. ClickMainTab does the drawing for both Open and a refresh,
 * so the stored lists must be filled before it runs.
 */
#include "ui/events/Control_PassMissionList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/looks/GoalBar.h"

COMPONENT(ListItem_PassMission, ListItem, FIELDS(Text_MissionExplain, Text_Point, Text_MissionState, Img_ProgressBar),
          ACTIONS())
COMPONENT(Control_PassMissionList, Component, FIELDS(List_Missions, Obj_SubTabs, Obj_SubTabSelected, Text_SubTabs),
          ACTIONS(ClickMainTab, Close))

static const _TextData_SeasonPass_Mission* RowOf(int mission) {
    return TextDataHolder::GetTextData_SeasonPass_MissionInfo().dic_SeasonPassMissionInfo.Get(mission);
}

void ListItem_PassMission::SetMissionInfo(const stSeasonPassQuestSendInfo& mission) {
    const _TextData_SeasonPass_Mission* row = RowOf(mission._i32QuestIndex);
    // Leaves the row as it was. The window has already dropped missions without a table row, so
    // its own calls get past this point.
    if (!row) return;
    Object().SetActive(true);
    const int goal = row->_i32TargetMaxVal;
    // The count is capped at the goal: a value of 12 with a goal of 10 is written as 10 out of 10.
    Text_MissionExplain->SetText(row->_strMissionTitle + " (" +
                                 GoalCountText(std::min(int{mission._i32Value}, goal), goal, OutOf::Tight) + ")");
    ShowGoalBar(Img_ProgressBar, mission._i32Value, goal);
    Text_Point->SetText(ExpText(row->_i32GainEXP) + "pt");
    const bool isDone = mission._bClear;
    Text_MissionState->SetText(isDone ? Words("ListItem_PassMission.SetMissionInfo.23.42")
                                      : Words("ListItem_PassMission.SetMissionInfo.29.42"));
    for (const Ref<Text>& label : {Text_MissionState, Text_Point})
        TextColours::SetTextColor(isDone ? enum_TextColor::Yellow : enum_TextColor::Gray, label);
}

void Control_PassMissionList::SetMissionInfo(const SP_SEASONPASS_QUEST_INFO& missions) {
    dic_missionInfo.Clear();
    // Ensure creates a category's list with its first mission, so a category without missions has
    // no entry. Open relies on this when it looks for category 0, the tab it starts on.
    for (const stSeasonPassQuestSendInfo& mission : missions._questInfo)
        if (const auto* row = mission._i32QuestIndex > 0 ? RowOf(mission._i32QuestIndex) : nullptr)
            dic_missionInfo.Ensure(row->_i32MissionCategory).Add(mission);
    // Draws the tab the player is on again, so an update doesn't throw them back to the first one.
    if (Object().ActiveSelf()) ClickMainTab(chosenTab);
}
void Control_PassMissionList::Open() {
    if (!dic_missionInfo.Contains(0)) return ToastWords("Control_PassMissionList.SetMissionInfo.59.60");
    Object().SetActive(true);
    ClickMainTab(0);
}
void Control_PassMissionList::ClickMainTab(int tab) {
    chosenTab = tab;
    PaintTabs(Text_SubTabs, Obj_SubTabSelected, tab);
    const List<stSeasonPassQuestSendInfo> missions = dic_missionInfo.Get(tab); // empty if the tab has no missions
    // With 3 missions and 10 rows, rows 0 to 2 are filled and rows 3 to 9 are hidden, which clears
    // what a longer tab left behind.
    for (int i = 0; i < List_Missions.Count(); ++i)
        if (missions.Has(i))
            List_Missions[i]->SetMissionInfo(missions[i]);
        else
            ShowPart(List_Missions[i], false);
}
void Control_PassMissionList::Close() {
    Object().SetActive(false);
}
