// One stat that a guardian or a transform gives.
#pragma once

struct class_SinSuEff {
    int iStat = 0; // 0: this entry and all after it are empty
    int iVer = 0;  // its value
};
