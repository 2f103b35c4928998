// The base of tests that send or receive: a game with its own character and player control, but without scenes. Nothing
// is really sent; Sent() has the requests.
#pragma once

#include "GameTest.h"
#include "net/CPacket.h"
#include "net/RecordingNetwork.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

class ConnectedTest : public GameTest {
protected:
    ConnectedTest();
    ~ConnectedTest() override;
    void SetUp() override;

    List<std::string>& Sent() { return network->Sent; } // the bytes of all since it was cleared
    // The one record that was sent since the last call; fails when there is none, or another one.
    template <typename Record>
    Record Sent() {
        List<std::string> sent = std::exchange(network->Sent, {});
        EXPECT_EQ(sent.Count(), 1);
        if (sent.Count() != 1 || sent[0].size() != sizeof(Record)) return {};
        const auto& record = reinterpret_cast<const Record&>(sent[0][0]);
        EXPECT_EQ(record.m_Header.wID[0], Record::ProtocolId);
        return record;
    }
    // That such a record was sent since the last call, and nothing else.
    template <typename Record>
    void ExpectSent() {
        Sent<Record>();
    }
    // One of several records that were sent. All of them stay in Sent().
    template <typename Record>
    const Record& SentAt(int place) {
        const auto& record = reinterpret_cast<const Record&>(network->Sent[place][0]);
        EXPECT_EQ(record.m_Header.wID[0], Record::ProtocolId);
        return record;
    }
    // All records that were sent since the last call, in their order. Another kind of record among them is a failure.
    template <typename Record>
    List<Record> AllSent() {
        List<Record> records;
        for (const std::string& bytes : std::exchange(network->Sent, {})) {
            const auto& record = reinterpret_cast<const Record&>(bytes[0]);
            if (bytes.size() == sizeof(Record) && record.m_Header.wID[0] == Record::ProtocolId)
                records.Add(record);
            else
                ADD_FAILURE() << "another record was sent";
        }
        return records;
    }
    // The same where there may be others, which are forgotten.
    template <typename Record>
    List<Record> SentAmongOthers() {
        const List<Record> records = network->SentOf<Record>();
        network->Sent.Clear();
        return records;
    }
    // A message of the server, as it comes from the connection.
    template <typename Record>
    static void Arrives(const Record& packet) {
        Game().networkMain->on_recv({reinterpret_cast<const uint8_t*>(&packet), sizeof packet});
    }

    std::set<UILock> Locks() const { return Requests::Reasons(); }

    Ref<PC> me;
    Ref<NetworkMain> net;
    Ref<RecordingNetwork> network;
};
