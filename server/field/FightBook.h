// What players remember of their fights with each other, and what they have said about them.
#pragma once

#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/Limits.h"
#include "server/Player.h"

namespace Server {

// What a player tells the other one after a fight.
struct FightTexts {
    uint32_t Switches = 0; // see FightWords
    std::string Win = "좋은 승부였소.", Loss = "다시 만납시다.", Mockery = "아직 멀었소!";
    bool SaysAfter(uint32_t outcome) const { return FightWords::SaysAfter(outcome, Switches); }
};

struct FightBook {
    static constexpr int Most = 100;
    static constexpr int Won = 12, Lost = -5; // points

    List<KillingBookRecord_New> Records; // the newest first
    int Kills = 0, Deaths = 0, Points = 0;
    struct Week {
        int Kills = 0, Deaths = 0;
        int Score() const { return Kills * Won + Deaths * Lost; }
    };
    std::map<int, Week> Weeks; // by their number; only the last ones are ranked
    int Villains = 0;          // that he has felled
    bool HasInvented = false;  // what stands in it from the start

    void Add(const KillingBookRecord_New& record);
    Week& Of(int week); // forgets those that nobody asks for any more
    int Grade() const;  // by which all see it: 0 to 2 heroes, 3 most people, 4 to 6 killers
    // Percent, against players: by the place in the ranking of fights, or in that of last week if it is better.
    int MoreDamage(uint32_t clock) const;
};

// Whoever kills players that don't want to fight is a villain, and a worse one with each of them. Each hour
// without it, and falling to another player, takes a step back.
struct Villainy {
    static constexpr int Worst = 5;
    int Step = 0; // 0 for most people
    uint32_t FadesAt = 0;
    int MoreDamage() const { return 2 * Step; } // percent
    int Price() const { return 30'000 * Step; } // on his head, in coins
};
// What whoever defeats him gets: he pays that price himself, as far as his coins go. So friends gain nothing by it.
int64_t BountyOf(Hero& villain);
void CountVillainy(Player& winner, Player& loser);
// The worst ones come back to life in exile, and leave it when they have become lesser ones.
constexpr int ExileMap = KnownMap::Exile;
bool IsExiled(Hero& hero); // also in a place that he has entered from there
int MapOfRevival(const World& world, Hero& hero);

int CountSentences(Hero& hero); // to exile; a new one begins with his way there (Exile.cpp)
// What lies about there, and the exiled pick up to be free again. False for anybody else.
bool IsLitter(int item);
bool PicksUpLitter(Player& player, const World& world);

// Into the books of both, with what each has to say. Nobody becomes a killer by a war.
void WriteDown(Player& winner, Player& loser, bool isWar);

} // namespace Server
