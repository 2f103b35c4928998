// Cuts the server's stream of bytes into messages. The protocol id of a message tells how long it is.
#pragma once

#include "engine/Standard.h"

class CNetEventManager;
class Crypt;
class PacketInfo;

class CMessageResolver {
public:
    CMessageResolver(const PacketInfo& packetInfo, const Crypt& mCrypt, CNetEventManager& events)
        : packetInfo(packetInfo), mCrypt(mCrypt), events(events) {}

    struct Outcome {
        int Left = 0;                 // how many bytes now wait at the front of the buffer
        bool IsHeldUp = false;        // a whole message is among them, because too many wait for the main thread
        std::optional<int> UnknownId; // the protocol id of an unknown message; what follows it can't be read
    };
    // The buffer holds receiveSize bytes from last time, followed by `transffered` new ones. Whole messages go to the
    // main thread, and the rest moves to the front of the buffer.
    Outcome on_receive(uint8_t* buffer, int transffered, int receiveSize) const;

private:
    const PacketInfo& packetInfo;
    const Crypt& mCrypt;
    CNetEventManager& events;
};
