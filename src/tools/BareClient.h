// A client that only sends and receives packets, without a game behind it. It never waits for ever.
#pragma once

#include "net/Crypt.h"
#include "protocol/PacketRecord.h"

#include <chrono>

class BareClient {
public:
    static constexpr std::chrono::seconds Patience{20};

    // The port of a server on this machine; throws an exception if no server answers there.
    explicit BareClient(int port);
    ~BareClient();
    BareClient(const BareClient&) = delete;

    template <typename Record>
    void Send(Record request) {
        Send(request, sizeof request);
    }
    void Send(SIOCPPacket& request, size_t size);
    void SendBytes(std::string_view bytes); // sends the bytes unchanged, even if they are no valid request

    // Waits for the next answer of this type and skips all others before it. Empty if the connection ends or nothing
    // comes in time.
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
    // The next answer of any type, which stays valid until another one is received; null if none comes.
    const std::string* Next();
    // All answers of this type that have come since the beginning. It doesn't wait.
    template <typename Record>
    List<Record> All() {
        while (Receive({})) {
        }
        List<Record> found;
        for (const std::string& answer : answers)
            if (IdOf(answer) == Record::ProtocolId) found.Add(As<Record>(answer));
        return found;
    }
    bool SeesEnd(); // waits until the server closes the connection; false if it doesn't
    size_t ReceivedBytes() const { return receivedBytes; }

    static uint16_t IdOf(const std::string& answer) {
        return reinterpret_cast<const SIOCPPacket*>(answer.data())->m_Header.wID[0];
    }
    uint32_t Sequence = 0; // the number of the next request; the server only accepts rising numbers

protected:
    // Waits for an answer of this type that is still on its way, and drops it. All that comes before it stays for
    // Await.
    bool ReceiveUntil(uint16_t id);
    template <typename Record>
    static Record As(const std::string& answer) {
        Record record;
        std::memcpy(static_cast<void*>(&record), answer.data(), sizeof record);
        return record;
    }

private:
    bool Receive(std::chrono::milliseconds patience); // receives one more answer

    Crypt crypt;
    int connection = -1;
    std::string waiting; // received bytes that are still encrypted
    size_t receivedBytes = 0;
    std::vector<std::string> answers;
    size_t lookedAt = 0; // how many of the answers Next has already returned
};
