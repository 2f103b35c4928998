// An attempt to enhance one item. The server's answer is for this item and this stone, also when the panel has closed
// or shows something else by then.
#pragma once

#include "ui/enhancement/AttemptEnd.h"

#include <memory>

struct UpgradeAttempt {
    // Whether an attempt can begin now; if not, the player is told why. All windows ask this before their own
    // questions. stone: null if he has none; whyNoStep: the key of a text if that stone can't change the item's step.
    static bool MayBegin(const ItemLiveData_New& target, const ItemLiveData_New* stone,
                         const char* whyNoStep = nullptr);

    std::shared_ptr<ItemLiveData_New> Target, Stone;    // null before the first attempt
    int _iEnchantGroup = 0;                             // that of the stone
    AttemptEnd::Answer Staged{};                        // the answer whose animation is playing on the full screen
    void Apply(const AttemptEnd::Answer& answer) const; // changes the item and the stones
};
