// Panels of the login scene that pick a test account or a server.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "net/ServerAddress.h"

class Dropdown;

// Keeps on this device that the player signs in with this test account, counted from 1, and its token.
void KeepTestAccount(int number, const std::string& token);

// Signs in with one of thirty test accounts, of which the list shows fifteen at a time.
class ConfirmManager_Special : public Component {
public:
    enum Offer { FirstFifteen, SecondFifteen };
    void Open(Offer iType);
    void ClickSelectLogin();

    Ref<Dropdown> _Dropdown;
    int iCount = 0; // how many accounts come before the first one in the list

    ConfirmManager_Special() : Component(Steps::None) {}
};

struct TestServerData {
    std::string _Name;
    ServerAddress Address; // empty: the address that the client knows already
};

// Here the player chooses the server to connect to.
class ConfirmManager_TestServer : public Component {
public:
    void Open();
    void ClickSelectServer();

    Ref<Dropdown> _Dropdown;
    List<TestServerData> _TestServerList;

    ConfirmManager_TestServer() : Component(Steps::None) {}
};
