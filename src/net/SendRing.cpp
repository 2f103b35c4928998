/*
 * Queues bytes in a ring: Put appends behind the newest, Front shows the oldest and Remove drops
 * them.
 */
#include "net/SendRing.h"

bool SendRing::Put(const uint8_t* from, size_t count) {
    if (size + count > Capacity) return false;
    size_t tail = (head + size) % Capacity;
    // With tail 6 below Capacity, 10 bytes are split into 6 at the end and 4 at the start.
    size_t untilEnd = std::min(count, Capacity - tail);
    std::memcpy(bytes.get() + tail, from, untilEnd);
    std::memcpy(bytes.get(), from + untilEnd, count - untilEnd);
    size += count;
    return true;
}

std::span<const uint8_t> SendRing::Front(size_t most) const {
    return {bytes.get() + head, std::min({size, Capacity - head, most})};
}

void SendRing::Remove(size_t count) {
    head = (head + count) % Capacity;
    size -= count;
}
