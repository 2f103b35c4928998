#include "server/items/Sets.h"

namespace Server {

void AddSets(const World& world, SetOf kind, const std::vector<int>& pieces, Hero::Gain& gain) {
    constexpr int Kind = 2, Members = 3, First = 4, Most = 10;
    for (const Table::Row& set : world.ClientTable("SetItemInfo").Rows()) {
        if (set.Int(Kind) != static_cast<int>(kind)) continue;
        const List<int> members = set.Ints(Members);
        const auto count = std::ranges::count_if(pieces, [&](int piece) { return members.Contains(piece); });
        gain.Add(set, First, std::min(static_cast<int>(count), Most));
    }
}

} // namespace Server
