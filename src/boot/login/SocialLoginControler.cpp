/*
 * Signs the player in by one of several ways and hands the result to the login windows. On() is
 * the entry: it picks the panel of test accounts, the prompt for a test id or the publisher's
 * sign-in, and a rejected id or a declined wish to quit leads back to it. Requests to the
 * publisher go out through the handlers in PublisherBridge, and its answers come back as text to
 * LoginSuccess, LogoutSucess and their failing counterparts. A publisher's answer ends in
 * GetToken, while a test id or the Facebook button stores a token itself and goes straight to
 * LoginOKGameStart.
 */
#include "boot/login/SocialLoginControler.h"

#include "boot/DEFINE_URL.h"
#include "boot/SceneProcess.h"
#include "boot/login/LoginCharView.h"
#include "boot/login/LoginDialogs.h"
#include "boot/login/LoginUIMnanger.h"
#include "engine/App.h"
#include "engine/Ciphers.h"
#include "engine/Device.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

COMPONENT(GoogleLoginManager, Component, FIELDS(), ACTIONS(OnClickGoogleLogin))
COMPONENT(AppleLoginManager, Component, FIELDS(), ACTIONS(OnClickSignInWithApple))
COMPONENT(FaceBookLoginManager, Component, FIELDS(), ACTIONS(OnClickFacebookLogin))
COMPONENT(SocialLoginControler, Component,
          FIELDS(GoogleLoginManager_, FaceBookLoginManager_, AppleLoginManager_, ButtonContainer),
          ACTIONS(On, Login, Logout, LoginSuccess, LoginFail, LogoutSucess, LogoutFail, OnClickGuestLogin, DelayOpen))
// The managers have no look; the publisher calls the operations.
OPTIONAL(SocialLoginControler, GoogleLoginManager_, FaceBookLoginManager_, AppleLoginManager_, LoginFail, LogoutSucess,
         LogoutFail)

PublisherBridge& PublisherBridge::Current() {
    // The one bridge is made at the first call and then shared. Its handlers may be empty, so
    // callers test each one before they use it.
    static PublisherBridge bridge;
    return bridge;
}

// May run several times in one visit to the login scene, since Error_ConfirmRecive and
// LogOut_Receive call it again. It therefore hides the buttons first and stops if the character
// view is already showing.
void SocialLoginControler::On() {
    LoginUIMnanger& login = *Game().LoginUIMnanger_;
    ButtonContainer->SetActive(false);
    if (login.LoginCharView_->Object().ActiveSelf()) return;
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    // The panel of test accounts needs both select_server 1 and a SpecialLogin of "1" or "2". "1"
    // opens it with 0 for the first fifteen accounts, "2" with 1 for the second fifteen. Another
    // value falls through to the choice below.
    if (DEFINE_URL::select_server == 1) {
        std::string special = define.Has("SpecialLogin") ? define.Value("SpecialLogin") : "";
        if (special == "1" || special == "2") {
            login._ConfirmManager_Special->Object().SetActive(true);
            login._ConfirmManager_Special->Open(special == "2" ? 1 : 0);
            return;
        }
    }
    // Any select_server but 0 asks for a test id, and that includes 1 when SpecialLogin didn't
    // apply. Only 0 goes to the publisher.
    if (DEFINE_URL::select_server != 0)
        AskTestId("임시 로그인", "ID를 입력해주세요.");
    else
        Login();
    // This is no alternative to the choice above but comes after it. With CastleTest "1" the
    // prompt is set up even if Login() has just been called, and a prompt that is already open
    // gets the translated texts.
    if (define.Has("CastleTest") && define.Value("CastleTest") == "1")
        AskTestId(GameMain::GetAutoTranslate("SocialLoginControler.On.114.83", "임시 로그인"),
                  GameMain::GetAutoTranslate("SocialLoginControler.On.114.93", "ID를 입력해주세요."));
}

// Opens the shared prompt with the last accepted test id filled in. The panel is switched on
// before SetConfirm fills it. The callback holds a bare `this`, so this component has to live
// until the player has answered.
void SocialLoginControler::AskTestId(const std::string& title, const std::string& hint) {
    Ref<ConfirmManager_Request> request = Game().LoginUIMnanger_->ConfirmManager_Request;
    request->Object().SetActive(true);
    request->SetConfirm(
        0, title, hint, [this](bool yes, int type, const std::string& name) { ConfirmRecive(yes, type, name); },
        Preferences().GetText("tempLoginID"));
}

void SocialLoginControler::Login() {
    Log::Info("ZuvoLogin");
    // The publisher answers later through LoginSuccess or LoginFail. Without a handler the
    // device's id stands in for both halves of the answer, so the same path is taken at once,
    // before this method returns.
    if (const auto& ask = PublisherBridge::Current().Login)
        ask();
    else
        LoginSuccess(LoginUIMnanger::GetDeviceUID() + "/" + LoginUIMnanger::GetDeviceUID());
    Log::Info("ZuvoLogin End");
}

// Expects the user's id and the token with a slash between them: "u1/abc" gives the id "u1" and
// the token "abc". With fewer than two parts nothing is stored and the sign-in goes no further.
void SocialLoginControler::LoginSuccess(const std::string& userinfo) {
    List<std::string> parts = Split(userinfo, "/");
    if (parts.Count() < 2) {
        Log::Error("The publisher's answer to the sign-in has no token");
        return;
    }
    DEFINE_URL::androidJO_UID = parts[0];
    // GetToken takes the token before the id, the reverse of their order in the answer.
    Game().LoginUIMnanger_->GetToken(SocialLoginType::Google, parts[1], parts[0]);
}
void SocialLoginControler::LoginFail(const std::string& errorInfo) {
    Log::Info("ZuvoLogin LoginFail : {}", errorInfo);
}

// Only asks the publisher. The game itself is left in LogoutSucess, once the publisher has agreed,
// so without a handler nothing happens here.
void SocialLoginControler::Logout() {
    if (_bLogOut) return;
    Log::Info("ZuvoLogin Logout");
    if (const auto& ask = PublisherBridge::Current().Logout) ask();
}
void SocialLoginControler::LogoutSucess(const std::string&) {
    // The flag is up only while Game().Logout() runs. If that leads back to Logout(), the call
    // returns at once and the publisher isn't asked a second time.
    _bLogOut = true;
    Game().Logout();
    _bLogOut = false;
}
void SocialLoginControler::LogoutFail(const std::string& errorMessage) {
    Log::Info("LogOutFail : {}", errorMessage);
}
void SocialLoginControler::UpdateRoleInfo(const std::array<std::string, 6>& role) {
    if (const auto& tell = PublisherBridge::Current().RoleInfo) tell(role);
}

void SocialLoginControler::OnClickGuestLogin() {
    ButtonContainer->SetActive(false);
    AskTestId(GameMain::GetAutoTranslate("SocialLoginControler.OnClickGuestLogin.262.83", "임시 로그인"),
              GameMain::GetAutoTranslate("SocialLoginControler.OnClickGuestLogin.262.93", "ID를 입력해주세요."));
}

// The yes or no is ignored because a prompt of type 0 has only the confirm button. What decides is
// whether the name leads to a token.
void SocialLoginControler::ConfirmRecive(bool, int, const std::string& name) {
    constexpr int Accounts = 108;
    int number = name.starts_with("test") ? ParseNumberOr(name.substr(4), 0) : 0;
    std::string token;
    // Comparing with the number written out again admits one spelling for each account: "test7"
    // passes, while "test007" also reads as 7 but is turned down. Accounts count from 1 and tokens
    // from 0, so "test1" takes token 0 and "test108" token 107.
    if (number >= 1 && number <= Accounts && name == fmt::format("test{}", number))
        token = Game().sceneProcess->GetTestJWT(number - 1);
    // Unknown names and accounts with an empty token end here alike. Closing the notice starts
    // again with On().
    if (token.empty()) {
        Game().LoginUIMnanger_->Notice(
            0, GameMain::GetAutoTranslate("SocialLoginControler.ConfirmRecive.234.75", "존재하지 않는 ID입니다."),
            [this](bool yes) { Error_ConfirmRecive(yes); });
        return;
    }
    // The name is remembered only after it has proved good, so the prompt never offers a rejected
    // one next time. All three values are stored before the game start goes on.
    Preferences().SetText("tempLoginID", name);
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Guest));
    SecureStore().SetText("Token_JWT", token);
    Game().LoginUIMnanger_->LoginOKGameStart();
}
// The answer is only logged. Either way the player returns to the start of the sign-in.
void SocialLoginControler::Error_ConfirmRecive(bool bConfirm) {
    Log::Info("Error_ConfirmRecive : {}", bConfirm ? "True" : "False");
    On();
}

// Hidden with what is around it, it has not been left on purpose.
void SocialLoginControler::Disabled() {
    // ActiveSelf stays true when a parent was hidden and is false when this object itself was
    // switched off, which is the normal way to leave. While the client quits, objects go away too,
    // and no question should appear then. After finds the method by this text, so a new name for
    // DelayOpen must be changed here as well.
    if (Object().ActiveSelf() && !App::IsQuitting()) After("DelayOpen", 0.1f);
}
void SocialLoginControler::DelayOpen() {
    Game().LoginUIMnanger_->Notice(
        1, GameMain::GetAutoTranslate("SocialLoginControler.DelayOpen.289.71", "게임을 종료하시겠습니까?"),
        [this](bool yes) { LogOut_Receive(yes); });
}
void SocialLoginControler::LogOut_Receive(bool bConfirm) {
    if (bConfirm) {
        // Quit only takes effect at the end of the frame and the code after it still runs, hence
        // the return.
        App::Quit();
        return;
    }
    Object().SetActive(true);
    On();
}

void FaceBookLoginManager::OnClickFacebookLogin() {
    std::string token = Game().sceneProcess->GetTestJWT();
    // Without a token nothing has been touched yet, so the buttons stay usable. The loading panel
    // and the hidden buttons come only once the sign-in is certain to go on.
    if (token.empty()) return;
    Game().LoginUIMnanger_->Panel_Loading->SetActive(true);
    if (auto panel = GetComponent<SocialLoginControler>()) panel->ButtonContainer->SetActive(false);
    SecureStore().SetText("Token_JWT", token);
    Game().LoginUIMnanger_->LoginOKGameStart();
}

// --- Sign-in with a nonce, which ties the answer to this request

void AppleLoginManager::OnClickSignInWithApple() {
    // Without a handler for the sign-in the button does nothing, and the loading panel, which
    // nothing would then take away, isn't shown.
    if (!SignIn) return;
    Game().LoginUIMnanger_->Panel_Loading->SetActive(true);
    if (auto panel = GetComponent<SocialLoginControler>()) panel->ButtonContainer->SetActive(false);
    SignIn(GenerateSHA256NonceFromRawNonce(GenerateRandomString(32)));
}

// There are 64 letters, so only bytes from 0 to 63 count: 10 gives "A", and 64 is dropped. About a
// quarter of the bytes survive, or 4 of each 16, so the loop draws new bytes until the text is
// long enough. A length of 0 or less gives an empty text.
std::string AppleLoginManager::GenerateRandomString(int length) {
    static constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";
    std::string text;
    while (static_cast<int>(text.size()) < length) {
        for (char byte : Ciphers::RandomBytes(16)) {
            size_t place = static_cast<uint8_t>(byte);
            // Dropping the rest keeps every letter as likely as the others.
            if (place < letters.size() && static_cast<int>(text.size()) < length) text += letters[place];
        }
    }
    return text;
}
std::string AppleLoginManager::GenerateSHA256NonceFromRawNonce(const std::string& rawNonce) {
    return Ciphers::ToHex(Ciphers::Sha256(rawNonce));
}

// Returns the text of a whole HTML page and not an address. The four numbers are the popup's
// padding in pixels.
std::string GoogleLoginManager::GetWebUrl(const std::string& imageUrl, const std::string& titleStr,
                                          const std::string& contentStr, int left, int right, int top, int bottom) {
    auto escape = [](std::string text) {
        // The ampersand has to be replaced first. Otherwise "<" would become "&lt;" and then
        // "&amp;lt;", and the reader would see the code instead of the sign.
        for (auto [from, to] :
             {std::pair("&", "&amp;"), std::pair("<", "&lt;"), std::pair(">", "&gt;"), std::pair("\"", "&quot;")})
            text = ReplaceAll(text, from, to);
        return text;
    };
    // The delimiter `page` is needed because the text contains a bracket followed by a quotation
    // mark, as in closePopup()", which would end a plain raw string.
    static constexpr std::string_view page = R"page(<!DOCTYPE html>
<html lang="ko">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>@title</title>
<style>
body { background: black; padding: 20px; }
#popup { display: none; position: fixed; top: 40%; left: 50%; transform: translate(-50%, -50%); background: white;
  border: 1px solid #ccc; border-radius: 8px; box-shadow: 0 4px 8px rgba(0, 0, 0, 0.2);
  padding: @toppx @rightpx @bottompx @leftpx; text-align: center; z-index: 1000; }
#overlay { display: none; position: fixed; inset: 0; background: rgba(0, 0, 0, 0.5); z-index: 999; }
button { background: #1a73e8; color: white; border: 0; border-radius: 4px; padding: 8px 24px; }
</style>
</head>
<body>
<div id="overlay"></div>
<div id="popup"><p>@title<br>@content</p><button onclick="closePopup()">확인</button></div>
<img src="@image">
<script>
function show(on) { for (const id of ["popup", "overlay"]) document.getElementById(id).style.display = on; }
function closePopup() { show("none"); window.close(); }
window.onload = () => setTimeout(() => show("block"), 100);
</script>
</body>
</html>
)page";
    std::string text(page);
    // The unit is part of each placeholder, so @toppx with 20 becomes "20px". The page lists them
    // in the order of CSS, which is top, right, bottom, left, and not in that of the parameters.
    for (const auto& [name, number] : {std::pair("@toppx", top), std::pair("@rightpx", right),
                                       std::pair("@bottompx", bottom), std::pair("@leftpx", left)})
        text = ReplaceAll(text, name, fmt::format("{}px", number));
    text = ReplaceAll(text, "@image", escape(imageUrl));
    text = ReplaceAll(text, "@title", escape(titleStr));
    return ReplaceAll(text, "@content", escape(contentStr));
}
