// The emblems.
#pragma once

#include "ui/framework/UICon.h"

class Control_Emblem_Succession;

class UICon_Emblem : public UICon {
public:
    void RefreshUI();
    void OnMainTabClick(int tabNum);
    Ref<Control_Emblem_Succession> GetSuccessionCon(); // the page that moves emblems to another item

    bool ReceiveSlotOpen = false, ReceiveOptionGacha = false; // what the next refresh shows
};
