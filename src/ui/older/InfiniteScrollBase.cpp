#include "ui/older/InfiniteScrollBase.h"

#include "engine/Numbers.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/WholeRows.h"
#include "ui/framework/ListTemplates.h"
#include "ui/older/InfiniteScrollBar.h"

COMPONENT(InfiniteScrollBase, Component,
          FIELDS(ScrollType, ViewTransform, ContentsTransform, OriginObject, OriginItem, ScrollBar, AutoFixing,
                 MinItemCount, BoxPadding, Padding, ColCount, ItemSizeState, ScrollTop, CorrectionTime),
          ACTIONS(Controll, Resize, SetLine))

static const bool hasRestingTemplate = ListTemplates::Register<InfiniteScrollBase>(
    [](const ListParts& parts, InfiniteScrollBase& list) {
        list.ViewTransform = parts.View;
        list.ContentsTransform = parts.Content;
        list.OriginObject = parts.RowObject;
        if (parts.RowObject) {
            list.OriginItem = parts.RowObject->GetComponent<RectTransform>();
            parts.RowObject->SetActive(false);
        }
        list.ColCount = std::max(static_cast<int>(parts.Entry.Number("columns", 1)), 1);
        list.Padding = parts.Entry.Number("gap", list.Padding);
        list.BoxPadding = parts.Entry.Number("pad", list.BoxPadding);
        FadeOutEnds(parts.Builder, &list.Object(), parts.View->Object(), !list.IsVertical());
        list.ScrollBar = InfiniteScrollBar::MakeFor(parts.Builder, list);
    },
    ListTemplates::Moves::ByItself);

// How many more lines have cells than fit into the view. The list can move that far before cells must follow.
static constexpr int SpareLines = 2;

float InfiniteScrollBase::Scrolled() const {
    return Onwards(ContentsTransform->AnchoredPosition());
}
void InfiniteScrollBase::ScrollTo(float distance) {
    Vector2 place = ContentsTransform->AnchoredPosition();
    if (IsVertical())
        place.Y = distance;
    else
        place.X = -distance;
    ContentsTransform->SetAnchoredPosition(place);
}
float InfiniteScrollBase::Length() const {
    return 2 * BoxPadding + Along(pitch) * Lines() - Padding;
}
float InfiniteScrollBase::Scrollbottom() const {
    const float hidden = Length() - Along(ViewTransform->MeasuredSize());
    return std::max(hidden, 0.f); // a list that fits into the view doesn't move
}
bool InfiniteScrollBase::IsBeyondEnds() const {
    return Scrolled() < ScrollTop || Scrolled() > Scrollbottom();
}
int InfiniteScrollBase::LineHere() const {
    return std::clamp(TruncateToInt<int>(Scrolled() / Along(pitch)), 0, MaxLine());
}

void InfiniteScrollBase::Init() {
    if (builtFor) return;
    Canvas::ForceUpdate(); // so that the view has its final size
    if (!OriginItem) {
        Ref<SceneObject> copy = SceneObject::Copy(OriginObject, &ContentsTransform->Object());
        OriginItem = copy->GetComponent<RectTransform>();
        copy->SetActive(false);
    }
    for (const Ref<RectTransform>& rectangle : {ContentsTransform, OriginItem}) {
        rectangle->SetAnchor({0, 1});
        rectangle->SetPivot({0, 1});
    }
    for (int cell = 0; cell < BaseItems.Count(); ++cell) {
        if (!BaseItems[cell]) continue;
        CurrentSelectItem(cell, false); // a mark that lies in the cell would go with it
        SceneObject::Destroy(Ref<SceneObject>(&BaseItems[cell]->Object()));
    }
    BaseItems.Clear();
    FitTemplate();
    Vector3 scale = OriginItem->Object().LocalScale();
    pitch = {OriginItem->Width() * scale.X + Padding, OriginItem->Height() * scale.Y + Padding};
    builtFor = ViewTransform->MeasuredSize();
    OriginItem->SetAnchoredPosition({BoxPadding, -BoxPadding});
    const int lines = TruncateToInt<int>(Along(*builtFor) / std::max(Along(pitch), 1.f)) + SpareLines;
    for (int i = 0; i < lines * ColCount; ++i) {
        Ref<SceneObject> copy = SceneObject::Copy(&OriginItem->Object(), &ContentsTransform->Object());
        BaseItems.Add(copy->GetComponent<RectTransform>());
        PlaceCell(i, i / ColCount, i % ColCount);
    }
    ViewTransform->SetPivotInPlace({0, 1});
}

// Makes the cells of a line fill the width of the view, or its height if the list moves sideways.
void InfiniteScrollBase::FitTemplate() {
    if (ItemSizeState == ITEM_SIZE_STATE::CUSTOM_SIZE) return;
    float room = Across(ViewTransform->MeasuredSize()) - 2 * BoxPadding - Padding * (ColCount - 1);
    float cell = std::max(room / ColCount, 1.f), before = Across(OriginItem->MeasuredSize());
    float factor = before > 0 ? cell / before : 1;
    if (ItemSizeState == ITEM_SIZE_STATE::SCALING_SIZE) {
        OriginItem->Object().SetLocalScale({factor, factor, factor});
        return;
    }
    Vector2 size = OriginItem->MeasuredSize();
    float &across = IsVertical() ? size.X : size.Y, &along = IsVertical() ? size.Y : size.X;
    across = cell;
    if (ItemSizeState == ITEM_SIZE_STATE::RATIO_SIZE) along *= factor;
    OriginItem->SetMeasuredSize(size);
}

void InfiniteScrollBase::ComputeDataCount() {
    const float length = Length(), view = Along(ViewTransform->MeasuredSize());
    if (IsVertical())
        ContentsTransform->SetHeight(length);
    else
        ContentsTransform->SetWidth(length);
    if (ScrollBar) ScrollBar->SetScrollbar(ScrollType, length > 0 ? view / length : 1);
}

void InfiniteScrollBase::Resize() {
    builtFor.reset();
    if (!Object().ActiveInHierarchy()) return;
    Init();
    ComputeDataCount();
    CurrentLine = LineHere();
    SetData();
    CheckStop();
}

void InfiniteScrollBase::PlaceCell(int cell, int line, int cross) {
    int x = IsVertical() ? cross : line, y = IsVertical() ? line : cross;
    BaseItems[cell]->SetAnchoredPosition({BoxPadding + pitch.X * x, -(BoxPadding + pitch.Y * y)});
}

void InfiniteScrollBase::FillCell(int cell, int slot) {
    const bool hasEntry = slot < ElementCount;
    CurrentSelectItem(cell, false);
    SetItemData(cell, hasEntry ? slot : -1, slot < ItemCount());
    if (hasEntry) CurrentSelectItem(cell, true);
}

void InfiniteScrollBase::SetItemData(int _ItemIndex, int, bool _Active) {
    BaseItems[_ItemIndex]->Object().SetActive(_Active);
}

void InfiniteScrollBase::FillLine(int line) {
    for (int cross = 0; cross < ColCount; ++cross) {
        const int cell = CurrentItemIndex(line) + cross;
        FillCell(cell, line * ColCount + cross);
        PlaceCell(cell, line, cross);
    }
}
void InfiniteScrollBase::SetData() {
    for (int line = CurrentLine; line < CurrentLine + RowCount(); ++line) FillLine(line);
}

// Moves the cells of one line: with _bDown the top line to the bottom, otherwise the bottom line to the top.
void InfiniteScrollBase::UpdateData(bool _bDown) {
    CurrentLine += _bDown ? 1 : -1;
    FillLine(_bDown ? CurrentLine + RowCount() - 1 : CurrentLine);
}

void InfiniteScrollBase::ViewUpdate() {
    const int target = LineHere();
    if (std::abs(target - CurrentLine) >= RowCount()) { // no line keeps its cells
        CurrentLine = target;
        return SetData();
    }
    while (CurrentLine != target) UpdateData(CurrentLine < target);
}

void InfiniteScrollBase::MoveContents() {
    ScrollTo(Scrolled() + Speed);
}

void InfiniteScrollBase::SetSpeed(float speed) {
    constexpr float BeyondEnds = 0.4f; // there the content moves less than the finger
    Speed = IsBeyondEnds() ? speed * BeyondEnds : speed;
}

void InfiniteScrollBase::OnBeginDrag(PointerData& pointer) {
    std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (pointer.Button != PointerButton::Left || !point) return;
    prevDragPosition = Onwards(*point);
    if (state != SCROLL_STATE::SCROLL_CONTROL) state = SCROLL_STATE::SCROLL_DRAG;
}
void InfiniteScrollBase::DragTo(const PointerData& pointer) {
    std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (!point) return;
    SetSpeed(Onwards(*point) - prevDragPosition);
    prevDragPosition = Onwards(*point);
}
void InfiniteScrollBase::OnDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left && state == SCROLL_STATE::SCROLL_DRAG) DragTo(pointer);
}
void InfiniteScrollBase::OnEndDrag(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || state != SCROLL_STATE::SCROLL_DRAG) return;
    DragTo(pointer);
    state = SCROLL_STATE::SCROLL_SLIDE;
}

void InfiniteScrollBase::FollowFinger() {
    const bool bDrage = Speed != 0; // the finger has moved since the last step
    if (bDrage) MoveContents();
    Speed = 0;
    ViewUpdate();
}
void InfiniteScrollBase::GlideOn() {
    glide.Seconds += Clock::FrameTime();
    if (glide.Seconds > CorrectionTime) {
        state = SCROLL_STATE::SCROLL_STOP;
        return ScrollTo(glide.CorrectionEndPos);
    }
    ScrollTo(Lerp(glide.CorrectionStartPos, glide.CorrectionEndPos, Clamp01(glide.Seconds / CorrectionTime)));
}
void InfiniteScrollBase::Step() {
    if (builtFor && ViewTransform->MeasuredSize() != *builtFor) Resize();
    switch (state) {
    case SCROLL_STATE::SCROLL_DRAG: FollowFinger(); break;
    case SCROLL_STATE::SCROLL_SLIDE:
        MoveContents();
        ViewUpdate();
        CheckStop();
        break;
    case SCROLL_STATE::SCROLL_CORRECTION: GlideOn(); break;
    default: return;
    }
    LetBarFollow();
}

void InfiniteScrollBase::LateStep() {
    const Ref<WholeRows> rows = GetComponent<WholeRows>();
    if (rows && builtFor)
        rows->ShowEndsOf(*ViewTransform, *ContentsTransform, IsVertical() ? Axis::Down : Axis::Across,
                         state == SCROLL_STATE::SCROLL_STOP);
}

void InfiniteScrollBase::FixedStep() {
    // What remains of the speed in each step: beyond the ends of the list, and otherwise.
    constexpr float LeftBeyondEnds = 0.4f, LeftOnWay = 0.95f;
    if (state == SCROLL_STATE::SCROLL_SLIDE) Speed *= IsBeyondEnds() ? LeftBeyondEnds : LeftOnWay;
}

void InfiniteScrollBase::Correct(float target) {
    glide = {Scrolled(), target, 0};
    state = SCROLL_STATE::SCROLL_CORRECTION;
}

// Not beyond the ends of the list.
float InfiniteScrollBase::NearestLine() const {
    const float nearest = Along(pitch) * std::round(Scrolled() / Along(pitch));
    return std::clamp(nearest, ScrollTop, std::max(Scrollbottom(), ScrollTop));
}

void InfiniteScrollBase::CheckStop() {
    // Units per frame; with AutoFixing the list may stop earlier, as it then glides to a line.
    constexpr float Slow = 0.1f, SlowForLines = 1;
    if (std::abs(Speed) >= (AutoFixing ? SlowForLines : Slow)) return;
    Speed = 0;
    if (AutoFixing)
        Correct(NearestLine());
    else if (IsBeyondEnds())
        Correct(Scrolled() < ScrollTop ? ScrollTop : Scrollbottom());
    else
        state = SCROLL_STATE::SCROLL_STOP;
}

void InfiniteScrollBase::LetBarFollow() {
    const float end = Scrollbottom();
    if (ScrollBar && end != 0) ScrollBar->SetPosition(Clamp01(Scrolled() / end));
}

void InfiniteScrollBase::SetLine(int _Line) {
    const int line = std::max(_Line - 1, 0);
    CurrentLine = std::min(line, MaxLine());
    ScrollTo(std::min(Scrollbottom(), Along(pitch) * line));
    LetBarFollow();
    state = SCROLL_STATE::SCROLL_STOP;
    Speed = 0;
    SetData();
}

void InfiniteScrollBase::SetScrollPos(float _Pos) {
    ScrollTo(Scrollbottom() * _Pos);
    ViewUpdate();
}

void InfiniteScrollBase::Controll(bool _bControll) {
    if (_bControll) {
        state = SCROLL_STATE::SCROLL_CONTROL;
        Speed = 0;
    } else if (state == SCROLL_STATE::SCROLL_CONTROL) {
        state = SCROLL_STATE::SCROLL_STOP;
        CheckStop();
    }
}
