// Townspeople whose trade is seen: a portrait and the figure in the field that go by the same trade look alike.
#pragma once

#include "engine/Math.h"

struct SpriteName;

enum class Trade {
    None,
    Elder,
    Teacher,
    Guard,
    Smith,
    Innkeeper,
    Herbalist,
    Granny,
    Shaman,
    Peddler,
    Warrior,
    Trainer,
    Envoy
};
struct KnownTrade {
    const char* Word; // in the names of its portraits and models
    Trade Is;
    bool IsWoman;
    uint32_t Robe, Hair;

    // Null for everybody else.
    static const KnownTrade* Of(const SpriteName& name);
    static const KnownTrade* Of(Trade trade);
};
