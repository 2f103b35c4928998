// From the sign-in into the field, and back out of it.
#include "game/GameMain.h"

#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/GameScreen.h"
#include "game/OwnAccount.h"
#include "game/PublisherBridge.h"
#include "game/SceneOrders.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Connecting

Routine GameMain::MainProcess() {
    co_await NextFrame();
    co_await Finished(Start(ConnectZone()));
}

Routine GameMain::ConnectZone() {
    ClientInfo::SetLog("GameMain/ConnectZone Start");
    networkMain->Connect();
    while (networkMain->currentOrder != ProcessOrder::regen) co_await EndOfFrame();
}

// --- In a map
// The loading screen starts MapLoadEnd as soon as a map is loaded:
// 1. MapEnter calls MapStart, which tells the main screen and lets the player move. The screen has a frame to open.
// 2. ZonePlay starts again. Every half second it ends buffs whose time is over (GameMainLoop).
// 3. MapIsReady tells everybody else.

constinit Handlers<bool> GameMain::MapEntered;
constinit Handlers<> GameMain::MapIsReady;

void GameMain::MapLoadProcess() {
    constexpr float Seconds = 2;
    GameScreen::CoverMapChange(Seconds, {this, &GameMain::Recive_FadeOutEnd}, {this, &GameMain::Recive_FadeInStart});
}
void GameMain::Recive_FadeOutEnd() {
    networkMain->SendMapLoadReady();
}
void GameMain::Recive_FadeInStart() {
    Start(MapLoadEnd());
}

Routine GameMain::MapLoadEnd() {
    ClientInfo::SetLog("SceneProcess/MapLoadEnd");
    co_await Finished(Start(MapEnter()));
    Stop(_ZonPlayCo);
    Start(_ZonPlayCo, ZonePlay());
    MapIsReady.Fire();
}
Routine GameMain::MapEnter() {
    MapStart();
    co_await NextFrame();
}
void GameMain::MapStart() {
    const bool isFirst = !bInit;
    bInit = true;
    MapEntered.Fire(isFirst);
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

void GameMain::Logout() {
    ClientInfo::ForgetSignIn();
    OwnAccount::SignOut();
    CharJWT.clear();
    bOperator = {};
    LogOutCall();
    SceneOrders::LeaveToLogin();
}
void GameMain::GoCharSelect() {
    ComeBackTo::Characters.Want(true);
    SceneOrders::LeaveToLogin();
}
void GameMain::GoServerSelect() {
    ComeBackTo::Servers.Want(true);
    SceneOrders::LeaveToLogin();
}

void GameMain::DisConnect_ConfirmRecive() {
    After("QuitApplication", 3, [this] { QuitApplication(); });
}
void GameMain::QuitApplication() {
    App::Quit();
}

// The game can't go on without a sign-in. If the define table allows it, the client restarts once the player has read
// the reason; otherwise it ends.
void GameMain::FB_Google_Error() {
    const bool canRestart = TextDataHolder::GetTextData_Define().Has("AppRestart");
    if (!canRestart) return App::Quit();
    const std::string reason = Words("SYSTEM.ERROR.Null") + "\n" + Words("GameMain.FB_Google_Error.Restart");
    GameScreen::Notice(reason, {this, [this] { AppRestart_ConfirmReceive(true); }});
}
void GameMain::AppRestart_ConfirmReceive(bool bConfirm) {
    if (bConfirm) App::Restart();
}

// --- Sign-in services of the device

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
