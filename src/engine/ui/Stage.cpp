#include "engine/ui/Stage.h"

#include "engine/App.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/PixelOrder.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Lens.h"
#include "engine/world/PostProcessing.h"

#include <numbers>

Stage::Stage(const Screen::Options& options) : TheScreen(options) {
    inputToken = App::OnInput.Add([this] { TakeInput(); });
    drawToken = App::OnDraw.Add([this] { ShowFrame(); });
    InputField::ReadClipboard = [this] { return TheScreen.Clipboard(); };
    InputField::WriteClipboard = [this](const std::string& text) { TheScreen.SetClipboard(text); };
    Input::SetScreenSize({static_cast<float>(TheScreen.Width()), static_cast<float>(TheScreen.Height())});
}
Stage::~Stage() {
    PixelOrder::DropAll();
    App::OnInput.Remove(inputToken);
    App::OnDraw.Remove(drawToken);
    InputField::ReadClipboard = nullptr;
    InputField::WriteClipboard = nullptr;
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
    Input::SetScreenSize({static_cast<float>(TheScreen.Width()), static_cast<float>(TheScreen.Height())});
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

// The list of the input method stands beside the caret.
void Stage::FollowCaret() {
    Ref<InputField> field = InputField::Focused();
    Rect caret;
    if (auto corners = field ? field->CaretCorners() : std::nullopt) {
        const Vector3 &low = (*corners)[0], &high = (*corners)[2];
        caret = {low.X, static_cast<float>(TheScreen.Height()) - high.Y, high.X - low.X, high.Y - low.Y};
    }
    bool typing = bool(field);
    if (typing == isTyping && caret == typingAt) return;
    isTyping = typing;
    typingAt = caret;
    TheScreen.SetTextInput(typing, caret);
}

void Stage::DrawAll(Painter& painter) {
    painter.Begin();
    painter.Clear(Color::Black);
    OnDrawWorld.Fire(painter);
    DrawInterface(painter);
}

void Stage::Draw() {
    TheScreen.Canvas().SetPatience(std::nullopt);
    DrawFrame();
}

bool Stage::PrepareEffects() {
    const Painter& painter = TheScreen.Canvas();
    return behind.Prepare(painter) || Lens::PrepareShake(painter);
}

void Stage::DrawFrame() {
    Painter& painter = TheScreen.Canvas();
    VolumeProfile* look = PostProcessing::OverAll();
    const bool hasLens = look && ScreenEffects::HasLens(*look);
    Painter& all = behind.For(painter, hasLens);
    DrawAll(all);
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
}

namespace {
// Takes the painter to where a rectangle's upper left corner stands. Most are neither turned nor flipped.
void Enter(Painter& painter, const Placement& place, const Rect& area, float scale, float screenHeight) {
    Vector2 corner = place * Vector2{area.X, area.Y + area.Height};
    painter.Translate({corner.X / scale, (screenHeight - corner.Y) / scale});
    float x = place.XX, y = place.YY;
    if (place.XY != 0 || place.YX != 0) {
        painter.Rotate(std::atan2(-place.YX, place.XX) * 180 / std::numbers::pi_v<float>);
        x = std::hypot(place.XX, place.YX);
        y = x > 0 ? (place.XX * place.YY - place.XY * place.YX) / x : 0;
    }
    if (x != scale || y != scale) painter.Scale({x / scale, y / scale});
}

// The scale and the clip that the painter has for a part of the interface. Most share those of the part before.
struct Surround {
    float Scale;
    std::array<float, 4> Clip;
    bool operator==(const Surround&) const = default;
};
void Enter(Painter& painter, const Surround& wanted, std::optional<Surround>& last) {
    if (last == wanted) return;
    // Canvases of the screen share one scale, at which their pixels are kept; others have units of their own.
    if (!last || last->Scale != wanted.Scale)
        painter.Begin(wanted.Scale); // without any clip
    else
        painter.Restore();
    last = wanted;
    painter.Save();
    const auto& [left, bottom, right, top] = wanted.Clip;
    const float scale = wanted.Scale, height = static_cast<float>(painter.Height());
    if (right < InterfaceTree::Everywhere)
        painter.Clip({left / scale, (height - top) / scale, (right - left) / scale, (top - bottom) / scale});
}
} // namespace

void DrawInterface(Painter& painter) {
    FramePart part("the interface");
    InterfaceTree::FollowWorld();
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    part.Lap([] { return "as it stands"; });
    const float height = static_cast<float>(painter.Height());
    std::optional<Surround> around;
    for (const InterfaceTree::Node& node : nodes) {
        if (!node.Look || !node.Rectangle || node.Opacity <= 0) continue;
        if (node.Masks && !node.Masks->ShowsPicture) continue;
        Enter(painter, {node.Scale, node.Clip}, around);
        Rect area = node.Rectangle->Area();
        painter.Save();
        Enter(painter, node.ToScreen, area, node.Scale, height);
        painter.Fade(node.Opacity);
        Guarded("Draw", [&] { node.Look->Draw(painter, {area.Width, area.Height}); });
        painter.Restore();
        part.Lap([&] { return node.Look->Object().Name(); });
    }
    painter.Begin();
}
