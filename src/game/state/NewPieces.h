// Guardians, transforms and stones that the player has got and not looked at yet. Their windows are their kinds; each
// keeps them by class or grade.
#pragma once

#include "engine/Containers.h"

enum class enum_UICon : int32_t;

struct NewPieces {
    static const Dictionary<int, List<int>>& Of(enum_UICon window); // no class without any
    static bool AnyWaits(enum_UICon window);                        // or a draw that can be had again
    static void Add(enum_UICon window, const List<int>& pieces);
    static void Reward_Suho(int index); // a guardian, of whom the log tells
    static void Seen(enum_UICon window, const List<int>& pieces);
    static void Seen(enum_UICon window, const Dictionary<int, List<int>>& pieces);
};
