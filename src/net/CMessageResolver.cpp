#include "net/CMessageResolver.h"

#include "engine/Clock.h"
#include "net/CNetEventManager.h"
#include "net/Crypt.h"
#include "protocol/PacketInfo.h"

static constexpr int HEADERSIZE = sizeof(SIOCPPacket);

int CMessageResolver::on_receive(uint8_t* buffer, int transffered, int receiveSize) {
    int total = receiveSize + transffered, curPos = 0;
    isHeldUp = false;
    while (total - curPos >= HEADERSIZE) {
        uint8_t start[4];
        mCrypt.decrypt(buffer + curPos, start, sizeof start);
        int id = start[0] | start[1] << 8;
        int size = packetInfo.GetSize(static_cast<uint16_t>(id));
        if (size == 0) {
            unknownId = id;
            return -1;
        }
        if (total - curPos < size) break;
        isHeldUp = !events.enqueue_network_message(size, [&](uint8_t* place) {
            mCrypt.decrypt(buffer + curPos, place, static_cast<size_t>(size));
            auto& header = *reinterpret_cast<SIOCPPacket*>(place);
            header.m_dwSeq = static_cast<uint32_t>(transffered);
            header.m_dwExtra = static_cast<uint32_t>(Clock::Tick());
        });
        if (isHeldUp) break;
        curPos += size;
    }
    std::memmove(buffer, buffer + curPos, static_cast<size_t>(total - curPos));
    return total - curPos;
}
