// The base of tests that need a running engine. Each test has a fresh one without a window, and sets its clocks itself.
// Presses only reach what a player could press.
#pragma once

#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Device.h"
#include "engine/Engine.h"
#include "engine/Http.h"
#include "engine/Preferences.h"
#include "engine/Random.h"

#include <gtest/gtest.h>

class EngineTest : public testing::Test {
protected:
    EngineTest();
    ~EngineTest() override;
    void SetUp() override;
    void TearDown() override;
    // Whether an entry of the log holds this text.
    bool HasLogged(std::string_view text) const;
    // Lets time pass in frames of that length. Each frame waits for the work of other threads.
    static void Pass(double seconds, double frame = 0.05);

    static Vector2 MiddleOf(const SceneObject& object); // of its area on the screen
    // Presses what the player sees in its middle; false when something else lies over it.
    static bool Tap(const Ref<SceneObject>& object);
    // A double press; `between` is what happens after the first one, such as the server's answer.
    static bool TapTwice(const Ref<SceneObject>& object, const std::function<void()>& between = {});
    static void Drag(Vector2 from, Vector2 to, int frames = 4);

    List<LogEntry> Logged;

private:
    int logToken = 0;
};
