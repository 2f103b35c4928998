// Measures how fast the messages of a busy field become records, from the socket's buffer on. Copying the same bytes is
// measured, too, to compare.
#include "Allocations.h"
#include "net/CMessageResolver.h"
#include "net/CNetEventManager.h"
#include "net/Crypt.h"
#include "protocol/AllRecords.h"
#include "protocol/PacketInfo.h"

#include <benchmark/benchmark.h>

namespace {
// Builds one buffer of encrypted records and times two ways through it. ReceiveBusyField copies it
// into a read buffer, has the resolver turn it into messages that wait in the event manager, and
// takes them out again until none is left. CopyBusyField does nothing but the copying. Both count
// messages and bytes through BusyField::Count, so the gap between their rates is what resolving,
// queueing and reading cost.
const PacketInfo packetInfo;
constexpr size_t ReadSize = 40960;

// What the server sends from a busy field: about as much as the socket reads at once.
struct BusyField {
    std::string Bytes;
    int Messages = 0;

    explicit BusyField(const Crypt& crypt) {
        constexpr size_t MostOfRound = 4096;
        // A round is begun only while 4096 bytes still fit, so the last one begins below 36864
        // bytes. The 42 records of a round must stay within MostOfRound, or the copies below would
        // run past buffers of ReadSize.
        while (Bytes.size() + MostOfRound < ReadSize) {
            Add<SP_Move>(crypt, 16);
            Add<SP_Attack>(crypt, 10);
            Add<SP_UpdateHP_MP_NPC>(crypt, 10);
            Add<SP_BUFF_APPEAR>(crypt, 4);
            Add<SP_Appear>(crypt, 1);
            Add<SP_Chat>(crypt, 1);
        }
    }
    void Count(benchmark::State& state) const {
        state.SetItemsProcessed(state.iterations() * Messages);
        state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(Bytes.size()));
    }

private:
    template <typename Record>
    void Add(const Crypt& crypt, int times) {
        for (int i = 0; i < times; i++, Messages++) {
            Record record;
            std::string bytes(reinterpret_cast<const char*>(&record), sizeof record);
            crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
            Bytes += bytes;
        }
    }
};

// Reads something of its record, as a handler would.
uint32_t Look(const CPacket& packet) {
    switch (packet.pop_protocol_id()) {
    case PROTOCOL::SM_MOVE: return packet.getBody<SP_Move>().m_dwExtra;
    case PROTOCOL::SM_ATTACK: return packet.getBody<SP_Attack>()._ui32Damage[0];
    case PROTOCOL::SM_UPDATE_HP_MP_NPC: return packet.getBody<SP_UpdateHP_MP_NPC>().m_dwExtra;
    case PROTOCOL::SM_BUFF_APPEAR: return packet.getBody<SP_BUFF_APPEAR>().uRemainTime;
    case PROTOCOL::SM_APPEAR: return packet.getBody<SP_Appear>().m_dwExtra;
    // Chat is the one kind left of the six that BusyField adds. Another kind added there needs a
    // case here, or it is read as SP_Chat.
    default: return packet.getBody<SP_Chat>().m_dwExtra;
    }
}
} // namespace

static void ReceiveBusyField(benchmark::State& state) {
    Crypt crypt;
    // The key has to be set before the field is built, because BusyField encrypts with this Crypt
    // in its constructor.
    crypt.setCryptKey(true, {0x12345677, 0x0BADCAFE, 0x5EED});
    CNetEventManager events;
    CMessageResolver resolver(packetInfo, crypt, events);
    const BusyField field(crypt);
    std::vector<uint8_t> buffer(ReadSize);
    auto receive = [&] {
        // The resolver gets a writable buffer, so each round begins with a fresh copy and the
        // field's bytes stay encrypted.
        std::memcpy(buffer.data(), field.Bytes.data(), field.Bytes.size());
        resolver.on_receive(buffer.data(), static_cast<int>(field.Bytes.size()), 0);
        uint32_t sum = 0;
        while (auto packet = events.dequeue_network_message()) sum += Look(*packet);
        benchmark::DoNotOptimize(sum);
    };
    // One round runs before the count begins, so memory that is taken once and then kept doesn't
    // show up in it.
    receive();
    int64_t before = CountAllocations();
    for (auto _ : state) receive();
    int64_t allocations = CountAllocations() - before;
    field.Count(state);
    // This is the sum over all iterations, not an average: even one allocation in a thousand
    // rounds shows.
    state.counters["allocations"] = static_cast<double>(allocations);
}
BENCHMARK(ReceiveBusyField);

static void CopyBusyField(benchmark::State& state) {
    // No key is set, since for copying only the number of bytes matters.
    const BusyField field{Crypt()};
    std::vector<uint8_t> buffer(ReadSize);
    for (auto _ : state) {
        std::memcpy(buffer.data(), field.Bytes.data(), field.Bytes.size());
        benchmark::DoNotOptimize(buffer.data());
        benchmark::ClobberMemory();
    }
    field.Count(state);
}
BENCHMARK(CopyBusyField);
