// NPCs and buildings on the castle's map during a war: they come and go as the war needs, bar ways, and belong to a
// side.
#include "game/rules/SiegeRules.h"
#include "protocol/enums/World.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"

namespace Server {

void Field::Raise(int kind, ClanBanner banner, std::optional<Spot> at, int most) {
    for (Npc& each : npcs) {
        if (!each.Is(kind)) continue;
        if (each.IsAlive()) TakeAway(each, Departure::Fades);
        if (most-- <= 0) {
            each.ReturnsAt = Never;
            continue;
        }
        each.Clan = banner;
        Bring(each, at.value_or(each.Lair));
    }
}
void Field::Reinforce(int kind, ClanBanner banner, Spot at, int count) {
    const auto isIdle = [kind](const Npc& each) { return each.Is(kind) && !each.IsAlive(); };
    const Npc* const usual = npcs.Find([kind](const Npc& each) { return each.Is(kind); });
    if (!usual) return;
    Npc another;
    another.Kind = &usual->TrueKind();
    another.Lair = usual->Lair;
    another.Radius = usual->Radius;
    another.Facing = usual->Facing;
    another.ReturnsAt = Never;
    for (auto idle = std::ranges::count_if(npcs, isIdle); idle < count; ++idle) npcs.Add(another);
    for (Npc& each : npcs) {
        if (count <= 0) return;
        if (!isIdle(each)) continue;
        each.Clan = banner;
        Bring(each, at);
        --count;
    }
}
void Field::ClearRuin(int kind) {
    for (const Npc& each : npcs) {
        if (!each.Is(kind) || each.IsAlive()) continue;
        for (Player* player : players) // they count as seeing it again, so that they are told
            if (Sees(*player, each.At) && each.SeenFalling.contains(player->Id)) player->Seen.insert(each.Id);
        Vanish(each.Id, Departure::Fades);
    }
}
void Field::Train(const NpcKind& kind, int insteadOf) {
    const auto isMeant = [&](const Npc& each) { return each.Is(kind.Index) || each.Is(insteadOf); };
    for (Npc& each : npcs) // they keep the same part of their life
        if (const int whole = each.TrueKind().Hp; isMeant(each) && each.Hp > 0 && whole > 0)
            each.Hp = std::max(1, static_cast<int>(int64_t{each.Hp} * kind.Hp / whole));
    NpcKind& own = trained[kind.Index];
    own = kind;
    for (Npc& each : npcs)
        if (isMeant(each)) (each.Born ? each.Born : each.Kind) = &own; // also while it has another shape
}
void Field::Remove(int kind, std::optional<ClanBanner> clan) {
    for (Npc& each : npcs) {
        if (!each.Is(kind) || each.Clan != clan.value_or(each.Clan)) continue;
        if (each.IsAlive()) TakeAway(each, Departure::Fades);
        each.ReturnsAt = Never;
    }
}
void Field::Wear(int kind, int hundredths) {
    constexpr int Whole = 100 * Percent;
    for (Npc& each : npcs) {
        if (!each.Is(kind) || !each.IsAlive() || hundredths == 0) continue;
        const int64_t damage = (int64_t{each.MaxHp()} * hundredths + Whole / 2) / Whole; // to the nearest point
        Land(each, nullptr, {static_cast<uint32_t>(std::min<int64_t>(each.Hp, damage))});
    }
}
void Field::Land(Npc& victim, const Npc* by, Blow blow) {
    TakeLife(victim, static_cast<int>(blow.Damage));
    // Clients must know the attacker. With another type of target they show only the damage, and not the attacker's
    // blow.
    const Npc& known = by ? *by : victim;
    SP_Attack record = RecordOf(known.Id, known.Kind->Index, victim.Id, victim.At, blow, victim.HpPercent());
    record.TargetType = by ? SP_Attack::MainTarget : SP_Attack::OneBeside;
    TellAbout(victim.Id, record);
    if (victim.Hp > 0) return;
    // the player who hit it first gets the credit
    const auto first = std::ranges::find(players, victim.Owner, &Player::Id);
    NoteFall(victim, first == players.end() ? 0 : (*first)->Self->Unique);
    LieDown(victim, DeathOf(victim.Id, {.By = by ? by->Id : 0}), "");
}

// --- Fights between NPCs

// How far they strike at each other, in tiles: also over a closed gate, which keeps them apart.
static constexpr int BowOverGate = 7, SpearOverGate = 2;

void Field::Assail(const List<int>& kinds, int by, int hundredths) {
    for (Npc& striker : npcs) {
        const bool isBusy = striker.Target && Reaches(striker, striker.Target->Self->At);
        if (!striker.Is(by) || !striker.IsAlive() || isBusy) continue;
        Npc* const victim = Closest(
            npcs, striker.At, [&](const Npc& each) { return each.IsAlive() && kinds.Contains(each.Kind->Index); });
        if (!victim) return;
        const auto damage =
            static_cast<uint32_t>(std::max<int64_t>(1, int64_t{victim->MaxHp()} * hundredths / (100 * Percent)));
        // The blow is only shown if the striker is near enough and has finished his last one. Otherwise the victim just
        // loses life.
        const int reach = striker.Kind->Attacks == Power::Ranged ? BowOverGate : SpearOverGate;
        const bool isSeen = now >= striker.AttacksAt && striker.At.StepsTo(victim->At) <= reach;
        if (isSeen) striker.RestAfterBlow(now);
        Land(*victim, isSeen ? &striker : nullptr, {damage});
    }
}
void Field::March(int kind, Spot to) {
    for (Npc& each : npcs) {
        if (!each.Is(kind) || !each.IsAlive()) continue;
        each.Home = to;
        const bool isSeen = std::ranges::any_of(
            players, [&](const Player* player) { return player->Seen.contains(each.Id) || Sees(*player, to); });
        if (!isSeen) each.At = FreeNear(to, each.Radius);
    }
}
bool Field::SeekBattle(Npc& npc) {
    constexpr int Near = 9; // how far they look for foes, in tiles
    const bool attacks = IsBesieger(npc.Kind->Index);
    if (!IsWaged() || (!attacks && !IsGuard(npc.Kind->Index))) return false;
    const auto isFoe = [&](const Npc& other) {
        if (!other.IsAlive() || other.At.StepsTo(npc.At) > Near) return false;
        if (!attacks) return IsBesieger(other.Kind->Index);
        return IsGuard(other.Kind->Index) || (SiegeRules::IsBuilding(other.Kind->Index) && other.Clan != npc.Clan);
    };
    const Npc* const nearest = Closest(npcs, npc.At, isFoe);
    if (!nearest) return false;
    if (now >= npc.NextStepAt && nearest->At.StepsTo(npc.At) > SpearOverGate && !Reaches(npc, nearest->At))
        WalkTowards(npc, nearest->At, true);
    return true;
}
bool Field::IsPressed(const Player& player) const {
    constexpr int Enough = 2;
    const auto minds = [&](const Npc& npc) { return npc.Target == &player && npc.Kind->Attack > 0; };
    return IsWaged() && std::ranges::count_if(npcs, minds) >= Enough;
}
void Field::NoteFall(const Npc& npc, uint32_t by) {
    constexpr int Kept = 1000; // on most maps nobody asks for them
    fallen.Add({npc.Kind->Index, by});
    if (fallen.Count() > Kept) fallen.RemoveAt(0);
}
List<Field::Fall> Field::TakeFallen() {
    return std::exchange(fallen, {});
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

ClanBanner Field::ClanOf(int kind, ClanBanner otherwise) const {
    for (const Npc& each : npcs)
        if (each.Is(kind) && each.IsAlive()) return each.Clan;
    return otherwise;
}
const Player* Field::FoeOf(int kind) const {
    for (const Npc& each : npcs)
        if (each.Is(kind) && each.IsAlive() && each.Target) return each.Target;
    return nullptr;
}

// --- Sides

bool Scene::AreAllies(const Player& one, const Player& other) const {
    return FightTogether(*one.Self, *other.Self) || (war != War::OfClans && OnOneSide(*one.Self, *other.Self));
}
// The clan for which he fights: the one that he has chosen in this war, or the one that has hired him at a strong
// point, or his own.
static ClanBanner FightsFor(Hero& hero, bool isAtWar) {
    if (const ClanBanner inWar = hero.Of<WarFighter>().Banner; isAtWar && inWar != ClanBanner::None) return inWar;
    if (const ClanBanner hiredBy = StrongPoints::ClanFor(hero); hiredBy != ClanBanner::None) return hiredBy;
    return BannerOf(hero);
}
// The side of the war for which the NPC stands; Watches: for none, but perhaps for a clan.
static int SideOfNpc(const OnMap::Npc& npc, Scene::War war) {
    const int kind = npc.Kind->Index;
    if (npc.Clan == ClanBanner::None && (SiegeRules::IsBuilding(kind) || IsGuard(kind))) return WarFighter::Defends;
    return IsBesieger(kind) && war != Scene::War::OfClans ? WarFighter::Attacks : WarFighter::Watches;
}
bool Scene::IsOnSideOf(const Player& player, const Npc& npc) const {
    Hero& hero = *player.Self;
    // in the battle of the servers he fights for this tower, and the guards stand before it
    if (Castles::TeamOf(hero) != 0) return npc.Kind->Index == Castles::OwnTower || IsGuard(npc.Kind->Index);
    const int side = SideOfNpc(npc, war);
    const bool isOfClan = npc.Clan != ClanBanner::None && npc.Clan == FightsFor(hero, war != War::None);
    return isOfClan || (side != WarFighter::Watches && side == SideHere(hero));
}
bool Field::MayStrike(const Player& player, const Npc& npc) const {
    const int kind = npc.Kind->Index;
    const bool isSacred = SiegeRules::IsSacredObject(kind);
    if (map.IsCourt(player.Self->At)) return false;
    if (isSacred || SiegeRules::IsBuilding(kind)) { // these can only be struck in a war, by those who take part
        const bool takesPart = player.Self->Of<WarFighter>().Side != WarFighter::Watches;
        if (!IsWaged() || !takesPart) return false;
    }
    if (isSacred) return PowerOn(*player.Self) == 0; // nobody can carry two powers
    return !IsOnSideOf(player, npc);
}

int Field::StrengthAgainst(const Player& player, const Npc& npc) const {
    const bool isBoard = npc.Kind->Index == SiegeRules::SignBoard, isGate = npc.Kind->Index == SiegeRules::InnerGate;
    const bool hasPower = (isBoard || isGate) && PowerOn(*player.Self) != 0;
    // a board that a clan has taken falls sooner, so that others can still take it back in the last minute
    const bool isTaken = isBoard && npc.Clan != ClanBanner::None;
    return (hasPower ? 2 : 1) * (isTaken ? 2 : 1);
}

} // namespace Server
