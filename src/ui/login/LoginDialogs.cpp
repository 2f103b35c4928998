#include "ui/login/LoginDialogs.h"

#include "engine/App.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "net/CNetworkManager.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/login/GoogleLoginManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"

COMPONENT(ConfirmManager_Request, Component,
          FIELDS(Button_Type1_Cancel, Button_Type1_Confirm, Text_Title, Text_Note, InputBg),
          ACTIONS(InputName, ClickConfirm, ClickCancel, Close, DelayOpen))
COMPONENT(ConfirmManager_WinLogin, Component, FIELDS(InputID, InputPassward, Button_Confirm),
          ACTIONS(InputAccount, ClickConfirm, ClickCancel))
COMPONENT(ConfirmManager_Special, Component, FIELDS(_Dropdown), ACTIONS(ClickSelectLogin))
COMPONENT(ConfirmManager_TestServer, Component, FIELDS(_Dropdown), ACTIONS(ClickSelectServer))
COMPONENT(LoginReadyQueue, Component, FIELDS(Text_ReadyCount), ACTIONS(Close))
COMPONENT(LoginPanel, Component, FIELDS(Image_Panel), ACTIONS())

void PlayLoginSound(const char* name) {
    Game().SoundEffect(name);
}

// --- A name or an id

void ConfirmManager_Request::SetConfirm(int type, const std::string& strTitle, const std::string& strPlaceholder,
                                        Delegate_ConfirmReceive_Request dele, const std::string& strtempID) {
    requestType = type;
    Button_Type1_Cancel->Object().SetActive(type != OnlyConfirm);
    Receive = std::move(dele);
    Text_Title->SetText(strTitle);
    Text_Note->SetText("");
    if (InputBg->Placeholder) InputBg->Placeholder.As<Text>()->SetText(strPlaceholder);
    SetWhyDead(Button_Type1_Confirm, strPlaceholder);
    InputBg->SetText(strtempID);
    InputName();
    if (Object().ActiveInHierarchy()) InputBg->Focus(); // what is typed at once isn't lost
}
void ConfirmManager_Request::InputName() {
    bool isFilled = !InputBg->GetText().empty();
    SetUsable(Button_Type1_Confirm, isFilled);
}
void ConfirmManager_Request::ClickConfirm() {
    Delegate_ConfirmReceive_Request receive = Receive;
    Object().SetActive(false);
    if (receive) receive(true, requestType, InputBg->GetText());
    PlayLoginSound("Sound_UI_Confirm");
}
void ConfirmManager_Request::ClickCancel() {
    PlayLoginSound("Sound_UI_Cancle");
    Object().SetActive(false);
}
void ConfirmManager_Request::DelayOpen() {
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn,
                                     GameMain::GetAutoTranslate("ConfirmManager_Request.DelayOpen.75.71"),
                                     {this, &ConfirmManager_Request::LogOut_Receive});
}
void ConfirmManager_Request::LogOut_Receive(bool bConfirm) {
    if (bConfirm)
        App::Quit();
    else
        Object().SetActive(true);
}

// --- An account with its password

void ConfirmManager_WinLogin::Open() {
    Object().SetActive(true);
    InputID->SetText("");
    InputPassward->SetText("");
    InputAccount();
}
void ConfirmManager_WinLogin::InputAccount() {
    const bool isFilled = !Trim(InputID->GetText()).empty() && !InputPassward->GetText().empty();
    SetUsable(Button_Confirm, isFilled);
}
void ConfirmManager_WinLogin::ClickConfirm() {
    PlayLoginSound("Sound_UI_Confirm");
    Object().SetActive(false);
    GoogleLogin();
}
void ConfirmManager_WinLogin::GoogleLogin() {
    const std::string password = InputPassward->GetText();
    InputPassward->SetText(""); // it isn't left behind in the field
    LoginUIMnanger::instance->Tavrin_login_title->SocialLoginControler_->GoogleLoginManager_->Login(
        Trim(InputID->GetText()), password);
}
void ConfirmManager_WinLogin::ClickCancel() {
    PlayLoginSound("Sound_UI_Cancle");
    Object().SetActive(false);
    InputPassward->SetText("");
    LoginUIMnanger::instance->Tavrin_login_title->SocialLoginControler_->SignInWithDevice();
}

// --- Test accounts and servers

// Where a server stands that the person who starts the client names.
static ServerAddress StartedWith() {
    return ServerAddress::Read(Client().StartServer);
}

void ConfirmManager_Special::Open(Offer iType) {
    constexpr int Offered = 15;
    iCount = iType == SecondFifteen ? Offered : 0;
    List<std::string> names;
    for (int i = 1; i <= Offered; ++i) names.Add(fmt::format("test{}", i + iCount));
    _Dropdown->SetOptions(names);
    _Dropdown->SetValue(0);
}
void ConfirmManager_Special::ClickSelectLogin() {
    if (const ServerAddress server = StartedWith(); !server.Host.empty()) server.Keep();
    LoginUIMnanger::TakeKeptAddress();
    int number = _Dropdown->Value() + iCount + 1;
    Object().SetActive(false);
    Preferences().SetText("tempLoginID", fmt::format("test{}", number));
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Guest));
    SecureStore().SetText("Token_JWT", Client().GetTestJWT(number - 1));
    LoginUIMnanger::instance->ConnectServer();
}

void ConfirmManager_TestServer::Open() {
    // Their addresses are up to the start options; without one a server is where the last one was.
    const ServerAddress other = StartedWith();
    _TestServerList = {{GameMain::GetAutoTranslate("ConfirmManager_TestServer.Open.28.48"), {}}};
    static constexpr const char* others[] = {
        "ConfirmManager_TestServer.Open.29.48", "ConfirmManager_TestServer.Open.30.48",
        "ConfirmManager_TestServer.Open.31.48", "ConfirmManager_TestServer.Open.34.48",
        "ConfirmManager_TestServer.Open.36.48", "ConfirmManager_TestServer.Open.37.48"};
    const bool leadsElsewhere = !other.Host.empty() && other != ServerAddress::Kept();
    if (leadsElsewhere) // else they are all the same, and there is nothing to choose
        for (const char* name : others) _TestServerList.Add({GameMain::GetAutoTranslate(name), other});
    List<std::string> names;
    for (const TestServerData& server : _TestServerList) names.Add(server._Name);
    _Dropdown->SetOptions(names);
    _Dropdown->SetValue(0);
}
void ConfirmManager_TestServer::ClickSelectServer() {
    const ServerAddress& chosen = _TestServerList[_Dropdown->Value()].Address;
    if (!chosen.Host.empty()) chosen.Keep();
    LoginUIMnanger::TakeKeptAddress();
    LoginUIMnanger::instance->ConnectServer();
    PlayLoginSound("Sound_UI_Confirm");
    Object().SetActive(false);
}

// --- The queue

void LoginReadyQueue::SetReadyCount(int count) {
    Text_ReadyCount->SetText(std::to_string(count));
}
void LoginReadyQueue::Close() {
    Game().networkMain->SendLoginReadyQueueCancel();
}
