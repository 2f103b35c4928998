// Who can wear or use a thing: from which level on, and of which class. The client marks what he can't use, and the
// server holds him to it for equipment.
#pragma once

#include "protocol/ClassMask.h"

// needed: the level that Harvolen_ItemInfo has for it
constexpr bool IsGrownForItem(int needed, int level) {
    return level >= needed;
}
// classes: what the table says (ClassMask.h)
constexpr bool IsClassForItem(int classes, int job) {
    return HasClass(classes, job);
}
