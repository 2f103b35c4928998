// What the game server answers during the login: the result of the login, the list of servers, the queue, the
// characters.
#include "ui/login/LoginUIMnanger.h"

#include "engine/App.h"
#include "engine/DateTime.h"
#include "engine/world/Skeleton.h"
#include "game/ClientInfo.h"
#include "game/ComeBackTo.h"
#include "game/texts/BanText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginRefusal.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"

void LoginUIMnanger::IE_LoginStart(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
    Start(LogoCheck({iResult, LockMsg, ui32LockOffTime, i32LockType}));
}

Routine LoginUIMnanger::LogoCheck(LoginResult result) {
    if (!ComeBackTo::Characters.IsWanted()) SetLoginBGEffects(Scenery::Shown);
    co_await NextFrame();
    LoginProcess(result);
    bLogoCheck = true;
}

void LoginUIMnanger::LoginProcess(const LoginResult& result) {
    const auto tell = [&](const LoginRefusal& why) {
        Notice(why.Buttons, TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(result.Answer, why.Text), why.Then);
    };
    Game().SetSignedIn(true);
    switch (result.Answer) {
    case LoginAnswer::Accepted:
        Game().networkMain->currentOrder = ProcessOrder::login;
        AwaitServers();
        break;
    case LoginAnswer::TokenRefused:
        ComeBackTo::Nowhere();
        LoginProcessStart();
        break;
    case LoginAnswer::InUse: tell(AccountIsInUse); break;
    case LoginAnswer::Maintenance: tell(ServerIsMaintained); break;
    case LoginAnswer::Suspended:
        Notice(enum_BtnType::OneBtn, SuspensionText(result), WhateverAnswered([] { Client().TaiwanCSConfirm(); }));
        break;
    // UIManager is hidden in this scene, so the player wouldn't see its dialogs.
    case LoginAnswer::AddressRefused:
        Notice(enum_BtnType::OneBtn, Words("SYSTEM.ACCESS.BAN.IP"), WhateverAnswered([] { App::Quit(); }));
        break;
    default:
        Notice(enum_BtnType::OneBtn, fmt::format("{}({})", Words("SYSTEM.SERVER.CONNECT.FAIL"), result.Answer),
               {this, WhateverAnswered([this] { LoginProcessStart_ConfirmRecive(); })});
    }
}

std::string LoginUIMnanger::SuspensionText(const LoginResult& result) {
    auto own = [](const char* key) { return GameMain::GetAutoTranslate(key); };
    if (result.Kind == SP_Login::ForGood) {
        const std::string why = result.Reason.empty() ? own("LoginUIMnanger.LoginProcess.1102.27") : result.Reason;
        return own("LoginUIMnanger.LoginProcess.1131.50") + "\n\n" + own("LoginUIMnanger.LoginProcess.1128.42") + why +
               own("LoginUIMnanger.LoginProcess.1128.80");
    }
    return Words("SYSTEM.ACCOUNT.ERROR.MSG.1") + "\n\n" + BanText(result.Reason, DateTimeText(result.Until));
}

// --- The list of servers. Each server comes in a packet of its own

void LoginUIMnanger::ChannelStart(const SP_ChannelInfo& receive) {
    _LoginReadyQueue->Object().SetActive(false);
    newServers.Add(std::make_shared<SP_ChannelInfo>(receive));
    if (newServers.Count() == 1) Start(TakeServers());
}

// Handles the servers in the order of their packets: the first one empties the list, and the last one shows it.
Routine LoginUIMnanger::TakeServers() {
    while (!bLogoCheck) co_await NextFrame();
    for (const auto& one : std::exchange(newServers, {})) TakeServer(*one);
}

void LoginUIMnanger::TakeServer(const SP_ChannelInfo& receive) {
    SelectServerManager& servers = *SelectServerManager_;
    auto server = std::make_shared<ServerInfo>(receive);
    if (receive.totalCnt > 0 && receive.curChannel == 1) servers.m_dicServerInfo.Clear();
    Log::Info("SM_CHANNELINFO : {}/{}/{}", receive.SelectedServer, receive.totalCnt, receive.curChannel);
    servers.m_dicServerInfo.Set(server->Index, server);
    const bool isLast = receive.curChannel == receive.totalCnt;
    if (!isLast) return;
    if (!servers.bFirstCheck) {
        servers.bFirstCheck = true;
        servers.SelectedServer = receive.SelectedServer;
    }
    GoOnWithServers();
}

// The whole list is there. Leads the player to where he wants to come back to, or to the choice of a server.
void LoginUIMnanger::GoOnWithServers() {
    if (!LoginUI_SelectServer->ActiveSelf()) HideWaits();
    if (ComeBackTo::Characters.IsWanted()) {
        SelectServer();
        return;
    }
    if (ComeBackTo::Servers.IsWanted()) ComeBackTo::Servers.Want(false);
    // After a reconnection no server is chosen yet.
    if (LoginUI_SelectChar->ActiveSelf() || LoginUI_CreateChar->ActiveSelf()) return BackServerSelect_ConfirmRecive();
    ShowServers();
}

void LoginUIMnanger::ShowServers() {
    SetLoginBGEffects(Scenery::Shown);
    LoginUI_SelectServer->SetActive(true);
    SelectServerManager_->SetServerSelectBtn();
}

// --- The characters of the account. Each comes in a packet of its own

void LoginUIMnanger::TakeCharacter(const SP_CharINFO& receive) {
    auto& characters = SelectCharManager_->m_dicCharInfo;
    if (!characters.Contains(receive.CurCharNum))
        characters.Add(receive.CurCharNum, std::make_shared<SelectCharInfo>(receive));
    const bool isLast = receive.CharCnt == receive.CurCharNum;
    if (!isLast) return;
    HideWaits();
    if (receive.CharCnt == 0) return Game().networkMain->SendCharacterCreateCheck();
    slotCnt = receive.CharSlotCnt;
    ShowCharactersAfterServers();
}

// --- Into the world, and the queue before it

constinit Handlers<const SP_MapLoad&> LoginUIMnanger::Left;

void LoginUIMnanger::EnterWorld(const SP_MapLoad& order) {
    SceneObject::Destroy(&Object());
    LoginUIMnanger::instance = nullptr;
    Left.Fire(order);
}

void LoginUIMnanger::SetLoginReady(int Count) {
    if (ComeBackTo::Characters.IsWanted()) { // the player has to wait in the queue before he can see his characters
        ComeBackTo::Characters.Want(false);
        SetLoginBGEffects(Scenery::Shown);
    }
    LoginUI_SelectServer->SetActive(false);
    _LoginReadyQueue->Object().SetActive(true);
    _LoginReadyQueue->SetReadyCount(Count);
}
void LoginUIMnanger::QueueLeft() {
    Game().networkMain->UpdateServerState();
    SelectServerManager_->SetServerSelectBtn();
}
void LoginUIMnanger::QueueRefused(const std::string& text) {
    SelectServerManager_->ServerSelectFail(ServerAnswer::Failed);
    TellRefusal(text);
}
