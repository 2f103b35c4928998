// What the window of draws is to show, and how the player gets another draw.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/Delegates.h"

struct ShownDraw {
    GachaType Kind{};
    SummonType Way{};
    List<int> Results{};              // 0 leaves a place empty
    FakeType Feigns = FakeType::No;   // Yes: the cards may begin as if nothing good had come
    bool BeginsInAnyWay = true;       // else the show begins in the first of its ways
    Delegate_GachaReceive Again = {}; // asks for another one
    Delegate_GachaReceive Seen = {};  // told once the player sees the results; may be none
    GoodsType_Shop Currency = GoodsType_Shop::None;
    int Price = 0; // of another one, or PaidWithItem
    int Goods = 0; // of the cash shop, which sells it; 0 none
};
