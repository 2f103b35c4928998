// What players remember of their fights with each other, and the messages that they have written for them.
#pragma once

#include "protocol/Combat.h"
#include "server/Player.h"

namespace Server {

struct FightBook {
    static constexpr int Won = 12, Lost = -5; // the usual points for a win and for a defeat

    List<KillingBookRecord_New> Records; // the newest first
    int Kills = 0, Deaths = 0, Points = 0;
    struct Week {
        int Kills = 0, Deaths = 0;
        int Points = 0; // the part of the book's points that this week has brought; wars bring none
        // For the rankings of a week, in which all fights count the same, also those of wars.
        int Score() const { return Kills * Won + Deaths * Lost; }
    };
    std::map<int, Week> Weeks; // by the number of the week; only the latest ones are kept
    int Villains = 0;          // how many villains he has defeated
    bool HasInvented = false;  // some of the records are invented

    void Add(const KillingBookRecord_New& record);
    Week& Of(int week); // makes the week if needed, and removes old ones
    int Grade() const;  // how others see him: a FightGrade (protocol/FightRanks.h)
};

// How much harder somebody hits players because of his place among all fighters.
struct FightBonus {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // it follows from the rankings every second
    int Percent = 0;
};

// What one of two players says to the other, if anything: right after their fight, or when the winner pays for mocking
// the loser. It also reaches somebody who has blocked him.
enum class FightSaying { OfWinner, OfLoser, Mockery };
std::optional<std::string> WordsAfterFight(const Player& winner, const Player& loser, FightSaying which);

// What a fight changes in the points of both. What changes that belongs in PointsFor.
struct FightPoints {
    int Winner = 0, Loser = 0;
};
FightPoints PointsFor(bool isWar);

// Writes a fight into the books of both players, and tells the winner what the loser says. A kill in a war makes nobody
// a killer.
void WriteDown(Player& winner, Player& loser, bool isWar);
void AddInventedFights(const Hero& hero, FightBook& book, uint32_t now); // once, and only on servers for trying

} // namespace Server
