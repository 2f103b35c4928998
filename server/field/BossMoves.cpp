// Bosses announce blows that hit the ground around themselves or where their foe stands. world/bossmoves.txt has those
// of each boss; their reach, their warning and their power are in the client's table of skills.
#include "protocol/Combat.h"
#include "protocol/StateRules.h"
#include "server/Table.h"
#include "server/field/BossMove.h"
#include "server/field/Field.h"

namespace Server {

namespace {
struct BossMoves {
    // Rows of the same npc are added in table order, which is the order in which the boss uses
    // them. Warning, ground and power are those of the skill's first level.
    explicit BossMoves(const World& world) {
        for (const Table::Row& row : world.OwnTable("bossmoves").Rows()) {
            const int skill = row.Int("skill");
            const SkillKind::Level& level = world.Skills.at(skill).At(1);
            Of[row.Int("npc")].Add({.Skill = skill,
                                    .WarningMs = world.ClientTable("SkillInfo").Find({{"skill", skill}})->Int("time 1"),
                                    .RestMs = row.Int("restMs"),
                                    .Ground = level.Ground,
                                    .PercentOfLife = static_cast<int>(level.Power)});
        }
    }
    std::map<int, List<BossMove>> Of; // by the boss
};
} // namespace

// A boss with rows of his own gets only those. One without them who comes by itself shares the
// rows listed under npc 0; for the rest the list is empty. Npcs keep pointers into these lists
// while a move is under way, so the lists must stay unchanged after loading.
const List<BossMove>& MovesOf(const World& world, const NpcKind& npc) {
    constexpr int AnyOther = 0;
    static const List<BossMove> none;
    const auto& all = world.Of<BossMoves>().Of;
    if (const auto found = all.find(npc.Index); found != all.end()) return found->second;
    return npc.IsBoss && npc.ComesByItself() ? all.at(AnyOther) : none;
}

// Landing is checked before the foe and the distance, so an announced blow still comes when the
// foe has gone or walked far away.
void Field::StepMove(Npc& npc) {
    if (npc.Move && now >= npc.LandsAt) return LandMove(npc);
    const List<BossMove>& moves = MovesOf(world, npc.TrueKind());
    constexpr int Near = 7, FirstPauseMs = 3000; // Near: in tiles
    if (npc.Move || moves.Empty() || !npc.Target || npc.At.StepsTo(npc.Target->Self->At) > Near) return;
    if (npc.NextMoveAt == 0) npc.NextMoveAt = now + FirstPauseMs; // it has just met its foe
    // nobody has to leave ground who can't walk
    if (now < npc.NextMoveAt || IsKeptFrom(StateRules::Steps, npc.Target->Self->Buffs)) return;
    // The turns go round: with 3 moves, turns 0, 1, 2, 3 choose moves 0, 1, 2 and 0 again.
    BeginMove(npc, moves[npc.MoveTurn++ % moves.Count()]);
}

void Field::BeginMove(Npc& npc, const BossMove& move) {
    const Spot foe = npc.Target->Self->At;
    npc.Move = &move;
    npc.LandsAt = now + move.WarningMs;
    // The struck ground is fixed here and doesn't follow the foe, so that he can walk out of it
    // before LandsAt.
    npc.Struck = move.Ground.MiddleOf(npc.At, foe);
    SP_Skill news;
    news.iSkillIndex = static_cast<uint32_t>(move.Skill);
    news.iSkillLv = 1;
    news.Type = SP_Skill::Begins;
    news.dwFieldUnique1 = npc.Id;
    news.dwFieldUnique2 = npc.Target->Id;
    news._position = foe.Packed();
    TellAbout(npc.Id, news);
}

void Field::EndMove(Npc& npc) {
    // The rest counts from the landing, not from the announcement. Move must still be set here.
    npc.NextMoveAt = now + std::exchange(npc.Move, nullptr)->RestMs;
}

void Field::LandMove(Npc& npc) {
    const BossMove& move = *npc.Move;
    // Clears npc.Move, so the reference has to be taken before. It refers to the shared list and
    // stays usable.
    EndMove(npc);
    for (Player* player : std::set<Player*>(players)) { // who dies may leave
        if (!player->IsAlive() || player->IsLetBe() || IsOnSideOf(*player, npc) ||
            !move.Ground.Has(npc.Struck, player->Self->At))
            continue;
        // A share of the full life, not of what is left: 15 percent of 2550 gives 382, rounded
        // down.
        const int damage = player->Self->Stats(world).MaxHp * move.PercentOfLife / 100;
        Land(*player, npc, Blow{static_cast<uint32_t>(damage), true}, move.Skill);
    }
}

bool Field::MustLeaveGround(const Player& player) const {
    return std::ranges::any_of(npcs, [&](const Npc& npc) {
        return npc.Move && npc.IsAlive() && npc.Move->Ground.Has(npc.Struck, player.Self->At);
    });
}

} // namespace Server
