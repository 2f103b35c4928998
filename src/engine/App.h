// The running client: its frame loop, scenes and end. Tests step frames by hand.
#pragma once

#include "engine/Handlers.h"

class SceneObject;

// One frame runs: input, fixed steps, Started, Step, due routines and delayed calls, animation, LateStep, layout,
// drawing, end-of-frame routines, destruction.
class App {
public:
    static void RunFrame(double seconds);
    static void RunFrames(int count, double seconds = 1.0 / 60); // so many, each that long: lets time pass in tests

    // The parts of the engine that take their place in each frame.
    static Handlers<> OnInput, OnAnimation, OnLayout, OnDraw;

    // Ends the client after the current frame; code behind the call still runs.
    static void Quit();
    static bool IsQuitting();
    // The same, and then the program starts anew with the same options.
    static void Restart();
    static bool IsRestarting();
    // The player closes the window. It ends at once unless somebody asks first: that one returns true, and quits later.
    static void CloseWindow();
    static inline std::function<bool()> AsksToClose;
    static Handlers<> Quitting;
    static void SetFocus(bool focused);
    static void SetPaused(bool paused);

    // Destroys everything, so that the process can end tidily. IsRestarting still holds.
    static void End();
    // A client without objects, as freshly started; clocks run by hand. For tests.
    static void Reset();
};

// Scenes are made by functions known by name. Loading one destroys the objects of the last, but for those that are kept
// across scenes.
class SceneLoad {
public:
    bool IsDone() const { return done; }

private:
    friend class Scenes;
    bool done = false;
};

class Scenes {
public:
    static void Register(std::string name, std::function<void()> build);
    static std::shared_ptr<SceneLoad> Load(const std::string& name);
    static const std::string& Active();

private:
    friend class App;
    static void Proceed();
    static void Reset();
};
