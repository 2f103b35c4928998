// Who takes which message of the server. Handlers say so themselves, see handlers/Receives.h.
#pragma once

#include <cstdint>

class CPacket;

struct Receivers {
    using Receiver = void (*)(const CPacket& packet);
    static void Add(uint16_t message, Receiver receiver); // each message has one
    static Receiver Find(uint16_t message);               // none for an unknown message
};
