// Which function receives which message of the server. Handlers register here, see handlers/Receives.h.
#pragma once

#include <cstdint>

class CPacket;

struct Receivers {
    using Receiver = void (*)(const CPacket& packet);
    static void Add(uint16_t message, Receiver receiver); // a message has only one receiver
    static Receiver Find(uint16_t message);               // null for an unknown message
};
