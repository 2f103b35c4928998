// Tells of the dungeon of a boss.
#pragma once

#include "ui/framework/UICon.h"

class Control_BossDungeonInfo : public UICon {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty);
};
