// What a dungeon drops.
#pragma once

#include "ui/framework/UICon.h"

class Control_DropItem : public UICon {
public:
    using UICon::Open;
    void Open(int iDungeonID);
    void OpenMunpaRaid(int iDungeonID);
    void OpenCooperate(int iDungeonID);
};
