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
    bool SendSelectServer(int server); // asks for its characters
    void SendSelectChar(uint32_t unique);
    void SendMapLoadReady(); // the map is loaded; the server may fill it
    void SendTimeStampRequest();
    uint32_t clockAskedAt = 0; // the device's clock at the last question for the server's; 0 without one
    int _iServerIndex = 0;     // the server to which a character is to move
};
