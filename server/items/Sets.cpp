#include "server/items/Sets.h"

namespace Server {

void AddSets(const World& world, SetOf kind, const std::vector<int>& pieces, Hero::Gain& gain) {
    constexpr int Most = 10; // a set has up to ten stats, and gives one for each of its pieces in use
    for (const Table::Row& set : world.ClientTable("SetItemInfo").Rows()) {
        if (set.Int("kind") != static_cast<int>(kind)) continue;
        const List<int> members = set.Ints("members");
        const auto count = std::ranges::count_if(pieces, [&](int piece) { return members.Contains(piece); });
        gain.Add(set, set.Place("stat1"), std::min(static_cast<int>(count), Most));
    }
}

} // namespace Server
