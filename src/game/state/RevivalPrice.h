// What a revival on the spot costs the player this time, as the server has told with his death.
#pragma once

#include "protocol/Combat.h"
#include "protocol/RevivalPrice.h"

struct RevivalPrice {
    int Diamonds = CP_Resurrection::PriceOnTheSpot;
    bool IsPossible() const { return Diamonds != SP_REVIVAL_PRICE::NotPossible; }
};
