/*
 * Fills the details of a boss raid from its table and sends the request to enter. Opening it picks
 * the floors of one difficulty, gives each a tab and chooses the first. Choosing a tab looks up
 * its row, remembers the floor and its drop list, and writes title, level, drops, hours and
 * conditions. Entering uses the remembered floor, so a tab must have been chosen before.
 */
#include "ui/dungeons/Control_BossRaidInfo.h"

#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "ui/dungeons/DungeonEntry.h"

COMPONENT(Control_BossRaidInfo, DungeonDetail, FIELDS(), ACTIONS())

using Raid = _TextData_BossRaidInfo;

static const TextData_BossRaidInfo& AllRaids() {
    return TextDataHolder::GetTextData_BossRaidInfo();
}

void Control_BossRaidInfo::Open(int id, int iDifficulty) {
    const auto* all = AllRaids().m_dicTextData_BossRaidDungeonInfo.Find(id);
    // An unknown raid closes the window before its title or tabs are touched.
    if (!all) return Close();
    const Raid* first = AllRaids().FirstFloorOf(id);
    OpenWith(id, first ? first->strBoss_Name : "");
    List<int> floors;
    for (const auto& [number, raid] : *all)
        if (raid->iDungeon_Difficulty == iDifficulty) floors.Add(number);
    ShowTabs(floors.Count(), [&](int i, ::DungeonSubTab& tab) {
        // The tab keeps the real floor number, which can differ from its place: if a difficulty
        // has floors 4 and 5, the first tab carries 4.
        tab.iFloor = floors[i];
        tab.Text_SubTab->SetText(FloorText(floors[i]));
    });
    ChooseFirstTab();
}

void Control_BossRaidInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const Raid* raid = AllRaids().Find(OpenDID, tab->iFloor);
    // Leaving before MarkTab keeps the marked tab and ClickedFloor in agreement when a floor has
    // no row.
    if (!raid) return;
    MarkTab(tab);
    ClickedFloor = tab->iFloor;
    DropListID = raid->iDungeon_DropListID;
    Text_DungeonTitle_Floor->SetText(NameWithStage(raid->strBoss_Name, FloorText(ClickedFloor)));
    Text_NeedMyongHoTitle->SetText(Words("Control_BossRaidInfo.ClickFloor.136.38"));
    Text_NeedMyongHo->SetText(LevelOfPlaceText(raid->iDungeon_LimitLevel));
    ShowDrops(raid->iDungeon_MainDropListID, raid->iDungeon_DropListID, ItemIcon_New);
    ShowHours(*raid);
    ShowConditions({.Level = raid->iDungeon_LimitLevel, .CostType = raid->iEntrance_CostType, .Cost = CostNow(*raid)});
}
void Control_BossRaidInfo::ShowHours(const Raid& raid) {
    for (const Ref<Text>& label : {Text_BaseTime, Text_ChargeTime}) // hides the whole lines
        ShowPart(label->Object().GetComponentInParent<HorizontalLayout>(), !raid.OpenHours().AreAllDay());
    WriteText(Text_BaseTimeT, Words("UI.BOSSRAID_DUNGEON.PLAY_TIME"));
    WriteText(Text_BaseTime, OpeningHours::GetStr_LocalDungeonTime(raid.OpenHours()));
    WriteText(Text_ChargeTimeT, Words("UI.BOSSRAID_DUNGEON.SPWAN_TIME"));
    WriteText(Text_ChargeTime,
              OpeningHours::GetStr_LocalDungeonStartTime(raid.iBoss_SpwanTimeH, raid.iBoss_SpwanTimeM));
}
void Control_BossRaidInfo::Enter() {
    Game().networkMain->BossRaid_Enter(OpenDID, ClickedFloor);
}
