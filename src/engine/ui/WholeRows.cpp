#include "engine/ui/WholeRows.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

COMPONENT(WholeRows, Component, FIELDS(NearFade, FarFade), ACTIONS())
OPTIONAL(WholeRows, NearFade, FarFade)

static constexpr float Rounding = 1; // units; smaller lengths are rounding errors
static constexpr float Slack = 4;    // a row's frame may reach a little beyond the view

void WholeRows::LateStep() {
    const Ref<ScrollView> list = GetComponent<ScrollView>();
    if (!list || !list->Content || !list->Viewport) return;
    const bool rests = !list->IsDragged() && list->Velocity() == Vector2();
    if (!HasChanged(rests)) return;
    Ends ends = Look(*list->Viewport, *list->Content, list->Horizontal ? Axis::Across : Axis::Down);
    ends.IsMap = list->Horizontal && list->Vertical;
    if (ends.Pitch > 0) // one step of the wheel moves the list by whole rows, and about as far as in other lists
        list->WheelStep = ends.Pitch * std::max(std::round(ScrollView::UsualWheelStep / ends.Pitch), 1.f);
    if (rests) ComeToRest(*list, ends); // if that moves the list, the next frame shows its new ends
    ShowEnds(*list->Viewport, ends, rests);
}
void WholeRows::ShowEndsOf(const RectTransform& view, const RectTransform& content, Axis along, bool rests) {
    if (HasChanged(rests)) ShowEnds(view, Look(view, content, along), rests);
}
bool WholeRows::HasChanged(bool rests) {
    const bool isSame = seenLook == InterfaceTree::LookVersion() && hasRested == rests;
    seenLook = InterfaceTree::LookVersion();
    hasRested = rests;
    return !isSame;
}

namespace {
// A row, or something else in the list, such as a heading. It is measured from the beginning of the view, which is its
// left side or its top.
struct ListPart {
    float From, Length;
    bool IsRow;

    float End() const { return From + Length; }
};

void Collect(const RectTransform& rows, Vector2 origin, Axis along, float room, std::vector<ListPart>& parts) {
    constexpr float Most = 0.3f; // part of the view; anything longer isn't a row, but may contain rows
    const SceneObject& parent = rows.Object();
    for (int i = 0; i < parent.ChildCount(); ++i) {
        const SceneObject& child = *parent.Child(i);
        const RectTransform* part = child.Rectangle();
        if (!part || !child.ActiveSelf()) continue;
        const Vector2 at = origin + child.LocalPosition().XY();
        const Rect area = part->Area();
        const float length = Along({area.Width, area.Height}, along);
        const float from = along == Axis::Across ? at.X + area.X : room - (at.Y + area.Y + area.Height);
        const bool isRow = length <= room * Most;
        if (!isRow && child.GetComponent<LayoutGroup>())
            Collect(*part, at, along, room, parts);
        else
            parts.push_back({from, length, isRow});
    }
}

// The distance from the first row to the next one; 0 if there is only one. In a grid, several begin at the same place.
float PitchOf(const std::vector<ListPart>& parts) {
    const auto first = std::ranges::find_if(parts, &ListPart::IsRow);
    for (auto next = first; next != parts.end(); ++next)
        if (next->IsRow && next->From != first->From) return std::abs(next->From - first->From);
    return 0;
}
} // namespace

WholeRows::Ends WholeRows::Look(const RectTransform& viewport, const RectTransform& rows, Axis along) {
    const Rect view = viewport.Area(), content = rows.Area();
    const Vector2 place = rows.Object().LocalPosition().XY() - Vector2{view.X, view.Y};
    Ends ends{.Along = along,
              .Room = Along({view.Width, view.Height}, along),
              .Length = Along({content.Width, content.Height}, along)};
    // The edges of the content, relative to the lower left corner of the view.
    const float left = place.X + content.X, right = left + content.Width;
    const float bottom = place.Y + content.Y, top = bottom + content.Height;
    if (along == Axis::Across) { // the list begins at the left
        ends.Near.Hidden = -left;
        ends.Far.Hidden = right - view.Width;
    } else { // the list begins at the top
        ends.Near.Hidden = top - view.Height;
        ends.Far.Hidden = -bottom;
    }
    static std::vector<ListPart> parts; // static, so that its memory is used again in each frame
    parts.clear();
    Collect(rows, place, along, ends.Room, parts);
    ends.Pitch = PitchOf(parts);
    for (const ListPart& part : parts) {
        const auto cutAt = [&part](End& end, float seen) {
            const bool showsMarks = seen > -MarksReach; // at least those
            if (showsMarks && (!end.Cut || seen > end.Cut->Seen)) end.Cut = CutPart{seen, part.Length, part.IsRow};
        };
        if (part.From < -Slack) cutAt(ends.Near, part.End());
        if (part.End() > ends.Room + Slack) cutAt(ends.Far, ends.Room - part.From);
    }
    return ends;
}

// Moves the rows towards the end of the view (right or down), so that earlier rows appear.
static void GoBack(ScrollView& list, Axis along, float way) {
    list.MoveBy(OnlyAlong(along, along == Axis::Across ? way : -way));
}
static void GoOn(ScrollView& list, Axis along, float way) {
    GoBack(list, along, -way);
}
// Moves the list until a whole row is at its beginning: the one that is cut off there or the next one, whichever is
// nearer. At the end of the list nothing is moved, so that the last row stays whole.
void WholeRows::ComeToRest(ScrollView& list, const Ends& ends) {
    const std::optional<CutPart>& cut = ends.Near.Cut;
    const bool isRowCut = cut && cut->IsRow && cut->Seen > Slack, isAtEnd = ends.Far.Hidden <= Rounding;
    if (!isRowCut || isAtEnd) return;
    const float toCutRow = cut->Length - cut->Seen, toNextRow = ends.Pitch - toCutRow;
    if (toNextRow < toCutRow && toNextRow <= ends.Far.Hidden)
        GoOn(list, ends.Along, toNextRow);
    else
        GoBack(list, ends.Along, toCutRow);
}

bool WholeRows::CutPart::HardlyShows() const {
    constexpr float Least = 0.25f; // part of a row
    return IsRow && Seen <= Length * Least;
}
float WholeRows::CutPart::LengthToHide(float pitch) const {
    constexpr float PartOfGap = 0.75f;
    return std::max(Seen + std::clamp((pitch - Length) * PartOfGap, 0.f, MarksReach), 0.f);
}

void WholeRows::ShowEnds(const RectTransform& view, const Ends& ends, bool rests) const {
    const bool hasMore = !ends.IsMap && ends.Length > ends.Room + Rounding;
    const float seenNear = hasMore && ends.Near.Cut ? ends.Near.Cut->Seen : 0;
    const bool goesOn = hasMore && ends.Far.Hidden > Rounding;
    const float seenFar = goesOn && ends.Far.Cut ? ends.Far.Cut->Seen : 0;
    // While the list moves, rows only appear and disappear gradually.
    const bool hidesLastRow = goesOn && rests && ends.Far.Cut && ends.Far.Cut->HardlyShows();
    ShowFade(NearFade, seenNear, ends.Along);
    ShowFade(FarFade, hidesLastRow ? 0 : seenFar, ends.Along);
    FitMask(view, ends, hidesLastRow);
}

// The mask usually covers what lies beyond the view. To hide the last row it ends before that.
void WholeRows::FitMask(const RectTransform& view, const Ends& ends, bool hidesLastRow) {
    const Ref<Mask> mask = view.Object().GetComponent<Mask>();
    if (!mask) return;
    // The frame around the chosen row is a little larger than the row. For the first row it would be cut off, so the
    // mask begins before the view.
    constexpr float Frame = 8;
    const bool isAtBeginning = !ends.IsMap && ends.Near.Hidden < Rounding;
    const float atBeginning = isAtBeginning ? -Frame : 0;
    const float atEnd = hidesLastRow ? ends.Far.Cut->LengthToHide(ends.Pitch) : 0;
    mask->SetInset(ends.Along == Axis::Across ? Margins{.Left = atBeginning, .Right = atEnd}
                                              : Margins{.Top = atBeginning, .Bottom = atEnd});
}

void WholeRows::ShowFade(const Ref<Image>& fade, float seen, Axis along) {
    constexpr float Longest = 48, Notch = 8;
    if (!fade) return;
    fade->Object().SetActive(seen > 0);
    if (seen <= 0) return;
    const float length = std::ceil(std::min(seen, Longest) / Notch) * Notch;
    fade->Rectangle().SetSizeOverAnchors(OnlyAlong(along, length));
}

bool WholeRows::Reveal(const RectTransform& part) {
    const Ref<ScrollView> list = GetComponent<ScrollView>();
    if (!list || !list->Content || !list->Viewport) return false;
    const std::array<Vector3, 4> corners = part.WorldCorners();
    const std::optional<Vector2> middle = list->Viewport->ToLocalPoint(((corners[0] + corners[2]) / 2).XY());
    if (!middle) return false;
    const Ref<Mask> mask = list->Viewport->Object().GetComponent<Mask>();
    const Rect view = list->Viewport->Area(), seenPart = mask ? mask->Inset().Inside(view) : view;
    const bool isInColumn = middle->X >= seenPart.X && middle->X < seenPart.X + seenPart.Width,
               isInLine = middle->Y >= seenPart.Y && middle->Y < seenPart.Y + seenPart.Height;
    if (list->Horizontal ? isInColumn : isInLine) return false;
    list->MoveBy(view.Center() - *middle);
    return true;
}
