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
#include "engine/world/FieldThing.h"
#include "engine/world/Shown.h"
#include "world/NPC.h"
#include "world/SpeechBubble.h"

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
    for (const char* name : {"HpMpContainer", "Slider_Hp"})
        if (const Ref<SceneObject> bar = Object().FindBelow(name)) bars.push_back(bar);
    bubble = Object().GetComponentInChildren<SpeechBubble>(true);
    for (Ref<SceneObject> above = Object().Parent(); above; above = above->Parent()) {
        Ref<Character> character = above->GetComponent<Character>();
        if (!character) continue;
        if (character.As<NPC>()) body = above;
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
    const bool hasBars =
        std::ranges::any_of(bars, [](const Ref<SceneObject>& bar) { return bar && bar->ActiveInHierarchy(); });
    const float unit = place->PixelsPerUnit * Scale * growth, from = hasBars ? lowestBar : lowest;
    if (hasBars) width = std::max(width, 136.f);
    return Rect{place->Point.X - width * unit / 2, place->Point.Y + from * unit, width * unit,
                (lowest - from + Line * static_cast<float>(lines)) * unit};
}

const std::vector<Rect>& OverheadCanvas::BoxesOfScreen() {
    constexpr double Pause = 0.1; // the screen seldom changes
    static std::vector<Rect> boxes;
    static double nextLook = 0;
    if (const double now = Clock::ExactRealTime(); now >= nextLook || now < nextLook - Pause) {
        nextLook = now + Pause;
        boxes = FreeRoom::BoxesOverField();
        // In the middle is the fight. Only titles and windows hide names there, no marks and sparks that go by.
        const Vector2 screen = Input::ScreenSize();
        const Rect middle{screen.X * 0.35f, screen.Y * 0.2f, screen.X * 0.3f, screen.Y * 0.65f};
        std::erase_if(boxes, [&](const Rect& box) {
            const bool isTitle = box.Width > screen.X * 0.2f && box.Width > 3 * box.Height;
            const bool isWindow = box.Width > screen.X * 0.25f && box.Height > screen.Y * 0.2f;
            return middle.Contains(box.Center()) && !isTitle && !isWindow;
        });
    }
    return boxes;
}
bool OverheadCanvas::IsBehindScreen(const Rect& name) {
    constexpr float Touch = 0.35f; // of its height
    const float edge = name.Height * Touch;
    return std::ranges::any_of(BoxesOfScreen(), [&](const Rect& box) {
        return box.X < name.X + name.Width && name.X < box.X + box.Width && box.Y < name.Y + name.Height - edge &&
               name.Y + edge < box.Y + box.Height;
    });
}

// What somebody says moves aside from panels, or isn't seen when it would have to leave his head.
void OverheadCanvas::KeepBubbleClear(float unit) {
    if (!bubble || !bubble->Object().ActiveInHierarchy()) return;
    RectTransform& area = *bubble->Object().Rectangle();
    const auto place = Canvas::PlaceInWorld(Object().Position());
    if (!place) return;
    const Vector2 size = area.Size() * unit, screen = Input::ScreenSize();
    const float bottom = place->Point.Y + area.AnchoredPosition().Y * unit, middle = place->Point.X;
    const auto isFree = [&](float x) {
        return x >= 0 && x + size.X <= screen.X && std::ranges::none_of(BoxesOfScreen(), [&](const Rect& box) {
                   return box.X < x + size.X && x < box.X + box.Width && box.Y < bottom + size.Y &&
                          bottom < box.Y + box.Height;
               });
    };
    constexpr int Steps = 10;
    const float most = size.X * 0.46f; // part of it stays over the head
    std::optional<float> aside;
    for (int i = 0; i <= Steps && !aside; ++i)
        for (const float way : {most, -most})
            if (const float x = way * static_cast<float>(i) / Steps; !aside && isFree(middle - size.X / 2 + x))
                aside = x;
    bubble->Object().SetLocalScale(aside ? Vector3::One : Vector3::Zero);
    if (aside) area.SetAnchoredPosition({*aside / unit, area.AnchoredPosition().Y});
}

void OverheadCanvas::StayLegible() {
    constexpr float Least = 0.0205f, Font = 22, Most = 1.8f, Step = 0.04f; // the first is a part of the screen's height
    const auto place = Canvas::PlaceInWorld ? Canvas::PlaceInWorld(Object().Position()) : std::nullopt;
    if (!place || place->PixelsPerUnit <= 0) return;
    const float wanted = std::clamp(Least * Input::ScreenSize().Y / (Font * Scale * place->PixelsPerUnit), 1.f, Most);
    if (std::abs(wanted - growth) < Step) return;
    growth = wanted;
    Object().SetLocalScale(Vector3::One * (Scale * growth));
}

void OverheadCanvas::FindHead() {
    if (!body) return;
    if (!figure || !figure->Object().IsChildOf(*body)) figure = body->GetComponentInChildren<FieldThing>();
    if (!figure || figure->DrawnHeight <= 0) return;
    const auto feet = Canvas::PlaceInWorld(figure->Ground().Position()),
               top = Canvas::PlaceInWorld(Object().Parent()->Position());
    if (!feet || !top) return;
    constexpr float Hat = 0.2f; // reaches into the plate's margin
    const float above = (feet->Point.Y + figure->DrawnHeight - top->Point.Y) / top->PixelsPerUnit;
    head = above > Hat ? above : 0;
}

static std::vector<Rect> shownPlates;

bool OverheadCanvas::IsOnPlate(const Rect& box) {
    return std::ranges::any_of(shownPlates, [&](const Rect& plate) {
        return box.X < plate.X + plate.Width && plate.X < box.X + box.Width && box.Y < plate.Y + plate.Height &&
               plate.Y < box.Y + box.Height;
    });
}
void OverheadCanvas::SpreadNames() {
    struct Name {
        OverheadCanvas* Plate;
        Rect Box;
    };
    std::vector<Name> all;
    for (OverheadCanvas* plate : Shown<OverheadCanvas>::All()) {
        plate->StayLegible();
        if (const std::optional<Rect> box = plate->NameBox()) all.push_back({plate, *box});
    }
    std::ranges::sort(all, {}, [](const Name& name) { return name.Box.Y; });
    constexpr float Most = 3; // heights of a name; in a crowd they can't all have a place
    shownPlates.clear();
    for (size_t i = 0; i < all.size(); ++i) {
        Rect& box = all[i].Box;
        OverheadCanvas& plate = *all[i].Plate;
        const auto place = Canvas::PlaceInWorld(plate.Object().Position());
        plate.FindHead();
        const float own = box.Y;
        if (place) box.Y += plate.head * place->PixelsPerUnit;
        const float from = box.Y;
        for (size_t j = 0; j < i; ++j) {
            const Rect& other = all[j].Box;
            const bool meet = box.X < other.X + other.Width && other.X < box.X + box.Width &&
                              box.Y < other.Y + other.Height && other.Y < box.Y + box.Height;
            if (meet) box.Y = other.Y + other.Height;
        }
        if (box.Y - from > Most * box.Height) box.Y = from;
        shownPlates.push_back(box);
        plate.group->SetAlpha(IsBehindScreen(box) ? 0 : 1);
        plate.Raise(place ? (box.Y - own) / place->PixelsPerUnit : 0);
        if (place) plate.KeepBubbleClear(place->PixelsPerUnit * plate.Scale * plate.growth);
    }
}

void OverheadCanvas::Raise(float units) {
    constexpr float Near = 0.01f, Speed = 10;
    if (std::abs(units - raised) < 0.0001f) return;
    raised = std::abs(units - raised) < Near ? units : Lerp(raised, units, Clamp01(Clock::FrameTime() * Speed));
    Object().SetLocalPosition({0, standing + raised, 0});
}
