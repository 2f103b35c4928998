// One clan, as the pages of the clan's window show it.
#pragma once

#include "protocol/Structures.h"

struct MunpaData {
    uint32_t munpaUnique = 0; // the clan's number; 0: no clan
    std::string name, masterName, intro;
    stMunpaSymbolInfo markIDX;
    int lv = 0, exp = 0, memberCnt = 0;
    int set = 0; // how players join the clan: a value of ClanJoining
    uint32_t uMunpaDia = 0;
    int64_t uMunpaCoin = 0;
    int iMunpaStation = 0; // the station that the clan holds; 0: none
};
