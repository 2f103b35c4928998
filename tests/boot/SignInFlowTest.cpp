// The whole way in, as a player goes it: real scenes and packs, real presses, a real server.
#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "boot/ContentPacks.h"
#include "boot/StartOptions.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/PackCache.h"
#include "engine/template/Templates.h"
#include "engine/world/AnimationTable.h"
#include "server/StandIn.h"

#include <thread>

class SignInFlowTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        std::string tokens;
        for (int i = 1; i <= 8; ++i) tokens += server.TokenFor(fmt::format("test{}", i)) + "\n";
        ASSERT_TRUE(Files::Write(folder.Path() + "/tokens", tokens));
        ASSERT_TRUE(ContentPacks::Write("content", folder.Path() + "/packs"));
        StartOptions& options = StartOptions::Current();
        before = options;
        options.Server = fmt::format("127.0.0.1:{}", server.GamePort());
        options.Tokens = folder.Path() + "/tokens";
        PackCache::LocalFolder = folder.Path() + "/packs";
        Templates::ReadFolder("content/layout");
        AnimationTable::ReadFolder();
    }
    void TearDown() override {
        StartOptions::Current() = before;
        PackCache::LocalFolder.clear();
        EngineTest::TearDown();
    }

    Server::StandIn server;
    TemporaryFolder folder;
    StartOptions before;
};

TEST_F(SignInFlowTest, LeadsFromTheTitleIntoTheWorld) {
    Scenes::Load("Harvolen_Update");
    App::RunFrame(0);
    std::string script = *Files::Read("scripts/drive/login.drive");
    Driver::TakePicture = [](const std::string&) { return true; };
    Ref<Driver> driver = Driver::Play(script, "login.drive");
    for (int i = 0; i < 6000 && driver && !driver->IsDone(); ++i) {
        App::RunFrame(1.0 / 30);
        std::this_thread::sleep_for(std::chrono::milliseconds(1)); // the server needs real time
    }
    Driver::TakePicture = nullptr;
    ASSERT_TRUE(driver && driver->IsDone());
    EXPECT_EQ(driver->Failure(), "");
    EXPECT_NE(Game().MyMapIndex, 0);
    for (const LogEntry& entry : Logged) EXPECT_NE(entry.Kind, LogKind::Exception) << entry.Text << "\n" << entry.Trace;
}
