// The running client: its frame loop, scenes and end. Tests step frames by hand.
#pragma once

#include "engine/Handlers.h"

// One frame runs: input, fixed steps, Started, Step, due routines and delayed calls, animation, LateStep, layout,
// drawing, end-of-frame routines, destruction.
class App {
public:
    // `seconds` have passed since the last one. With a manual clock (Clock::UseManual) they pass now.
    static void RunFrame(double seconds);
    // Runs that many frames of that length, so that time passes in tests.
    static void RunFrames(int count, double seconds = 1.0 / 60);

    // Called at their place in each frame. Parts of the engine use them to take part in it.
    static Handlers<> OnInput, OnAnimation, OnDraw;

    // Ends the client after the current frame. The code after the call still runs.
    static void Quit();
    static bool IsQuitting();
    // Ends the client in the same way, then starts the program again with the same options.
    static void Restart();
    static bool IsRestarting();
    // Call this when the player closes the window. The client ends at once unless AsksToClose returns true, which means
    // that the player is being asked first and that Quit is called later.
    static void CloseWindow();
    static inline std::function<bool()> AsksToClose;
    static void SetFocus(bool focused);
    static bool HasFocus(); // whether the window is in front, and not that of another program
    static void SetPaused(bool paused);

    // Destroys everything, so that the process can end tidily. IsRestarting keeps its value.
    static void End();
    // Leaves a client without objects, as if freshly started, with a manual clock. For tests.
    static void Reset();
};

// A scene that is being loaded. A routine can wait for it.
class SceneLoad {
public:
    bool IsDone() const { return done; }

private:
    friend class Scenes;
    bool done = false;
};

// Each scene is built by a function that Register stores under a name. Loading a scene destroys the objects of the last
// one, except those that are kept across scenes.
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
