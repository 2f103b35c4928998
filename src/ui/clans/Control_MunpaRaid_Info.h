// Tells of a clan's raid.
#pragma once

#include "ui/framework/UICon.h"

class Control_MunpaRaid_Info : public UICon {
public:
    using UICon::Open;
    void Open(int iRaidID, int remainCnt);
};
