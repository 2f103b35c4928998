// What the player is told of the connection. It lies on a layer of its own over everything, loading screens too, and is
// seen while the windows are hidden, as they are outside the field.
#include "ui/framework/dialogs/ConnectionDialogs.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "net/CNetworkManager.h"
#include "net/ConnectionNotices.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/login/LoginUIMnanger.h"
#include "world/auto/AutoPlay.h"

static constexpr float TriesFor = 6, AnswersItselfAfter = 10; // seconds

static void ShowReconnectOverlay(bool on) {
    WriteText(UIManager::instance->Text_ReconnectLoading, GameMain::GetTranslationFile("UI.RECONNECT.TRYING"));
    ShowPart(UIManager::instance->ReConnectLoading, on);
}

void ConnectionNotices::AskToReconnect(std::function<void()> answer) {
    UIManager::instance->StartReconnectProcess([answer = std::move(answer)](auto&&...) { answer(); });
}

void ConnectionNotices::ShowReconnecting(bool on) {
    if (on) UIManager::instance->isReconnectUIPlaying = false; // the question is answered
    ShowReconnectOverlay(on);
}

void ConnectionNotices::TellEnd(const char* key, std::function<void()> answer) {
    MessageTurns::TakeBack(MessageTurns::ShownPlate()); // as a countdown to this
    UIManager::instance->ConfirmWin_ConnectType(
        enum_BtnType::OneBtn, [answer = std::move(answer)](auto&&...) { answer(); }, Words(key));
}

void ConnectionNotices::TellLateAnswer() {
    ToastWords("SYSTEM.CURRENT.ERROR");
}

void ConnectionNotices::ShowQueue(int place) {
    WriteText(UIManager::instance->Text_ReconnectLoading,
              GameMain::GetTranslationFile("UI.RECONNECT.QUEUE", "<COUNT>", std::to_string(place)));
}

void ConnectionDialogs::StartReconnectProcess(Delegate_ConfirmReceive_ConnectType dele) {
    if (isReconnectUIPlaying) return;
    isReconnectUIPlaying = true;
    Game().Start(ShowReconnect(std::move(dele))); // the manager itself may be hidden, now or meanwhile
}

Routine ConnectionDialogs::ShowReconnect(Delegate_ConfirmReceive_ConnectType dele) {
    if (UIManager::instance->UILoadingControler_) UIManager::instance->UILoadingControler_->Object().SetActive(false);
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) login->HideWaits(); // nothing comes any more
    ShowReconnectOverlay(true);
    co_await Seconds(TriesFor);
    if (!isReconnectUIPlaying) co_return; // it connects again already
    isReconnectUIPlaying = false;
    ShowReconnectOverlay(false);
    const CNetworkManager& network = *Game().networkMain->network_manager;
    if (network.is_connected()) co_return;
    // The server couldn't be reached at all: there is nothing to go back to, and the player may rather quit.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown(); login && !network.bReConnect) {
        login->Panel_Confirm_DisConnect->SetActive(true);
        co_return;
    }
    ConfirmWin_ConnectType(enum_BtnType::OneBtn, dele, Words("UI.Notification.Explain.2"));
    // There is one answer only, and nobody may be there to give it while the character hunts by itself.
    const GameMain& game = Game();
    if (!game.bautoQuest && !AutoPlay::IsOn()) co_return;
    co_await Seconds(AnswersItselfAfter);
    const auto question =
        UIManager::instance->Find<UICon_ConfirmWin_ConnectType>(enum_UICon::UICon_Confirm_ConnectType);
    if (question && !network.is_connected()) question->Click_RightBtn();
}

void ConnectionDialogs::ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                               const std::string& content) {
    constexpr enum_UICon kind = enum_UICon::UICon_Confirm_ConnectType;
    if (!UIManager::instance->Find<UICon>(kind)) LoadWindowNow(kind); // a hidden manager loads nothing by itself
    Ref<UICon_ConfirmWin_ConnectType> window = UIManager::instance->Find<UICon_ConfirmWin_ConnectType>(kind);
    if (!window) return; // the log tells that it can't be loaded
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
        Game().UIManager_->ConfirmWin_OfflineMode_Alarm(
            enum_BtnType::OneBtn, [](bool confirm) { Game().DisConnect_ConfirmRecive(confirm); },
            GameMain::GetTranslationFile("SYSTEM.START.OFFLINEMODE.STATE"));
    else if (LoginUIMnanger::instance)
        LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn,
                                         GameMain::GetAutoTranslate("GameMain.OpenOfflineSuccesMessage.11183.79"),
                                         [](bool confirm) { Game().DisConnect_ConfirmRecive(confirm); });
    else
        Log::Error("offlineMode ConfirmWindow Error");
}
