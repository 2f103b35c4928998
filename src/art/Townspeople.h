// Townspeople whose trade can be seen. Their portraits and their figures in the field look alike, because both use this
// list.
#pragma once

#include "engine/Math.h"

struct SpriteName;

enum class Trade {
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
    Woodcutter,
    Trainer,
    Envoy
};
struct KnownTrade {
    const char* Word; // part of the names of their portraits and models
    Trade Is;
    bool IsWoman = false;
    uint32_t Robe, Hair;
    static constexpr int Shaven = -1, Moustache = 0;
    int Beard = Shaven; // or how long it is, in units of the portrait
    bool IsBarefoot = false;
    uint32_t Band = 0x34313A; // of warriors and woodcutters, around the head

    static const KnownTrade* Of(const SpriteName& name); // null for all other names
    static const KnownTrade* At(int row);                // null if there is no such row
    int Row() const;
};
