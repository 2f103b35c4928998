// One message of the server, unscrambled. It stays where it is until the call that was given it returns: what is needed
// longer must be copied.
#pragma once

#include "protocol/PacketRecord.h"

#include <span>

class CPacket {
public:
    CPacket(const uint8_t* buffer, int size) : buffer(buffer), size(size) {}

    uint16_t pop_protocol_id() const { return Header().m_Header.wID[0]; }
    // The message as its record. A record that is longer than the message throws.
    template <typename Record>
    const Record& getBody() const {
        static_assert(std::is_base_of_v<SIOCPPacket, Record>);
        if (sizeof(Record) > static_cast<size_t>(size)) ThrowTooShort(sizeof(Record));
        return *reinterpret_cast<const Record*>(buffer);
    }
    // At most four behind its header, for the log.
    std::span<const int> FirstNumbers() const {
        size_t count = (static_cast<size_t>(size) - sizeof(SIOCPPacket)) / sizeof(int);
        return {reinterpret_cast<const int*>(buffer + sizeof(SIOCPPacket)), std::min<size_t>(count, 4)};
    }

private:
    const SIOCPPacket& Header() const { return *reinterpret_cast<const SIOCPPacket*>(buffer); }
    [[noreturn]] void ThrowTooShort(size_t wanted) const {
        throw std::length_error(fmt::format("Message {} has {} bytes and not {}", pop_protocol_id(), size, wanted));
    }

    const uint8_t* buffer;
    int size;
};
