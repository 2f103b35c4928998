// The raids of the clan, in its window.
#pragma once

#include "ui/framework/UICon.h"

class MunpaRaidCon : public UICon {
public:
    void Receive_RaidInfo(int _i32BossIndex, int diff, int _i32RemainCnt, int currentState); // opens its window
    void Receive_RaidProcess(int _i32BossIndex, int _i32Type);                               // RaidProcess_Type
};
