// A game server in the test's own hands: it takes one connection at a time and does nothing by itself. Every wait ends
// after a few seconds.
#pragma once

#include "net/Crypt.h"
#include "protocol/Login.h"
#include "protocol/PacketRecord.h"

#include <chrono>

// Runs frames of so many seconds each until the condition is true. Returns false when it never becomes true.
bool Comes(const std::function<bool()>& condition, double frame = 0.001);

// While such an object exists, connections send no pings and wait for a silent server without end, unless the test sets
// other times.
struct PatientConnections {
    PatientConnections();
    ~PatientConnections();

private:
    std::chrono::milliseconds usualPings, usualSilence;
};

class LoopbackServer {
public:
    // Listens on a free port. One connection may wait to be accepted; further tries get no answer.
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
    // The next message of the client; nothing when none comes or when it isn't of this type. Pings may come at any
    // time, so they are passed over unless a ping is wanted.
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
    // Whether the connection is closed on both sides. Reads and drops what is still left in it.
    bool SeesEnd();

private:
    bool ReceiveScrambled(uint8_t* bytes, size_t count);

    Crypt crypt;
    int listener = -1, connection = -1;
    int port = 0;
};
