// What deaths by the hands of other players have cost, and what the killers said. The server tells it once, so the
// device keeps it for the book of fights.
#pragma once

#include "engine/Containers.h"

struct SP_DeadInfos;

struct DeathNote {
    int LossExp = 0;
    int Damage = 0; // that the killer did in this fight
    std::string Said;
    Dictionary<int, int> LossItem; // with their steps

    static void Suffer(uint32_t from, uint32_t damage); // another player's blow
    static void Keep(const SP_DeadInfos& death);
    static std::optional<DeathNote> Of(uint32_t deadTime); // none of a death that another device has seen
};
