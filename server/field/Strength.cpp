// What monsters bear: blows count for less where they are made for higher levels, or while they guard themselves, and
// who is left alone gets over his wounds.
#include "game/rules/SiegeRules.h"
#include "protocol/Combat.h"
#include "server/field/BossMove.h"
#include "server/field/Field.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
struct Strengths {
    explicit Strengths(const World& world) {
        constexpr int LevelsOfGrade = 10, BeforeRaids = 2; // grades without one
        for (const Table::Row& row : world.ClientTable("MunpaRaid").Rows())
            OfRaids[{DungeonKind::ClanRaid, row.Int("raid"), row.Int("difficulty")}] =
                (row.Int("clan grade") - BeforeRaids) * LevelsOfGrade;
        for (const auto& [index, npc] : world.Npcs)
            if (npc.IsMonster && npc.IsBoss && npc.ComesByItself()) ByLevel.Add(&npc);
        std::ranges::stable_sort(ByLevel, {}, [](const NpcKind* npc) { return std::pair(npc->Level, npc->Hp); });
    }
    std::map<std::array<int, 3>, int> OfRaids; // the levels for which clans call bosses, by the place
    List<const NpcKind*> ByLevel;              // the bosses that live in the open
};
} // namespace

// A place for higher levels has the same bosses. They fight there like those that live in the open at that level.
const NpcKind& Field::StrengthOf(const Npc& npc, const Player& foe) const {
    const NpcKind& born = npc.TrueKind();
    const DungeonKind* place = foe.Self->Dungeon.Place;
    if (!place || !born.IsBoss) return *npc.Kind;
    const auto& raids = world.Of<Strengths>().OfRaids;
    const auto raid = raids.find(place->Key);
    const int level = raid == raids.end() ? place->Level : raid->second;
    const NpcKind* like = npc.Kind;
    for (const NpcKind* other : world.Of<Strengths>().ByLevel)
        if (other->Level <= level && other->Level > born.Level) like = other;
    return *like;
}
uint32_t Field::Felt(const Npc& npc, const Player& by, uint32_t damage) const {
    constexpr uint32_t WhileHard = 10, WhileShielded = 5, WhileBraced = 3;
    const NpcKind& like = StrengthOf(npc, by);
    if (damage == 0) return 0;
    if (npc.Kind->IsBoss) damage = damage * static_cast<uint32_t>(world.Jobs.at(by.Self->Job).OnBosses) / 100;
    damage += static_cast<uint32_t>(damage * MoreHarm(*by.Self, world, npc.Kind->IsBoss));
    if (like.Hp > npc.Kind->Hp) damage = static_cast<uint32_t>(uint64_t{damage} * npc.Kind->Hp / like.Hp);
    if (npc.Move && npc.Move->IsHard())
        damage /= WhileHard;
    else if (npc.Move && IsCommon(npc)) // else it would fall before anybody can answer it
        damage /= WhileBraced;
    else if (npc.IsShielded)
        damage /= WhileShielded;
    return std::max(1u, damage);
}

// Once nobody has fought it for a while, its next fight begins anew. A boss with moves of its own also gets over its
// wounds, bit by bit, and with its whole life back it takes its true shape again; others keep their wounds. Who lies
// before it may rise there and go on, but not in a siege.
void Field::GetOver(Npc& npc) {
    constexpr int PauseMs = 5000, EveryMs = 1000, Part = 10, Near = 12;
    if (SiegeRules::IsBuilding(npc.Kind->Index)) return;
    const bool isWounded = npc.Hp < npc.Kind->Hp;
    const auto liesThere = [&](const Player* player) {
        return !player->IsAlive() && !IsWaged() && npc.At.StepsTo(player->Self->At) <= Near;
    };
    const bool isFought =
        npc.Target || npc.Clone != 0 || (isWounded && std::ranges::any_of(players, liesThere)); // most have no wounds
    if (isFought) {
        npc.RecoversAt = std::max(npc.RecoversAt, now + PauseMs);
        return;
    }
    if (now < npc.RecoversAt) return;

    npc.Hits = npc.RulesIgnored = npc.MoveTurn = 0;
    npc.MoveAt = 0;
    npc.OpenUntil = Never;
    if (!isWounded) {
        npc.FoughtSince = 0;
        return;
    }
    const bool recovers = !IsCommon(npc) && !MovesOf(world, npc.TrueKind()).Empty();
    if (!recovers) return;

    npc.RecoversAt = now + EveryMs;
    npc.Hp = std::min(npc.Kind->Hp, npc.Hp + npc.Kind->Hp / Part + 1);
    TellLife(npc);
    const bool isWhole = npc.Hp >= npc.Kind->Hp;
    if (isWhole && npc.Born) {
        ChangeShape(npc, *npc.Born);
        npc.Born = nullptr;
    }
}

} // namespace Server
