/*
 * Keeps one set of window-and-kind pairs; a pair that is in it means that something waits there.
 */
#include "game/state/Waiting.h"

#include "game/News.h"
#include "game/state/OwnState.h"

namespace {
struct WaitingState {
    std::set<std::pair<enum_UICon, int>> All;
};
} // namespace
static std::set<std::pair<enum_UICon, int>>& AllWaiting() {
    return OwnState<WaitingState>().All;
}

void Waiting::Change(enum_UICon window, int what, bool waits) {
    if (waits)
        AllWaiting().emplace(window, what);
    else
        AllWaiting().erase({window, what});
    // Told even when the set stays as it was, since adding a pair twice or erasing an absent one
    // does nothing.
    News::Tell(Refresh::Badges, window);
}
bool Waiting::Find(enum_UICon window, int what) {
    return AllWaiting().contains({window, what});
}
bool Waiting::HasAny(enum_UICon window) {
    return std::ranges::any_of(AllWaiting(), [window](const auto& each) { return each.first == window; });
}
