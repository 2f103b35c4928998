#include "ui/framework/WindowKinds.h"

#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"

namespace {
using Kind = enum_UICon;

using OfWindow = std::vector<WindowKinds::Refresher>;

std::map<Refresh, std::map<Kind, OfWindow>>& Refreshers() {
    static std::map<Refresh, std::map<Kind, OfWindow>> refreshers;
    return refreshers;
}
} // namespace

bool WindowKinds::AddRefresher(Refresh what, enum_UICon kind, Refresher refresh) {
    Refreshers()[what][kind].push_back(std::move(refresh));
    return true;
}

// Closed windows are left out, since a window shows everything anew when it opens.
static void RefreshIfShown(enum_UICon kind, const OfWindow& refreshers) {
    UIManager& manager = *UIManager::instance;
    for (const WindowKinds::Refresher& refresh : refreshers)
        if (manager.IsUIConActive(kind)) Guarded("refresh", [&] { refresh(*manager.Find<UICon>(kind)); });
}

// When the player can pay a price now and couldn't before, or the other way round, buttons for buying may have to
// change, too. A window that doesn't follow the money itself is refreshed as after a change of the bag.
static void RefreshAround(const List<Ref<Text>>& prices) {
    const auto& byMoney = Refreshers()[Refresh::Coins];
    const auto& byItems = Refreshers()[Refresh::Items];
    std::set<Kind> windows;
    for (const Ref<Text>& price : prices)
        if (const Ref<UICon> window = price->Object().GetComponentInParent<UICon>())
            windows.insert(window->_enum_UICon);
    for (const Kind kind : windows)
        if (const auto found = byItems.find(kind); found != byItems.end() && !byMoney.contains(kind))
            RefreshIfShown(kind, found->second);
}

void GameScreen::RefreshWindows(Refresh what) {
    const List<Ref<Text>> changed = WriteFollowing(what);
    if (!UIManager::instance) return;
    if (what == Refresh::Coins) RefreshAround(changed);
    for (const auto& [kind, refreshers] : Refreshers()[what]) RefreshIfShown(kind, refreshers);
}
void GameScreen::RefreshWindow(Refresh what, enum_UICon window) {
    if (!UIManager::instance) return;
    if (what == Refresh::Badges) MenuDot::HasNews(window);
    const auto& windows = Refreshers()[what];
    if (const auto found = windows.find(window); found != windows.end()) RefreshIfShown(window, found->second);
}
