/*
 * Hands data from the connection's thread to the main thread through a queue of events and two
 * message buffers. The first thread fills `incoming` under cs_event, while the main thread reads
 * `outgoing` without the lock and swaps the two once it has read everything. Additions signal
 * `news`, which wakes a waiting main thread.
 */
#include "net/CNetEventManager.h"

CNetEventManager::CNetEventManager() {
    incoming.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
    outgoing.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
}

void CNetEventManager::enqueue_network_event(NETWORK_EVENT event_type, int connection) {
    std::lock_guard hold(cs_event);
    network_events.push_back({event_type, connection});
    news.notify_one();
}

CNetEventManager::Delivery::Delivery(CNetEventManager& to, const uint8_t* buffer)
    : to(to), hold(to.cs_event), buffer(buffer) {}
// The lock is a member and is released only after this body, so nobody sees the sizes before their
// bytes are in place.
CNetEventManager::Delivery::~Delivery() {
    std::memcpy(to.incoming.Bytes.get() + to.incoming.Filled, buffer, taken);
    to.incoming.Filled += taken;
    to.news.notify_one();
}

bool CNetEventManager::Delivery::enqueue_network_message(int size) {
    // Filled grows only in the destructor, so `taken` counts too: with 8,388,000 filled and 500
    // taken, 108 bytes still fit and 109 don't.
    if (to.incoming.Filled + taken + static_cast<size_t>(size) > Messages::Room) return false;
    to.incoming.Sizes.push_back(size);
    taken += static_cast<size_t>(size);
    return true;
}

std::optional<NETWORK_EVENT> CNetEventManager::dequeue_network_event(int connection) {
    std::lock_guard hold(cs_event);
    while (!network_events.empty() && network_events.front().Connection != connection) network_events.pop_front();
    if (network_events.empty()) return std::nullopt;
    const bool hasMessage = !incoming.Sizes.empty() || readMessages < outgoing.Sizes.size();
    // The loss stays queued, so a later call can still tell it.
    if (hasMessage && network_events.front().Kind == NETWORK_EVENT::disconnected) return std::nullopt;
    const NETWORK_EVENT event = network_events.front().Kind;
    network_events.pop_front();
    return event;
}

// The caller must hold cs_event.
bool CNetEventManager::HasEvent(int connection, std::optional<NETWORK_EVENT> kind) const {
    return std::any_of(network_events.begin(), network_events.end(), [&](const Event& event) {
        return event.Connection == connection && (!kind || event.Kind == *kind);
    });
}

void CNetEventManager::AwaitConnection(int connection) {
    std::unique_lock hold(cs_event);
    news.wait(hold, [&] { return HasEvent(connection, std::nullopt); });
}

bool CNetEventManager::AwaitMessage(int connection) {
    std::unique_lock hold(cs_event);
    // Unread messages in `outgoing` don't end the wait, so empty it with dequeue_network_message
    // first.
    news.wait(hold, [&] { return !incoming.Sizes.empty() || HasEvent(connection, NETWORK_EVENT::disconnected); });
    return !incoming.Sizes.empty();
}

std::optional<CPacket> CNetEventManager::dequeue_network_message() {
    if (readMessages == outgoing.Sizes.size()) {
        std::lock_guard hold(cs_event);
        // Reset before the swap, since afterwards `outgoing` holds the new messages.
        outgoing.Filled = readUpTo = readMessages = 0;
        outgoing.Sizes.clear();
        std::swap(incoming, outgoing);
        if (outgoing.Sizes.empty()) return std::nullopt;
    }
    const int size = outgoing.Sizes[readMessages++];
    const CPacket packet(outgoing.Bytes.get() + readUpTo, size);
    readUpTo += static_cast<size_t>(size);
    return packet;
}
