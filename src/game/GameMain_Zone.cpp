// From the sign-in into the field, and back out of it.
#include "game/GameMain.h"

#include "boot/SceneProcess.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "handlers/NetworkProcess.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/older/PlayUIManager.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Connecting

Routine GameMain::MainProcess() {
    co_await NextFrame();
    co_await Finished(Start(ConnectZone()));
    co_await NextFrame();
}

Routine GameMain::ConnectZone() {
    SceneProcess::SetLog("GameMain/ConnectZone Start");
    networkMain->Connect();
    while (networkMain->currentOrder != ProcessOrder::regen) co_await EndOfFrame();
}

// --- In a map

Routine GameMain::MapLoadEnd() {
    SceneProcess::SetLog("SceneProcess/MapLoadEnd");
    co_await Finished(Start(MapEnter()));
    Stop(_ZonPlayCo);
    Start(_ZonPlayCo, ZonePlay());
    // Who has left a dungeon while hunting by itself goes on outside of villages.
    const InnerMapInfo* place = CurrentInnerMap();
    if (_bDungeonOutAutoPlay && place && !place->bVillage) UIManager_->BaseScreenUI_->ClickAuto(true);
    _bDungeonOutAutoPlay = false;
    co_await NextFrame();
}
Routine GameMain::MapEnter() {
    MapStart();
    co_await NextFrame();
}
void GameMain::MapStart() {
    const Ref<BaseScreenUI> screen = UIManager_ ? UIManager_->BaseScreenUI_ : nullptr;
    if (screen && screen->AutoManager_ && screen->Object().ActiveInHierarchy()) screen->AutoManager_->AutoStart();
    const bool isFirst = !std::exchange(bInit, true);
    if (isFirst && screen) screen->UIInit_FirstTimeOnly();
    if (PlayUIManager_) {
        if (isFirst) PlayUIManager_->UIInit();
        PlayUIManager_->MapEntered();
    }
    if (playerControl) playerControl->SetEnabled(true);
}

Routine GameMain::ZonePlay() {
    Log::Info("In ZonePlay {}", ++ZonePlayTime);
    while (bGameLoop) {
        co_await Seconds(0.5f);
        GameMainLoop();
        co_await NextFrame();
    }
    co_await NextFrame();
    Log::Info("out ZonePlay");
    --ZonePlayTime;
}
void GameMain::GameMainLoop() {
    if (_FieldObjectManage) _FieldObjectManage->CheckRemeveApplyBuff();
}

void GameMain::DungeonClear() {
    bCurDungeon = false;
    dungeonCurID = dungeonCurFloor = 0;
}

// --- Leaving

// The next account must not come in with the token of this one.
void GameMain::Logout() {
    SecureStore().SetText("Token_JWT", "");
    CharJWT.clear();
    Preferences().SetText("DeviceUID", " ");
    Preferences().Delete("SocialLoginType");
    Preferences().SetInt("HasSignedOut", 1); // the next sign-in asks for the account
    LogOutCall();
    Start(FadeLogout());
}
void GameMain::GoCharSelect() {
    Preferences().SetInt("GoCharSelect", 1);
    Start(FadeLogout());
}
void GameMain::GoServerSelect() {
    Preferences().SetInt("GoServerSelect", 1);
    Start(FadeLogout());
}

Routine GameMain::FadeLogout() {
    if (!sceneProcess->loadingUI) {
        sceneProcess->GetLoadingUI();
        co_await Seconds(0.5f);
    }
    networkMain->bForceDisconnect = true;
    networkMain->bLogout = true;
    networkMain->disconnected();
    if (playerControl) playerControl->SetLock(true);
    if (UIManager_) {
        UIManager_->SetSaveMode(false); // the camera and the sound outlive the scene
        UIManager_->Object().SetActive(false);
    }
    Ref<SceneObject> screen = sceneProcess->loadingUI;
    Ref<LoadingUIManager> fades = screen ? screen->GetComponent<LoadingUIManager>() : nullptr;
    if (!fades) {
        sceneProcess->GoScene_Tavrin_Login();
        co_return;
    }
    screen->SetActive(true);
    if (fades->ProgressBg) fades->ProgressBg->SetActive(false);
    fades->StartFadeOut_Logout();
}

void GameMain::DisConnect_ConfirmRecive(bool bConfirm) {
    Log::Info("SelectChar_ConfirmRecive : {}", bConfirm ? "True" : "False");
    After("QuitApplication", 3, [this] { QuitApplication(); });
}
void GameMain::QuitApplication() {
    App::Quit();
}
void GameMain::FB_Google_Error() {
    if (!TextDataHolder::GetTextData_Define().Has("AppRestart"))
        App::Quit();
    else
        LoginUIMnanger_->Notice(0, GetTranslationFile("SYSTEM.ERROR.Null"),
                                [this](bool yes) { AppRestart_ConfirmReceive(yes); });
}
// Starting anew is up to the player; the client ends.
void GameMain::AppRestart_ConfirmReceive(bool bConfirm) {
    if (bConfirm) App::Quit();
}

// --- Sign-in services that the device calls

void GameMain::LogOutCall() {
    Log::Info("ZuvoLogin GameMain Logout");
    if (const auto& ask = PublisherBridge::Current().Logout) ask();
}

void GameMain::SetAppleLogin(const std::string& authorizationCode) {
    Start(AppleLogin(authorizationCode));
}
Routine GameMain::AppleLogin(std::string authorizationCode) {
    co_await NextFrame();
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    if (!define.Has("SecretKey") || !define.Has("AppleAuthUrl")) co_return;
    std::vector<HttpField> fields{{"client_id", define.Value("AppleClientId")},
                                  {"client_secret", define.Value("SecretKey")},
                                  {"grant_type", "authorization_code"},
                                  {"code", authorizationCode}};
    auto request = Http::Post(define.Value("AppleAuthUrl") + "/auth/token", std::move(fields));
    co_await Done(request);
    Json answer = Json::Parse(request->Body());
    if (!request->HasFailed() && answer.Has("refresh_token"))
        SecureStore().SetText("AccessKey", answer["refresh_token"].Text());
}
