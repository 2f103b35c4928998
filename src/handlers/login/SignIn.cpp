// From the first connection to the list of servers: tokens, results, the queue, and how a connection ends.
#include "handlers/login/LoginPackets.h"

#include "engine/App.h"
#include "engine/Device.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "game/PhoneProof.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "net/DEFINE_URL.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/ConnectionDialogs.h"
#include "ui/login/LoginRefusal.h"
#include "ui/login/LoginUIMnanger.h"

namespace {
// Shows a message in the login screen's dialog if that screen is open, because the usual dialogs are hidden there.
void Notice(enum_BtnType buttons, const std::string& text, Delegate_ConfirmReceive answer) {
    // If neither the login screen nor UIManager is there, the text is dropped and answer is never
    // called.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown())
        login->Notice(buttons, text, std::move(answer));
    else if (UIManager::instance)
        UIManager::instance->ConfirmWin_ConnectType(
            buttons, [answer = std::move(answer)](bool yes) { answer(yes); }, text);
}
// Takes the dialog's answer only to fit the callback type: whatever the player presses, the app
// ends.
void Quit(bool) {
    App::Quit();
}

template <typename Record>
void FillToken(Record& packet, const std::string& token) {
    packet._os = LoginPackets::Get_OS_Type();
    packet.token = token;
    const auto& digests = Client().TextHashs();
    // std::copy checks no lengths, so m_byIntegrityData needs room for as many elements as
    // TextHashs gives.
    std::copy(digests.begin(), digests.end(), packet.m_byIntegrityData.begin());
}
// Reads the token from CharJWT, so a caller has to see to it that one is stored there. ReceiveJWT
// stores it just before, and Login comes here only if it isn't empty.
void SendCharToken(int which) { // which: CP_CharToken::IsNew or WasHeld
    CP_CharToken packet;
    packet.iType = which;
    FillToken(packet, Game().CharJWT);
    packet._OsVersion = Device().System;
    Game().networkMain->SendPacket(packet);
}
} // namespace

// AnswerConnection calls this when the server reports the connection. Without a CharJWT, the token
// kept by ClientInfo goes out in CP_Login; with one, CP_CharToken presents it again as WasHeld,
// and the first step is left out.
void LoginPackets::Login() {
    Game().isMainQuestStarted = false;
    // Only on the login screen is an ended token dropped. A connection made anew while that screen
    // is closed sends the held token as it is and leaves the verdict to the server.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) {
        login->Panel_Confirm_DisConnect->SetActive(false);
        // The token has run out, so the server would refuse it. Without a token, the player can sign in again.
        if (LoginUIMnanger::HasEnded(Game().CharJWT)) Game().CharJWT.clear();
    }
    if (Game().CharJWT.empty()) {
        CP_Login packet;
        FillToken(packet, ClientInfo::KeptToken());
        if (Game().networkMain->SendPacket(packet) && LoginUIMnanger::instance) {
            LoginUIMnanger::instance->bLogoCheck = false;
            LoginUIMnanger::instance->ShowWait();
        }
    } else {
        Game().DungeonClear();
        SendCharToken(CP_CharToken::WasHeld);
        if (LoginUIMnanger* login = LoginUIMnanger::Shown()) login->AwaitServers();
    }
}

void LoginPackets::ReceiveLogin(const SP_Login& packet) {
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_Login : {}", packet.byResult));
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    login.Panel_Loading->SetActive(false);
    // The count, the user number and the sum are stored whatever byResult says. Judging it is left
    // to IE_LoginStart, which also gets the comment, time and type of a lock.
    Game()._iAccCahrCnt = packet.i16AccCharCount;
    DEFINE_URL::service_center_userID = packet.dwAccountUID;
    DEFINE_URL::user_pay_money_amount = packet._i32AccSumPurchase;
    login.IE_LoginStart(packet.byResult, Localization::Say(packet.wcLockComment.Text()), packet._ui32AccountLockTime,
                        packet.i32AccLockType);
}

// The token is stored first because SendCharToken reads it from there. It stays in CharJWT, so
// Login can present it again after a reconnection.
void LoginPackets::ReceiveJWT(const SP_JWT& packet) {
    Game().CharJWT = packet.szJWT;
    SendCharToken(CP_CharToken::IsNew);
}

// --- The server's answer to a token

namespace {
struct TokenRefusal {
    int Answer;
    LoginRefusal Told;
};
// ReceiveCharToken takes the first entry that matches, so a second entry for the same answer would
// never be used. The lambdas put off Client() and Game() until the player answers, instead of
// calling them while this table is built.
const TokenRefusal tokenRefusals[]{
    {TokenAnswer::CutOff, {"SYSTEM.SERVER.DISCONNECTED", Quit}},
    {TokenAnswer::IsThereAlready, AccountIsInUse},
    {TokenAnswer::IsLocked, {"SYSTEM.ACCOUNT.ERROR.MSG.1", [](bool) { Client().TaiwanCSConfirm(); }}},
    {TokenAnswer::IsMaintained, ServerIsMaintained},
    {TokenAnswer::IsFull, {"SYSTEM.SERVER.FULL", [](bool) { Game().GoServerSelect(); }}},
    {TokenAnswer::IsOutdated, {"SYSTEM.NEW.VERSION.UPDATE", [](bool) { Client().Store_ConfirmRecive(); }}},
    {TokenAnswer::HasOldData, {"SYSTEM.HAVE.UPDATE.DATA", Quit}},
    {TokenAnswer::OnlyKeepsNames,
     {"SYSTEM.PLAYERNAME.EVENT.MSG", [](bool yes) { LoginUIMnanger::LogAnswer("Normal_ConfirmRecive")(yes); }}},
};
} // namespace

void LoginPackets::ReceiveCharToken(const SP_CharToken& packet) {
    const int answer = packet.iResult;
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_CharToken : iResult : {}", answer));
    Game().SetSignedIn(true); // the server has answered, even if it refuses
    if (answer == TokenAnswer::Accepted) return;
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) login->HideWaits(); // a message follows
    // An answer missing from the table still gets a message: the general text with the number
    // behind it, such as (99) for 99.
    const auto* refusal = std::ranges::find(tokenRefusals, answer, &TokenRefusal::Answer);
    if (refusal != std::end(tokenRefusals))
        Notice(refusal->Told.Buttons, TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(answer, refusal->Told.Text),
               refusal->Told.Then);
    else
        Notice(enum_BtnType::OneBtn, fmt::format("{}({})", Words("SYSTEM.SERVER.CONNECT.FAIL"), answer), OpenCommunity);
}

// --- The queue when a server is full

void LoginPackets::ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& packet) {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // A refusal counts before the type is looked at. A type other than Waiting or Cancelled only
    // closes the loading panel, which the last line does in every case.
    if (packet.i32Result != 0) {
        Requests::Refused();
        login.QueueRefused(TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(packet.i32Result));
    } else if (packet.i32Type == QueueNews::Waiting) {
        login.SetLoginReady(packet.i32QueueNumber);
    } else if (packet.i32Type == QueueNews::Cancelled) {
        login.QueueLeft();
    }
    login.Panel_Loading->SetActive(false);
}

// --- Signing out

void LoginPackets::ReceiveLogout(const SP_RETURN_CHARSELECT& packet) {
    // With a nonzero result the player stays where he is and is told the refusal. A type that
    // isn't listed does nothing.
    if (packet._i32Result != 0)
        TellRefusal(packet._i32Result);
    else if (packet._i32Type == ReturnTo::Servers)
        Game().GoServerSelect();
    else if (packet._i32Type == ReturnTo::Desktop) // Logout leads to the login screen, where he can sign in again
        Game().Logout();
    else if (packet._i32Type == ReturnTo::Characters)
        Game().GoCharSelect();
}

// --- A second connection with the same account, and connections that the server closes

void LoginPackets::ReceiveDuplicateKill(const SP_DuplicateKill& packet) {
    constexpr float UntilOtherIsGone = 3; // seconds
    // A nonzero result ends the app at once. With zero only the connection is given up, and the
    // app goes on with a wait on the login screen or with the choice of servers.
    if (packet.iResult != 0) {
        App::Quit();
        return;
    }
    Game().networkMain->LeaveServer();
    if (LoginUIMnanger::instance)
        LoginUIMnanger::instance->RedundantConnectWait(UntilOtherIsGone);
    else
        Game().GoServerSelect();
}

void LoginPackets::ReceiveClose(const SP_Close& packet) {
    Disconnect(packet.iType);
}
void LoginPackets::Disconnect(int itype) {
    // Comes first for each reason, so the connection is already left when a message opens. Offline
    // play has a message of its own and returns before the Notice whose answer quits the app.
    Game().networkMain->LeaveServer();
    if (itype == CloseReason::OfflinePlay) {
        Game().networkMain->i32OfflineSucces = 1;
        ConnectionDialogs::InvokeOpenOfflineSuccesMessage();
        return;
    }
    Notice(enum_BtnType::OneBtn,
           Words(itype == CloseReason::OtherDevice ? "SYSTEM.NEW.DEVICE.LOGIN" : "SYSTEM.SERVER.DISCONNECTED"), Quit);
}

// --- Other answers

void LoginPackets::ReceiveAccountSMS(const SP_REQUEST_ACCOUNT_SMS& packet) {
    // Only 1 counts as proven. The flag is set before Answered fires, so that listeners can read
    // the new value.
    Game()._bAccountSMS = packet.i32Result == 1;
    PhoneProof::Answered.Fire();
}
void LoginPackets::ReceiveErrorMsg(const SP_ERROR_MSG& packet) {
    ServerErrorMsg(packet._i32ErrorNum);
}
void LoginPackets::ServerErrorMsg(int i32ErrorNum) {
    Requests::EndAll(RequestEnd::Refused); // the message doesn't tell which request has failed, so all of them end
    if (LoginUIMnanger* login = LoginUIMnanger::Shown())
        login->TellRefusal(TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(i32ErrorNum));
    else
        TellRefusal(i32ErrorNum);
}

static void AnswerConnection(const SP_Connected&) {
    ClientInfo::SetLog("NetworkMain/SP_Connected");
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) login->ForgetNews();
    Game().networkProcess->Login();
}
static void ReceivePing(const SP_Ping& packet) {
    Game().networkMain->on_ping(static_cast<int>(static_cast<uint32_t>(Clock::Tick()) - packet._Tick));
}

// Login, Disconnect and ServerErrorMsg aren't listed, since the listed handlers call them.
static const Receives<AnswerConnection, ReceivePing, &LoginPackets::ReceiveLogin, &LoginPackets::ReceiveCharToken,
                      &LoginPackets::ReceiveAccountSMS, &LoginPackets::ReceiveJWT,
                      &LoginPackets::ReceiveLoginReadyQueue, &LoginPackets::ReceiveLogout,
                      &LoginPackets::ReceiveDuplicateKill, &LoginPackets::ReceiveClose, &LoginPackets::ReceiveErrorMsg>
    signInMessages;
