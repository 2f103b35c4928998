// Companions: people whom nobody plays, who fight beside a player in places for several people.
#include "protocol/Combat.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "server/field/Moves.h"
#include "server/growth/SkillState.h"
#include "server/social/Notices.h"

namespace Server {

void Field::BringCompanion(Player& with, std::shared_ptr<Hero> who, const Manner& manner) {
    constexpr int Off = 4; // tiles between the player and somebody who waits for help, so that he isn't in the way
    CloneOrders orders{.Role = CloneRole::Defends, .Stats = who->Stats(world)};
    // he is never stronger than the player
    orders.Stats.Attack = std::min(orders.Stats.Attack, with.Self->Stats(world).Attack);
    const uint32_t id = CallClone(with, who->Name, orders, std::max(1, orders.Stats.MaxHp * manner.Life / 100));
    CloneOf& companion = clones.at(id);
    companion.Own = std::move(who);
    companion.Ways = manner;
    if (manner.Waits) companion.Home = companion.At = FreeNear(companion.At, Off);
}

List<Field::Companion> Field::CompanionsOf(const Player& player) const {
    List<Companion> companions;
    for (const auto& [id, clone] : clones)
        if (clone.IsCompanion() && clone.Master == &player)
            companions.Add({id, clone.Own.get(), clone.HpPercent(), clone.Damage, clone.At});
    return companions;
}

// Whether he only waits to be healed.
static bool WaitsForHelp(const OnMap::CloneOf& companion) {
    constexpr int Well = 75; // percent of his life
    return companion.Ways.Waits && companion.HpPercent() < Well;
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
    SpeakFirst(companion);
    if (WaitsForHelp(companion) || AvoidMoves(companion)) return;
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

// One who waits for help asks for it again and again until he is well; others say once why they have come.
void Field::SpeakFirst(CloneOf& companion) {
    constexpr int PauseMs = 12'000;
    if (now < companion.SpeaksAt || !companion.Master->Seen.contains(companion.Id) || companion.Master->Listens())
        return;
    const bool waits = WaitsForHelp(companion), hasBeenHealed = companion.Ways.Waits && !waits;
    companion.SpeaksAt = waits ? now + PauseMs : Never;
    if (!hasBeenHealed) Say(companion.Id, companion.Ways.Comes);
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

// --- Moves that bosses announce

// Companions see half of all moves in time: two, and then not the next two. If it were every second one, he would
// always see the same move of a boss with two moves.
static bool SeesInTime(uint32_t move) {
    return move % 4 == 1 || move % 4 == 2;
}
// Lets a companion leave the ground that a move will hit. When he is out of its reach he waits until it has come.
bool Field::AvoidMoves(CloneOf& companion) {
    constexpr int ASecondsWay = 2; // tiles that he walks in a second
    const Moves moves(*this);
    for (const Npc& npc : npcs) {
        if (!npc.IsAlive() || !npc.Move || npc.Marks.Empty()) continue; // a monster can fall before its move comes
        const bool standsInIt = moves.WillHit(npc, companion.At);
        const bool seesIt = SeesInTime(companion.Id + static_cast<uint32_t>(npc.MoveTurn + npc.MovesMade));
        if (standsInIt && seesIt) {
            const Moves::WayOut way = moves.WayOutOf(npc, companion.At);
            WalkTo(companion, way.To, way.Within);
            return true;
        }
        if (standsInIt && MoverOf(*npc.Kind).AlarmsCompanions) CallForHelp(companion, npc.LandsAt);
        if (seesIt && moves.IsMarked(npc, companion.At, ASecondsWay)) return true;
    }
    return false;
}

namespace {
struct TimelyHealing {
    int Told = 0; // how often he was told what healing in time brings
};
} // namespace

// Lets a companion call for healing when he can't get away. Only if the player is a healer and can heal now, and
// only one of them calls at a time. Other players would only be kept from saving themselves.
void Field::CallForHelp(CloneOf& companion, int64_t hitAt) {
    constexpr int PauseMs = 6000, Lessons = 3;
    Hero& master = *companion.Master->Self;
    const auto heals = [&](const auto& learned) { // the skill heals others and is ready
        return world.Skills.at(learned.first).HealsOthers() &&
               CoolDownOf(master, world, learned.first, companion.Master->Now) == 0;
    };
    const auto calls = [&](const auto& other) {
        return other.second.Master == companion.Master && now < other.second.CallsUntil;
    };
    if (now < companion.CallsAt || !world.IsHealer(master.Job) || std::ranges::any_of(clones, calls) ||
        std::ranges::none_of(master.Skills, heals))
        return;
    companion.CallsAt = now + PauseMs;
    companion.CallsUntil = hitAt;
    Say(companion.Id, "피할 틈이 없소! 치유해 주시오!");
    if (int& told = master.Of<TimelyHealing>().Told; told < Lessons) {
        ++told;
        TellOne(companion.Master->Link, NoticeLook::Good, "제때 치유하면 동료는 버텨 내고 적은 비틀거립니다!");
    }
}

// Who is healed by a skill without a target. While the player fights, his target is the foe, and clients then send the
// player himself. The skill goes to a companion who has called, unless the player needs it more.
uint32_t Field::WhoIsHealed(const Player& by, int skill) const {
    const auto kind = world.Skills.find(skill);
    if (kind == world.Skills.end() || !kind->second.HealsOthers() || by.Self->Hp < by.Self->Stats(world).MaxHp / 2)
        return by.Id;
    for (const auto& [id, companion] : clones)
        if (companion.Master == &by && companion.Life > 0 && now < companion.CallsUntil) return id;
    return by.Id;
}

// Companions cheer when a boss has fallen.
void Field::Cheer(const Player& winner) {
    constexpr std::array words{"이겼소! 모두 애썼소!", "해냈소! 덕분에 살았소!"};
    size_t next = 0;
    for (auto& [id, companion] : clones) {
        if (!companion.IsCompanion() || companion.Master != &winner || companion.Life == 0) continue;
        companion.CallsUntil = 0;
        if (next < words.size()) Say(id, words.at(next++));
    }
}

bool Field::HitCompanions(const Npc& npc) {
    constexpr int Spared = 4; // with healing after the warning he only loses a fourth
    const BossMove& move = *npc.Move;
    bool withstands = false;
    for (auto& [id, companion] : clones) {
        if (!companion.IsCompanion() || companion.Life == 0 || !Moves(*this).WillHit(npc, companion.At)) continue;
        const bool isHealed = companion.HealedAt >= npc.LandsAt - move.WarningMs;
        // a third more than a player would lose, since nobody gives him potions
        const int harm = companion.Orders.Stats.MaxHp * move.PercentOfLife * 4 / (3 * 100);
        Land(companion, npc, {static_cast<uint32_t>(std::max(1, isHealed ? harm / Spared : harm)), true});
        if (!isHealed || companion.Life == 0 || !MoverOf(*npc.Kind).AlarmsCompanions) continue;
        withstands = true;
        Say(id, "덕분에 버텼소! 지금이오!");
    }
    return withstands;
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
    companion.HealedAt = now;
    companion.CallsUntil = 0;
    if (now < companion.ThanksAt) return;
    companion.ThanksAt = now + PauseMs;
    Say(companion.Id, companion.Ways.Thanks);
}
bool Field::GoesFirst(const Npc& npc) const {
    const auto found = clones.find(npc.Clone);
    return found != clones.end() && found->second.Ways.GoesFirst;
}

} // namespace Server
