#include "ui/dungeons/Control_BossRaidInfo.h"

#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/state/RaidEntries.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/quests/TextData_NPCInfo.h"

COMPONENT(Control_BossRaidInfo, DungeonDetail, FIELDS(), ACTIONS())

using Raids = TextData_BossRaidInfo;

static const Dictionary<int, _TextData_BossRaidInfo*>* RaidFloors(int raid) {
    return TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(raid);
}

void Control_BossRaidInfo::Open(int id, int iDifficulty) {
    const auto* all = RaidFloors(id);
    if (!all) return Close();
    const _TextData_BossRaidInfo* first = all->Get(1);
    OpenWith(id, first ? first->strBoss_Name : "");
    List<int> floors;
    for (const auto& [number, raid] : *all)
        if (raid->iDungeon_Difficulty == iDifficulty) floors.Add(number);
    ShowTabs(floors.Count(), [&](int i, ::DungeonSubTab& tab) {
        tab.iFloor = floors[i];
        tab.Text_SubTab->SetText(std::to_string(floors[i]) + Words("SYSTEM.BASIC.FLOOR"));
    });
    ChooseFirstTab();
}

void Control_BossRaidInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const auto* floors = RaidFloors(OpenDID);
    const _TextData_BossRaidInfo* raid = floors ? floors->Get(tab->iFloor) : nullptr;
    if (!raid) return;
    MarkTab(tab);
    ClickedFloor = tab->iFloor;
    DropListID = raid->iDungeon_DropListID;
    const auto* boss = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Get(raid->iBoss_Index);
    ShowPower(TextDataHolder::GetTextData_SpecialDungeonInfo().RecommendedPowerAt(
        std::max(raid->iDungeon_LimitLevel, boss ? boss->iNPC_Level : 0)));
    // Only some floors belong to a difficulty, and only some raids count the entries.
    const RaidEntries entries = OwnState<RaidEntries>();
    const int difficulty = raid->iDungeon_Difficulty;
    std::string title = fmt::format("{} {}{}", raid->strBoss_Name, raid->iDungeon_Floor, Words("SYSTEM.BASIC.FLOOR"));
    if (difficulty != 0) title += " · " + Words(fmt::format("UI.DUNGEON.DIFFICULTY.{}", difficulty));
    if (entries.OfAll != 0)
        title += fmt::format(" · {}{} / {}", Words("SYSTEM.BASIC.CUR.JOIN"), entries.Left, entries.OfAll);
    Text_DungeonTitle_Floor->SetText(title);
    Text_NeedMyongHoTitle->SetText(Words("Control_BossRaidInfo.ClickFloor.136.38"));
    Text_NeedMyongHo->SetText(std::to_string(raid->iDungeon_LimitLevel));
    ShowDrops(raid->iDungeon_MainDropListID, raid->iDungeon_DropListID, ItemIcon_New);
    const bool isStrong = ShowLevel(raid->iDungeon_LimitLevel);
    const bool isRich = ShowCost(raid->iEntrance_CostType, raid->iEntrance_Cost);

    const bool hasHours = raid->iDungeon_StartH != raid->iDungeon_EndH || raid->iDungeon_StartM != raid->iDungeon_EndM;
    for (const Ref<Text>& label : {Text_BaseTime, Text_ChargeTime}) // with their lines
        ShowPart(label->Object().GetComponentInParent<HorizontalLayout>(), hasHours);
    WriteText(Text_BaseTimeT, Words("UI.BOSSRAID_DUNGEON.PLAY_TIME"));
    WriteText(Text_BaseTime, Raids::GetStr_LocalDungeonTime(raid->iDungeon_StartH, raid->iDungeon_StartM,
                                                            raid->iDungeon_EndH, raid->iDungeon_EndM, false));
    WriteText(Text_ChargeTimeT, Words("UI.BOSSRAID_DUNGEON.SPWAN_TIME"));
    WriteText(Text_ChargeTime, Raids::GetStr_LocalDungeonStartTime(raid->iBoss_SpwanTimeH, raid->iBoss_SpwanTimeM));
    LightGo(isStrong && isRich);
}
void Control_BossRaidInfo::Enter() {
    Game().networkMain->BossRaid_Enter(OpenDID, ClickedFloor);
}
