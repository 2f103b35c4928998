// What the player lost when others killed him, and what the killers said. The server sends it only once, so the device
// keeps it for the book of fights.
#pragma once

#include "engine/Containers.h"

struct SP_DeadInfos;

struct DeathNote {
    int LossExp = 0;
    int Damage = 0; // the damage that the killer did in this fight
    std::string Said;
    Dictionary<int, int> LossItem; // lost items with their enhancement step

    static void Suffer(uint32_t from, uint32_t damage); // called for each blow of another player
    static void Keep(const SP_DeadInfos& death);
    static std::optional<DeathNote> Of(uint32_t deadTime); // empty if the player died while he used another device
};
