#include "tables/TryChance.h"

#include "game/GameMain.h"

double TryChance(TryAt what, double ofTable) {
    return ChanceOfTry({.What = what, .Chance = ofTable, .Clock = Game().GetTImestampNowRealTime()});
}
int TryPrice(TryAt what, int ofTable) {
    return PriceOfTry({.What = what, .OfTable = ofTable, .Clock = Game().GetTImestampNowRealTime()});
}
int ClanPrice(ClanBuys what, int ofTable) {
    return PaidByClan({.What = what, .OfTable = ofTable, .Grade = Game().munpa_Level});
}
