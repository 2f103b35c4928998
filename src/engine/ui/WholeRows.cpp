#include "engine/ui/WholeRows.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"

COMPONENT(WholeRows, Component, FIELDS(), ACTIONS())

// All lengths count from where the list begins: the left end of the view, or its top.
void WholeRows::Measure(const RectTransform& rows, Vector2 origin, Ends& ends) {
    constexpr float Slack = 4,
                    Most = 0.3f; // frames may stand out a little; what is longer is no row, but may hold some
    const SceneObject& parent = rows.Object();
    for (int i = 0; i < parent.ChildCount(); ++i) {
        const SceneObject& child = *parent.Child(i);
        const RectTransform* row = child.Rectangle();
        if (!row || !child.ActiveSelf()) continue;
        const Vector2 at = origin + child.LocalPosition().XY();
        const Rect area = row->Area();
        const float length = ends.IsAcross ? area.Width : area.Height;
        const float from = ends.IsAcross ? at.X + area.X : ends.Room - (at.Y + area.Y + area.Height);
        const float to = from + length;
        if (length > ends.Room * Most) {
            if (child.GetComponent<LayoutGroup>()) Measure(*row, at, ends);
            continue;
        }
        if (!ends.First)
            ends.First = from;
        else if (ends.Pitch == 0)
            ends.Pitch = std::abs(from - *ends.First);
        if (from < -Slack && to > Slack) {
            ends.Near = std::max(ends.Near, to);
            ends.Cut = from;
        }
        if (from < ends.Room - Slack && to > ends.Room + Slack) ends.Far = std::max(ends.Far, ends.Room - from);
    }
}

void WholeRows::LateStep() {
    const Ref<ScrollView> list = GetComponent<ScrollView>();
    if (!list || !list->Content || !list->Viewport) return;
    const bool rests = !list->IsDragged() && list->Velocity() == Vector2();
    if (seen == InterfaceTree::LookVersion() && hasRested == rests) return;
    seen = InterfaceTree::LookVersion();
    hasRested = rests;

    const bool isAcross = list->Horizontal;
    const Rect view = list->Viewport->Area(), content = list->Content->Area();
    const Vector2 place = list->Content->Object().LocalPosition().XY() - Vector2{view.X, view.Y};
    Ends ends{.IsAcross = isAcross, .Room = isAcross ? view.Width : view.Height};
    Measure(*list->Content, place, ends);
    if (ends.Pitch > 0) {
        constexpr float Notch = 60;
        list->WheelStep = ends.Pitch * std::max(std::round(Notch / ends.Pitch), 1.f);
    }
    const float length = isAcross ? content.Width : content.Height;
    if (const auto& bar = isAcross ? list->HorizontalBar : list->VerticalBar)
        bar->Object().SetActive(length > ends.Room + 1);

    // It comes to rest with a row at its beginning. At its end the last one counts.
    const float beyond = isAcross ? place.X + content.X + length - ends.Room : -(place.Y + content.Y);
    if (rests && ends.Cut < 0 && beyond > 1) {
        const float back = -ends.Cut, on = ends.Pitch + ends.Cut;
        const float way = back <= on || on > beyond ? back : -on;
        list->MoveBy(isAcross ? Vector2{way, 0} : Vector2{0, -way});
    }
    if (!rests) ends.Near = ends.Far = 0;
    if (const Ref<Mask> mask = list->Viewport->Object().GetComponent<Mask>())
        mask->SetInset(isAcross ? Mask::Edges{ends.Near, 0, ends.Far, 0} : Mask::Edges{0, ends.Far, 0, ends.Near});
}

bool WholeRows::Reveal(const RectTransform& part) {
    const Ref<ScrollView> list = GetComponent<ScrollView>();
    if (!list || !list->Content || !list->Viewport) return false;
    const std::array<Vector3, 4> corners = part.WorldCorners();
    const std::optional<Vector2> middle = list->Viewport->ToLocalPoint(((corners[0] + corners[2]) / 2).XY());
    if (!middle) return false;
    const Ref<Mask> mask = list->Viewport->Object().GetComponent<Mask>();
    const auto [left, bottom, right, top] = mask ? mask->Inset() : Mask::Edges{};
    const Rect view = list->Viewport->Area(),
               seenPart{view.X + left, view.Y + bottom, view.Width - left - right, view.Height - bottom - top};
    const Vector2 centre{view.X + view.Width / 2, view.Y + view.Height / 2};
    if (list->Horizontal ? middle->X >= seenPart.X && middle->X < seenPart.X + seenPart.Width
                         : middle->Y >= seenPart.Y && middle->Y < seenPart.Y + seenPart.Height)
        return false;
    list->MoveBy(centre - *middle);
    return true;
}
