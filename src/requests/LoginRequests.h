// What the client asks about servers, the account and its settings.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class LoginRequests {
public:
    // --- Servers, and the characters on them
    void UpdateServerState();
    void SendLoginReadyQueueCancel();
    bool SendSelectServer(int server); // asks for its characters
    void SendSelectChar(uint32_t unique);
    void SendCharacterCreateCheck(); // whether a character may be made
    // Makes a character, has one deleted or keeps it after all: a CharacterAction.
    void SendCharCreate(int type, uint32_t unique, int job, int gender, int partisan, const std::string& name);
    void SendServerMoveInfo(); // to which servers a character can move
    void SendServerMoveList(); // whether one can move at all, for the older shop
    int _iServerIndex = 0;     // the server to which a character is to move

    // --- Into a map, and out of the game
    void SendMapLoadReady(); // the map is loaded; the server may fill it
    void SendTimeStampRequest();
    uint32_t clockAskedAt = 0; // the device's clock at the last question for the server's; 0 without one
    void SendLogout(int Type); // a ReturnTo
    void SendDuplicateKill();  // ends the account's other connection

    // --- The account, its settings, and what developers try
    void SendRequestAccountSMS();
    void SaveSetting();
    void SendUI_Open(int uicon); // asks whether the window may open
    void SendTestChangeCharctor(int groupJob, int job, int grade, int sex);
};
