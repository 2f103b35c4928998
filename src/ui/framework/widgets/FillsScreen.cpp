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

// Pictures other than frames and plain colours keep their shape.
bool CanGrow(const SceneObject& part) {
    if (part.GetComponent<SizeFitter>()) return false;
    const Ref<Image> image = part.GetComponent<Image>();
    return !image || !image->HasSprite() || image->SpriteName().starts_with("Panel_") ||
           image->SpriteName() == "WhiteBox";
}

// A part that is anchored to the upper edge of its area. Top and Foot count down from that edge.
struct PagePart {
    explicit PagePart(const Ref<RectTransform>& place)
        : Place(place), Top(-place->OffsetMax().Y), Foot(-place->OffsetMin().Y),
          Left(place->Object().LocalPosition().X + place->Area().X), Right(Left + place->Width()) {}
    float Height() const { return Foot - Top; }
    bool IsTall(float area) const { return Height() > area * FillsScreen::Tall; } // area: its height
    bool StandsBelow(const PagePart& upper) const {
        return Top >= upper.Foot && Left < upper.Right && upper.Left < Right;
    }

    Ref<RectTransform> Place;
    float Top, Foot, Left, Right;
    bool Grows = false;
};
bool GrowsAmong(const List<PagePart>& parts, const PagePart& part, float area) {
    const bool endsNearFoot = area - part.Foot <= area * FillsScreen::NearFoot;
    return part.IsTall(area) && endsNearFoot && CanGrow(part.Place->Object()) &&
           std::ranges::none_of(parts,
                                [&](const PagePart& other) { return other.IsTall(area) && other.StandsBelow(part); });
}
bool GoesDownAmong(const List<PagePart>& parts, const PagePart& part, float area) {
    if (part.IsTall(area)) return false;
    const bool standsAtFoot = area - part.Top <= FillsScreen::FootHeight;
    return standsAtFoot ||
           std::ranges::any_of(parts, [&](const PagePart& upper) { return upper.Grows && part.StandsBelow(upper); });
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
static void Narrow(RectTransform& place, float less) {
    Widen(place, -less);
}
// Leaves `margin` free on both sides of the page. In older windows the parts of the page stand on the window itself, so
// that is made narrower, and its covers reach beyond it.
void FillsScreen::Centre(float margin) {
    if (const Ref<SceneObject> page = Object().FindChild("Inside")) return Narrow(*page->Rectangle(), margin);
    const Ref<Image> ground = Object().ChildCount() > 0 ? Object().Child(0)->GetComponent<Image>() : nullptr;
    if (!ground || ground->SpriteName() != "BG_Window") return;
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
        if (place->Size().X < whole) continue;
        if (part->GetComponent<Image>())
            covers.Add(place);
        else
            FindCovers(*part);
    }
}

void FillsScreen::FindFoot(const SceneObject& area, float height) {
    // Layout groups and lists place their children themselves.
    if (area.GetComponent<LayoutGroup>() || area.GetComponent<ScrollView>()) return;
    List<PagePart> parts;
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<RectTransform> place = area.Child(i)->GetComponent<RectTransform>();
        if (!place) continue;
        const float least = place->AnchorMin().Y, most = place->AnchorMax().Y;
        // The part grows by itself, so only what lies in it needs a look.
        if (least == 0 && most == 1) FindFoot(place->Object(), height + place->Size().Y);
        if (least == 1) parts.Add(PagePart(place));
    }
    for (PagePart& part : parts) part.Grows = GrowsAmong(parts, part, height);
    for (const PagePart& part : parts) {
        if (part.Grows) FindFoot(part.Place->Object(), part.Height());
        if (part.Grows || GoesDownAmong(parts, part, height)) foot.Add({part.Place, part.Grows});
    }
}
