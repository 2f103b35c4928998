#include "tables/TryChance.h"

#include "game/GameMain.h"

double TryChance(TryAt what, double ofTable) {
    return ChanceOfTry({.What = what, .Chance = ofTable, .Clock = Game().GetTImestampNowRealTime()});
}
