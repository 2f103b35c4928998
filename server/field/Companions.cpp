// Companions: people whom nobody plays fight beside a player, where several go together.
#include "protocol/Combat.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "server/field/BossMove.h"
#include "server/field/Field.h"
#include "server/growth/SkillState.h"
#include "server/social/Notices.h"

namespace Server {

void Field::BringCompanion(Player& with, std::shared_ptr<Hero> who, const Manner& manner) {
    constexpr int Off = 4; // tiles: whoever waits for help isn't in the way
    CloneOrders orders{.Role = CloneRole::Defends, .Stats = who->Stats(world)};
    orders.Stats.Attack = std::min(orders.Stats.Attack, with.Self->Stats(world).Attack); // he helps, no more
    const uint32_t id = CallClone(with, who->Name, orders, std::max(1, orders.Stats.MaxHp * manner.Life / 100));
    CloneOf& companion = clones.at(id);
    companion.Own = std::move(who);
    companion.Ways = manner;
    if (manner.Waits) companion.Home = companion.At = FreeNear(companion.At, Off);
}

List<Field::Companion> Field::CompanionsOf(const Player& player) const {
    List<Companion> companions;
    for (const auto& [id, clone] : clones)
        if (clone.Own && clone.Master == &player)
            companions.Add({id, clone.Own.get(), clone.HpPercent(), clone.Damage, clone.At});
    return companions;
}

void Field::StepCompanion(uint32_t id, CloneOf& companion) {
    constexpr int Beside = 3, LiesMs = 12'000, HitMs = 3000, Part = 20;
    const int most = std::max(1, companion.Orders.Stats.MaxHp);
    int& life = companion.News.Life;
    if (life == 0) {
        if (companion.RisesAt == 0) companion.RisesAt = now + LiesMs;
        if (now < companion.RisesAt) return;
        companion.RisesAt = 0;
        life = most * 3 / 4;
        return Vanish(id, Departure::Fades); // he gets up where clients see him anew
    }
    if (WaitsForHelp(id, companion)) return;
    if (StepsAside(id, companion)) return;
    const Spot master = companion.Master->Self->At;
    if (companion.Home.StepsTo(master) > Beside) companion.Home = master;
    Npc* const foe = FoeOfCompanion(companion);
    if (!foe) {
        life = std::min(most, life + 1 + most / Part); // in a fight only others can heal him
        if (companion.At.StepsTo(companion.Home) <= Beside) return Stroll(id, companion);
        return WalkTo(id, companion, companion.Home, 1);
    }
    if (HealsMaster(id, companion)) return;
    const JobKind& job = world.Jobs.at(companion.Own->Job);
    WalkTo(id, companion, foe->At, job.Range);
    if (now < companion.StrikesAt || companion.At.StepsTo(foe->At) > job.Range) return;
    companion.StrikesAt = now + HitMs * job.Hits;
    StrikePrey(id, companion, *foe);
}

// Whoever waits for help asks for it again and again until he is well; whoever needs none says once why he comes.
bool Field::WaitsForHelp(uint32_t id, CloneOf& companion) {
    constexpr int Well = 75, PauseMs = 12'000; // the first in percent
    const bool waits = companion.Ways.Waits && companion.HpPercent() < Well;
    if (now >= companion.SpeaksAt && companion.Master->Seen.contains(id) && !companion.Master->Listens()) {
        companion.SpeaksAt = waits ? now + PauseMs : Never;
        if (waits || !companion.Ways.Waits) Say(id, companion.Ways.Comes);
    }
    return waits;
}

// The nearest one that fights the player or his company, or has been struck by him.
Field::Npc* Field::FoeOfCompanion(const CloneOf& companion) {
    constexpr int Sight = 10; // tiles
    const Player& master = *companion.Master;
    if (master.Listens()) return nullptr; // the story speaks to all of them
    const auto isFoe = [&](const Npc& npc) {
        if (!npc.Kind->IsMonster || !npc.IsAlive() || !MayStrike(master, npc) || npc.At.StepsTo(companion.Home) > Sight)
            return false;
        const bool wasStruck = npc.Owner == master.Id && npc.Hp < npc.Kind->Hp;
        const auto other = clones.find(npc.Clone); // whom it fights while the player lies there
        const bool fightsCompany = other != clones.end() && other->second.Master == &master;
        return npc.Target == &master || wasStruck || fightsCompany;
    };
    return Closest(npcs, companion.At, isFoe);
}

// --- What bosses announce

// Half of all moves: two, then not the next two. With every second one he would always see the same of a boss who has
// two.
static bool SeesInTime(uint32_t move) {
    return move % 4 == 1 || move % 4 == 2;
}
static int ReachOf(const BossMove& move) {
    return std::max(move.Around, move.AtFoe);
}
static Spot NearestMark(const List<Spot>& marks, Spot at) {
    return *std::ranges::min_element(marks, {}, [at](Spot mark) { return mark.StepsTo(at); });
}
// Straight away from it, as far as it reaches.
static Spot Beyond(Spot mark, Spot at, int reach) {
    const int x = at.X >= mark.X ? 1 : -1, y = at.Y >= mark.Y ? 1 : -1;
    return {at.X + x * reach, at.Y + y * reach};
}
// True while he minds nothing else. Beside the ground that will be hit he waits until it is over.
bool Field::StepsAside(uint32_t id, CloneOf& companion) {
    constexpr int ASecondsWay = 2; // tiles
    for (const Npc& npc : npcs) {
        if (!npc.IsAlive() || !npc.Move || npc.Marks.Empty()) continue; // some fall while they prepare one
        const bool standsInIt = WillHit(npc, companion.At);
        const bool seesIt = SeesInTime(id + static_cast<uint32_t>(npc.MoveTurn + npc.MovesMade));
        if (standsInIt && seesIt) {
            LeaveGround(id, companion, npc);
            return true;
        }
        if (standsInIt && !IsCommon(npc)) CallForHelp(id, companion, npc.MoveAt);
        const int steps = companion.At.StepsTo(NearestMark(npc.Marks, companion.At));
        if (seesIt && steps <= ReachOf(*npc.Move) + ASecondsWay) return true;
    }
    return false;
}
void Field::LeaveGround(uint32_t id, CloneOf& companion, const Npc& boss) {
    if (boss.Move->HasShelter()) return WalkTo(id, companion, boss.Light, 1);
    const Spot mark = NearestMark(boss.Marks, companion.At);
    WalkTo(id, companion, Beyond(mark, companion.At, ReachOf(*boss.Move)), 0);
}

namespace {
struct TimelyHealing {
    int Told = 0; // how often he has heard what it is good for
};
} // namespace

// Who can heal others hears from him that he won't get away; of several in need, from the first.
void Field::CallForHelp(uint32_t id, CloneOf& companion, int64_t hitAt) {
    constexpr int PauseMs = 6000, Lessons = 3;
    Hero& master = *companion.Master->Self;
    const auto heals = [&](const auto& learned) { // now
        return world.Skills.at(learned.first).HealsOthers() &&
               CoolDownOf(master, world, learned.first, companion.Master->Now) == 0;
    };
    const auto calls = [&](const auto& other) {
        return other.second.Master == companion.Master && now < other.second.CallsUntil;
    };
    if (now < companion.CallsAt || std::ranges::any_of(clones, calls) || std::ranges::none_of(master.Skills, heals))
        return;
    companion.CallsAt = now + PauseMs;
    companion.CallsUntil = hitAt;
    Say(id, "피할 틈이 없소! 치유해 주시오!");
    if (int& told = master.Of<TimelyHealing>().Told; told < Lessons) {
        ++told;
        TellOne(companion.Master->Link, NoticeLook::Good, "제때 치유하면 동료는 버텨 내고 적은 비틀거립니다!");
    }
}

// Whoever fights has chosen his foe, and clients then heal himself: it goes to who has called, unless he needs it more.
uint32_t Field::WhoIsHealed(const Player& by, int skill) const {
    const auto kind = world.Skills.find(skill);
    if (kind == world.Skills.end() || !kind->second.HealsOthers() || by.Self->Hp < by.Self->Stats(world).MaxHp / 2)
        return by.Id;
    for (const auto& [id, companion] : clones)
        if (companion.Master == &by && companion.News.Life > 0 && now < companion.CallsUntil) return id;
    return by.Id;
}

// After a boss has fallen.
void Field::Cheer(const Player& winner) {
    constexpr std::array words{"이겼소! 모두 애썼소!", "해냈소! 덕분에 살았소!"};
    size_t next = 0;
    for (auto& [id, companion] : clones) {
        if (!companion.Own || companion.Master != &winner || companion.News.Life == 0) continue;
        companion.CallsUntil = 0;
        if (next < words.size()) Say(id, words.at(next++));
    }
}

bool Field::HitCompanions(const Npc& npc) {
    constexpr int Spared = 4;          // who is healed after the announcement loses such a part
    constexpr int Whole = 3 * 100 / 4; // percent: a third more than players lose, as nobody gives him a potion
    const BossMove& move = *npc.Move;
    bool withstands = false;
    for (auto& [id, companion] : clones) {
        if (!companion.Own || companion.News.Life == 0 || !WillHit(npc, companion.At)) continue;
        const bool isHealed = companion.HealedAt >= npc.MoveAt - move.WarningMs;
        const int harm = companion.Orders.Stats.MaxHp * move.PercentOfLife / Whole;
        HitClone(id, companion, npc, {static_cast<uint32_t>(std::max(1, isHealed ? harm / Spared : harm)), true});
        if (!isHealed || companion.News.Life == 0 || IsCommon(npc)) continue;
        withstands = true;
        Say(id, "덕분에 버텼소! 지금이오!");
    }
    return withstands;
}

// --- Who heals

bool Field::HealsMaster(uint32_t id, CloneOf& companion) {
    constexpr int Hurt = 60, Gift = 15, Far = 10; // the first two in percent
    constexpr int RestMs = 10'000, HealsMs = 1000;
    Player& master = *companion.Master;
    const int most = master.Self->Stats(world).MaxHp, job = companion.Own->Job;
    if (now < companion.HealsAt || !master.IsAlive() || master.Self->Hp >= most * Hurt / 100 ||
        companion.At.StepsTo(master.Self->At) > Far)
        return false;
    const auto heals = [job](const auto& one) {
        const SkillKind& skill = one.second;
        return skill.HealsOthers() && skill.Grade == 1 && skill.IsFor(job);
    };
    const auto skill = std::ranges::find_if(world.Skills, heals);
    if (skill == world.Skills.end()) return false;
    companion.HealsAt = now + RestMs;
    companion.StrikesAt = std::max(companion.StrikesAt, now + HealsMs);
    SP_Skill news;
    news.iSkillIndex = static_cast<uint32_t>(skill->first);
    news.iSkillLv = 1;
    news.dwFieldUnique1 = id;
    news.dwFieldUnique2 = master.Id;
    news._position = master.Self->At.Packed();
    for (const int step : {SP_Skill::Begins, SP_Skill::Hits}) {
        news.Type = step;
        TellAbout(id, news);
    }
    master.Self->Hp = std::min(most, master.Self->Hp + most * Gift / 100);
    SendHealth(master);
    return true;
}

Field::CloneOf* Field::CompanionFor(const Player& player, const SkillKind& help, uint32_t target) {
    const auto found = clones.find(target);
    const bool isOne = found != clones.end() && found->second.Own && found->second.Master == &player;
    return isOne && help.HelpsParty && found->second.News.Life > 0 ? &found->second : nullptr;
}
void Field::Heal(uint32_t id, CloneOf& companion, double power) {
    constexpr int PauseMs = 30'000; // he doesn't thank for each time
    companion.News.Life = std::min(companion.Orders.Stats.MaxHp, companion.News.Life + static_cast<int>(power));
    companion.HealedAt = now;
    companion.CallsUntil = 0;
    if (now < companion.ThanksAt) return;
    companion.ThanksAt = now + PauseMs;
    Say(id, companion.Ways.Thanks);
}
bool Field::GoesFirst(const Npc& npc) const {
    const auto found = clones.find(npc.Clone);
    return found != clones.end() && found->second.Ways.GoesFirst;
}

} // namespace Server
