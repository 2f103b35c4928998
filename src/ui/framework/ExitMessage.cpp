/*
 * Lets the player quit, dismiss the question or go over to offline mode. The offline button is set
 * up anew whenever the component is enabled. A press on it takes this question out of view and
 * opens a confirmation, and only a yes there reaches networkMain.
 */
#include "ui/framework/ExitMessage.h"

#include "engine/App.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/OfflineDialogs.h"

COMPONENT(ExitMessage, Component, FIELDS(_Btn_OfflineMode, Text_NoOffline),
          ACTIONS(OkButton, CancelButton, SetOfflineObj, ClickOfflineMode))

void ExitMessage::Enabled() {
    SetOfflineObj();
}
void ExitMessage::OkButton() {
    UIManager::instance->QuitGame();
}
void ExitMessage::CancelButton() {
    UICon::GoOutOfView(Object());
}

void ExitMessage::SetOfflineObj() {
    if (!_Btn_OfflineMode) return;
    // Without this entry the button is hidden altogether; with it the button stays visible even
    // when it can't be pressed, and the note appears.
    bool isOffered = TextDataHolder::GetTextData_Define().Has("OFFLINE_MODE");
    _Btn_OfflineMode->Object().SetActive(isOffered);
    // Hidden before the early return, so that no note from an earlier opening stays without its
    // button.
    ShowPart(Text_NoOffline, false);
    if (!isOffered) return;
    const bool isPossible = UICon_ConfirmWin_OfflineMode::IsPossible();
    _Btn_OfflineMode->GetComponent<Button>()->SetInteractable(isPossible);
    SetLit(_Btn_OfflineMode, isPossible);
    ShowPart(Text_NoOffline, !isPossible);
}

void ExitMessage::ClickOfflineMode() {
    CancelButton(); // as this question would cover the next one
    UIManager::instance->Confirm_Offline({this, &ExitMessage::OfflineMove_ConfirmRecive});
}
// Offline hunting begins when the server then tells the client to close.
void ExitMessage::OfflineMove_ConfirmRecive(bool confirm) {
    if (!confirm) return;
    Game().networkMain->GoOffline();
}
