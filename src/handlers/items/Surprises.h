// The contents of a box that the player has opened without knowing what is in it.
#pragma once

#include "ui/framework/dialogs/RewardThings.h"

struct Surprises {
    std::string Box;     // the name of the last such box; empty if the last box was of another kind
    RewardThings Things; // its contents, until they are shown
};
