/*
 * Fills one row of the mission list from the table and the player's record: texts, progress,
 * reward icons and the state of the button. A press on the button is handed on to MissionClaims
 * with the row's key.
 */
#include "ui/quests/ListItem_Mission.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/MissionClaims.h"

COMPONENT(ListItem_Mission, ListItem,
          FIELDS(Image_ListItem_Progress, _Text_ListItem_Title, _Text_ListItem_Goal, _Text_ListItem_CurProgress,
                 ListItem_ItemIcons, _Image_ListItem_Button, _Text_ListItem_Button),
          ACTIONS(Click_Reward))

void ListItem_Mission::SetListItem(int MissionIndex) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    const _TextData_Mission* mission = missions.Find(MissionIndex);
    const auto record = Game().dicQuest_Achieve.Get(MissionIndex);
    // Without a table row or a record nothing is touched, so the row keeps what it showed before.
    if (!mission || !record) return;
    _Text_ListItem_Title->SetText(mission->_Str_Name);
    const std::string goal = missions.GetProcessString(MissionIndex);
    _Text_ListItem_Goal->SetText(goal);
    ShowPart(_Text_ListItem_Goal, !goal.empty());
    const auto [count, needed] = missions.GetCurProcess(MissionIndex, record->iGoalCnt);
    _Text_ListItem_CurProgress->SetText(CountText(count, needed));
    ShowGoalBar(Image_ListItem_Progress, count, needed, 1);
    const int shown = MissionClaims::FillIcons(*mission, ListItem_ItemIcons);
    // The icon's parent is hidden, not just the icon. With 2 rewards, icons 0 and 1 stay and the
    // rest go.
    for (int i = 0; i < ListItem_ItemIcons.Count(); ++i) ShowPart(ListItem_ItemIcons[i]->Object().Parent(), i < shown);

    const char *state = "UI.Achievement.Ongoing", *whyNot = "UI.WHY.NOT_REACHED";
    // Taken is asked before reached, so a claimed mission can't be offered again. The button is
    // usable only while whyNot is null, that is, reached but not yet taken.
    if (record->bReward) {
        state = "UI.Achievement.Completion";
        whyNot = "MonsterCollectInfoCon.Taken";
    } else if (mission->IsReached(*record)) {
        state = "UI.Achievement.Rewarded";
        whyNot = nullptr;
    }
    _Text_ListItem_Button->SetText(Words(state));
    SetUsableUnless(_Image_ListItem_Button, whyNot);
}

void ListItem_Mission::Click_Reward() {
    MissionClaims::Click_Reward(DataKey);
}
