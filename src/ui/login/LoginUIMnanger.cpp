/*
 * Leads the player from the start of the login scene to the game server and owns the panels on the
 * way. LoginStart_new either goes on at once with a kept sign-in or runs LoginProcessStart, which
 * resets the screens, plays the intro and then offers a way to sign in. After signing in,
 * LoginOKGameStart takes the kept address and connects, or first opens the panel for test servers.
 * Waits, refusals and news share one loading panel and one notice, so flags and named delays
 * decide what may still close or replace them. The cover is shared as well, by fades and by
 * requests to enter the world.
 */
#include "ui/login/LoginUIMnanger.h"

#include "engine/App.h"
#include "engine/Device.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Skeleton.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/StartMusic.h"
#include "game/texts/Words.h"
#include "net/CNetworkManager.h"
#include "net/DEFINE_URL.h"
#include "net/ServerAddress.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/looks/Figures.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"
#include "ui/login/TestLogin.h"
#include "ui/login/UICon_Confirm_Security.h"

COMPONENT(LoginUIMnanger, Component,
          FIELDS(Panel_Loading, SelectServerManager_, SelectCharManager_, CreateCharManager_, LoginCharView_,
                 LoginPanel_, _LoginReadyQueue, Tavrin_login_title, RedundantConnectUI, ProgressBar_RedundantConnect,
                 ProgressBar_UnderSlider, Panel_Confirm_DisConnect, Button_Type_Notice, ConfirmManager,
                 ConfirmManager_Request, _ConfirmManager_TestServer, _ConfirmManager_WinLogin, _ConfirmManager_Special,
                 _Confirm_Security, _Confirm_Security_CharacterCreate, _Obj_GroupWar_Hide),
          ACTIONS(LoginProcessStart_New, AutoSocialLogin, ConnectAgain, ServerDisConnect, ClickNotice))
OPTIONAL(LoginUIMnanger, AutoSocialLogin)

Ref<LoginUIMnanger> LoginUIMnanger::instance;

void LoginUIMnanger::Created() {
    LoginUI_SelectServer = &SelectServerManager_->Object();
    LoginUI_SelectChar = &SelectCharManager_->Object();
    LoginUI_CreateChar = &CreateCharManager_->Object();
    Panel_ServerSelect = SelectServerManager_->Panel_ServerSelect;
    LoginCharView_->Object().SetActive(false);
    Tavrin_login_title->Object().SetActive(true);
    Panel_Loading->SetActive(false);
    Panel_Confirm_DisConnect->SetActive(false);
    // Without an address there is nothing for ClickNotice to open.
    Button_Type_Notice->SetActive(!DEFINE_URL::notice_webView_url.empty());
    _Obj_GroupWar_Hide->SetActive(TextDataHolder::GetTextData_Define().Value("GroupWar_BG_HideObj") == "1");
}

void LoginUIMnanger::LoginStart_new() {
    RedundantConnectUI->SetActive(false);
    // A player who comes back goes on without the scenery; for others LoginProcessStart shows it again.
    SetLoginBGEffects(Scenery::Hidden);
    Start(EndOfLoading());
    Panel_Confirm_DisConnect->SetActive(false);
    const bool returns = ComeBackTo::Characters.IsWanted() || ComeBackTo::Servers.IsWanted();
    const bool hasSignedIn = ClientInfo::KeptWay() != SocialLoginType::None && !ClientInfo::KeptToken().empty();
    // All three are needed to skip the sign-in: a wish to come back, a kept way with its token,
    // and a token that passes JWTExpCheck.
    if (returns && hasSignedIn && JWTExpCheck()) {
        LoginOKGameStart();
        return;
    }
    // The wish is dropped here, or LoginOKGameStart would later still act on it after an ordinary
    // sign-in.
    ComeBackTo::Nowhere();
    LoginProcessStart();
}

Routine LoginUIMnanger::EndOfLoading() {
    co_await Seconds(0.01f); // until then, what comes next stands behind the panel
    Panel_Loading->SetActive(false);
    if (Ref<SceneObject> windows = SceneObject::Find("UIManager")) windows->SetActive(false);
    if (Client().IOSReview) Button_Type_Notice->SetActive(false);
}

// --- The background behind title and server list

void LoginUIMnanger::MakeLoginBGEffects() {
    // Made once and then kept. If it couldn't be made, the next call tries again, and callers have
    // to cope with null.
    if (LoginBGEffects) return;
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    const std::string name = LoginBgEffects::ChooseScenery(
        define.Has("LoginBgEffectsName") ? define.Value("LoginBgEffectsName") : "LoginBGEffects");
    LoginBGEffects = MakeFrom(DataHolder::Instance().AssetBundle_LoginBgEffects, name, &Object());
    if (!LoginBGEffects) return;
    // As the first sibling it lies behind the other parts of the login scene.
    LoginBGEffects->SetAsFirstSibling();
    LoginBGEffects->SetLocalScale(Vector3::One);
}

void LoginUIMnanger::CreateLoginBGEffects() {
    MakeLoginBGEffects();
    // Remembers for SignInAfterIntro whether the intro is still due. Without a scenery there is
    // none to play.
    isFirst = LoginBGEffects && LoginBgEffects::HasIntro;
    StartMusic::End();
}
static Ref<LoginBgEffects> MovementOf(const Ref<SceneObject>& scenery) {
    return scenery ? scenery->GetComponent<LoginBgEffects>() : nullptr;
}

void LoginUIMnanger::SetLoginBGEffects(Scenery scenery) {
    const bool on = scenery == Scenery::Shown;
    if (!on) MakeLoginBGEffects(); // in time for whoever shows it later
    // A scenery that is already in the wanted state is left alone, so ComeBack runs only when it
    // changes from hidden to shown.
    if (!LoginBGEffects || LoginBGEffects->ActiveSelf() == on) return;
    LoginBGEffects->SetActive(on);
    if (const auto movement = MovementOf(LoginBGEffects); movement && on) movement->ComeBack();
}
// Shows the scenery, lets it play and goes on to the sign-in when the intro is over. GameStart
// gives the length in seconds; without a scenery or its movement it counts as 0, and the sign-in
// follows at once.
void LoginUIMnanger::SignInAfterIntro() {
    MakeLoginBGEffects();
    ShowPart(LoginBGEffects, true);
    const auto movement = MovementOf(LoginBGEffects);
    const float intro = movement ? movement->GameStart(isFirst) : 0;
    // Both flags are cleared, so a return to the login within this run doesn't play the intro
    // again.
    isFirst = LoginBgEffects::HasIntro = false;
    // The leading colons name the class, as the member of the same name would be found otherwise.
    const auto colour = LoginBGEffects ? LoginBGEffects->GetComponent<::LoginBGEffects>() : nullptr;
    if (colour && SelectServerManager_->Image_Title)
        SelectServerManager_->Image_Title->SetColor(colour->Image_Title_Color);
    // LoginProcessStart can run again during an intro. The older delay is dropped so that the
    // sign-in isn't opened by both.
    CancelDelayed("LoginProcessStart_New");
    if (intro > 0)
        After("LoginProcessStart_New", intro);
    else
        LoginProcessStart_New();
}

// --- From the intro to the game server

void LoginUIMnanger::LoginProcessStart() {
    HideWaits();
    LoginCharView_->Close();
    // A fade that is still running would otherwise go on with the cover that is switched off
    // below.
    Tween::KillOf(LoginPanel_->Image_Panel);
    for (const Ref<SceneObject>& reached :
         {LoginUI_SelectServer, LoginUI_SelectChar, LoginUI_CreateChar, Ref<SceneObject>(&LoginPanel_->Object())})
        reached->SetActive(false);
    SignInAfterIntro();
}

// Players who have signed in before get the publisher's sign-in directly, with the old token
// forgotten. With no kept way, or with a server choice other than ForPlayers, the title decides
// what to show.
void LoginUIMnanger::LoginProcessStart_New() {
    if (ClientInfo::KeptWay() == SocialLoginType::None || DEFINE_URL::select_server != DEFINE_URL::ForPlayers) {
        Tavrin_login_title->LoginProcessStart();
    } else {
        ClientInfo::ForgetToken();
        ComeBackTo::Nowhere();
        ShowPublisherSignIn();
    }
    if (const auto movement = MovementOf(LoginBGEffects)) ShowPart(movement->_SkipCanvas, false);
}

void LoginUIMnanger::ShowPublisherSignIn() {
    // Once the server list is open, the player has got past the sign-in, so it mustn't appear over
    // the list.
    if (LoginUI_SelectServer->ActiveSelf()) return;
    Tavrin_login_title->SocialLoginControler_->Object().SetActive(true);
    Tavrin_login_title->SocialLoginControler_->On();
}

void LoginUIMnanger::AutoSocialLogin() {
    Tavrin_login_title->AllOff();
    After("SignInAsLast", 0.5f, [this] {
        const Ref<SocialLoginControler> signIn = Tavrin_login_title->SocialLoginControler_;
        // Read when the half second is over, not when the call is made. Ways other than Guest and
        // Google end here, and nothing is opened.
        const SocialLoginType way = ClientInfo::KeptWay();
        if (way != SocialLoginType::Guest && way != SocialLoginType::Google) return;
        signIn->Object().SetActive(true);
        if (way == SocialLoginType::Guest)
            signIn->OnClickGuestLogin();
        else
            signIn->Login();
    });
}

void LoginUIMnanger::LoginOKGameStart() {
    Tavrin_login_title->SocialLoginControler_->Object().SetActive(false);
    // Must come before ConnectServer, which relies on the address in the network manager.
    TakeKeptAddress();
    // A player returning to his characters skips the choice of a test server, even where one is
    // offered.
    if (ComeBackTo::Characters.IsWanted() || DEFINE_URL::select_server == DEFINE_URL::ForPlayers) {
        ConnectServer();
        return;
    }
    SetLoginBGEffects(Scenery::Shown);
    _ConfirmManager_TestServer->Object().SetActive(true);
    _ConfirmManager_TestServer->Open();
}

void LoginUIMnanger::TakeKeptAddress() {
    const ServerAddress kept = ServerAddress::Kept();
    Game().networkMain->network_manager->SERVER_IP = kept.Host;
    Game().networkMain->network_manager->SERVER_PORT = kept.Port;
}
void LoginUIMnanger::ConnectServer() {
    // The routine is started on the game and not on this component, so it doesn't belong to the
    // login scene.
    Game().Start(Game().MainProcess());
}

void LoginUIMnanger::RedundantConnectWait(float fTime) {
    Start(FillRedundantBars(fTime));
}
// Fills both bars evenly, then closes the notice and starts the login anew. With 5 seconds and
// frames of 0.02 seconds, each frame adds 0.004, which makes about 250 frames.
Routine LoginUIMnanger::FillRedundantBars(float seconds) {
    RedundantConnectUI->SetActive(true);
    const auto show = [this](float part) {
        ProgressBar_RedundantConnect->SetFillAmount(part);
        ProgressBar_UnderSlider->SetFillAmount(part);
    };
    float part = 0;
    while (part < 1) {
        show(part);
        co_await NextFrame();
        part += Clock::FrameTime() / seconds;
    }
    // The last step can go past 1 and isn't shown in the loop, so the full bar is set here.
    show(1);
    RedundantConnectUI->SetActive(false);
    ConfirmManager->Object().SetActive(false);
    LoginStart_new();
}

// --- The connection

LoginUIMnanger* LoginUIMnanger::Shown() {
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    return login && login->Object().ActiveInHierarchy() ? login.Get() : nullptr;
}
void LoginUIMnanger::ShowWait() {
    constexpr float Longest = 20;
    Panel_Loading->SetActive(true);
    // Each call starts the time anew: a second one after 15 seconds gives up at 35, not at 20.
    CancelDelayed("GiveUpWait");
    After("GiveUpWait", Longest, [this] { GiveUpWait(); });
}
void LoginUIMnanger::AwaitServers() {
    // A player who already has the servers or characters before him isn't stopped by the loading
    // panel.
    if (!LeadsOn()) ShowWait();
}
bool LoginUIMnanger::LeadsOn() const {
    return LoginUI_SelectServer->ActiveSelf() || LoginUI_SelectChar->ActiveSelf() || LoginUI_CreateChar->ActiveSelf();
}
void LoginUIMnanger::GiveUpWait() {
    // HideWaits doesn't cancel the delay, so it can still fire after the answer has come. The
    // hidden panel tells that there is nothing to give up.
    if (!Panel_Loading->ActiveSelf()) return;
    // Stops the wait before the player is told.
    Game().networkMain->StopWaitingForSignIn();
    TellRefusal(Words("SYSTEM.CURRENT.ERROR"));
}
// Ends the waits, tells the player why, and starts the login over once he has answered, whichever
// button it was. If a list or the creation of a character is open by then, he stays there.
void LoginUIMnanger::TellRefusal(const std::string& text) {
    HideWaits();
    ComeBackTo::Characters.Want(false); // the player has to choose the server himself now
    // The list can't be used if some of the characters haven't been received.
    if (!SelectCharManager_->IsWhole()) BackServerSelect_ConfirmRecive();
    const auto answer = WhateverAnswered([this] {
        // Checked when he answers and not before, because the screen may have changed while the
        // notice was open.
        if (!LeadsOn()) LoginProcessStart();
    });
    Notice(enum_BtnType::OneBtn, text, {this, answer});
}
void LoginUIMnanger::TellNews(const std::string& text) {
    Notice(enum_BtnType::OneBtn, text, LogAnswer("SelectChar_ConfirmRecive"));
    // Has to follow Notice, which clears the flag.
    tellsNews = true;
}
void LoginUIMnanger::ForgetNews() {
    // The flag stands only while the last notice was news, so a refusal or a question that came
    // later isn't closed.
    if (tellsNews) ConfirmManager->Object().SetActive(false);
}
void LoginUIMnanger::HideWaits() {
    Panel_Loading->SetActive(false);
    _LoginReadyQueue->Object().SetActive(false);
}
void LoginUIMnanger::ConnectAgain() {
    Panel_Confirm_DisConnect->SetActive(false);
    Game().networkMain->Reconnect();
}
// Ends the whole program; the way back to the server is ConnectAgain.
void LoginUIMnanger::ServerDisConnect() {
    App::Quit();
}
void LoginUIMnanger::ClickNotice() {
    Device().OpenAddress(DEFINE_URL::notice_webView_url);
}

// --- Services

void LoginUIMnanger::Notice(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                            const std::string& title, const std::string& confirmBtn, const std::string& failBtn) {
    // There is one panel for all notices, so a new one replaces the text and the receiver of the
    // one before.
    ConfirmManager->Object().SetActive(true);
    ConfirmManager->SetConfirm(btnType, content, std::move(dele), title, confirmBtn, failBtn);
    tellsNews = false;
}
Delegate_ConfirmReceive LoginUIMnanger::LogAnswer(const char* name) {
    // Only the pointer is kept, so the name must outlive the notice, as a string literal does.
    return [name](bool confirm) { Log::Info("{} : {}", name, confirm ? "True" : "False"); };
}

// Fades the cover from one alpha to another and calls `then` at the end. An earlier fade is killed
// first, since two of them would pull at the same picture.
void LoginUIMnanger::Cover(float from, float to, float seconds, std::function<void()> then) {
    Ref<Image> picture = LoginPanel_->Image_Panel;
    LoginPanel_->Object().SetActive(true);
    Tween::KillOf(picture);
    picture->SetAlpha(from);
    Tween::Fade(picture, to, seconds).With(Ease::Linear).OnEnd(std::move(then));
}
void LoginUIMnanger::CoverOff(float seconds) {
    // The cover is switched off once it is clear, so that it doesn't stay active over the screen.
    Cover(1, 0, seconds, [cover = LoginPanel_] { cover->Object().SetActive(false); });
}

void LoginUIMnanger::UnconnectedScreen(bool bActive, uint32_t ui32Unique, const Ref<SceneObject>& gameObject) {
    // Set before the request is held back: HoldBack looks at this state and shows gameObject
    // itself if the cover is off.
    LoginPanel_->Object().SetActive(bActive);
    LoginPanel_->StartCo_FadeOut(ui32Unique, gameObject);
}
void LoginUIMnanger::UnconnectedScreen(bool bActive, int job, int gender, int partisan, const std::string& name,
                                       const Ref<SceneObject>& gameObject) {
    LoginPanel_->Object().SetActive(bActive);
    LoginPanel_->StartCo_FadeOut(job, gender, partisan, name, gameObject);
}

// Answers the notice that the account is in use: yes asks the server to end the other session, no
// logs out here.
void LoginUIMnanger::Connect_ConfirmRecive(bool bConfirm) {
    if (bConfirm)
        Game().networkMain->SendDuplicateKill();
    else
        Game().Logout();
}
