// The market, where players sell to each other.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Item_S;

// Its page of the own sales.
class ExchangeCon_Register : public Component {
public:
    void ClickListItemButton(uint32_t ProductID); // takes a sale back
};

class UICon_Exchange : public UICon {
public:
    void ClickListItem_Inven(const Ref<ListItem_Item_S>& cell); // an item of the own inventory, to be sold
    void Serch_Item_Index(int iIndex);                          // looks for sales of that item

    Ref<ExchangeCon_Register> _exchangeCon_Register;
};
