#include "net/CNetEventManager.h"

// Records lie at multiples of 8, behind 8 bytes that hold their length.
static constexpr size_t Step = 8;

uint8_t* CNetEventManager::Messages::Take(int size) {
    size_t whole = Step + (static_cast<size_t>(size) + Step - 1) / Step * Step;
    if (Filled + whole > Room) return nullptr;
    uint8_t* place = Bytes.get() + Filled;
    std::memcpy(place, &size, sizeof size);
    Filled += whole;
    return place + Step;
}

CNetEventManager::CNetEventManager() {
    incoming.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
    outgoing.Bytes = std::make_unique_for_overwrite<uint8_t[]>(Messages::Room);
}

void CNetEventManager::enqueue_network_event(NETWORK_EVENT event_type, int connection) {
    std::lock_guard hold(cs_event);
    network_events.push_back({event_type, connection});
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
    readUpTo += Step + (static_cast<size_t>(size) + Step - 1) / Step * Step;
    return CPacket(place + Step, size);
}
