// Tells of a dungeon under a castle.
#pragma once

#include "ui/framework/UICon.h"

class Control_CastleDungeonInfo : public UICon {
public:
    using UICon::Open;
    void Open(int iDungeonID, int iType, int iDifficulty, int iCastleIndex);
};
