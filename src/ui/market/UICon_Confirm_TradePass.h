// Asks for the password of a guarded trade.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_TradePass : public UICon {
public:
    using UICon::Open;
    void Open(Delegate_Confirm_Win_TradePassExchange _delegate, const std::string& var, const std::string& title,
              uint32_t uiProductID);
};
