// The part of an item's details that tells its prices on the market.
#pragma once

#include "engine/Component.h"

class ItemDetailCon_Base;

class ItemDetailCon_ExchangeCon : public Component {
public:
    void Open(); // asks for the prices of the shown item
    void Close();

    Ref<ItemDetailCon_Base> _itemDetailCon_Base; // the panel that it belongs to

    ItemDetailCon_ExchangeCon() : Component(Steps::None) {}
};
