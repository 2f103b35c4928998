// Whatever a server sends to somebody in the middle of play does no harm.
#include "boot/PlayTest.h"
#include "game/GameMain.h"
#include "net/CPacket.h"
#include "net/HostileContents.h"
#include "protocol/AllRecords.h"
#include "protocol/EnumNames.h"
#include "protocol/Messages.h"
#include "protocol/PacketInfo.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"

#include <random>

// Floods a client in the middle of play with messages of random content and collects what breaks.
// SendEach picks the server's messages, Send builds each in its declared size and hands it
// straight to on_recv, and PlayOn runs frames and moves logged exceptions into failures. The test
// first sends the ids that should leave the client in the field, once for each window, and those
// that may lead away last. Failures are reported at the end, so one run shows each distinct text
// with its count.
class HostileServerTest : public PlayTest {
protected:
    // A message whose content is drawn by chance.
    void Send(uint16_t id, int size) {
        const uint64_t mask = HostileContents::Masks[random() % std::size(HostileContents::Masks)];
        // Rounded up to whole words: a size of 13 gives (13 + 7) / 8 = 2 words, while on_recv is
        // still told 13.
        std::vector<uint64_t> bytes((static_cast<size_t>(size) + 7) / 8);
        for (uint64_t& part : bytes) part = random() & mask;
        auto& header = reinterpret_cast<SIOCPPacket&>(bytes[0]);
        // Clears the random bits under the header, so that the id set next is the only part of it
        // that isn't zero.
        header = {};
        header.m_Header.wID[0] = id;
        Game().networkMain->on_recv({reinterpret_cast<const uint8_t*>(bytes.data()), size});
        ++sent;
    }
    // Ids of size 0 are passed over, since Send needs at least one word to write the header into.
    void SendEach(const std::function<bool(const MessageInfo&)>& isMeant, int times) {
        for (const MessageInfo& one : AllMessages())
            if (const int size = sizes.GetSize(one.Id); one.IsOfServer() && size != 0 && isMeant(one))
                for (int i = 0; i < times; i++) Send(one.Id, size);
    }
    void PlayOn(int frames) { // and notes what has failed
        for (int i = 0; i < frames; i++) App::RunFrame(0.1);
        // Refusing a message as a bad packet is a proper answer to random content, so it doesn't
        // count.
        for (const LogEntry& entry : Logged)
            if (entry.Kind == LogKind::Exception && !entry.Text.starts_with("Bad packet")) failures[entry.Text]++;
        // Otherwise the next call would count the same entries again.
        Logged.Clear();
    }
    bool IsInTheField() const {
        return GameMain::Instance && Game().networkMain && Scenes::Active() == "Map_Scene_Game";
    }

    const PacketInfo sizes;
    // The fixed seed draws the same numbers in each run, which helps to repeat a failure.
    std::mt19937_64 random{1};
    int sent = 0;                        // how many messages
    std::map<std::string, int> failures; // how often each text of an exception was logged
};

TEST_F(HostileServerTest, DoesNoHarmInTheField) {
    // These messages may lead out of the field, or give the player another character.
    const std::set<int> leadsAway = {
        PROTOCOL::SM_CHANNELINFO,     PROTOCOL::SM_RETURN_CHARSELECT, PROTOCOL::SM_DUPLICATE_KILL,
        PROTOCOL::SM_CONNECTED,       PROTOCOL::SM_CHARTOKEN,         PROTOCOL::SM_MAPLOAD,
        PROTOCOL::SM_MYCHARACTERINFO, PROTOCOL::SM_MYAPPEAR,          PROTOCOL::SM_CHANGENAME};
    Scenes::Load("Harvolen_Update");
    App::RunFrame(0);
    Play("scripts/drive/login.drive");
    Logged.Clear();
    for (const auto& window : MembersOf(enum_UICon())) {
        ASSERT_TRUE(IsInTheField()) << window.Value;
        UIManager::instance->UIOpen(static_cast<enum_UICon>(window.Value));
        App::RunFrame(0.1);
        SendEach([&](const MessageInfo& one) { return !leadsAway.contains(one.Id); }, 1);
        PlayOn(1);
    }
    ASSERT_TRUE(IsInTheField());
    App::RunFrame(0.1);
    SendEach([&](const MessageInfo& one) { return leadsAway.contains(one.Id); }, 100);
    PlayOn(50);
    for (const auto& [text, times] : failures) ADD_FAILURE() << times << " times: " << text;
    EXPECT_GE(sent, 100'000) << "too few to have reached much";
}
