// What somebody has declared, raised or joined for the castles, and how far their battles are. The files behind
// Castles.h share it.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/CastleBattles.h"
#include "server/Days.h"
#include "server/Invented.h"
#include "server/castles/Castles.h"

#include <array>
#include <set>
#include <string>

namespace Server::Castles {

using Days::Minute, Days::Hour, Days::Day;

// What a clan has of one castle.
struct Holding {
    bool HasWon = false, HasLost = false; // the last battle
    int Times = 0;                        // in a row
    // These by TariffMoney: what it takes, in per cent, and what has come in. That is less than the other siege brings.
    std::array<int, 2> Taxes{8, 12};
    std::array<int64_t, 2> Balance{Invented::TaxRubies() * 3 / 4, Invented::TaxCoins() * 3 / 4};

    void Settle(bool isWon) { // another battle
        HasWon = isWon;
        HasLost = !isWon;
        Times = isWon ? Times + 1 : 0;
    }
};

// A battle that is over for somebody whose client hasn't heard yet how it ended.
struct EndedBattle {
    int Castle = 0;           // 0: none
    int Winner = 0;           // as Towers.h has them
    bool HasFollowed = false; // he fought in the army of his clan's master
    uint32_t HearsAt = 0;     // not earlier, when he had to leave before; 0: with the next map
};

struct Declaration {
    int64_t Paid = 0; // for the declaration; 0 none
    uint32_t DeclaredAt = 0;
    std::array<Holding, 2> Castles{{{}, {.Taxes = {8, 0}, .Balance = {31'800, 0}}}}; // that of all takes gold alone
    EndedBattle Ended;
    int Percent = 10, Power = 50'000, JoinType = 0; // the terms of its army
    uint32_t ArmyAt = 0;                            // when he has set them, or applied to fight in another one; 0 not
    std::set<int> Settled, Soldiers;                // who asked to fight in the own one

    // Whether a battle for that castle is still to be settled, and that it no longer is.
    bool IsOpen(int castle) const { return castle == OfTheServer ? Paid != 0 : ArmyAt != 0; }
    void Close(int castle) {
        if (castle == OfTheServer) {
            Paid = 0;
            return;
        }
        ArmyAt = 0;
        Settled.clear(); // they ask again before the next one
        Soldiers.clear();
    }

    Holding& Of(int castle) { return Castles[static_cast<size_t>(castle - OfTheServer)]; }
};
// What a clan has of the castles lies with its master.
Declaration& OfClan(const GameServer& server, Hero& hero);
// Whoever leads the server's army takes his clan along.
bool FollowsMaster(const GameServer& server, Hero& hero);
bool IsAdmitted(const GameServer& server, const Declaration& declared); // to another's army
bool FightsByItself(const GameServer& server, const Hero& hero);        // his clan, which no player leads
// Who has the castle of the server when no player's clan does, and his own doesn't either.
const Invented::Clan& LordsFor(const GameServer& server, Hero& hero);

struct Course {
    int Phase = 0;
    uint32_t Start = 0; // of the battle
    bool IsBattle = false;
    uint32_t End() const { return Start + 50 * Minute; }
    // Whether it isn't the battle any more that was led on last at that time. Who fights leads it on each second; one
    // who was away for a while comes back to the same.
    bool BeginsAnew(uint32_t ledOnAt, uint32_t now) const {
        constexpr uint32_t Away = 5;
        return ledOnAt < Start && ledOnAt + Away < now;
    }
};
Course CourseOf(const GameServer& server, Hero& hero, int castle);
bool IsInBattleFor(const Hero& hero, int castle);
// Who is in the battle for that castle, on the same server of the list.
List<Session*> FightersFor(const GameServer& server, const Session& session, int castle);
uint32_t ArmyOf(const GameServer& server, Hero& hero); // since when it is there in which he fights; 0 without one

struct ArmyOfServer {
    const Invented::Clan& Leader; // but for the player's own, when he or his master leads it
    int Fighters, Volunteers, LeastPower;
    int Percent; // of the taxes, for the volunteers
};
constexpr ArmyOfServer Armies[] = {{Invented::Clans[3], 4, 12, 20'000, 5},
                                   {Invented::Clans[0], 2, 15, 40'000, 10},
                                   {Invented::Clans[1], 3, 18, 60'000, 15}};
inline constexpr const ArmyOfServer& OwnArmy = Armies[0]; // of the players' server

// The clans that lead the armies, as he sees them: a master leads his own server's.
std::array<std::string, 3> LeadersFor(const Hero& hero, bool followsMaster);

void TellTowers(GameServer& server, Session& session, const CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST& = {});
// What he has done in the battle of servers that he leaves, and his part of what it brings.
void RecordBattle(GameServer& server, Session& session, int winner);

// --- How a battle ends (BattleEnds.cpp). Clients hear of it outside, as windows close on the way.
// For who has declared it: with the time, or when he goes before and leaves nobody of his clan there.
void EndBattle(GameServer& server, Session& session, int castle);
void EndForFollower(GameServer& server, Session& session); // who fights for his clan
void TellResult(GameServer& server, Session& session);     // of the last one, unless he hears of it later

void PassOnDungeons(Hero& from, Hero* to); // that a master has opened
void TellCastles(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_INFO& = {});

} // namespace Server::Castles
