// Whatever a server sends to somebody in the middle of play does no harm.
#include "boot/PlayTest.h"
#include "game/GameMain.h"
#include "net/CPacket.h"
#include "protocol/AllRecords.h"
#include "protocol/EnumNames.h"
#include "protocol/Messages.h"
#include "protocol/PacketInfo.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"

#include <random>

class HostileServerTest : public PlayTest {
protected:
    // A message with that content but for its header. Small numbers reach further into the handlers than large ones.
    void Send(uint16_t id, int size) {
        const uint64_t mask = std::array{~0ull, 0ull, 0x0000001F'0000001Full, 0x00000001'00000003ull}[random() % 4];
        std::vector<uint64_t> bytes((static_cast<size_t>(size) + 7) / 8);
        for (uint64_t& part : bytes) part = random() & mask;
        auto& header = reinterpret_cast<SIOCPPacket&>(bytes[0]);
        header = {};
        header.m_Header.wID[0] = id;
        Game().networkMain->on_recv({reinterpret_cast<const uint8_t*>(bytes.data()), size});
        count++;
    }
    bool IsInTheField() const {
        return GameMain::Instance && Game().networkMain && Scenes::Active() == "Map_Scene_Game";
    }

    std::mt19937_64 random{1};
    int count = 0;
};

TEST_F(HostileServerTest, DoesNoHarmInTheField) {
    // These lead out of the field by right, or make another character of the player.
    const std::set<int> last = {
        PROTOCOL::SM_CHANNELINFO,     PROTOCOL::SM_RETURN_CHARSELECT, PROTOCOL::SM_DUPLICATE_KILL,
        PROTOCOL::SM_CONNECTED,       PROTOCOL::SM_CHARTOKEN,         PROTOCOL::SM_MAPLOAD,
        PROTOCOL::SM_MYCHARACTERINFO, PROTOCOL::SM_MYAPPEAR,          PROTOCOL::SM_CHANGENAME};
    Scenes::Load("Harvolen_Update");
    App::RunFrame(0);
    Play("scripts/drive/login.drive");
    std::map<std::string, int> failures;
    Logged.Clear();
    const PacketInfo sizes;
    const EnumMembers windows = MembersOf(enum_UICon());
    for (size_t round = 0; round <= windows.size(); ++round) {
        ASSERT_TRUE(IsInTheField()) << round;
        const bool isLast = round == windows.size();
        if (!isLast) UIManager::instance->UIOpen(static_cast<enum_UICon>(windows[round].Value));
        App::RunFrame(0.1);
        for (const MessageInfo& one : AllMessages()) {
            const int size = sizes.GetSize(one.Id);
            if (one.Name[0] != 'S' || size == 0 || last.contains(one.Id) != isLast) continue;
            for (int times = isLast ? 100 : 1; times > 0; --times) Send(one.Id, size);
        }
        for (int frames = isLast ? 50 : 1; frames > 0; --frames) App::RunFrame(0.1); // what it led to
        for (const LogEntry& entry : Logged)
            if (entry.Kind == LogKind::Exception && !entry.Text.starts_with("Bad packet")) failures[entry.Text]++;
        Logged.Clear();
    }
    for (const auto& [text, times] : failures) ADD_FAILURE() << times << " times: " << text;
    EXPECT_GE(count, 100'000);
}
