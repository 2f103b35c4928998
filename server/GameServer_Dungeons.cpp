// Places that are entered for a while: dungeons, raids, the castle's area. Where the client's tables tell of them
// stands in world/dungeons.txt, and how each type is won in world/courses.txt. What differs here is only how a client
// asks and what its panel is told on the way.
#include "engine/TextTools.h"
#include "game/enums/Clans.h"
#include "game/enums/Dungeons.h"
#include "game/enums/Quests.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "server/Bag.h"
#include "server/Clan.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/HuntingTokens.h"
#include "server/Missions.h"
#include "server/Parties.h"
#include "server/Siege.h"
#include "server/Table.h"
#include "server/ZodiacStones.h"

namespace Server {

// Sends two separate numbers: what was earned today, measured against the daily limit in
// EarnTokens, and what the hero holds. EarnTokens raises both before it calls this, so the panel
// agrees with the stored state.
void TellTokens(Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_WORLD_DUNGEON_COST_INFO tokens;
    tokens.i32GoodsType = HuntingTokens::Currency;
    tokens.i32WorldDailyCostLimit = hero.Of<TokensToday>().Earned;
    tokens.i32UserWorldCost = hero.Of<HuntingTokens>().Held;
    session.Send(tokens);
}
static const Greeting tokens([](GameServer&, Session& session) { TellTokens(session); });

namespace Places {
void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&);
void CountTime(GameServer& server, Session& session);

using Type = Enum_DungeonType;
enum class Moment { Enters, Begins, GoesOn, IsOver }; // before the map is loaded, in it, after each blow, at the end

// Some kinds of places can be entered only so often a day.
struct Entries {
    static constexpr Lasts Kept = Lasts::Today;
    // Counted by type and not by dungeon, so places of one type draw on the same number. That is
    // why TellBossRaids and ClimbsLeft can look at a single place and speak for the rest of its
    // type.
    std::map<Type, int> Used;
    int MoreWaves = 0; // entries of the wave dungeon that incense has brought
};
// Takes the hero as non-const because a lookup of a type that was not used yet adds a zero to the
// map. With 2 entries a day, 1 from incense and 2 used, 1 is left. A place with Entries 0 also
// yields 0 here although it has no limit, so ReasonNotToEnter tests for that first.
int EntriesLeft(Hero& hero, const DungeonKind& place) {
    Entries& own = hero.Of<Entries>();
    const int more = place.Type == Type::Ranking ? own.MoreWaves : 0;
    return std::max(place.Entries + more - own.Used[place.Type], 0);
}

// What a floor of the tower teaches who wins it for the first time.
int64_t ExpOf(const GameServer& server, const Visit& visit) {
    constexpr int FirstExp = 10; // a column
    if (visit.Place->Type != Type::Infinity) return 0;
    // The first row of the floor counts, and a floor without a row gives 0. EndVisit hands over
    // this number and Tell shows it, so both have to get it from here.
    for (const Table::Row& row : server.world.ClientTable("TrainigCaveInfo").Rows())
        if (row.Int(0) == visit.Floor()) return row.Int(FirstExp);
    return 0;
}

// The others that have fought the boss are invented.
void TellWhoHelped(Session& session) {
    const Hero& hero = *session.Playing->Self;
    // At least 1, so that the cast to unsigned never sees a negative number and the invented
    // players below get something to be measured by.
    const auto damage = static_cast<uint64_t>(std::max<int64_t>(hero.Dungeon.Damage, 1));
    SP_COOP_BOSS_RANK_LIST ranking;
    ranking._stMyRank._strNic = hero.Name;
    ranking._stMyRank._ui64Damage = damage;
    if (hero.OwnClan) {
        ranking._stMyRank._i32MunpaUnique = static_cast<int>(hero.OwnClan->Unique);
        ranking._stMyRank._stMunpaSimbol = hero.OwnClan->Mark;
    }
    int place = 0;
    // Percentages of the player's own damage, from the highest down. The empty name marks the
    // player's own place, which is thereby the second: with 1000 damage the list reads 1400, 1000,
    // 700, 350. EndVisit pays the reward for the second place, so the two have to change together.
    for (const auto& [name, percent] : {std::pair("백호랑이", 140), {"", 100}, {"새벽별", 70}, {"약초꾼", 35}}) {
        stCoopBossRank& player = ranking._stRankLIst[place++];
        player = ranking._stMyRank;
        if (*name == 0) continue;
        player._i32MunpaUnique = 0;
        player._strNic = name;
        // The division rounds down: 35 percent of a damage of 1 would be 0, and is raised to 1.
        player._ui64Damage = std::max<uint64_t>(damage * static_cast<uint64_t>(percent) / 100, 1);
    }
    session.Send(ranking);
}

// The others in the lawless zone are invented: each has three kills more than the next.
constexpr int LawlessPoints = 10, LawlessPlaces = 10;
struct LawlessToday {
    static constexpr Lasts Kept = Lasts::Today; // the ranking is that of a day
    int Kills = 0;
};
// Rank 1 has 10 * 3 * 9 + 5 = 275 points, rank 9 has 35 and rank 10 has 5. The added half of a
// kill keeps these scores off the multiples of ten that a player can reach, so there are no ties.
int LawlessScore(int rank) {
    return LawlessPoints * 3 * (LawlessPlaces - rank) + LawlessPoints / 2;
}
// Walks down from the first rank until an invented score is no longer above the player's. 4 kills
// are 40 points, which beats the 35 of rank 9 but not the 65 of rank 8, so the rank is 9. Without
// a kill the loop stops at the last place, so whoever plays is in the ranking.
int LawlessRank(int kills) {
    int rank = 1;
    while (rank < LawlessPlaces && LawlessScore(rank) > LawlessPoints * kills) rank++;
    return rank;
}
void TellLawless(GameServer&, Session& session, const CP_ANARCHY_RANKING&) {
    static constexpr const char* names[]{"무영", "설화",     "청하", "백운",     "월향",
                                         "적송", "달빛검객", "청풍", "백호랑이", "새벽별"};
    Hero& hero = *session.Playing->Self;
    const int kills = hero.Of<LawlessToday>().Kills, own = LawlessRank(kills);
    SP_ANARCHY_RANKING ranking;
    for (int rank = 1; rank <= LawlessPlaces; rank++) {
        stAnarchyDungeonRankInfo& place = ranking.stRankInfo[rank - 1];
        // The player is put in at his own rank, and the invented ones below him move down by one.
        // With own rank 9, place 10 shows the invented player number 9 with his 35 points. The
        // list thus stays in descending order.
        const int other = rank > own ? rank - 1 : rank;
        place.i32Rank = rank;
        place.i32Score = rank == own ? LawlessPoints * kills : LawlessScore(other);
        place.wcName = rank == own ? hero.Name : names[other - 1];
    }
    session.Send(ranking);
}

// A mark of how far the kills of the visit were already turned into tokens. Tell compares it with
// the kills of the visit and pays for the difference, so the same kill is not paid twice.
struct TokenHunt {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a hunt ends with it
    int Kills = 0;                                           // that have brought tokens
};
// Pays for one kill; Tell calls it once for each that still counts. Zodiac pieces come with the
// tokens, so they stop as well when the daily limit is reached.
void EarnTokens(const GameServer& server, Session& session) {
    constexpr int Dungeon = 1, DailyLimit = 4, ForEach = 3; // columns, and how many
    constexpr int PiecesForEach = 10;                       // for zodiac stones
    const Hero& hero = *session.Playing->Self;
    int& today = session.Playing->Self->Of<TokensToday>().Earned;
    for (const Table::Row& ground : server.world.ClientTable("WorldHuntingInfo").Rows()) {
        // What is still open today caps the gain: with a limit of 150 and 149 earned, the kill
        // brings 1 in place of 3. At the limit this is 0 and the row is passed over below.
        const int earned = std::min(ForEach, ground.Int(DailyLimit) - today);
        if (ground.Int(Dungeon) != hero.Dungeon.Number() || earned <= 0) continue;
        today += earned;
        session.Playing->Self->Of<HuntingTokens>().Held += earned;
        TellTokens(session);
        GainPieces(session, PiecesForEach);
    }
}

// The wave dungeon pays for each wave, once a week.
struct Waves {
    // Divides the kills of a visit into waves. Tell, PayWaves and Current share it, so that the
    // wave shown, the wave paid and the cards offered belong together.
    static constexpr int Monsters = 3; // in each
    uint32_t Week = 0;
    // The highest wave that was paid this week, not a list of them. PayWaves goes on from the next
    // one, also in a later visit.
    std::map<int, int> Paid; // by floor
    // Counts from 1: 0 to 2 kills are wave 1, the third kill opens wave 2.
    static int Current(const Visit& visit) { return visit.Kills / Monsters + 1; }
};
Waves& WavesOf(const GameServer& server, Hero& hero) {
    Waves& own = hero.Of<Waves>();
    // The new week is noticed when somebody asks, as nothing clears the old one at its end. Read
    // Paid through this function and not with Of<Waves>, or last week's payments would still
    // count.
    if (const uint32_t week = WeekOf(Days::OfPlayers(server.Clock())); own.Week != week) own = {week, {}};
    return own;
}
// Pays the finished waves that come after the last paid one. With 7 kills two waves are done: the
// row of wave 1 raises paid to 1, then that of wave 2 matches, and wave 3 is above 7 / 3 = 2. One
// pass is enough only if the rows of a floor stand in rising order of waves.
void PayWaves(GameServer& server, Session& session) {
    enum { Dungeon = 2, Floor = 3, Wave = 4, Item = 8, Count = 9 }; // columns
    const Visit& visit = session.Playing->Self->Dungeon;
    // A reference into the map, so that the increment below is what remembers the payment. A floor
    // that was not paid yet starts at 0.
    int& paid = WavesOf(server, *session.Playing->Self).Paid[visit.Floor()];
    for (const Table::Row& row : server.world.ClientTable("WaveDungeonInfo").Rows()) {
        if (row.Int(Dungeon) != visit.Number() || row.Int(Floor) != visit.Floor() || row.Int(Wave) != paid + 1 ||
            row.Int(Wave) > visit.Kills / Waves::Monsters)
            continue;
        ++paid;
        HandItem(*session.Playing, server.world.Items.at(row.Int(Item)), row.Int(Count), server.accounts.NextItem());
    }
}

// Lets Tell notice the change when the boss comes, in place of announcing it again with each blow.
// Party dungeons and those of type Cooper use it.
struct BossOfPlace {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as a visit is told anew
    bool IsAnnounced = false;
};

constexpr int OfferedCards = 3; // in each wave of the wave dungeon, where one can be taken

// Tells the client how its visit stands. The visit must have a place, as it is read at once.
// Enters is handled first and returns, since the map isn't loaded then; the other moments share
// the cases below. Whoever ends a visit has to set IsOver, IsWon and the new end of time before
// calling this, because the texts and countdowns are taken from the hero.
void Tell(GameServer& server, Session& session, Moment moment) {
    const Hero& hero = *session.Playing->Self;
    const Visit& visit = hero.Dungeon;
    // SecondsLeft gives 0 for a visit without a limit, so such a place is told with a time of 0.
    const int left = server.SecondsLeft(hero), kills = visit.Kills, needed = visit.Place->Kills;
    const auto seconds = static_cast<uint32_t>(left);
    const bool isOver = moment == Moment::IsOver;
    if (moment == Moment::Enters) { // what the panel reads as soon as the map is there
        if (visit.Place->Type == Type::Infinity) {
            SP_INFINITYTOWER_TIME_START time;
            time.ui32Tower_EndTimeStamp = server.Clock() + seconds;
            session.Send(time);
            TellTower(server, session, {});
        } else if (visit.Place->Type == Type::MunpaDungeon) {
            SP_MUNPA_RAID_DUNGEON_TIME time;
            time._ui32DungeonTime = seconds;
            session.Send(time);
        } else if (visit.Place->Type == Type::MunpaRaid) {
            TellRaid(server, session);
        } else if (visit.Place->Type == Type::BossRaid) {
            SP_BOSS_RAID_PROCESS waiting;
            waiting._i32CurrentState = 1;
            waiting._dwRemainTime = 10;
            session.Send(waiting);
        } else if (Castles::IsInBattle(hero)) {
            Castles::TellBattle(server, session);
        }
        return;
    }
    switch (visit.Place->Type) {
    case Type::Daily:
    case Type::Party: {
        // Daily and party dungeons share the target. A daily one needs no more than this and the
        // news of a win, so it returns before the talk and the time.
        SP_PARTY_DUNGEON_TARGET goal;
        goal.i32TargetIndex = 1; // anybody
        goal.i32TargetCount = needed;
        goal.i32CurCount = std::min(kills, needed);
        if (visit.Place->Type == Type::Daily) {
            session.Send(goal);
            SP_DAILY_CLEAR won;
            won.i32Result = 1; // the client leaves by itself
            if (isOver && visit.IsWon) session.Send(won);
            return;
        }
        SP_PARTY_DUNGEON_TALK talk;
        talk.i32PartyDungeonIndex = visit.Number();
        talk.i32PartyDungeonDifficulty = visit.Floor();
        // With 20 needed, the boss is there from 19 kills on, because WaitForBoss holds the count
        // at 19 until it has fallen.
        const bool isThere = !isOver && kills == needed - 1; // the last one is the boss here, too
        const bool wasThere = std::exchange(session.Playing->Self->Of<BossOfPlace>().IsAnnounced, isThere);
        talk.type = isOver ? 6 : isThere ? 2 : 1;
        // While the fight goes on, the stage is told only when the boss comes or is no longer
        // awaited. At the beginning it is told regardless, as a client that has just loaded the
        // map knows no stage.
        if (moment != Moment::GoesOn || isThere != wasThere) session.Send(talk);
        session.Send(goal); // the client names it after the stage that it knows by now
        SP_PARTY_DUNGEON_TIME_START time;
        time.ui32DungeonLimitTime = seconds;
        if (moment == Moment::Begins) session.Send(time);
        return;
    }
    case Type::Infinity: {
        SP_INFINITYTOWER_NPC_COUNT goal;
        goal.i32MaxCount = needed;
        goal.i32CurCount = std::min(kills, needed);
        session.Send(goal);
        // A lost floor ends without a result; the list below would show rewards that EndVisit has
        // not handed over.
        if (!isOver || !visit.IsWon) return;
        SP_INFINITYTOWER_RESULT result;
        result.iFloor = visit.Floor();
        result.iRewardEXP = ExpOf(server, visit);
        for (int i = 0; i < visit.Place->Rewards.Count(); i++) {
            result.iItemID[i] = visit.Place->Rewards[i].Item;
            result.iItemCount[i] = visit.Place->Rewards[i].Count;
        }
        return session.Send(result);
    }
    case Type::Cooper: { // the last one is the boss
        SP_COOP_DUNGEON_SCORE score;
        // The boss is taken out of the score and counted on its own. With 21 needed, the score
        // goes up to 20 and the boss is 1 of 1.
        score._i32MaxScore = needed - 1;
        score._i32CurrentScore = std::min(kills, needed - 1);
        score._i32MaxBossCount = 1;
        score._i32CurrentBossCount = visit.IsWon;
        constexpr int Appears = 1, IsDown = 2;
        const bool isThere = kills == needed - 1;
        const bool wasThere = std::exchange(session.Playing->Self->Of<BossOfPlace>().IsAnnounced, isThere);
        // The appearance is told once, in the message where the count first reaches the boss.
        // Later blows carry 0, until a win sends the 2.
        score._i32Result = isOver && visit.IsWon ? IsDown : isThere && !wasThere ? Appears : 0;
        session.Send(score);
        if (isOver && visit.IsWon) TellWhoHelped(session);
        return;
    }
    case Type::Lawnessless: {
        // Copied and not added: EnterPlace starts the next visit with the kills of today, so the
        // count of the visit already holds the earlier ones. Adding would count those again.
        session.Playing->Self->Of<LawlessToday>().Kills = kills;
        SP_ANARCHY_SCORE score;
        score._i32Rank = LawlessRank(kills);
        score._i3Score = LawlessPoints * kills;
        return session.Send(score);
    }
    case Type::MunpaRaid: {
        SP_MUNPA_RAID_TIME_INFO stage;
        stage._i32Type = 2; // the boss is there
        stage._dwRaidTime = seconds;
        if (moment == Moment::Begins) session.Send(stage);
        SP_BANGPA_RAID_MESSAGE news;
        news._i32Type = 1; // it is down
        if (isOver && visit.IsWon) session.Send(news);
        return;
    }
    case Type::BossRaid: {
        SP_BOSS_RAID_PROCESS state;
        // While it lasts the state is 2, after a win 3, after a defeat 4. The fight itself is told
        // with each blow, the result below only at the end.
        state._i32CurrentState = !isOver ? 2 : visit.IsWon ? 3 : 4;
        state._dwRemainTime = seconds;
        state._i32UseCnt = 1;
        const List<Place>& places = server.world.Maps.at(visit.Place->Map).Places;
        if (moment == Moment::Begins && !places.Empty()) { // the camera goes to the boss
            SP_BOSS_RAID_PROCESS entry = state;
            entry._i32CurrentState = 5;
            // The first place on the map is taken as the boss. If the field does not find it, Find
            // gives 0 here and the camera message is left out, while the end of the waiting is
            // still sent.
            entry._MonsterIndex = static_cast<int>(server.FieldOf(session).Find(*session.Playing, places[0].Npc));
            if (entry._MonsterIndex != 0) session.Send(entry);
            entry._i32CurrentState = 1; // nobody waits for it any longer
            entry._dwRemainTime = 2;
            session.Send(entry);
        }
        // One player fights alone here, so his damage is also the total, and his rank is 1.
        state.i32TotalDamamge = state.stMyRank.i64Damage = visit.Damage;
        state.stMyRank._i32Rank = 1;
        session.Send(state);
        if (!isOver) return;
        SP_BOSS_RAID_CLEAR result;
        result._i32Index = visit.Number();
        result._i32Floor = visit.Floor();
        result._i32Rank = 1;
        result._i32Contribution = 1000;
        result._i32Type = visit.IsWon ? 0 : 1;
        return session.Send(result);
    }
    case Type::DPS: { // it begins when the player says so
        SP_DPS_DUNGEON_PROCESS state;
        state._i32TotalDamage = static_cast<int>(visit.Damage);
        state._dwRemainTime = seconds;
        state._i32State = isOver ? 3 : 2;
        // Nothing is sent when the map is ready, as the time has not started. BeginDamage sets the
        // time and then calls this with GoesOn, which sends the first state.
        if (moment != Moment::Begins) session.Send(state);
        SP_DPS_DUNGEON_RESULT result;
        result._i32Score = state._i32TotalDamage;
        result._i32DungeonIndex = visit.Number();
        if (isOver) session.Send(result);
        return;
    }
    case Type::Ranking: {
        constexpr int InAWave = Waves::Monsters;
        // Before the test for the end, since the kill that finishes the last wave also ends the
        // visit. Behind it, that wave would not be paid.
        PayWaves(server, session);
        if (isOver) {
            // EndVisit sets the new end of time first, so for a place with ExitSeconds this is the
            // countdown to the exit and not what was left of the visit.
            SP_WAVE_DUNGEON_READY exit;
            exit._dwTimestamp = seconds;
            return session.Send(exit);
        }
        const int current = Waves::Current(visit);
        // The wave last told is kept in the visit. The third kill makes the current wave 2 while 1
        // is stored, so the wave is new; the fourth kill finds 2 already there.
        const bool isNew = std::exchange(session.Playing->Self->Dungeon.Wave, current) != current;
        const bool isTold = isNew || moment == Moment::Begins;
        // Somebody who signs in again within a wave gets the offer once more, unless he has taken
        // a card for it. TakeCard records the choice under the same wave number.
        if (isTold && !visit.Cards.contains(current)) {
            SP_WAVE_DUNGEON_CARD_INFO cards;
            for (int i = 0; i < OfferedCards; i++) cards._i32Index[i] = i + 1;
            session.Send(cards);
        }
        SP_WAVE_DUNGEON_START wave;
        wave._i32CurrentRound = current;
        wave._i32MaxRound = needed / InAWave;
        SP_WAVE_DUNGEON_PROCESS rest;
        // After 4 kills 2 are left in the wave. After 3 kills the remainder is 0, which gives the
        // full 3 of the next wave.
        wave._i32RemainNpc = rest._i32RemainNpc = InAWave - kills % InAWave;
        return isTold ? session.Send(wave) : session.Send(rest);
    }
    case Type::WorldHunting: {
        constexpr int Stock = 50; // so many kills use it up, which is half of what a day can bring
        int& counted = session.Playing->Self->Of<TokenHunt>().Kills;
        SP_WORLD_DUNGEON_COST rest;
        rest.i32MapIndex = hero.Map;
        // The rest of the stock in percent: 10 kills leave 80, 50 leave 0. Further kills would go
        // below, so it stops at 0.
        rest.i3WorldHuntCostPercent = std::max(0, 100 - 100 * kills / Stock);
        // Tested before the loop raises the counter. The kill that empties the stock is therefore
        // still told with 0 percent, and later ones are silent.
        if (moment == Moment::Begins || counted < Stock) session.Send(rest);
        if (moment == Moment::Begins) {
            // Sets the mark to where the visit stands. A fresh visit may find a mark left by the
            // last one, and somebody who signs in again has kills that were already dealt with;
            // neither may lead to a payment here.
            counted = kills;
            TellTokens(session); // the panel is there now
        }
        // Several kills can arrive in one step, so each is taken singly and the daily limit is
        // checked anew for it. Beyond the stock the mark still moves on, without tokens.
        for (; counted < kills; counted++)
            if (counted < Stock) EarnTokens(server, session);
        return;
    }
    case Type::IntegrationWorldHunting: {
        const auto charged = static_cast<uint32_t>(TimeInWar(server, *session.Playing->Self).second);
        SP_WORLDBANGPA_TIMEPROCESS time;
        // The basic time runs out first and the charged time follows it. With 4800 seconds left
        // and 1200 of them charged, the basic time ends in 3600 seconds and the charged one in
        // 4800. The second stamp is left out when nothing was charged.
        time._ui32BasicTime_EndStamp = server.Clock() + seconds - charged;
        if (charged != 0) time._ui32ChargeTime_EndStamp = server.Clock() + seconds;
        if (moment == Moment::Begins) session.Send(time);
        return;
    }
    case Type::Castle: {
        SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST ranking;
        int place = 0;
        const auto add = [&](int clan, const std::string& name, int points) {
            ranking.CastleRankInfo[place]._i32MunpaUnique = clan;
            ranking.CastleRankInfo[place]._wcClanName = name;
            ranking.CastleRankInfo[place++]._i32CastleBattlePoiont = points;
        };
        const bool isOfServer = visit.Number() == 1;
        const bool isOwn = hero.OwnClan && isOfServer && Castles::HoldsCastle(server, *session.Playing->Self);
        // The place with number 1 belongs to this server. It shows the player's clan as master if
        // that clan holds the castle, otherwise 900; in the other places 901 is the master,
        // whatever the player's clan holds at home.
        ranking.i32CurrentMasterMunpa = isOwn ? static_cast<int>(hero.OwnClan->Unique) : isOfServer ? 900 : 901;
        add(900, "청룡문", 420);
        // A player without a clan sees two entries in place of three. With 5 kills the own clan
        // has 100 + 50 = 150 points.
        if (hero.OwnClan) add(static_cast<int>(hero.OwnClan->Unique), hero.OwnClan->Name, 100 + 10 * kills);
        add(901, "현무회", 90);
        return session.Send(ranking);
    }
    case Type::ForsakenLandDungeon: {
        SP_UNION_DUNGEON_MOVE_FLOOR section; // the client may still know that of another visit
        section.i32Floor = visit.Section;
        if (moment == Moment::Begins) session.Send(section);
        SP_UNION_SCORE score;
        score.i32Rank = 1;
        // Ten points a kill, the same measure that ChangeSection compares with the table before it
        // opens a section.
        score.i32Score = static_cast<uint32_t>(10 * kills);
        score._i32MyFloor = visit.Section;
        return session.Send(score);
    }
    default: return;
    }
}
void TellBeginning(GameServer& server, Session& session) {
    if (session.Playing->Self->Dungeon.Place) Tell(server, session, Moment::Begins);
}
const Greeting greeting(TellBeginning);

void CountFloor(Hero& hero); // of the tower

// The last places that were won, by the way in. Rewards are handed over at the end of a visit and only told afterwards,
// but those of a party dungeon wait until they are asked for.
struct Won {
    // By the first part of the key, so there is one win for each way in. A second party win before
    // the reward was asked for replaces the first.
    std::map<int, std::array<int, 3>> Keys;
};

// What a player has reached against the dummies. Its rewards are fetched one by one; each has its bit.
struct DamageScore {
    int64_t Best = 0, Total = 0;
    // Bits by the position of a row in the list that RewardsFor returns for its kind. Inserting or
    // moving rows of a kind shifts these positions, and rewards already fetched would be taken for
    // others.
    int OwnFetched = 0, ServerFetched = 0;
};
constexpr int64_t DamageOfOthers = 80'000; // they are invented
enum class DamageReward { Result = 0, Own = 2, Server = 3 };

// The rows of one kind, for characters of this server.
List<const Table::Row*> RewardsFor(const GameServer& server, DamageReward kind) {
    constexpr int Boosting = 1, Kind = 3; // columns
    List<const Table::Row*> rewards;
    // Keeps the order of the table, on which the bits in DamageScore rest. The list holds pointers
    // to the rows and no copies, so it must not outlive the table.
    for (const Table::Row& row : server.world.ClientTable("DPSDungeonRewardInfo").Rows())
        if (row.Int(Boosting) == 0 && row.Int(Kind) == static_cast<int>(kind)) rewards.Add(&row);
    return rewards;
}
void HandDamageReward(GameServer& server, Player& player, const Table::Row& row) {
    constexpr int FirstItem = 8;
    // Groups of three columns start at 8: item and count stand in 8 and 9, then in 11 and 12, and
    // so on. An empty item is passed over, and the loop ends where a row has no count column any
    // more.
    for (int column = FirstItem; row.Has(column + 1); column += 3)
        if (row.Int(column) != 0)
            HandItem(player, server.world.Items.at(row.Int(column)), row.Int(column + 1), server.accounts.NextItem());
}

// Ends the fight but not the stay: the player remains on the map until the exit time is up or he
// leaves. StepPlaces calls it only while IsOver is false, so rewards are paid once. The result is
// set first and told last, because Tell reads both the result and the time that is set in between.
void EndVisit(GameServer& server, Session& session, bool isWon) {
    Player& player = *session.Playing;
    Visit& visit = player.Self->Dungeon;
    visit.IsOver = true;
    visit.IsWon = isWon;
    if (isWon) CountFloor(*player.Self);
    const bool isTopFloor = visit.Place->Type == Type::Infinity &&
                            !server.world.Dungeons.contains({visit.Key[0], visit.Key[1], visit.Floor() + 1});
    // Has to follow CountFloor, which moves the hero's next floor beyond the last one; only then
    // does TellTower report the tower as finished.
    if (isWon && isTopFloor) TellTower(server, session, {}); // so that no next one is offered
    // Not tied to isWon: a visit against the dummies that runs out of time ends as not won, and
    // still counts its damage and brings its rewards.
    if (visit.Place->Type == Type::DPS) {
        DamageScore& score = player.Self->Of<DamageScore>();
        score.Best = std::max<int64_t>(score.Best, visit.Damage);
        score.Total += visit.Damage;
        for (const Table::Row* row : RewardsFor(server, DamageReward::Result)) HandDamageReward(server, player, *row);
    }
    if (isWon) GiveExp(player, ExpOf(server, visit), server.world);
    const bool isPaid = isWon && visit.Place->Type != Type::Party; // a party's tickets decide how much it is
    // In place of paying, the key is kept. RewardParty finds the dungeon by it later, when the
    // player has said how many sets he wants.
    if (isWon && !isPaid) player.Self->Of<Won>().Keys[visit.Key[0]] = visit.Key;
    for (const Choice& reward : visit.Place->Rewards)
        if (isPaid) HandItem(player, server.world.Items.at(reward.Item), reward.Count, server.accounts.NextItem());
    constexpr int ForTheSecond = 3101; // who has done the second most against the boss; see TellWhoHelped
    if (isWon && visit.Place->Type == Type::Cooper)
        HandItem(player, server.world.Items.at(ForTheSecond), 1, server.accounts.NextItem());
    if (isWon && visit.Place->Type == Type::MunpaRaid) WinRaid(server, session);
    const bool staysOn = isWon && visit.Place->Type == Type::Infinity; // the next floor can wait
    // A won floor of the tower keeps the end of time it had, and StepPlaces lets the player out
    // when that is reached. Elsewhere the exit countdown replaces what was left of the visit.
    if (visit.Place->ExitSeconds > 0 && !staysOn) server.EndVisitIn(*player.Self, visit.Place->ExitSeconds);
    Tell(server, session, Moment::IsOver);
}
} // namespace Places

// Changes nothing, it only finds the first reason against it, in the order of the tests. A null
// place counts as a failure, so callers can hand over what Find returned and may use the pointer
// after SUCCESS.
int GameServer::ReasonNotToEnter(const Session& session, const DungeonKind* place) const {
    const Hero& hero = *session.Playing->Self;
    if (!place || !session.Playing->IsAlive()) return ENUM_ALL_ERROR_FAILED;
    constexpr int64_t Sooner = 3000; // for clients, which count whole seconds and round each time
    // A running visit keeps its player from entering another, unless it is nearly over: with 2.9
    // seconds left he may go on, with 3 he may not.
    if (hero.Dungeon.Place && !hero.Dungeon.IsOver && hero.Dungeon.EndsAt - now >= Sooner)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    if (hero.Level < place->Level) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    // Entries 0 means that there is no such limit, and EntriesLeft would answer 0 for it.
    if (place->Entries != 0 && Places::EntriesLeft(*session.Playing->Self, *place) == 0)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    return hero.Money < place->Price ? ENUM_ALL_ERROR_DUNGEON_ERROR_COST : SUCCESS;
}

// Takes the entry and the price without asking whether they are there; ReasonNotToEnter must have
// agreed before. The place has to live as long as the visit, which keeps a pointer to it.
void GameServer::EnterPlace(Session& session, const DungeonKind& place) {
    Hero& hero = *session.Playing->Self;
    ++hero.Of<Places::Entries>().Used[place.Type];
    if (place.Price > 0) GiveMoney(*session.Playing, -place.Price, 0);
    if (hero.HomeMap == 0) { // otherwise it goes from one floor to the next
        // Remembered only on the way in from outside. In the tower the next floor is entered from
        // within, and the way home must still lead to where the climb began.
        hero.HomeMap = hero.Map;
        hero.HomeAt = hero.At;
    }
    // A whole new visit, so that kills, damage, cards and the result of the floor before don't
    // carry over.
    hero.Dungeon = {.Place = &place, .Key = place.Key};
    if (place.Type == Enum_DungeonType::Infinity)
        CountMission(*session.Playing, world, enum_Achievement_Goal::Try_TrainingCave);
    // Must be set before MoveInPlace, whose first messages already tell the time that is left.
    EndVisitIn(hero, place.Seconds);
    MoveInPlace(session, world.Maps.at(place.Map).Start);
    // The ranking is that of a day, so a second visit goes on from the kills of the first.
    if (place.Type == Enum_DungeonType::Lawnessless) hero.Dungeon.Kills = hero.Of<Places::LawlessToday>().Kills;
}

// Brings the player to a spot on the map of his visit without ending it. EnterPlace uses it for
// the way in, ReviveInParty for the way back to the entrance. Tell comes first because it still
// needs the visit that is taken out below.
void GameServer::MoveInPlace(Session& session, Spot to) {
    Places::Tell(*this, session, Places::Moment::Enters);
    Hero& hero = *session.Playing->Self;
    // Taken out for the time of loading and put back afterwards, together with the way home.
    // Without this the visit would end with the change of the map, and its kills and remaining
    // time would be lost.
    const Visit visit = std::exchange(hero.Dungeon, {}); // other ways to a map end it
    const int home = hero.HomeMap;
    LoadMap(session, visit.Place->Map, to);
    hero.Dungeon = visit;
    hero.HomeMap = home;
}

void GameServer::LeavePlace(Session& session) {
    Hero& hero = *session.Playing->Self;
    const Visit& visit = hero.Dungeon;
    if (!visit.Place) return Refuse(session, ENUM_ALL_ERROR_FAILED);
    // Before the map changes, as the time spent is worked out from the visit that loading ends.
    Places::CountTime(*this, session);
    // However these are left, the client then asks for the reward, or hears that there is none.
    if (visit.Place->Type == Enum_DungeonType::Party) session.Send(SP_PARTY_DUNGEON_OUT());
    if (visit.Place->Type == Enum_DungeonType::Daily) {
        // The items of a daily dungeon were already handed over in EndVisit. The key is kept just
        // so that RewardDaily can show them.
        if (visit.IsWon) hero.Of<Places::Won>().Keys[visit.Key[0]] = visit.Key;
        session.Send(SP_DAILY_DUNGEON_OUT());
    }
    LoadMap(session, hero.HomeMap, hero.HomeAt);
}

// 0 seconds stand for no end at all and are stored as the largest number, which the clock doesn't
// reach. Times are in milliseconds, and the factor is 64 bits wide so that long visits don't
// overflow.
void GameServer::EndVisitIn(Hero& hero, int seconds) const {
    hero.Dungeon.EndsAt = seconds == 0 ? std::numeric_limits<int64_t>::max() : now + seconds * int64_t{1000};
}
// Whole seconds, rounded down: 2999 milliseconds are 2. The answer 0 means either that the time is
// up or that there is no limit, so whoever needs to know which has to look at EndsAt.
int GameServer::SecondsLeft(const Hero& hero) const {
    return hero.Dungeon.EndsAt == std::numeric_limits<int64_t>::max()
               ? 0
               : static_cast<int>(std::max<int64_t>(0, hero.Dungeon.EndsAt - now) / 1000);
}

// A party wins together.
static void CountKills(const GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    // Kills gather in Fresh until the next step, and are emptied here so that they count once.
    const int kills = std::exchange(visit.Fresh, 0);
    visit.Kills += kills;
    if (kills == 0 || visit.Place->Type != Enum_DungeonType::Party) return;
    for (Session* other : Companions(server, session)) {
        Visit& beside = other->Playing->Self->Dungeon;
        // Only companions in the very same place share the kills, with the same number and
        // difficulty. A member who stayed outside has another place or none.
        if (other == &session || beside.Place != visit.Place) continue;
        beside.Kills += kills;
        beside.BossFell |= visit.BossFell;
        // Wakes the companion's own turn in StepPlaces, which then tells him the count and ends
        // his visit if the kills are complete.
        beside.HasNews = true;
    }
}

// The last one that counts is the boss, where there is one. It comes to whoever has slain the others.
static void WaitForBoss(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    const int needed = visit.Place->Kills;
    const List<Place>& there = server.world.Maps.at(visit.Place->Map).Places;
    const auto isBoss = [&](const Place& each) { return server.world.Npcs.at(each.Npc).IsBoss; };
    if (needed == 0 || std::none_of(there.begin(), there.end(), isBoss)) return;
    // Other kills can't win the place: with 20 needed, 35 slain still count as 19 until the boss
    // falls. If it falls early, the count jumps to 20 and the visit is won.
    visit.Kills = visit.BossFell ? needed : std::min(visit.Kills, needed - 1);
    // Asked only after news, not in each step. This is why the function has to run before
    // StepPlaces clears HasNews.
    if (visit.HasNews && visit.Kills == needed - 1) server.FieldOf(session).CallBoss(*session.Playing);
}

// Takes each visit through one step in a fixed order: kills are gathered, the boss holds the count
// back, then the visit is won or told, and at last the time is checked. A win sets a new end of
// time where the place has ExitSeconds, so the check below leaves the player inside for the
// countdown.
void GameServer::StepPlaces() {
    for (const auto& session : sessions) {
        if (session->At != Stage::Playing || !session->Playing->Self->Dungeon.Place) continue;
        Visit& visit = session->Playing->Self->Dungeon;
        const DungeonKind& place = *visit.Place;
        CountKills(*this, *session);
        WaitForBoss(*this, *session);
        if (std::exchange(visit.HasNews, false) && !visit.IsOver) {
            if (place.Kills > 0 && visit.Kills >= place.Kills)
                Places::EndVisit(*this, *session, true);
            else
                Places::Tell(*this, *session, Places::Moment::GoesOn);
        }
        if (visit.EndsAt > now) continue;
        // Running out of time happens twice in a place with ExitSeconds: the first time the visit
        // is lost and the countdown starts, the second time the player is taken out. Without
        // ExitSeconds he leaves at once.
        if (!visit.IsOver && place.ExitSeconds > 0)
            Places::EndVisit(*this, *session, false);
        else
            LeavePlace(*session);
    }
}

// --- The ways in and out

namespace Places {
// The first part of the key of a dungeon; the number and the floor follow. The values have to
// agree with the keys in world.Dungeons, or Find returns null and the entry is refused.
enum Way {
    Window = 0,
    Daily = 1,
    Party = 2,
    Tower = 3,
    ClanRaid = 6,
    BossRaid = 8,
    ClanDungeon = 11,
    Yard = 12,
    War = 14
};

const DungeonKind* Find(const GameServer& server, Way way, int number, int floor) {
    const auto found = server.world.Dungeons.find({way, number, floor});
    return found == server.world.Dungeons.end() ? nullptr : &found->second;
}
// Answers with the reason against it, or lets the player in.
template <auto Result, typename Answer>
bool Enter(GameServer& server, Session& session, const DungeonKind* place, Answer answer) {
    // Result points to the field of the answer that takes the reason, as the messages name it
    // differently. The answer goes out before EnterPlace sends anything about the new map. Further
    // work of a caller, such as another end of time, belongs after a true.
    answer.*Result = server.ReasonNotToEnter(session, place);
    session.Send(answer);
    if (answer.*Result != SUCCESS) return false;
    server.EnterPlace(session, *place);
    return true;
}
template <typename Answer>
void Leave(GameServer& server, Session& session, const Answer& answer) {
    // Answers first, so that the client hears of its request before the map changes. LeavePlace
    // adds a refusal of its own if there is no visit.
    session.Send(answer);
    server.LeavePlace(session);
}

// Time that was bought with incense, in seconds by dungeon; the war of the clans has number 0.
struct Charged {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<int, int> Seconds{{1, 1200}}; // a gift
};
// Those of the window without a number of entries can be visited for so long a day.
bool HasTime(const DungeonKind& place) {
    // For these, Seconds is the time of a whole day and not of one visit. Places with entries have
    // their limit in the number of visits, and get the full time in each.
    return place.Key[0] == Window && place.Seconds > 0 && place.Entries == 0;
}
struct Spent {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<int, int> Seconds; // by dungeon
};
struct TimeLeft {
    int Basic = 0, Charged = 0; // seconds; the basic time is used up first
    int All() const { return Basic + Charged; }
};
// Splits what is left. With 3600 basic and 1200 charged seconds, 600 spent leave 3000 and 1200;
// 4000 spent leave 0 and 800, since the charged part can't be more than the whole rest.
TimeLeft TimeLeftIn(Hero& hero, const DungeonKind& place) {
    const int charged = hero.Of<Charged>().Seconds[place.Key[1]];
    const int spent = HasTime(place) ? hero.Of<Spent>().Seconds[place.Key[1]] : 0;
    const int all = std::max(place.Seconds + charged - spent, 0);
    return {std::max(place.Seconds - spent, 0), std::min(charged, all)};
}
// Works out the spent time from the end of the visit and replaces the old value, so calling it
// each second and again on leaving does no harm. With 4800 seconds a day and 4000 left, 800 are
// spent, earlier visits of the day included. This holds because EnterDungeon starts a visit with
// exactly the rest of the day.
void CountTime(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Visit& visit = hero.Dungeon;
    if (!visit.Place || !HasTime(*visit.Place)) return;
    const int most = visit.Place->Seconds + hero.Of<Charged>().Seconds[visit.Number()];
    hero.Of<Spent>().Seconds[visit.Number()] = std::max(most - server.SecondsLeft(hero), 0);
}
const EachSecond spending(CountTime);

// What the client's table says against it: some are only for beginners.
int ReasonAgainst(const GameServer& server, Hero& hero, const DungeonKind& place) {
    constexpr int Number = 0, Floor = 1, HighestLevel = 8; // columns
    for (const Table::Row& row : server.world.ClientTable("SpecialDungeonInfo").Rows()) {
        const bool isMeant = row.Int(Number) == place.Key[1] && row.Int(Floor) == place.Key[2];
        // A highest level of 0 means that the row sets no limit.
        if (isMeant && row.Int(HighestLevel) != 0 && hero.Level > row.Int(HighestLevel))
            return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    }
    return HasTime(place) && TimeLeftIn(hero, place).All() == 0 ? ENUM_ALL_ERROR_DUNGEON_ERROR_TIME : SUCCESS;
}
void EnterDungeon(GameServer& server, Session& session, const CP_Dungeon_Start& request) {
    const DungeonKind* place = Find(server, Window, request.iDungeonID, request.iDungeonFloor);
    Hero& hero = *session.Playing->Self;
    const TimeLeft time = place ? TimeLeftIn(hero, *place) : TimeLeft();
    SP_Dungeon_Start answer;
    answer.uRemainSec = static_cast<uint32_t>(time.Basic);
    answer.uRemainSecAdd = static_cast<uint32_t>(time.Charged);
    // An unknown dungeon passes here on purpose: Enter then gets the null place and answers with
    // the failure.
    answer.iResult = place ? ReasonAgainst(server, hero, *place) : SUCCESS;
    if (answer.iResult != SUCCESS) return session.Send(answer);
    // EnterPlace has given the full time of the place. Here it is replaced by what the day still
    // holds, worked out before the entry. Places without a time limit keep their endless visit.
    if (Enter<&SP_Dungeon_Start::iResult>(server, session, place, answer) && place->Seconds > 0)
        server.EndVisitIn(hero, time.All());
}
void ListDungeons(GameServer& server, Session& session, const CP_Dungeon_Info&) {
    Hero& hero = *session.Playing->Self;
    if (!hero.Dungeon.Place) hero.BeginDay(Days::OfPlayers(server.Clock())); // a visit counts for the day it began on
    SP_Dungeon_Info answer;
    int place = 0, last = 0;
    for (const auto& [key, dungeon] : server.world.Dungeons) {
        // Floors of one dungeon share a line, so only the first of each number is taken. This
        // rests on the floors of a number standing next to each other in the list. The last test
        // keeps the loop within the answer.
        if (key[0] != Window || std::exchange(last, key[1]) == key[1] || !answer.stDungeonTimeInfo.Has(place)) continue;
        if (dungeon.Type == Type::DPS) answer._i32DPSDungeonRemainCount = EntriesLeft(hero, dungeon);
        if (dungeon.Type == Type::Ranking) {
            const int left = EntriesLeft(hero, dungeon);
            // Entries from incense are used up last. With 3 left, 2 of them from incense, the
            // panel shows 1 and 2; with 1 left it shows 0 and 1.
            answer._i32WaveDungeonExtraCount = std::min(left, hero.Of<Entries>().MoreWaves);
            answer._i32WaveDungeonRemainCount = left - answer._i32WaveDungeonExtraCount;
        }
        const TimeLeft time = TimeLeftIn(hero, dungeon);
        answer.stDungeonTimeInfo[place++] = {key[1], static_cast<uint32_t>(time.Basic),
                                             static_cast<uint32_t>(time.Charged)};
    }
    // The server's share counts the invented damage as well: 420,000 of the player's own and
    // 80,000 of the others are 10 percent of the goal. It stops at 100.
    constexpr int64_t GoalOfAll = 5'000'000;
    const DamageScore& score = hero.Of<DamageScore>();
    answer._i64DpsDungeonHighScore = score.Best;
    answer._i64DpsDungeonMyTotalScore = score.Total;
    answer._i64DpsDungeonServerTotalScore = score.Total + DamageOfOthers;
    answer._i32DpsDungeonServerScorePercent =
        static_cast<int>(std::min<int64_t>((score.Total + DamageOfOthers) * 100 / GoalOfAll, 100));
    answer._i32DpsDungeonPersonalReward = score.OwnFetched;
    answer._i32DpsDungeonServerReward = score.ServerFetched;
    answer._i32CastleRank = Castles::HoldsCastle(server, hero); // the first goes under the castle
    // Four bits a floor, starting with floor 1 in the lowest ones. 3 paid waves on floor 1 and 5
    // on floor 2 give 3 + 5 * 16 = 83. More than 15 waves on a floor would run into the bits of
    // the next.
    for (const auto& [floor, waves] : WavesOf(server, hero).Paid)
        answer._i32WaveDungeonRewardProgress |= waves << 4 * (floor - 1);
    session.Send(answer);
}
// The minimap offers it wherever nobody can walk out, also where a siege or a quest has led.
void LeaveDungeon(GameServer& server, Session& session, const CP_Dungeon_Out&) {
    const Hero& hero = *session.Playing->Self;
    const MapKind& map = server.world.Maps.at(hero.Map);
    // The order matters: a battle has its own way out, then comes an ordinary visit. A map with
    // exits but no visit also goes to LeavePlace, which refuses it. What remains is the castle,
    // and maps that are left for the start of their revival map.
    if (Castles::IsInBattle(hero)) return Castles::LeaveBattle(server, session);
    if (hero.Dungeon.Place || !map.Exits.Empty()) return server.LeavePlace(session);
    if (hero.Map == CastleMap) return LeaveCastle(server, session);
    server.LoadMap(session, map.RevivalMap, server.world.Maps.at(map.RevivalMap).Start);
}

// Each once a day.
struct DailyVisits {
    static constexpr Lasts Kept = Lasts::Today;
    std::set<int> Dungeons;
};
void EnterDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_START& request) {
    Hero& hero = *session.Playing->Self;
    SP_DAILY_DUNGEON_START answer;
    // Stands for the early answer only; Enter overwrites it with its own result.
    answer.Result = ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    if (hero.Of<DailyVisits>().Dungeons.contains(request.i32DailyDungeonIndex)) return session.Send(answer);
    const DungeonKind* place = Find(server, Daily, request.i32DailyDungeonIndex, request.i32DailyDungeonFloor);
    // Noted after the entry succeeded, so a refusal doesn't cost the day's visit. The floor isn't
    // part of it: one floor of each dungeon can be visited a day.
    if (Enter<&SP_DAILY_DUNGEON_START::Result>(server, session, place, answer))
        hero.Of<DailyVisits>().Dungeons.insert(request.i32DailyDungeonIndex);
}
void ListDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_INFO&) {
    SP_DAILY_DUNGEON_INFO answer;
    int place = 0;
    // Floor 1 stands for the dungeon, so that each number is listed once. The count is 1 while
    // today's visit is open and 0 afterwards.
    for (const auto& [key, dungeon] : server.world.Dungeons)
        if (key[0] == Daily && key[2] == 1 && place < answer.i32Index.Count()) {
            answer.i32Index[place] = key[1];
            answer.i32Count[place++] = !session.Playing->Self->Of<DailyVisits>().Dungeons.contains(key[1]);
        }
    session.Send(answer);
}

const DungeonKind* LastWon(const GameServer& server, Session& session, Way way) { // null without one
    const auto& won = session.Playing->Self->Of<Won>().Keys;
    const auto last = won.find(way);
    return last == won.end() ? nullptr : Find(server, way, last->second[1], last->second[2]);
}
void TellReward(const DungeonKind* place, auto& items, auto& counts, int& result) {
    // The result is written only on failure; otherwise the answer keeps what it came with. Rewards
    // beyond the room in the message are not shown.
    if (!place) result = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; place && i < std::min<int>(place->Rewards.Count(), static_cast<int>(items.Count())); i++) {
        items[i] = place->Rewards[i].Item;
        counts[i] = place->Rewards[i].Count;
    }
}
void LeaveDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_OUT&) {
    server.LeavePlace(session);
}
void RewardDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_REWARD&) {
    SP_DAILY_DUNGEON_REWARD answer;
    TellReward(LastWon(server, session, Daily), answer.i32ItemIndex, answer.i32Itemcount, answer.i32Result);
    // Forgotten once told, so a second request hears of a failure. Nothing is handed over here, as
    // EndVisit has done that.
    session.Playing->Self->Of<Won>().Keys.erase(Daily);
    session.Send(answer);
}

constexpr int PartyTicket = 3408;
int TicketsFor(const GameServer& server, int number, int difficulty) {
    constexpr int Tickets = 6, Difficulty = 9; // columns
    for (const Table::Row& row : server.world.ClientTable("PartyDungeonInfo").Rows())
        if (row.Int(0) == number && row.Int(Difficulty) == difficulty) return row.Int(Tickets);
    return 0;
}
// The tickets are taken with the reward, which they multiply.
int ReasonAgainstParty(const GameServer& server, Session& session, const DungeonKind* place) {
    // A null place gets its reason here, so the key can be read below. The tickets are only
    // counted now; RewardParty takes them after the win.
    if (const int reason = server.ReasonNotToEnter(session, place)) return reason;
    const bool hasTickets =
        CountFree(*session.Playing->Self, PartyTicket) >= TicketsFor(server, place->Key[1], place->Key[2]);
    return hasTickets ? SUCCESS : ENUM_ALL_ERROR_PARTY_DUNGEON_REWARD_TICKET;
}

// A party goes together: its leader asks the others and begins once they are ready.
struct Gathering {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // clients wait for ten seconds
    Passing<const DungeonKind*> Place;                       // none: nobody was asked
    // By the unique number and not by session, since a member can be gone before the leader
    // begins. False means that no consent has come, be it a refusal or no answer yet.
    std::map<uint32_t, bool> IsReady;                        // those who were asked
};
// A player without a party leads himself. Otherwise the first in the list is the leader.
bool IsLeading(const GameServer& server, Session& session) {
    const List<uint32_t> party = PartyOf(session);
    return party.Empty() || server.SessionOf(party[0]) == &session;
}
void EnterParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_SETTING& request) {
    const DungeonKind* place = Find(server, Party, request.i32PartyDungeonIndex, request.i32PartyDungeonDifficulty);
    SP_PARTY_DUNGEON_SETTING answer;
    answer.i32PartyDungeonIndex = request.i32PartyDungeonIndex;
    answer.i32PartyDungeonDifficulty = request.i32PartyDungeonDifficulty;
    answer.result = !IsLeading(server, session) ? int{ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER}
                                                : ReasonAgainstParty(server, session, place);
    // The members are listed also when the answer is a refusal. Those beyond the room in the
    // message are left out there, but are still asked below.
    const List<Session*> party = Companions(server, session);
    for (int i = 0; i < std::min(party.Count(), answer.sPartyDungeonMemberInfo.Count()); i++) {
        const Hero& hero = *party[i]->Playing->Self;
        PartyDungeonMemberInfo& member = answer.sPartyDungeonMemberInfo[i];
        member.dwCharunique = hero.Unique;
        member.charName = hero.Name;
        if (!hero.OwnClan) continue;
        member.munpaName = hero.OwnClan->Name;
        member.imunpaIconIDX = hero.OwnClan->Mark._i32SymbolIndex;
    }
    session.Send(answer);
    if (answer.result != SUCCESS) return;
    // Replaces an earlier plan, so consent given for another dungeon doesn't count for this one.
    Gathering& plan = session.Playing->Self->Of<Gathering>() = {.Place = place};
    SP_PARTY_DUNGEON_CONFIRM question;
    question.i32PartyDungeonIndex = request.i32PartyDungeonIndex;
    question.i32PartyDungeonDifficulty = request.i32PartyDungeonDifficulty;
    question.dwCharName = session.Playing->Self->Name;
    for (Session* other : party) {
        if (other == &session) continue;
        plan.IsReady[other->Playing->Self->Unique] = false;
        other->Send(question);
    }
    // Nobody else had to be asked, so a player alone goes in at once. With companions the leader
    // sends a start request, which StartParty handles.
    if (plan.IsReady.empty()) server.EnterPlace(session, *place);
}
void CallOff(GameServer& server, Session& session, const CP_PARTY_DUNGEON_CANCLE&) {
    if (!IsLeading(server, session)) return session.Send(SP_PARTY_DUNGEON_CANCLE());
    // Emptied before the others hear of it. An answer that still arrives later finds nobody asked
    // and is dropped in AnswerLeader.
    session.Playing->Self->Of<Gathering>() = {};
    for (Session* other : Companions(server, session)) other->Send(SP_PARTY_DUNGEON_CANCLE());
}
void AnswerLeader(GameServer& server, Session& session, const CP_PARTY_DUNGEON_CONFIRM_RESULT& request) {
    constexpr int Ready = 0, CantCome = 3;
    const uint32_t own = session.Playing->Self->Unique;
    SP_PARTY_DUNGEON_CONFIRM_RESULT answer;
    answer.i32Charunique = own;
    answer.result = request.result;
    session.Send(answer);
    const List<uint32_t> party = PartyOf(session);
    Session* leader = party.Empty() ? nullptr : server.SessionOf(party[0]);
    if (!leader || leader->At != Stage::Playing) return;
    Gathering& plan = leader->Playing->Self->Of<Gathering>();
    const auto asked = plan.IsReady.find(own);
    if (asked == plan.IsReady.end()) return;
    // Consent is checked against the member's own level, entries and tickets. If something is
    // missing, the leader gets a 3 in place of the consent, and the member stays not ready, which
    // keeps StartParty from beginning.
    const int reason = request.result == Ready ? ReasonAgainstParty(server, session, plan.Place) : SUCCESS;
    if (reason != SUCCESS) {
        server.Refuse(session, reason);
        answer.result = CantCome;
    }
    asked->second = answer.result == Ready;
    leader->Send(answer);
}
void StartParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_START&) {
    Gathering& plan = session.Playing->Self->Of<Gathering>();
    const DungeonKind* place = plan.Place;
    const List<Session*> party = Companions(server, session);
    // Looks only at those who are in the party now. Somebody who was asked and has left doesn't
    // hold the others up, and one who joined later was not asked and isn't waited for.
    const bool isWaiting = std::ranges::any_of(party, [&](const Session* other) {
        const auto asked = plan.IsReady.find(other->Playing->Self->Unique);
        return asked != plan.IsReady.end() && !asked->second;
    });
    SP_PARTY_DUNGEON_START answer;
    answer.result =
        !place || isWaiting ? int{ENUM_ALL_ERROR_PARTY_DUNGEON_STATE} : ReasonAgainstParty(server, session, place);
    session.Send(answer);
    if (answer.result != SUCCESS) return;
    // The plan is cleared before anybody enters, so a second start request finds no place and is
    // refused. The list of those asked is kept for the loop below.
    const auto asked = std::exchange(plan, {}).IsReady;
    server.EnterPlace(session, *place);
    for (const auto& [member, isReady] : asked) {
        Session* other = server.SessionOf(member);
        if (!other) continue;
        // Checked once more, as levels of readiness can change between consent and start: tickets
        // may be spent, or the member may have died. The leader is already inside by then, and
        // goes on without him.
        if (party.Contains(other) && ReasonAgainstParty(server, *other, place) == SUCCESS)
            server.EnterPlace(*other, *place);
        else
            other->Send(SP_PARTY_DUNGEON_CANCLE()); // otherwise it would wait for ever, and go nowhere else
    }
}
// Who has fallen there goes on from the entrance.
void ReviveInParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_RESSURCETION&) {
    Hero& hero = *session.Playing->Self;
    session.Send(SP_PARTY_DUNGEON_RESSURCETION());
    if (session.Playing->IsAlive() || !hero.Dungeon.Place) return;
    // Full health, then back to the start of the map through MoveInPlace, which keeps the kills
    // and the time of the visit.
    hero.Hp = hero.Stats(server.world).MaxHp;
    session.Send(SP_Resurrection());
    server.MoveInPlace(session, server.world.Maps.at(hero.Map).Start);
}
// The client asks as soon as the boss is down: there is a moment left to pick things up.
void LeaveParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_OUT&) {
    constexpr int SecondsToLeave = 5;
    Hero& hero = *session.Playing->Self;
    // The first request after a win shortens the rest to five seconds, and StepPlaces takes the
    // player out when they are over. A second request meanwhile finds no more than five left and
    // leaves at once.
    const bool hasTime = hero.Dungeon.Place && hero.Dungeon.IsWon && server.SecondsLeft(hero) > SecondsToLeave;
    if (!hasTime || !session.Playing->IsAlive()) return server.LeavePlace(session);
    session.Send(SP_PARTY_DUNGEON_CLEAR());
    server.EndVisitIn(hero, SecondsToLeave);
}
void RewardParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_REWARD& request) {
    const DungeonKind* won = request.i32Count > 0 ? LastWon(server, session, Party) : nullptr; // 0 after a defeat
    // At least 1, as it divides the limit below; a dungeon without a row would give 0.
    const int tickets = won ? std::max(TicketsFor(server, won->Key[1], won->Key[2]), 1) : 1;
    const int most = server.world.Define("PartyDungeon_Ticket_ResultCount") / tickets;
    // How often the reward is multiplied. With a limit of 6 and 2 tickets a set, 3 sets are the
    // most: a request for 5 gives 3 and costs 6 tickets.
    const int sets = std::clamp<int>(request.i32Count, 1, std::max(most, 1));
    SP_PARTY_DUNGEON_REWARD answer;
    if (won && !server.Spend(session, PartyTicket, sets * tickets)) {
        answer.i32Result = ENUM_ALL_ERROR_PARTY_DUNGEON_REWARD_TICKET;
        return session.Send(answer); // the reward waits
    }
    // Only after the tickets were taken. If Spend fails, the win stays stored and can be asked for
    // again.
    if (won) session.Playing->Self->Of<Won>().Keys.erase(Party);
    TellReward(won, answer.i32RewardIndex, answer.i32RewardCount, answer.i32Result);
    for (int i = 0; i < answer.i32RewardIndex.Count() && answer.i32RewardIndex[i] != 0; i++) {
        // Multiplied in the answer itself, so that what is shown is also what is handed over. The
        // list ends at the first empty item.
        answer.i32RewardCount[i] = answer.i32RewardCount[i] * sets;
        HandItem(*session.Playing, server.world.Items.at(answer.i32RewardIndex[i]), answer.i32RewardCount[i],
                 server.accounts.NextItem());
    }
    session.Send(answer);
}

// Whoever was gone before he could ask gets the smallest reward when he comes back with the tickets for it.
struct Unasked {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // each sign-in tells anew
    int Seconds = 0;                                         // until then; 0 nothing waits
};
const OwnPart comingBack([](Hero& hero, const World&, SP_MyCharacterInfo_New&) {
    constexpr int UntilItIsSeen = 10; // quests open windows of their own at first
    // Nothing is planned while a visit goes on, since its end still gives the client the chance to
    // ask.
    hero.Of<Unasked>().Seconds = !hero.Dungeon.Place && hero.Of<Won>().Keys.contains(Party) ? UntilItIsSeen : 0;
});
const EachSecond lateReward([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    int& left = hero.Of<Unasked>().Seconds;
    // Passes exactly once, when the last second is counted down to 0; from then on the first test
    // stops it. If the player has asked in the meantime, LastWon returns null and nothing happens.
    if (left == 0 || --left > 0) return;
    const DungeonKind* won = LastWon(server, session, Party);
    CP_PARTY_DUNGEON_REWARD smallest;
    smallest.i32Count = 1;
    if (won && CountFree(hero, PartyTicket) >= TicketsFor(server, won->Key[1], won->Key[2]))
        RewardParty(server, session, smallest);
});

struct Climb {
    int Floor = 1; // the next one to win
};
void CountFloor(Hero& hero) {
    const Visit& visit = hero.Dungeon;
    // EndVisit calls this for each win, so other ways in are passed over. A win on floor 7 opens
    // floor 8, and repeating a lower floor doesn't close what was open.
    int& open = hero.Of<Climb>().Floor;
    if (visit.Key[0] == Tower) open = std::max(open, visit.Floor() + 1);
}
int ClimbsLeft(const GameServer& server, Hero& hero) {
    // Floor 1 can stand for the whole tower because entries are counted by type.
    const DungeonKind* first = Find(server, Tower, 1, 1);
    return first ? EntriesLeft(hero, *first) : 0;
}
// Null when the floors below it aren't won yet.
const DungeonKind* OpenFloor(const GameServer& server, Hero& hero, int floor) {
    // Also null for a floor that doesn't exist, such as the one above the top. ReasonNotToEnter
    // turns both into a failure.
    return floor <= hero.Of<Climb>().Floor ? Find(server, Tower, 1, floor) : nullptr;
}
void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&) {
    SP_INFINITYTOWER_INFO answer;
    const int next = session.Playing->Self->Of<Climb>().Floor;
    while (Find(server, Tower, 1, answer.i32MaxFloor + 1)) answer.i32MaxFloor++;
    // After the last of 30 floors the next one is 31: the tower counts as finished and the current
    // floor is shown as 30. The highest floor is found by counting up to the first gap in the
    // keys.
    answer.bMaxClear = next > answer.i32MaxFloor;
    answer.i32CurrentFloor = std::min(next, int{answer.i32MaxFloor});
    answer.i32EnterCount = ClimbsLeft(server, *session.Playing->Self);
    session.Send(answer);
}
void EnterTower(GameServer& server, Session& session, const CP_INFINITYTOWER_ENTER& request) {
    enum { Chosen, Out, Next, Again };
    Hero& hero = *session.Playing->Self;
    // Except for a chosen floor, the number comes from the visit: the next floor after a win, the
    // same one otherwise. CountFloor has opened the next one by then.
    const int floor =
        request.iType == Chosen ? int{request.i32SelectFloor} : hero.Dungeon.Floor() + (hero.Dungeon.IsWon ? 1 : 0);
    SP_INFINITYTOWER_ENTER answer;
    answer.iType = request.iType;
    if (request.iType == Out) return Leave(server, session, answer);
    Enter<&SP_INFINITYTOWER_ENTER::iResult>(server, session, OpenFloor(server, hero, floor), answer);
}
// A floor that was won once gives its smaller reward without a fight.
void SkipFloor(GameServer& server, Session& session, const CP_INFINITYTOWER_SKIP& request) {
    constexpr int Items = 5, Counts = 6, Exp = 11, Skipped = 635;
    Player& player = *session.Playing;
    const int left = ClimbsLeft(server, *player.Self);
    const int floor = request.i32SelectFloor, times = request.i32Count;
    const Table::Row* reward = nullptr;
    for (const Table::Row& row : server.world.ClientTable("TrainigCaveInfo").Rows())
        if (row.Int(0) == floor) reward = &row;
    SP_INFINITYTOWER_SKIP answer;
    // Won floors are those below the next one to win, so that one itself can't be skipped. The
    // number of times has to be at least 1 and within the entries left today.
    if (!reward || floor >= player.Self->Of<Climb>().Floor || times < 1 || times > left)
        answer.iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    // Taken from the same entries as real climbs, and all at once for the number of times.
    player.Self->Of<Entries>().Used[Type::Infinity] += times;
    SP_INFINITYTOWER_RESULT result;
    result.iType = Skipped;
    result.iFloor = floor;
    result.iRewardEXP = int64_t{reward->Int(Exp)} * times;
    // Two lists of equal length, parted by slashes. Items 101/0/102 with counts 5/0/1, skipped 3
    // times, give 15 of the first and 3 of the last. The 0 leaves its slot empty, and the others
    // keep theirs.
    const List<std::string> items = Split(reward->Text(Items), "/"), counts = Split(reward->Text(Counts), "/");
    for (int i = 0; i < items.Count() && result.iItemID.Has(i); i++) {
        const int item = std::stoi(items[i]), count = std::stoi(counts[i]) * times;
        if (item == 0) continue;
        result.iItemID[i] = item;
        result.iItemCount[i] = count;
        HandItem(player, server.world.Items.at(item), count, server.accounts.NextItem());
    }
    GiveExp(player, result.iRewardEXP, server.world);
    TellTower(server, session, {}); // fewer entries are left
    session.Send(result);
}

// The older window has the same tower as its training cave.
void TellCave(GameServer& server, Session& session, const CP_SURYUN_INFO&) {
    SP_SURYUN_INFO answer;
    // Floor and entries are those of the tower, so progress in one window shows in the other.
    answer.iCurrentFloor = session.Playing->Self->Of<Climb>().Floor;
    answer.iTryCount = ClimbsLeft(server, *session.Playing->Self);
    session.Send(answer);
}
void TryCave(GameServer& server, Session& session, const CP_SURYUN_TRY& request) {
    constexpr int Out = 2;
    SP_SURYUN_TRY answer;
    answer.iType = request.iType;
    answer.iFloor = request.iFloor;
    if (request.iType == Out) return Leave(server, session, answer);
    const DungeonKind* place = OpenFloor(server, *session.Playing->Self, request.iFloor);
    // Doesn't use Enter, because a refusal goes out as a general one and the answer needs the end
    // of the time. After this test the place isn't null.
    if (const int reason = server.ReasonNotToEnter(session, place)) return server.Refuse(session, reason);
    answer.iType = 1;
    answer.dwEndTimestamp = server.Clock() + static_cast<uint32_t>(place->Seconds);
    session.Send(answer);
    server.EnterPlace(session, *place);
}

void EnterBossRaid(GameServer& server, Session& session, const CP_ENTER_BOSS_RAID& request) {
    Enter<&SP_ENTER_BOSS_RAID::i32Result>(
        server, session, Find(server, BossRaid, request.i32BossIndex, request.i32Floor), SP_ENTER_BOSS_RAID());
}
void LeaveBossRaid(GameServer& server, Session& session, const CP_EXIT_BOSS_RAID&) {
    Leave(server, session, SP_EXIT_BOSS_RAID());
}
void TellBossRaids(GameServer& server, Session& session, const CP_BOSS_RAID_INFO&) {
    SP_BOSS_RAID_INFO answer;
    if (const DungeonKind* raid = Find(server, BossRaid, 1, 1)) { // all share them
        answer.i32RemainEnterCount = EntriesLeft(*session.Playing->Self, *raid);
        answer.i32DefaultEnterCount = raid->Entries;
    }
    session.Send(answer);
}

void EnterClanDungeon(GameServer& server, Session& session, const CP_MUNPA_RAID_DUNGEON_ENTER& request) {
    const auto& clan = session.Playing->Self->OwnClan;
    SP_MUNPA_RAID_DUNGEON_ENTER answer;
    answer._i3RaidIndex = request._i3RaidIndex;
    // The clan must have this dungeon among its own; a player without a clan, or one whose clan
    // lacks it, gets the same failure.
    if (clan && clan->Dungeons.contains(request._i3RaidIndex)) {
        Enter<&SP_MUNPA_RAID_DUNGEON_ENTER::_i32Result>(server, session,
                                                        Find(server, ClanDungeon, request._i3RaidIndex, 1), answer);
        return;
    }
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
// Ends the visit, although its messages are named after entering.
void LeaveCastleDungeon(GameServer& server, Session& session, const CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& request) {
    SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER answer;
    answer.i32Type = request.i32Type;
    Leave(server, session, answer);
}
void EnterYard(GameServer& server, Session& session, const CP_CASTLE_ENTER&) {
    Enter<&SP_CASTLE_ENTER::_i32Result>(server, session, Find(server, Yard, 1, 1), SP_CASTLE_ENTER());
}

std::pair<int, int> TimeInWar(const GameServer& server, Hero& hero) {
    // First the basic seconds, then the charged ones, which are kept under number 0. The war must
    // be among the dungeons, as the pointer is used without a test.
    return {Find(server, War, 1, 1)->Seconds, hero.Of<Charged>().Seconds[0]};
}
void EnterWar(GameServer& server, Session& session, const CP_WORLDBANGPA_ENTER&) {
    const DungeonKind* place = Find(server, War, 1, 1);
    if (const int reason = server.ReasonNotToEnter(session, place)) return server.Refuse(session, reason);
    Hero& hero = *session.Playing->Self;
    session.Send(SP_WORLDBANGPA_ENTER());
    server.EnterPlace(session, *place);
    // EnterPlace knows only the basic time, so the charged seconds are added after it. Tell
    // subtracts them again to show where the basic time ends.
    server.EndVisitIn(hero, place->Seconds + hero.Of<Charged>().Seconds[0]);
}
void LeaveWar(GameServer& server, Session& session, const CP_WORLDBANGPA_OUT&) {
    Leave(server, session, SP_WORLDBANGPA_OUT());
}

// --- What players do inside

void BeginDamage(GameServer& server, Session& session, const CP_DPS_DUNGEON_START&) {
    Hero& hero = *session.Playing->Self;
    SP_DPS_DUNGEON_START answer;
    answer._i32Result = hero.Dungeon.Place && hero.Dungeon.Place->Type == Type::DPS ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer._i32Result != SUCCESS) return;
    Visit& visit = hero.Dungeon;
    // The clock starts here and not on entering, and damage done before is dropped. HasBegun makes
    // this happen once a visit, so a repeated request can't win new time.
    if (!visit.IsOver && !std::exchange(visit.HasBegun, true)) { // who signs in again is asked again, and goes on
        visit.Damage = 0;
        server.EndVisitIn(hero, server.world.ClientTable("DPSDungeonInfo").Rows()[0].Int(7));
    }
    Tell(server, session, visit.IsOver ? Moment::IsOver : Moment::GoesOn);
}
// One of them, or all that the score has reached.
void RewardDamage(GameServer& server, Session& session, const CP_DPS_DUNGEON_REWARD& request) {
    constexpr int One = 1, Needed = 6; // a kind of requests, and a column
    DamageScore& score = session.Playing->Self->Of<DamageScore>();
    const auto kind = DamageReward{int{request._i32Type}};
    const bool isOwn = kind == DamageReward::Own;
    // For the server's rewards the invented damage is added, so they are reached 80,000 points
    // earlier than the player's total alone would.
    const int64_t reached = isOwn ? score.Total : score.Total + DamageOfOthers;
    int& fetched = isOwn ? score.OwnFetched : score.ServerFetched;
    SP_DPS_DUNGEON_REWARD answer;
    answer._i32Type = request._i32Type;
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    int bit = 1;
    for (const Table::Row* row : RewardsFor(server, kind)) {
        // Moves on for every row, also for those passed over below, so that a row keeps its bit
        // whatever was asked for. It has to stay ahead of the first continue.
        const int own = std::exchange(bit, bit << 1);
        const bool isMeant = request._i32ReceiveType != One || row->Int(0) == request._i32Index;
        const bool isForResult = kind == DamageReward::Result; // handed over with it
        if (!isMeant || isForResult || reached < row->Int(Needed)) continue;
        if ((fetched & own) != 0) {
            // A success outweighs this. If two rows are reached and the first was fetched before,
            // it sets the error, then the second is handed over and turns the answer into SUCCESS;
            // the bits go from 1 to 3.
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
void TakeCard(GameServer& server, Session& session, const CP_WAVE_DUNGEON_CARD_SELECT& request) {
    Visit& visit = session.Playing->Self->Dungeon;
    // The entry into the map comes last, so nothing is stored unless the other tests pass. It
    // fails if the wave already has a card: the first choice stands.
    const bool isOffered = visit.Place && visit.Place->Type == Type::Ranking &&
                           request._i32Index >= 1 && request._i32Index <= OfferedCards &&
                           visit.Cards.try_emplace(Waves::Current(visit), request._i32Index).second;
    SP_WAVE_DUNGEON_CARD_SELECT answer;
    answer._i32Index = request._i32Index;
    answer._i32Result = isOffered;
    session.Send(answer);
    if (isOffered) SendStats(*session.Playing, server.world);
}
void ChangeSection(GameServer& server, Session& session, const CP_UNION_DUNGEON_MOVE_FLOOR& request) {
    constexpr int ScoreIsTooLow = 1313;
    Visit& visit = session.Playing->Self->Dungeon;
    int needed = 0; // what opens the way there; everybody begins in section 0
    for (const Table::Row& row : server.world.ClientTable("ForsakenLandInfo").Rows())
        if (row.Int(2) == request.i32MoveFloor && request.i32MoveFloor > 0) needed = row.Int(3);
    SP_UNION_DUNGEON_MOVE_FLOOR answer;
    // Points as in Tell, ten a kill: a section that needs 200 opens after 20 kills.
    answer.i32Reuslt = 10 * visit.Kills < needed ? ScoreIsTooLow : SUCCESS;
    if (answer.i32Reuslt == SUCCESS) visit.Section = request.i32MoveFloor;
    // After a refusal this is the section where the player still is, so the client can fall back
    // to it.
    answer.i32Floor = visit.Section;
    session.Send(answer);
}

// The handlers read session.Playing without a test, which rests on the stage given here. A new
// handler has to be added to this list.
const Answers<EnterDungeon, ListDungeons, LeaveDungeon, EnterDaily, ListDaily, LeaveDaily, RewardDaily, EnterParty,
              CallOff, AnswerLeader, StartParty, TellLawless, ReviveInParty, LeaveParty, RewardParty, TellTower,
              EnterTower, SkipFloor, TellCave, TryCave, EnterBossRaid, LeaveBossRaid, TellBossRaids, EnterClanDungeon,
              LeaveCastleDungeon, EnterYard, EnterWar, LeaveWar, BeginDamage, RewardDamage, TakeCard, ChangeSection>
    places(Stage::Playing);
} // namespace Places

void GameServer::ChargeDungeons(Session& session, OwnedItem& item, int count) {
    constexpr int ChargedTime = 325, ChargeItem = 16, Hour = 3600;
    Hero& hero = *session.Playing->Self;
    // Copied first, because the item may be removed below and must not be read after that. Its
    // record for the answer is likewise made after the count went down and before the removal.
    const int index = item.Index;
    item.Count -= count;
    SP_ItemUse answer;
    answer.itemInfo = item.Record();
    if (item.Count == 0) hero.Remove(item.Unique);
    session.Send(answer);
    std::map<int, int>& charged = hero.Of<Places::Charged>().Seconds;
    const int way = hero.Dungeon.Place ? hero.Dungeon.Key[0] : -1;
    bool lastsLonger = way == Places::War; // the visit under way
    // Each incense also lengthens the war, whichever dungeon it is meant for.
    charged[0] += Hour * count;
    int last = 0;
    for (const Table::Row& row : world.ClientTable("SpecialDungeonInfo").Rows()) {
        // A dungeon has a row for each floor, and would be charged several times without the
        // comparison with the last number. It needs the rows of one dungeon next to each other.
        if (row.Int(ChargeItem) != index || std::exchange(last, row.Int(0)) == row.Int(0)) continue;
        const DungeonKind& dungeon = *Places::Find(*this, Places::Window, row.Int(0), row.Int(1));
        if (dungeon.Type == Enum_DungeonType::Ranking) {
            hero.Of<Places::Entries>().MoreWaves += count; // it has entries in place of a time
            Places::ListDungeons(*this, session, {});
            continue;
        }
        charged[row.Int(0)] += Hour * count;
        SP_Dungeon_Proc news;
        news.iResult = ChargedTime;
        news.iDungeonID = row.Int(0);
        news.uVar = static_cast<uint32_t>(Places::TimeLeftIn(hero, dungeon).All());
        session.Send(news);
        // Charging counts for the visit under way only if it is in this very dungeon, as numbers
        // of other ways in can be the same.
        lastsLonger |= way == Places::Window && hero.Dungeon.Number() == news.iDungeonID;
    }
    // The first test also covers a player without a visit, who has no place to read. An endless
    // visit stays as it is: its end is the largest number and would overflow.
    if (!lastsLonger || hero.Dungeon.Place->Seconds == 0) return;
    // Grows by as much as the charged seconds did. CountTime compares the two, so raising only one
    // of them would change the time already spent.
    hero.Dungeon.EndsAt += int64_t{1000} * Hour * count;
    if (way == Places::Window) { // other dungeons have the same map, and the client takes the last news of it
        SP_Dungeon_Proc news;
        news.iResult = ChargedTime;
        news.iDungeonID = hero.Dungeon.Number();
        news.uVar = static_cast<uint32_t>(SecondsLeft(hero));
        session.Send(news);
    }
    if (way != Places::War) return;
    SP_WORLDBANGPA_TIMEPROCESS time;
    time._ui32ChargeTime_EndStamp = Clock() + static_cast<uint32_t>(SecondsLeft(hero));
    // The same split as in Tell: the charged seconds lie at the end, and the basic time is over
    // that much earlier.
    time._ui32BasicTime_EndStamp = time._ui32ChargeTime_EndStamp - static_cast<uint32_t>(charged[0]);
    session.Send(time);
}

} // namespace Server
