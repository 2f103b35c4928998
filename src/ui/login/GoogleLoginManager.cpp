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
    return !identity.empty() && !LoginUIMnanger::HasEnded(identity);
}
void GoogleLoginManager::LoginAgain() {
    Publisher().TakeIdentity(OwnAccount::Identity(), OwnAccount::Name());
}

// The web service answers with an identity. The device keeps that, and not the password.
Routine GoogleLoginManager::SignIn(std::string id, std::string password, bool isNew) {
    const auto request =
        Http::Post(DEFINE_URL::account_url, {{"user_id", id}, {"password", password}, {"new", isNew ? "1" : "0"}});
    co_await Done(request);
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    const auto again = WhateverAnswered([this] { OnClickGoogleLogin(); });
    const Json answer = Json::Parse(request->Body());
    if (request->HasFailed() || !answer.IsObject()) {
        login.Notice(enum_BtnType::OneBtn, GameMain::GetAutoTranslate("LoginUIMnanger._GetToken.749.46"), again);
        co_return;
    }
    switch (answer["result"].Int(-1)) {
    case PasswordAnswer::Accepted: {
        const std::string identity = answer["token"].Text();
        OwnAccount::Keep(id, identity);
        Publisher().TakeIdentity(identity, id);
        break;
    }
    case PasswordAnswer::Unknown: {
        const std::string question = ReplaceAll(Words("SocialLoginControler.SignInWithPassword.1.1"), "<ID>", id);
        login.Notice(enum_BtnType::TwoBtn, question, {this, [this, id, password](bool yes) {
                                                          if (yes)
                                                              Start(SignIn(id, password, true));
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
