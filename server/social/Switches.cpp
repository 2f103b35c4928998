#include "server/social/Switches.h"

#include "protocol/Login.h"
#include "server/Feature.h"

namespace Server {

namespace {
struct Switches {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // after a restart everything is open again
    std::set<int> LockedWindows;
    std::map<int, bool> HiddenFeatures; // also contains features that are shown again
};

SP_UI_HIDE_FLAG FlagOf(int feature, bool isHidden) {
    SP_UI_HIDE_FLAG flag;
    flag._ui32UIType = static_cast<uint32_t>(feature);
    flag._ui32Flag = isHidden ? flag.Hides : flag.Shows;
    return flag;
}
} // namespace

bool IsWindowLocked(GameServer& server, int window) {
    return server.Of<Switches>().LockedWindows.contains(window);
}

void SwitchWindow(GameServer& server, int window, bool isLocked) {
    std::set<int>& locked = server.Of<Switches>().LockedWindows;
    if (isLocked)
        locked.insert(window);
    else
        locked.erase(window);
    SP_UI_LOCK news;
    news.i32Type = isLocked ? news.Locks : news.Unlocks;
    news.i32UINumber = window;
    for (Session* player : server.Players()) player->Send(news);
}

void SwitchFeature(GameServer& server, int feature, bool isHidden) {
    server.Of<Switches>().HiddenFeatures[feature] = isHidden;
    for (Session* player : server.Players()) player->Send(FlagOf(feature, isHidden));
}

static const FirstGreeting switchedOff([](GameServer& server, Session& session) {
    const Switches& switches = server.Of<Switches>();
    SP_LOGIN_UI_LOCK locks;
    for (int window : switches.LockedWindows) locks.bUILockArray[window] = true;
    session.Send(locks);
    // Two features can share a window, such as making and cooking. The hidden ones are sent last, so that the others
    // don't open the window again.
    for (const bool hidden : {false, true})
        for (const auto& [feature, isHidden] : switches.HiddenFeatures)
            if (isHidden == hidden) session.Send(FlagOf(feature, isHidden));
});

} // namespace Server
