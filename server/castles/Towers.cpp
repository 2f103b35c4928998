#include "server/castles/Towers.h"
#include "protocol/Castles.h"
#include "server/ForTrying.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/clans/Clan.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server::Castles {

namespace {
constexpr uint32_t EachBlow = 12;

// How many percent of a tower's life each blow takes. The last server's tower falls first, so the second server wins if
// no player helps.
int BlowAgainst(int team) {
    return team == Servers - 1 ? 2 : 1;
}

struct TowerFight {
    std::array<int, Servers> Lives{WholeLife, WholeLife, WholeLife};
    uint32_t FoughtUntil = 0; // the last second of the battle so far
    uint32_t DecidedAt = 0;   // when the tower of the players' server has fallen, or both others; 0 before
    bool IsGuarded = false;   // the guards of a clan that holds the castle have come

    bool Stands(int team) const { return Lives[static_cast<size_t>(team % Servers)] > 0; }
    // each server strikes the tower of the one before it, as long as its own tower stands
    bool IsStruck(int team) const { return Stands(team) && Stands(team + 1); }
    bool IsOpen() const { return Stands(0) && (Stands(1) || Stands(2)); } // neither won nor lost yet
};
struct TowerFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    // by server of the list; each battle begins anew once everybody has left the one before
    std::map<int, TowerFight> On;
};
TowerFight& FightOn(GameServer& server, int channel) {
    return server.Of<TowerFights>().On[channel];
}

// A player in this battle whose clan holds the castle; null when there is none.
Hero* OwnerAmong(const GameServer& server, const List<Session*>& fighters) {
    for (Session* each : fighters)
        if (Hero& hero = *each->Playing->Self; HoldsCastle(server, hero, CastleOfServers)) return &hero;
    return nullptr;
}
void PostGuards(const GameServer& server, Field& field, Hero& owner) {
    constexpr Spot BeforeTower{26, 61}, BesideTower{22, 65};
    const CastleDefence defence(server, field, &owner, OlderCastle::OfServers);
    defence.PostGuards(Post::AtGate, BeforeTower, BannerOf(owner));
    defence.PostGuards(Post::Within, BesideTower, BannerOf(owner));
}
// What a blow takes of the tower of the players' server. Guards take the blows first. After them the best of the
// owner's three towers counts.
int LossOfOwn(const GameServer& server, Field& field, Hero* owner, int loss) {
    if (!owner) return loss;
    const CastleDefence defence(server, field, owner, OlderCastle::OfServers);
    if (defence.HoldOff(Post::AtGate) || defence.HoldOff(Post::Within)) return 0;
    using enum _TextData_CastleInfo::Defender;
    int level = 1;
    for (const auto tower : {EastTower, WestTower, SouthTower}) level = std::max(level, defence.LevelOf(tower));
    return LossOfBuilding(loss, level);
}

void StrikeTowers(const GameServer& server, Field& field, const TowerFight& fight, Hero* owner) {
    for (int team = 0; team < Servers; ++team) {
        if (!fight.IsStruck(team)) continue;
        const int loss = BlowAgainst(team) * Field::Percent;
        field.Wear(OwnTower + team, team == OwnServer ? LossOfOwn(server, field, owner, loss) : loss);
    }
}
// Who has felled a tower: the clan of a player, or the clan that leads the server whose soldiers strike it.
std::string VictorOver(const GameServer& server, const Field::Fall& fall) {
    const auto hero = server.accounts.Numbered(fall.By);
    if (hero) return hero->OwnClan ? hero->OwnClan->Name : OwnArmy.Leader.Name;
    const int team = fall.Npc - OwnTower;
    return Armies[(team + 1) % Servers].Leader.Name;
}
void TellFall(const GameServer& server, const List<Session*>& fighters, const Field::Fall& fall) {
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32Type = CastleNpcNews::Falls;
    news.i32NpcIndex = fall.Npc;
    news._wcOwnerClanName = VictorOver(server, fall);
    for (Session* each : fighters) each->Send(news);
}
void LeadOut(GameServer& server, const List<Session*>& fighters) {
    for (const bool leadsClan : {false, true}) // masters last: with their end it is over for who follows them
        for (Session* each : fighters) {
            if (each->Playing->Self->LeadsClan() != leadsClan) continue;
            SP_TAVRIN_CASTLE_BATTLEMAP out;
            out.i32Type = BattleMove::Leave;
            out.i32CastleIndex = CastleOfServers;
            each->Send(out);
            LeaveBattle(server, *each);
        }
}
void BeginBattle(Field& field, TowerFight& fight) {
    fight = {};
    field.TakeFallen(OwnTower, LastToFell); // what fell in an earlier battle
    for (int npc = OwnTower; npc <= LastToFell; ++npc) field.Raise(npc);
    TakeGuardsAway(field);
}
// One second of the battle.
void FollowTowers(GameServer& server, const BattleUnderWay& battle) {
    constexpr uint32_t Farewell = 8;
    const uint32_t now = server.Clock();
    TowerFight& fight = FightOn(server, battle.Channel);
    Field& field = server.FieldOf(*battle.Fighters.First());
    const bool isNew = battle.When.BeginsAnew(now, fight.FoughtUntil, fight.DecidedAt != 0);
    if (isNew) BeginBattle(field, fight);
    fight.FoughtUntil = now;
    Hero* owner = OwnerAmong(server, battle.Fighters);
    if (owner && !fight.IsGuarded) {
        fight.IsGuarded = true;
        PostGuards(server, field, *owner);
    }
    if (fight.DecidedAt != 0) {
        if (now >= fight.DecidedAt + Farewell) LeadOut(server, battle.Fighters);
        return;
    }
    if (now % EachBlow == 0) StrikeTowers(server, field, fight, owner);
    for (const Field::Fall& fall : field.TakeFallen(OwnTower, LastToFell)) TellFall(server, battle.Fighters, fall);
    const auto before = fight.Lives;
    for (int team = 0; team < Servers; ++team)
        fight.Lives[static_cast<size_t>(team)] = HundredthsLeft(field, OwnTower + team);
    if (!fight.IsOpen()) fight.DecidedAt = now;
    if (isNew || fight.Lives != before) // clients still show the towers of the battle before
        for (Session* each : battle.Fighters) TellTowers(server, *each);
}
const EachSecondForAll towers([](GameServer& server) {
    for (const BattleUnderWay& battle : BattlesUnderWay(server, CastleOfServers)) FollowTowers(server, battle);
});
} // namespace

int TeamOf(const Hero& hero) {
    return IsInBattleFor(hero, CastleOfServers) ? OwnServer + 1 : 0;
}
std::array<int, Servers> LivesOfTowers(GameServer& server, const Session& session) {
    return FightOn(server, session.Channel).Lives;
}
// Whoever's tower has the most life left; among equals it isn't the players' server, which must have done something for
// it. Once the time is over, it is enough that their tower still stands. Where all is only tried out, friends win the
// battle for them.
int WinnerNow(GameServer& server, const Session& session) {
    const TowerFight& fight = FightOn(server, session.Channel);
    const bool isOver = !CourseOf(server, *session.Playing->Self, CastleOfServers).IsBattle();
    if ((isOver || ForTrying::IsWorldReady) && fight.Stands(OwnServer)) return OwnServer;
    const auto lifeOf = [&](int team) { return fight.Lives[static_cast<size_t>(team)]; };
    int best = OwnServer;
    for (int team = 1; team < Servers; ++team)
        if (lifeOf(team) >= lifeOf(best)) best = team;
    return fight.Stands(best) ? best : Nobody;
}
bool IsDecided(GameServer& server, const Session& session) {
    return FightOn(server, session.Channel).DecidedAt != 0;
}

} // namespace Server::Castles
