// Requests about servers, characters, the account and its settings.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class LoginRequests {
public:
    // --- Servers and characters
    void UpdateServerState();
    void SendLoginReadyQueueCancel();
    bool SendSelectServer(int server); // asks for the characters on that server
    void SendSelectChar(uint32_t unique);
    void SendCharacterCreateCheck(); // asks whether the player may make a character
    // Makes a character. partisan: a PCPartisan_2914K
    void SendCharCreate(int job, int gender, int partisan, const std::string& name);
    void DeleteCharacter(uint32_t unique);
    void RestoreCharacter(uint32_t unique); // brings a deleted one back
    void DeleteAccount();
    void SendServerMoveInfo(); // asks to which servers a character can move
    void SendServerMoveList(); // for the older shop: asks whether a character can move at all
    int _iServerIndex = 0;     // the server to which the character is to move

    // --- Loading a map, and leaving the game
    void SendMapLoadReady();     // tells the server that the map is loaded, so that it sends what is there
    void SendTimeStampRequest(); // asks for the server's time
    uint32_t clockAskedAt = 0;   // the device's clock when the server's time was asked for; 0: no answer is awaited
    void SendLogout(int Type);   // a ReturnTo
    void SendDuplicateKill();    // ends a connection of the same account from another device

    // --- The account, its settings, and tests of developers
    void SendRequestAccountSMS(); // asks whether the player has proven his phone
    void SaveSetting();           // sends all settings to the server, which keeps them
    void SendUI_Open(int uicon);  // asks whether the window may be opened
    void SendTestChangeCharctor(int groupJob, int job, int grade, int sex); // shows the player as another class
};
