// The page of the castles' window about the armies of servers.
#pragma once

#include "ui/framework/UICon.h"

class MercenaryCon : public UICon {
public:
    void SetMercenaryDataList(int type); // enum_MercenaryMenu
};
