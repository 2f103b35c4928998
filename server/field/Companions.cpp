// Companions: people whom nobody plays, who follow a player and fight whom he fights. Nobody hurts them.
#include "server/field/Field.h"

namespace Server {

void Field::BringCompanion(Player& with, std::shared_ptr<Hero> who) {
    CloneOrders orders{.Role = CloneRole::Defends, .Stats = who->Stats(world)};
    // he is never stronger than the player
    orders.Stats.Attack = std::min(orders.Stats.Attack, with.Self->Stats(world).Attack);
    const uint32_t id = CallClone(with, who->Name, orders, std::max(1, orders.Stats.MaxHp));
    // Comes last because the name and the stats are read from the hero before he is handed over.
    // From here on the clone owns him.
    clones.at(id).Own = std::move(who);
}

// The hero pointers are borrowed from the clones, so use the list before a clone can go.
List<Field::Companion> Field::CompanionsOf(const Player& player) const {
    List<Companion> companions;
    for (const auto& [id, clone] : clones)
        if (clone.IsCompanion() && clone.Master == &player)
            companions.Add({id, clone.Own.get(), clone.Damage, clone.At});
    return companions;
}

void Field::StepCompanion(CloneOf& companion) {
    constexpr int HitMs = 3000;
    const Player& master = *companion.Master;
    FollowMaster(companion);
    // Only monsters that already target the master count, so a companion doesn't start fights by
    // himself.
    Npc* const foe = Closest(npcs, companion.At, [&](const Npc& npc) {
        return npc.Target == &master && IsFoe(master, npc, companion.Buffs);
    });
    if (!foe) return StayAtHome(companion);
    const JobKind& job = world.Jobs.at(companion.Own->Job);
    WalkTo(companion, foe->At, job.Range);
    // He may still be out of reach after this step's walk, and then strikes in a later one.
    if (now < companion.StrikesAt || companion.At.StepsTo(foe->At) > job.Range) return;
    // The pause grows with the job's hits: 2 hits make it 6000 ms.
    companion.StrikesAt = now + HitMs * job.Hits;
    StrikePrey(companion, *foe);
}

} // namespace Server
