// How the battles for the castles end. Each player has an end of his own, and is told the result when he is outside
// again (TellResult). What ends with it follows from what he was there:
//
//                          home castle                        capital
//     master               what he has declared               the army that he has raised
//     volunteer            -                                  his service
//     follows his master   nothing of his own; if the master isn't there, it ends for him, too
//     of an invented clan  nothing; the result is kept        as a volunteer
//                          with him, not with a master
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/Keep.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/dungeons/Places.h"

namespace Server::Castles {

namespace {
// --- Who has won

using Outcome = Holding::Outcome; // for a clan; None: the castle stays as it was

// What the battle for the home castle would have brought his clan by now. The master needn't be there, nor even in the
// game. If nobody has fought since he declared the battle, the keep tells nothing: then he has only won if he is there
// himself.
Outcome OutcomeOfKeep(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!IsKeepFoughtSince(server, session, DeclarationOf(server, hero).DeclaredAt))
        return IsInBattleFor(hero, HomeCastle) && HoldsCastle(server, hero, HomeCastle) ? Outcome::Won : Outcome::None;
    return hero.OwnClan && HolderOfKeep(server, session) == BannerOf(hero) ? Outcome::Won : Outcome::Lost;
}
// The server that has won the capital. Nobody has won it in the eyes of a clan that had no fighters there.
int WinnerOfCapital(GameServer& server, const Session& session) {
    const bool isOwnClanThere =
        std::ranges::any_of(FightersFor(server, session, CastleOfServers), [&](const Session* each) {
            return each == &session || OfOneClan(*session.Playing->Self, *each->Playing->Self);
        });
    return isOwnClanThere ? WinnerNow(server, session) : Nobody;
}
// Uses up the army that somebody has raised or joined for the next battle. False when there is none.
bool UseUpArmy(Hero& hero) {
    if (!hero.LeadsClan()) return std::exchange(hero.Of<CapitalService>().AppliedAt, 0) != 0;
    CapitalArmy& army = hero.Of<CapitalArmy>();
    army.Settled.clear(); // volunteers ask again before the next battle
    army.Soldiers.clear();
    return std::exchange(army.RaisedAt, 0) != 0;
}
// These settle a battle for the master who has declared it, or who leads the army; the second one also for a volunteer.
// False when it is settled already.
bool SettleKeep(const GameServer& server, Hero& master, Outcome outcome) {
    Declaration& declared = DeclarationOf(server, master);
    if (std::exchange(declared.Paid, 0) == 0) return false; // the declaration is used up
    if (outcome != Outcome::None) declared.Of(HomeCastle).Settle(outcome == Outcome::Won);
    LastBattleOf(master) = {.Castle = HomeCastle};
    return true;
}
bool SettleCapital(const GameServer& server, Hero& hero, int winner) {
    if (!UseUpArmy(hero)) return false;
    // a volunteer has fought for another clan than his own
    if (hero.LeadsClan() && winner != Nobody)
        DeclarationOf(server, hero).Of(CastleOfServers).Settle(winner == OwnServer);
    LastBattleOf(hero) = {.Castle = CastleOfServers, .Winner = winner};
    return true;
}
// Somebody of his clan has left the battle at its end. If the master isn't in that battle it is settled for him now,
// and he hears at once how it has ended.
void SettleForAbsentMaster(GameServer& server, const Session& follower, int castle) {
    Hero& hero = *follower.Playing->Self;
    Hero& master = MasterOf(server, hero);
    const bool endsItHimself = server.SessionOf(master.Unique) && IsInBattleFor(master, castle);
    if (&master == &hero || endsItHimself) return;
    const bool isNews = castle == HomeCastle ? SettleKeep(server, master, OutcomeOfKeep(server, follower))
                                             : SettleCapital(server, master, WinnerOfCapital(server, follower));
    if (isNews) LastBattleOf(master).HearsAt = server.Clock();
}

// Whether a master leaves before the end while others of his clan are still there. They fight on, and he can come back
// to them.
bool IsLeftToOthers(GameServer& server, const Session& session, int castle) {
    const Hero& hero = *session.Playing->Self;
    if (!hero.LeadsClan()) return false;
    return std::ranges::any_of(FightersFor(server, session, castle), [&](const Session* each) {
        return each != &session && OfOneClan(hero, *each->Playing->Self);
    });
}

// --- What clients hear of it

void TellResultOfKeep(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool isWon = HoldsCastle(server, hero, HomeCastle);
    SP_TAVRIN_CASTLE_BATTLE_END result;
    // this is the rank by points, which the owner of the castle needn't lead
    const int rank = RankAtKeep(server, session), withoutPoints = isWon ? 1 : 2;
    result.i32CastleBattleRanking = rank != 0 ? rank : withoutPoints;
    result.i32CastleIndex = HomeCastle;
    const Invented::Clan& lords = LordsAfterBattle(server, hero);
    result._wcOwnerClanName = isWon ? hero.OwnClan->Name : lords.Name;
    result._wcOwnerCharName = isWon ? hero.OwnClan->Master().Name : lords.Master;
    session.Send(result);
}
void TellResultOfCapital(GameServer& server, Session& session, const EndedBattle& battle) {
    SP_WORLD_TAVRIN_CASTLE_BATTLE_END result;
    result._i32WinerServer = battle.Winner;
    auto lives = LivesOfTowers(server, session);
    if (battle.Winner != Nobody) // the winner's friends have felled the other towers
        for (int team = 0; team < Servers; ++team)
            if (team != battle.Winner) lives[static_cast<size_t>(team)] = 0;
    result._i32TowerPercent_1 = lives[0];
    result._i32TowerPercent_2 = lives[1];
    result._i32TowerPercent_3 = lives[2];
    const auto leaders = LeadersFor(*session.Playing->Self, battle.HasFollowed);
    result._strMunpaName_1 = leaders[0];
    result._strMunpaName_2 = leaders[1];
    result._strMunpaName_3 = leaders[2];
    session.Send(result);
}
// Who hears it later is told when its time has come.
void TellLater(GameServer& server, Session& session) {
    if (LastBattleOf(*session.Playing->Self).HearsAt != EndedBattle::OnComingOut) TellResult(server, session);
}
const Greeting onComingOut(TellResult);
const EachSecond later(TellLater);

// --- The ends

// Whether he has nothing of his own to settle there: he has come with his clan's master, or he is an operator who has
// no part in any army.
bool HasNothingToSettle(const GameServer& server, Hero& hero, int castle) {
    if (castle == HomeCastle) return !hero.LeadsClan();
    const RoleAtCapital role = RoleOf(server, hero);
    return role == RoleAtCapital::Follower || role == RoleAtCapital::None;
}
void EndAtKeep(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!HasNothingToSettle(server, hero, HomeCastle)) {
        SettleKeep(server, hero, OutcomeOfKeep(server, session));
        return;
    }
    SettleForAbsentMaster(server, session, HomeCastle);
    LastBattleOf(hero) = {.Castle = HomeCastle, .HasFollowed = true};
    if (IsOfInventedClan(hero))
        DeclarationOf(server, hero).Of(HomeCastle).Settle(OutcomeOfKeep(server, session) == Outcome::Won);
}
void EndAtCapital(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    RecordDeeds(server, hero);
    if (HasNothingToSettle(server, hero, CastleOfServers)) {
        const bool hasFollowed = RoleOf(server, hero) == RoleAtCapital::Follower; // asked while his army still stands
        SettleForAbsentMaster(server, session, CastleOfServers);
        const int winner = WinnerNow(server, session);
        LastBattleOf(hero) = {.Castle = CastleOfServers, .Winner = winner, .HasFollowed = hasFollowed};
        return PayVolunteer(server, session, winner);
    }
    // A volunteer may have fallen there, or lost his client, and not have come back.
    const uint32_t start = CourseOf(server, hero, CastleOfServers).Start;
    const bool hasVolunteered = !hero.LeadsClan() && hero.Of<CapitalService>().Battle == start;
    const int winner = hasVolunteered ? WinnerNow(server, session) : WinnerOfCapital(server, session);
    if (hasVolunteered) PayVolunteer(server, session, winner);
    SettleCapital(server, hero, winner);
}
// How somebody leaves the place of a battle.
enum class WayOut {
    WithoutBattle, // there was none: only operators come then
    ToComeBack,    // others fight on, and he can come back to them
    ForGood        // the battle has ended for him
};
WayOut WayOutOf(GameServer& server, const Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    const bool hasSeenBattle = hero.Of<WayToBattle>().CameToBattle || CourseOf(server, hero, castle).HasBegun();
    if (!hasSeenBattle) return WayOut::WithoutBattle;
    if (castle == CastleOfServers && IsDecided(server, session)) return WayOut::ForGood;
    const bool goesOn = HasNothingToSettle(server, hero, castle) || IsLeftToOthers(server, session, castle);
    return goesOn ? WayOut::ToComeBack : WayOut::ForGood;
}
} // namespace

void EndBattle(GameServer& server, Session& session, int castle) {
    if (castle == HomeCastle)
        EndAtKeep(server, session);
    else
        EndAtCapital(server, session);
}
void TellResult(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    EndedBattle& battle = LastBattleOf(hero);
    if (hero.Dungeon.Place || battle.Castle == 0 || server.Clock() < battle.HearsAt) return;
    const EndedBattle told = std::exchange(battle, {});
    if (told.Castle == CastleOfServers)
        TellResultOfCapital(server, session, told);
    else if (hero.OwnClan)
        TellResultOfKeep(server, session);
    TellCastles(server, session, {});
}
void LeaveBattle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int castle = hero.Dungeon.Number();
    const WayOut way = WayOutOf(server, session, castle);
    if (way == WayOut::ForGood) EndBattle(server, session, castle);
    // Clients first say that his tower has fallen. So many seconds later he is told the result.
    constexpr uint32_t Farewell = 12;
    EndedBattle& battle = LastBattleOf(hero);
    if (battle.Castle == CastleOfServers && battle.Winner != OwnServer) battle.HearsAt = server.Clock() + Farewell;
    Places::LeavePlace(server, session);
}

} // namespace Server::Castles
