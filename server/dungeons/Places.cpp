// Runs visits to places, from entering to leaving.
#include "server/dungeons/Places.h"
#include "protocol/Dungeons.h"
#include "protocol/EntryTerms.h"
#include "protocol/Limits.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/Days.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/clans/ClanRaid.h"
#include "server/dungeons/Courses.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Tower.h"
#include "server/field/Villains.h"
#include "server/items/Bag.h"
#include "server/social/Notices.h"

namespace Server {

namespace Places {
// Never is the EndsAt of a visit without a time limit. EndVisitIn sets it for 0 seconds, and
// SecondsLeft tests for it before it subtracts. Pauses don't use it: there a PauseEndsAt of 0
// means that none is running.
constexpr int64_t Second = 1000, Never = std::numeric_limits<int64_t>::max(); // clocks here count milliseconds

// The pointer leads into world.Dungeons, so visits can keep it, and two players are in the same
// place when their pointers are equal.
static const DungeonKind* WithKey(const GameServer& server, const PlaceKey& key) {
    const auto found = server.world.Dungeons.find(key);
    return found == server.world.Dungeons.end() ? nullptr : &found->second;
}
const DungeonKind* Find(const GameServer& server, Way way, int number, int floor) {
    return WithKey(server, {way, number, floor});
}
Sections::Sections(const World& world) {
    for (const Table::Row& row : world.OwnTable("sections").Rows())
        Entrances[{row.Int("map"), row.Int("section")}] = {row.Int("x"), row.Int("y")};
}
// Returns the counter itself, so that reading and counting can't choose different keys. A place
// that wasn't entered today gets a new counter of 0.
static int& UsedEntries(Hero& hero, const DungeonKind& place) {
    Entries& own = hero.Of<Entries>();
    return place.HasOwnEntries ? own.UsedOfEach[{place.Type, place.Number()}] : own.Used[place.Type];
}
// With 3 entries, 1 more from incense and 2 used, 3 + 1 - 2 = 2 are left. The result is also 0 for
// a place whose Entries are 0, which means no limit, so callers must look at Entries first, as
// ReasonNotToEnter does.
int EntriesLeft(Hero& hero, const DungeonKind& place) {
    const int more = place.Type == Type::Ranking ? hero.Of<Entries>().MoreWaves : 0;
    return std::max(place.Entries + more - UsedEntries(hero, place), 0);
}
void UseEntries(Hero& hero, const DungeonKind& place, int count) {
    UsedEntries(hero, place) += count;
}

int UsualLevelOf(const World& world, const DungeonKind& place) {
    // The place's own level is the least result: at level 30, monsters of 28 and 34 give 34, and
    // without monsters it stays 30.
    int level = place.Level;
    for (const Place& there : world.Maps.at(place.Map).Places)
        if (const NpcKind& kind = place.Met(world.Npcs.at(there.Npc)); kind.IsMonster)
            level = std::max(level, kind.Level);
    return level;
}

// Also null when the key of a victory that was kept is no longer among the world's dungeons.
const DungeonKind* LastWon(const GameServer& server, Session& session, Way way) {
    const auto& won = session.Playing->Self->Of<Won>().Keys;
    const auto last = won.find(way);
    return last == won.end() ? nullptr : WithKey(server, last->second);
}

bool HasLootThere(GameServer& server, Session& session) {
    return server.FieldOf(session).HasLootOf(*session.Playing);
}
// For how many seconds a winner stays in any case before his client leads him out.
static int StayOfWinner(const DungeonKind& place) {
    // 0 tells EndPause that a winner's pause is only for picking things up. Where the client
    // doesn't lead him out, ExitSeconds is used by Decide instead.
    return CourseOf(place).LeavesOnceWon ? place.ExitSeconds : 0;
}
bool LetWinnerStay(GameServer& server, Session& session) {
    constexpr int TimeToPickUp = 15; // seconds
    Hero& hero = *session.Playing->Self;
    const bool hasLoot = HasLootThere(server, session);
    // The longer of the two counts, not their sum: 5 seconds and loot give 15, 30 seconds and loot
    // give 30.
    const int seconds = std::max(StayOfWinner(*hero.Dungeon.Place), hasLoot ? TimeToPickUp : 0);
    // No pause is begun here, so EndPause won't call PickedUp on account of it. The caller must go
    // on by itself.
    if (seconds == 0) return false;
    PauseFor(server, hero, seconds);
    if (hasLoot) TellOne(session, NoticeLook::Celebration, "던전을 클리어했습니다! 떨어진 전리품을 챙기세요.");
    return true;
}

namespace {
struct Triumph {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    // In milliseconds of server.Now(). It only matters while he is still in the place that he has
    // won.
    int64_t EndsAt = 0;
    // called when the player has seen his victory; empty when there is nothing to tell
    std::function<void(Session&)> Tell;
};
} // namespace
// `tell` runs later, from EndTriumph, when the visit may be gone. So it must own what it sends and
// not refer to the visit. A hero has one triumph at a time, which is why one still waiting is told
// before it is replaced.
void AfterTriumph(const GameServer& server, Session& session, std::function<void(Session&)> tell) {
    constexpr int Length = Limits::SecondsOfTriumph * 1000; // milliseconds
    Triumph& triumph = session.Playing->Self->Of<Triumph>();
    if (triumph.Tell) triumph.Tell(session); // he has come from a place whose victory wasn't told yet
    triumph = {server.Now() + Length, std::move(tell)};
}
static void EndTriumph(const GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Triumph& triumph = hero.Of<Triumph>();
    // Outside of all places he is told at once, whatever EndsAt says. Inside, the visit must be
    // won and the time over, so during a new visit that is still open the telling goes on waiting.
    const bool isOutside = !hero.Dungeon.Place, hasSeen = hero.Dungeon.IsWon() && server.Now() >= triumph.EndsAt;
    if (!triumph.Tell || (!isOutside && !hasSeen)) return;
    const auto tell = std::move(triumph.Tell);
    triumph.Tell = nullptr; // cleared first, since telling can begin another triumph
    tell(session);
}

VictoryPay PayOf(const World& world, const DungeonKind& place, int level, bool isRepeat) {
    if (place.Type == Type::Infinity) return PayOfFloor(world, place.Floor(), isRepeat);
    // Other places pay like hunting for place.Minutes at the paid level, which depends on the
    // hero's level and on that of the strongest monster.
    const int paid = PaidLevel(level, UsualLevelOf(world, place));
    // At the highest level there is no next one to need experience for, so Exp is 0 and ExpNeeded
    // isn't asked. Coins are still paid.
    const int64_t exp = paid < world.MaxLevel() ? ExpOfHunting(paid, world.ExpNeeded(paid), place.Minutes) : 0;
    return {exp, CoinsOfHunting(paid, place.Minutes), place.Rewards};
}
VictoryPay PayOfVisit(const GameServer& server, Hero& hero) {
    const DungeonKind& place = *hero.Dungeon.Place;
    const bool isRepeat = place.Type == Type::Infinity && HasWonFloorAgain(hero);
    return PayOf(server.world, place, hero.Level, isRepeat);
}

static void RewardVictory(GameServer& server, Session& session, const Course& course) {
    Player& player = *session.Playing;
    // EnterPlace has skipped the entry in such places, so a visit that is lost or left early costs
    // none.
    if (course.CountsOnceWon) UseEntries(*player.Self, *player.Self->Dungeon.Place);
    course.CountVictory(server, session); // first, since a floor of the tower pays less when it was won before
    const VictoryPay pay = PayOfVisit(server, *player.Self);
    if (pay.Coins > 0) GiveMoney(player, pay.Coins);
    player.Self->Dungeon.Earned = GiveExp(player, pay.Exp, server.world);
    // Coins and experience are given here, but how the items reach the player is up to the course.
    course.Reward(server, session, pay.Items);
}

// The player has won or lost. He may stay there for a while; EndVisit follows when he goes.
static void Decide(GameServer& server, Session& session, bool isWon) {
    Visit& visit = session.Playing->Self->Dungeon;
    const Course& course = CourseOf(*visit.Place);
    // Set before anything else, so that the course and the panel see a visit that is over.
    // EndWithLastBlow, TellOrWin and GoOn ask for this too, and so no visit is decided twice.
    visit.Ended = isWon ? Visit::Outcome::Won : Visit::Outcome::Lost;
    course.End(server, session);
    if (isWon) RewardVictory(server, session, course);
    // Such a winner keeps the EndsAt of his visit, and his client asks to leave before that.
    // Others get a new end: with ExitSeconds of 10, GoOn leads them out ten seconds from now.
    const bool leavesAtRequest = isWon && course.LeavesOnceWon;
    if (visit.Place->ExitSeconds > 0 && !leavesAtRequest)
        EndVisitIn(server, *session.Playing->Self, visit.Place->ExitSeconds);
    if (isWon) course.Rest(server, session);
    // Comes last, so that the panel is told of the outcome, the rewards and the new end together.
    Reach(server, session, Moment::IsOver);
}

bool IsOpenToday(const GameServer& server, const Table::Row& row) {
    return OpensOn(static_cast<uint32_t>(row.Int("days")), Limits::WeekdayAt(server.Clock()));
}
int ReasonOfTime(const GameServer& server, const Table::Row& row) {
    // The day is asked before the hour, so on a closed day the client is told of the day even if
    // the hour would be right.
    if (!IsOpenToday(server, row)) return ENUM_ALL_ERROR_DUNGEON_ERROR_DAY;
    const DungeonHours hours{row.Int("fromHour"), row.Int("fromMinute"), row.Int("toHour"), row.Int("toMinute")};
    return hours.Include(server.Clock()) ? SUCCESS : int{ENUM_ALL_ERROR_DUNGEON_ERROR_HOUR};
}

// Takes an empty visit, too. It is also null when the table has no row for this floor, and
// CountsKill then lets all kills count.
const Table::Row* DailyFloor(const World& world, const Visit& visit) {
    return visit.Place && visit.WayIn() == Way::Daily
               ? world.ClientTable("DailyDungeonInfo").Find({{"index", visit.Number()}, {"floor", visit.Floor()}})
               : nullptr;
}
bool CountsKill(const World& world, const Visit& visit, int npc) {
    const Table::Row* floor = DailyFloor(world, visit);
    if (!floor) return true;
    const DailyDungeon_Type goal{floor->Int("clearType")};
    // For goals other than these two no kill counts. Such floors get their progress from
    // ReachGoal.
    return goal == DailyDungeon_Type::All_Kill ||
           (goal == DailyDungeon_Type::Target_Kill && floor->Int("clearTarget") == npc);
}
bool ReachGoal(const World& world, Visit& visit, DailyDungeon_Type goal) {
    const Table::Row* floor = DailyFloor(world, visit);
    if (!floor || visit.IsOver() || DailyDungeon_Type{floor->Int("clearType")} != goal) return false;
    // Fills the progress up to what StandingOf asks for, such as 30 of 30 kills, so that a place
    // without a boss counts as won. The victory itself is decided by TellOrWin, which HasNews
    // wakes in the next GoOn.
    visit.Progress = visit.Place->Kills;
    visit.HasNews = true;
    return true;
}

// The first check that fails gives the answer. A null place is allowed, so the result of Find can
// be handed on without a test.
int ReasonNotToEnter(const GameServer& server, const Session& session, const DungeonKind* place, bool hasUsedEntry) {
    const Hero& hero = *session.Playing->Self;
    if (!place || !session.Playing->IsAlive()) return ENUM_ALL_ERROR_FAILED;
    constexpr int64_t Sooner = 3000; // clients round to whole seconds, and so can ask up to three seconds too early
    // players can go on from the castle's yard, where there is nothing to win
    const bool isInYard = hero.Dungeon.Place && hero.Dungeon.WayIn() == Way::Yard;
    // With 2.5 seconds left he may go on to the next place, with 4 he is still busy. A visit
    // without a limit blocks him until it is won or lost, as its EndsAt is never near.
    if (hero.Dungeon.Place && !isInYard && !hero.Dungeon.IsOver() && hero.Dungeon.EndsAt - server.Now() >= Sooner)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    if (!IsGrownForPlace(place->Level, hero.Level)) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    // Entries of 0 mean that the place has no limit. Without this test EntriesLeft would keep
    // everybody out of it.
    if (!hasUsedEntry && place->Entries != 0 && EntriesLeft(*session.Playing->Self, *place) == 0)
        return ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    // The same EntryPrice is taken by EnterPlace, so he is asked for just what he will pay.
    return CanPay(hero, Currency::Coins, EntryPrice(place->Price)) ? SUCCESS : ENUM_ALL_ERROR_DUNGEON_ERROR_COST;
}

// How long the visit lasts that he has just begun; 0: for ever.
static int SecondsOfVisit(const GameServer& server, Hero& hero) {
    const DungeonKind& place = *hero.Dungeon.Place;
    switch (place.WayIn()) {
    // A limited place of the window gives him what TimeLeftIn says he has left there, not its full
    // Seconds.
    case Way::Window: return place.Seconds > 0 ? TimeLeftIn(hero, place).All() : 0;
    case Way::ClanContest: return TimeInClanContest(server, hero).All();
    case Way::ClanRaid: return SecondsOfRaid(server, hero);
    // longer than the battle, which leads him out when it ends; only operators come without one
    case Way::Battle: return SiegeHours::BattleForCastle + Days::Minute;
    default: return place.Seconds;
    }
}

// Checks nothing itself. Callers first need SUCCESS from ReasonNotToEnter, as the template Enter
// does.
void EnterPlace(GameServer& server, Session& session, const DungeonKind& place, bool hasUsedEntry) {
    Hero& hero = *session.Playing->Self;
    // Where an entry counts only once won, RewardVictory takes it.
    if (!CourseOf(place).CountsOnceWon && !hasUsedEntry) UseEntries(hero, place);
    Pay(*session.Playing, Currency::Coins, EntryPrice(place.Price));
    BeginVisit(server, session, place, server.world.Maps.at(place.Map).Start);
}
void BeginVisit(GameServer& server, Session& session, const DungeonKind& place, Spot at) {
    Hero& hero = *session.Playing->Self;
    // A HomeMap of 0 means that no way home is kept yet.
    if (hero.HomeMap == 0) { // otherwise he comes from another floor, and his way home stays the same
        const bool isAtWar = hero.Map == CastleMap; // it can be over when he comes back
        hero.HomeMap = isAtWar ? MapOfRevival(server.world, hero) : hero.Map;
        // Reads the HomeMap that the line above has just set, so these two can't change places.
        hero.HomeAt = isAtWar ? server.world.Maps.at(hero.HomeMap).Start : hero.At;
    }
    // Replaces the whole visit, so progress, damage and spoils of an earlier one are gone. The
    // course's Enter, SecondsOfVisit and MoveInPlace all read it, and so it must come first.
    hero.Dungeon = {.Place = &place, .Key = place.Key, .CountedUntilSecond = server.Clock()};
    hero.Of<ToldStage>() = {};
    CourseOf(place).Enter(server, session);
    EndVisitIn(server, hero, SecondsOfVisit(server, hero));
    MoveInPlace(server, session, at);
    const auto& today = hero.Of<KillsToday>().ByPlace;
    // Today's count, say 40, becomes the progress with which the visit begins. Without one the
    // progress stays as it is.
    if (const auto kills = today.find(place.Type); kills != today.end()) hero.Dungeon.Progress = kills->second;
}

void MoveInPlace(GameServer& server, Session& session, Spot to) {
    // Calls TellPanel and not Reach, so the course's OnMoment isn't run for Enters. Begins follows
    // through the greeting below.
    TellPanel(server, session, Moment::Enters);
    server.LoadMapOfVisit(session, session.Playing->Self->Dungeon.Place->Map, to);
}

// He must be in a place. The course acts first, so that the panel is told what has come of it.
void Reach(GameServer& server, Session& session, Moment moment) {
    CourseOf(*session.Playing->Self->Dungeon.Place).OnMoment(server, session, moment);
    TellPanel(server, session, moment);
}
static const Greeting beginningOfVisit([](GameServer& server, Session& session) {
    // The greeting comes for heroes outside of places, too, and Reach can't do without a place.
    if (session.Playing->Self->Dungeon.Place) Reach(server, session, Moment::Begins);
});

// Only loads the map he came from. What belongs to the end of the visit is done in EndVisit.
void LeavePlace(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    if (!hero.Dungeon.Place) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    server.LoadMap(session, hero.HomeMap, hero.HomeAt);
}
void EndVisit(GameServer& server, Hero& hero) {
    // The hero may have no session any more. Then his visit is just cleared, and nobody is told.
    Session* const session = server.SessionOf(hero.Unique);
    if (session && hero.Dungeon.Place) {
        // CountTime and the course's Leave still need the visit, so both come before it is
        // emptied.
        CountTime(server, *session);
        CourseOf(*hero.Dungeon.Place).Leave(server, *session);
        session->Send(SP_Dungeon_Proc()); // tells the client that the visit is over
    }
    // Emptied before the stats are sent, so that they no longer hold the cards of this visit.
    const Visit left = std::exchange(hero.Dungeon, {});
    if (session && !left.Cards.empty()) SendStats(*session->Playing, server.world);
}

void EndVisitIn(const GameServer& server, Hero& hero, int seconds) {
    hero.Dungeon.EndsAt = seconds == 0 ? Never : server.Now() + seconds * Second;
}
int SecondsLeft(const GameServer& server, const Hero& hero) {
    if (hero.Dungeon.EndsAt == Never) return 0;
    // Rounded down: 1999 milliseconds are 1 second, and during the last second the result is
    // already 0. A time that has passed gives 0, not less.
    return static_cast<int>(std::max<int64_t>(0, hero.Dungeon.EndsAt - server.Now()) / Second);
}

void PauseFor(const GameServer& server, Hero& hero, int seconds) {
    // Replaces a pause that is running and doesn't add to it.
    hero.Dungeon.PauseEndsAt = server.Now() + seconds * Second;
}
int PauseLeft(const GameServer& server, const Hero& hero) {
    const int64_t left = std::max<int64_t>(hero.Dungeon.PauseEndsAt - server.Now(), 0);
    // 1 millisecond gives 1 and 1001 give 2, so 0 is only returned when the pause is over.
    return static_cast<int>((left + Second - 1) / Second); // rounded up
}

static void CountKills(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    const Course& course = CourseOf(*visit.Place);
    // Taking the fresh kills sets them to 0, so each is counted once, even when EndWithLastBlow
    // and CountAllKills both come by.
    const int kills = std::exchange(visit.Fresh, 0);
    if (kills == 0) return;
    // Progress grows by worth, while the course gets the bare number: 3 kills worth 10 each add
    // 30, and ShareKills is told 3.
    visit.Progress += kills * course.WorthOfKill(server, visit);
    course.ShareKills(server, session, kills);
}

Standing StandingOf(const World& world, const Visit& visit) {
    const int needed = visit.Place->Kills;
    if (needed == 0) return Standing::GoesOn; // kills can't win it
    const bool hasBoss = std::ranges::any_of(world.Maps.at(visit.Place->Map).Places,
                                             [&](const Place& each) { return world.Npcs.at(each.Npc).IsBoss; });
    // With a boss the number of kills alone never wins.
    if (hasBoss ? visit.BossFell : visit.Progress >= needed) return Standing::IsWon;
    // The boss is himself the last of the needed kills: of 20, he is due at 19.
    return hasBoss && visit.Progress >= needed - 1 ? Standing::BossIsDue : Standing::GoesOn;
}
void EndWithLastBlow(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (!visit.Place || visit.Place->Kills == 0 || visit.IsOver()) return;
    for (Session* each : server.Players()) // another player may have struck the last blow
        if (each->Playing->Self->Dungeon.Place == visit.Place) CountKills(server, *each);
    // Only a victory is decided here. Otherwise the visit stays open, and he leaves without having
    // won or lost.
    if (StandingOf(server.world, visit) == Standing::IsWon) Decide(server, session, true);
}

static void BringBoss(GameServer& server, Session& session) {
    const Visit& visit = session.Playing->Self->Dungeon;
    // Must run before TellOrWin, which takes HasNews away. Thanks to HasNews the boss is called
    // after a change and not at every step.
    if (visit.HasNews && StandingOf(server.world, visit) == Standing::BossIsDue)
        server.FieldOf(session).CallBoss(*session.Playing);
}

// In places with a ranking, news of one player are news for all who are there.
static void ShareRankings(const GameServer& server) {
    // Gathered in a pass of its own, since in a single one players early in the list would miss
    // the news of later ones. The channel belongs to the key, as the same place on another channel
    // has other players.
    std::set<std::pair<const DungeonKind*, int>> told;
    for (const Session* session : server.Players())
        if (const Visit& visit = session->Playing->Self->Dungeon; visit.HasNews)
            told.emplace(visit.Place, session->Channel);
    for (Session* session : server.Players()) {
        Visit& visit = session->Playing->Self->Dungeon;
        const bool isRanked = visit.Place && CourseOf(*visit.Place).RanksAll;
        visit.HasNews |= isRanked && told.contains({visit.Place, session->Channel});
    }
}

// Ends a pause. After it a wave or contest begins. After a victory the pause is that of LetWinnerStay. If that is only
// for picking things up it ends early when nothing is left.
static void EndPause(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    if (visit.PauseEndsAt == 0) return;
    // Only a pause without a stay of its own ends early. Where the course gives the winner 5
    // seconds he keeps them, even with nothing left to pick up.
    const bool hasPickedUp = visit.IsOver() && StayOfWinner(*visit.Place) == 0 && !HasLootThere(server, session);
    if (visit.PauseEndsAt > server.Now() && !hasPickedUp) return;
    // Cleared before the calls below, since they can begin another pause, which would be lost if
    // this came after them.
    visit.PauseEndsAt = 0;
    if (visit.IsOver())
        CourseOf(*visit.Place).PickedUp(server, session);
    else
        Reach(server, session, Moment::Resumes);
}
static void TellOrWin(GameServer& server, Session& session) {
    Visit& visit = session.Playing->Self->Dungeon;
    // The news is taken even when the visit is over, so none is left to be told late. Each change
    // is told once.
    if (!std::exchange(visit.HasNews, false) || visit.IsOver()) return;
    if (StandingOf(server.world, visit) == Standing::IsWon)
        Decide(server, session, true);
    else
        Reach(server, session, Moment::GoesOn);
}

void CountAllKills(GameServer& server) {
    ShareRankings(server);
    for (Session* session : server.Players())
        if (session->Playing->Self->Dungeon.Place) CountKills(server, *session);
}
void GoOn(GameServer& server, Session& session) {
    // Comes before the test for a place, since a triumph can also be waiting for a hero who is
    // outside by now.
    EndTriumph(server, session);
    const Visit& visit = session.Playing->Self->Dungeon;
    if (!visit.Place) return;
    BringBoss(server, session);
    EndPause(server, session);
    CourseOf(*visit.Place).GoOn(server, session);
    // Comes before the look at the clock, so a last kill in the same step as the end of the time
    // still wins.
    TellOrWin(server, session);
    // Reads EndsAt anew, since a victory just decided may have moved it.
    if (visit.EndsAt > server.Now()) return;
    // When the time runs out with ExitSeconds of 10, he loses now, Decide moves the end by ten
    // seconds, and a later GoOn leads him out. With ExitSeconds of 0 he goes at once, and the
    // visit ends undecided.
    if (!visit.IsOver() && visit.Place->ExitSeconds > 0)
        Decide(server, session, false);
    else
        LeavePlace(server, session);
}
} // namespace Places

} // namespace Server
