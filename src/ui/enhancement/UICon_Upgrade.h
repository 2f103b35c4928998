// The enhancement of items.
#pragma once

#include "ui/framework/UICon.h"

class ItemUpgradeTry_New;

class UICon_Upgrade : public UICon {
public:
    Ref<ItemUpgradeTry_New> _itemUpgradeTry;
};
