// Leaving a place. LeavingFor asks and does the rest; what depends on the place stands beside its view.
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"

// A view's own Way wins over its Question and Leave. On a map without a view, or with a view that
// has neither Way nor Leave, the result is empty and ClickTimeDungeonOut does nothing.
std::optional<LeavingWay> BSUI_DugeonInfo::WayOut() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    const View* view = map ? ViewOf(map->MapType) : nullptr;
    if (view && view->Way) return (this->*view->Way)();
    if (!view || !view->Leave) return std::nullopt;
    return WayBy(Words(view->Question), view->Leave);
}
LeavingWay BSUI_DugeonInfo::WayBy(const std::string& question, void (BSUI_DugeonInfo::*leave)()) {
    return {.Question = {.Content = question}, .Leave = {this, leave}};
}
void BSUI_DugeonInfo::ClickTimeDungeonOut() {
    if (const std::optional<LeavingWay> way = WayOut()) LeavingFor::Ask(*way);
}

void BSUI_DugeonInfo::TimeDungeonOutResult() {
    CancelDelayed("TimeDungeonOut");
    CancelDelayed("DungeonTimeProcess");
}
// The delayed calls are cancelled before the request goes out, so that a TimeDungeonOut still
// waiting can't ask the server a second time.
void BSUI_DugeonInfo::TimeDungeonOut() {
    TimeDungeonOutResult();
    Game().networkMain->DungeonOut();
}
