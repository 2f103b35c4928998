/*
 * Shows a long list with a small stock of cells. Init builds the cells and measures pitch, the
 * step between them, on which the positions, lengths and line numbers depend, so it has to run
 * before the list is filled or scrolled. ComputeDataCount then sets the length of the content, and
 * SetLine or SetData fill the cells from CurrentLine on. When the content has moved, ViewUpdate
 * compares CurrentLine with the line now at the top and refills just the lines that came in, or
 * all if the jump was long.
 */
#include "ui/older/InfiniteScrollBase.h"

#include "engine/Numbers.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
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
        // At least 1, since line counts and cell places are divided by ColCount.
        list.ColCount = std::max(static_cast<int>(parts.Entry.Number("columns", 1)), 1);
        list.Padding = parts.Entry.Number("gap", list.Padding);
        list.BoxPadding = parts.Entry.Number("pad", list.BoxPadding);
        FadeOutEnds(parts.Builder, &list.Object(), parts.View->Object(), !list.IsVertical());
        list.ScrollBar = InfiniteScrollBar::MakeFor(parts.Builder, list);
    },
    ListTemplates::Moves::ByItself);

// --- Its measures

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
    // Each pitch contains one Padding, and the last line needs none behind it. Ten lines of pitch
    // 110 with both paddings at 10 give 20 + 1100 - 10 = 1110.
    return 2 * BoxPadding + Along(pitch) * Lines() - Padding;
}
float InfiniteScrollBase::Scrollbottom() const {
    const float hidden = Length() - Along(ViewTransform->MeasuredSize());
    return std::max(hidden, 0.f); // a list that fits into the view doesn't move
}
int InfiniteScrollBase::LineHere() const {
    return std::clamp(TruncateToInt<int>(Scrolled() / Along(pitch)), 0, MaxLine());
}

// --- Creating cells

void InfiniteScrollBase::Init() {
    // Further calls do nothing until Resize empties builtFor.
    if (builtFor) return;
    Canvas::ForceUpdate(); // so that the view has its final size
    if (!OriginItem) {
        const Ref<SceneObject> copy = SceneObject::Copy(OriginObject, &ContentsTransform->Object());
        OriginItem = copy->GetComponent<RectTransform>();
        copy->SetActive(false);
    }
    // With anchor and pivot at the top left corner, places count from there: right is plus X and
    // down is minus Y. PlaceCell and ScrollTo rely on it.
    for (const Ref<RectTransform>& rectangle : {ContentsTransform, OriginItem}) {
        rectangle->SetAnchor({0, 1});
        rectangle->SetPivot({0, 1});
    }
    RemoveCells();
    FitTemplate();
    const Vector3 scale = OriginItem->Object().LocalScale();
    // SCALING_SIZE changes the scale but not the width, so the scale must be multiplied in: 200
    // wide at scale 0.5 with Padding 10 gives a pitch of 110.
    pitch = {OriginItem->Width() * scale.X + Padding, OriginItem->Height() * scale.Y + Padding};
    OriginItem->SetAnchoredPosition({BoxPadding, -BoxPadding});
    builtFor = ViewTransform->MeasuredSize();
    // The list can move so many lines beyond those that fit into the view before cells must follow.
    constexpr int SpareLines = 2;
    // A view of 600 with a pitch of 110 gets 5 + 2 = 7 lines. RowCount is later derived from the
    // cells made here. The lower limit of 1 avoids dividing by zero.
    const int lines = TruncateToInt<int>(Along(*builtFor) / std::max(Along(pitch), 1.f)) + SpareLines;
    for (int i = 0; i < lines * ColCount; ++i) {
        const Ref<SceneObject> copy = SceneObject::Copy(&OriginItem->Object(), &ContentsTransform->Object());
        BaseItems.Add(copy->GetComponent<RectTransform>());
        PlaceCell(i, i / ColCount, i % ColCount);
    }
    ViewTransform->SetPivotInPlace({0, 1});
}

void InfiniteScrollBase::RemoveCells() {
    for (int cell = 0; cell < BaseItems.Count(); ++cell) {
        if (!BaseItems[cell]) continue;
        CurrentSelectItem(cell, false); // a mark that lies in the cell would go with it
        SceneObject::Destroy(Ref<SceneObject>(&BaseItems[cell]->Object()));
    }
    BaseItems.Clear();
}

void InfiniteScrollBase::FitTemplate() {
    if (ItemSizeState == ITEM_SIZE_STATE::CUSTOM_SIZE) return;
    // A breadth of 400 with both paddings at 10 and three columns leaves 400 - 20 - 20 = 360, so
    // 120 for each cell.
    const float room = Across(ViewTransform->MeasuredSize()) - 2 * BoxPadding - Padding * (ColCount - 1);
    const float cell = std::max(room / ColCount, 1.f);
    Vector2 size = OriginItem->MeasuredSize();
    // These refer into size, so writing to them changes what SetMeasuredSize gets below.
    float &across = IsVertical() ? size.X : size.Y, &along = IsVertical() ? size.Y : size.X;
    // A template of 100 x 50 that needs a breadth of 120 has the factor 1.2. FIXED_SIZE makes it
    // 120 x 50, RATIO_SIZE 120 x 60, and SCALING_SIZE keeps 100 x 50 at scale 1.2.
    const float factor = across > 0 ? cell / across : 1;
    if (ItemSizeState == ITEM_SIZE_STATE::SCALING_SIZE)
        return OriginItem->Object().SetLocalScale({factor, factor, factor});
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
    // In an inactive object only builtFor is emptied, so that the next Init builds the cells anew.
    if (!Object().ActiveInHierarchy()) return;
    Init();
    ComputeDataCount();
    // Needs the new pitch and the new number of cells, and SetData needs this line. CheckStop
    // comes last, as the new size may have left the content beyond an end.
    CurrentLine = LineHere();
    SetData();
    CheckStop();
}

// --- Filling them

void InfiniteScrollBase::PlaceCell(int cell, int line, int cross) {
    const int x = IsVertical() ? cross : line, y = IsVertical() ? line : cross;
    BaseItems[cell]->SetAnchoredPosition({BoxPadding + pitch.X * x, -(BoxPadding + pitch.Y * y)});
}

void InfiniteScrollBase::FillCell(int cell, int slot) {
    // With 5 entries and MinItemCount 8, slots 0 to 4 show entries, 5 to 7 are shown empty, and
    // those from 8 on are hidden.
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
    // RowCount lines in a row have different remainders, so no cell is filled twice.
    for (int line = CurrentLine; line < CurrentLine + RowCount(); ++line) FillLine(line);
}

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

// --- Where it stands

void InfiniteScrollBase::SetLine(int _Line) {
    const int line = std::max(_Line - 1, 0);
    // CurrentLine and the scrolled distance are limited separately: close to the end the wanted
    // line can't reach the top of the view, but the cells must still cover the last lines.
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
