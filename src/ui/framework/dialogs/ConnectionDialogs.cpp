// Messages about the connection. They lie on a layer of their own over everything, loading screens too, so that they
// are seen even while all windows are hidden, as during the login.
#include "ui/framework/dialogs/ConnectionDialogs.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/CNetworkManager.h"
#include "net/ConnectionNotices.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/login/LoginUIMnanger.h"

static void ShowOverlay(const char* key) {
    WriteText(UIManager::instance->Text_ReconnectLoading, Words(key));
    ShowPart(UIManager::instance->ReConnectLoading, true);
}

void ConnectionNotices::TellLoss() {
    if (UIManager::instance->UILoadingControler_) UIManager::instance->UILoadingControler_->UIEndLoading();
    // No answer comes any more, so the login needn't show that it waits for one.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) login->HideWaits();
    ShowOverlay("UI.RECONNECT.LOST");
}

void ConnectionNotices::ShowReconnecting(bool on) {
    if (on)
        ShowOverlay("UI.RECONNECT.TRYING");
    else
        ShowPart(UIManager::instance->ReConnectLoading, false);
}

void ConnectionNotices::AskToReconnect(std::function<void()> answer) {
    UIManager::instance->StartReconnectProcess(WhateverAnswered(std::move(answer)));
}

void ConnectionNotices::TellEnd(const char* key, std::function<void()> answer) {
    UIManager::instance->ConfirmWin_ConnectType(enum_BtnType::OneBtn, WhateverAnswered(std::move(answer)), Words(key));
}

void ConnectionNotices::TellLateAnswer() {
    ToastWords("SYSTEM.CURRENT.ERROR");
}

void ConnectionNotices::ShowQueue(int place) {
    WriteText(UIManager::instance->Text_ReconnectLoading,
              GameMain::GetTranslationFile("UI.RECONNECT.QUEUE", "<COUNT>", PeopleText(place)));
}

bool ConnectionDialogs::isReconnectUIPlaying() const {
    return IsShown(ReConnectLoading);
}

void ConnectionDialogs::StartReconnectProcess(Delegate_ConfirmReceive_ConnectType dele) {
    if (isReconnectUIPlaying()) return;
    // During the login the server couldn't be reached at all. There is no game to return to, so the player is also
    // offered to quit.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown(); login && !Game().networkMain->network_manager->bReConnect)
        login->Panel_Confirm_DisConnect->SetActive(true);
    else
        ConfirmWin_ConnectType(enum_BtnType::OneBtn, std::move(dele), Words("UI.Notification.Explain.2"));
}

void ConnectionDialogs::ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                               const std::string& content) {
    constexpr enum_UICon kind = enum_UICon::UICon_Confirm_ConnectType;
    // Loaded at once: a hidden manager runs no routines.
    if (!UIManager::instance->Find<UICon>(kind)) LoadWindowNow(kind);
    Ref<UICon_ConfirmWin_ConnectType> window = UIManager::instance->Find<UICon_ConfirmWin_ConnectType>(kind);
    if (!window) return; // the log says why the window couldn't be loaded
    window->Object().SetParent(ReConnectLoading->Parent(), Keep::Local);
    window->Object().SetAsLastSibling();
    window->ConfirmWin_ConnectType(confirmType, dele, content);
}

// --- The character goes on offline

void ConnectionDialogs::InvokeOpenOfflineSuccesMessage() {
    Game().After("OpenOfflineSuccesMessage", 0.5f, [] { OpenOfflineSuccesMessage(); });
}
void ConnectionDialogs::OpenOfflineSuccesMessage() {
    if (Game().UIManager_ && Game().UIManager_->Object().ActiveInHierarchy())
        Game().UIManager_->ConfirmWin_OfflineMode_Alarm(enum_BtnType::OneBtn,
                                                        WhateverAnswered([] { Game().DisConnect_ConfirmRecive(); }),
                                                        Words("SYSTEM.START.OFFLINEMODE.STATE"));
    else if (LoginUIMnanger::instance)
        LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn,
                                         GameMain::GetAutoTranslate("GameMain.OpenOfflineSuccesMessage.11183.79"),
                                         WhateverAnswered([] { Game().DisConnect_ConfirmRecive(); }));
    else
        Log::Error("offlineMode ConfirmWindow Error");
}
