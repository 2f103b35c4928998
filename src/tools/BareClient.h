// A client made of packet records alone: no game behind it. Every wait ends after a while.
#pragma once

#include "net/Crypt.h"
#include "protocol/PacketRecord.h"

#include <chrono>

class BareClient {
public:
    static constexpr std::chrono::seconds Patience{20};

    explicit BareClient(int port); // of this machine; throws when no server answers there
    ~BareClient();
    BareClient(const BareClient&) = delete;

    template <typename Record>
    void Send(Record request) {
        Send(request, sizeof request);
    }
    void Send(SIOCPPacket& request, size_t size);
    void SendBytes(std::string_view bytes); // as they are, also what is no request

    // The next answer of this kind that wasn't looked at yet; what comes before it is passed over. None when the
    // connection ends or nothing comes.
    template <typename Record>
    std::optional<Record> Await() {
        const auto end = std::chrono::steady_clock::now() + Patience;
        while (std::chrono::steady_clock::now() < end) {
            const std::string* answer = Next();
            if (!answer) return {};
            if (IdOf(*answer) == Record::ProtocolId) return As<Record>(*answer);
        }
        return {};
    }
    // Whatever comes next.
    const std::string* Next();
    // All answers of a kind since the beginning, looked at or not, without waiting.
    template <typename Record>
    List<Record> All() {
        while (Receive({})) {
        }
        List<Record> found;
        for (const std::string& answer : answers)
            if (IdOf(answer) == Record::ProtocolId) found.Add(As<Record>(answer));
        return found;
    }
    bool SeesEnd(); // the server closes the connection
    size_t ReceivedBytes() const { return receivedBytes; }

    static uint16_t IdOf(const std::string& answer) {
        return reinterpret_cast<const SIOCPPacket*>(answer.data())->m_Header.wID[0];
    }
    uint32_t Sequence = 0; // of the next request; the server wants each to be higher than the one before

protected:
    template <typename Record>
    static Record As(const std::string& answer) {
        Record record;
        std::memcpy(static_cast<void*>(&record), answer.data(), sizeof record);
        return record;
    }

private:
    bool Receive(std::chrono::milliseconds patience); // one more answer

    Crypt crypt;
    int connection = -1;
    std::string waiting; // received, and still scrambled
    size_t receivedBytes = 0;
    std::vector<std::string> answers;
    size_t lookedAt = 0; // so many of them
};
