// Tells of the dungeon where damage counts.
#pragma once

#include "ui/framework/UICon.h"

class Control_DPSDungeonInfo : public UICon {
public:
    using UICon::Open;
    void Open(int id, int iType);
    void SetRewardList(int iType);
};
