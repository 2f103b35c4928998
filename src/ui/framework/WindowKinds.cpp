#include "ui/framework/WindowKinds.h"

#include "engine/Guard.h"
#include "ui/framework/UIManager.h"

namespace {
using Kind = enum_UICon;

std::map<Refresh, std::map<Kind, WindowKinds::Refresher>>& Refreshers() {
    static std::map<Refresh, std::map<Kind, WindowKinds::Refresher>> refreshers;
    return refreshers;
}
std::vector<std::pair<Refresh, std::function<void()>>>& Listeners() {
    static std::vector<std::pair<Refresh, std::function<void()>>> listeners;
    return listeners;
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

bool WindowKinds::Hears(Refresh what, std::function<void()> refresh) {
    Listeners().emplace_back(what, std::move(refresh));
    return true;
}

void WindowKinds::Tell(Refresh what) {
    if (!UIManager::instance) return;
    for (const auto& [asked, refresh] : Listeners())
        if (asked == what) Guarded("refresh", refresh);
    for (const auto& [kind, refresh] : Refreshers()[what]) RefreshIfShown(kind, refresh);
}
void WindowKinds::Tell(Refresh what, enum_UICon kind) {
    const auto& windows = Refreshers()[what];
    if (const auto found = windows.find(kind); found != windows.end()) RefreshIfShown(kind, found->second);
}
