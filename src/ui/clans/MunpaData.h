// One clan, as the pages of the clan's window show it.
#pragma once

#include "protocol/Structures.h"

struct MunpaData {
    uint32_t munpaUnique = 0; // 0: none
    std::string name, masterName, intro;
    stMunpaSymbolInfo markIDX;
    int lv = 0, exp = 0, memberCnt = 0;
    int set = 0; // how to join it, a ClanJoining
    uint32_t uMunpaDia = 0;
    int64_t uMunpaCoin = 0;
    int iMunpaStation = 0; // that it holds; 0 none
};
