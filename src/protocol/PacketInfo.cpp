#include "protocol/PacketInfo.h"

#include "protocol/Castles.h"

PacketInfo::PacketInfo() {
    // If a request and a message of the server share an id, the latter comes later in the list, and its size counts.
    for (const MessageInfo& message : AllMessages())
        if (message.Size > 0) PacketSize[message.Id] = message.Size;
    PacketSize[SP_WorldCastleInfo::ProtocolId] = 0; // no server may send this message
}
