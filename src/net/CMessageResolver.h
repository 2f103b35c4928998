// Cuts the stream of the server into messages. Only the protocol id tells where one ends.
#pragma once

#include "engine/Standard.h"

class CNetEventManager;
class Crypt;
class PacketInfo;

class CMessageResolver {
public:
    CMessageResolver(const PacketInfo& packetInfo, const Crypt& mCrypt, CNetEventManager& events)
        : packetInfo(packetInfo), mCrypt(mCrypt), events(events) {}

    // The buffer holds receiveSize bytes that waited and behind them as many new ones as transffered says. Whole
    // messages go to the main thread; the rest moves to the front, and its length is returned. -1 when the stream makes
    // no sense.
    int on_receive(uint8_t* buffer, int transffered, int receiveSize);
    // Whether a whole message had to stay because the main thread is far behind.
    bool IsHeldUp() const { return isHeldUp; }
    // The id that made no sense.
    int UnknownId() const { return unknownId; }

private:
    const PacketInfo& packetInfo;
    const Crypt& mCrypt;
    CNetEventManager& events;
    bool isHeldUp = false;
    int unknownId = 0;
};
