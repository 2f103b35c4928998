/*
 * Leads the player through a move to another server. The first window lists the warnings and hands
 * on to the server change window; the second makes him type the server and his own name, and then
 * starts the purchase in the cash shop. Nothing is bought unless the typed text is right and a
 * move is for sale.
 */
#include "ui/hud/dialogs/ServerChangeDialogs.h"

#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_Define.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/UIManager.h"
#include "ui/shops/UICon_ServerChange.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Confirm_ServerChange, UICon, FIELDS(_Text_Content), ACTIONS(ClickNext))
COMPONENT(UICon_Confirm_ServerChange_Input, UICon, FIELDS(_InputField, _Text_PlaceHolder),
          ACTIONS(ClickOK, ClickCancel))

namespace {
std::string OwnName() {
    return OwnCharacter()->userName;
}
// The number of the goods in the cash shop that move a player to another server; 0 if that isn't for sale.
int MoveForSale() {
    // If several goods are listed, the first key is taken.
    const auto& moves = TextDataHolder::GetTextData_CashShop().m_ServerMapping;
    return moves.Empty() ? 0 : moves.Keys()[0];
}
} // namespace

void UICon_Confirm_ServerChange::Open() {
    UICon::Open();
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // Without this number there is nothing to list, and the window closes at once.
    if (!defines.Has("ServerChangeWarningCount")) return Close();
    List<std::string> warnings;
    // A count of 3 reads the texts WARNING_0 to WARNING_2.
    for (int i = 0; i < defines.Number("ServerChangeWarningCount"); ++i)
        warnings.Add(Words("UI.SERVER_CHANGE.WARNING_" + ToText(i)));
    _Text_Content->SetText(Join(warnings, "\n"));
}
void UICon_Confirm_ServerChange::Close() {
    GoOutOfView(Object());
}
void UICon_Confirm_ServerChange::ClickNext() {
    constexpr enum_UICon kind = enum_UICon::UICon_ServerChange;
    // If the server change window isn't active, the click does nothing and the warnings stay.
    if (!UIManager::instance->IsUIConActive(kind)) return;
    UIManager::instance->Find<UICon_ServerChange>(kind)->ClickInput();
    Close();
}

void UICon_Confirm_ServerChange_Input::Open(int iServerIndex) {
    Open();
    _InputField->SetText("");
    changeServerInfo = TextDataHolder::GetTextData_ChangeServer().GetTextdata(iServerIndex);
    // For an unknown server the hint isn't renewed, and IsTypedRight refuses whatever is typed.
    if (!changeServerInfo) return;
    _iServerIndex = iServerIndex;
    _Text_PlaceHolder->SetText(Wanted());
}

// Needs changeServerInfo; both callers check it first.
std::string UICon_Confirm_ServerChange_Input::Wanted() const {
    return changeServerInfo->str_ServerName + "/" + OwnName();
}
// If "North/Hana" is wanted, "North/Hana" and "North/Hana/x" pass. "North/Hanako" doesn't, because
// the "/" added to both sides makes the name end there.
bool UICon_Confirm_ServerChange_Input::IsTypedRight() const {
    // what he types behind a further "/" doesn't count
    return changeServerInfo && (_InputField->GetText() + "/").starts_with(Wanted() + "/");
}
// Either refusal leaves the window open, so the player can correct his text or cancel.
void UICon_Confirm_ServerChange_Input::ClickOK() {
    if (!IsTypedRight()) return ToastWords("SYSTEM.ERROR.SERVER_CHANGE.INPUT_ERROR");
    const int move = MoveForSale();
    if (move == 0) return ToastWords("UI.CASHSHOP.ERROR.MSG.3");
    Game().networkMain->_iServerIndex = _iServerIndex; // for Control_GoodsDetail::Buy, when the shop may sell the move
    Game().networkMain->CashConfirm(move);
    GoOutOfView(Object());
    // The cash shop behind this window goes on with the purchase.
    UIManager::instance->UIClose(enum_UICon::UICon_ServerChange);
}
