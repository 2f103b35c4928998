/*
 * Adds the current time or the clan's level to a table's value and passes both to the shared
 * rules, which work out the chance, price or limit.
 */
#include "tables/TryChance.h"

#include "game/GameMain.h"
#include "protocol/enums/GrowthLimits.h"

double TryChance(TryAt what, double ofTable) {
    return ChanceOfTry({.What = what, .Chance = ofTable, .Clock = Game().GetTImestampNowRealTime()});
}
int TryPrice(TryAt what, int ofTable) {
    return PriceOfTry({.What = what, .OfTable = ofTable, .Clock = Game().GetTImestampNowRealTime()});
}
int JoiningPrice(std::span<const int> prices, int grade) {
    return TryPrice(TryAt::Joining, Limits::PriceOfJoining(prices, grade));
}
int64_t ClanPrice(ClanBuys what, int64_t ofTable, int days) {
    // The braces build a single struct as the argument, so this picks another overload of
    // ClanPrice and doesn't call itself.
    return ClanPrice({.What = what, .OfTable = ofTable, .Days = days, .Level = Game().munpa_Level});
}
int MostTimes(int ofTable, int period) {
    return MostTimes(
        {.OfTable = ofTable, .Period = BuyingLimit::Period{period}, .Clock = Game().GetTImestampNowRealTime()});
}
