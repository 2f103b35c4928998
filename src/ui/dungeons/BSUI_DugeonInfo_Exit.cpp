// Leaving a place, which begins the same way everywhere. What each place asks and does then stands beside its view.
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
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

void BSUI_DugeonInfo::Ask(const std::string& text, void (BSUI_DugeonInfo::*agreed)(), const std::string& notes) {
    AskWhether(
        text, [this, agreed] { LeavingFor::Leave([this, agreed] { (this->*agreed)(); }); }, notes);
}
void BSUI_DugeonInfo::AskWhether(const std::string& text, const std::function<void()>& agreed,
                                 const std::string& notes) {
    const auto answered = [agreed](bool confirm) {
        if (confirm)
            agreed();
        else
            LeavingFor::Stays();
    };
    LeavingFor::AskWhether({.Content = text, .Notes = notes}, {this, answered});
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
