// Numbers of growth that the client shows and the server holds to, beside those of Limits.h.
#pragma once

#include <array>

namespace Limits {

constexpr int MeridiansOfTab = 3;
constexpr int LeastTabletToReset = 4; // the grade from which a grown tablet can begin anew

// --- Training centres
constexpr int TrainingHours = 72, FreeTrainingHours = 6; // that can be bought ahead; of a day
constexpr int CentreGradeDays = 28;                      // in which a full centre earns its next grade

// --- What it costs to join pieces to a better one, by their grade; the older windows read it in Harvolen_Define
using GradePrices = std::array<int, 7>;
constexpr GradePrices JoiningPrices{0, 2000, 3000, 4000, 5000, 6000, 10000};
constexpr GradePrices JewelPrices{0, 1000, 3000, 9000, 27'000, 81'000, 243'000}; // of gems and emblems

} // namespace Limits

namespace KnownItem {
enum : int {
    GuardianTalisman = 30029, // calls guardians for a time; so does the other with transforms
    TransformTalisman = 30030
};
} // namespace KnownItem
