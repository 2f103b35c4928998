// The dungeons under a castle, in the choice of a dungeon.
#pragma once

#include "ui/framework/UICon.h"

class MunpaDungeonCon : public UICon {
public:
    void GetDataResult(int iCastleIndex); // the server has told what is left today
    void UpdateUI();                      // of the card whose time was charged last
};
