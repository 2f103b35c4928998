/*
 * Runs a contest of damage from the player's request to begin until its rewards are fetched. The
 * request clears the visit's damage and sets its pause and end. When the time is over, or the
 * player leaves a running contest early, that damage goes into his DamageScore. The score decides
 * which rewards he can claim later, and keeps a bit for each one fetched, so that none is handed
 * out twice.
 */
#include "server/dungeons/DamageContest.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Channels.h"
#include "server/Table.h"
#include "server/dungeons/PanelNews.h"
#include "server/items/Bag.h"

namespace Server::Places {

// Both TellDamageScore and ClaimRewards add this to the player's total, so the score shown and the
// score that unlocks rewards stay the same.
constexpr int64_t DamageOfOthers = 80'000; // of invented players on the same server

// Keeps the order of the table, on which EndDamage (last row) and ClaimRewards (position as bit)
// rely.
static List<const Table::Row*> RewardsFor(const GameServer& server, const Hero& hero, DamageReward kind) {
    List<const Table::Row*> rewards;
    for (const Table::Row& row : server.world.ClientTable("DPSDungeonRewardInfo").Rows())
        if (row.Int("boosting") == BoostingOf(hero.Channel) && row.Int("type") == static_cast<int>(kind))
            rewards.Add(&row);
    return rewards;
}
static void HandDamageReward(const GameServer& server, Player& player, const Table::Row& row) {
    enum { Type, Item, Count, Columns }; // the columns of each reward
    // Rewards lie side by side in groups of three columns from "type1" on; the row ends where a
    // group has no count. An item of 0 is an empty group and is skipped, but later groups are
    // still read.
    for (int first = row.Place("type1"); row.Has(first + Count); first += Columns)
        if (const int item = row.Int(first + Item); item != 0)
            HandItem(player, server.world.Items.at(item), row.Int(first + Count));
}

// Must run once for each visit, since a second call would add the same damage to Total again.
void CountDamage(Hero& hero) {
    DamageScore& score = hero.Of<DamageScore>();
    score.Best = std::max<int64_t>(score.Best, hero.Dungeon.Damage);
    score.Total += hero.Dungeon.Damage;
}
void EndDamage(const GameServer& server, Player& player) {
    CountDamage(*player.Self);
    const List<const Table::Row*> rewards = RewardsFor(server, *player.Self, DamageReward::Result);
    if (!rewards.Empty()) HandDamageReward(server, player, *rewards.Last()); // the one that the client shows
}
void TellDamageScore(Hero& hero, SP_Dungeon_Info& answer) {
    constexpr int64_t GoalOfAll = 5'000'000;
    const DamageScore& score = hero.Of<DamageScore>();
    answer._i64DpsDungeonHighScore = score.Best;
    answer._i64DpsDungeonMyTotalScore = score.Total;
    answer._i64DpsDungeonServerTotalScore = score.Total + DamageOfOthers;
    // Multiplies before dividing, as whole numbers would otherwise give 0 below the goal: a total
    // of 420'000 makes 500'000 with the others, so 10 percent.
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
    // IsOver is tested first, so a request after the end leaves HasBegun as it was, and a contest
    // never begun stays without a score.
    Visit& visit = hero.Dungeon;
    // a player who signs in again during the contest sends this request again, and goes on
    if (!visit.IsOver() && !std::exchange(visit.HasBegun, true)) {
        const Table::Row& contest = server.world.ClientTable("DPSDungeonInfo").Rows()[0];
        // Hits from before the start don't count.
        visit.Damage = 0;
        PauseFor(server, hero, contest.Int("readyTime"));
        // The end is counted from now, so it includes the pause: 5 seconds to get ready and 60 to
        // play would end the visit after 65.
        EndVisitIn(server, hero, contest.Int("readyTime") + contest.Int("playTime"));
    }
    Reach(server, session, visit.IsOver() ? Moment::IsOver : Moment::GoesOn);
}
// Hands over one reward, or all whose score is reached and that weren't fetched yet. Returns the result for the answer.
static int ClaimRewards(const GameServer& server, Player& player, const CP_DPS_DUNGEON_REWARD& request) {
    constexpr int TooLow = ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK; // the score is too low
    const auto kind = DamageReward{int{request._i32Type}};
    if (kind == DamageReward::Result) return TooLow; // these come with the result, and can't be asked for
    DamageScore& score = player.Self->Of<DamageScore>();
    const bool isOwn = kind == DamageReward::Own;
    const int64_t reached = isOwn ? score.Total : score.Total + DamageOfOthers;
    // A reference, so that the bits set below are stored in the hero's score.
    int& fetched = isOwn ? score.OwnFetched : score.ServerFetched;
    const List<const Table::Row*> rewards = RewardsFor(server, *player.Self, kind);
    bool hasGot = false, hadBefore = false;
    for (int i = 0; i < rewards.Count(); ++i) {
        const Table::Row& reward = *rewards[i];
        const bool isMeant = request._i32ReceiveType != DamageClaim::One || reward.Int("index") == request._i32Index;
        if (!isMeant || reached < reward.Int("score")) continue;
        // The bit follows the place among the rows for this kind and boosting, not the "index"
        // column; reordering those rows would change which rewards count as fetched.
        const int bit = SP_Dungeon_Info::BitOfReward(i);
        if ((fetched & bit) != 0) {
            hadBefore = true;
            continue;
        }
        fetched |= bit;
        hasGot = true;
        HandDamageReward(server, player, reward);
    }
    if (hasGot) return SUCCESS;
    return hadBefore ? int{ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR} : TooLow;
}
static void RewardDamage(GameServer& server, Session& session, const CP_DPS_DUNGEON_REWARD& request) {
    SP_DPS_DUNGEON_REWARD answer;
    answer._i32Type = request._i32Type;
    // Must come before the score is read, so that the answer already has the new bits.
    answer._i32Result = ClaimRewards(server, *session.Playing, request);
    const DamageScore& score = session.Playing->Self->Of<DamageScore>();
    answer._i32PersonalReward = score.OwnFetched;
    answer._i32ServerReward = score.ServerFetched;
    session.Send(answer);
}

void PanelNews::TellDamage() { // the contest begins when the player says so; until then there is nothing to tell
    if (!visit.HasBegun && !tellsEnd) return;
    SP_DPS_DUNGEON_PROCESS state;
    state._i32TotalDamage = static_cast<int>(visit.Damage);
    const bool waits = !tellsEnd && pause != 0;
    // While the pause lasts, the panel counts down to the start, and afterwards to the end.
    state._dwRemainTime = waits ? pause : seconds;
    state._i32State = tellsEnd ? DamageContest::Leaves : waits ? DamageContest::Waits : DamageContest::Fights;
    if (moment != Moment::Begins) session.Send(state);
    SP_DPS_DUNGEON_RESULT result;
    result._i32Score = state._i32TotalDamage;
    result._i32DungeonIndex = visit.Number();
    if (tellsEnd && visit.HasBegun) session.Send(result);
}

static const Answers<BeginDamage, RewardDamage> damageContest(Stage::Playing);

} // namespace Server::Places
