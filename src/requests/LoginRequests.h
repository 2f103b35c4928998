// What the client asks about servers, the account and its settings.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class LoginRequests {
public:
    void UpdateServerState();
    void SendServerMoveInfo();
    void SendRequestAccountSMS();
    void SaveSetting();
    void SendServerMoveList();
    int _iServerIndex = 0; // the server to which a character is to move
};
