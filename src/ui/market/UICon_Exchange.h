// The market, where players sell to each other.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Item_S;

class UICon_Exchange : public UICon {
public:
    void ClickListItem_Inven(const Ref<ListItem_Item_S>& cell); // an item of the own inventory, to be sold
};
