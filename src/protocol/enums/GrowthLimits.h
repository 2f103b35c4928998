// Limits of growth that the client shows and the server enforces. Other limits are in Limits.h.
#pragma once

#include "art/AwakeningLooks.h"
#include "art/EmblemAnimals.h"
#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"

#include <array>
#include <cstdint>
#include <limits>
#include <span>

namespace Limits {

constexpr int MeridianTabs = 7, MeridiansOfTab = 3, PointsOfMeridian = 20; // as SP_GYEONGMAEK_LIST has room for
constexpr int LeastTabletToReset = 4; // the lowest grade of tablets that can be set back to their beginning

constexpr int Awakenings = static_cast<int>(awakeningLooks.size()); // of a character, numbered from 1
constexpr int SoulFireSteps = 24;                                   // steps of each soul fire
// Soul fires, and steps of each, for which SP_SOULFIRE_INFO has room.
constexpr int RoomForFires = 10, RoomForFireSteps = 24;
static_assert(SoulFireSteps <= RoomForFireSteps, "steps would be missing in that record");

// The highest step of enhancement, and the highest one with usual stones. UpgrdeMultiCon.layout has a button for each
// step, and ItemEnchantMax in Harvolen_Define repeats the highest one.
constexpr int EnhancementSteps = 15, LowSteps = 10;
// Up to which step things of a rank can be enhanced; Harvolen_ItemEnchantInfo has a row for each step. rank: an
// enum_ItemRank_Harvolen, 0 for equipment of the cash shop. hasHighSteps: Harvolen_Define has UpgradeLimit.
constexpr int HighestStep(int rank, bool hasHighSteps) {
    return hasHighSteps && rank != 0 ? EnhancementSteps : LowSteps;
}
// From this step on no charm protects a thing from failures. Harvolen_ItemEnchantInfo wants none for those steps.
constexpr int UnprotectedFrom = LowSteps;
constexpr int ReforgingSteps = 10; // Harvolen_Itemreforge has a column for each of them

// --- Guardians, transforms, stones and the like
constexpr int JoinedPieces = 4; // so many of a grade are combined into one, which may have a better grade
// How many pieces of one guardian, transform, tablet or stone a player can give away: one always stays. The client
// offers no more, and the server takes no more. held: how many he has; of tablets, those in slots don't count.
constexpr int SparePieces(int held) {
    return held > 1 ? held - 1 : 0;
}
// Eight stones and emblems: one of so many combinations brings a better grade, unless EightStoneCombine_Tries in
// Harvolen_Define says otherwise.
constexpr int TriesForBetterGrade = 3;
constexpr int Redraws = 5; // how often a result can be drawn again; then the player chooses one of the results
constexpr int LeastRedrawnGrade = 4; // the lowest grade of results that can be drawn again
// The answer to a combination brings pieces up to this grade. Better ones follow in a message of their own, since the
// player may draw them again first.
constexpr int BestJoinedAtOnce = LeastRedrawnGrade - 1;
// Stones of the five elements: how many are combined into one, and how many can be given at once.
constexpr int JoinedElements = 3, ElementsAtOnce = 99;
constexpr int OptionDraws = 10; // how often the options of an item can be drawn at once
constexpr int JarItems = 5;     // pieces of equipment in the goblin jar
// The ranks that can go into the jar and come out of it. For each of them its table has columns of its own.
inline constexpr std::array JarRanks{2, 3, 4, 5, 6};
// What a piece is worth there; points: those of its step in the table. A bound piece counts half for what comes out.
// For the price of shaking the jar, each counts in full.
constexpr int PointsInJar(int points, bool isBound) {
    return isBound ? points / 2 : points;
}
constexpr int EmblemSlots = 4;                                       // of an item
constexpr int EmblemShapes = static_cast<int>(emblemAnimals.size()); // numbered from 1
constexpr int GemColors = static_cast<int>(UICon_Gem_Color::Max) - 1;
constexpr int GemPages = 3; // between which a player changes; at most 3, for which SP_GEM_EQUIP has room
// The highest grades; pieces of these can't be combined any further.
constexpr int BestGem = 6, BestEmblem = 6, BestZodiacStone = 6, BestEightStone = 5;
constexpr int BestSpirit = 6;                 // of guardians and transforms
constexpr int GradeOfFeasts = BestSpirit + 1; // of those that only events give
constexpr int PlainStones = 2;                // eight stones up to this grade can't be drawn again in the older window
// How many guardians a player can place in main slots, the summoned one first, and how many in others. Those aren't
// seen in the field, and give only a part of their stats: so many percent, rounded up.
constexpr int MainGuardians = 3, OtherGuardians = 2, PercentOfOtherGuardians = 50;
// How often each guardian and each transform can be awakened; it has a star for each time. SinSuInfo and TransformInfo
// have a column "group" and one of the "effects" for each star, and SinSuGrowInfo has a row.
constexpr int SpiritStars = 5;
constexpr int HoursOfCall = 1; // for which a talisman calls a guardian or a transform
// The player's level from which each tablet slot is open.
inline constexpr std::array TabletLevels{1, 1, 1, 1, 5, 10, 15, 20};
constexpr int TabletsToEvolve = 5; // of a grade become a better one: the main one, and those that are given for it
constexpr int MainTablets = 3;     // tablets in the slots after these give only a part of their stats
// How much of a stat that is; percent: what the table says of the slot's present step.
constexpr int CountedOfTablet(int value, int percent) {
    return static_cast<int>(static_cast<float>(percent) / 100 * static_cast<float>(value));
}
// What members of the clan that holds a station pay there. The table has the discount in billionths of the price.
constexpr int PriceAtOwnStation(int price, int discount) {
    return price - static_cast<int>(int64_t{price} * discount / 1'000'000'000);
}

// --- Training centres
// How many hours can be bought ahead, and how many are free each day.
constexpr int TrainingHours = 72, FreeTrainingHours = 6;
// So many hours of training raise a centre by a grade: 28 days of full use. places: how many can train there at once.
// Clients are told, and show, the hours that it has in seconds.
constexpr int HoursForCentreGrade(int places) {
    return places * 28 * 24;
}
constexpr int CentreGrades = 10;
// How many diamonds it costs to take back all raised stats by the older rules. Harvolen_Define has the newer price.
constexpr int OlderCentreReset = 500;
// The hours between which a centre is up for auction, or its clan can defend it.
constexpr int CentreAuctionBegins = 0, CentreAuctionEnds = 20;
// The lowest bid is the LeastBid of Limits.h. For a centre that a clan owns, others may bid up to twice as much as the
// winner of the last auction has paid.
constexpr int64_t HighestCentreBid(int64_t lastWinner) {
    constexpr int64_t Most = std::numeric_limits<int64_t>::max();
    return lastWinner > Most / 2 ? Most : lastWinner * 2;
}
// The lowest price that a clan can set for an hour. Where coins are paid, it grows with the grade of the centre.
constexpr int64_t LeastCentrePrice(bool isInGold, int grade) {
    return isInGold ? 1 : int64_t{10'000} * grade;
}
// What a player pays for these hours in a centre; those that are free today aren't among them.
constexpr int64_t TrainingFee(int64_t priceOfHour, uint32_t hours) {
    return priceOfHour * hours;
}

// --- The price of a combination, by the grade that is combined; the older windows read it in Harvolen_Define
using GradePrices = std::array<int, 7>;
constexpr GradePrices JoiningPrices{0, 2000, 3000, 4000, 5000, 6000, 10000};
constexpr GradePrices JewelPrices{0, 1000, 3000, 9000, 27'000, 81'000, 243'000}; // for gems and emblems
// By one of these lists; 0 if nothing of this grade can be combined.
constexpr int PriceOfJoining(std::span<const int> prices, int grade) {
    return grade >= 0 && grade < static_cast<int>(prices.size()) ? prices[static_cast<size_t>(grade)] : 0;
}

} // namespace Limits
