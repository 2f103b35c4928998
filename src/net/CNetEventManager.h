// What the connection's thread hands to the main thread: messages and changes of the connection, each in their order.
#pragma once

#include "net/CPacket.h"
#include "protocol/enums/Network.h"

#include <condition_variable>
#include <deque>
#include <mutex>

class CNetEventManager {
public:
    CNetEventManager();

    // --- Called by the connection's thread
    void enqueue_network_event(NETWORK_EVENT event_type, int connection);
    // Takes whole messages from the front of a buffer, and copies them when it ends.
    class Delivery {
    public:
        Delivery(CNetEventManager& to, const uint8_t* buffer);
        ~Delivery();
        // The next one. False while too much waits for a busy main thread: try again later.
        bool enqueue_network_message(int size);

    private:
        CNetEventManager& to;
        std::lock_guard<std::mutex> hold;
        const uint8_t* buffer;
        size_t taken = 0;
    };

    // --- Called by the main thread
    // What has become of this connection, the newest; older ones have nothing more to say. A loss waits for the
    // messages before it: the last one may tell the reason.
    std::optional<NETWORK_EVENT> dequeue_network_event(int connection);
    // The oldest message; it stays valid until the next call.
    std::optional<CPacket> dequeue_network_message();
    // Holds up the main thread until the try to connect has come to something.
    void AwaitConnection(int connection);
    // The same until there is another message; false when none comes any more, since the connection has ended.
    bool AwaitMessage(int connection);

private:
    struct Event {
        NETWORK_EVENT Kind;
        int Connection; // its number
    };
    // Messages one behind the other. Memory that was never used costs nothing.
    struct Messages {
        static constexpr size_t Room = 8 << 20;
        std::unique_ptr<uint8_t[]> Bytes;
        size_t Filled = 0;
        std::vector<int> Sizes;
    };

    bool HasEvent(int connection, std::optional<NETWORK_EVENT> kind) const;

    std::mutex cs_event;
    std::condition_variable news;
    std::deque<Event> network_events;
    // One is filled while the other is read, and they change places when it has been read to its end.
    Messages incoming, outgoing;
    size_t readUpTo = 0, readMessages = 0;
};
