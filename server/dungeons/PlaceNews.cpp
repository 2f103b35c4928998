// Tells the client's panels how a visit goes; the types of places that have a file of their own do so there.
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Table.h"
#include "server/castles/Castles.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanRaid.h"
#include "server/dungeons/BossRaids.h"
#include "server/dungeons/Courses.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/PanelNews.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/shops/HuntingTokens.h"

namespace Server {

namespace Places {
// The visit must have a place, since its kills are read here. The references point into the
// player's own hero, so this object serves for one telling and isn't kept.
PanelNews::PanelNews(GameServer& gameServer, Session& player, Moment now)
    : server(gameServer), session(player), moment(now), hero(*player.Playing->Self),
      visit(player.Playing->Self->Dungeon) {
    standing = StandingOf(server.world, visit);
    needed = visit.Place->Kills;
    // The stage outweighs the counted progress. With 30 needed, the panel shows 29 while the boss
    // is due and 30 after the victory, whatever Progress says.
    kills = standing == Standing::IsWon ? needed : standing == Standing::BossIsDue ? needed - 1 : visit.Progress;
    seconds = static_cast<uint32_t>(SecondsLeft(server, hero));
    pause = static_cast<uint32_t>(PauseLeft(server, hero));
    tellsEnd = moment == Moment::IsOver;
    tellsVictory = tellsEnd && visit.IsWon();
}

// Builds the ranking once and leaves it to AfterTriumph to have it sent.
static void TellWhoHelped(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    SP_COOP_BOSS_RANK_LIST ranking;
    int place = 0;
    for (const Fighter& fighter : FightersOf(server, session)) {
        stCoopBossRank& player = ranking._stRankLIst[place++];
        player._strNic = fighter.Name;
        // Shows at least 1. A negative number would become a huge one in the unsigned field.
        player._ui64Damage = static_cast<uint64_t>(std::max<int64_t>(fighter.Damage, 1));
        if (!fighter.IsOwn) continue;
        if (hero.OwnClan) {
            player._i32MunpaUnique = static_cast<int>(hero.OwnClan->Unique);
            player._stMunpaSimbol = hero.OwnClan->Mark;
        }
        // Copied only after the clan is filled in, so that his own row has it too.
        ranking._stMyRank = player;
    }
    // The ranking is captured by value, because this function's own copy is gone if the call comes
    // later.
    AfterTriumph(server, session, [ranking](Session& who) { who.Send(ranking); });
}

void PanelNews::TellBattle() {
    if (Castles::IsInBattle(hero)) Castles::TellBattle(server, session);
}
void PanelNews::TellTimeLeft(uint32_t left) const {
    SP_MUNPA_RAID_DUNGEON_TIME time;
    time._ui32DungeonTime = left;
    session.Send(time);
}
void PanelNews::TellTimeInClanDungeon() {
    TellTimeLeft(seconds);
}
void PanelNews::TellTimeInClanRaid() {
    TellRaid(server, session);
}

static SP_PARTY_DUNGEON_TARGET GoalOf(int kills, int needed) {
    SP_PARTY_DUNGEON_TARGET goal;
    goal.i32TargetIndex = 1; // any monster counts
    goal.i32TargetCount = needed;
    goal.i32CurCount = kills;
    return goal;
}
void PanelNews::TellDailyDungeon() {
    session.Send(GoalOf(kills, needed));
    // While the visit goes on just the count is told. A victory also waits until no pause is left.
    if (moment == Moment::GoesOn || !visit.IsWon() || pause != 0) return;
    const Table::Row* floor = DailyFloor(server.world, visit);
    SP_DAILY_CLEAR won;                                                        // also sent when he signs in again
    won.i32Result = floor && floor->Int("talk") != 0 ? won.Talks : won.Leaves; // after a talk he is led out, too
    session.Send(won);
}
// Called for each piece of news, but a talk is sent only when the stage differs from the one told
// last. ReviveInParty clears ToldStage to have a missed talk shown again.
void PanelNews::TellPartyDungeon() {
    SP_PARTY_DUNGEON_TALK talk;
    talk.i32PartyDungeonIndex = visit.Number();
    talk.i32PartyDungeonDifficulty = visit.Floor();
    talk.type = visit.IsWon() ? talk.BossIsDead : standing == Standing::BossIsDue ? talk.BossComes : talk.Begins;
    ToldStage& told = hero.Of<ToldStage>();
    if (told.Type != talk.type) {
        // Noted before sending. If he lies dead now, the talk counts as missed.
        told = {.Type = talk.type, .IsMissed = !session.Playing->IsAlive()};
        session.Send(talk);
        constexpr int64_t AtOnce = 500;                       // the talk covers the attack buttons as soon as it opens
        if (!visit.IsOver()) session.Playing->Listen(AtOnce); // a player who skips the talk can soon fight
    }
    session.Send(GoalOf(kills, needed)); // the client takes the goal's name from the stage, so that was sent first
    if (moment != Moment::Begins) return;
    SP_PARTY_DUNGEON_TIME_START time;
    time.ui32DungeonLimitTime = seconds;
    session.Send(time);
}

namespace {
struct ToldGauge {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // when a visit begins or goes on it is told anew
    bool IsBossThere = false;
};
} // namespace
// Monsters and boss have separate counts here, so the boss is taken off the needed kills. With 30
// needed, the gauge reads 29 of 29 and 0 of 1 while the boss is due, then 29 of 29 and 1 of 1
// after the victory.
void PanelNews::TellSharedGauge() {
    SP_COOP_DUNGEON_SCORE score;
    score._i32MaxScore = needed - 1;
    score._i32CurrentScore = std::min(kills, needed - 1);
    score._i32MaxBossCount = 1;
    score._i32CurrentBossCount = visit.IsWon();
    const bool isThere = standing == Standing::BossIsDue;
    // The exchange stores the new state at each call, so the boss's appearance is announced once
    // and not again with later news while he is still there.
    const bool wasThere = std::exchange(hero.Of<ToldGauge>().IsBossThere, isThere);
    score._i32Result = tellsVictory ? score.BossIsDown : isThere && !wasThere ? score.BossAppears : score.NoNews;
    session.Send(score);
    if (tellsVictory) TellWhoHelped(server, session);
}

void PanelNews::TellLawlessScore() {
    SP_ANARCHY_SCORE score;
    // The rank is worked out from the kills, not from the points shown beside it.
    score._i32Rank = RankToday(visit.Place->Type, kills, server.Clock());
    score._i3Score = PointsOfKill * kills;
    session.Send(score);
}

void PanelNews::TellClanRaid() {
    if (moment == Moment::Begins || moment == Moment::Resumes) {
        SP_MUNPA_RAID_TIME_INFO stage;
        // During a pause the time counts down to the boss, otherwise to the end of the visit. With
        // 20 seconds of pause left, 20 is sent, however long the visit still lasts.
        stage._i32Type = pause != 0 ? stage.BossComes : stage.BossIsThere;
        stage._dwRaidTime = pause != 0 ? pause : seconds;
        session.Send(stage);
    }
    if (!tellsVictory) return;
    SP_BANGPA_RAID_MESSAGE news;
    news._i32Type = news.BossIsDown;
    session.Send(news);
}

void PanelNews::TellHunt() {
    if (moment == Moment::Begins)
        BeginHunt(session);
    else
        FollowHunt(server, session);
}

void PanelNews::TellClanContest() {
    if (moment != Moment::Begins) return;
    // Charged time is part of the seconds left and is used up last. At clock 1000 with 600 seconds
    // left, 200 of them charged, the basic time ends at 1400 and the charged time at 1600.
    const auto charged = static_cast<uint32_t>(TimeInClanContest(server, hero).Charged);
    SP_WORLDBANGPA_TIMEPROCESS time;
    time._ui32BasicTime_EndStamp = server.Clock() + seconds - charged;
    if (charged != 0) time._ui32ChargeTime_EndStamp = server.Clock() + seconds;
    session.Send(time);
}

void PanelNews::TellCastleRanking() {
    // Outside a battle nothing is sent.
    if (Castles::IsInBattle(hero)) Castles::TellBattleRanking(server, session);
}

void PanelNews::TellForsakenLand() {
    if (moment == Moment::Begins) { // the client may still show the section of an earlier visit
        SP_UNION_DUNGEON_MOVE_FLOOR section;
        section.i32Floor = visit.Section;
        session.Send(section);
    }
    SP_UNION_SCORE score;
    score.i32Rank = RankToday(visit.Place->Type, kills, server.Clock());
    score.i32Score = static_cast<uint32_t>(PointsOfKill * kills);
    score._i32MyFloor = visit.Section;
    session.Send(score);
}

// Entering uses the course's TellEntry, and all other moments use Tell. Either may be null, which
// means that this type of place has nothing to tell then. The hero must be in a place, as its
// course is looked up first.
void TellPanel(GameServer& server, Session& session, Moment moment) {
    const Course& course = CourseOf(*session.Playing->Self->Dungeon.Place);
    const auto tell = moment == Moment::Enters ? course.TellEntry : course.Tell;
    if (!tell) return;
    PanelNews news(server, session, moment);
    (news.*tell)();
}
} // namespace Places

} // namespace Server
