// Some beasts charge: they glow with anger and paw the ground, and then run over the place where their prey stood. Who
// has stepped aside isn't hit, and they stand there dizzy for a while. world/charges.txt tells who does so.
#include "protocol/Combat.h"
#include "server/field/Field.h"

namespace Server {

struct ChargeKinds {
    explicit ChargeKinds(const World& world) {
        for (const Table::Row& row : world.OwnTable("charges").Rows())
            Of[row.Int("npc")] = {&world.Npcs.at(row.Int("shape")),
                                  row.Int("every"),
                                  row.Int("warns"),
                                  row.Int("tiles"),
                                  row.Int("most"),
                                  row.Int("buff")};
    }
    struct Kind {
        const NpcKind* Shape = nullptr; // while it paws the ground
        int EveryMs = 0, WarnsMs = 0;
        int Tiles = 0; // from how far
        int Most = 0;  // that it takes from anybody
        int Buff = 0;  // what a miss leaves
    };
    std::map<int, Kind> Of;
};

// How often somebody has fallen to each of them. He is the more on his guard the next time.
struct ChargesMet {
    std::map<int, int> Falls;
};
void Field::LearnFrom(int npc, Hero& hero, SP_DeadInfos& news) const {
    if (!world.Of<ChargeKinds>().Of.contains(npc)) return;
    hero.Of<ChargesMet>().Falls[npc]++;
    news.strKillMsg = "벌게지면 옆으로 비켜서게!";
}

bool Field::Charges(Npc& npc) {
    const auto& kinds = world.Of<ChargeKinds>().Of;
    const auto found = kinds.find((npc.Born ? npc.Born : npc.Kind)->Index);
    if (found == kinds.end()) return false;
    const ChargeKinds::Kind& kind = found->second;
    if (!npc.Born) {
        if (!npc.Target || now < npc.ChargesAt || npc.At.StepsTo(npc.Target->Self->At) > kind.Tiles) return false;
        if (IsHeld(npc.Target->Self->Buffs)) return false; // he couldn't step aside
        npc.ChargesTo = npc.Target->Self->At;
        for (Npc& other : npcs) // nobody can watch two at once
            if (&other != &npc && other.Target == npc.Target && !other.Born)
                other.ChargesAt = std::max(other.ChargesAt, now + kind.EveryMs);
        npc.ChargesAt = now + kind.WarnsMs;
        ChangeShape(npc, *kind.Shape);
        return true;
    }
    if (npc.Target && now < npc.ChargesAt) return true;
    ChangeShape(npc, *npc.Born);
    npc.Born = nullptr;
    npc.ChargesAt = now + kind.EveryMs;
    if (!npc.Target) return false;
    // It ends before whoever stands in its way, not on top of him.
    const auto isTaken = [this](const Spot& spot) {
        return std::ranges::any_of(players,
                                   [&](const Player* player) { return player->IsAlive() && player->Self->At == spot; });
    };
    constexpr int Width = 1;          // to each side
    constexpr int PercentOfLife = 60; // of who doesn't know it yet
    Spot at = npc.At;
    for (int steps = kind.Tiles; steps > 0 && !(at == npc.ChargesTo); steps--) {
        const Spot& to = npc.ChargesTo;
        const Spot next{at.X + (to.X > at.X) - (to.X < at.X), at.Y + (to.Y > at.Y) - (to.Y < at.Y)};
        if (!IsFree(next) || isTaken(next)) break;
        at = next;
    }
    if (!(at == npc.At)) MoveNpc(npc, at, true, Gait::Leaps);
    npc.MovesAt = now + npc.Kind->RunMs;
    bool hits = false;
    for (Player* player : std::set<Player*>(players)) {
        if (!player->IsAlive() || player->IsLetBe() || player->Self->At.StepsTo(npc.ChargesTo) > Width) continue;
        const auto& falls = player->Self->Of<ChargesMet>().Falls;
        const auto known = falls.find(npc.Kind->Index);
        const int most = std::min(player->Self->Stats(world).MaxHp * PercentOfLife / 100, kind.Most);
        Strike(npc, *player, most / (known == falls.end() ? 1 : 1 + known->second));
        hits = true;
    }
    if (!hits) PutBuff(npc.Id, npc.Buffs, kind.Buff, npc.Id);
    return true;
}

} // namespace Server
