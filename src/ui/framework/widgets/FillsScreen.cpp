#include "ui/framework/widgets/FillsScreen.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SizeFitter.h"

COMPONENT(FillsScreen, Component, FIELDS(FullWidth), ACTIONS())

static constexpr Vector2 MadeFor{1920, 1080};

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
    if (added == Vector2{}) { // all parts still stand where the layout has put them
        foot.Clear();
        FindFoot(Object(), MadeFor.Y);
        covers.Clear();
        FindCovers(Object());
    }
    added = more;
    Lengthen(change.Y);
    if (!FullWidth) Centre(change.X / 2);
}

// --- Higher screens

namespace {
// A part of an area that is anchored to the area's upper edge. Top and Foot count down from there.
struct PagePart {
    explicit PagePart(const Ref<RectTransform>& place)
        : Place(place), Top(-place->OffsetMax().Y), Foot(-place->OffsetMin().Y),
          Left(place->Object().LocalPosition().X + place->Area().X), Right(Left + place->Width()) {}
    float Height() const { return Foot - Top; }
    bool StandsBelow(const PagePart& upper) const {
        return Top >= upper.Foot && Left < upper.Right && upper.Left < Right;
    }

    Ref<RectTransform> Place;
    float Top, Foot, Left, Right;
    bool IsTall = false, Grows = false;
};

// Pictures other than frames and plain colours keep their shape.
bool CanGrow(const SceneObject& part) {
    if (part.GetComponent<SizeFitter>()) return false;
    const Ref<Image> image = part.GetComponent<Image>();
    return !image || !image->HasSprite() || image->SpriteName().starts_with("Panel_") ||
           image->SpriteName() == "WhiteBox";
}

// Marks those that are tall, and of these the ones that grow.
void MarkTallParts(List<PagePart>& parts, float height) {
    for (PagePart& part : parts) part.IsTall = part.Height() > height * FillsScreen::Tall;
    for (PagePart& part : parts) {
        const bool endsNearFoot = height - part.Foot <= height * FillsScreen::NearFoot;
        const bool isLowest =
            std::ranges::none_of(parts, [&](const PagePart& other) { return other.IsTall && other.StandsBelow(part); });
        part.Grows = part.IsTall && endsNearFoot && isLowest && CanGrow(part.Place->Object());
    }
}
bool GoesDown(const PagePart& part, const List<PagePart>& parts, float height) {
    if (part.IsTall) return false;
    const bool standsAtFoot = height - part.Top <= FillsScreen::FootHeight;
    return standsAtFoot ||
           std::ranges::any_of(parts, [&](const PagePart& upper) { return upper.Grows && part.StandsBelow(upper); });
}
} // namespace

void FillsScreen::FindFoot(const SceneObject& area, float height) {
    // Layout groups and lists place their children themselves.
    if (area.GetComponent<LayoutGroup>() || area.GetComponent<ScrollView>()) return;
    List<PagePart> parts;
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<RectTransform> place = area.Child(i)->GetComponent<RectTransform>();
        if (!place) continue;
        const bool isAtTop = place->AnchorMin().Y == 1;
        const bool followsHeight = place->AnchorMin().Y == 0 && place->AnchorMax().Y == 1;
        if (isAtTop) parts.Add(PagePart(place));
        if (followsHeight) FindFoot(place->Object(), height + place->SizeOverAnchors().Y); // it grows by itself
    }
    MarkTallParts(parts, height);
    for (const PagePart& part : parts) {
        if (part.Grows) FindFoot(part.Place->Object(), part.Height());
        if (part.Grows || GoesDown(part, parts, height)) foot.Add({part.Place, part.Grows});
    }
}
void FillsScreen::Lengthen(float more) {
    for (const auto& [place, grows] : foot) {
        if (!place) continue;
        if (grows)
            place->SetOffsetMin(place->OffsetMin() - Vector2{0, more});
        else
            place->SetAnchoredPosition(place->AnchoredPosition() - Vector2{0, more});
    }
}

// --- Wider screens

static void Widen(RectTransform& place, float more) {
    place.SetOffsetMin(place.OffsetMin() - Vector2{more, 0});
    place.SetOffsetMax(place.OffsetMax() + Vector2{more, 0});
}
static void Narrow(RectTransform& place, float less) {
    Widen(place, -less);
}
// Leaves `margin` free on both sides of the page. In older windows the parts of the page stand on the window itself, so
// that is made narrower, and its covers reach beyond it.
void FillsScreen::Centre(float margin) {
    if (const Ref<SceneObject> page = Object().FindChild("Inside")) return Narrow(*page->Rectangle(), margin);
    const Ref<Image> ground = Object().ChildCount() > 0 ? Object().Child(0)->GetComponent<Image>() : nullptr;
    if (!ground || !ground->IsBackground) return;
    Narrow(*Object().Rectangle(), margin);
    for (const Ref<RectTransform>& cover : covers)
        if (cover) Widen(*cover, margin);
}

void FillsScreen::FindCovers(const SceneObject& area) {
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<SceneObject> part = area.Child(i);
        const Ref<RectTransform> place = part->GetComponent<RectTransform>();
        if (!place) continue;
        // The size of a part that follows the window's width says how much wider than the window it is.
        const bool followsWidth = place->AnchorMin().X == 0 && place->AnchorMax().X == 1;
        const float whole = followsWidth ? 0 : MadeFor.X;
        if (place->SizeOverAnchors().X < whole) continue;
        if (part->GetComponent<Image>())
            covers.Add(place);
        else
            FindCovers(*part);
    }
}
