// Fights for the strong points: defenders and soldiers come to the tower, soldiers strike it, and it falls or
// withstands.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/field/Villains.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server::StrongPoints {

static constexpr Spot AtGate{36, 61}, BesideTower{44, 61}, OfAttackers{33, 61}, OfDefenders{50, 61};

PointFight& FightAt(GameServer& server, int channel, int castle) {
    return server.Of<PointFights>().On[{channel, castle}];
}
static void End(GameServer& server, Session& session, int castle, PointFight& fight, ClanBanner winner) {
    constexpr uint32_t Farewell = 8;
    const bool isTaken = winner != OwnerOf(server, session.Channel, castle).Banner;
    if (isTaken) {
        Take(server, session.Channel, castle, winner);
    } else if (Point* held = HeldByPlayers(server, session.Channel, castle)) {
        // a declared attack counts once its time is over: SettleOver
        const bool wasDaily = PhaseOfDay(server, *held).State != enum_CastleState::Peace;
        if (wasDaily) held->WithstandDaily(held->Daily.Counted + 1);
    }
    SP_CASTLE_UICON news;
    news._strGuildName = OwnerOf(server, session.Channel, castle).Name;
    for (Session* each : server.Players()) {
        if (each->Channel != session.Channel || each->Playing->Copy != session.Playing->Copy) continue;
        const bool hasWon = ClanFor(*each->Playing->Self) == winner;
        news.iCastleType = static_cast<int>(!hasWon   ? Siege_State::CastleStolen
                                            : isTaken ? Siege_State::CastleTower_Broken
                                                      : Siege_State::CastleDefence_Win);
        each->Send(news);
    }
    fight.OverAt = server.Clock() + Farewell;
}
// Begins the fight: the tower, soldiers and guards come to life. For players' clans the volunteers fight whom they pay;
// those of the attackers come with BringAttackers.
static void Begin(const GameServer& server, Field& field, const CastleDefence& defence, int castle,
                  const PointFight& fight) {
    const ClanBanner owner = fight.Defenders;
    field.TakeFallen(Tower, Tower);
    defence.Fortify();
    field.Raise(Tower, owner);
    const auto bring = [&](int npc, ClanBanner clan, int volunteers) {
        field.Raise(npc, clan, BesideTower, PlayedClan(server, clan) ? volunteers : PartyOfSoldiers);
    };
    bring(Soldiers, fight.Attackers, 0);
    bring(Garrison, owner, VolunteersOf(server, owner, castle));
    TakeGuardsAway(field);
    if (!defence.IsOwnerPlayed()) return; // the guards of an invented clan are its soldiers
    defence.PostGuards(Post::AtGate, AtGate, owner);
    defence.PostGuards(Post::Within, BesideTower, owner);
}
// Several clans can have declared war for the same strong point. The volunteers of each come when its time has come,
// and leave when it is over.
static void BringAttackers(const GameServer& server, Field& field, int channel, int castle, PointFight& fight) {
    for (const Claim& claim : ClaimsOn(server, channel)) {
        const ClanBanner clan = claim.Of->Banner();
        const bool isDue = claim.What->Castle == castle && server.Clock() >= claim.What->Start();
        if (!isDue || fight.AttackUntil[clan] >= claim.What->End()) continue;
        fight.AttackUntil[clan] = claim.What->End();
        fight.OnlySoldiersAttack = false;
        field.Reinforce(Soldiers, clan, BesideTower, VolunteersOf(server, clan, castle));
    }
}
static void SendHome(Field& field, const PointFight& fight, uint32_t now) {
    for (const auto& [clan, end] : fight.AttackUntil)
        if (now >= end) field.Remove(Soldiers, clan);
}
// Soldiers go to a player of their side whom these foes attack, and otherwise stand beside the tower.
static void StandBy(Field& field, int soldiers, int foes) {
    const Player* attacked = field.FoeOf(foes);
    field.March(soldiers, attacked ? attacked->Self->At : BesideTower);
}
// One second of the soldiers' fight. Those of the defenders and the guards keep the others from the tower.
static void FightForTower(const GameServer& server, Field& field, const CastleDefence& defence) {
    constexpr int OfSoldier = 2 * Field::Percent; // what each soldier takes of another one's life
    constexpr uint32_t EachBlow = 3;              // seconds from one blow at the tower to the next
    constexpr int OfLife = 2 * Field::Percent;    // what it takes of a tower of level 1
    if (field.PercentOf(Soldiers) == 0) return;
    StandBy(field, Soldiers, Garrison);
    StandBy(field, Garrison, Soldiers);
    field.Assail({Garrison}, Soldiers, OfSoldier);
    field.Assail({Soldiers}, Garrison, OfSoldier);
    const bool doGuardsHold = defence.HoldOff(Post::AtGate) || defence.HoldOff(Post::Within);
    if (!doGuardsHold && field.PercentOf(Garrison) == 0 && server.Clock() % EachBlow == 0)
        field.Wear(Tower, LossOfBuilding(OfLife, defence.LevelOf(_TextData_CastleInfo::GuardianTower)));
}
// Tells what is left of the tower.
static void TellBar(GameServer& server, Session& session, const PointFight& fight) {
    SP_Special_Npc_HpBar_UI bar;
    bar.iPer = fight.HasBegun ? server.FieldOf(session).PercentOf(Tower) : 0;
    int& told = session.Playing->Self->Of<PointFighter>().Bar;
    if (told == bar.iPer) return;
    told = bar.iPer;
    session.Send(bar);
}
// The clan that gets the strong point after `by`, or soldiers when that is 0, have felled the tower.
static ClanBanner WinnerOf(const GameServer& server, const Field& field, const PointFight& fight, uint32_t by) {
    const auto hero = server.accounts.Numbered(by);
    const ClanBanner ofHero = hero ? ClanFor(*hero) : ClanBanner::None; // None also when he has left at once
    return ofHero != ClanBanner::None ? ofHero : field.ClanOf(Soldiers, fight.Attackers);
}
// One second of the fight, for all who are there.
static void StepFight(GameServer& server, Session& session, int castle, PointFight& fight) {
    Field& field = server.FieldOf(session);
    const ClanBanner owner = OwnerOf(server, session.Channel, castle).Banner;
    const auto clan = PlayedClan(server, owner);
    const auto master = clan ? PlayedMaster(server, *clan) : nullptr;
    const CastleDefence defence(server, field, master.get(), castle);
    if (!fight.HasBegun) {
        fight.HasBegun = true;
        Begin(server, field, defence, castle, fight);
    }
    BringAttackers(server, field, session.Channel, castle, fight);
    SendHome(field, fight, server.Clock());
    if (fight.OnlySoldiersAttack && field.PercentOf(Soldiers) == 0) return End(server, session, castle, fight, owner);
    FightForTower(server, field, defence);
    if (const List<Field::Fall> falls = field.TakeFallen(Tower, Tower); !falls.Empty())
        return End(server, session, castle, fight, WinnerOf(server, field, fight, falls.First().By));
    if (server.Clock() >= fight.End()) End(server, session, castle, fight, owner);
}
// The strong point where he is in the fight; 0 while he is elsewhere, or still on the way.
static int PointOf(const Session& session) {
    return session.Playing->Copy.IsShared() ? 0 : FoughtFor(*session.Playing->Self);
}
void FollowPointFights(GameServer& server) {
    std::set<const PointFight*> stepped;
    for (Session* each : server.Players()) {
        const int castle = PointOf(*each);
        if (castle == 0) continue;
        PointFight& fight = FightAt(server, each->Channel, castle);
        const bool isFought = fight.OverAt == 0 && server.Clock() >= fight.Start;
        if (isFought && stepped.insert(&fight).second) StepFight(server, *each, castle, fight);
    }
}
void FollowPointFighter(GameServer& server, Session& session) {
    const int castle = PointOf(session);
    if (castle == 0) return;
    Hero& hero = *session.Playing->Self;
    const PointFight& fight = FightAt(server, session.Channel, castle);
    TellBar(server, session, fight);
    if (IsFighting(server, hero)) return;
    const bool isHisFight = fight.Start == hero.Of<PointFighter>().Fight;
    const bool seesEnd = isHisFight && server.Clock() < fight.OverAt; // it is decided
    if (!seesEnd) LeaveCastle(server, session);
}

ClanBanner ClanToFightFor(GameServer& server, Hero& hero, int castle) {
    if (IsExiled(hero)) return ClanBanner::None;
    const ClanBanner own = BannerOf(hero);
    if (const Point* held = HeldBy(server, hero, castle)) {
        const enum_CastleState ofDay = PhaseOfDay(server, *held).State;
        const bool isFought = BegunClaimFor(server, hero.Channel, castle).What ||
                              FightAt(server, hero.Channel, castle).IsUnderWay(server.Clock()) ||
                              ofDay == enum_CastleState::WarWait || ofDay == enum_CastleState::War;
        return isFought ? own : ClanBanner::None;
    }
    const Claim claim = ClaimOf(server, hero);
    if (claim.What && claim.Of == hero.OwnClan && claim.What->Castle == castle)
        return server.Clock() >= claim.What->Start() ? own : ClanBanner::None;
    return IsCalled(server, hero, castle) ? HiredBy(server, hero, castle) : ClanBanner::None;
}
// The fight that begins when the first player comes there. `clan` is the clan for which he fights.
static PointFight NewFight(GameServer& server, int channel, int castle, ClanBanner clan) {
    constexpr uint32_t ToPrepare = 10;
    const ClanBanner owner = OwnerOf(server, channel, castle).Banner;
    PointFight fight{.Defenders = owner};
    if (const Claim claim = BegunClaimFor(server, channel, castle); claim.What) {
        fight.Start = claim.What->Start();
        fight.Attackers = claim.Of->Banner();
    } else {
        fight.Start = server.Clock() + ToPrepare;
        fight.Attackers = clan == owner ? AttackerOf(server, channel, castle) : clan;
    }
    const bool arePlayers = PlayedClan(server, fight.Attackers) != nullptr;
    fight.OnlySoldiersAttack = clan == owner && !arePlayers;
    if (!arePlayers) fight.AttackUntil[fight.Attackers] = fight.End();
    return fight;
}
// Who names no place begins near the guards, where automatic hunting finds them.
static Spot PlaceOfAttacker(int place) {
    return place == 0 ? OfAttackers : EntranceOf(WarFighter::Attacks, place);
}
static Spot PlaceOfDefender(int place) {
    return place <= CastlePlace::YardOfDefenders ? OfDefenders : EntranceOf(WarFighter::Defends, place);
}
void GoThere(GameServer& server, Session& session, int castle, ClanBanner clan, int place) {
    PointFight& fight = FightAt(server, session.Channel, castle);
    const ClanBanner owner = OwnerOf(server, session.Channel, castle).Banner;
    if (!fight.IsUnderWay(server.Clock())) fight = NewFight(server, session.Channel, castle, clan);
    HideWar(session); // the client no longer shows the war for the castle
    server.LoadMap(session, CastleMap, clan == owner ? PlaceOfDefender(place) : PlaceOfAttacker(place));
    const int side = clan == owner ? WarFighter::Defends : WarFighter::Attacks;
    session.Playing->Self->Of<PointFighter>() = {.Castle = castle, .Banner = clan, .Side = side, .Fight = fight.Start};
}

int PointToFightFor(GameServer& server, Hero& hero) {
    if (const int castle = FoughtFor(hero)) return castle;
    const auto open =
        std::ranges::find_if(All, [&](int castle) { return ClanToFightFor(server, hero, castle) != ClanBanner::None; });
    return open == std::end(All) ? 0 : *open;
}
int SideAt(GameServer& server, Hero& hero, int castle) {
    if (FoughtFor(hero) == castle) return SideOfFighter(hero);
    const bool defends = ClanToFightFor(server, hero, castle) == OwnerOf(server, hero.Channel, castle).Banner;
    return defends ? WarFighter::Defends : WarFighter::Attacks;
}

int FoughtFor(Hero& hero) {
    const bool isThere = hero.Map == CastleMap && !hero.Dungeon.Place; // battles of the newer window have this map, too
    return isThere ? hero.Of<PointFighter>().Castle : 0;
}
ClanBanner ClanFor(Hero& hero) {
    return FoughtFor(hero) == 0 ? ClanBanner::None : hero.Of<PointFighter>().Banner;
}
int SideOfFighter(Hero& hero) {
    return FoughtFor(hero) == 0 ? int{WarFighter::Watches} : hero.Of<PointFighter>().Side;
}
bool IsFighting(GameServer& server, Hero& hero) {
    const int castle = FoughtFor(hero);
    if (castle == 0) return false;
    const PointFight& fight = FightAt(server, hero.Channel, castle);
    const PointFighter& fighter = hero.Of<PointFighter>();
    const uint32_t now = server.Clock();
    return fight.IsUnderWay(now) && fight.Start == fighter.Fight && now < fight.EndFor(fighter.Banner);
}
void ComeBack(GameServer& server, Session& session, int place) {
    Hero& hero = *session.Playing->Self;
    GoThere(server, session, FoughtFor(hero), ClanFor(hero), place);
}
void Leave(Hero& hero) {
    hero.Of<PointFighter>() = {};
}
// Whoever comes back into the game in the middle of a fight has a client that doesn't show the tower yet.
static const EachSignIn towerToTell([](Hero& hero, const World&) { hero.Of<PointFighter>().Bar = 0; });

} // namespace Server::StrongPoints
