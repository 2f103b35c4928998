// Things that players set down for quests of the story, and that stand there for a while. One kind of beast minds each:
// it keeps away from some, such as torches, and comes to take others, such as cakes (world/things.txt).
#include "protocol/enums/World.h"
#include "server/field/Field.h"

namespace Server {

namespace {
struct Things {
    explicit Things(const World& world) {
        for (const Table::Row& row : world.OwnTable("things").Rows())
            All.Add({row.Int("item"), &world.Npcs.at(row.Int("npc")), row.Int("seconds"), row.Int("beast"),
                     row.Int("drivesAway") != 0});
    }
    struct Thing {
        int Item = 0;
        const NpcKind* Kind = nullptr;
        int Seconds = 0, Beast = 0;
        bool DrivesAway = false; // false: the first beast to reach the thing takes it
    };
    const Thing* Of(const auto& is) const {
        const auto found = std::ranges::find_if(All, is);
        return found == All.end() ? nullptr : &*found;
    }
    List<Thing> All;
};
} // namespace

void Field::SetDown(const Player& by, int item) {
    const auto* thing = world.Of<Things>().Of([&](const auto& one) { return one.Item == item; });
    if (!thing) return;
    constexpr Spot Around[] = {{1, -1}, {-1, 1}, {0, -1}, {-1, 0}, {-1, -1}, {1, 0}, {0, 1}, {1, 1}};
    for (const Spot& step : Around) {
        const Spot at{by.Self->At.X + step.X, by.Self->At.Y + step.Y};
        if (!IsFree(at)) continue;
        BringFor(thing->Seconds * 1000, *thing->Kind, at, 0);
        return;
    }
}

// A monster that a player has hit ignores them.
bool Field::MindThings(Npc& npc) {
    constexpr int Notices = 7; // tiles
    if (now >= passingUntil || npc.Owner != 0) return false;
    for (Npc& there : npcs) {
        if (there.GoneAt == Never || there.GoneAt <= now || there.At.StepsTo(npc.At) > Notices) continue;
        const auto* thing = world.Of<Things>().Of([&](const auto& one) { return one.Kind == there.Kind; });
        if (!thing || !npc.Is(thing->Beast)) continue;
        npc.Target = nullptr;
        if (now < npc.NextStepAt) return true;
        if (thing->DrivesAway)
            WalkTowards(npc, PlaceAwayFrom(npc, there.At, 1), true);
        else if (there.At.StepsTo(npc.At) <= 1)
            there.GoneAt = now;
        else
            WalkTowards(npc, there.At, true);
        return true;
    }
    return false;
}

Field::Npc& Field::BringFor(int64_t stayMs, const NpcKind& kind, Spot at, int radius) {
    npcs.Add({});
    Npc& npc = npcs.Last();
    npc.Kind = &kind;
    npc.Lair = at;
    npc.Radius = radius;
    if (stayMs != 0) {
        npc.GoneAt = now + stayMs;
        passingUntil = std::max(passingUntil, npc.GoneAt);
    }
    Bring(npc, at);
    return npc;
}
void Field::ClearPassing() {
    const auto isOver = [&](const Npc& npc) { return now >= npc.GoneAt; };
    for (Npc& npc : npcs)
        if (isOver(npc)) TakeAway(npc, Departure::Fades);
    npcs.RemoveAll(isOver);
}

} // namespace Server
