// The contest between the clans of all servers. Everybody else in its ranking is invented.
#include "protocol/Castles.h"
#include "server/Channels.h"
#include "server/Feature.h"
#include "server/Ranks.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/dungeons/DungeonTimes.h"
#include "server/dungeons/Places.h"

namespace Server {

namespace {
const char* OwnServer(const Session& session) {
    const Channel* own = FindChannel(session.Channel);
    return own ? own->Name : "";
}

// The boss of the contest. It is the only monster on its map.
Field::Boss BossNow(GameServer& server, const Session& session) {
    const int map = Places::Find(server, DungeonKind::ClanContest)->Map;
    return server.FieldOn(session.Channel, map).BossAt(server.world.Maps.at(map).Places[0].At, server.Now());
}

// The player's clan is always the first: only that one brings its members a title, which nobody could see here
// otherwise. 0 for players without a clan, who don't take part.
int RankOf(const Hero& hero) {
    return hero.OwnClan ? 1 : 0;
}

// The clan that has felled the boss of the contest last, by server of the list. Until players do it is an invented one.
struct ContestSlayers {
    struct Slayer {
        std::string Clan, Master;
        int Mark = 0;
    };
    std::map<int, Slayer> Last;
};
auto& SlayersOf(const GameServer& server) {
    return server.accounts.Common.Of<ContestSlayers>().Last;
}
void RememberSlayer(const GameServer& server, int channel, const std::string& name) {
    const auto hero = server.accounts.Named(channel, name);
    if (!hero || !hero->OwnClan) return;
    const Clan& clan = *hero->OwnClan;
    SlayersOf(server)[channel] = {clan.Name, clan.Master().Name, NumberOfMark(clan.Mark)};
}
void FillSlayer(const GameServer& server, const Session& session, WorldBangPa_CurStatus& best) {
    const auto& slayers = SlayersOf(server);
    const auto known = slayers.find(session.Channel);
    const bool isKnown = known != slayers.end();
    const Stranger other = StrangerOf(session.Channel, 1);
    const ContestSlayers::Slayer slayer =
        isKnown ? known->second
                : ContestSlayers::Slayer{other.Clan, other.Name, NumberOfMark(MarkOfInvented(other.Clan))};
    best._strBossKill_ServerName = isKnown ? OwnServer(session) : other.From.Name;
    best._strBossKill_BangpaName = slayer.Clan;
    best._strBossKill_MasterName = slayer.Master;
    best._i32BossKill_BangpaIcon_ID = slayer.Mark;
}

constexpr int BestScore = 31'000, BetweenRanks = 3'000, Contenders = 500;
constexpr int BestGrade = 1; // the client's window explains from which score on a clan has it
void TellContest(GameServer& server, Session& session, const CP_WORLDBANGPA_OPEN&) {
    SP_WORLDBANGPA_OPEN answer;
    const bool takesPart = RankOf(*session.Playing->Self) != 0;
    answer._i32Score = takesPart ? BestScore : 0;
    answer._i32Ranking = RankOf(*session.Playing->Self);
    answer._i32AllRank_Player = Contenders;
    answer._i32GradeID = takesPart ? BestGrade : 0;
    answer._ui32BossAppear_TimeStamp = static_cast<uint32_t>(BossNow(server, session).WaitMs / 1000);
    const auto [usual, charged] = Places::TimeInClanContest(server, *session.Playing->Self);
    answer._ui32Basic_TimeStamp = static_cast<uint32_t>(usual);
    answer._ui32Charge_TimeStamp = static_cast<uint32_t>(charged);
    WorldBangPa_CurStatus& best = answer._WorldBangPa_CurStateinfo;
    const Stranger leader = StrangerOf(session.Channel, 0);
    FillSlayer(server, session, best);
    best._strRankPlayer_ServerName = takesPart ? OwnServer(session) : leader.From.Name;
    best._strRankPlayer_Name = takesPart ? session.Playing->Self->Name : leader.Name;
    session.Send(answer);
}
void RankContest(GameServer&, Session& session, const CP_WORLDBANGPA_RANKING& request) {
    SP_WORLDBANGPA_RANKING answer;
    const Hero& hero = *session.Playing->Self;
    for (int i = 0; i < answer._Info_Ranking.Count(); ++i) {
        WorldBangPa_Ranking& who = answer._Info_Ranking[i];
        who._i32Rank = i + 1;
        who._i32Score = BestScore - BetweenRanks * i;
        if (who._i32Rank == RankOf(hero)) {
            who._strPlayerName = hero.Name;
            who._strServerName = OwnServer(session);
            who._strBangPaName = hero.OwnClan->Name;
            continue;
        }
        const Stranger rival = StrangerOf(session.Channel, i, request._i32Type == request.LastTime ? 1 : 0);
        who._strPlayerName = rival.Name;
        who._strServerName = rival.From.Name;
        who._strBangPaName = rival.Clan;
    }
    session.Send(answer);
}

// --- The boss of the clans' contest. Everybody on its map is told when it comes, how wounded it is, and who has slain
// it

const NpcKind& BossOf(const World& world, const Hero& there) {
    return world.Npcs.at(world.Maps.at(there.Map).Places[0].Npc);
}
void TellBossIsThere(const GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    SP_WORLDBANGPA_NOTICE_BOSSKILL news;
    news._i32Type = news.Appears;
    news._i32BossIndex = BossOf(server.world, hero).Index;
    news._i32MapIndex = hero.Map;
    session.Send(news);
}
// Whoever slays the boss gets the rewards that the client's window promises to the clan that slays it and to the best
// player. That is possible once a day.
struct SlainToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsPaid = false;
};
void RewardSlayer(GameServer& server, Player& player) {
    bool& isPaid = player.Self->Of<SlainToday>().IsPaid;
    if (isPaid) return;
    isPaid = true;
    for (const Table::Row& promised : server.world.ClientTable("WorldBangpaRewardInfo").Rows())
        for (const auto& [item, count] : promised.Pairs("items", "counts"))
            if (item != 0) HandItem(player, server.world.Items.at(item), count);
}
bool IsInContest(const Hero& hero) {
    return hero.Dungeon.Place && hero.Dungeon.Place->Type == Places::TypeOfClanContest;
}
struct ToldBoss {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // players are told when they come into the boss's map
    bool IsThere = false;
};
void GreetInContest(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsInContest(hero)) return;
    const bool isThere = BossNow(server, session).WaitMs == 0;
    hero.Of<ToldBoss>().IsThere = isThere;
    if (isThere) TellBossIsThere(server, session);
}
void TellLifeOfBoss(GameServer& server, Session& session) { // only while it is wounded
    const NpcKind& boss = BossOf(server.world, *session.Playing->Self);
    SP_WORLDBANGPA_BOSS_INFO life;
    life._i32_BossIndex = boss.Index;
    life._i32_CurHP = server.FieldOf(session).LifeOf(boss.Index);
    life._i32_MaxHP = boss.Hp;
    if (life._i32_CurHP > 0 && life._i32_CurHP < life._i32_MaxHP) session.Send(life);
}
void TellFallOfBoss(const GameServer& server, Session& session, const std::string& slainBy) {
    const Hero& hero = *session.Playing->Self;
    const auto slayer = server.accounts.Named(session.Channel, slainBy);
    SP_WORLDBANGPA_NOTICE_BOSSKILL news;
    news._i32Type = news.Falls;
    news._i32BossIndex = BossOf(server.world, hero).Index;
    news._i32MapIndex = hero.Map;
    news._strBossKill_PlayerName = slainBy;
    news._strBossKill_ServerName = OwnServer(session);
    news._strBossKill_BangpaName =
        slayer && slayer->OwnClan ? slayer->OwnClan->Name : slainBy; // without a clan, himself
    session.Send(news);
}
void FollowBoss(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsInContest(hero)) return;
    TellLifeOfBoss(server, session);
    const Field::Boss boss = BossNow(server, session);
    const bool isThere = boss.WaitMs == 0;
    if (std::exchange(hero.Of<ToldBoss>().IsThere, isThere) == isThere) return;
    if (isThere) return TellBossIsThere(server, session);
    TellFallOfBoss(server, session, boss.SlainBy);
    RememberSlayer(server, session.Channel, boss.SlainBy);
    if (boss.SlainBy == hero.Name) RewardSlayer(server, *session.Playing);
}

const Greeting greetingInContest(GreetInContest);
const EachSecond followingOfBoss(FollowBoss);

// --- The title of the first clan. Members get it with the clan and lose it when they leave

struct ToldRank {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told
    int Place = 0;
};
void TellRank(GameServer&, Session& session) {
    const int place = RankOf(*session.Playing->Self);
    session.Playing->Self->Of<ToldRank>().Place = place;
    SP_WORLDBANGPA_RANK_BUFF own;
    own._i32BuffRank = place;
    session.Send(own);
    SP_WORLDBANGPA_RANK_TITLE title;
    title._ui32FieldUnique = session.Playing->Id;
    title._i32BuffRank = place;
    session.Send(title);
}
void FollowRank(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Of<ToldRank>().Place != RankOf(hero)) TellRank(server, session);
}
const Greeting rank(TellRank);
const EachSecond members(FollowRank);

const Answers<TellContest, RankContest> contest(Stage::Playing);
} // namespace

} // namespace Server
