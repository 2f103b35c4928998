// The length in bytes of each message, by its protocol id. The client uses it to cut the server's stream into messages.
#pragma once

#include "protocol/Messages.h"

#include <array>

class PacketInfo {
public:
    PacketInfo();
    // 0 for an id without a record.
    int GetSize(uint16_t header_Num) const { return header_Num < PacketSize.size() ? PacketSize[header_Num] : 0; }

private:
    std::array<int, MostMessages> PacketSize{};
};
