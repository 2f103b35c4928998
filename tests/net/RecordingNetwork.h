// A connection for tests: it keeps what the client sends, and sends nothing.
#pragma once

#include "engine/Containers.h"
#include "net/CNetworkManager.h"

class RecordingNetwork : public CNetworkManager {
public:
    List<std::string> Sent; // the bytes of each record, as they would go over the connection
    bool IsLost = false;
    bool send(const SIOCPPacket& msg, size_t length) override {
        if (msg.IsSpoilt() || IsLost) return false;
        Sends.Fire(msg.m_Header.wID[0]);
        Sent.Add(std::string(reinterpret_cast<const char*>(&msg), length));
        return true;
    }
    // The records of this kind, whatever else was sent.
    template <typename Record>
    List<Record> SentOf() const {
        List<Record> records;
        for (const std::string& bytes : Sent) {
            const auto& record = reinterpret_cast<const Record&>(bytes[0]);
            if (bytes.size() == sizeof(Record) && record.m_Header.wID[0] == Record::ProtocolId) records.Add(record);
        }
        return records;
    }
};
