#include "net/CNetEventManager.h"

// Records lie at multiples of 8, behind 8 bytes that hold their length.
static constexpr size_t Step = 8;

static size_t RoomFor(int size) {
    return Step + (static_cast<size_t>(size) + Step - 1) / Step * Step;
}

CNetEventManager::CNetEventManager() {
    incoming.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
    outgoing.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
}

void CNetEventManager::enqueue_network_event(NETWORK_EVENT event_type, int connection) {
    std::lock_guard hold(cs_event);
    network_events.push_back({event_type, connection});
}

bool CNetEventManager::enqueue_network_message(const uint8_t* message, int size) {
    std::lock_guard hold(cs_event);
    if (incoming.Filled + RoomFor(size) > Messages::Room) return false;
    uint8_t* place = incoming.Bytes.get() + incoming.Filled;
    std::memcpy(place, &size, sizeof size);
    std::memcpy(place + Step, message, static_cast<size_t>(size));
    incoming.Filled += RoomFor(size);
    return true;
}

std::optional<CNetEventManager::Event> CNetEventManager::dequeue_network_event() {
    std::lock_guard hold(cs_event);
    if (network_events.empty()) return std::nullopt;
    Event event = network_events.front();
    network_events.pop_front();
    return event;
}

std::optional<CPacket> CNetEventManager::dequeue_network_message() {
    if (readUpTo == outgoing.Filled) {
        std::lock_guard hold(cs_event);
        outgoing.Filled = readUpTo = 0;
        std::swap(incoming, outgoing);
        if (outgoing.Filled == 0) return std::nullopt;
    }
    const uint8_t* place = outgoing.Bytes.get() + readUpTo;
    int size;
    std::memcpy(&size, place, sizeof size);
    readUpTo += RoomFor(size);
    return CPacket(place + Step, size);
}
