// The cash shop of the older windows.
#pragma once

#include "engine/Component.h"

struct SP_Reply_StoreInfo;

class CashShopUIContainer : public Component {
public:
    void SetServerTab(const SP_Reply_StoreInfo& answer); // whether the character may go to another server
};
