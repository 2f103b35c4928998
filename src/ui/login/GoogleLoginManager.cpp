/*
 * Signs the player in through a web request and passes the identity it gets to
 * SocialLoginControler. Login starts SignIn; an unknown id leads through a question and
 * MakeAccount back into SignIn, this time with isNew set. A failed request or a refusal shows a
 * notice, and answering it opens the window for id and password again. LoginAgain skips the
 * request and uses the identity kept on the device, so KnowsAccount should be asked first.
 */
#include "ui/login/GoogleLoginManager.h"

#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/TextTools.h"
#include "game/OwnAccount.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/enums/WebAnswers.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"

COMPONENT(GoogleLoginManager, Component, FIELDS(), ACTIONS())

static SocialLoginControler& Publisher() {
    // Follows three references without a test, so it may be called only while the login screen and
    // its title exist.
    return *LoginUIMnanger::instance->Tavrin_login_title->SocialLoginControler_;
}

void GoogleLoginManager::OnClickGoogleLogin() {
    LoginUIMnanger::instance->_ConfirmManager_WinLogin->Open();
}
void GoogleLoginManager::Login(const std::string& ID, const std::string& Passward) {
    Start(SignIn(ID, Passward, false));
}

bool GoogleLoginManager::KnowsAccount() const {
    const std::string identity = OwnAccount::Identity();
    // An identity that is kept isn't enough: one that has ended needs the password again.
    return !identity.empty() && !LoginUIMnanger::HasEnded(identity);
}
void GoogleLoginManager::LoginAgain() {
    // Passes on whatever is kept, even an empty identity; the test for that is in KnowsAccount.
    Publisher().TakeIdentity(OwnAccount::Identity(), OwnAccount::Name());
}

// The web service answers with an identity. The device keeps that, and not the password.
Routine GoogleLoginManager::SignIn(std::string id, std::string password, bool isNew) {
    // The routine owns copies of id and password, because it needs them after the wait, when the
    // strings of the caller may be gone.
    const auto request =
        Http::Post(DEFINE_URL::account_url, {{"user_id", id}, {"password", password}, {"new", isNew ? "1" : "0"}});
    co_await Done(request);
    // Fetched after the wait, so this is the login screen that exists when the answer arrives.
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    const auto again = WhateverAnswered([this] { OnClickGoogleLogin(); });
    const Json answer = Json::Parse(request->Body());
    // A failed request and a body that isn't a JSON object end alike, before any field of the
    // answer is read.
    if (request->HasFailed() || !answer.IsObject()) {
        login.Notice(enum_BtnType::OneBtn, GameMain::GetAutoTranslate("LoginUIMnanger._GetToken.749.46"), again);
        co_return;
    }
    switch (answer["result"].Int(-1)) {
    case PasswordAnswer::Accepted: {
        const std::string identity = answer["token"].Text();
        // Keep takes the id first, TakeIdentity the identity first. Both are strings, so the
        // compiler wouldn't notice if they were swapped.
        OwnAccount::Keep(id, identity);
        Publisher().TakeIdentity(identity, id);
        break;
    }
    case PasswordAnswer::Unknown: {
        const std::string question = ReplaceAll(Words("SocialLoginControler.SignInWithPassword.1.1"), "<ID>", id);
        // The routine has ended by the time the player answers, so the function holds its own
        // copies of id and password. A yes goes on to MakeAccount, a no returns to the input
        // window.
        login.Notice(enum_BtnType::TwoBtn, question, {this, [this, id, password](bool yes) {
                                                          if (yes)
                                                              MakeAccount(id, password);
                                                          else
                                                              OnClickGoogleLogin();
                                                      }});
        break;
    }
    case PasswordAnswer::Unfit:
        login.Notice(enum_BtnType::OneBtn, Words("SocialLoginControler.SignInWithPassword.2.1"), again);
        break;
    default: login.Notice(enum_BtnType::OneBtn, Words("SocialLoginControler.SignInWithPassword.3.1"), again);
    }
}

// Sends nothing by itself. The request goes out only when the second password equals the first
// exactly; otherwise the player gets a notice and begins again with both id and password.
void GoogleLoginManager::MakeAccount(const std::string& id, const std::string& password) {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // This function has returned when the window calls take, hence the copies of id and password.
    // The login screen is held by reference and must still exist then.
    const auto take = [this, &login, id, password](const std::string& again) {
        if (again == password)
            Start(SignIn(id, password, true));
        else
            login.Notice(enum_BtnType::OneBtn, Words("SocialLoginControler.SignInWithPassword.4.1"),
                         WhateverAnswered([this] { OnClickGoogleLogin(); }));
    };
    login._ConfirmManager_WinLogin->AskAgain(id, {this, take});
}

// --- A web page

static std::string AsHtml(std::string text) {
    // "&" has to come first. If it came after "<", the "&lt;" just written would turn into
    // "&amp;lt;" and the page would show the code instead of the sign.
    for (const auto& [sign, name] :
         {std::pair("&", "&amp;"), std::pair("<", "&lt;"), std::pair(">", "&gt;"), std::pair("\"", "&quot;")})
        text = ReplaceAll(text, sign, name);
    return text;
}
std::string GoogleLoginManager::GetWebUrl(const std::string& imageUrl, const std::string& titleStr,
                                          const std::string& contentStr, int left, int right, int top, int bottom) {
    // This is a pattern for fmt: {title} is filled in, while a brace that belongs to the styles or
    // the script is written twice. The box starts hidden, and the script shows it 100 milliseconds
    // after the page has loaded.
    static constexpr const char* page = R"page(<!DOCTYPE html>
<html lang="ko">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>{title}</title>
<style>
body {{ background: black; padding: 20px; }}
#popup, #overlay {{ display: none; position: fixed; }}
#popup {{ top: 40%; left: 50%; transform: translate(-50%, -50%); padding: {top}px {right}px {bottom}px {left}px;
  background: white; border: 1px solid #ccc; border-radius: 8px; box-shadow: 0 4px 8px rgba(0, 0, 0, 0.2);
  text-align: center; z-index: 1000; }}
#overlay {{ inset: 0; background: rgba(0, 0, 0, 0.5); z-index: 999; }}
button {{ background: #1a73e8; color: white; border: 0; border-radius: 4px; padding: 8px 24px; }}
</style>
</head>
<body>
<div id="overlay"></div>
<div id="popup"><p>{title}<br>{content}</p><button onclick="show('none'); window.close()">{close}</button></div>
<img src="{image}">
<script>
function show(how) {{ for (const id of ["popup", "overlay"]) document.getElementById(id).style.display = how; }}
window.onload = () => setTimeout(() => show("block"), 100);
</script>
</body>
</html>
)page";
    using fmt::arg;
    // Because of fmt::runtime the pattern isn't checked when compiling. A name in the page without
    // an argument here throws an exception when the page is made. Title is given once and used
    // twice, in the head and in the box.
    return fmt::format(fmt::runtime(page), arg("title", AsHtml(titleStr)), arg("content", AsHtml(contentStr)),
                       arg("image", AsHtml(imageUrl)), arg("close", Words("UI.ConFirm.Check")), arg("left", left),
                       arg("right", right), arg("top", top), arg("bottom", bottom));
}
