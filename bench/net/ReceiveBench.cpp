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
const PacketInfo packetInfo;
constexpr size_t ReadSize = 40960;

template <typename Record>
void Add(std::string& stream, const Crypt& crypt, int times) {
    for (int i = 0; i < times; i++) {
        Record record;
        std::string bytes(reinterpret_cast<const char*>(&record), sizeof record);
        crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
        stream += bytes;
    }
}

// Rounds of 42 messages, as many as fill about one read of the socket.
std::string BusyField(const Crypt& crypt, int& messages) {
    std::string stream;
    for (messages = 0; stream.size() < ReadSize - 4096; messages += 42) {
        Add<SP_Move>(stream, crypt, 16);
        Add<SP_Attack>(stream, crypt, 10);
        Add<SP_UpdateHP_MP_NPC>(stream, crypt, 10);
        Add<SP_BUFF_APPEAR>(stream, crypt, 4);
        Add<SP_Appear>(stream, crypt, 1);
        Add<SP_Chat>(stream, crypt, 1);
    }
    return stream;
}

uint32_t Look(const CPacket& packet) {
    switch (packet.pop_protocol_id()) {
    case PROTOCOL::SM_MOVE: return packet.getBody<SP_Move>().m_dwExtra;
    case PROTOCOL::SM_ATTACK: return packet.getBody<SP_Attack>()._ui32Damage[0];
    case PROTOCOL::SM_UPDATE_HP_MP_NPC: return packet.getBody<SP_UpdateHP_MP_NPC>().m_dwExtra;
    case PROTOCOL::SM_BUFF_APPEAR: return packet.getBody<SP_BUFF_APPEAR>().uRemainTime;
    case PROTOCOL::SM_APPEAR: return packet.getBody<SP_Appear>().m_dwExtra;
    default: return packet.getBody<SP_Chat>().m_dwExtra;
    }
}
} // namespace

static void ReceiveBusyField(benchmark::State& state) {
    Crypt crypt;
    crypt.setCryptKey(true, {0x12345677, 0x0BADCAFE, 0x5EED});
    CNetEventManager events;
    CMessageResolver resolver(packetInfo, crypt, events);
    int messages = 0;
    std::string stream = BusyField(crypt, messages);
    std::vector<uint8_t> buffer(ReadSize);
    auto receive = [&] {
        std::memcpy(buffer.data(), stream.data(), stream.size());
        resolver.on_receive(buffer.data(), static_cast<int>(stream.size()), 0);
        uint32_t sum = 0;
        while (auto packet = events.dequeue_network_message()) sum += Look(*packet);
        benchmark::DoNotOptimize(sum);
    };
    receive();
    int64_t before = CountAllocations();
    for (auto _ : state) receive();
    int64_t allocations = CountAllocations() - before;
    state.SetItemsProcessed(state.iterations() * messages);
    state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(stream.size()));
    state.counters["allocations"] = static_cast<double>(allocations);
}
BENCHMARK(ReceiveBusyField);

static void CopyBusyField(benchmark::State& state) {
    int messages = 0;
    std::string stream = BusyField(Crypt(), messages);
    std::vector<uint8_t> buffer(ReadSize);
    for (auto _ : state) {
        std::memcpy(buffer.data(), stream.data(), stream.size());
        benchmark::DoNotOptimize(buffer.data());
        benchmark::ClobberMemory();
    }
    state.SetItemsProcessed(state.iterations() * messages);
    state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(stream.size()));
}
BENCHMARK(CopyBusyField);
