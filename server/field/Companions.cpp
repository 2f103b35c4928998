// Companions: people whom nobody plays, who fight beside a player in places for several people.
#include "protocol/enums/World.h"
#include "server/field/Field.h"

namespace Server {

void Field::BringCompanion(Player& with, std::shared_ptr<Hero> who) {
    CloneOrders orders{.Role = CloneRole::Defends, .Stats = who->Stats(world)};
    // he is never stronger than the player
    orders.Stats.Attack = std::min(orders.Stats.Attack, with.Self->Stats(world).Attack);
    const uint32_t id = CallClone(with, who->Name, orders, std::max(1, orders.Stats.MaxHp));
    clones.at(id).Own = std::move(who);
}

List<Field::Companion> Field::CompanionsOf(const Player& player) const {
    List<Companion> companions;
    for (const auto& [id, clone] : clones)
        if (clone.IsCompanion() && clone.Master == &player)
            companions.Add({id, clone.Own.get(), clone.HpPercent(), clone.Damage, clone.At});
    return companions;
}

void Field::StepCompanion(CloneOf& companion) {
    constexpr int LiesMs = 12'000, HitMs = 3000;
    if (companion.Life == 0) {
        if (companion.RisesAt == 0) companion.RisesAt = now + LiesMs;
        if (now < companion.RisesAt) return;
        companion.RisesAt = 0;
        companion.Life = std::max(1, companion.Orders.Stats.MaxHp) * 3 / 4;
        return Vanish(companion.Id, Departure::Fades); // clients must see him anew to show him alive
    }
    FollowMaster(companion);
    Npc* const foe = FoeOfCompanion(companion);
    if (!foe) {
        companion.Recover(); // during a fight he only recovers when somebody heals him
        return StayAtHome(companion);
    }
    const JobKind& job = world.Jobs.at(companion.Own->Job);
    WalkTo(companion, foe->At, job.Range);
    if (now < companion.StrikesAt || companion.At.StepsTo(foe->At) > job.Range) return;
    companion.StrikesAt = now + HitMs * job.Hits;
    StrikePrey(companion, *foe);
}

// The nearest monster that fights the player or his companions, or that the player has struck.
Field::Npc* Field::FoeOfCompanion(const CloneOf& companion) {
    constexpr int Sight = 10; // tiles
    const Player& master = *companion.Master;
    if (master.Listens()) return nullptr; // while a talk of the story is open, nobody fights
    const auto isFoe = [&](const Npc& npc) {
        if (!IsFoe(master, npc, companion.Buffs) || npc.At.StepsTo(companion.Home) > Sight) return false;
        const bool wasStruck = npc.Owner == master.Id && npc.Hp < npc.MaxHp();
        // this monster fights a companion, for example while the player is dead
        const auto other = clones.find(npc.Clone);
        const bool fightsCompany = other != clones.end() && other->second.Master == &master;
        return npc.Target == &master || wasStruck || fightsCompany;
    };
    return Closest(npcs, companion.At, isFoe);
}

Field::CloneOf* Field::CompanionFor(const Player& player, const SkillKind& help, uint32_t target) {
    const auto found = clones.find(target);
    const bool isOne = found != clones.end() && found->second.IsCompanion() && found->second.Master == &player;
    return isOne && help.HelpsParty && found->second.Life > 0 ? &found->second : nullptr;
}
void Field::Heal(CloneOf& companion, double power) {
    companion.Life = std::min(companion.Orders.Stats.MaxHp, companion.Life + static_cast<int>(power));
}

} // namespace Server
