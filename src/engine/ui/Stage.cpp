#include "engine/ui/Stage.h"

#include "engine/App.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/PixelOrder.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/world/Camera.h"
#include "engine/world/Lens.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/ScreenEffects.h"

Stage::Stage(const Screen::Options& options) : TheScreen(options) {
    inputToken = App::OnInput.Add([this] { TakeInput(); });
    drawToken = App::OnDraw.Add([this] { ShowFrame(); });
    InputField::ReadClipboard = [this] { return TheScreen.Clipboard(); };
    InputField::WriteClipboard = [this](const std::string& text) { TheScreen.SetClipboard(text); };
    FollowSize();
}
Stage::~Stage() {
    PixelOrder::DropAll();
    App::OnInput.Remove(inputToken);
    App::OnDraw.Remove(drawToken);
    InputField::ReadClipboard = nullptr;
    InputField::WriteClipboard = nullptr;
}

void Stage::FollowSize() {
    Input::SetScreenSize({static_cast<float>(TheScreen.Width()), static_cast<float>(TheScreen.Height())});
}

void Stage::TakeInput() {
    InputEvent event;
    while (TheScreen.Next(event)) {
        switch (event.Kind) {
        case InputKind::Closing: App::CloseWindow(); break;
        case InputKind::Quit: App::Quit(); break;
        case InputKind::FocusGained:
        case InputKind::FocusLost: App::SetFocus(event.Kind == InputKind::FocusGained); break;
        case InputKind::Paused:
        case InputKind::Resumed: App::SetPaused(event.Kind == InputKind::Paused); break;
        default: break;
        }
        Input::Feed(event);
    }
    FollowSize();
}

void Stage::ShowFrame() {
    FollowCaret();
    if (DrawnEvery == 0) return;
    --waiting;
    if (waiting > 0) return;
    waiting = DrawnEvery;
    Painter& painter = TheScreen.Canvas();
    if (OnDrawWorld.Count() == 0 && drawn == InterfaceTree::LookVersion() && !painter.IsIncomplete()) return;
    painter.SetPatience(Patience);
    DrawFrame();
}

// Tells the input method where the caret is, so that it shows its list beside it.
void Stage::FollowCaret() {
    std::optional<Rect> now;
    if (const Ref<InputField> field = InputField::Focused()) {
        now.emplace();
        if (const auto corners = field->CaretCorners()) {
            const Vector3 &low = (*corners)[0], &high = (*corners)[2];
            now = Rect{low.X, static_cast<float>(TheScreen.Height()) - high.Y, high.X - low.X, high.Y - low.Y};
        }
    }
    if (now == caret) return;
    caret = now;
    TheScreen.SetTextInput(caret.has_value(), caret.value_or(Rect()));
}

void Stage::DrawAll(Painter& painter, bool hasLens) {
    painter.Begin();
    painter.Clear(Color::Black);
    DrawWorld(painter, hasLens);
    DrawInterface(painter);
}

// The world moves so little from one frame to the next that a single repetition can't be seen, unless the camera jumps.
// The names over heads are repeated with it, so that they stay there.
void Stage::DrawWorld(Painter& painter, bool hasLens) {
    const Sight last = std::exchange(sight, Sight::Now());
    const bool hasRepeated = repeatsWorld; // in the last frame
    const bool wouldBeSeen = hasRepeated || sight.IsFarFrom(last);
    const bool isLate = FrameTimes::SinceBegan() + usualTime > LatestEnd(); // if it draws the world anew
    // A machine that is always late would only show half as many pictures of the world.
    const bool isUsuallyInTime = usualTime < LatestEnd();
    const bool mayRepeat = painter.Patience() && OnDrawWorld.Count() > 0;
    repeatsWorld = mayRepeat && isLate && isUsuallyInTime && !wouldBeSeen && painter.RepeatBehind();
    if (repeatsWorld) return;
    OnDrawWorld.Fire(painter);
    DrawCanvasesInWorld(painter);
    // A lens over everything uses the memory of the world's own bloom, which can't be drawn again then.
    if (!hasLens) painter.EndBehind();
}
Stage::Sight Stage::Sight::Now() {
    const Ref<Camera> camera = Camera::Main();
    return {camera, camera ? camera->Object().Position() : Vector3()};
}
bool Stage::Sight::IsFarFrom(const Sight& other) const {
    constexpr float Far = 2; // units of the world; a camera that follows somebody moves less within a frame
    return By != other.By || Vector3::Distance(From, other.From) > Far;
}
double Stage::LatestEnd() const {
    constexpr int Smooth = 60;     // frames in a second; more aren't worth a field that stands still
    constexpr double Rest = 0.002; // seconds of a frame that are left for what follows
    return 1.0 / std::min(Rate(), Smooth) - Rest;
}

void Stage::Draw() {
    TheScreen.Canvas().SetPatience(std::nullopt);
    DrawFrame();
}

void Stage::PrepareEffects() {
    const Painter& painter = TheScreen.Canvas();
    if (!behind.Prepare(painter)) Lens::PrepareShake(painter);
}

void Stage::DrawFrame() {
    const double began = FrameTimes::SinceBegan();
    Painter& painter = TheScreen.Canvas();
    const VolumeProfile* look = PostProcessing::OverAll();
    const bool hasLens = look && ScreenEffects::HasLens(*look);
    Painter& all = behind.Begin(painter, hasLens);
    DrawAll(all, hasLens);
    if (hasLens) {
        painter.Begin();
        painter.Clear(Color::Black);
        ScreenEffects::DrawThroughLens(painter, all, *look);
    }
    drawn = InterfaceTree::LookVersion();
    {
        const FramePart part("showing");
        TheScreen.Present();
    }
    PixelCache::Get().EndFrame();
    constexpr double Weight = 0.1; // of this frame in the average
    if (!repeatsWorld) usualTime += Weight * (FrameTimes::SinceBegan() - began - usualTime);
}
