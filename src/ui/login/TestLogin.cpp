/*
 * Fills two drop-down lists, one of test accounts and one of servers, and connects with the chosen
 * entry. Both panels keep the choice on the device first, then let LoginUIMnanger take the kept
 * address and connect. The place in the list is all that comes back from the Dropdown, so the
 * lists must keep the order in which they were filled.
 */
#include "ui/login/TestLogin.h"

#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/Dropdown.h"
#include "game/ClientInfo.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"

COMPONENT(ConfirmManager_Special, Component, FIELDS(_Dropdown), ACTIONS(ClickSelectLogin))
COMPONENT(ConfirmManager_TestServer, Component, FIELDS(_Dropdown), ACTIONS(ClickSelectServer))

void KeepTestAccount(int number, const std::string& token) {
    Preferences().SetText("tempLoginID", fmt::format("test{}", number));
    ClientInfo::KeepSignIn(token, SocialLoginType::Guest);
}

// The server address that was given when the client was started.
static ServerAddress StartedWith() {
    // Callers take an empty Host to mean that no usable address was given.
    return ServerAddress::Read(Client().StartServer);
}

void ConfirmManager_Special::Open(Offer iType) {
    constexpr int Offered = 15;
    // With SecondFifteen iCount is 15, so the list runs from test16 to test30.
    iCount = iType == SecondFifteen ? Offered : 0;
    List<std::string> names;
    for (int i = 1; i <= Offered; ++i) names.Add(fmt::format("test{}", i + iCount));
    _Dropdown->SetOptions(names);
    _Dropdown->SetValue(0);
}
void ConfirmManager_Special::ClickSelectLogin() {
    if (const ServerAddress server = StartedWith(); !server.Host.empty()) server.Keep();
    LoginUIMnanger::TakeKeptAddress();
    // The list counts from 0, accounts from 1. The first entry of the second list gives 0 + 15 + 1
    // = 16, and its token is asked for with 15, since GetTestJWT is given a number one lower.
    int number = _Dropdown->Value() + iCount + 1;
    Object().SetActive(false);
    KeepTestAccount(number, Client().GetTestJWT(number - 1));
    LoginUIMnanger::instance->ConnectServer();
}

void ConfirmManager_TestServer::Open() {
    // The first entry leads to the address that was used last, the second one to that of the start options.
    const ServerAddress other = StartedWith();
    // Assigned anew, so that entries don't pile up when the panel is opened again. The empty
    // address makes ClickSelectServer leave the kept one as it is.
    _TestServerList = {{GameMain::GetAutoTranslate("ConfirmManager_TestServer.Open.28.48"), {}}};
    if (!other.Host.empty() && other != ServerAddress::Kept())
        _TestServerList.Add({GameMain::GetAutoTranslate("ConfirmManager_TestServer.Open.29.48"), other});
    static constexpr const char* more[] = {
        "ConfirmManager_TestServer.Open.30.48", "ConfirmManager_TestServer.Open.31.48",
        "ConfirmManager_TestServer.Open.34.48", "ConfirmManager_TestServer.Open.36.48",
        "ConfirmManager_TestServer.Open.37.48"}; // by ClientInfo::TestServers
    // Stops at the shorter of the two lists. An address without a host is left out, but i still
    // counts it, so the servers after it keep their own names.
    for (int i = 0; i < std::min<int>(std::size(more), Client().TestServers.Count()); ++i)
        if (const ServerAddress server = ServerAddress::Read(Client().TestServers[i]); !server.Host.empty())
            _TestServerList.Add({GameMain::GetAutoTranslate(more[i]), server});
    List<std::string> names;
    for (const TestServerData& server : _TestServerList) names.Add(server._Name);
    _Dropdown->SetOptions(names);
    _Dropdown->SetValue(0);
}
void ConfirmManager_TestServer::ClickSelectServer() {
    const ServerAddress& chosen = _TestServerList[_Dropdown->Value()].Address;
    // Has to come before TakeKeptAddress, which would otherwise take the former address.
    if (!chosen.Host.empty()) chosen.Keep();
    LoginUIMnanger::TakeKeptAddress();
    LoginUIMnanger::instance->ConnectServer();
    PlayLoginSound("Sound_UI_Confirm");
    Object().SetActive(false);
}
