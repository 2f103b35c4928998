// The raids that clans call, and the dungeons that they open. Most clans in the ranking are invented.
#include "server/clans/ClanRaid.h"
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

namespace Server {

namespace {
using namespace ClanRaidState;
constexpr int MostCalls = 3; // a day

const Table::Row* FindRaid(GameServer& server, int raid, int difficulty) {
    return server.world.ClientTable("MunpaRaid").Find({{"raid", raid}, {"difficulty", difficulty}});
}
// Whether a member has at least this rank. The master has rank 1, deputies and elders have the next numbers, and plain
// members have 0. `lowestRank` is 0 when any member will do.
bool HasRank(const Hero& hero, int lowestRank) {
    const Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    return own && (lowestRank == 0 || (own->Rank != 0 && own->Rank <= lowestRank));
}
bool HasGiven(const Hero& hero, int contribution) {
    const Clan::Member* own = hero.OwnClan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    return own && own->Given >= contribution;
}
// Sends raid news to all members in the game, without the character `but`.
void TellMembersOfRaid(GameServer& server, const Clan& clan, int news, uint32_t but = 0) {
    SP_BANGPA_RAID_MESSAGE message;
    message._i32Type = news;
    for (Session* member : MembersThere(server, clan))
        if (member->Playing->Self->Unique != but) member->Send(message);
}

uint32_t SecondsLeft(GameServer& server, const Hero& hero, int raid, int difficulty) {
    if (!hero.OwnClan) return 0;
    const auto called = hero.OwnClan->Raids.Called.find({raid, difficulty});
    return called != hero.OwnClan->Raids.Called.end() && called->second > server.Clock()
               ? called->second - server.Clock()
               : 0;
}

struct RaidThere {
    int Boss = 0, Difficulty = 0; // 0: no raid
};
// The hardest raid on this boss that the clan has called and that still goes on.
RaidThere HardestOf(GameServer& server, const Clan& clan, int boss) {
    RaidThere hardest;
    for (const auto& [raid, endsAt] : clan.Raids.Called) { // in the order of difficulty, so the hardest comes last
        const auto& [of, difficulty] = raid;
        if (of == boss && endsAt > server.Clock()) hardest = {boss, difficulty};
    }
    return hardest;
}
// The hardest raid on this boss, or on another one if the clan hasn't called this boss.
RaidThere CalledRaid(GameServer& server, const Hero& hero, int boss) {
    if (!hero.OwnClan) return {};
    if (const RaidThere wanted = HardestOf(server, *hero.OwnClan, boss); wanted.Boss != 0) return wanted;
    for (const auto& [raid, endsAt] : hero.OwnClan->Raids.Called)
        if (endsAt > server.Clock()) return HardestOf(server, *hero.OwnClan, raid.first);
    return {};
}

void DescribeRaid(GameServer& server, Session& session, const CP_MUNPA_RAID_INFO& request) {
    const Hero& hero = *session.Playing->Self;
    const int raid = request._i32RaidIndex, difficulty = request._i32Raiddiff;
    const Table::Row* row = FindRaid(server, raid, difficulty);
    const Clan* clan = hero.OwnClan.get();
    const Clan::Member* own = clan ? hero.OwnClan->Find(hero.Unique) : nullptr;
    const int calls = clan ? clan->Done.RaidCalls : MostCalls;
    const bool canCall = row && calls < MostCalls && clan->Level >= row->Int("clan grade") &&
                         HasRank(hero, row->Int("lowest rank that calls it"));
    SP_MUNPA_RAID_INFO answer;
    answer._i32BossIndex = raid;
    answer._i32Raiddiff = difficulty;
    answer._i32SummonCnt = MostCalls - calls;
    answer._i32State = SecondsLeft(server, hero, raid, difficulty) != 0 ? CanEnter : canCall ? CanBegin : Nothing;
    answer._i32CurrentPoint = own ? own->Given : 0; // clients compare it with what the reward demands
    session.Send(answer);
}

int Call(GameServer& server, const Hero& hero, int raid, int difficulty) {
    const Table::Row* row = FindRaid(server, raid, difficulty);
    if (!row) return ENUM_ALL_ERROR_BANGPA_RAID_DATA;
    if (!HasRank(hero, row->Int("lowest rank that calls it"))) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_GRADE;
    Clan& clan = *hero.OwnClan;
    // another member has called it just now
    if (SecondsLeft(server, hero, raid, difficulty) != 0) return ENUM_ALL_ERROR_FAILED;
    if (clan.Done.RaidCalls >= MostCalls) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_COUNT;
    if (clan.Level < row->Int("clan grade")) return ENUM_ALL_ERROR_MUNPA_ERROR_LEVEL;
    if (clan.Coins < row->Int("coins")) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_MONEY;
    if (clan.Rubies < row->Int("diamonds")) return ENUM_ALL_ERROR_BANGPA_RAID_SUMMON_GOLD;
    clan.Pay({row->Int("coins"), row->Int("diamonds")});
    ++clan.Done.RaidCalls;
    clan.Raids.Called[{raid, difficulty}] = server.Clock() + static_cast<uint32_t>(row->Int("minutes")) * Days::Minute;
    clan.Raids.Won.erase({raid, difficulty});
    TellMembersOfRaid(server, clan, SP_BANGPA_RAID_MESSAGE::BossIsThere, hero.Unique);
    return SUCCESS;
}
// Ends called raids whose time is over. If the boss hasn't fallen, the members are told that the raid is lost.
void EndRaids(GameServer& server, Session& session) {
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
    std::map<std::pair<int, int>, uint32_t> Ends; // the same times as in Clan::Raiding::Called
};

// returns why he can't, or SUCCESS
int WhyNotJoin(GameServer& server, Session& session, std::pair<int, int> raid, const DungeonKind* place) {
    Hero& hero = *session.Playing->Self;
    if (!place || SecondsLeft(server, hero, raid.first, raid.second) == 0) return ENUM_ALL_ERROR_FAILED;
    const bool hasWon = hero.Of<WonRaids>().Ends[raid] == hero.OwnClan->Raids.Called[raid];
    return hasWon ? int{ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT} : Places::ReasonNotToEnter(server, session, place);
}
void Raid(GameServer& server, Session& session, const CP_MUNPA_RAID_PROCESS& request) {
    Hero& hero = *session.Playing->Self;
    const auto type = RaidProcess_Type{request._i32Type};
    const bool isAnyMeant = type != RaidProcess_Type::Summon && request._i32Raiddiff == 0;
    const auto [raid, difficulty] = isAnyMeant ? CalledRaid(server, hero, request._i32BossIndex)
                                               : RaidThere{request._i32BossIndex, request._i32Raiddiff};
    SP_BANGPA_RAID_PROCESS answer;
    answer._i32BossIndex = raid;
    answer._i32Raiddiff = difficulty;
    answer._i32Type = request._i32Type;
    answer._ui32RemainTime = SecondsLeft(server, hero, raid, difficulty);
    switch (type) {
    case RaidProcess_Type::Summon: {
        const int result = Call(server, hero, raid, difficulty);
        answer._ui32RemainTime = SecondsLeft(server, hero, raid, difficulty); // the raid has just begun
        session.Send(answer, result);
        if (result == SUCCESS) session.Send(hero.OwnClan->Treasury());
        return;
    }
    case RaidProcess_Type::Join: {
        const DungeonKind* place = Places::Find(server, Places::ClanRaid, raid, difficulty);
        if (const int reason = WhyNotJoin(server, session, {raid, difficulty}, place))
            return session.Send(answer, reason);
        Places::EnterPlace(server, session, *place); // this also tells the client that it is there
        // the visit ends together with the raid
        return Places::EndVisitIn(server, hero, static_cast<int>(answer._ui32RemainTime));
    }
    case RaidProcess_Type::Exit: session.Send(answer, answer.HasLeft); return Places::LeavePlace(server, session);
    case RaidProcess_Type::Summon_Check: return session.Send(answer, answer.IsRunning);
    default: return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    }
}

// --- The dungeons of clans

const Table::Row* FindDungeon(GameServer& server, int dungeon) {
    return server.world.ClientTable("MunpaDungeonInfo").Find({{"dungeon", dungeon}});
}
int ButtonOfOpen(const Hero& hero, const Table::Row& dungeon) {
    return HasGiven(hero, dungeon.Int("contribution")) ? CanEnter : Nothing;
}
int ButtonOfShut(const Hero& hero, const Table::Row& dungeon) {
    return HasRank(hero, dungeon.Int("lowest rank that opens it")) ? CanBegin : Nothing;
}
void TellDungeon(GameServer& server, Session& session, const CP_MUNPA_RAID_DUNGEON_INFO& request) {
    const Hero& hero = *session.Playing->Self;
    constexpr int Easiest = 1; // the dungeon is the same for each difficulty
    const Table::Row* raid = FindRaid(server, request._i3RaidIndex, Easiest);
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
    if (mayOpen && !hero.OwnClan->Raids.Dungeons.contains(row->Int("dungeon")))
        hero.OwnClan->Raids.Dungeons.insert(row->Int("dungeon"));
    else
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

// --- The ranking

constexpr int PointsOfFall = 120; // for the fall of a boss; multiplied by the difficulty
struct Ranked {
    std::string Name;
    int Points;
};
enum class RaidWeek { This, Last };
// Clans of players among some invented ones. The order of the invented ones differs by raid and week.
List<Ranked> RankingOf(const GameServer& server, int raid, RaidWeek week) {
    static constexpr std::array invented{Invented::Dragons, Invented::Tortoises, Invented::Tigers, Invented::Birds,
                                         "매화파"};
    constexpr int OfBest = 1'500, LessForEach = 270;
    List<Ranked> clans;
    for (size_t i = 0; i < invented.size(); ++i) {
        const int turn = raid + (week == RaidWeek::This ? 0 : 2);
        const int place = (static_cast<int>(i) + turn) % static_cast<int>(invented.size());
        clans.Add({invented[i], OfBest - LessForEach * place});
    }
    for (const auto& clan : server.accounts.Clans) {
        const std::map<int, int>& points = week == RaidWeek::This ? clan->Raids.Points : clan->Raids.PointsBefore;
        const auto own = points.find(raid);
        if (own == points.end()) continue;
        Ranked* known = clans.Find([&](const Ranked& one) { return one.Name == clan->Name; });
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
        const auto own = std::ranges::find(now, clan->Name, &Ranked::Name);
        answer._i32MyRank = static_cast<int>(own - now.begin()) + 1; // without points it is behind all others
        answer._i32MyRankInfo._wcName = clan->Name;
        if (own != now.end()) answer._i32MyRankInfo._i32Point = static_cast<uint32_t>(own->Points);
    }
    session.Send(answer);
}

const Answers<DescribeRaid, Raid, TellDungeon, OpenDungeon, TellRanking> raids(Stage::Playing);
const EachSecond endOfRaids(EndRaids);
} // namespace

void TellRaid(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    const int raid = hero.Dungeon.Number(), difficulty = hero.Dungeon.Floor();
    SP_BANGPA_RAID_PROCESS news;
    news._i32BossIndex = raid;
    news._i32Raiddiff = difficulty;
    news._i32Type = static_cast<int>(RaidProcess_Type::Join);
    news._ui32RemainTime =
        std::min(SecondsLeft(server, hero, raid, difficulty), static_cast<uint32_t>(Places::SecondsLeft(server, hero)));
    session.Send(news);
}
bool EarnsRaid(GameServer& server, const Hero& hero) {
    const Table::Row* raid = FindRaid(server, hero.Dungeon.Number(), hero.Dungeon.Floor());
    return raid && HasGiven(hero, raid->Int("contribution"));
}
int ReasonAgainstClanDungeon(GameServer& server, const Hero& hero, int dungeon) {
    const Table::Row* row = FindDungeon(server, dungeon);
    if (!row || !hero.OwnClan) return ENUM_ALL_ERROR_FAILED;
    if (!hero.OwnClan->Raids.Dungeons.contains(dungeon)) return CastleAction::DungeonIsShut;
    return HasGiven(hero, row->Int("contribution")) ? int{SUCCESS} : int{ClanRefusal::HasGivenTooLittle};
}
void WinRaid(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int raid = hero.Dungeon.Number();
    const std::pair called{raid, hero.Dungeon.Floor()};
    if (Clan* clan = hero.OwnClan.get(); clan && clan->Raids.Called.contains(called)) {
        hero.Of<WonRaids>().Ends[called] = clan->Raids.Called.at(called);
        if (clan->Raids.Won.insert(called).second)
            TellMembersOfRaid(server, *clan, SP_BANGPA_RAID_MESSAGE::IsWon, hero.Unique);
        clan->Raids.Points[raid] += PointsOfFall * called.second;
    }
    if (!EarnsRaid(server, hero)) return;
    for (const Table::Row& row : server.world.ClientTable("Bangpa_Raid").Rows())
        if (row.Int("boss") == raid)
            HandItem(*session.Playing, server.world.Items.at(DrawFrom(server, row.Int("drops"))), 1);
}

} // namespace Server
