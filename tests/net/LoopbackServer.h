// A game server in the test's own hands: it takes one connection at a time and does nothing by itself. Every wait ends
// after a few seconds.
#pragma once

#include "net/Crypt.h"
#include "protocol/Login.h"
#include "protocol/PacketRecord.h"

// Lets so much game time pass in each frame until it holds; false when it never does.
bool Comes(const std::function<bool()>& condition, double frame = 0.001);

// While it lives, connections neither ping nor give up a silent server, unless the test says so.
struct PatientConnections {
    PatientConnections();
    ~PatientConnections();
};

class LoopbackServer {
public:
    // Listens on a free port. One connection may wait to be accepted; further tries stay without an answer.
    LoopbackServer();
    ~LoopbackServer();
    int Port() const { return port; }
    void SetKey(const List<int>& key) { crypt.setCryptKey(true, key); }

    bool Accept();
    void Close();
    // No longer listens: tries to connect are refused.
    void StopListening();

    bool SendBytes(std::string_view bytes);
    template <typename Record>
    std::string Scrambled(const Record& record) const {
        std::string bytes(reinterpret_cast<const char*>(&record), sizeof record);
        crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
        return bytes;
    }
    template <typename Record>
    bool Send(const Record& record) {
        return SendBytes(Scrambled(record));
    }
    // The next message of the client, which must be of this kind; none when it isn't or nothing comes. Pings come at
    // any time and are passed over by those who want something else.
    template <typename Record>
    std::optional<Record> Receive() {
        Record record;
        auto* bytes = reinterpret_cast<uint8_t*>(&record);
        if (!ReceiveScrambled(bytes, sizeof(SIOCPPacket))) return std::nullopt;
        if (record.m_Header.wID[0] == PROTOCOL::CM_PING && Record::ProtocolId != PROTOCOL::CM_PING) {
            uint8_t tick[4];
            return ReceiveScrambled(tick, sizeof tick) ? Receive<Record>() : std::nullopt;
        }
        if (record.m_Header.wID[0] != Record::ProtocolId || record.m_Header.wID[1] != sizeof record)
            return std::nullopt;
        bool isWhole = ReceiveScrambled(bytes + sizeof(SIOCPPacket), sizeof record - sizeof(SIOCPPacket));
        return isWhole ? std::optional(record) : std::nullopt;
    }
    // Whether the connection is closed on both sides; reads away what is left.
    bool SeesEnd();

private:
    bool ReceiveScrambled(uint8_t* bytes, size_t count);

    Crypt crypt;
    int listener = -1, connection = -1;
    int port = 0;
};
