#include "ui/framework/widgets/FillsScreen.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SizeFitter.h"

COMPONENT(FillsScreen, Component, FIELDS(), ACTIONS())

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
} // namespace

void FillsScreen::Enabled() {
    Fit();
}
void FillsScreen::LateStep() {
    Fit();
}

void FillsScreen::Fit() {
    const Vector2 size = Object().Rectangle()->MeasuredSize();
    const Vector2 more{std::max(size.X - MadeFor.X, 0.f), std::max(size.Y - MadeFor.Y, 0.f)};
    const Vector2 change = more - added;
    if (std::abs(change.X) < 0.5f && std::abs(change.Y) < 0.5f) return;
    if (added == Vector2{}) {
        foot.Clear();
        FindFoot(Object(), MadeFor.Y);
    }
    added = more;
    for (const auto& [place, grows] : foot) {
        if (!place) continue;
        if (grows)
            place->SetOffsetMin(place->OffsetMin() - Vector2{0, change.Y});
        else
            place->SetAnchoredPosition(place->AnchoredPosition() - Vector2{0, change.Y});
    }
    if (const Ref<SceneObject> page = Object().FindChild("Inside")) {
        RectTransform& place = *page->Rectangle();
        place.SetOffsetMin(place.OffsetMin() + Vector2{change.X / 2, 0});
        place.SetOffsetMax(place.OffsetMax() - Vector2{change.X / 2, 0});
    }
}

void FillsScreen::FindFoot(const SceneObject& area, float height) {
    if (area.GetComponent<LayoutGroup>() || area.GetComponent<ScrollView>()) return; // they place what lies in them
    for (int i = 0; i < area.ChildCount(); ++i) {
        const Ref<SceneObject> part = area.Child(i);
        const Ref<RectTransform> place = part->GetComponent<RectTransform>();
        if (!place) continue;
        const float least = place->AnchorMin().Y, most = place->AnchorMax().Y, high = place->Size().Y;
        if (least == 0 && most == 1) FindFoot(*part, height + high); // follows by itself
        if (least != 1) continue;
        const float below = height + place->OffsetMin().Y;
        const bool isTall = high > height * TallPart;
        if (isTall && below <= FootHeight && CanGrow(*part)) {
            foot.Add({place, true});
            FindFoot(*part, high);
        } else if (!isTall && below + high <= FootHeight) {
            foot.Add({place, false});
        }
    }
}
