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

    // The buffer holds receiveSize bytes from last time, followed by `transffered` new ones. Whole messages go to the
    // main thread. The rest moves to the front of the buffer, and its length is returned; -1 after an unknown message.
    int on_receive(uint8_t* buffer, int transffered, int receiveSize);
    // Whether a whole message had to stay in the buffer because too many wait for the main thread.
    bool IsHeldUp() const { return isHeldUp; }
    // The protocol id for which on_receive returned -1.
    int UnknownId() const { return unknownId; }

private:
    const PacketInfo& packetInfo;
    const Crypt& mCrypt;
    CNetEventManager& events;
    bool isHeldUp = false;
    int unknownId = 0;
};
