// Sends a request and locks the input until its answer, whose handler releases the reason again.
//
//     CP_SKILL_SET packet;
//     packet._iPreset = 1;
//     Requests::Send(packet, UILock::RegistQuickSlot);
#pragma once

#include "engine/Engine.h"
#include "game/enums/Interface.h"

struct SIOCPPacket;

class Requests {
public:
    // False when it isn't sent: one of that reason is still without an answer, or there is no connection.
    template <typename Record>
    static bool Send(const Record& packet, UILock reason) {
        return Send(packet, sizeof(Record), reason);
    }

private:
    static bool Send(const SIOCPPacket& packet, size_t size, UILock reason);
};
