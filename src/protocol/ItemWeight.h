// What a piece of an item weighs in the bag. The client and the server read their tables of items by this, so that all
// sums of weights agree.
#pragma once

// detailType: the item's ItemDetailType; weight: what its row says.
constexpr int ItemWeight(int detailType, int weight) {
    constexpr int Weightless = 58; // items of this type weigh nothing, whatever their row says
    return detailType == Weightless ? 0 : weight;
}
