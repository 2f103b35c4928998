// What stands on the map of a castle while a war for it is fought. It comes, goes and bars ways as the war wants, and
// belongs to a side.
#include "game/rules/SiegeRules.h"
#include "protocol/enums/World.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/field/Field.h"

namespace Server {

void Field::Raise(int npc, uint32_t clan, std::optional<Spot> at) {
    const bool isBuilding = !IsBesieger(npc) && npc != Garrison;
    for (Npc& each : npcs) {
        if (!each.Is(npc)) continue;
        if (!each.IsAlive() && clan != 0 && isBuilding) // broken ones still lie there, for clients to clear away
            for (Player* player : players)
                if (Sees(*player, each.At) && each.SeenFalling.contains(player->Id)) player->Seen.insert(each.Id);
        if (each.IsAlive() || clan != 0) TakeAway(each, Departure::Fades);
        each.Clan = clan;
        Bring(each, at.value_or(each.Lair));
    }
}
void Field::Train(const NpcKind& kind, int insteadOf) {
    const auto isMeant = [&](const Npc& each) { return each.Is(kind.Index) || each.Is(insteadOf); };
    for (Npc& each : npcs) // they keep what part of their life they have
        if (const int whole = each.TrueKind().Hp; isMeant(each) && each.Hp > 0 && whole > 0)
            each.Hp = std::max(1, static_cast<int>(int64_t{each.Hp} * kind.Hp / whole));
    NpcKind& own = trained[kind.Index];
    own = kind;
    for (Npc& each : npcs)
        if (isMeant(each)) (each.Born ? each.Born : each.Kind) = &own; // whatever it looks like
}
void Field::Raze(int npc) {
    for (Npc& each : npcs) {
        if (!each.Is(npc)) continue;
        if (each.IsAlive()) TakeAway(each, Departure::Fades);
        each.ReturnsAt = Never;
    }
}
void Field::Batter(int npc, int percent) {
    for (Npc& each : npcs) {
        if (!each.Is(npc) || !each.IsAlive() || percent == 0) continue;
        const int damage = std::min(each.Hp, each.Kind->Hp * percent / 100);
        Wound(each, nullptr, damage);
    }
}
void Field::Wound(Npc& npc, const Npc* by, int damage) {
    npc.Hp = std::max(0, npc.Hp - damage);
    // Clients need an attacker whom they know; they show nothing of what it does to further targets but the harm.
    const Npc& known = by ? *by : npc;
    SP_Attack record =
        RecordOf(known.Id, known.Kind->Index, npc.Id, npc.At, Blow{static_cast<uint32_t>(damage)}, npc.HpPercent());
    record.TargetType = !by;
    TellAbout(npc.Id, record);
    if (npc.Hp > 0) return;
    const auto first = std::ranges::find(players, npc.Owner, &Player::Id); // it is his deed
    fallen.Add({npc.Kind->Index, first == players.end() ? 0 : (*first)->Self->Unique});
    LieDown(npc, DeathOf(npc.Id, {.By = by ? by->Id : 0}));
}

// --- Those whom nobody plays fight each other

static constexpr int BowShot = 7, Spear = 2; // tiles, over a shut gate, too, and as far as that keeps them

void Field::Assail(const List<int>& kinds, int by, int hundredths) {
    for (Npc& striker : npcs) {
        const bool isBusy = striker.Target && Reaches(striker, striker.Target->Self->At);
        if (!striker.Is(by) || !striker.IsAlive() || isBusy) continue;
        Npc* const victim = Closest(
            npcs, striker.At, [&](const Npc& each) { return each.IsAlive() && kinds.Contains(each.Kind->Index); });
        if (!victim) return;
        const int damage = std::max(1, static_cast<int>(int64_t{victim->Kind->Hp} * hundredths / 10'000));
        // Somebody else strikes while he is still on his way, or hasn't ended his last blow: clients show each of his.
        const int reach = striker.Kind->Attacks == Power::Ranged ? BowShot : Spear;
        const bool isSeen = now >= striker.AttacksAt && striker.At.StepsTo(victim->At) <= reach;
        if (isSeen) striker.AttacksAt = now + striker.Kind->AttackMs;
        Wound(*victim, isSeen ? &striker : nullptr, damage);
    }
}
void Field::March(int npc, Spot to) {
    for (Npc& each : npcs) {
        if (!each.Is(npc) || !each.IsAlive()) continue;
        each.Home = to;
        const bool isSeen = std::ranges::any_of(
            players, [&](const Player* player) { return player->Seen.contains(each.Id) || Sees(*player, to); });
        if (!isSeen) each.At = FreeNear(to, each.Radius);
    }
}
bool Field::SeeksBattle(Npc& npc) {
    constexpr int Near = 9; // tiles
    const bool attacks = IsBesieger(npc.Kind->Index);
    if (!IsWaged() || (!attacks && !IsGuard(npc.Kind->Index))) return false;
    const auto isFoe = [&](const Npc& other) {
        if (!other.IsAlive() || other.At.StepsTo(npc.At) > Near) return false;
        if (!attacks) return IsBesieger(other.Kind->Index);
        return IsGuard(other.Kind->Index) || (SiegeRules::IsBuilding(other.Kind->Index) && other.Clan != npc.Clan);
    };
    const Npc* const nearest = Closest(npcs, npc.At, isFoe);
    if (!nearest) return false;
    if (now >= npc.MovesAt && nearest->At.StepsTo(npc.At) > Spear && !Reaches(npc, nearest->At))
        WalkTowards(npc, nearest->At, true);
    return true;
}
bool Field::IsPressed(const Player& player) const {
    constexpr int Enough = 2;
    const auto minds = [&](const Npc& npc) { return npc.Target == &player && npc.Kind->Attack > 0; };
    return IsWaged() && std::ranges::count_if(npcs, minds) >= Enough;
}
// From its first quarter on: whoever stands below it has to step aside now and then.
void Field::PourFrom(Npc& building) {
    constexpr int Unhurt = 75, Near = 6; // percent; tiles
    building.Target = ClosestPlayer(building.At, [&](const Player& player) {
        return player.IsAlive() && !player.IsLetBe() && player.Self->At.StepsTo(building.At) <= Near &&
               MayStrike(player, building);
    });
    if (building.Move || building.HpPercent() <= Unhurt) MakesMove(building);
}

List<Field::Fall> Field::TakeFallen(int first, int last) {
    List<Fall> taken;
    fallen.RemoveAll([&](const Fall& fall) {
        const bool isWanted = fall.Npc >= first && fall.Npc <= last;
        if (isWanted) taken.Add(fall);
        return isWanted;
    });
    return taken;
}

int Field::PercentOf(int npc) const {
    int least = 0;
    for (const Npc& each : npcs)
        if (each.Is(npc) && each.IsAlive()) least = least == 0 ? each.HpPercent() : std::min(least, each.HpPercent());
    return least;
}
int Field::CountOf(int npc) const {
    const auto stands = [npc](const Npc& each) { return each.Is(npc) && each.IsAlive(); };
    return static_cast<int>(std::ranges::count_if(npcs, stands));
}
const Player* Field::FoeOf(int npc) const {
    for (const Npc& each : npcs)
        if (each.Is(npc) && each.IsAlive() && each.Target) return each.Target;
    return nullptr;
}
std::optional<Spot> Field::PlaceOf(int npc) const {
    for (const Npc& each : npcs)
        if (each.Is(npc) && each.IsAlive()) return each.At;
    return std::nullopt;
}
int Field::NearestOf(const Player& player, std::initializer_list<int> kinds) const {
    const Npc* const nearest = Closest(npcs, player.Self->At, [&](const Npc& each) {
        return each.IsAlive() && Sees(player, each.At) && std::ranges::find(kinds, each.Kind->Index) != kinds.end();
    });
    return nearest ? nearest->Kind->Index : 0;
}

// --- Sides

bool Field::AreAllies(const Player& one, const Player& other) const {
    return OfOneClan(*one.Self, *other.Self) || (war != War::OfClans && OnOneSide(*one.Self, *other.Self));
}
// The clan on whose side he is: the one for which he has come to the war, else the one that has hired him, else his
// own.
static uint32_t FightsFor(Hero& hero, bool isAtWar) {
    if (isAtWar) return hero.Of<WarFighter>().Clan;
    if (const uint32_t hiredBy = StrongPoints::ClanFor(hero)) return hiredBy;
    return hero.OwnClan ? hero.OwnClan->Unique : 0;
}
bool Field::IsOnSideOf(const Player& player, const Npc& npc) const {
    Hero& hero = *player.Self;
    const WarFighter& fighter = hero.Of<WarFighter>();
    const int kind = npc.Kind->Index;
    if (kind == Castles::OwnTower) return true;
    if (IsGuard(kind) && Castles::TeamOf(hero) != 0) return true; // they stand before it
    if (SiegeRules::IsSacredObject(kind)) return false;           // they are nobody's
    if (npc.Clan == 0) // what belongs to the castle is on its defenders' side, anything else on nobody's
        return (SiegeRules::IsBuilding(kind) || IsGuard(kind)) && fighter.Side == WarFighter::Defends;
    const bool isAtWar = war != War::None && fighter.Clan != 0;
    if (IsBesieger(kind) && isAtWar && war != War::OfClans) return fighter.Side == WarFighter::Attacks;
    return npc.Clan == FightsFor(hero, isAtWar);
}
bool Field::MayStrike(const Player& player, const Npc& npc) const {
    const int kind = npc.Kind->Index;
    const bool isSacred = SiegeRules::IsSacredObject(kind);
    if (map.IsCourt(player.Self->At)) return false;
    if (isSacred || SiegeRules::IsBuilding(kind)) { // these fall only in a war, and only to those who take part
        const bool takesPart = player.Self->Of<WarFighter>().Side != WarFighter::Watches;
        if (!IsWaged() || !takesPart) return false;
    }
    if (isSacred) return PowerOn(*player.Self) == 0; // nobody takes a second power
    return !IsOnSideOf(player, npc);
}

int Field::StrengthAgainst(const Player& player, const Npc& npc) const {
    const bool isBoard = npc.Kind->Index == SiegeRules::SignBoard, isGate = npc.Kind->Index == SiegeRules::InnerGate;
    const bool hasPower = (isBoard || isGate) && PowerOn(*player.Self) != 0;
    const bool wasBroken = isBoard && npc.Clan != 0;
    return (hasPower ? 2 : 1) * (wasBroken ? 2 : 1);
}

} // namespace Server
