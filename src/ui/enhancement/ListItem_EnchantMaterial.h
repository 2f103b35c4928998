// A material of the enhancement window with its icon and count.
#pragma once

#include "ui/framework/ListItem.h"

class ListItem_EnchantMaterial : public ListItem {
public:
    void ClickCheckBox(bool bCheck); // whether it is to be used, of the one that protects
};
