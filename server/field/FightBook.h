// What players remember of their fights with each other, and the messages that they have written for them.
#pragma once

#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/Limits.h"
#include "server/Player.h"

namespace Server {

// What a player says to the other one after a fight.
struct FightTexts {
    uint32_t Switches = 0; // for which results he says something; see FightWords
    std::string Win = "좋은 승부였소.", Loss = "다시 만납시다.", Mockery = "아직 멀었소!";
    bool SaysAfter(uint32_t outcome) const { return FightWords::SaysAfter(outcome, Switches); }
};

struct FightBook {
    static constexpr int Won = 12, Lost = -5; // the points for a win and for a defeat

    List<KillingBookRecord_New> Records; // the newest first
    int Kills = 0, Deaths = 0, Points = 0;
    struct Week {
        int Kills = 0, Deaths = 0;
        int Score() const { return Kills * Won + Deaths * Lost; }
    };
    std::map<int, Week> Weeks; // by the number of the week; only the latest ones are kept
    int Villains = 0;          // how many villains he has defeated
    bool HasInvented = false;  // the invented entries were added, which everybody has at first

    void Add(const KillingBookRecord_New& record);
    Week& Of(int week); // makes the week if needed, and removes old ones
    int Grade() const;  // how others see him: 0 to 2 heroes, 3 most people, 4 to 6 killers
    // How much harder he hits players, in percent. That depends on his place in the ranking of fights, in this week or
    // the last, whichever is better.
    int MoreDamage(uint32_t clock) const;
};

// A player who kills others against their will becomes a villain, and a worse one each time. He gets one step better
// with each hour without such a kill, and when another player defeats him.
struct Villainy {
    static constexpr int Worst = 5;
    int Step = 0; // 0: he is no villain
    uint32_t FadesAt = 0;
    int MoreDamage() const { return 2 * Step; } // percent
    int Price() const { return 30'000 * Step; } // the price on his head, in coins
};
// What a player gets who defeats the villain. The villain pays it himself, as far as he has coins, so friends gain
// nothing by it.
int64_t BountyOf(Hero& villain);
void CountVillainy(Player& winner, Player& loser);
// The worst villains come back to life in exile, and can leave it when they have become lesser villains.
constexpr int ExileMap = KnownMap::Exile;
bool IsExiled(Hero& hero); // also in a dungeon that he has entered from there
int MapOfRevival(const World& world, Hero& hero);

// how often he was sentenced to exile; arriving there counts as a new sentence (Exile.cpp)
int CountSentences(Hero& hero);
// Litter lies in exile. Exiled players pick it up to be free again; PicksUpLitter is false for all others.
bool IsLitter(int item);
bool PicksUpLitter(Player& player, const World& world);

// Writes a fight into the books of both players, with what each says. A kill in a war makes nobody a killer.
void WriteDown(Player& winner, Player& loser, bool isWar);

} // namespace Server
