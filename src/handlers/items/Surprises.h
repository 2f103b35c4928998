// What comes out of a box of which nobody knew what it holds.
#pragma once

#include "ui/framework/dialogs/RewardThings.h"

struct Surprises {
    std::string Box;     // the name of the last one that was opened; empty when it was another kind
    RewardThings Things; // out of it, until they are shown
};
