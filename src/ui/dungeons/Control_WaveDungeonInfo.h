// Tells of the dungeon of waves.
#pragma once

#include "ui/framework/UICon.h"

class Control_WaveDungeonInfo : public UICon {
public:
    using UICon::Open;
    void Open(int id, int iType, int iDifficulty);
};
