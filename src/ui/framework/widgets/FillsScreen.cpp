#include "ui/framework/widgets/FillsScreen.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SizeFitter.h"

COMPONENT(FillsScreen, Component, FIELDS(FullWidth), ACTIONS())

namespace {
constexpr Vector2 MadeFor{1920, 1080};
constexpr float FootHeight = 130; // where buttons stand below what fills the rest
constexpr float TallPart = 0.28f; // of the height around it

// Frames and plain colours may be of any height; a picture keeps its shape.
bool CanGrow(const SceneObject& part) {
    if (part.GetComponent<SizeFitter>()) return false;
    const Ref<Image> image = part.GetComponent<Image>();
    return !image || !image->HasSprite() || image->SpriteName().starts_with("Panel_") ||
           image->SpriteName() == "WhiteBox";
}

bool StandsBelow(const RectTransform& part, const RectTransform& upper) {
    const auto left = [](const RectTransform& of) { return of.Object().LocalPosition().X + of.Area().X; };
    return part.OffsetMax().Y <= upper.OffsetMin().Y && left(part) < left(upper) + upper.Width() &&
           left(upper) < left(part) + part.Width();
}
} // namespace

void FillsScreen::Enabled() {
    Fit();
}
void FillsScreen::LateStep() {
    Fit();
}

void FillsScreen::Fit() {
    const Ref<SceneObject> screen = Object().Parent();
    if (!screen || !screen->Rectangle()) return;
    const Vector2 size = screen->Rectangle()->MeasuredSize();
    const Vector2 more{std::max(size.X - MadeFor.X, 0.f), std::max(size.Y - MadeFor.Y, 0.f)};
    const Vector2 change = more - added;
    if (std::abs(change.X) < 0.5f && std::abs(change.Y) < 0.5f) return;
    if (added == Vector2{}) {
        foot.Clear();
        FindFoot(Object(), MadeFor.Y);
        covers.Clear();
        FindCovers(Object());
    }
    added = more;
    for (const auto& [place, grows] : foot) {
        if (!place) continue;
        if (grows)
            place->SetOffsetMin(place->OffsetMin() - Vector2{0, change.Y});
        else
            place->SetAnchoredPosition(place->AnchoredPosition() - Vector2{0, change.Y});
    }
    if (!FullWidth) Centre(change.X / 2);
}

static void Widen(RectTransform& place, float more) {
    place.SetOffsetMin(place.OffsetMin() - Vector2{more, 0});
    place.SetOffsetMax(place.OffsetMax() + Vector2{more, 0});
}
// The parts of older windows stand on the window itself.
void FillsScreen::Centre(float narrower) {
    if (const Ref<SceneObject> page = Object().FindChild("Inside")) return Widen(*page->Rectangle(), -narrower);
    const Ref<Image> ground = Object().ChildCount() > 0 ? Object().Child(0)->GetComponent<Image>() : nullptr;
    if (!ground || ground->SpriteName() != "BG_Window") return;
    Widen(*Object().Rectangle(), -narrower);
    for (const Ref<RectTransform>& cover : covers)
        if (cover) Widen(*cover, narrower);
}

void FillsScreen::FindCovers(const SceneObject& area) {
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<SceneObject> part = area.Child(i);
        const Ref<RectTransform> place = part->GetComponent<RectTransform>();
        if (!place) continue;
        const bool follows = place->AnchorMin().X == 0 && place->AnchorMax().X == 1;
        if (place->Size().X < (follows ? 0 : MadeFor.X)) continue;
        if (part->GetComponent<Image>())
            covers.Add(place);
        else
            FindCovers(*part);
    }
}

// A tall panel or list that ends close to the foot grows, unless another one stands below it. What is low goes down
// with those above it, or because it stands at the foot itself.
void FillsScreen::FindFoot(const SceneObject& area, float height) {
    if (area.GetComponent<LayoutGroup>() || area.GetComponent<ScrollView>()) return; // they place what lies in them
    List<Ref<RectTransform>> parts, growing;
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<RectTransform> place = area.Child(i)->GetComponent<RectTransform>();
        if (!place) continue;
        const float least = place->AnchorMin().Y, most = place->AnchorMax().Y;
        if (least == 0 && most == 1) FindFoot(place->Object(), height + place->Size().Y); // follows by itself
        if (least == 1) parts.Add(place);
    }
    const float tall = height * TallPart;
    const auto isTall = [&](const RectTransform& part) { return part.Size().Y > tall; };
    const auto standsOver = [&](const RectTransform& part, const Ref<RectTransform>& other) {
        return isTall(*other) && StandsBelow(*other, part);
    };
    for (const Ref<RectTransform>& part : parts) {
        const bool endsAtFoot = height + part->OffsetMin().Y <= tall;
        if (isTall(*part) && endsAtFoot && CanGrow(part->Object()) &&
            std::ranges::none_of(parts, [&](const auto& other) { return standsOver(*part, other); }))
            growing.Add(part);
    }
    for (const Ref<RectTransform>& part : parts) {
        if (growing.Contains(part)) {
            FindFoot(part->Object(), part->Size().Y);
            foot.Add({part, true});
            continue;
        }
        const bool isAtFoot = height + part->OffsetMax().Y <= FootHeight;
        const auto standsBelow = [&](const Ref<RectTransform>& upper) { return StandsBelow(*part, *upper); };
        if (!isTall(*part) && (isAtFoot || std::ranges::any_of(growing, standsBelow))) foot.Add({part, false});
    }
}
