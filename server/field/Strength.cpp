// How hard monsters hit, how much damage they take, and how they recover. Blows do less to bosses in dungeons for
// higher levels.
#include "game/rules/SiegeRules.h"
#include "protocol/Combat.h"
#include "server/field/BossMove.h"
#include "server/field/Field.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
struct Strengths {
    explicit Strengths(const World& world) {
        constexpr int LevelsOfGrade = 10, BeforeRaids = 2; // clans of the first two grades have no raid
        for (const Table::Row& row : world.ClientTable("MunpaRaid").Rows())
            OfRaids[{DungeonKind::ClanRaid, row.Int("raid"), row.Int("difficulty")}] =
                (row.Int("clan grade") - BeforeRaids) * LevelsOfGrade;
        for (const auto& [index, npc] : world.Npcs)
            if (npc.IsMonster && npc.IsBoss && npc.ComesByItself()) ByLevel.Add(&npc);
        std::ranges::stable_sort(ByLevel, {}, [](const NpcKind* npc) { return std::pair(npc->Level, npc->Hp); });
    }
    std::map<PlaceKey, int> OfRaids; // the level for which each clan raid is made, by the dungeon's key
    List<const NpcKind*> ByLevel;    // the bosses that live in the open
};
} // namespace

// The kind by whose strength this monster fights that player. Dungeons for higher levels have the same bosses. Most
// exchange them for stronger kinds when somebody enters (Field::Train). In the others, such as raids of clans, a boss
// is as strong as the bosses of that level in the open.
const NpcKind& Field::StrengthOf(const Npc& npc, const Player& foe) const {
    const NpcKind& born = npc.TrueKind();
    const DungeonKind* place = foe.Self->Dungeon.Place;
    if (!place || !born.IsBoss || born.IsChanged()) return *npc.Kind;
    const auto& raids = world.Of<Strengths>().OfRaids;
    const auto raid = raids.find(place->Key);
    const int level = raid == raids.end() ? place->Level : raid->second;
    const NpcKind* like = npc.Kind;
    for (const NpcKind* other : world.Of<Strengths>().ByLevel)
        if (other->Level <= level && other->Level > born.Level) like = other;
    return *like;
}
uint32_t Field::Felt(const Npc& npc, const Player& by, uint32_t damage) const {
    const NpcKind& like = StrengthOf(npc, by);
    if (damage == 0) return 0;
    if (npc.Kind->IsBoss) damage = damage * static_cast<uint32_t>(world.Jobs.at(by.Self->Job).OnBosses) / 100;
    damage += static_cast<uint32_t>(damage * MoreHarm(*by.Self, world, npc.Kind->IsBoss));
    if (like.Hp > npc.Kind->Hp) damage = static_cast<uint32_t>(uint64_t{damage} * npc.Kind->Hp / like.Hp);
    return std::max(1u, damage);
}

void Field::TakeLife(Npc& npc, int damage, int least) {
    npc.Hp = std::max(least, npc.Hp - damage);
}

void Field::Deal(const Npc& by, const Target& to, Blow blow) {
    constexpr int Most = 50; // percent of a life: one blow never fells whoever is unhurt
    blow.Damage = std::min(blow.Damage, static_cast<uint32_t>(std::max(1, to.MostLife(world) * Most / 100)));
    if (to.Person)
        TakeLife(*to.Person, blow.Damage);
    else
        TakeLife(*to.Clone, blow.Damage);
    TellAbout(by.Id, RecordOf(by.Id, by.Kind->Index, to.Id(), to.At(), blow, to.LifePercent(world)));
}

// Once nobody has fought a monster for a while, its next fight begins from the start. Bosses with moves of their own
// also recover their life bit by bit, and take their first shape again when it is full; common monsters keep their
// wounds. A fallen player who lies near still counts as fighting, so that he can rise there and go on; in a siege he
// doesn't.
void Field::GetOver(Npc& npc) {
    constexpr int PauseMs = 5000, EveryMs = 1000;
    constexpr int Part = 10, Near = 12; // Part: a tenth of its life comes back each time; Near: in tiles
    if (SiegeRules::IsBuilding(npc.Kind->Index)) return;
    const bool isWounded = npc.Hp < npc.MaxHp();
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

    npc.ForgetMoves();
    if (!isWounded) {
        npc.FoughtSince = 0;
        return;
    }
    const bool recovers = !MovesOf(world, npc.TrueKind()).Empty();
    if (!recovers) return;

    npc.RecoversAt = now + EveryMs;
    npc.Hp = std::min(npc.MaxHp(), npc.Hp + npc.MaxHp() / Part + 1);
    TellLife(npc);
    const bool isWhole = npc.Hp >= npc.MaxHp();
    if (isWhole && npc.Born) ChangeBack(npc);
}

} // namespace Server
