// How things stand with the raids of the clan, as the server has told last. What the raids are says TextData_MunpaRaid.
#pragma once

#include "engine/Containers.h"

struct ClanRaidStates {
    struct Raid {
        int iRemainCnt = 0;    // how often its boss can still be called
        int iCurrentState = 0; // a ClanRaidState
        int iCurrentPoint = 0; // what the player has given to the clan so far
    };
    Raid Of(int raid, int difficulty) const {
        const auto* difficulties = Told.Find(raid);
        return difficulties ? difficulties->Get(difficulty) : Raid();
    }

    Dictionary<int, Dictionary<int, Raid>> Told; // by raid and difficulty
};
