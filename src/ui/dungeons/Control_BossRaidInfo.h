// Tells of a raid on a boss.
#pragma once

#include "ui/framework/UICon.h"

class Control_BossRaidInfo : public UICon {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty);

    int OpenDID = 0;      // the raid that it tells of
    int ClickedFloor = 0; // the player's choice
};
