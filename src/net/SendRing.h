// The bytes of a connection that wait to be sent. They are kept in a ring buffer of fixed size.
#pragma once

#include "engine/Standard.h"

class SendRing {
public:
    static constexpr size_t Capacity = 1 << 20;

    // Adds these bytes at the end. False when there isn't room for all of them, and then none is added.
    bool Put(const uint8_t* bytes, size_t count);
    // The oldest bytes that lie side by side in memory, at most this many.
    std::span<const uint8_t> Front(size_t most) const;
    void Remove(size_t count);
    bool IsEmpty() const { return size == 0; }

private:
    std::unique_ptr<uint8_t[]> bytes = std::make_unique_for_overwrite<uint8_t[]>(Capacity);
    size_t head = 0, size = 0;
};
