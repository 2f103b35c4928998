#include "engine/App.h"

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/Log.h"
#include "engine/SceneWorld.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Tween.h"

Handlers<> App::OnInput, App::OnAnimation, App::OnDraw;

namespace {
enum class Life {
    Goes,
    Quits, // after this frame
    Ended, // everybody has been told
};
Life life = Life::Goes;
bool restarting = false; // once it has ended, the program is started again
bool isInFront = true;
double fixedTime = 0; // seconds of game time for which no fixed step has run yet

struct SceneState {
    std::map<std::string, std::function<void()>> Builders;
    std::string Active, Next;
    std::vector<std::shared_ptr<SceneLoad>> Loads;
};
SceneState& TheScenes() {
    static SceneState state;
    return state;
}
} // namespace

void App::RunFrame(double seconds) {
    Clock::BeginFrame(seconds); // with a manual clock (see Clock::UseManual), time passes here and not during the frame
    std::optional<FrameTimes::Frame> measured(std::in_place);
    Log::DeliverPending();
    OnInput.Fire();
    Input::BeginFrame();
    Canvas::FitAll();
    {
        const FramePart part("what is pressed");
        Pointer::Process();
    }
    // After a long frame at most five fixed steps are run. The rest of its time is dropped.
    fixedTime = std::min(fixedTime + Clock::FrameTime(), 5.0 * Clock::FixedStep);
    Clock::InFixedStep(true);
    constexpr double Inexact = 1e-9; // sums of frame times can miss a whole step by less than this
    while (fixedTime >= Clock::FixedStep - Inexact) {
        fixedTime -= Clock::FixedStep;
        SceneWorld::RunFixedSteps();
        Routines::RunFixedPass();
    }
    Clock::InFixedStep(false);
    SceneWorld::RunStarted();
    SceneWorld::RunSteps();
    Routines::RunFramePass();
    SceneWorld::RunDelayed();
    {
        const FramePart part("movements");
        Tween::AdvanceAll();
        OnAnimation.Fire();
    }
    SceneWorld::RunLateSteps();
    {
        const FramePart part("placing");
        LayoutPass::Run();
    }
    OnDraw.Fire();
    Routines::RunEndOfFramePass();
    {
        const FramePart part("destroying");
        SceneWorld::DestroyQueued();
    }
    Scenes::Proceed();
    measured.reset(); // the client's shutdown below doesn't count as a part of the frame
    if (life == Life::Quits) {
        life = Life::Ended;
        SceneWorld::TellQuitting();
    }
}

void App::RunFrames(int count, double seconds) {
    for (int i = 0; i < count; ++i) RunFrame(seconds);
}

void App::Quit() {
    if (life == Life::Goes) life = Life::Quits;
}
bool App::IsQuitting() {
    return life != Life::Goes;
}
void App::Restart() {
    restarting = true;
    Quit();
}
bool App::IsRestarting() {
    return restarting;
}
void App::CloseWindow() {
    bool isAsked = false;
    if (AsksToClose) Guarded("closing the window", [&] { isAsked = AsksToClose(); });
    if (!isAsked) Quit();
}
void App::SetFocus(bool focused) {
    isInFront = focused;
    SceneWorld::TellFocus(focused);
}
bool App::HasFocus() {
    return isInFront;
}
void App::SetPaused(bool paused) {
    SceneWorld::TellPause(paused);
}

void App::End() {
    SceneWorld::DestroyAll();
    Routines::Reset();
    Scenes::Reset();
    Tween::Reset();
    Pointer::Reset();
    Input::Reset();
    AsksToClose = nullptr;
    life = Life::Goes;
    isInFront = true;
    fixedTime = 0;
}

void App::Reset() {
    End();
    restarting = false;
    Clock::Reset();
    Clock::UseManual();
}

void Scenes::Register(std::string name, std::function<void()> build) {
    TheScenes().Builders[std::move(name)] = std::move(build);
}

std::shared_ptr<SceneLoad> Scenes::Load(const std::string& name) {
    SceneState& scenes = TheScenes();
    auto load = std::make_shared<SceneLoad>();
    if (!scenes.Builders.count(name)) {
        Log::Error("There is no scene {}", name);
        load->done = true;
        return load;
    }
    scenes.Next = name; // of several scenes in one frame only the last is still wanted
    scenes.Loads.push_back(load);
    return load;
}

const std::string& Scenes::Active() {
    return TheScenes().Active;
}

void Scenes::Proceed() {
    SceneState& scenes = TheScenes();
    if (scenes.Next.empty()) return;
    const FramePart part("the next scene");
    scenes.Active = std::exchange(scenes.Next, {});
    auto loads = std::exchange(scenes.Loads, {});
    SceneWorld::DestroyScene();
    Guarded("scene", [&] { scenes.Builders[scenes.Active](); });
    for (const auto& load : loads) load->done = true;
}

void Scenes::Reset() {
    TheScenes().Active.clear();
    TheScenes().Next.clear();
    TheScenes().Loads.clear();
}
