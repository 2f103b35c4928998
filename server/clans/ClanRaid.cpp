// The raids that clans call, and the dungeons that they open. Most clans in the ranking are invented.
#include "server/clans/ClanRaid.h"
#include "protocol/ClanPayments.h"
#include "protocol/Clans.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/dungeons/Places.h"
#include "server/shops/CashShop.h"
#include "tables/clans/ClanRaids.h"

namespace Server {

namespace {
using namespace ClanRaidState;
constexpr int MostCalls = TextData_MunpaRaid::CallsADay;

const Table::Row* FindRaid(const GameServer& server, const Clan::Raid& raid) {
    return server.world.ClientTable("MunpaRaid").Find({{"raid", raid.Boss}, {"difficulty", raid.Difficulty}});
}
// Whether he is in a clan and has at least this rank there, a MunpaMemberClass.
bool HasRank(const Hero& hero, int lowestRank) {
    // Without a clan, or without an entry in it, the answer is false. Callers rely on this and
    // dereference OwnClan once HasRank was true.
    const Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    return own && RankHeight(MunpaMemberClass{own->Rank}) >= RankHeight(MunpaMemberClass{lowestRank});
}
bool HasGiven(const Hero& hero, int contribution) {
    const Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    // This compares the whole contribution, not the one of this week.
    return own && own->Given >= contribution;
}
// Sends raid news to all members in the game, without the character `but`.
void TellMembersOfRaid(GameServer& server, const Clan& clan, int news, uint32_t but = 0) {
    SP_BANGPA_RAID_MESSAGE message;
    message._i32Type = news;
    for (Session* member : MembersThere(server, clan))
        if (member->Playing->Self->Unique != but) member->Send(message);
}

// How long a raid that his clan has called still lasts; 0 when it isn't called.
uint32_t SecondsLeft(const GameServer& server, const Hero& hero, const Clan::Raid& raid) {
    if (!hero.OwnClan) return 0;
    const auto called = hero.OwnClan->Raids.Called.find(raid);
    const uint32_t endsAt = called == hero.OwnClan->Raids.Called.end() ? 0 : called->second;
    // The end is compared before subtracting because the numbers are unsigned: an end at 1000
    // gives 60 at 940 and 0 at 1000, but would wrap to a huge number at 1001. Ended raids can
    // still be in the map until EndRaids has run.
    return endsAt > server.Clock() ? endsAt - server.Clock() : 0;
}

// The hardest raid on this boss that the clan has called and that still goes on.
std::optional<Clan::Raid> HardestOf(const GameServer& server, const Clan& clan, int boss) {
    std::optional<Clan::Raid> hardest;
    for (const auto& [raid, endsAt] : clan.Raids.Called) // in the order of difficulty, so the hardest comes last
        if (raid.Boss == boss && endsAt > server.Clock()) hardest = raid;
    return hardest;
}
// The hardest raid on this boss, or on another one if the clan hasn't called this boss. None when it has called nobody.
std::optional<Clan::Raid> CalledRaid(const GameServer& server, const Hero& hero, int boss) {
    if (!hero.OwnClan) return std::nullopt;
    if (const auto wanted = HardestOf(server, *hero.OwnClan, boss)) return wanted;
    // The first raid in the map that still goes on only chooses the boss. HardestOf then looks for
    // the hardest raid on that boss, which may be a later entry.
    for (const auto& [raid, endsAt] : hero.OwnClan->Raids.Called)
        if (endsAt > server.Clock()) return HardestOf(server, *hero.OwnClan, raid.Boss);
    return std::nullopt;
}

// Why he can't call this raid, whatever it costs, or SUCCESS.
int ReasonAgainstCall(const GameServer& server, const Hero& hero, const Clan::Raid& raid) {
    const Table::Row* row = FindRaid(server, raid);
    if (!row) return ENUM_ALL_ERROR_BANGPA_RAID_DATA;
    if (!HasRank(hero, row->Int("lowest rank that calls it"))) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_GRADE;
    if (SecondsLeft(server, hero, raid) != 0) return ENUM_ALL_ERROR_FAILED; // another member has just called it
    if (hero.OwnClan->Done.RaidCalls >= MostCalls) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_COUNT;
    return hero.OwnClan->Level < row->Int("clan grade") ? ENUM_ALL_ERROR_MUNPA_ERROR_LEVEL : SUCCESS;
}
void DescribeRaid(GameServer& server, Session& session, const CP_MUNPA_RAID_INFO& request) {
    const Hero& hero = *session.Playing->Self;
    const Clan::Raid raid{request._i32RaidIndex, request._i32Raiddiff};
    const Clan* clan = hero.OwnClan.get();
    const Clan::Member* own = clan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    // A player without a clan counts as having used up the calls, so that he is shown 0 left.
    const int calls = clan ? clan->Done.RaidCalls : MostCalls;
    const bool canCall = ReasonAgainstCall(server, hero, raid) == SUCCESS;
    SP_MUNPA_RAID_INFO answer;
    answer._i32BossIndex = raid.Boss;
    answer._i32Raiddiff = raid.Difficulty;
    answer._i32SummonCnt = MostCalls - calls;
    // A running raid comes first. ReasonAgainstCall refuses to call it again, so canCall is false
    // then and would hide that it can be entered.
    answer._i32State = SecondsLeft(server, hero, raid) != 0 ? CanEnter : canCall ? CanBegin : Nothing;
    answer._i32CurrentPoint = own ? own->Given : 0; // clients compare it with what the reward demands
    session.Send(answer);
}

// Takes the price from the clan and starts the raid. The row was found by ReasonAgainstCall
// already, so it isn't null here. The payment comes before the count and the end time are changed,
// so a call that can't be paid leaves both as they were.
int Call(GameServer& server, const Hero& hero, const Clan::Raid& raid) {
    if (const int reason = ReasonAgainstCall(server, hero, raid)) return reason;
    const Table::Row* row = FindRaid(server, raid);
    Clan& clan = *hero.OwnClan;
    const Funds price{.Coins = ClanPrice(row->Int("coins")), .Rubies = ClanPrice(row->Int("diamonds"))};
    if (!PayByClan(server, hero, price))
        return clan.Coins < price.Coins ? ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_MONEY
                                        : ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_GOLD;
    ++clan.Done.RaidCalls;
    clan.Raids.Called[raid] = server.Clock() + static_cast<uint32_t>(row->Int("minutes")) * Days::Minute;
    // A win from an earlier call must be forgotten. Otherwise EndRaids wouldn't report the loss of
    // the new raid, and WinRaid wouldn't announce its fall.
    clan.Raids.Won.erase(raid);
    // The caller is left out, as ServeRaid answers him itself.
    TellMembersOfRaid(server, clan, SP_BANGPA_RAID_MESSAGE::BossIsThere, hero.Unique);
    return SUCCESS;
}
// Ends called raids whose time is over. If the boss hasn't fallen, the members are told that the raid is lost.
void EndRaids(GameServer& server, Session& session) {
    // This runs for each player in the game, but the first member whose turn comes after the end
    // tells the whole clan and removes the raid, so the others find nothing left to tell. The news
    // must go out before the entries are erased.
    Clan* clan = session.Playing->Self->OwnClan.get();
    if (!clan) return;
    for (const auto& [raid, endsAt] : clan->Raids.Called)
        if (endsAt <= server.Clock() && !clan->Raids.Won.contains(raid))
            TellMembersOfRaid(server, *clan, SP_BANGPA_RAID_MESSAGE::IsLost);
    std::erase_if(clan->Raids.Called, [&](const auto& called) { return called.second <= server.Clock(); });
}

// When each called raid ends in which this character has defeated the boss. He can fight each called raid only until he
// has won.
struct WonRaids {
    // The end time tells one call from the next. Whoever won a raid that ends at 5000 is kept out
    // while that call lasts; if it is called again until 9000, the times differ and he can fight
    // once more.
    std::map<Clan::Raid, uint32_t> Ends; // the same times as in Clan::Raiding::Called
};

// returns why he can't, or SUCCESS
int WhyNotJoin(GameServer& server, Session& session, const Clan::Raid& raid, const DungeonKind* place) {
    Hero& hero = *session.Playing->Self;
    // This check has to come first: time left means that he has a clan and that the raid is among
    // the called ones. The lookups below rely on both, and Called[raid] would add an entry if
    // there were none.
    if (!place || SecondsLeft(server, hero, raid) == 0) return ENUM_ALL_ERROR_FAILED;
    // For a raid that he hasn't won yet, Ends[raid] adds a 0, which doesn't equal the end of a
    // running raid.
    const bool hasWon = hero.Of<WonRaids>().Ends[raid] == hero.OwnClan->Raids.Called[raid];
    return hasWon ? int{ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT} : Places::ReasonNotToEnter(server, session, place);
}
// Answers what the client's raid window asks for. Difficulty 0 means the easiest when a raid is
// summoned, and the hardest called one otherwise: summoning with 0 calls difficulty 1, while
// joining with 0 enters difficulty 3 if the clan has called 1 and 3. A difficulty other than 0 is
// taken as it is.
void ServeRaid(GameServer& server, Session& session, const CP_MUNPA_RAID_PROCESS& request) {
    const Hero& hero = *session.Playing->Self;
    const auto type = RaidProcess_Type{request._i32Type};
    constexpr int Any = 0, Easiest = 1; // difficulties; a boss that is called without one comes as the easiest
    const bool isAnyMeant = type != RaidProcess_Type::Summon && request._i32Raiddiff == Any;
    const int difficulty = request._i32Raiddiff == Any ? Easiest : int{request._i32Raiddiff};
    // If no raid of the clan goes on, an empty raid stands in. It has no time left, so joining it
    // is refused.
    const Clan::Raid raid = isAnyMeant ? CalledRaid(server, hero, request._i32BossIndex).value_or(Clan::Raid())
                                       : Clan::Raid{request._i32BossIndex, difficulty};
    SP_BANGPA_RAID_PROCESS answer;
    answer._i32BossIndex = raid.Boss;
    answer._i32Raiddiff = raid.Difficulty;
    answer._i32Type = request._i32Type;
    answer._ui32RemainTime = SecondsLeft(server, hero, raid);
    switch (type) {
    case RaidProcess_Type::Summon: {
        const int result = Call(server, hero, raid);
        answer._ui32RemainTime = SecondsLeft(server, hero, raid); // the raid has just begun
        return session.Send(answer, result);
    }
    case RaidProcess_Type::Join: {
        const DungeonKind* place = Places::Find(server, DungeonKind::ClanRaid, raid.Boss, raid.Difficulty);
        if (const int reason = WhyNotJoin(server, session, raid, place)) return session.Send(answer, reason);
        return Places::EnterPlace(server, session, *place); // this also tells the client that it is there
    }
    // The answer is sent before he leaves the place.
    case RaidProcess_Type::Exit: session.Send(answer, answer.HasLeft); return Places::LeavePlace(server, session);
    case RaidProcess_Type::Summon_Check: return session.Send(answer, answer.IsRunning);
    default: return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    }
}

// --- The dungeons of clans

const Table::Row* FindDungeon(GameServer& server, int dungeon) {
    return server.world.ClientTable("MunpaDungeonInfo").Find({{"dungeon", dungeon}});
}
// What an open dungeon offers depends on his contribution, what a shut one offers on his rank.
// Someone of high rank who has given too little can therefore open a dungeon without being able to
// enter it.
int ButtonOfOpen(const Hero& hero, const Table::Row& dungeon) {
    return HasGiven(hero, dungeon.Int("contribution")) ? CanEnter : Nothing;
}
int ButtonOfShut(const Hero& hero, const Table::Row& dungeon) {
    return HasRank(hero, dungeon.Int("lowest rank that opens it")) ? CanBegin : Nothing;
}
void TellDungeon(GameServer& server, Session& session, const CP_MUNPA_RAID_DUNGEON_INFO& request) {
    const Hero& hero = *session.Playing->Self;
    constexpr int Easiest = 1; // the dungeon is the same for each difficulty
    // The request names the boss of a raid, and the raid's row leads to the dungeon. The answer
    // carries the number of the dungeon in the field of the same name, and OpenDungeon expects
    // that number.
    const Table::Row* raid = FindRaid(server, {request._i3RaidIndex, Easiest});
    const Table::Row* row = raid ? FindDungeon(server, raid->Int("dungeon")) : nullptr;
    SP_MUNPA_RAID_DUNGEON_INFO answer;
    if (row && hero.OwnClan) {
        const bool isOpen = hero.OwnClan->Raids.Dungeons.contains(row->Int("dungeon"));
        answer._i3RaidIndex = row->Int("dungeon");
        answer._i32OpenCount = isOpen ? 0 : 1;
        answer._i32ButtonType = isOpen ? ButtonOfOpen(hero, *row) : ButtonOfShut(hero, *row);
        answer._ui32DungeonTimeSec = static_cast<uint32_t>(row->Int("seconds"));
    } else {
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
void OpenDungeon(GameServer& server, Session& session, const CP_MUNPA_RAID_DUNGEON_START& request) {
    const Hero& hero = *session.Playing->Self;
    const Table::Row* row = FindDungeon(server, request._i3RaidIndex);
    SP_MUNPA_RAID_DUNGEON_START answer;
    answer._i3RaidIndex = request._i3RaidIndex;
    const bool mayOpen = row && HasRank(hero, row->Int("lowest rank that opens it"));
    // The insertion is also the test whether the dungeon was shut: if another member has opened it
    // already, second is false and the request fails. OwnClan is used only after HasRank has
    // proved that there is one.
    const bool opens = mayOpen && hero.OwnClan->Raids.Dungeons.insert(row->Int("dungeon")).second;
    if (!opens) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // The members in the game include the one who opened it, so he gets no answer of his own.
    for (Session* member : MembersThere(server, *hero.OwnClan)) member->Send(answer);
}

// --- The ranking

constexpr int PointsOfFall = 120; // for the fall of a boss; multiplied by the difficulty
struct Ranked {
    std::string Name;
    int Points;
};
enum class RaidWeek { This, Last };
// Clans of players among the invented ones.
List<Ranked> RankingOf(const GameServer& server, int boss, RaidWeek week) {
    constexpr int OfBest = 1'500, LessForEach = 270;
    List<Ranked> clans;
    for (const Invented::Clan& clan : Invented::Clans) clans.Add({clan.Name, OfBest - LessForEach * clans.Count()});
    for (const auto& clan : server.accounts.Clans) {
        const std::map<int, int>& points = week == RaidWeek::This ? clan->Raids.Points : clan->Raids.PointsBefore;
        const auto own = points.find(boss);
        if (own == points.end()) continue;
        Ranked* known = clans.Find([&](const Ranked& one) { return one.Name == clan->Name; });
        // A clan of players that bears the name of an invented one gets its points on top, so that
        // the name doesn't appear twice: two falls at difficulty 1 raise 960 to 1200.
        if (known)
            known->Points += own->second;
        else
            clans.Add({clan->Name, own->second});
    }
    clans.Sort([](const Ranked& a, const Ranked& b) { return a.Points > b.Points; });
    return clans;
}
void TellRanking(GameServer& server, Session& session, const CP_MUNPA_RAID_RANK_INFO& request) {
    SP_MUNPA_RAID_RANK_INFO answer;
    answer._i3RaidIndex = request._i32RaidIndex;
    // Clans beyond the last slot are dropped, and slots beyond the last clan keep their defaults.
    const auto fill = [](auto& slots, const List<Ranked>& clans) {
        for (int i = 0; i < std::min<int>(clans.Count(), slots.Count()); ++i) {
            slots[i]._wcName = clans[i].Name;
            slots[i]._i32Point = static_cast<uint32_t>(clans[i].Points);
        }
    };
    const List<Ranked> now = RankingOf(server, request._i32RaidIndex, RaidWeek::This);
    fill(answer._i32RankInfo, now);
    fill(answer._i32BeforeRankInfo, RankingOf(server, request._i32RaidIndex, RaidWeek::Last));
    if (const auto& clan = session.Playing->Self->OwnClan) {
        // The own clan is looked for in the whole ranking, not just in the slots that are shown.
        // If it isn't there, the search stops at the end: behind 8 ranked clans its rank is 9.
        const auto own = std::ranges::find(now, clan->Name, &Ranked::Name);
        answer._i32MyRank = static_cast<int>(own - now.begin()) + 1; // without points it is behind all others
        answer._i32MyRankInfo._wcName = clan->Name;
        if (own != now.end()) answer._i32MyRankInfo._i32Point = static_cast<uint32_t>(own->Points);
    }
    session.Send(answer);
}

// The handlers use session.Playing without a check, so they are bound to the stage in which it is
// set.
const Answers<DescribeRaid, ServeRaid, TellDungeon, OpenDungeon, TellRanking> raids(Stage::Playing);
const EachSecond endOfRaids(EndRaids);
} // namespace

// The visited place has the boss as its number and the difficulty as its floor, the same order in
// which ServeRaid looks for it. The result must equal the key in Called, or wins wouldn't count.
static Clan::Raid RaidOf(const Visit& visit) {
    return {visit.Number(), visit.Floor()};
}
// This is the time until the clan's call ends. TellRaid sends the time that Places counts for the
// visit instead.
int SecondsOfRaid(const GameServer& server, const Hero& hero) {
    return static_cast<int>(SecondsLeft(server, hero, RaidOf(hero.Dungeon)));
}
void TellRaid(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    const Clan::Raid raid = RaidOf(hero.Dungeon);
    SP_BANGPA_RAID_PROCESS news;
    news._i32BossIndex = raid.Boss;
    news._i32Raiddiff = raid.Difficulty;
    news._i32Type = static_cast<int>(RaidProcess_Type::Join);
    news._ui32RemainTime = static_cast<uint32_t>(Places::SecondsLeft(server, hero));
    session.Send(news);
}
// Whether he has contributed enough for the prey. WinRaid asks this only after the win was
// counted, so a member who has given too little still helps his clan.
bool EarnsRaid(GameServer& server, const Hero& hero) {
    const Table::Row* row = FindRaid(server, RaidOf(hero.Dungeon));
    return row && HasGiven(hero, row->Int("contribution"));
}
int ReasonAgainstClanDungeon(GameServer& server, const Hero& hero, int dungeon) {
    const Table::Row* row = FindDungeon(server, dungeon);
    if (!row || !hero.OwnClan) return ENUM_ALL_ERROR_FAILED;
    // Players without a clan are refused above, so OwnClan can be used here. A shut dungeon is
    // reported before a contribution that is too small.
    if (!hero.OwnClan->Raids.Dungeons.contains(dungeon)) return CastleRefusal::DungeonIsShut;
    return HasGiven(hero, row->Int("contribution")) ? int{SUCCESS} : int{ClanRefusal::HasGivenTooLittle};
}
// Records the win for the player and his clan, then hands out the prey. The first part is skipped
// if he has left the clan or the call was removed meanwhile; the prey depends only on EarnsRaid.
void WinRaid(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Clan::Raid raid = RaidOf(hero.Dungeon);
    if (Clan* clan = hero.OwnClan.get(); clan && clan->Raids.Called.contains(raid)) {
        // Storing the end of this call is what makes WhyNotJoin refuse him until the raid is
        // called again.
        hero.Of<WonRaids>().Ends[raid] = clan->Raids.Called.at(raid);
        // Only the first win of a call is announced, but the points below are added for each
        // member who wins: two members at difficulty 3 bring 2 x 360 = 720.
        if (clan->Raids.Won.insert(raid).second)
            TellMembersOfRaid(server, *clan, SP_BANGPA_RAID_MESSAGE::IsWon, hero.Unique);
        clan->Raids.Points[raid.Boss] += PointsOfFall * raid.Difficulty;
    }
    if (!EarnsRaid(server, hero)) return;
    for (const Table::Row& row : server.world.ClientTable("Bangpa_Raid").Rows()) {
        // Each row for this boss is a draw of its own, so a boss with two rows gives two items.
        if (row.Int("boss") != raid.Boss) continue;
        const int prey = DrawFrom(server, row.Int("drops"));
        HandItem(*session.Playing, server.world.Items.at(prey), 1);
    }
}

} // namespace Server
