// Passes messages and changes of the connection from the connection's thread to the main thread, each in the order in
// which they came.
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
    // Passes on whole messages from the front of a buffer. They are copied when this object is destroyed.
    class Delivery {
    public:
        Delivery(CNetEventManager& to, const uint8_t* buffer);
        ~Delivery();
        // Adds the next message of the buffer. False while too many wait for the main thread: try again later.
        bool enqueue_network_message(int size);

    private:
        CNetEventManager& to;
        std::lock_guard<std::mutex> hold;
        const uint8_t* buffer;
        size_t taken = 0;
    };

    // --- Called by the main thread
    // The next change of this connection, which must be the newest one; changes of older ones are dropped. A loss is
    // told only after all messages, since the last one may give the reason.
    std::optional<NETWORK_EVENT> dequeue_network_event(int connection);
    // The oldest message. It stays valid until the next call.
    std::optional<CPacket> dequeue_network_message();
    // Waits until the try to connect has succeeded or failed.
    void AwaitConnection(int connection);
    // Waits for the next message. False when the connection has ended and no message is left.
    bool AwaitMessage(int connection);

private:
    struct Event {
        NETWORK_EVENT Kind;
        int Connection; // the number of the connection
    };
    // Messages, one behind the other. The room is large, but the system gives memory only to the part that gets used.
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
    // The connection's thread fills the first, and the main thread reads the second. They are swapped once all of the
    // second has been read.
    Messages incoming, outgoing;
    size_t readUpTo = 0, readMessages = 0;
};
