/*
 * Passes news to the registered listeners, in the order of their registration, and then to the
 * windows; news for a single window skips the listeners.
 */
#include "game/News.h"

#include "engine/Guard.h"
#include "game/GameScreen.h"

static std::vector<std::pair<Refresh, std::function<void()>>>& Listeners() {
    static std::vector<std::pair<Refresh, std::function<void()>>> listeners;
    return listeners;
}

bool News::Hears(Refresh what, std::function<void()> hear) {
    Listeners().emplace_back(what, std::move(hear));
    return true;
}

void News::Tell(Refresh what) {
    // A listener mustn't call Hears, since the list could move under this loop.
    for (const auto& [asked, hear] : Listeners())
        if (asked == what) Guarded("refresh", hear);
    GameScreen::RefreshWindows(what);
}

void News::Tell(Refresh what, enum_UICon window) {
    GameScreen::RefreshWindow(what, window);
}
