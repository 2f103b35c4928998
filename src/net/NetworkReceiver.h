// The front end of the connection: the component that answers its changes and takes what the server sends.
#pragma once

#include "engine/Component.h"

class CPacket;

class NetworkReceiver : public Component {
public:
    virtual void on_connected() = 0;
    virtual void on_disconnected() = 0;
    // Every message but the answers to pings.
    virtual void on_recv(const CPacket& packet) = 0;
    // The way to the server and back took so many milliseconds.
    virtual void on_ping(int milliseconds) = 0;
};
