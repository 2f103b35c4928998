#include "world/OverheadCanvas.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Shown.h"
#include "world/Character.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
    RectTransform& area = *Object().GetComponent<RectTransform>();
    area.SetAnchor({0.5f, 0.5f});
    area.SetPivot({0.5f, 0});
    area.SetSize({460, 260});
    // Names take the room that they need, and what stands beside them follows.
    for (const Ref<HorizontalLayout>& line : Object().GetComponentsInChildren<HorizontalLayout>(true))
        line->SetControlsSize(true, true);
    // A bar hides nobody who stands behind it: touches go on into the field.
    for (const Ref<Image>& picture : Object().GetComponentsInChildren<Image>(true))
        picture->TakesTouches = picture->GetComponent<Button>() != nullptr;
    Object().SetLocalScale({Scale, Scale, Scale});
    Object().SetLocalPosition({0, 2 + Height, 0});
}

static bool areHidden = false;

void OverheadCanvas::HideAll(bool hide) {
    areHidden = hide;
    for (const OverheadCanvas* plate : Shown<OverheadCanvas>::All()) plate->GetComponent<Canvas>()->SetEnabled(!hide);
}
void OverheadCanvas::Enabled() {
    Shown<OverheadCanvas>::Add(this);
    GetComponent<Canvas>()->SetEnabled(!areHidden);
}
void OverheadCanvas::Disabled() {
    Shown<OverheadCanvas>::Remove(this);
}

// Hanging on the head it follows who jumps, grows or mounts.
void OverheadCanvas::Started() {
    for (const char* name : {"Text_Name", "Text_Role", "Text_MyungHo"})
        if (const Ref<SceneObject> label = Object().FindBelow(name)) names.push_back(label->GetComponent<Text>());
    for (Ref<SceneObject> above = Object().Parent(); above; above = above->Parent()) {
        Ref<Character> character = above->GetComponent<Character>();
        if (!character) continue;
        Object().SetParent(character->topPos, Keep::Local);
        standing = Height;
        Object().SetLocalPosition({0, standing, 0});
        return;
    }
    standing = 0.7f; // over an item, which has no bars
    lowest = 0;
    Object().SetLocalPosition({0, standing, 0});
}

// --- Names

void OverheadCanvas::LateStep() {
    if (Shown<OverheadCanvas>::All().front() == this) SpreadNames();
}

std::optional<Rect> OverheadCanvas::NameBox() const {
    constexpr float Line = 27; // in units of the canvas
    float width = 0;
    int lines = 0;
    for (const Ref<Text>& name : names)
        if (name && !name->GetText().empty() && name->Object().ActiveInHierarchy()) {
            width = std::max(width, name->PreferredWidth());
            ++lines;
        }
    if (lines == 0 || !Canvas::PlaceInWorld) return {};
    const auto place = Canvas::PlaceInWorld(Object().Position() - Vector3{0, raised, 0});
    if (!place) return {};
    const float unit = place->PixelsPerUnit * Scale;
    return Rect{place->Point.X - width * unit / 2, place->Point.Y + lowest * unit, width * unit,
                Line * static_cast<float>(lines) * unit};
}

bool OverheadCanvas::IsBehindScreen(const Rect& name) {
    constexpr double Pause = 0.4; // the screen seldom changes
    static std::vector<Rect> boxes;
    static double nextLook = 0;
    if (const double now = Clock::ExactRealTime(); now >= nextLook || now < nextLook - Pause) {
        nextLook = now + Pause;
        boxes = FreeRoom::BoxesOverField();
        // In the middle is the fight, and what is written there goes by.
        const Vector2 screen = Input::ScreenSize();
        const Rect middle{screen.X * 0.35f, screen.Y * 0.2f, screen.X * 0.3f, screen.Y * 0.65f};
        std::erase_if(boxes, [&](const Rect& box) { return middle.Contains(box.Center()); });
    }
    return std::ranges::any_of(boxes, [&](const Rect& box) {
        return box.X < name.X + name.Width && name.X < box.X + box.Width && box.Y < name.Y + name.Height &&
               name.Y < box.Y + box.Height;
    });
}

void OverheadCanvas::SpreadNames() {
    struct Name {
        OverheadCanvas* Plate;
        Rect Box;
    };
    std::vector<Name> all;
    for (OverheadCanvas* plate : Shown<OverheadCanvas>::All())
        if (const std::optional<Rect> box = plate->NameBox()) all.push_back({plate, *box});
    std::ranges::sort(all, {}, [](const Name& name) { return name.Box.Y; });
    constexpr float Most = 3; // heights of a name; in a crowd they can't all have a place
    for (size_t i = 0; i < all.size(); ++i) {
        Rect& box = all[i].Box;
        const float from = box.Y;
        for (size_t j = 0; j < i; ++j) {
            const Rect& other = all[j].Box;
            const bool meet = box.X < other.X + other.Width && other.X < box.X + box.Width &&
                              box.Y < other.Y + other.Height && other.Y < box.Y + box.Height;
            if (meet) box.Y = other.Y + other.Height;
        }
        if (box.Y - from > Most * box.Height) box.Y = from;
        all[i].Plate->group->SetAlpha(IsBehindScreen(box) ? 0 : 1);
        const auto place = Canvas::PlaceInWorld(all[i].Plate->Object().Position());
        all[i].Plate->Raise(place ? (box.Y - from) / place->PixelsPerUnit : 0);
    }
}

void OverheadCanvas::Raise(float units) {
    constexpr float Near = 0.01f, Speed = 10;
    if (std::abs(units - raised) < 0.0001f) return;
    raised = std::abs(units - raised) < Near ? units : Lerp(raised, units, Clamp01(Clock::FrameTime() * Speed));
    Object().SetLocalPosition({0, standing + raised, 0});
}
