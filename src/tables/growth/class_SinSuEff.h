// One stat that a guardian or a transform gives.
#pragma once

struct class_SinSuEff {
    int iStat = 0;
    int iVer = 0; // its value
};
