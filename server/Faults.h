// Faults that the server can be told to make, so that the client's answer to them can be tried. A fault works from the
// moment it is set until it is set back.
#pragma once

#include "engine/Standard.h"

namespace Server {

struct Faults {
    // --- Answers of the web service; 0 is success
    int Version = 0;          // 1 too old, 2 maintenance, 6 in review
    int Newer = 0;            // 1 offers a newer client, which the player may do without
    int Review = 0;           // 1 behaves as while an app store checks the client: accounts can be deleted
    int Sign = 0;             // 2 maintenance, 3 and 4 blocked address, 10 the device must be certified
    int Sms = 0, Certify = 0; // Sms: sending the code that proves a phone; Certify: checking that code; 1 fails
    int Upload = 0;           // uploading a clan's own picture; 1 fails
    // --- Answers of the game server
    // 1 success, -1 no answer; 5 refused token, 100 account in use, 101 suspended, 102 maintenance, 103 blocked address
    int Login = 1;
    int Token = 1;     // 1 success; 0 cut off, 3 suspended, 4 maintenance, 5 full, 6 old version, 7 old data
    int Choice = 0;    // choosing a server: 1 maintenance, 5 full, 10 takes no new characters, 100 fails
    int Queue = 0;     // how many others wait in the queue before the player
    int Creatable = 0; // whether characters can be made: 1 asks for a phone number first
    int Create = 0;    // making a character: 1 name taken, 2 name refused, 102 no place left
    // --- The connection; bytes and messages are counted from the moment the fault is set
    int CutBytes = -1;        // closes after so many bytes, even in the middle of a message
    int CutMessages = -1;     // closes after so many messages
    int CutInside = 0;        // closes in the middle of the message with this id
    int CutOn = 0;            // closes when the request with this id comes
    int GarbageMessages = -1; // sends nonsense after so many messages
    int DelayMs = 0;          // milliseconds to wait before each message and each answer of the web service

    // The fault with this name on the command line, such as "cut-bytes" for CutBytes. Null when there is none.
    int* Find(std::string_view name);
    static std::vector<std::string_view> Names();
};

} // namespace Server
