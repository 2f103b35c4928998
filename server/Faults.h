// What the server is told to do wrong, so that the client's answer to it can be tried. Everything holds for what
// happens from then on, and until it is set back.
#pragma once

#include "engine/Standard.h"

namespace Server {

struct Faults {
    // --- Answers of the web service; 0 goes well
    int Version = 0;          // 1 too old, 2 maintenance, 6 in review
    int Newer = 0;            // 1 tells of a newer client, which isn't needed
    int Review = 0;           // 1 shows what a store looks at before it sells the client: accounts can be deleted
    int Sign = 0;             // 2 maintenance, 3 and 4 blocked address, 10 the device must be certified
    int Sms = 0, Certify = 0; // of the code that proves a phone: to send it, and to check it; 1 fails
    int Upload = 0;           // of a clan's own picture; 1 fails
    // --- Answers of the game server
    int Login = 1;     // 1 goes well, -1 never comes; 5 refused token, 100 in use, 101 suspended, 102 maintenance,
                       // 103 blocked address
    int Token = 1;     // 1 goes well; 0 cut off, 3 suspended, 4 maintenance, 5 full, 6 old version, 7 old data
    int Choice = 0;    // of a server: 1 maintenance, 5 full, 10 takes no new characters, 100 fails
    int Queue = 0;     // so many wait before the player
    int Creatable = 0; // of characters: 1 asks for a phone number first
    int Create = 0;    // 1 name taken, 2 name refused, 102 no place left
    // --- The connection, counted from when it was set
    int CutBytes = -1;        // closes after so many bytes, wherever that is
    int CutMessages = -1;     // closes after so many messages
    int CutInside = 0;        // closes in the middle of this message
    int CutOn = 0;            // closes when this request comes
    int GarbageMessages = -1; // after so many messages nonsense follows
    int DelayMs = 0;          // before each message and each answer of the web service

    // By their names on the command line: "cut-bytes" and the like. Null for an unknown one.
    int* Find(std::string_view name);
    static std::vector<std::string_view> Names();
};

} // namespace Server
