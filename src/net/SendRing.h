// The bytes of a connection that wait to be sent, in a ring of fixed size.
#pragma once

#include "engine/Standard.h"

class SendRing {
public:
    static constexpr size_t Capacity = 1 << 20;

    // Puts all of it behind the rest, or nothing when there is no room.
    bool Put(const uint8_t* bytes, size_t count);
    // The oldest bytes that lie in one piece, at most so many.
    std::span<const uint8_t> Front(size_t most) const;
    void Remove(size_t count);
    bool IsEmpty() const { return size == 0; }

private:
    std::unique_ptr<uint8_t[]> bytes = std::make_unique_for_overwrite<uint8_t[]>(Capacity);
    size_t head = 0, size = 0;
};
