// The front end of the connection: every message reaches its handler, none does harm, and failures are told.
#include "TemporaryFolder.h"
#include "boot/LogHandler.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "net/CPacket.h"
#include "net/ConnectedTest.h"
#include "net/HostileContents.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"
#include "protocol/PackedValues.h"
#include "protocol/PacketInfo.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_Define.h"
#include "tools/DebugToScreen.h"

#include <random>

namespace {
// A message as it comes from the connection.
class Message {
public:
    // Rounds the size up to whole 8-byte words, for example 13 bytes to two words, so the records
    // laid over it are aligned and random numbers can be filled in word by word. All bytes start
    // as zero.
    explicit Message(uint16_t id, int size) : bytes((static_cast<size_t>(size) + 7) / 8), size(size) {
        As<SIOCPPacket>().m_Header.wID[0] = id;
    }
    template <typename T>
    T& As() {
        return reinterpret_cast<T&>(bytes[0]);
    }
    std::span<uint64_t> Contents() { return bytes; }
    CPacket Packet() const { return {reinterpret_cast<const uint8_t*>(bytes.data()), size}; }

private:
    std::vector<uint64_t> bytes;
    int size;
};
} // namespace

class ReceiveTest : public ConnectedTest {
protected:
    // Hands over a message that is zero but for its id and looks for the complaint that nothing
    // handles it. An id without a size in the table still gets a whole header. The text has to
    // match the logged one to the letter, or every id would seem known.
    bool IsKnown(int id) {
        Logged.Clear();
        Message message(static_cast<uint16_t>(id), std::max<int>(PacketInfo().GetSize(id), sizeof(SIOCPPacket)));
        net->on_recv(message.Packet());
        return !HasLogged("Unkown MSG ERROR : " + std::to_string(id));
    }
};

TEST_F(ReceiveTest, HasACaseForEveryMessageOfTheServer) {
    // Messages of the server that nothing in the client waits for.
    const std::set<int> unheard = {PROTOCOL::SM_FINDUSER, PROTOCOL::SM_PARTYDUNGEON_UPDATE, PROTOCOL::SM_PARTYREWARD,
                                   PROTOCOL::SM_TILE_APPEAR};
    for (const MessageInfo& one : AllMessages()) {
        const bool hasRecord = one.Size > 0, isSent = one.IsOfServer() && hasRecord && PacketInfo().GetSize(one.Id) > 0;
        if (!isSent) continue;
        EXPECT_EQ(IsKnown(one.Id), !unheard.contains(one.Id)) << one.Name;
    }
    for (int id : {0, 17, 1999, 2000, 65535}) EXPECT_FALSE(IsKnown(id)) << id;
}

TEST_F(ReceiveTest, TellsNoSecretInTheLog) {
    SP_JWT token;
    token.szJWT = "secret";
    token.notdata = 77;
    Arrives(token);
    EXPECT_TRUE(HasLogged("SM_JWT : "));
    EXPECT_FALSE(HasLogged("secret"));
    SP_NPCMove move;
    move.dwFieldUnique = 5;
    move._position = PackedValues::CombineXY(3, 65535);
    Arrives(move);
    EXPECT_TRUE(HasLogged("SM_NPCMOVE : 5 / 0 / 3, 65535"));
}

TEST_F(ReceiveTest, SetsWhatTheAnswersOfTheServerChangeByThemselves) {
    SP_MUNPA_RAID_DUNGEON_TIME time;
    time._ui32DungeonTime = 600;
    Arrives(time);
    EXPECT_EQ(Game().dungeonEndTimeStamp, Game().GetTImestampNowRealTime() + 600);
    Arrives(SP_MapLoad());
    EXPECT_EQ(net->currentOrder, ProcessOrder::mapLoad);
    Arrives(SP_MyAppear());
    EXPECT_EQ(net->currentOrder, ProcessOrder::regen);
}

// Whatever the server sends, the client goes on and at most writes into its log.
TEST_F(ReceiveTest, LivesThroughAnyContents) {
    constexpr int Rounds = 200;
    std::mt19937_64 random(1);
    std::vector<Message> messages;
    const PacketInfo sizes;
    for (int id = 0; id < 2000; id++)
        if (int size = sizes.GetSize(static_cast<uint16_t>(id))) messages.emplace_back(id, size);
    // With 200 rounds this asks for more than 500 kinds of message, so a table that is nearly
    // empty can't let the test pass.
    ASSERT_GT(messages.size() * Rounds, 100'000u);
    Log::Entries.Clear(); // nobody reads what the handlers tell
    Log::SetConsole(false);
    for (size_t round = 0; round < Rounds; round++) {
        // The masks take turns: of the 200 rounds, each of the four gets 50.
        const uint64_t mask = HostileContents::Masks[round % std::size(HostileContents::Masks)];
        for (Message& message : messages) {
            // The random numbers cover the header too. It is put back, so the message keeps its id
            // and still reaches its own handler.
            SIOCPPacket header = message.As<SIOCPPacket>();
            for (uint64_t& part : message.Contents()) part = random() & mask;
            message.As<SIOCPPacket>() = header;
            net->on_recv(message.Packet());
        }
        App::RunFrame(0.1);
        // The recorder keeps what the handlers send, which would pile up over the rounds.
        Sent().Clear();
    }
    Log::SetConsole(true);
}

TEST(BytesOfTextsTest, BeginWithTheirLength) {
    EXPECT_EQ(NetworkMain::GetBytes_Bind(""), std::string(4, 0));
    // The length counts UTF-16 units in four bytes, low byte first: 2 here. Then come 'a' as 61 00
    // and '가', U+AC00, as 00 AC, eight bytes in all. The explicit 8 is needed because the literal
    // contains zero bytes.
    EXPECT_EQ(NetworkMain::GetBytes_Bind("a가"), std::string("\2\0\0\0a\0\0\xAC", 8));
}

class ErrorLogTest : public ConnectedTest {};

TEST_F(ErrorLogTest, TellsTheServerOfFailures) {
    Log::Error("only an error");
    Log::Assert("broken assumption");
    // Sent() wants exactly one record, so this also shows that the plain error above sent nothing.
    EXPECT_EQ(Sent<CP_ErrorLog>().strType, "Assert");
    Log::Write(LogKind::Exception, "broken step " + std::string(150, 'x'), "in Step");
    auto failure = Sent<CP_ErrorLog>();
    // The text has 12 + 150 = 162 bytes, of which 99 arrive.
    EXPECT_EQ(failure.strCondition.Text().size(), 99u);
    EXPECT_EQ(failure.strStackTrace, "in Step");
    net->ServerLog("Item Unique duplicates", "Item Unique - 5", LogKind::Error);
    EXPECT_EQ(Sent<CP_ErrorLog>().strType, "Error");
}

TEST_F(ErrorLogTest, TellsNeitherWhatIsHarmlessNorTheSameAgain) {
    // The blanks and the line end must not count as part of the entry, and a message is harmless
    // as soon as it contains the entry.
    TextDataHolder::GetTextData_AllowedErrorList().ReadTextData("harmless  \n");
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("SameErrorLog_OneTime", "");
    Log::Assert("a harmless one");
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasLogged("에러로그 보내지 않음a harmless one"));
    for (int i = 0; i < 2; i++) Log::Assert("the same");
    // Fails unless the two equal messages left exactly one record, so the second one sent nothing.
    ExpectSent<CP_ErrorLog>();
    // A failure that couldn't be reported is reported when it comes again.
    network->IsLost = true;
    Log::Assert("unheard");
    network->IsLost = false;
    Log::Assert("unheard");
    EXPECT_EQ(Sent<CP_ErrorLog>().strCondition, "unheard");
}

TEST(LogHandler, WritesOneRunBehindTheOther) {
    TemporaryFolder folder;
    setenv("XDG_DATA_HOME", folder.Path().c_str(), 1);
    for (const char* text : {"first", "second"}) {
        App::Reset();
        SceneObject::Create("Log")->AddComponent<LogHandler>();
        Log::Info(text);
    }
    // Ends the second run before its log is read.
    App::Reset();
    std::string log = Files::Read(LogHandler::Path()).value_or("");
    unsetenv("XDG_DATA_HOME");
    size_t first = log.find("Game started"), second = log.find("Game started", first + 1);
    EXPECT_LT(log.find("Log \n first"), second);
    // If the second start were missing, the position would be npos and the check above could pass.
    // A search from there finds nothing, so this check fails then.
    EXPECT_NE(log.find("Log \n second", second), std::string::npos);
}

TEST_F(ErrorLogTest, ShowsDevelopersTheNewestLines) {
    auto panel = SceneObject::Create("Debug")->AddComponent<DebugToScreen>();
    panel->Text_Log = SceneObject::Create("Text_Log")->AddComponent<Text>();
    App::RunFrame(0.1); // what starts with the first frame writes its lines now
    // Far more lines than the panel keeps. The last check counts 100 line breaks, of which the
    // stack trace of the exception takes one.
    for (int i = 0; i < 1000; i++) Log::Info("line {}", i);
    Log::Write(LogKind::Exception, "broken", "in Step");
    App::RunFrame(0.1);
    std::string shown = panel->Text_Log->GetText();
    EXPECT_TRUE(shown.ends_with("\n [Log] : line 999\n [Exception] : broken\nin Step"));
    EXPECT_EQ(std::count(shown.begin(), shown.end(), '\n'), 100);
}
