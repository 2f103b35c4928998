// The base of tests of the login scene, where there is no server: what its panels show and send, and what they make of
// each answer.
#pragma once

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "handlers/NetworkProcess.h"
#include "net/ConnectedTest.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"

class Canvas;

class LoginTest : public ConnectedTest {
protected:
    void SetUp() override;

    static NetworkProcess& Handlers() { return *Game().networkProcess; }
    // What the dialog says; empty while none is shown.
    std::string Said() const {
        return login->ConfirmManager->Object().ActiveSelf() ? login->ConfirmManager->Text_Content->GetText() : "";
    }
    static std::string Translated(const char* key) { return GameMain::GetTranslationFile(key); }
    bool AsksToSignIn() const { return login->Tavrin_login_title->SocialLoginControler_->Object().ActiveSelf(); }

    // Server 3 is of the world 한라, all others are of 백두. Each is called by its world and number, such as "백두1".
    struct ListedServer {
        int Index;
        uint32_t State = 0; // see ServerDetail
    };
    static constexpr int ChosenLast = 2; // the server that the account has chosen last, as each list says
    static void ReceiveServers(std::initializer_list<ListedServer> list);
    // One server of a list with `count` of them.
    static void ReceiveServer(int place, int count, const ListedServer& server);

    Ref<Canvas> screen;
    Ref<LoginUIMnanger> login;
};
