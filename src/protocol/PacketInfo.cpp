#include "protocol/PacketInfo.h"

#include "protocol/Castles.h"

PacketInfo::PacketInfo() {
    for (uint16_t id = 0; id < MostMessages; ++id)
        if (const MessageInfo* message = MessageOfId(id)) PacketSize[id] = message->Size;
    PacketSize[SP_WorldCastleInfo::ProtocolId] = 0; // no server may send this message
}
