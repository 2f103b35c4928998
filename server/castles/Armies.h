// Shared by the files behind SiegeArmies.h: the armies that masters raise for their clans, and the volunteers who fight
// in the army of another clan.
#pragma once

#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"

#include <array>
#include <set>

namespace Server {

constexpr auto WithArmies = StrongPoints::AllBehind({OlderCastle::Main});
bool HasArmies(int castle);
// Whether he is the master of a clan that holds the castle, or wants it. He only sees its own army there.
bool LeadsFightFor(const GameServer& server, Hero& hero, int castle);

// An army that this character has raised as the master of a clan.
struct Army {
    uint32_t RaisedAt = 0;
    Funds Bounty;                           // what the clan pays to those who come
    std::set<uint32_t> Admitted, Dismissed; // Dismissed: also those who were turned away when they asked

    void ReadOlder(const Json& from) { // older servers have saved two numbers
        if (!from.Has("Bounty")) Bounty = {.Coins = from["Coins"].Long(), .Rubies = from["Diamonds"].Long()};
    }
};
Army& ArmyFor(Hero& master, int castle);
bool IsRaised(uint32_t now, const Army& army); // whether it is still together
// those who have asked to join so far and haven't been answered
std::set<uint32_t> WaitingFor(const Army& army, uint32_t now);

// the battle for which somebody fights who has applied at that time
uint32_t BattleAppliedFor(int castle, uint32_t appliedAt);
// The service of a volunteer in the army of another clan.
struct ArmyService {
    ClanBanner Clan{};                      // None: he serves nobody
    uint32_t AppliedAt = 0, AdmittedAt = 0; // AdmittedAt: when the army takes him in
    uint32_t Battle = 0;                    // when the battle begins for which he has applied
    bool IsPaid = false;

    // Older servers only have saved the battle of those who came late to it. See also ArmiesAtPoints::ReadOlder.
    void ReadOlder(const Json& from) {
        if (Clan == ClanBanner::None || from.Has("Battle")) return;
        Battle = static_cast<uint32_t>(from["LateFor"].Long());
        if (Battle == 0) Battle = BattleAppliedFor(OlderCastle::Main, AppliedAt);
    }
};
ArmyService& ServiceFor(Hero& hero, int castle);
// How the service of a volunteer stands at the moment, for one castle.
class Volunteer {
public:
    static constexpr int Pay = 250'000; // what fighting a battle brings, in coins
    Volunteer(GameServer& server, Hero& hero, int castle);

    ArmyService& Service;
    // How far it has come. The steps follow each other.
    enum class Step {
        None,     // he serves nobody and can apply
        Applied,  // the army hasn't taken him in yet
        Admitted, // his battle is ahead
        Called,   // he can go to it
        Over,     // his pay waits
        Paid      // he can apply again after a while
    };
    Step Now() const;
    bool IsFree() const { return Now() == Step::None; }
    bool IsIn() const { return Now() >= Step::Admitted; }
    bool IsBattleOver() const { return Now() >= Step::Over; }
    struct Times {
        uint32_t Closes;     // when recruiting for the battle ends, and he is called to it
        uint32_t Start, End; // of the battle
    };
    Times When() const;
    // the battle was decided before its time was over, so nobody can go there any more
    bool HasEndedEarly() const;
    bool IsCancelled() const;     // nobody wants the castle any more, so there is no battle
    bool IsPayListed() const;     // the client shows the pay in a list, where he can fetch it
    int Apply(ClanBanner clan);   // returns why not, or SUCCESS
    void TakePay(Player& player); // gives him the pay, and tells him so

private:
    GameServer& server;
    Hero& hero;
    const int castle;
};
// The clans that volunteers can fight for: the castle's owner and the clan that wants it most.
std::array<ClanBanner, 2> ClansWithArmies(const GameServer& server, const Hero& hero, int castle);

} // namespace Server
