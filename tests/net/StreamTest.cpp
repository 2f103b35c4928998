// How the bytes of a stream become messages, without a socket.
#include "net/CMessageResolver.h"
#include "net/CNetEventManager.h"
#include "net/Crypt.h"
#include "net/SendRing.h"
#include "protocol/AllRecords.h"
#include "protocol/PacketInfo.h"

#include <gtest/gtest.h>

#include <random>

namespace {
const PacketInfo packetInfo;

// Members are built in the order they are declared, so crypt and events must stay above the
// resolver, which takes them in its constructor. Read() puts bytes behind those the last call left
// over, the resolver turns them into messages in events, and TakeAll() empties that queue into one
// text for the tests to compare.
struct Peer { // one end of a connection
    Crypt crypt;
    CNetEventManager events;
    CMessageResolver resolver{packetInfo, crypt, events};
    std::vector<uint8_t> buffer = std::vector<uint8_t>(40960);
    CMessageResolver::Outcome last;

    Peer() { crypt.setCryptKey(true, {0x12345677, 0x0BADCAFE, 0x5EED}); }

    template <typename Record>
    std::string Scrambled(const Record& record) const {
        std::string bytes(reinterpret_cast<const char*>(&record), sizeof record);
        crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
        return bytes;
    }
    // What one read of the socket does.
    void Read(std::string_view bytes) {
        // Bytes of an unfinished message stay at the start of the buffer, last.Left of them, and
        // the new ones must follow directly. std::copy checks no bounds, so the caller keeps both
        // together within the 40960 bytes.
        std::copy(bytes.begin(), bytes.end(), buffer.begin() + last.Left);
        last = resolver.on_receive(buffer.data(), static_cast<int>(bytes.size()), last.Left);
    }
    std::string TakeAll() {
        std::string told;
        while (std::optional<CPacket> packet = events.dequeue_network_message()) {
            switch (packet->pop_protocol_id()) {
            case PROTOCOL::SM_PING: told += fmt::format("ping {} ", packet->getBody<SP_Ping>()._Tick); break;
            case PROTOCOL::SM_CONNECTED: told += "connected "; break;
            case PROTOCOL::SM_CHANNELINFO:
                told += packet->getBody<SP_ChannelInfo>().ChannelInfo.ServerName.Text() + " ";
                break;
            default: told += "? ";
            }
        }
        return told;
    }
};
} // namespace

TEST(Crypt, ScramblesWholeGroupsAndUndoesIt) {
    Crypt crypt;
    EXPECT_FALSE(crypt.setCryptKey(true, {1, 2}));
    // Two equal groups of four and a rest of three. The equal results below show that the running
    // key starts anew for each group; the rest stays as it is.
    std::array<uint8_t, 11> plain{1, 2, 3, 4, 1, 2, 3, 4, 9, 8, 7}, bytes = plain;
    crypt.encrypt(bytes.data(), bytes.size());
    EXPECT_EQ(bytes, plain); // without a valid key nothing is scrambled

    // The expected bytes are worked out by hand. The running key starts at 0x0150. Its second byte is combined with the
    // next byte of the text (xor), then the key becomes (key + combined byte) * 3 + 0x0207.
    crypt.setCryptKey(true, {3, 0x0207, 0x0150});
    crypt.encrypt(bytes.data(), bytes.size());
    // 1 xor 0x01 gives 0x00 and the key becomes 0x05F7; 2 xor 0x05 gives 0x07, key 0x1401; 3 xor
    // 0x14 gives 0x17, key 0x3E4F; 4 xor 0x3E gives 0x3A.
    std::array<uint8_t, 11> scrambled{0x00, 0x07, 0x17, 0x3A, 0x00, 0x07, 0x17, 0x3A, 9, 8, 7};
    EXPECT_EQ(bytes, scrambled);
    crypt.decrypt(bytes.data(), bytes.size());
    EXPECT_EQ(bytes, plain);
}

TEST(MessageResolver, FindsMessagesHoweverTheStreamIsCut) {
    Peer sender;
    SP_Ping ping;
    ping._Tick = 7;
    SP_ChannelInfo channel;
    channel.ChannelInfo.ServerName = "백두산";
    std::string stream =
        sender.Scrambled(ping) + sender.Scrambled(SP_Connected()) + sender.Scrambled(channel) + sender.Scrambled(ping);
    std::string expected = "ping 7 connected 백두산 ping 7 ";
    // Both ends count, too: at 0 the first read is empty, at stream.size() the second. The cuts
    // between them fall inside messages as well as exactly between two.
    for (size_t first = 0; first <= stream.size(); first++) {
        Peer receiver;
        receiver.Read(stream.substr(0, first));
        receiver.Read(stream.substr(first));
        EXPECT_EQ(receiver.TakeAll(), expected) << "cut at " << first;
        EXPECT_EQ(receiver.last.Left, 0);
    }
    Peer receiver;
    for (char byte : stream) receiver.Read({&byte, 1});
    EXPECT_EQ(receiver.TakeAll(), expected);
}

TEST(MessageResolver, StopsAtWhatItDoesNotKnow) {
    for (int id : {0, 309, 1999, 2000, 65535}) {
        Peer receiver;
        SP_Ping unknown;
        unknown.m_Header.wID[0] = static_cast<uint16_t>(id);
        receiver.Read(receiver.Scrambled(SP_Connected()) + receiver.Scrambled(unknown) +
                      receiver.Scrambled(SP_Connected()));
        EXPECT_EQ(receiver.last.UnknownId, std::optional(id));
        // The message before the unknown one is still handed over. The one behind it is not:
        // without a length for the id, nobody can tell where the next message begins.
        EXPECT_EQ(receiver.TakeAll(), "connected ");
    }
}

TEST(MessageResolver, LivesThroughNonsense) {
    std::mt19937 random(7);
    for (int run = 0; run < 300; run++) {
        Peer receiver;
        while (!receiver.last.UnknownId) {
            const size_t room = receiver.buffer.size() - static_cast<size_t>(receiver.last.Left);
            std::string noise(std::min<size_t>(random() % 3000 + 1, room), 0);
            for (char& byte : noise) byte = static_cast<char>(random());
            // Half of the runs begin with the id of a known message, so that noise also makes up whole messages.
            if (run % 2 == 0 && receiver.last.Left == 0) noise.replace(0, 4, receiver.Scrambled(SP_Ping()), 0, 4);
            receiver.Read(noise);
        }
        // No expectation is needed: the test fails if reading the made-up messages throws or
        // crashes.
        receiver.TakeAll();
    }
}

TEST(MessageResolver, WaitsForABusyMainThread) {
    Peer receiver;
    std::string notes = receiver.Scrambled(SP_Note_List());
    int taken = 0;
    // The read that is held up is counted in taken as well, since the step runs before the
    // condition is checked again; hence taken - 1 messages in the queue.
    for (; !receiver.last.IsHeldUp; taken++) receiver.Read(notes);
    EXPECT_EQ(receiver.last.Left, static_cast<int>(notes.size()));
    int read = 0;
    while (receiver.events.dequeue_network_message()) read++;
    EXPECT_EQ(read, taken - 1);
    // No new bytes arrive, but the call makes the resolver try the message it kept once more, now
    // that the queue has room.
    receiver.Read("");
    EXPECT_EQ(receiver.last.Left, 0);
    EXPECT_TRUE(receiver.events.dequeue_network_message());
}

TEST(CPacket, RefusesARecordLongerThanItself) {
    SP_Ping ping;
    CPacket packet(reinterpret_cast<const uint8_t*>(&ping), sizeof ping);
    EXPECT_THROW(packet.getBody<SP_Login>(), std::length_error);
}

TEST(SendRing, TakesExactlyWhatFits) {
    SendRing ring;
    std::vector<uint8_t> bytes(SendRing::Capacity / 2);
    for (size_t i = 0; i < bytes.size(); i++) bytes[i] = static_cast<uint8_t>(i * 31 >> 3);
    EXPECT_TRUE(ring.Put(bytes.data(), 100));
    ring.Remove(100); // from now on the end of the ring lies inside the second block that is put in
    EXPECT_TRUE(ring.Put(bytes.data(), bytes.size()));
    EXPECT_TRUE(ring.Put(bytes.data(), bytes.size() - 1));
    // One byte of room is left. A block of two is refused as a whole, and the single byte still
    // fits afterwards.
    EXPECT_FALSE(ring.Put(bytes.data(), 2));
    EXPECT_TRUE(ring.Put(bytes.data(), 1));
    EXPECT_FALSE(ring.Put(bytes.data(), 1));

    std::vector<uint8_t> read, written = bytes;
    written.insert(written.end(), bytes.begin(), bytes.end() - 1);
    written.push_back(bytes[0]);
    while (!ring.IsEmpty()) {
        // A span is one unbroken piece of memory, so what lies on both sides of the ring's end
        // takes more than one turn.
        std::span<const uint8_t> piece = ring.Front(40960);
        read.insert(read.end(), piece.begin(), piece.end());
        ring.Remove(piece.size());
    }
    EXPECT_EQ(read, written);
}
