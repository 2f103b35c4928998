// The base of tests that play the client as a player does: real scenes and packs, real presses, a real server.
#pragma once

#include "EngineTest.h"
#include "TemporaryFolder.h"
#include "boot/ContentPacks.h"
#include "boot/StartOptions.h"
#include "engine/Background.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/PackCache.h"
#include "engine/template/Templates.h"
#include "engine/world/AnimationTable.h"
#include "net/CNetEngineService.h"
#include "server/StandIn.h"
#include "tables/DataHolder.h"
#include "ui/login/LoginBgEffects.h"

class PlayTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Clock::UseManual(Server::Options::Present);
        CNetEngineService::SharesClock = true;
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
        LoginBgEffects::BeginAtOnce();
    }
    void TearDown() override {
        CNetEngineService::SharesClock = false;
        StartOptions::Current() = before;
        // Else the next tests would find the game's content.
        for (const auto& [name, pack] : DataHolder::PackPlaces()) DataHolder::Instance().*pack = nullptr;
        DataHolder::Instance().mapInfoDic.Clear(); // the next client starts anew
        EngineTest::TearDown();
    }

    void Play(const std::string& path) { PlayText(*Files::Read(path), path); }
    // `name` is what failures call the script.
    void PlayText(const std::string& script, const std::string& name) {
        Driver::TakePicture = [](const std::string&) { return true; };
        const Ref<Driver> driver = Driver::Play(script, name);
        for (int i = 0; i < 12'000 && driver && !driver->IsDone(); ++i) Frame();
        Driver::TakePicture = nullptr;
        ASSERT_TRUE(driver && driver->IsDone());
        EXPECT_EQ(driver->Failure(), "");
    }
    // A script that makes an archer, where the player can create a character. It ends with the press that asks the
    // server for him.
    static std::string MakeArcher(const char* name) {
        return fmt::format(R"(
            wait text "캐릭터 생성" 20
            wait 2
            press "궁수"
            wait 2
            play scripts/drive/parts/name-character.drive "{}"
        )",
                           name);
    }
    // A script that begins to hunt by itself, on a map outside of the village, where there is something to hunt.
    static constexpr const char* HuntInTheField = "warp 3\nwait 8\npress Toggle_Auto";
    // Time passes for the client and the world.
    static void Live(double seconds) {
        for (double time = 0; time < seconds; time += FrameLength) Frame();
    }
    // Each frame waits for the server and for other threads, so that results don't depend on how busy the machine is.
    static constexpr double FrameLength = 0.05;
    static void Frame() {
        Http::AwaitAnswers();
        AwaitBackgroundWork();
        App::RunFrame(FrameLength);
    }
    void ExpectNoFailures() const {
        for (const LogEntry& entry : Logged)
            EXPECT_NE(entry.Kind, LogKind::Exception) << entry.Text << "\n" << entry.Trace;
    }

    Server::StandIn server;
    TemporaryFolder folder;
    StartOptions before;
};
