/*
 * Scrolls a list by itself, with dragging, sliding and gliding to rest, and shows many entries
 * with few rows. Init builds the rows, ComputeDataCount derives the limits from the number of
 * entries, and SetData fills the rows; Resize runs them in this order, since each needs the
 * results of the one before. The drag handlers set `state` and Speed, Step moves the content
 * accordingly, and ViewUpdate lets the rows follow. The rows form a ring: CurrentItemIndex is the
 * row at the top, and CurrentLine the line that it shows.
 */
#include "ui/framework/InfiniteScrollBase.h"

#include "engine/Numbers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/InfiniteScrollBar.h"
#include "ui/framework/ListTemplates.h"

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
            // The template row stays hidden; Init makes the visible rows as copies of it.
            parts.RowObject->SetActive(false);
        }
        // At least one column, because ColCount is a divisor in the line calculations.
        list.ColCount = std::max(static_cast<int>(parts.Entry.Number("columns", 1)), 1);
        list.Padding = parts.Entry.Number("gap", list.Padding);
        list.BoxPadding = parts.Entry.Number("pad", list.BoxPadding);
        list.ScrollBar = InfiniteScrollBar::MakeFor(parts.Builder, list);
    },
    ListTemplates::Moves::ByItself);

// How many more lines of rows there are than fit into the view. The list can move that far before rows must follow.
static constexpr int SpareLines = 2;

// What remains of the speed in each fixed step: beyond the ends of the list, and otherwise.
constexpr float LeftBeyondEnds = 0.4f, LeftOnWay = 0.95f;

float InfiniteScrollBase::Offset() const {
    return Along(ContentsTransform->AnchoredPosition());
}
void InfiniteScrollBase::SetOffset(float offset) {
    Vector2 place = ContentsTransform->AnchoredPosition();
    float& along = IsVertical() ? place.Y : place.X;
    along = offset;
    ContentsTransform->SetAnchoredPosition(place);
}
// Distance turns an offset into the length scrolled from the start, so that one comparison serves
// both directions. It is also used the other way, from length to offset.
bool InfiniteScrollBase::IsBeyondEnds() const {
    float at = Distance(Offset());
    return at < Distance(ScrollTop) || at > Distance(Scrollbottom);
}

void InfiniteScrollBase::Init() {
    // bInit means that building is still due, not that it is done.
    if (!bInit) return;
    Canvas::ForceUpdate(); // so that the view has its final size
    if (!OriginItem) {
        Ref<SceneObject> copy = SceneObject::Copy(OriginObject, &ContentsTransform->Object());
        OriginItem = copy->GetComponent<RectTransform>();
        copy->SetActive(false);
    }
    // Anchor and pivot are at the upper left, which PlaceRow relies on: it counts x to the right
    // and y downwards as negative.
    for (const Ref<RectTransform>& rectangle : {ContentsTransform, OriginItem}) {
        rectangle->SetAnchor({0, 1});
        rectangle->SetPivot({0, 1});
    }
    // A rebuild may need another number of rows, so the old ones go first.
    for (const Ref<RectTransform>& row : BaseItems)
        if (row) SceneObject::Destroy(Ref<SceneObject>(&row->Object()));
    BaseItems.Clear();
    // The template has to have its final size before the pitch is measured and the copies are
    // made.
    FitTemplate();
    Vector3 scale = OriginItem->Object().LocalScale();
    pitch = {OriginItem->Width() * scale.X + Padding, OriginItem->Height() * scale.Y + Padding};
    builtFor = ViewTransform->MeasuredSize();
    // A view of 500 with a pitch of 120 holds 4 whole lines, which makes 6 with the spare ones.
    // The lower limit of 1 avoids a division by zero.
    RowCount = TruncateToInt<int>(Along(builtFor) / std::max(Along(pitch), 1.f)) + SpareLines;
    OriginItem->SetAnchoredPosition({BoxPadding, -BoxPadding});
    CurrentItemIndex = 0;
    for (int i = 0; i < RowCount * ColCount; ++i) {
        Ref<SceneObject> copy = SceneObject::Copy(&OriginItem->Object(), &ContentsTransform->Object());
        BaseItems.Add(copy->GetComponent<RectTransform>());
        PlaceRow(i, i / ColCount, i % ColCount);
    }
    ViewTransform->SetPivotInPlace({0, 1});
    bInit = false;
}

// Makes the cells of a line fill the width of the view, or its height if the list moves sideways.
void InfiniteScrollBase::FitTemplate() {
    if (ItemSizeState == ITEM_SIZE_STATE::CUSTOM_SIZE) return;
    // With a view 640 wide, 3 columns, and padding and gap of 10, the room is 640 - 20 - 20 = 600,
    // so each cell gets 200. A template 100 wide then has factor 2: scaling enlarges it as a
    // whole, RATIO_SIZE doubles its length too, and otherwise just the width changes.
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
    // MinItemCount can ask for more places than there are entries; FillRow shows the surplus as
    // empty rows.
    ItemCount = std::max(ElementCount, MinItemCount);
    const int lines = (ItemCount + ColCount - 1) / ColCount;
    // The last line has no gap after it: 10 items in 3 columns are 4 lines, and with pitch 110,
    // gap 10 and BoxPadding 5 the length is 10 + 440 - 10 = 440.
    const float length = 2 * BoxPadding + Along(pitch) * lines - Padding;
    const float view = Along(ViewTransform->MeasuredSize());
    // The last top line at which the rows still end with the list: 20 lines and 6 lines of rows
    // give 14.
    MaxLine = std::max(lines - RowCount, 0);
    Scrollbottom = Distance(std::max(length - view, 0.f)); // a list that fits into the view doesn't move
    if (ScrollBar) ScrollBar->SetScrollbar(ScrollType, length > 0 ? view / length : 1);
}

void InfiniteScrollBase::Resize() {
    // Set before the check, so that a hidden list remembers that it has to be rebuilt and the next
    // Init does it.
    bInit = true;
    if (!Object().ActiveInHierarchy()) return;
    Init();
    ComputeDataCount();
    // The rebuilt list may have fewer lines than before, and CurrentLine must stay within them.
    CurrentLine = std::clamp(CurrentLine, 0, MaxLine);
    SetData();
    CheckStop();
}

void InfiniteScrollBase::PlaceRow(int row, int line, int cross) {
    int x = IsVertical() ? cross : line, y = IsVertical() ? line : cross;
    BaseItems[row]->SetAnchoredPosition({BoxPadding + pitch.X * x, -(BoxPadding + pitch.Y * y)});
}

// Slots past ItemCount hide the row, and those between ElementCount and ItemCount show it without
// an entry, as -1. The selection is taken off before the row gets its new entry and set again
// afterwards, so that it doesn't carry over.
void InfiniteScrollBase::FillRow(int row, int slot) {
    if (slot >= ItemCount) return SetItemData(row, -1, false);
    CurrentSelectItem(row, false);
    if (slot >= ElementCount) return SetItemData(row, -1, true);
    SetItemData(row, slot, true);
    CurrentSelectItem(row, true);
}

// Just shows or hides the row; the slot is ignored here.
void InfiniteScrollBase::SetItemData(int _ItemIndex, int, bool _Active) {
    BaseItems[_ItemIndex]->Object().SetActive(_Active);
}

void InfiniteScrollBase::SetData() {
    // All rows are placed anew from the first, so the ring begins at 0 again.
    CurrentItemIndex = 0;
    for (int row = 0; row < BaseItems.Count(); ++row) {
        int line = std::max(CurrentLine, 0) + row / ColCount;
        FillRow(row, line * ColCount + row % ColCount);
        PlaceRow(row, line, row % ColCount);
    }
}

// Moves one line of rows: with _bDown the top line to the bottom, otherwise the bottom line to the top.
void InfiniteScrollBase::UpdateData(bool _bDown) {
    const int rows = BaseItems.Count();
    // With 12 rows in 2 columns and the top at 10, the last line begins at (10 + 12 - 2) % 12 = 8.
    // Moving down refills rows 10 and 11 for the bottom, and the top becomes 0.
    const int top = CurrentItemIndex, last = (top + rows - ColCount) % rows;
    const auto fill = [this](int firstRow, int line) {
        for (int cross = 0; cross < ColCount; ++cross) {
            FillRow(firstRow + cross, std::max(line, 0) * ColCount + cross);
            PlaceRow(firstRow + cross, line, cross);
        }
    };
    if (_bDown) {
        CurrentItemIndex = (top + ColCount) % rows;
        ++CurrentLine;
        fill(top, CurrentLine + RowCount - 1);
    } else {
        CurrentItemIndex = last;
        --CurrentLine;
        fill(last, CurrentLine);
    }
}

void InfiniteScrollBase::ViewUpdate() {
    if (BaseItems.Empty()) return;
    const int target = std::clamp(TruncateToInt<int>(Distance(Offset()) / Along(pitch)), 0, MaxLine);
    if (std::abs(target - CurrentLine) > RowCount) { // too far to move the rows line by line
        CurrentLine = target;
        return SetData();
    }
    while (CurrentLine != target) UpdateData(CurrentLine < target);
}

void InfiniteScrollBase::MoveContents() {
    SetOffset(Offset() + Speed);
}

void InfiniteScrollBase::SetSpeed(float speed) {
    // Beyond the ends the content follows the finger at 40 percent, so a move of 10 becomes 4.
    Speed = IsBeyondEnds() ? speed * LeftBeyondEnds : speed;
}

void InfiniteScrollBase::OnBeginDrag(PointerData& pointer) {
    std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (pointer.Button != PointerButton::Left || !point) return;
    prevDragPosition = Along(*point);
    // Under Controll the state stays, and OnDrag and OnEndDrag then ignore the finger. Otherwise a
    // touch also takes over a list that is still sliding or gliding.
    if (state != SCROLL_STATE::SCROLL_CONTROL) state = SCROLL_STATE::SCROLL_DRAG;
    bDrage = true;
}
void InfiniteScrollBase::DragTo(const PointerData& pointer) {
    std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (!point) return;
    // Speed is the way since the last event, and after release it carries the slide on.
    SetSpeed(Along(*point) - prevDragPosition);
    prevDragPosition = Along(*point);
    bDrage = true;
}
void InfiniteScrollBase::OnDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left && state == SCROLL_STATE::SCROLL_DRAG) DragTo(pointer);
}
void InfiniteScrollBase::OnEndDrag(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || state != SCROLL_STATE::SCROLL_DRAG) return;
    DragTo(pointer);
    state = SCROLL_STATE::SCROLL_SLIDE;
}

void InfiniteScrollBase::Step() {
    // Only a list that has been built is compared; when its view has changed size, the number of
    // rows may no longer fit.
    if (!bInit && ViewTransform->MeasuredSize() != builtFor) Resize();
    switch (state) {
    case SCROLL_STATE::SCROLL_DRAG:
        // DragTo sets bDrage and each Step clears it. Without this, the last speed would keep
        // moving the content under a resting finger.
        if (!bDrage) SetSpeed(0); // the finger doesn't move
        bDrage = false;
        MoveContents();
        ViewUpdate();
        break;
    case SCROLL_STATE::SCROLL_SLIDE:
        MoveContents();
        ViewUpdate();
        CheckStop();
        break;
    case SCROLL_STATE::SCROLL_CORRECTION:
        time += Clock::FrameTime();
        if (time > CorrectionTime) {
            // Ends on the exact target, whatever the length of the last frame. The rows aren't
            // moved along during the glide.
            SetOffset(CorrectionEndPos);
            state = SCROLL_STATE::SCROLL_STOP;
        } else
            SetOffset(Lerp(CorrectionStartPos, CorrectionEndPos, Clamp01(time / CorrectionTime)));
        break;
    default: return;
    }
    LetBarFollow();
}

// Slows down in fixed steps, so that the slide doesn't depend on the frame rate. Beyond an end, a
// speed of 20 falls to 8, 3.2, 1.28 and 0.51.
void InfiniteScrollBase::FixedStep() {
    if (state == SCROLL_STATE::SCROLL_SLIDE) Speed *= IsBeyondEnds() ? LeftBeyondEnds : LeftOnWay;
}

void InfiniteScrollBase::Correct(float target) {
    time = 0;
    CorrectionStartPos = Offset();
    CorrectionEndPos = target;
    state = SCROLL_STATE::SCROLL_CORRECTION;
}

// The offset of the nearest whole line, but not beyond the end of the list.
float InfiniteScrollBase::NearestLine() const {
    const float start = Distance(ScrollTop), end = std::max(Distance(Scrollbottom), start);
    // With pitch 100, offset 370 and CurrentLine 3, the rest of 0.7 rounds to 1, so the list
    // glides to 400, or to its end if that comes first.
    const long below = std::clamp(std::lround(Distance(Offset()) / Along(pitch) - CurrentLine), 0L, long{SpareLines});
    return Distance(std::clamp(Along(pitch) * (CurrentLine + below), start, end));
}

void InfiniteScrollBase::CheckStop() {
    // Units per frame; with AutoFixing the list may stop earlier, as it then glides to a line.
    constexpr float Slow = 0.1f, SlowForLines = 1;
    // While it is faster, the state stays as it is and a slide goes on.
    if (std::abs(Speed) >= (AutoFixing ? SlowForLines : Slow)) return;
    Speed = 0;
    if (AutoFixing)
        Correct(NearestLine());
    else if (IsBeyondEnds())
        Correct(Distance(Offset()) < Distance(ScrollTop) ? ScrollTop : Scrollbottom);
    else
        state = SCROLL_STATE::SCROLL_STOP;
}

void InfiniteScrollBase::LetBarFollow() {
    // Scrollbottom is 0 when everything fits, and there is nothing to divide by. Offsets beyond
    // the ends are shown as 0 or 1.
    if (ScrollBar && Scrollbottom != 0) ScrollBar->SetPosition(Clamp01(Offset() / Scrollbottom));
}

void InfiniteScrollBase::SetLine(int _Line) {
    int line = std::max(_Line - 1, 0);
    CurrentLine = std::min(line, MaxLine);
    SetOffset(Distance(std::min(Distance(Scrollbottom), Along(pitch) * line)));
    LetBarFollow();
    state = SCROLL_STATE::SCROLL_STOP;
    Speed = 0;
    // The jump may be of any length, so all rows are filled anew. MaxLine and Scrollbottom must
    // already match the entries.
    SetData();
}

void InfiniteScrollBase::SetScrollPos(float _Pos) {
    // 0 is the start and 1 the end; other values aren't clamped. The state and the bar are left as
    // they are.
    SetOffset(Scrollbottom * _Pos);
    ViewUpdate();
}

// While control is on, drags are ignored and Step moves nothing. SetLine ends it too, and then
// switching it off changes nothing.
void InfiniteScrollBase::Controll(bool _bControll) {
    if (_bControll) {
        state = SCROLL_STATE::SCROLL_CONTROL;
        Speed = 0;
    } else if (state == SCROLL_STATE::SCROLL_CONTROL) {
        state = SCROLL_STATE::SCROLL_STOP;
        // With the speed at 0 this settles the list at once: it glides to a line or back from
        // beyond an end, or just stays.
        CheckStop();
    }
}
