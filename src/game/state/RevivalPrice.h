// What a revival on the spot costs the player this time.
#pragma once

#include "protocol/Combat.h"

struct RevivalPrice {
    int Diamonds = CP_Resurrection::PriceOnTheSpot;
};
