// Leaving a dungeon: each kind of map has its own question and its own request to the server.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Dungeons.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/events/QuizUIContainer.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

const BSUI_DugeonInfo::View* BSUI_DugeonInfo::WayOut() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    const View* view = map ? ViewOf(map->MapType) : nullptr;
    return view && view->Leave ? view : nullptr;
}
bool BSUI_DugeonInfo::AsksToLeave() {
    const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_);
    if (!panel || !WayOut()) return false;
    panel->ClickTimeDungeonOut();
    return true;
}
void BSUI_DugeonInfo::ClickTimeDungeonOut() {
    const View* way = WayOut();
    if (!way) return;
    LeavingFor::Stays(); // forgets the place where he wanted to go before
    if (way->Question)
        Ask(Words(way->Question), way->Leave);
    else
        (this->*way->Leave)();
}
void BSUI_DugeonInfo::AskForTimeDungeon() {
    if (DungeonType == Enum_DungeonType::Daily)
        AskWhether(Words("UI.DUNGEON.OUT.MSG.2"), [this] { ConfirmDailyOut(); });
    else
        Ask(Words("UI.DUNGEON.OUT.MSG.1"), &BSUI_DugeonInfo::TimeDungeonOut);
}
void BSUI_DugeonInfo::AskForParty() { // doesn't wait for the answer, which comes late after a victory
    AskWhether(Words("UI.DUNGEON.OUT.MSG.3"), [this] { PartyOut(); });
}
void BSUI_DugeonInfo::AskForCooperateDungeon() {
    std::string text = Words("UI.DUNGEON.OUT.MSG.6");
    if (!_bCooperateClear) text += "\n" + Words("UI.DUNGEON.OUT.MSG.6_NONE_CLEAR");
    Ask(text, &BSUI_DugeonInfo::TimeDungeonOut);
}

void BSUI_DugeonInfo::TimeDungeonOutResult() {
    CancelDelayed("TimeDungeonOut");
    CancelDelayed("DungeonTimeProcess");
    if (IsOnMap(enum_MapType::DPS)) UIManager::instance->CloseUI(enum_UICon::UICon_Confirm_DPSDungeonStart);
}
void BSUI_DugeonInfo::TimeDungeonOut() {
    TimeDungeonOutResult();
    Game().networkMain->DungeonOut();
}
void BSUI_DugeonInfo::ConfirmDailyOut() {
    Ask(Words("UI.DUNGEON.OUT.MSG.4"), &BSUI_DugeonInfo::PlayerDungeonOut_Daily);
}
void BSUI_DugeonInfo::PlayerDungeonOut_Daily() {
    TimeDungeonOutResult_Daily();
    Game().networkMain->Daily_Dungeon_Out();
}
void BSUI_DugeonInfo::ClanRaidOut() {
    Game().networkMain->MunpaRaidEntry(Game().dungeonCurID, Game().dungeonCurLv, ToInt(RaidProcess_Type::Exit));
}
void BSUI_DugeonInfo::MunpaDungeonOut() {
    CancelDelayed("MunpaDungeonTimeProcess");
    Game().networkMain->SendCastleDungeonEnter(0, 0, CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER::Leaves);
}
void BSUI_DugeonInfo::WorldHuntOut() {
    Game().networkMain->DungeonOut();
}

void BSUI_DugeonInfo::ClickQuestDungeonOut() {
    ClickTimeDungeonOut();
}
void BSUI_DugeonInfo::QuestDungeonOut() {
    TimeDungeonOutResult();
    Game().StopAutoQuest();
    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_ESCAPE), 0);
}
