// The base of tests that play the client as a player does: real scenes and packs, real presses, a real server.
#pragma once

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
#include "tables/DataHolder.h"
#include "ui/login/LoginBgEffects.h"

#include <thread>

class PlayTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Driver::Patience = 20; // a busy machine answers late, measured by the client's clock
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
        Driver::Patience = 1;
        StartOptions::Current() = before;
        PackCache::LocalFolder.clear();
        // Else the next tests would find the game's content.
        for (const auto& [name, pack] : DataHolder::PackPlaces()) DataHolder::Instance().*pack = nullptr;
        EngineTest::TearDown();
    }

    void Play(const std::string& path) { PlayText(*Files::Read(path), path); }
    void PlayText(const std::string& script, const std::string& path) {
        Driver::TakePicture = [](const std::string&) { return true; };
        const Ref<Driver> driver = Driver::Play(script, path);
        for (int i = 0; i < 60'000 && driver && !driver->IsDone(); ++i) Frame(10); // what is read beside needs its time
        Driver::TakePicture = nullptr;
        ASSERT_TRUE(driver && driver->IsDone());
        EXPECT_EQ(driver->Failure(), "");
    }
    // In the village there is little to hunt.
    static constexpr const char* ToTheField = "warp 3\nwait 8\npress Toggle_Auto";
    // Time passes for the client and the world, as fast as it can.
    void Live(double seconds) {
        constexpr int FrameMs = 50;
        for (double time = 0; time < seconds; time += FrameMs / 1000.0) Frame(FrameMs);
    }
    // The server has then answered what came, however busy the machine is; what is on its way gets a moment.
    void Frame(int milliseconds) {
        server.Pass(milliseconds);
        std::this_thread::sleep_for(std::chrono::microseconds(300));
        App::RunFrame(milliseconds / 1000.0);
    }
    void ExpectNoFailures() const {
        for (const LogEntry& entry : Logged)
            EXPECT_NE(entry.Kind, LogKind::Exception) << entry.Text << "\n" << entry.Trace;
    }

    Server::StandIn server;
    TemporaryFolder folder;
    StartOptions before;
};
