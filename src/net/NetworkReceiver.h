// The component that is told of changes of the connection and of the server's messages.
#pragma once

#include "engine/Component.h"

class CPacket;

class NetworkReceiver : public Component {
public:
    virtual void on_connected() = 0;
    virtual void on_disconnected() = 0;
    // Called with every message except answers to pings.
    virtual void on_recv(const CPacket& packet) = 0;
    // Called when a ping has come back, with the time it took.
    virtual void on_ping(int milliseconds) = 0;
};
