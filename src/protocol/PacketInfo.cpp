#include "protocol/PacketInfo.h"

#include "protocol/Castles.h"

PacketInfo::PacketInfo() {
    // Where a message of the client and one of the server share an id, the server's comes later and holds.
    for (const MessageInfo& message : AllMessages())
        if (message.Size > 0) PacketSize[message.Id] = message.Size;
    PacketSize[SP_WorldCastleInfo::ProtocolId] = 0; // no server may send it
}
