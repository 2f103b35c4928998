#include "server/castles/Towers.h"

#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Declaration.h"
#include "server/dungeons/Places.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server::Castles {

namespace {
using enum _TextData_CastleInfo::Defender;
constexpr int Whole = 10'000;

int SecondsOf(const GameServer& server, const Course& course) {
    return server.Clock() > course.Start ? static_cast<int>(server.Clock() - course.Start) : 0;
}

// Who or what falls there, and when. The own tower falls by its life.
struct Fall {
    int At, Npc;
    const Invented::Clan& By;
};
const Fall Falls[] = {{4 * Minute, Gate, Invented::Clans[1]},
                      {7 * Minute, RedEar, Invented::Clans[0]},
                      {20 * Minute, SouthTower, Invented::Clans[0]}};

void TellFall(Session& session, int npc, const Invented::Clan& by) {
    constexpr int HasFallen = 1;
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32Type = HasFallen;
    news.i32NpcIndex = npc;
    news._wcOwnerClanName = by.Name;
    session.Send(news);
}

struct ToldTowers {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes is told how they stand
    int Seconds = -1;                                        // of the battle, -1 outside
    int Own = Whole;
    int OutAt = 0; // after the own one has fallen
};
void FollowTowers(GameServer& server, Session& session) {
    constexpr int Leaves = 2, TimeToGo = 5;
    Hero& hero = *session.Playing->Self;
    ToldTowers& told = hero.Of<ToldTowers>();
    const Course course = CourseOf(server, hero, OfServers);
    if (!IsInBattle(hero) || hero.Dungeon.Number() != OfServers || !course.IsBattle) {
        told = {};
        return;
    }
    const int now = SecondsOf(server, course), before = std::exchange(told.Seconds, now);
    const int own = TowersOf(server, hero)[OwnTeam], ownBefore = std::exchange(told.Own, own);
    if (before < 0) return;
    for (const Fall& fall : Falls)
        if (before < fall.At && fall.At <= now) TellFall(session, fall.Npc, fall.By);
    constexpr int Step = 100; // a per cent less is news
    if (own / Step != ownBefore / Step) TellTowers(server, session);
    if (own == 0 && ownBefore > 0) {
        TellFall(session, EastTower, Invented::Clans[0]);
        told.OutAt = now + TimeToGo;
    }
    if (told.OutAt == 0 || now < told.OutAt) return;
    SP_TAVRIN_CASTLE_BATTLEMAP out;
    out.i32Type = Leaves;
    out.i32CastleIndex = OfServers;
    session.Send(out);
    constexpr uint32_t Pause = 20; // in which he reads why he had to go
    hero.Of<Declaration>().HearsAt = server.Clock() + Pause;
    LeaveBattle(server, session);
}
const EachSecond ofTowers(FollowTowers);
} // namespace

std::array<int, 3> TowersOf(const GameServer& server, Hero& hero) {
    constexpr int Wave = 3 * Minute, Calm = Minute, Attack = Minute; // after the calm; then it is calm again
    constexpr int Loss = 15, Saved = 500;                            // each second of an attack, and by each kill
    const Course course = CourseOf(server, hero, OfServers);
    const int seconds = course.IsBattle ? SecondsOf(server, course) : 0;
    const int attacked = seconds / Wave * Attack + std::clamp<int>(seconds % Wave - Calm, 0, Attack);
    const int level = DefenderLevel(server, hero, CastleOfAllServers, EastTower);
    const int lost = attacked * Loss * 10 / (9 + level) - hero.Dungeon.Kills * Saved;
    constexpr int SouthFalls = 20 * Minute;
    return {std::clamp(Whole - lost, 0, Whole), 9'800 - seconds * 5 / 3,
            std::max(8'500 - seconds * 8'500 / SouthFalls, 0)};
}
int WinnerBy(const std::array<int, 3>& towers) {
    int best = 0;
    for (int i = 1; i < 3; ++i)
        if (towers[static_cast<size_t>(i)] > towers[static_cast<size_t>(best)]) best = i;
    constexpr int PerCent = 100;
    for (int i = 0; i < 3; ++i) // the same for who watches them
        if (i != best && towers[static_cast<size_t>(i)] / PerCent == towers[static_cast<size_t>(best)] / PerCent)
            return Draw;
    return best;
}

} // namespace Server::Castles
