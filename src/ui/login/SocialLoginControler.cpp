#include "ui/login/SocialLoginControler.h"

#include "engine/App.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "game/ClientInfo.h"
#include "game/PublisherBridge.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"

COMPONENT(SocialLoginControler, Component, FIELDS(ButtonContainer),
          ACTIONS(On, Login, Logout, LoginSuccess, LoginFail, LogoutSucess, LogoutFail, DelayOpen))
OPTIONAL(SocialLoginControler, LoginFail, LogoutSucess, LogoutFail) // for the publisher to call

void SocialLoginControler::On() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    ButtonContainer->SetActive(false);
    if (login.LoginCharView_->Object().ActiveSelf()) return;
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    if (DEFINE_URL::select_server == 1) {
        const std::string& special = define.Value("SpecialLogin");
        if (special == "1" || special == "2") {
            login._ConfirmManager_Special->Object().SetActive(true);
            login._ConfirmManager_Special->Open(special == "2" ? 1 : 0);
            return;
        }
    }
    if (DEFINE_URL::select_server != 0)
        AskTestId("임시 로그인", "ID를 입력해주세요.");
    else
        Login();
    if (define.Value("CastleTest") == "1")
        AskTestId(GameMain::GetAutoTranslate("SocialLoginControler.On.114.83", "임시 로그인"),
                  GameMain::GetAutoTranslate("SocialLoginControler.On.114.93", "ID를 입력해주세요."));
}

void SocialLoginControler::AskTestId(const std::string& title, const std::string& hint) {
    Ref<ConfirmManager_Request> request = LoginUIMnanger::instance->ConfirmManager_Request;
    request->Object().SetActive(true);
    request->SetConfirm(
        0, title, hint, [this](bool yes, int type, const std::string& name) { ConfirmRecive(yes, type, name); },
        Preferences().GetText("tempLoginID"));
}

void SocialLoginControler::Login() {
    Log::Info("ZuvoLogin");
    const std::string account = Preferences().GetText("OwnAccount"), identity = SecureStore().GetText("OwnIdentity");
    const bool isKnown = !identity.empty() && !LoginUIMnanger::HasEnded(identity);
    if (const auto& ask = PublisherBridge::Current().Login)
        ask();
    else if (DEFINE_URL::account_url.empty())
        SignInWithDevice();
    else if (Preferences().GetInt("HasSignedOut") != 0 || (!account.empty() && !isKnown))
        AskAccount();
    else if (account.empty())
        SignInWithDevice();
    else
        LoginSuccess(account + "/" + identity);
    Log::Info("ZuvoLogin End");
}

// Whoever has signed out may be somebody else, or want another account.
void SocialLoginControler::AskAccount() {
    LoginUIMnanger::instance->_ConfirmManager_WinLogin->Open(
        [this](const std::string& id, const std::string& password) {
            if (id.empty())
                SignInWithDevice();
            else
                Start(SignInWithPassword(id, password, false));
        });
}
void SocialLoginControler::SignInWithDevice() {
    Preferences().Delete("HasSignedOut");
    Preferences().Delete("OwnAccount");
    const std::string id = LoginUIMnanger::GetDeviceUID();
    LoginSuccess(id + "/" + id);
}

// The web service gives an identity for them, which is kept in place of the password.
Routine SocialLoginControler::SignInWithPassword(std::string id, std::string password, bool isNew) {
    enum { Accepted, Wrong, Unknown, Unfit };
    const auto request =
        Http::Post(DEFINE_URL::account_url, {{"user_id", id}, {"password", password}, {"new", isNew ? "1" : "0"}});
    co_await Done(request);
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    const auto again = [this](bool) { AskAccount(); };
    const Json answer = Json::Parse(request->Body());
    if (request->HasFailed() || !answer.IsObject()) {
        login.Notice(0, GameMain::GetAutoTranslate("LoginUIMnanger._GetToken.749.46", "서버에 접속할수 없습니다."),
                     again);
        co_return;
    }
    switch (answer["result"].Int(-1)) {
    case Accepted: {
        const std::string identity = answer["token"].Text();
        Preferences().Delete("HasSignedOut");
        Preferences().SetText("OwnAccount", id);
        SecureStore().SetText("OwnIdentity", identity);
        LoginSuccess(id + "/" + identity);
        break;
    }
    case Unknown:
        login.Notice(1,
                     ReplaceAll(Words("SocialLoginControler.SignInWithPassword.1.1",
                                      "<ID> 계정이 없습니다.\n이 비밀번호로 새로 만드시겠습니까?"),
                                "<ID>", id),
                     [this, id, password](bool yes) {
                         if (yes)
                             Start(SignInWithPassword(id, password, true));
                         else
                             AskAccount();
                     });
        break;
    case Unfit:
        login.Notice(0,
                     Words("SocialLoginControler.SignInWithPassword.2.1",
                           "ID는 영문과 숫자로, 비밀번호는 6자 이상으로 정해 주세요."),
                     again);
        break;
    default:
        login.Notice(0, Words("SocialLoginControler.SignInWithPassword.3.1", "ID나 비밀번호가 맞지 않습니다."), again);
    }
}

void SocialLoginControler::LoginSuccess(const std::string& userinfo) {
    List<std::string> parts = Split(userinfo, "/");
    if (parts.Count() < 2) {
        Log::Error("The publisher's answer to the sign-in has no token");
        return;
    }
    DEFINE_URL::androidJO_UID = parts[0];
    LoginUIMnanger::instance->GetToken(SocialLoginType::Google, parts[1], parts[0]);
}
void SocialLoginControler::LoginFail(const std::string& errorInfo) {
    Log::Info("ZuvoLogin LoginFail : {}", errorInfo);
}

void SocialLoginControler::Logout() {
    if (_bLogOut) return;
    Log::Info("ZuvoLogin Logout");
    if (const auto& ask = PublisherBridge::Current().Logout) ask();
}
void SocialLoginControler::LogoutSucess(const std::string&) {
    _bLogOut = true;
    Game().Logout();
    _bLogOut = false;
}
void SocialLoginControler::LogoutFail(const std::string& errorMessage) {
    Log::Info("LogOutFail : {}", errorMessage);
}

void SocialLoginControler::ConfirmRecive(bool, int, const std::string& name) {
    constexpr int Accounts = 108;
    int number = name.starts_with("test") ? ParseNumberOr(name.substr(4), 0) : 0;
    std::string token;
    if (number >= 1 && number <= Accounts && name == fmt::format("test{}", number))
        token = Client().GetTestJWT(number - 1);
    if (token.empty()) {
        LoginUIMnanger::instance->Notice(
            0, GameMain::GetAutoTranslate("SocialLoginControler.ConfirmRecive.234.75", "존재하지 않는 ID입니다."),
            [this](bool yes) { Error_ConfirmRecive(yes); });
        return;
    }
    Preferences().SetText("tempLoginID", name);
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Guest));
    SecureStore().SetText("Token_JWT", token);
    LoginUIMnanger::instance->LoginOKGameStart();
}
void SocialLoginControler::Error_ConfirmRecive(bool bConfirm) {
    Log::Info("Error_ConfirmRecive : {}", bConfirm ? "True" : "False");
    On();
}

// Hidden with what is around it, it has not been left on purpose.
void SocialLoginControler::Disabled() {
    if (Object().ActiveSelf() && !App::IsQuitting()) After("DelayOpen", 0.1f);
}
void SocialLoginControler::DelayOpen() {
    LoginUIMnanger::instance->Notice(
        1, GameMain::GetAutoTranslate("SocialLoginControler.DelayOpen.289.71", "게임을 종료하시겠습니까?"),
        [this](bool yes) { LogOut_Receive(yes); });
}
void SocialLoginControler::LogOut_Receive(bool bConfirm) {
    if (bConfirm) {
        App::Quit();
        return;
    }
    Object().SetActive(true);
    On();
}
