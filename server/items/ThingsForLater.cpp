// Older servers have kept loot and rewards from beginners who had no window for them yet. Whoever comes into the game
// gets by mail what is left of that.
#include "server/Feature.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
struct ThingsForLater {
    std::map<int, int> Counts; // how many of each item are kept
};
} // namespace

static const Greeting sendsWhatWasKept([](GameServer& server, Session& session) {
    std::map<int, int>& counts = session.Playing->Self->Of<ThingsForLater>().Counts;
    for (auto each = counts.begin(); each != counts.end();) {
        const auto item = server.world.Items.find(each->first);
        if (item == server.world.Items.end()) { // see Retired.h
            ++each;
            continue;
        }
        SendAfter(*session.Playing, item->second, each->second, "그동안 모아 둔 것을 보내오.");
        each = counts.erase(each);
    }
});

} // namespace Server
