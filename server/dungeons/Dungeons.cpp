// Answers the client's windows about entering and leaving places, and what players can do inside.
#include "protocol/Dungeons.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/EntryTerms.h"
#include "protocol/Items.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanRaid.h"
#include "server/dungeons/BossRaids.h"
#include "server/dungeons/DamageContest.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/items/Bag.h"

namespace Server {

namespace Places {
// Why the client's table doesn't let him in, or SUCCESS. Some dungeons are only for beginners.
int ReasonAgainst(const GameServer& server, Hero& hero, const DungeonKind& place) {
    // A place without a row in this table has no limit of level, power or opening hours here; only
    // its time for today is checked, at the end.
    if (const Table::Row* row = server.world.ClientTable("SpecialDungeonInfo")
                                    .Find({{"index", place.Number()}, {"floor", place.Floor()}})) {
        // A levelMax of 0 means that there is no upper limit. With 30, a hero of level 30 still
        // gets in and one of level 31 doesn't.
        const bool isTooStrong = row->Int("levelMax") != 0 && hero.Level > row->Int("levelMax");
        if (isTooStrong || !IsGrownForPlace(place.Level, hero.Level)) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
        if (hero.BattlePower(server.world) < row->Int("power")) return PowerIsTooLow;
        if (const int reason = ReasonOfTime(server, *row)) return reason;
    }
    // Time is only limited where entries aren't, so a dungeon with a number of entries gets past
    // this check whatever the hero has used.
    return IsTimeSpent(hero, place) ? ENUM_ALL_ERROR_DUNGEON_ERROR_TIME : SUCCESS;
}
void EnterDungeon(GameServer& server, Session& session, const CP_Dungeon_Start& request) {
    const DungeonKind* place = Find(server, Way::Window, request.iDungeonID, request.iDungeonFloor);
    Hero& hero = *session.Playing->Self;
    SP_Dungeon_Start answer;
    // This has to come first, since everything below takes the dungeon by reference.
    if (!place) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // Within cuts the basic time first and leaves the rest of the limit to the charged time. With
    // 3600 basic and 1800 charged seconds and a limit of 4000, the client is told 3600 and 400.
    // The times are filled in before the checks, so a refusal carries them too.
    const TimeLeft told = TimeLeftIn(hero, *place).Within(Castles::MostSecondsIn(server, hero, *place));
    answer.uRemainSec = static_cast<uint32_t>(told.Basic);
    answer.uRemainSecAdd = static_cast<uint32_t>(told.Charged);
    int reason = ReasonAgainst(server, hero, *place);
    // The castles are only asked when nothing else speaks against it, so the reasons of
    // ReasonAgainst take precedence.
    if (reason == SUCCESS) reason = Castles::ReasonAgainstDungeon(server, session, *place);
    if (reason != SUCCESS) return session.Send(answer, reason);
    Enter(server, session, place, answer);
}
// The first floor of each dungeon in the client's window.
List<const DungeonKind*> DungeonsOfWindow(const World& world) {
    // The pointers lead into world.Dungeons, so the list must not outlive the world's dungeons.
    List<const DungeonKind*> all;
    for (const auto& [key, dungeon] : world.Dungeons) {
        // Only the last dungeon added is compared, which relies on the floors of a dungeon
        // following one another in the order of the keys. Numbers 3, 3, 4 give the first 3 and the
        // 4.
        const bool isFurtherFloor = !all.Empty() && all.Last()->Number() == dungeon.Number();
        if (dungeon.WayIn() == Way::Window && !isFurtherFloor) all.Add(&dungeon);
    }
    return all;
}
void FillEntries(SP_Dungeon_Info& answer, Hero& hero, const DungeonKind& dungeon) {
    if (dungeon.Type == Type::DPS) answer._i32DPSDungeonRemainCount = EntriesLeft(hero, dungeon);
    if (dungeon.Type != Type::Ranking) return;
    const int left = EntriesLeft(hero, dungeon);
    // The two counts always add up to what is left, and extra entries count as used last. With 2
    // extra entries, 3 left are told as 2 extra and 1 usual, and 1 left as 1 extra and 0 usual.
    answer._i32WaveDungeonExtraCount = std::min(left, hero.Of<Entries>().MoreWaves);
    answer._i32WaveDungeonRemainCount = left - answer._i32WaveDungeonExtraCount;
}
// The answer may have no room for all dungeons. Those of which the player has used no time come last, since the client
// knows their time anyway.
void FillTimes(SP_Dungeon_Info& answer, Hero& hero, const List<const DungeonKind*>& dungeons) {
    List<stDungeonTimeInfo> used, whole;
    for (const DungeonKind* dungeon : dungeons) {
        const TimeLeft left = TimeLeftIn(hero, *dungeon);
        // Charged time makes a dungeon count as used even if nobody has been in it today, because
        // the client can't know of that extra time by itself.
        const bool isWhole = left.Basic == dungeon->Seconds && left.Charged == 0;
        List<stDungeonTimeInfo>& times = isWhole ? whole : used;
        times.Add({dungeon->Number(), static_cast<uint32_t>(left.Basic), static_cast<uint32_t>(left.Charged)});
    }
    // The whole ones are appended after the used ones, so they are the first to be dropped when
    // the loop below runs out of room.
    used.AddRange(whole);
    for (int i = 0; i < std::min<int>(used.Count(), answer.stDungeonTimeInfo.Count()); i++)
        answer.stDungeonTimeInfo[i] = used[i];
}
// The request isn't read, so other code can pass an empty one to refresh the window, as
// timesOfNewDay and the items that give more time or entries do.
void ListDungeons(GameServer& server, Session& session, const CP_Dungeon_Info&) {
    Hero& hero = *session.Playing->Self;
    const List<const DungeonKind*> dungeons = DungeonsOfWindow(server.world);
    SP_Dungeon_Info answer;
    for (const DungeonKind* dungeon : dungeons) FillEntries(answer, hero, *dungeon);
    FillTimes(answer, hero, dungeons);
    TellDamageScore(hero, answer);
    // Opens the dungeon below the castle in the window.
    answer._i32CastleRank = Castles::HoldsCastle(server, hero, HomeCastle);
    answer._i32WorldCastleRank = Castles::HoldsCastle(server, hero, CastleOfServers);
    // Each floor has its own group of BitsOfWaves bits, with floor 1 in the lowest. If a group had
    // 4 bits, floor 2 would begin at bit 4 and floor 3 at bit 8. Floors must count from 1, and a
    // floor's waves must fit into its group or they would run into the next one.
    for (const auto& [floor, waves] : WavesOf(server, hero).Paid)
        answer._i32WaveDungeonRewardProgress |= waves << answer.BitsOfWaves * (floor - 1);
    session.Send(answer);
}
// The minimap has a button to leave wherever no exit leads out of a map, also in a siege or where a quest has led.
void LeaveDungeon(GameServer& server, Session& session, const CP_Dungeon_Out&) {
    const Hero& hero = *session.Playing->Self;
    const MapKind& map = server.world.Maps.at(hero.Map);
    // The order matters: a battle and a visit each have their own way to end, so both are handled
    // before the map itself decides. Only someone in neither gets as far as the exits.
    if (Castles::IsInBattle(hero)) return Castles::LeaveBattle(server, session);
    if (hero.Dungeon.Place) return LeavePlace(server, session);
    const bool canWalkOut = !map.Exits.Empty();
    if (canWalkOut) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    if (hero.Map == CastleMap) return LeaveCastle(server, session);
    // What remains is a map without exits that belongs to no visit. The hero goes to the start of
    // the map where he would be revived.
    server.LoadMap(session, map.RevivalMap, server.world.Maps.at(map.RevivalMap).Start);
}

void EnterDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_START& request) {
    Enter(server, session, Find(server, Way::Daily, request.i32DailyDungeonIndex, request.i32DailyDungeonFloor),
          SP_DAILY_DUNGEON_START());
}
void ListDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_INFO&) {
    SP_DAILY_DUNGEON_INFO answer;
    int place = 0;
    // Only first floors are listed, one slot for each dungeon. Once the answer is full, further
    // dungeons are left out.
    for (const auto& [key, dungeon] : server.world.Dungeons)
        if (dungeon.WayIn() == Way::Daily && dungeon.Floor() == 1 && place < answer.i32Index.Count()) {
            answer.i32Index[place] = dungeon.Number();
            // The slot moves on only here, after both arrays have been filled, so index and count
            // stay side by side.
            answer.i32Count[place++] = EntriesLeft(*session.Playing->Self, dungeon);
        }
    session.Send(answer);
}

void LeaveDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_OUT&) {
    LeavePlace(server, session);
}
void RewardDaily(GameServer& server, Session& session, const CP_DAILY_DUNGEON_REWARD&) {
    SP_DAILY_DUNGEON_REWARD answer;
    TellReward(LastWon(server, session, Way::Daily), answer.i32ItemIndex, answer.i32Itemcount, answer.i32Result);
    // The entry is removed after LastWon has been asked and the answer filled, and before the
    // answer goes out.
    session.Playing->Self->Of<Won>().Keys.erase(Way::Daily);
    session.Send(answer);
}

void EnterBossRaid(GameServer& server, Session& session, const CP_ENTER_BOSS_RAID& request) {
    const Table::Row* row =
        server.world.ClientTable("BossRaidInfo").Find({{"index", request.i32BossIndex}, {"floor", request.i32Floor}});
    SP_ENTER_BOSS_RAID answer;
    // SUCCESS is zero, so only a real reason ends the request here. A raid without a row has no
    // opening hours to check and goes on to Enter.
    if (const int reason = row ? ReasonOfTime(server, *row) : SUCCESS) return session.Send(answer, reason);
    Enter(server, session, Find(server, Way::BossRaid, request.i32BossIndex, request.i32Floor), answer);
}
void LeaveBossRaid(GameServer& server, Session& session, const CP_EXIT_BOSS_RAID&) {
    Leave(server, session, SP_EXIT_BOSS_RAID());
}
void TellBossRaids(GameServer& server, Session& session, const CP_BOSS_RAID_INFO&) {
    TellRaids(server, session);
}

const DailyGreeting greetingOfRaids([](GameServer& server, Session& session) { TellBossRaids(server, session, {}); });
// The dungeon window may stay open over night, and only asks when it opens.
const EachMorning timesOfNewDay([](GameServer& server, Session& session) {
    // Both lists are sent unasked, with empty requests, as neither function reads its request.
    ListDungeons(server, session, {});
    ListDaily(server, session, {});
});

void EnterClanDungeon(GameServer& server, Session& session, const CP_MUNPA_RAID_DUNGEON_ENTER& request) {
    SP_MUNPA_RAID_DUNGEON_ENTER answer;
    // Set before the check, so that a refusal also names the raid it is about.
    answer._i3RaidIndex = request._i3RaidIndex;
    if (const int reason = ReasonAgainstClanDungeon(server, *session.Playing->Self, request._i3RaidIndex))
        return session.Send(answer, reason);
    Enter(server, session, Find(server, Way::ClanDungeon, request._i3RaidIndex), answer);
}
// The dungeons below castles are entered like all others of the window (EnterDungeon), so this request only leads out.
void LeaveCastleDungeon(GameServer& server, Session& session, const CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& request) {
    // Any type other than Leaves is refused before an answer is built.
    if (request.i32Type != request.Leaves) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER answer;
    answer.i32Type = request.i32Type;
    Leave(server, session, answer);
}
void EnterYard(GameServer& server, Session& session, const CP_CASTLE_ENTER&) {
    Enter(server, session, Find(server, Way::Yard), SP_CASTLE_ENTER());
}

void EnterClanContest(GameServer& server, Session& session, const CP_WORLDBANGPA_ENTER&) {
    const DungeonKind* place = Find(server, Way::ClanContest);
    // Refusals go through Refuse here and not through the answer, which has no reason set. The
    // clan is checked before anything else about the place.
    if (!session.Playing->Self->OwnClan) return server.Refuse(session, ENUM_ALL_ERROR_MUNPA_ERROR_FREE);
    if (const int reason = ReasonNotToEnter(server, session, place)) return server.Refuse(session, reason);
    // The client gets the answer first, and whatever EnterPlace sends comes after it.
    session.Send(SP_WORLDBANGPA_ENTER());
    EnterPlace(server, session, *place);
}
void LeaveClanContest(GameServer& server, Session& session, const CP_WORLDBANGPA_OUT&) {
    Leave(server, session, SP_WORLDBANGPA_OUT());
}

// --- What players do inside

void ChangeSection(GameServer& server, Session& session, const CP_UNION_DUNGEON_MOVE_FLOOR& request) {
    Visit& visit = session.Playing->Self->Dungeon;
    const auto& entrances = server.world.Of<Sections>().Entrances;
    // Entrances are found by map and section together, so a section that this map doesn't have is
    // refused below.
    const auto entrance = entrances.find({session.Playing->Self->Map, request.i32MoveFloor});
    int needed = 0; // the score that opens this section; everybody begins in section 0
    // Section 0, and a section without a row, keep a needed score of 0 and are open to everybody.
    for (const Table::Row& row : server.world.ClientTable("ForsakenLandInfo").Rows())
        if (row.Int("section") == request.i32MoveFloor && request.i32MoveFloor > 0)
            needed = row.Int("scoreThatOpensIt");
    SP_UNION_DUNGEON_MOVE_FLOOR answer;
    if (entrance == entrances.end())
        answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    else if (PointsOfKill * visit.Progress < needed)
        answer.i32Reuslt = ScoreIsTooLow;
    // Asking for the section where he already is succeeds, but moves nobody.
    const bool goes = answer.i32Reuslt == SUCCESS && visit.Section != request.i32MoveFloor;
    if (goes) visit.Section = request.i32MoveFloor;
    // The section is updated before this line, so the answer tells the new one after a move and
    // the old one after a refusal.
    answer.i32Floor = visit.Section;
    session.Send(answer);
    // An entrance was surely found here, since a missing one sets an error and goes is then false.
    if (goes) MoveInPlace(server, session, entrance->second);
}

// The handlers use session.Playing without checking it, so they are registered for the stage of
// playing.
static const Answers<EnterDungeon, ListDungeons, LeaveDungeon, EnterDaily, ListDaily, LeaveDaily, RewardDaily,
                     EnterBossRaid, LeaveBossRaid, TellBossRaids, EnterClanDungeon, LeaveCastleDungeon, EnterYard,
                     EnterClanContest, LeaveClanContest, ChangeSection>
    places(Stage::Playing);
} // namespace Places

} // namespace Server
