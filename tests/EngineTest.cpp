/*
 * Resets the engine around each test and drives it by hand. SetUp also resets what could carry
 * over, such as the device, the stores and the pack settings, answers web calls with a failure and
 * gathers log entries in Logged; TearDown takes both hooks away again. The helpers for presses and
 * drags send input and then run frames, so that the engine can react before they return.
 */
#include "EngineTest.h"

#include "engine/Background.h"
#include "engine/Files.h"
#include "engine/PackCache.h"
#include "engine/SceneObject.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

EngineTest::EngineTest() = default;
EngineTest::~EngineTest() = default;

void EngineTest::SetUp() {
    App::Reset();
    Audio::SetPaused(false);
    Device() = {};
    // A fixed seed gives each test the same random numbers on every run.
    Random::SetSeed(1);
    Preferences().Detach();
    SecureStore().Detach();
    PackCache::SetFolder(Files::CacheFolder() + "/packs");
    PackCache::LocalFolder.clear();
    PackCache::Enciphered.clear();
    PackCache::bundleBase64Key = PackCache::bundleBase64Iv = "";
    // Nothing leaves the machine; tests that need answers give their own.
    Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "No network in tests"}; };
    logToken = Log::Entries.Add([this](const LogEntry& entry) { Logged.Add(entry); });
}

void EngineTest::TearDown() {
    App::Reset();
    Log::DeliverPending(); // else the next test would get what other threads have logged
    Http::StandIn = nullptr;
    // The callback holds this test object, so it must be gone before the object is.
    Log::Entries.Remove(logToken);
}

bool EngineTest::HasLogged(std::string_view text) const {
    for (const LogEntry& entry : Logged)
        if (entry.Text.find(text) != std::string::npos) return true;
    return false;
}

void EngineTest::Pass(double seconds, double frame) {
    // Rounded to whole frames: one second at 0.05 runs 20 of them, and less than half a frame runs
    // none.
    for (long left = std::lround(seconds / frame); left > 0; --left) {
        AwaitBackgroundWork();
        App::RunFrame(frame);
    }
}

Vector2 EngineTest::MiddleOf(const SceneObject& object) {
    const auto corners = object.Rectangle()->WorldCorners();
    // Corners 0 and 2 lie opposite each other, so their mean is the middle even if the area is
    // turned.
    return ((corners[0] + corners[2]) / 2).XY();
}

bool EngineTest::Tap(const Ref<SceneObject>& object) {
    if (!Pointer::Reaches(*object)) return false;
    const Vector2 point = MiddleOf(*object);
    while (DoublePress::IsSecond(point)) Clock::Advance(0.1); // he looks first
    Input::Tap(point);
    App::RunFrames(3);
    return true;
}
bool EngineTest::TapTwice(const Ref<SceneObject>& object, const std::function<void()>& between) {
    // Taken before the first press, which may move or close the object. The second press lands on
    // the same point regardless.
    const Vector2 point = MiddleOf(*object);
    if (!Tap(object)) return false;
    if (between) between();
    Pass(0.1);
    Input::Tap(point);
    App::RunFrames(3);
    return true;
}

void EngineTest::Drag(Vector2 from, Vector2 to, int frames) {
    Input::Press(from);
    App::RunFrames(1);
    // Starts at 1, since the press has had its own frame at the starting point. With four frames
    // the moves reach 1/4, 1/2, 3/4 and the full way, so the release happens exactly at the end.
    for (int i = 1; i <= frames; ++i) {
        Input::Move(Vector2::Lerp(from, to, static_cast<float>(i) / static_cast<float>(frames)));
        App::RunFrames(1);
    }
    Input::Release();
    App::RunFrames(1);
}
