// Asks for the password that a buyer needs for some sales.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Button;
class InputField;

class UICon_Confirm_TradePass : public UICon {
public:
    using UICon::Open;
    void Open(Delegate_Confirm_Win_TradePassExchange _delegate, uint32_t uiProductID); // uiProductID: the sale
    void InputPassword(); // called when the player types: the button needs the whole password
    void ClickCancel();
    void ClickConfirm();

    Ref<InputField> _TradePass_Input;
    Ref<Button> _Confirm_Btn;

private:
    void Answer(bool confirm, const std::string& password);

    Delegate_Confirm_Win_TradePassExchange _TradePass_Delegate;
    uint32_t _uiProductID = 0;
};

// The same question as a part of a window, which hides it itself. The answer only tells whether a whole password was
// typed.
class ExchangeCon_TradePass : public Component {
public:
    void Open(Delegate_Confirm_Win_Exchange _delegate, uint32_t uiProductID); // uiProductID: the sale
    void InputPassword();
    void ClickCancel();
    void ClickConfirm();

    Ref<InputField> _TradePass_Input;
    Ref<Button> _Confirm_Btn;

    ExchangeCon_TradePass() : Component(Steps::None) {}

private:
    Delegate_Confirm_Win_Exchange _TradePass_Delegate;
    uint32_t _uiProductID = 0;
};
