// One message of the server, unscrambled. Its bytes are valid only while the function runs that was given the message,
// so copy what is needed longer.
#pragma once

#include "protocol/PacketRecord.h"

#include <span>

class CPacket {
public:
    CPacket(const uint8_t* buffer, int size) : buffer(buffer), size(size) {}

    uint16_t pop_protocol_id() const { return Header().m_Header.wID[0]; }
    // The message as a record of this type. Throws when the message is shorter than the record.
    template <typename Record>
    const Record& getBody() const {
        static_assert(std::is_base_of_v<SIOCPPacket, Record>);
        if (sizeof(Record) > static_cast<size_t>(size)) ThrowTooShort(sizeof(Record));
        return *reinterpret_cast<const Record*>(buffer);
    }
    // The first numbers behind the header, at most four, for the log.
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
