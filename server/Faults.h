// Faults that the server can be told to make, so that the client's answer to them can be tried. A fault works from the
// moment it is set until it is set back.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/LoginAnswers.h"

namespace Server {

struct Faults {
    // --- Answers of the web service; 0 is success
    int Version = 0;          // a VersionResult (protocol/enums/WebAnswers.h)
    int Newer = 0;            // 1 offers a newer client, which the player may do without
    int Review = 0;           // 1 behaves as while an app store checks the client: accounts can be deleted
    int Sign = 0;             // an IdentityAnswer, which stands there, too
    int Sms = 0, Certify = 0; // Sms: sending the code that proves a phone; Certify: checking that code; 1 fails
    int Upload = 0;           // uploading a clan's own picture; 1 fails
    // --- Answers of the game server; protocol/enums/LoginAnswers.h has their numbers
    int Login = LoginAnswer::Accepted; // -1: no answer at all
    int Token = TokenAnswer::Accepted;
    int Choice = ServerAnswer::Chosen; // when the player chooses a server
    int Queue = 0;                     // how many others wait in the queue before the player
    int Creatable = 0;                 // whether characters can be made: 1 asks for a phone number first
    int Create = CreationAnswer::Made; // when the player makes, deletes or restores a character
    // --- The connection; bytes and messages are counted from the moment the fault is set
    int CutBytes = -1;        // closes after so many bytes, even in the middle of a message
    int CutMessages = -1;     // closes after so many messages
    int CutInside = 0;        // closes in the middle of the message with this id
    int CutOn = 0;            // closes when the request with this id comes
    int GarbageMessages = -1; // sends nonsense after so many messages
    int DelayMs = 0;          // milliseconds to wait before each message and each answer of the web service

    // The fault with this name on the command line, such as "cut-bytes" for CutBytes. Null when there is none. Each
    // field above is a fault and gets its name by itself.
    int* Find(std::string_view name);
    static std::vector<std::string> Names(); // on the command line
};

} // namespace Server
