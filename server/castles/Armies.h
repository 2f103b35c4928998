// What the files behind SiegeArmies.h share: the armies that masters raise, and the service of those who fight in
// others'.
#pragma once

#include "protocol/LevelPay.h"
#include "protocol/Limits.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"

#include <array>
#include <set>

namespace Server {

constexpr int WithArmies[]{OwnCastle, StrongPoints::Both[0], StrongPoints::Both[1]};
bool HasArmies(int castle);

// Raised by the character.
struct Army {
    uint32_t RaisedAt = 0;
    int Diamonds = 0, Coins = 0;            // of the clan, for those that come
    std::set<uint32_t> Admitted, Dismissed; // who is turned away, too
};
Army& ArmyFor(Hero& master, int castle);

// In the army of another clan.
struct ArmyService {
    uint32_t Clan = 0, AppliedAt = 0;
    bool IsPaid = false;
    uint32_t LateFor = 0; // the start of the battle that was about to begin, or had begun, when he came; 0 none
};
// How it stands now, for one castle.
class Volunteer {
public:
    static constexpr int Pay = CoinsOfHunting(Limits::LevelOfVolunteers, MinutesOfVictory); // for who has fought
    Volunteer(GameServer& server, Hero& hero, int castle);

    ArmyService& Service;
    bool IsFree() const; // serves nobody
    bool IsIn() const;   // was taken in
    struct Times {
        uint32_t Closes, Start, End; // the recruiting, and the battle
    };
    Times When() const;
    uint32_t CalledAt() const;  // from when on he can go there
    bool HasEndedEarly() const; // nobody is called there again then, and its reward waits
    bool IsBattleOver() const;
    bool IsCancelled() const;       // nobody wants the castle any more
    bool IsPayListed() const;       // the client offers it, and he can fetch it
    int Apply(uint32_t clan);       // why not, or SUCCESS
    void TakePay(Session& session); // and hears of it

private:
    GameServer& server;
    Hero& hero;
    const int castle;
};
// The castle's owner and who wants it most.
std::array<uint32_t, 2> ClansWithArmies(const GameServer& server, const Hero& hero, int castle);

} // namespace Server
