#include "server/dungeons/DamageContest.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Channels.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/items/Bag.h"

namespace Server::Places {

constexpr int64_t DamageOfOthers = 80'000; // they are invented

static List<const Table::Row*> RewardsFor(const GameServer& server, const Hero& hero, DamageReward kind) {
    List<const Table::Row*> rewards;
    for (const Table::Row& row : server.world.ClientTable("DPSDungeonRewardInfo").Rows())
        if (row.Int("boosting") == BoostingOf(hero.Channel) && row.Int("type") == static_cast<int>(kind))
            rewards.Add(&row);
    return rewards;
}
static void HandDamageReward(const GameServer& server, Player& player, const Table::Row& row) {
    for (int column = row.Place("item1"); row.Has(column + 1); column += 3)
        if (row.Int(column) != 0) HandItem(player, server.world.Items.at(row.Int(column)), row.Int(column + 1));
}

void CountDamage(Hero& hero) {
    DamageScore& score = hero.Of<DamageScore>();
    score.Best = std::max<int64_t>(score.Best, hero.Dungeon.Damage);
    score.Total += hero.Dungeon.Damage;
}
void EndDamage(const GameServer& server, Player& player) {
    CountDamage(*player.Self);
    for (const Table::Row* row : RewardsFor(server, *player.Self, DamageReward::Result))
        HandDamageReward(server, player, *row);
}
void TellDamageScore(Hero& hero, SP_Dungeon_Info& answer) {
    constexpr int64_t GoalOfAll = 5'000'000;
    const DamageScore& score = hero.Of<DamageScore>();
    answer._i64DpsDungeonHighScore = score.Best;
    answer._i64DpsDungeonMyTotalScore = score.Total;
    answer._i64DpsDungeonServerTotalScore = score.Total + DamageOfOthers;
    answer._i32DpsDungeonServerScorePercent =
        static_cast<int>(std::min<int64_t>((score.Total + DamageOfOthers) * 100 / GoalOfAll, 100));
    answer._i32DpsDungeonPersonalReward = score.OwnFetched;
    answer._i32DpsDungeonServerReward = score.ServerFetched;
}

static void BeginDamage(GameServer& server, Session& session, const CP_DPS_DUNGEON_START&) {
    Hero& hero = *session.Playing->Self;
    SP_DPS_DUNGEON_START answer;
    session.Send(answer, hero.Dungeon.Place && hero.Dungeon.Place->Type == Type::DPS ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (answer._i32Result != SUCCESS) return;
    Visit& visit = hero.Dungeon;
    if (!visit.IsOver && !std::exchange(visit.HasBegun, true)) { // who signs in again is asked again, and goes on
        const Table::Row& contest = server.world.ClientTable("DPSDungeonInfo").Rows()[0];
        visit.Damage = 0;
        PauseFor(server, hero, contest.Int("readyTime"));
        EndVisitIn(server, hero, contest.Int("readyTime") + contest.Int("playTime"));
    }
    Tell(server, session, visit.IsOver ? Moment::IsOver : Moment::GoesOn);
}
// One of them, or all that the score has reached.
static void RewardDamage(GameServer& server, Session& session, const CP_DPS_DUNGEON_REWARD& request) {
    DamageScore& score = session.Playing->Self->Of<DamageScore>();
    const auto kind = DamageReward{int{request._i32Type}};
    const bool isOwn = kind == DamageReward::Own;
    const int64_t reached = isOwn ? score.Total : score.Total + DamageOfOthers;
    int& fetched = isOwn ? score.OwnFetched : score.ServerFetched;
    SP_DPS_DUNGEON_REWARD answer;
    answer._i32Type = request._i32Type;
    answer._i32Result = ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK; // the score is too low
    int bit = 1;
    for (const Table::Row* row : RewardsFor(server, *session.Playing->Self, kind)) {
        const int own = std::exchange(bit, bit << 1);
        const bool isMeant = request._i32ReceiveType != DamageClaim::One || row->Int("index") == request._i32Index;
        const bool isForResult = kind == DamageReward::Result; // handed over with it
        if (!isMeant || isForResult || reached < row->Int("score")) continue;
        if ((fetched & own) != 0) {
            if (answer._i32Result != SUCCESS) answer._i32Result = ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR;
            continue;
        }
        fetched |= own;
        answer._i32Result = SUCCESS;
        HandDamageReward(server, *session.Playing, *row);
    }
    answer._i32PersonalReward = score.OwnFetched;
    answer._i32ServerReward = score.ServerFetched;
    session.Send(answer);
}

static const Answers<BeginDamage, RewardDamage> damageContest(Stage::Playing);

} // namespace Server::Places
