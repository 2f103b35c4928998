// What the client asks about servers, the account and its settings.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class LoginRequests {
public:
    void SendLoginReadyQueueCancel();
    void SendLogout(int Type); // 0 to the characters, 1 out of the game, 2 to the servers
    void SendDuplicateKill();  // ends the account's other connection
    // Type 0 makes a character, 1 has one deleted, 2 keeps it after all.
    void SendCharCreate(int type, uint32_t unique, int job, int gender, int partisan, const std::string& name);
    void SendCharacterCreateCheck(); // whether a character may be made
    void SendUI_Open(int uicon);     // asks whether the window may open
    void SendTestChangeCharctor(int groupJob, int job, int grade, int sex);
    void UpdateServerState();
    void SendServerMoveInfo();
    void SendRequestAccountSMS();
    void SaveSetting();
    void SendServerMoveList();
    int _iServerIndex = 0; // the server to which a character is to move
};
