// Companions: people whom nobody plays, who fight beside a player in places for several people.
#include "protocol/ChatChannels.h"
#include "protocol/Combat.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "server/field/Field.h"

namespace Server {

void Field::BringCompanion(Player& with, std::shared_ptr<Hero> who, const Manner& manner) {
    CloneOrders orders{.Role = CloneRole::Defends, .Stats = who->Stats(world)};
    // he is never stronger than the player
    orders.Stats.Attack = std::min(orders.Stats.Attack, with.Self->Stats(world).Attack);
    const uint32_t id = CallClone(with, who->Name, orders, std::max(1, orders.Stats.MaxHp));
    CloneOf& companion = clones.at(id);
    companion.Own = std::move(who);
    companion.Ways = manner;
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
    const Player& master = *companion.Master;
    if (!companion.HasSpoken && master.Seen.contains(companion.Id) && !master.Listens()) {
        companion.HasSpoken = true;
        Say(companion.Id, companion.Ways.Comes);
    }
    FollowMaster(companion);
    Npc* const foe = FoeOfCompanion(companion);
    if (!foe) {
        companion.Recover(); // during a fight he only recovers when somebody heals him
        return StayAtHome(companion);
    }
    if (const int skill = HealingNow(companion)) return HealMaster(companion, skill);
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

void Field::Say(uint32_t id, const std::string& words) const {
    if (words.empty()) return;
    SP_Chat line;
    line.uDetail = static_cast<uint32_t>(enum_ChatType::Normal);
    line.uFieldUnique = id;
    line.uTime = Seconds();
    line.Msg = words;
    for (Player* player : players)
        if (player->Seen.contains(id)) player->Link.Send(line);
}
// Companions cheer when a boss has fallen.
void Field::Cheer(const Player& winner) {
    constexpr std::array words{"이겼소! 모두 애썼소!", "해냈소! 덕분에 살았소!"};
    size_t next = 0;
    for (auto& [id, companion] : clones) {
        if (!companion.IsCompanion() || companion.Master != &winner || companion.Life == 0) continue;
        if (next < words.size()) Say(id, words.at(next++));
    }
}

// --- Healing

int Field::HealingNow(const CloneOf& companion) const {
    constexpr int Hurt = 60, Far = 10; // Hurt: he heals a player with less life than this, in percent; Far: in tiles
    const Player& master = *companion.Master;
    const int most = master.Self->Stats(world).MaxHp;
    if (now < companion.HealsAt || !master.IsAlive() || master.Self->Hp >= most * Hurt / 100 ||
        companion.At.StepsTo(master.Self->At) > Far)
        return 0;
    for (const auto& [index, skill] : world.Skills)
        if (skill.HealsOthers() && skill.Grade == 1 && skill.IsFor(companion.Own->Job)) return index;
    return 0;
}
void Field::HealMaster(CloneOf& companion, int skill) {
    constexpr int Gift = 15; // percent of the player's life
    constexpr int RestMs = 10'000, HealsMs = 1000;
    companion.HealsAt = now + RestMs;
    companion.StrikesAt = std::max(companion.StrikesAt, now + HealsMs);
    Player& master = *companion.Master;
    SP_Skill news;
    news.iSkillIndex = static_cast<uint32_t>(skill);
    news.iSkillLv = 1;
    news.dwFieldUnique1 = companion.Id;
    news.dwFieldUnique2 = master.Id;
    news._position = master.Self->At.Packed();
    for (const int step : {SP_Skill::Begins, SP_Skill::Hits}) {
        news.Type = step;
        TellAbout(companion.Id, news);
    }
    master.Self->Restore(world, master.Self->Stats(world).MaxHp * Gift / 100, 0);
    SendHealth(master);
}

Field::CloneOf* Field::CompanionFor(const Player& player, const SkillKind& help, uint32_t target) {
    const auto found = clones.find(target);
    const bool isOne = found != clones.end() && found->second.IsCompanion() && found->second.Master == &player;
    return isOne && help.HelpsParty && found->second.Life > 0 ? &found->second : nullptr;
}
void Field::Heal(CloneOf& companion, double power) {
    constexpr int PauseMs = 30'000; // he doesn't thank each time
    companion.Life = std::min(companion.Orders.Stats.MaxHp, companion.Life + static_cast<int>(power));
    if (now < companion.ThanksAt) return;
    companion.ThanksAt = now + PauseMs;
    Say(companion.Id, companion.Ways.Thanks);
}

} // namespace Server
