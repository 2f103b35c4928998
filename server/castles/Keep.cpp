#include "server/castles/Keep.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"

namespace Server::Castles {

namespace {
constexpr int FirstTower = SiegeRules::FirstHomeTower, Keep = SiegeRules::HomeKeep;
constexpr int Buildings = Keep - FirstTower + 1; // two towers and the keep
constexpr Spot BeforeKeep{54, 52};

struct KeepFight {
    ClanBanner Holder{}; // the players' clan that holds the keep; None: its invented lords do
    std::array<int, Buildings> Lives{WholeLife, WholeLife, WholeLife};
    std::array<uint32_t, Buildings> ReturnAt{}; // when each fallen building stands again; 0 while it stands
    uint32_t AssaultAt = 0;                     // when soldiers come next
    uint32_t FoughtUntil = 0;                   // the last second of the battle so far
    std::map<ClanBanner, int> Points;           // the points of each clan
};
struct KeepFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    // by server of the list; each battle begins anew once everybody has left the one before
    std::map<int, KeepFight> On;
};
KeepFight& KeepOn(GameServer& server, int channel) {
    return server.Of<KeepFights>().On[channel];
}

void TellHolder(const GameServer& server, Session& session, const KeepFight& fight) {
    Hero& hero = *session.Playing->Self;
    const auto clan = ClanWith(server, fight.Holder);
    SP_TAVRIN_MESSAGE_BROADCAST news;
    news.i32CastleIndex = HomeCastle;
    news.i32Type = clan && clan == hero.OwnClan ? BattleCall::ToDefenders : BattleCall::ToAttackers;
    news.ui32BattleEndTimeStmap = CourseOf(server, hero, HomeCastle).End();
    news._wcOwnerClanName = clan ? clan->Name : LordsInBattle(hero).Name;
    session.Send(news);
}

// --- What happens in a second of the battle, in this order

// The clan that has the castle holds the keep at first. All buildings stand up at once.
constexpr uint32_t EachAssault = 180;
KeepFight NewFight(const GameServer& server, Field& field, const List<Session*>& fighters) {
    const uint32_t now = server.Clock();
    KeepFight fight;
    for (const Session* each : fighters) {
        Hero& hero = *each->Playing->Self;
        const bool isOwn =
            HoldsCastle(server, hero, HomeCastle) || BannerOf(hero) == LordsAfterBattle(server, hero).Banner;
        if (isOwn) fight.Holder = BannerOf(hero);
    }
    field.TakeFallen(FirstTower, Keep);
    for (const int npc : {Soldiers, Garrison}) field.Remove(npc); // those who are left of the last battle
    fight.ReturnAt.fill(now);
    fight.AssaultAt = now + EachAssault / 3;
    return fight;
}
void RaiseFallen(Field& field, KeepFight& fight, uint32_t now) {
    for (int i = 0; i < Buildings; ++i) {
        uint32_t& returnAt = fight.ReturnAt[static_cast<size_t>(i)];
        if (returnAt == 0 || now < returnAt) continue;
        returnAt = 0;
        field.Raise(FirstTower + i, fight.Holder);
    }
}
// Every few minutes soldiers whom nobody plays come to attack or defend the keep. Those who attack also batter it.
void Assail(Field& field, KeepFight& fight, uint32_t now) {
    constexpr uint32_t EachBlow = 3;
    constexpr int OfLife = 2 * Field::Percent; // what a blow takes of the keep's life
    const bool isHeldByPlayers = fight.Holder != ClanBanner::None;
    if (now >= fight.AssaultAt) {
        fight.AssaultAt = now + EachAssault;
        field.Raise(isHeldByPlayers ? Soldiers : Garrison, ClanBanner::None, BeforeKeep, PartyOfSoldiers);
    }
    if (isHeldByPlayers && field.PercentOf(Soldiers) > 0 && now % EachBlow == 0) field.Wear(Keep, OfLife);
}
// Whoever fells the keep has it until somebody else fells it. None: soldiers have felled it.
void PassKeepTo(ClanBanner clan, Field& field, KeepFight& fight) {
    fight.Holder = clan;
    field.Remove(clan == ClanBanner::None ? Soldiers : Garrison); // the party that fought for the keep goes
    for (int npc = FirstTower; npc < Keep; ++npc)                 // towers that stand now fight for the new holder
        if (field.PercentOf(npc) > 0) field.Raise(npc, clan);
}
void TakeFalls(const GameServer& server, Field& field, const List<Session*>& fighters, KeepFight& fight) {
    constexpr int PointsOfTower = 50, PointsOfKeep = 100;
    for (const Field::Fall& fall : field.TakeFallen(FirstTower, Keep)) {
        fight.ReturnAt[static_cast<size_t>(fall.Npc - FirstTower)] =
            server.Clock() + TimeToReturn(server.world, fall.Npc);
        const auto hero = server.accounts.Numbered(fall.By);
        const ClanBanner clan = hero ? BannerOf(*hero) : ClanBanner::None;
        if (clan != ClanBanner::None) fight.Points[clan] += fall.Npc == Keep ? PointsOfKeep : PointsOfTower;
        for (Session* each : fighters) each->Playing->Self->Dungeon.HasNews = true;
        if (fall.Npc != Keep) continue;
        PassKeepTo(clan, field, fight);
        for (Session* each : fighters) TellHolder(server, *each, fight);
    }
}
void TellLivesOfKeep(GameServer& server, const List<Session*>& fighters) {
    SP_TAVRIN_CASTLE_NPC_HP_BROADCAST news;
    FillLivesOfKeep(server, *fighters.First(), news.byDoorNpcHPpercent);
    for (Session* each : fighters) each->Send(news);
}
void FollowBattle(GameServer& server, const BattleUnderWay& battle) {
    const uint32_t now = server.Clock();
    KeepFight& fight = KeepOn(server, battle.Channel);
    Field& field = server.FieldOf(*battle.Fighters.First());
    const bool isNew = battle.When.BeginsAnew(now, fight.FoughtUntil);
    if (isNew) fight = NewFight(server, field, battle.Fighters);
    fight.FoughtUntil = now;
    RaiseFallen(field, fight, now);
    Assail(field, fight, now);
    TakeFalls(server, field, battle.Fighters, fight);
    const auto before = fight.Lives;
    for (int i = 0; i < Buildings; ++i) fight.Lives[static_cast<size_t>(i)] = HundredthsLeft(field, FirstTower + i);
    if (isNew || fight.Lives != before) TellLivesOfKeep(server, battle.Fighters);
}
const EachSecondForAll keeps([](GameServer& server) {
    for (const BattleUnderWay& battle : BattlesUnderWay(server, HomeCastle)) FollowBattle(server, battle);
});
} // namespace

void FillLivesOfKeep(GameServer& server, const Session& session, WireArray<int, 4>& lives) {
    const auto& own = KeepOn(server, session.Channel).Lives;
    for (int i = 0; i < lives.Count(); ++i) lives[i] = i < Buildings ? own[static_cast<size_t>(i)] : WholeLife;
}
uint32_t KeepReturnsAt(GameServer& server, const Session& session) {
    return KeepOn(server, session.Channel).ReturnAt.back();
}
bool IsKeepFoughtSince(GameServer& server, const Session& session, uint32_t time) {
    return KeepOn(server, session.Channel).FoughtUntil >= time;
}
ClanBanner HolderOfKeep(GameServer& server, const Session& session) {
    return KeepOn(server, session.Channel).Holder;
}
int PointsOfOwnClan(GameServer& server, const Session& session) {
    const auto& points = KeepOn(server, session.Channel).Points;
    const auto own = points.find(BannerOf(*session.Playing->Self)); // without a clan nobody earns points
    return own == points.end() ? 0 : own->second;
}
std::map<ClanBanner, int> PointsOfRivals(GameServer& server, const Session& session) {
    std::map<ClanBanner, int> rivals = KeepOn(server, session.Channel).Points;
    std::erase_if(rivals, [&](const auto& each) { return PlayedClan(server, each.first) == nullptr; });
    rivals.erase(BannerOf(*session.Playing->Self));
    return rivals;
}
int RankAtKeep(GameServer& server, const Session& session) {
    const int points = PointsOfOwnClan(server, session);
    if (points == 0) return 0;
    const auto invented = std::ranges::count_if(PointsOfOthers, [&](int other) { return other >= points; });
    const auto rivals = std::ranges::count_if(PointsOfRivals(server, session),
                                              [&](const auto& rival) { return rival.second > points; });
    return static_cast<int>(1 + invented + rivals);
}

} // namespace Server::Castles
