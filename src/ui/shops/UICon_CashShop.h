// The shop for diamonds.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class Text;

class UICon_CashShop : public UICon {
public:
    void Server_Open(); // asks the server for the goods, and opens with them
    void ClickGoldTab();
    void RandomResult(int group, std::span<const int> drawn, int redraw, int goods, int count);

    int PurchasedCnt = 0;

    Ref<Text> _MileageText;
};
