/*
 * Asks for the password of a sale and reports the answer through a delegate. Both classes work the
 * same way: Open stores the delegate and the sale and empties the field, InputPassword enables the
 * button once the length is right, and a click calls the delegate. They differ at the end: the
 * window hands over the password and closes itself, while the part only reports yes or no and
 * stays visible.
 */
#include "ui/market/UICon_Confirm_TradePass.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "protocol/Limits.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_Confirm_TradePass, UICon, FIELDS(_TradePass_Input, _Confirm_Btn),
          ACTIONS(InputPassword, ClickCancel, ClickConfirm))
COMPONENT(ExchangeCon_TradePass, Component, FIELDS(_TradePass_Input, _Confirm_Btn),
          ACTIONS(InputPassword, ClickCancel, ClickConfirm))
OPTIONAL(ExchangeCon_TradePass, InputPassword, ClickCancel, ClickConfirm) // for layouts of windows that ask themselves

static bool IsComplete(const Ref<InputField>& input) {
    // The length counts UTF-16 units, not bytes, and must match exactly.
    return Utf16Length(input->GetText()) == Limits::MarketPassword;
}

// --- A window of its own

void UICon_Confirm_TradePass::Open(Delegate_Confirm_Win_TradePassExchange _delegate, uint32_t uiProductID) {
    UICon::Open();
    _TradePass_Delegate = std::move(_delegate);
    _uiProductID = uiProductID;
    _TradePass_Input->SetSilently("");
    // The field is empty now, so this brings the button into line with it.
    InputPassword();
}
void UICon_Confirm_TradePass::InputPassword() {
    SetUsable(_Confirm_Btn, IsComplete(_TradePass_Input));
}
void UICon_Confirm_TradePass::Answer(bool confirm, const std::string& password) {
    // A copy is called, so the function stays alive even if the answer opens this window again and
    // replaces the member.
    const auto answer = _TradePass_Delegate;
    if (answer) answer(confirm, _uiProductID, password);
    Close();
}
void UICon_Confirm_TradePass::ClickConfirm() {
    // Checked here too, so that an incomplete password isn't passed on, whatever calls this.
    if (IsComplete(_TradePass_Input)) Answer(true, _TradePass_Input->GetText());
}
void UICon_Confirm_TradePass::ClickCancel() {
    Answer(false, "");
}

// --- A part of another window

void ExchangeCon_TradePass::Open(Delegate_Confirm_Win_Exchange _delegate, uint32_t uiProductID) {
    Object().SetActive(true);
    _TradePass_Delegate = std::move(_delegate);
    _uiProductID = uiProductID;
    _TradePass_Input->SetSilently("");
    InputPassword();
}
void ExchangeCon_TradePass::InputPassword() {
    SetUsable(_Confirm_Btn, IsComplete(_TradePass_Input));
}
void ExchangeCon_TradePass::ClickConfirm() {
    // The delegate gets no password; the text is still in _TradePass_Input.
    if (IsComplete(_TradePass_Input) && _TradePass_Delegate) _TradePass_Delegate(true, _uiProductID);
}
void ExchangeCon_TradePass::ClickCancel() {
    if (_TradePass_Delegate) _TradePass_Delegate(false, _uiProductID);
}
