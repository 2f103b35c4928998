// How things stand with the raids of the clan, as the server has told last. What the raids are says TextData_MunpaRaid.
#pragma once

#include "engine/Containers.h"

struct StateOfRaid {
    int iRemainCnt = 0;    // how often its boss can still be called
    int iCurrentState = 0; // a ClanRaidState
    int iCurrentPoint = 0; // what the player has given to the clan so far
};

struct ClanRaidStates {
    StateOfRaid Of(int raid, int difficulty) const {
        const auto* difficulties = Told.Find(raid);
        return difficulties ? difficulties->Get(difficulty) : StateOfRaid();
    }

    Dictionary<int, Dictionary<int, StateOfRaid>> Told; // by raid and difficulty
};
