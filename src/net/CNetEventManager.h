// What the connection's thread hands to the main thread: messages and changes of the connection, each in their order.
#pragma once

#include "game/enums/Network.h"
#include "net/CPacket.h"

#include <deque>
#include <mutex>

class CNetEventManager {
public:
    struct Event {
        NETWORK_EVENT Kind;
        int Connection; // its number; an older connection than the newest has nothing more to say
    };

    CNetEventManager();

    // --- Called by the connection's thread
    void enqueue_network_event(NETWORK_EVENT event_type, int connection);
    // False while too much waits for a busy main thread: try again later.
    bool enqueue_network_message(const uint8_t* message, int size);

    // --- Called by the main thread
    std::optional<Event> dequeue_network_event();
    // The oldest message; it stays valid until the next call.
    std::optional<CPacket> dequeue_network_message();

private:
    // Messages one behind the other, each after its length. Memory that was never used costs nothing.
    struct Messages {
        static constexpr size_t Room = 8 << 20;
        std::unique_ptr<uint8_t[]> Bytes;
        size_t Filled = 0;
    };

    std::mutex cs_event;
    std::deque<Event> network_events;
    // One is filled while the other is read, and they change places when it has been read to its end.
    Messages incoming, outgoing;
    size_t readUpTo = 0;
};
