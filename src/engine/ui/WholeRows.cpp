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

void WholeRows::Measure(const RectTransform& rows, float origin, Ends& ends) {
    constexpr float Slack = 4; // frames may stand out a little
    const bool isAcross = ends.Axis == 0;
    const SceneObject& parent = rows.Object();
    for (int i = 0; i < parent.ChildCount(); ++i) {
        const SceneObject& child = *parent.Child(i);
        const RectTransform* row = child.Rectangle();
        if (!row || !child.ActiveSelf()) continue;
        const Vector3 place = child.LocalPosition();
        const Rect area = row->Area();
        const float at = origin + (isAcross ? place.X : place.Y), from = at + (isAcross ? area.X : area.Y),
                    length = isAcross ? area.Width : area.Height, to = from + length;
        if (length > ends.Room / 2) { // no row, but it may hold some
            if (child.GetComponent<LayoutGroup>()) Measure(*row, at, ends);
            continue;
        }
        if (!ends.First)
            ends.First = from;
        else if (ends.Pitch == 0)
            ends.Pitch = std::abs(from - *ends.First);
        if (from < -Slack && to > Slack) ends.Low = std::max(ends.Low, to);
        if (from < ends.Room - Slack && to > ends.Room + Slack) ends.High = std::max(ends.High, ends.Room - from);
    }
}

void WholeRows::LateStep() {
    const Ref<ScrollView> list = GetComponent<ScrollView>();
    if (!list || !list->Content || !list->Viewport) return;
    const bool rests = !list->IsDragged() && list->Velocity() == Vector2();
    if (seen == InterfaceTree::LookVersion() && hasRested == rests) return;
    seen = InterfaceTree::LookVersion();
    hasRested = rests;

    const int axis = list->Horizontal ? 0 : 1;
    const Rect view = list->Viewport->Area(), content = list->Content->Area();
    Ends ends{.Axis = axis, .Room = axis == 0 ? view.Width : view.Height};
    const Vector3 place = list->Content->Object().LocalPosition();
    Measure(*list->Content, axis == 0 ? place.X - view.X : place.Y - view.Y, ends);
    if (ends.Pitch > 0) {
        constexpr float Notch = 60;
        list->WheelStep = ends.Pitch * std::max(std::round(Notch / ends.Pitch), 1.f);
    }
    if (const auto& bar = axis == 0 ? list->HorizontalBar : list->VerticalBar)
        bar->Object().SetActive((axis == 0 ? content.Width : content.Height) > ends.Room + 1);
    if (!rests) ends.Low = ends.High = 0;
    if (const Ref<Mask> mask = list->Viewport->Object().GetComponent<Mask>())
        mask->SetInset(axis == 0 ? Mask::Edges{ends.Low, 0, ends.High, 0} : Mask::Edges{0, ends.Low, 0, ends.High});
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
