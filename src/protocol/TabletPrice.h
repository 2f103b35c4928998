// What work on a tablet costs. The client shows it, and the server charges it.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

struct TabletPrice {
    int Coins = 0, Diamonds = 0, Pieces = 0; // Pieces: what comes of tablets that are taken apart

    // False for all other kinds, which mean an item.
    bool Add(enum_CoinType kind, int amount) {
        switch (kind) {
        case enum_CoinType::Coin: Coins += amount; return true;
        case enum_CoinType::Pay_Dia: Diamonds += amount; return true;
        case enum_CoinType::MapaePart: Pieces += amount; return true;
        default: return false;
        }
    }
    // Adds what a table lists for a growth or an evolution. The first kind 0 ends that list, so coins can't stand
    // there: they are the station's price.
    void AddMaterials(const Array<int, 3>& kinds, const Array<int, 3>& amounts) {
        for (int i = 0; i < kinds.Count() && kinds[i] != 0; ++i) Add(enum_CoinType{kinds[i]}, amounts[i]);
    }
};

// What engraving a slot costs: items, too.
struct EngravingPrice {
    TabletPrice Goods;
    Dictionary<int, int> Items; // how many of each

    void Add(enum_CoinType kind, int item, int count) { // one material of the table
        if (!Goods.Add(kind, count)) Items.Ensure(item) += count;
    }
};
