/*
 * Signs the player in and out. On chooses between a list of test accounts, the sign-in for players
 * and a field for the name of a test account. Login hands over to the publisher, the device or
 * Google; the publisher's answer and the device's id meet in TakeIdentity, which has the token
 * fetched. Test accounts already have a token and go straight to LoginOKGameStart. Signing out can
 * be begun by the game or by the publisher, and _bLogOut keeps the two from calling each other in
 * a circle.
 */
#include "ui/login/SocialLoginControler.h"

#include "engine/App.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "game/ClientInfo.h"
#include "game/OwnAccount.h"
#include "game/PublisherBridge.h"
#include "net/DEFINE_URL.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/login/GoogleLoginManager.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/Tavrin_login_title_Controler.h"
#include "ui/login/TestLogin.h"

COMPONENT(FaceBookLoginManager, Component, FIELDS(), ACTIONS(OnClickFacebookLogin))
COMPONENT(SocialLoginControler, Component, FIELDS(ButtonContainer, GoogleLoginManager_),
          ACTIONS(On, Login, Logout, LoginSuccess, LoginFail, LogoutSucess, LogoutFail, DelayOpen))
OPTIONAL(SocialLoginControler, LoginSuccess, LoginFail, LogoutSucess, LogoutFail) // called by the publisher's sign-in

void SocialLoginControler::On() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    ButtonContainer->SetActive(false);
    if (login.LoginCharView_->Object().ActiveSelf()) return;
    if (OfferTestAccounts()) return;
    const bool isForPlayers = DEFINE_URL::select_server == DEFINE_URL::ForPlayers;
    const bool isCastleTest = TextDataHolder::GetTextData_Define().Value("CastleTest") == "1";
    // The two conditions aren't exclusive: with CastleTest set to "1" on the players' server,
    // Login runs and the field for a test name opens as well.
    if (isForPlayers) Login();
    if (!isForPlayers || isCastleTest) OnClickGuestLogin();
}
// True means that the list is open and On must stop there. Any setting but "1" or "2" lets On go
// its usual way.
bool SocialLoginControler::OfferTestAccounts() {
    if (DEFINE_URL::select_server != DEFINE_URL::ForTesters) return false;
    const std::string& offered = TextDataHolder::GetTextData_Define().Value("SpecialLogin");
    if (offered != "1" && offered != "2") return false;
    const Ref<ConfirmManager_Special> list = LoginUIMnanger::instance->_ConfirmManager_Special;
    list->Object().SetActive(true);
    list->Open(offered == "1" ? ConfirmManager_Special::FirstFifteen : ConfirmManager_Special::SecondFifteen);
    return true;
}
// Offers the stored tempLoginID as the first text; the answer goes to ConfirmRecive.
void SocialLoginControler::OnClickGuestLogin() {
    Ref<ConfirmManager_Request> request = LoginUIMnanger::instance->ConfirmManager_Request;
    request->Object().SetActive(true);
    request->SetConfirm(request->MustAnswer, GameMain::GetAutoTranslate("SocialLoginControler.On.114.83"),
                        GameMain::GetAutoTranslate("SocialLoginControler.On.114.93"),
                        {this, &SocialLoginControler::ConfirmRecive}, Preferences().GetText("tempLoginID"));
}

void SocialLoginControler::Login() {
    Log::Info("ZuvoLogin");
    // Having signed out counts as having had an account. Such a player is therefore led to
    // Google's sign-in where account_url is set, and isn't quietly signed in with the device.
    const bool hasSignedOut = OwnAccount::HasSignedOut();
    const bool hadAccount = hasSignedOut || !OwnAccount::Name().empty();
    // A sign-in set by the publisher goes before all others; its result comes later through
    // LoginSuccess or LoginFail.
    if (const auto& ask = PublisherBridge::Current().Login)
        ask();
    else if (DEFINE_URL::account_url.empty() || !hadAccount)
        SignInWithDevice();
    else if (hasSignedOut || !GoogleLoginManager_->KnowsAccount())
        GoogleLoginManager_->OnClickGoogleLogin(); // another player may want to sign in
    else
        GoogleLoginManager_->LoginAgain();
    Log::Info("ZuvoLogin End");
}

void SocialLoginControler::SignInWithDevice() {
    OwnAccount::PlayWithout();
    const std::string id = LoginUIMnanger::GetDeviceUID();
    TakeIdentity(id, id); // the device is both
}
// Passes on the Google type for each caller, the device and the publisher included.
void SocialLoginControler::TakeIdentity(const std::string& identity, const std::string& userId) {
    DEFINE_URL::androidJO_UID = userId;
    LoginUIMnanger::instance->GetToken(SocialLoginType::Google, identity, userId);
}

void SocialLoginControler::LoginSuccess(const std::string& userinfo) {
    List<std::string> parts = Split(userinfo, "/");
    // The answer has the form "user/token": "17/abc" gives the user 17 and the identity abc. Parts
    // after the second are ignored.
    if (parts.Count() < 2) {
        Log::Error("The publisher's answer to the sign-in has no token");
        return;
    }
    TakeIdentity(parts[1], parts[0]);
}
void SocialLoginControler::LoginFail(const std::string& errorInfo) {
    Log::Info("ZuvoLogin LoginFail : {}", errorInfo);
}

void SocialLoginControler::Logout() {
    // While LogoutSucess runs Game().Logout(), a call that comes back here is dropped, so the
    // publisher isn't asked again.
    if (_bLogOut) return;
    Log::Info("ZuvoLogin Logout");
    if (const auto& ask = PublisherBridge::Current().Logout) ask();
}
void SocialLoginControler::LogoutSucess(const std::string&) {
    if (ClientInfo::KeptToken().empty()) return; // the answer to Game().Logout(), which has done all that follows
    _bLogOut = true;
    Game().Logout();
    _bLogOut = false;
}
void SocialLoginControler::LogoutFail(const std::string& errorMessage) {
    Log::Info("LogOutFail : {}", errorMessage);
}

// A wrong name and a test account without a token end alike: the token stays empty, and a notice
// leads back to On.
void SocialLoginControler::ConfirmRecive(int, const std::string& name) {
    constexpr int Accounts = 108; // "test1" to "test108"
    // Text that isn't a number becomes 0, which the range below rejects.
    int number = name.starts_with("test") ? ParseNumberOr(name.substr(4), 0) : 0;
    std::string token;
    // Comparing with the name built from the number admits one spelling only: "test07" gives 7 but
    // isn't "test7". The tokens are counted from 0, so "test1" takes number 0.
    if (number >= 1 && number <= Accounts && name == fmt::format("test{}", number))
        token = Client().GetTestJWT(number - 1);
    if (token.empty()) {
        LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn,
                                         GameMain::GetAutoTranslate("SocialLoginControler.ConfirmRecive.234.75"),
                                         {this, &SocialLoginControler::Error_ConfirmRecive});
        return;
    }
    KeepTestAccount(number, token);
    LoginUIMnanger::instance->LoginOKGameStart();
}
// The answer is only logged; with either one the sign-in begins again.
void SocialLoginControler::Error_ConfirmRecive(bool bConfirm) {
    Log::Info("Error_ConfirmRecive : {}", bConfirm ? "True" : "False");
    On();
}

// If this object was only hidden together with its parent, the player hasn't finished the sign-in: he is asked whether
// to quit. That takes a moment, since nobody is asked when the whole scene ends, and this object with it.
void SocialLoginControler::Disabled() {
    // ActiveSelf is still true when only a parent was hidden; if this object itself was switched
    // off, no question follows.
    if (Object().ActiveSelf() && !App::IsQuitting()) After("DelayOpen", 0.1f);
}
void SocialLoginControler::DelayOpen() {
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn,
                                     GameMain::GetAutoTranslate("SocialLoginControler.DelayOpen.289.71"),
                                     {this, &SocialLoginControler::LogOut_Receive});
}
// A no shows this object again and starts the sign-in from the beginning.
void SocialLoginControler::LogOut_Receive(bool bConfirm) {
    if (bConfirm) {
        App::Quit();
        return;
    }
    Object().SetActive(true);
    On();
}

void FaceBookLoginManager::OnClickFacebookLogin() {
    const std::string token = Client().GetTestJWT();
    if (token.empty()) return;
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    login.Tavrin_login_title->SocialLoginControler_->ButtonContainer->SetActive(false);
    // Stores the new token but leaves the way of signing in as it was kept before.
    ClientInfo::KeepSignIn(token, ClientInfo::KeptWay());
    login.LoginOKGameStart();
    // With some settings the developer chooses a server first.
    if (!login._ConfirmManager_TestServer->Object().ActiveSelf()) login.ShowWait();
}
