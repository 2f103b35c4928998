#include "ui/framework/WindowKinds.h"

#include "engine/Guard.h"
#include "game/GameScreen.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"

namespace {
using Kind = enum_UICon;

std::map<Refresh, std::map<Kind, WindowKinds::Refresher>>& Refreshers() {
    static std::map<Refresh, std::map<Kind, WindowKinds::Refresher>> refreshers;
    return refreshers;
}
} // namespace

bool WindowKinds::SetRefresher(Refresh what, enum_UICon kind, Refresher refresh) {
    Refreshers()[what][kind] = std::move(refresh);
    return true;
}

// A window that is closed shows everything anew when it opens.
static void RefreshIfShown(enum_UICon kind, const WindowKinds::Refresher& refresh) {
    UIManager& manager = *UIManager::instance;
    if (manager.IsUIConActive(kind)) Guarded("refresh", [&] { refresh(*manager.Find<UICon>(kind)); });
}

void GameScreen::RefreshWindows(Refresh what) {
    if (!UIManager::instance) return;
    for (const auto& [kind, refresh] : Refreshers()[what]) RefreshIfShown(kind, refresh);
}
void GameScreen::RefreshWindow(Refresh what, enum_UICon window) {
    if (!UIManager::instance) return;
    if (what == Refresh::Badges) MenuDot::HasNews(window);
    const auto& windows = Refreshers()[what];
    if (const auto found = windows.find(window); found != windows.end()) RefreshIfShown(window, found->second);
}
