// A clan in the lists of clans. What the player's own clan is like stands in game/state/OwnClanData.h.
#pragma once

#include "protocol/Structures.h"

struct MunpaData {
    uint32_t munpaUnique = 0;            // the clan's number
    std::string name, masterName, intro; // intro: how the clan introduces itself
    stMunpaSymbolInfo markIDX;
    int lv = 0, exp = 0, memberCnt = 0;
    int set = 0;           // how players join the clan: a value of ClanJoining
    int iMunpaStation = 0; // the station that the clan holds; 0: none
};
