// Numbers of growth that the client shows and the server holds to, beside those of Limits.h.
#pragma once

#include <array>

namespace Limits {

constexpr int MeridiansOfTab = 3;
constexpr int LeastTabletToReset = 4; // the grade from which a grown tablet can begin anew

constexpr int SoulFireSteps = 24; // of each fire

// --- Pieces that are collected
constexpr int JoinedPieces = 4;                        // of a grade become one, perhaps a better one
constexpr int JoinedElements = 3, ElementsAtOnce = 99; // the same of stones of the five elements
constexpr int EmblemSlots = 4, EmblemShapes = 4;       // of an item; shapes count from 1
constexpr int GradeOfFeasts = 7;                       // of guardians and transforms that nobody draws or joins
constexpr int PlainStones = 2; // the grades of eight stones that the older window keeps without offering another
constexpr int MainGuardians = 3, OtherGuardians = 2;          // that can be placed; the others aren't seen
inline constexpr std::array TabletLevels{1, 1, 1, 1, 5, 10, 15, 20}; // of the player, for each place of a tablet
constexpr int MainTablets = 3;                                // the places after them give a part of a tablet's stats

// --- Training centres
constexpr int TrainingHours = 72, FreeTrainingHours = 6; // that can be bought ahead; of a day
constexpr int CentreGradeDays = 28;                      // in which a full centre earns its next grade
constexpr int CentreGrades = 10;

// --- What it costs to join pieces to a better one, by their grade; the older windows read it in Harvolen_Define
using GradePrices = std::array<int, 7>;
constexpr GradePrices JoiningPrices{0, 2000, 3000, 4000, 5000, 6000, 10000};
constexpr GradePrices OlderJoiningPrices{3000, 9000, 18000, 36000, 78000, 156000}; // where that says nothing
constexpr GradePrices JewelPrices{0, 1000, 3000, 9000, 27'000, 81'000, 243'000};   // of gems and emblems

} // namespace Limits

namespace KnownItem {
enum : int {
    GuardianTalisman = 30029, // calls guardians for a time; so does the other with transforms
    TransformTalisman = 30030
};
} // namespace KnownItem
