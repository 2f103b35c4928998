// New guardians, transformations and stones that the player hasn't looked at yet: by the window that shows them, then
// by class or grade.
#pragma once

#include "engine/Containers.h"

enum class enum_UICon : int32_t;

struct NewPieces {
    static const Dictionary<int, List<int>>& Of(enum_UICon window); // classes without new pieces aren't in it
    static bool AnyWaits(enum_UICon window);                        // also true if a draw can be repeated
    static void Add(enum_UICon window, const List<int>& pieces);
    static void Reward_Suho(int index); // a new guardian; also writes a line in the log
    static void Seen(enum_UICon window, const List<int>& pieces);
    static void Seen(enum_UICon window, const Dictionary<int, List<int>>& pieces);
};
