// What the own character wears, place by place.
#pragma once

#include "ui/framework/UICon.h"

class UICon_EquipMent : public UICon {
public:
    void UpdateInfo(bool value);
    void Click_InfoType(int type); // the tab: 1 equipment, 2 accessories, 3 tools
};
