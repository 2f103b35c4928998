#include "net/CMessageResolver.h"

#include "engine/Clock.h"
#include "net/CNetEventManager.h"
#include "net/Crypt.h"
#include "protocol/PacketInfo.h"

static constexpr int HEADERSIZE = sizeof(SIOCPPacket);

CMessageResolver::Outcome CMessageResolver::on_receive(uint8_t* buffer, int transffered, int receiveSize) const {
    // The scrambler works on groups of four bytes, and every message consists of whole groups, so the whole buffer is
    // unscrambled at once. Of the bytes left from last time, whole groups are already unscrambled.
    int total = receiveSize + transffered, curPos = 0;
    uint8_t* scrambled = buffer + receiveSize / 4 * 4;
    mCrypt.decrypt(scrambled, static_cast<size_t>(buffer + total / 4 * 4 - scrambled));

    bool isHeldUp = false;
    const int now = Clock::Tick();
    {
        CNetEventManager::Delivery delivery(events, buffer);
        while (total - curPos >= HEADERSIZE) {
            auto& header = *reinterpret_cast<SIOCPPacket*>(buffer + curPos);
            const int id = header.m_Header.wID[0], size = packetInfo.GetSize(header.m_Header.wID[0]);
            if (size == 0) return {.UnknownId = id};
            if (total - curPos < size) break;
            // What the server writes into these two fields isn't used. They now note how many bytes came, and when.
            header.m_dwSeq = static_cast<uint32_t>(transffered);
            header.m_dwExtra = static_cast<uint32_t>(now);
            isHeldUp = !delivery.enqueue_network_message(size);
            if (isHeldUp) break;
            curPos += size;
        }
    }
    const int left = total - curPos;
    std::memmove(buffer, buffer + curPos, static_cast<size_t>(left));
    return {.Left = left, .IsHeldUp = isHeldUp};
}
