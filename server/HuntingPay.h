// What hunting brings at a level. This server measures by it what it pays for kills, victories, sieges and gifts of its
// own; the sums of quests, requests and missions stand in the client's tables. docs/curve.md explains how it grows.
#pragma once

#include <algorithm>
#include <cstdint>

constexpr int FirstGrownLevel = 10; // below it, the story leads the player
constexpr int LevelsOfGround = 10;  // hunting grounds and their gear are made for so many levels each

constexpr int64_t CoinsOfHour(int level) {
    return level < FirstGrownLevel ? 500 + 500 * level : int64_t{80} * level * level;
}
constexpr int64_t CoinsOfHunting(int level, int minutes) {
    return CoinsOfHour(level) * minutes / 60;
}
// The experience that hunting brings in these minutes. `needed` is what it takes to rise from this level to the next.
constexpr int64_t ExpOfHunting(int level, int64_t needed, int minutes) {
    constexpr int QuartersOfMinute = 4;
    const int quartersOfLevel = std::max(level, FirstGrownLevel) + 6; // quarters of a minute that the whole level takes
    return needed * minutes * QuartersOfMinute / quartersOfLevel;
}

// What is done at a place is paid at the player's own level, but at most LevelsOfGround above the level that the place
// is for.
constexpr int PaidLevel(int own, int ofPlace) {
    return std::min(own, std::max(ofPlace, FirstGrownLevel) + LevelsOfGround);
}
// A gift of `told` coins is worth at least what two minutes of hunting bring.
constexpr int64_t CoinsAtLevel(int64_t told, int level) {
    constexpr int MinutesOfGift = 2;
    return level < FirstGrownLevel ? told : std::max(told, CoinsOfHunting(level, MinutesOfGift));
}
// How much a skill learns from killing this prey, in percent. It's less when the player's level is far above that of
// the prey, so that weak prey isn't the quickest way to train.
constexpr int LearnedFrom(int prey, int own) {
    constexpr int Outgrown = 15, Least = 10, EachLevel = 5;
    return std::clamp(100 - EachLevel * (own - prey - Outgrown), Least, 100);
}
