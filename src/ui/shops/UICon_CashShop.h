// The shop for diamonds.
#pragma once

#include "ui/framework/UICon.h"

class Text;

class UICon_CashShop : public UICon {
public:
    void Server_Open(); // asks the server for the goods, and opens with them
    void ClickGoldTab();

    Ref<Text> _MileageText;
};
