// The saved place that the player has last asked the server to save, rename or delete. The answer doesn't tell which
// one it was.
#pragma once

#include "engine/Standard.h"

struct AskedPlace {
    int Key = -1;        // its number in _list_PersonalWarpInfo, from 0; -1 none yet
    std::string StrTemp; // the new name
};
