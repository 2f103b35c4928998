// Tells of a dungeon.
#pragma once

#include "ui/framework/UICon.h"

class Control_DungeonInfo : public UICon {
public:
    using UICon::Open;
    void Open(int id, int iType, int iDifficulty);
};
