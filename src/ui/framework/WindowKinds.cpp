#include "ui/framework/WindowKinds.h"

#include "engine/Guard.h"
#include "ui/framework/UIManager.h"

namespace {
using Kind = enum_UICon;

std::map<std::pair<int, int>, WindowKinds::Refresher>& Refreshers() {
    static std::map<std::pair<int, int>, WindowKinds::Refresher> refreshers;
    return refreshers;
}
} // namespace

bool WindowKinds::SetRefresher(Refresh what, enum_UICon kind, Refresher refresh) {
    Refreshers()[{static_cast<int>(what), static_cast<int>(kind)}] = std::move(refresh);
    return true;
}

void WindowKinds::Tell(Refresh what) {
    for (const auto& [asked, refresh] : Refreshers())
        if (asked.first == static_cast<int>(what)) Tell(what, static_cast<Kind>(asked.second));
}
void WindowKinds::Tell(Refresh what, enum_UICon kind) {
    UIManager& manager = *UIManager::instance;
    const auto found = Refreshers().find({static_cast<int>(what), static_cast<int>(kind)});
    if (found == Refreshers().end() || !manager.IsUIConActive(kind)) return;
    Guarded("refresh", [&] { found->second(*manager.Find<UICon>(kind)); });
}
