// The hunting grounds that several servers share, in the choice of a dungeon.
#pragma once

#include "ui/framework/UICon.h"

class WorldHuntingDungeonCon : public UICon {
public:
    void UpdateUI();
};
