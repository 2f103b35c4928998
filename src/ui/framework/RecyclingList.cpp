/*
 * Spreads a small pool of rows over a long list by arithmetic: an entry uses the row at its number
 * modulo the pool, and its line and cell give its place. A new count goes through SetCount, which
 * fits the content before it lays or refreshes rows. Scrolling goes through
 * InfinitScrollOnValueChanged, which chooses the first line and moves only the rows that changed
 * sides. Both rely on itemSize, so Prepare has to measure the rows first, and both share firstLine
 * and DataCnt.
 */
#include "ui/framework/RecyclingList.h"

#include "engine/FrameTimes.h"
#include "engine/Numbers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/RowsAhead.h"
#include "ui/framework/UICon.h"

COMPONENT(RecyclingList, Component,
          FIELDS(UICon, ScrollRect, Content, ViewPort, Type, fPadTop, fPadBot, fSpacing, fOverlap, AddExpandLine,
                 RowsFill, LinesFill, list_ListItem),
          ACTIONS(InfinitScrollOnValueChanged))

void RecyclingList::Prepare() {
    if (IsPrepared()) return;
    Canvas::ForceUpdate(); // the window may be new, so that its sizes aren't calculated yet
    if (!ScrollRect) ScrollRect = GetComponent<ScrollView>();
    if (!Content) Content = Object().Child(0)->GetComponent<RectTransform>();
    if (!ViewPort) ViewPort = Content->Object().Parent()->GetComponent<RectTransform>();
    const bool hasRow = !list_ListItem.Empty() && list_ListItem[0];
    itemSize = hasRow ? list_ListItem[0]->_RectOwn().MeasuredSize() : Vector2{80, 80};
    // At least 1, because a length of 0 means that the list isn't prepared, and MakeRows divides
    // by it.
    itemSize = {std::max(itemSize.X, 1.f), std::max(itemSize.Y, 1.f)};
    leastLength = Length();
}

float RecyclingList::ViewLength() const {
    return isAcross ? ViewPort->Width() : ViewPort->Height();
}
float RecyclingList::OffsetRange() const {
    return std::max((isAcross ? Content->Width() : Content->Height()) - ViewLength(), 0.f);
}
float RecyclingList::Offset() const {
    // Scrolling on moves the content left, to negative X, or up, to positive Y. The offset grows
    // in both cases.
    return isAcross ? -Content->AnchoredPosition().X : Content->AnchoredPosition().Y;
}
void RecyclingList::MoveContentTo(float offset) {
    Vector2 place = Content->AnchoredPosition();
    Content->SetAnchoredPosition(isAcross ? Vector2{-offset, place.Y} : Vector2{place.X, offset});
    ScrollRect->StopMovement();
    InfinitScrollOnValueChanged();
}

bool RecyclingList::HasOtherView() const {
    return ViewPort->MeasuredSize() != fittedView || Cells() != fittedCells;
}
bool RecyclingList::Fit() {
    const bool hasOtherRows = HasOtherView() && FitRows();
    // A statement of its own, as || would skip ShareView whenever the rows have changed.
    const bool hasOtherLines = ShareView();
    // The last line has no gap behind it. With pads of 10 and 20, lines of 100, spacing 15 and no
    // overlap, 3 vertical lines need 10 + 115 * 2 + 100 + 20 = 360.
    const float length = BeforeLines() + Pitch() * (full_line() - 1) + Length() + BehindLines();
    if (isAcross)
        Content->SetWidth(length);
    else
        Content->SetHeight(length);
    ShowBar();
    return hasOtherRows || hasOtherLines;
}
bool RecyclingList::FitRows() {
    const Vector2 view = ViewPort->MeasuredSize();
    const int cells = Cells();
    // Has to be compared before the fitted values are overwritten below.
    const bool hasOtherCells = cells != fittedCells || (RowsFill && Across(view) != Across(fittedView));
    fittedView = view;
    fittedCells = cells;
    if (list_ListItem.Empty()) return false;
    if (RowsFill) ShareLine();
    const bool hasNewRows = MakeRows();
    return hasOtherCells || hasNewRows;
}
void RecyclingList::ShareLine() {
    const float gaps = fSpacing * (fittedCells + 1); // between the rows, and at both ends of the line
    float& share = isAcross ? itemSize.Y : itemSize.X;
    // A view 500 wide with 4 cells and spacing 15 has gaps of 75, so each row gets (500 - 75) / 4
    // = 106.25.
    share = std::max((Across(fittedView) - gaps) / fittedCells, 1.f);
    for (const Ref<ListItem>& row : list_ListItem) row->_RectOwn().SetMeasuredSize(itemSize);
}
bool RecyclingList::MakeRows() {
    const FramePart part("making rows of", [this] { return UICon ? UICon->Object().Name() : ""; });
    const int before = list_ListItem.Count(), present = (before + fittedCells - 1) / fittedCells;
    // Makes whole lines, as the pool moves by lines, and never fewer than are present: 10 rows in
    // 3 cells count as 4 lines. It divides by leastLength, because lines that LinesFill has
    // enlarged can shrink again when entries are added.
    const int rows = std::max(LinesFor(*this, ViewLength() / leastLength), present) * fittedCells;
    while (list_ListItem.Count() < rows) AddRow(*this);
    return before < rows;
}

bool RecyclingList::ShareView() {
    const int lines = full_line();
    if (!LinesFill || lines == 0) return false;
    float& length = isAcross ? itemSize.X : itemSize.Y;
    const float gaps = fSpacing * static_cast<float>(lines - 1);
    const float room = ViewLength() - BeforeLines() - gaps - BehindLines();
    // With a view of 600, spacing 15, no pads and a least length of 100, 2 lines grow to floor(585
    // / 2) = 292. For 10 lines the share would be 46, so they stay at 100 and the list scrolls.
    const float wanted = std::max(leastLength, std::floor(room / static_cast<float>(lines)));
    if (wanted == length) return false;
    length = wanted;
    for (const Ref<ListItem>& row : list_ListItem) row->_RectOwn().SetMeasuredSize(itemSize);
    return true;
}

void RecyclingList::ShowBar() {
    Ref<Scrollbar> bar = isAcross ? ScrollRect->HorizontalBar : ScrollRect->VerticalBar;
    if (bar) bar->Object().SetActive(OffsetRange() > 0);
}

bool RecyclingList::HideWithoutCells() {
    // Places and line numbers are divided by Cells(), so a list without a cell must stop here.
    if (Cells() >= 1) return false;
    Log::Warning("InfinitScroll - ScrollListSet  Error - ColumnCnt : {}", Cells());
    for (const Ref<ListItem>& row : list_ListItem) row->Object().SetActive(false);
    return true;
}
void RecyclingList::ScrollListSet(int dataCnt) {
    constexpr float Top = 1, Left = 0;
    Prepare();
    if (HideWithoutCells()) return;
    SetCount(dataCnt, true);
    // The vertical position runs from 1 at the top to 0 at the bottom, the horizontal one from 0
    // at the left to 1.
    if (isAcross)
        ScrollRect->SetHorizontalPosition(Left);
    else
        ScrollRect->SetVerticalPosition(Top);
    InfinitScrollOnValueChanged();
}
void RecyclingList::ChangeDataCnt(int dataCnt) {
    // An empty list may not be measured yet. ScrollListSet prepares it.
    if (DataCnt == 0) return ScrollListSet(dataCnt);
    if (HideWithoutCells()) return;
    SetCount(dataCnt, false);
    InfinitScrollOnValueChanged();
}

void RecyclingList::RefreshListItem(bool CheckAvtive) {
    Refresh(CheckAvtive);
}
void RecyclingList::RefreshListItem(int dataCount, bool CheckAvtive) {
    if (dataCount == DataCnt)
        RefreshListItem(CheckAvtive);
    else
        ScrollListSet(dataCount);
}
void RecyclingList::SetCount(int dataCnt, bool isNew) {
    DataCnt = std::max(dataCnt, 0);
    // Fit needs the new DataCnt, and LastFirstLine needs the pool that Fit may have enlarged.
    const bool hasOtherRows = Fit();
    if (isNew)
        LayRows(0);
    else if (hasOtherRows || firstLine > LastFirstLine())
        LayRows(std::min(firstLine, LastFirstLine()));
    else
        Refresh(false);
}

void RecyclingList::LayRows(int line) {
    firstLine = line;
    const int first = line * Cells();
    for (int i = 0; i < list_ListItem.Count(); ++i) {
        RowOf(first + i)->Object().SetSiblingIndex(i);
        Show(first + i);
    }
}

// Moves rows from one end to the other, and fills them with the entries that come next there.
void RecyclingList::MoveRows(int line) {
    // After a jump of a whole pool or more, no row keeps its entry.
    if (std::abs(line - firstLine) >= PoolLines()) return LayRows(line);
    const int rows = list_ListItem.Count(), before = firstLine * Cells(), first = line * Cells();
    firstLine = line;
    for (int entry = before + rows; entry < first + rows; ++entry) {
        RowOf(entry)->Object().SetAsLastSibling();
        Show(entry);
    }
    // Scrolling back. It counts down, since each row is put in front of the one before.
    for (int entry = before - 1; entry >= first; --entry) {
        RowOf(entry)->Object().SetAsFirstSibling();
        Show(entry);
    }
}

void RecyclingList::InfinitScrollOnValueChanged() {
    // The scroll view can report a movement before the list has been filled for the first time.
    if (!IsPrepared() || Cells() < 1 || list_ListItem.Empty()) return;
    if (HasOtherView() && Fit()) LayRows(std::min(firstLine, LastFirstLine()));
    const float moved = isAcross ? ScrollRect->HorizontalPosition() : 1 - ScrollRect->VerticalPosition();
    const float start = moved * OffsetRange() - fPadTop, end = start + ViewLength();
    const int firstWanted = TruncateToInt<int>(std::floor(start / Pitch() - AddExpandLine));
    const int lastWanted = TruncateToInt<int>(std::floor(end / Pitch() + AddExpandLine));
    // The rows don't move if they already contain all visible lines. Otherwise they move only as far as necessary.
    int line = firstLine;
    if (lastWanted >= line + PoolLines()) line = lastWanted - PoolLines() + 1;
    if (firstWanted < line) line = firstWanted;
    // A list pulled beyond its ends would ask for lines that don't exist.
    MoveRows(std::clamp(line, 0, LastFirstLine()));
    TellEnd();
}

// Tells the window that the player has scrolled to the end: once for each drag, and not when the list springs back.
void RecyclingList::TellEnd() {
    const float offset = Offset();
    const bool isAtEnd = DataCnt > 0 && offset > OffsetRange() - 1, movesOn = offset > lastOffset;
    const bool wasPulledOn = isPulledOn;
    lastOffset = offset;
    // With a range of 500, an offset that grows to 499.5 tells the window, and 505 right after it
    // doesn't. Springing back to 502 resets the flag, so the next pull tells it again.
    isPulledOn = isAtEnd && movesOn;
    if (isPulledOn && !wasPulledOn && UICon) UICon->ListEndReached(Type);
}

// Positions a row by its lower right corner: the end of its line, and the end of its cell.
void RecyclingList::Place(int entry) {
    const int line = entry / Cells(), cell = entry % Cells();
    const float lineEnd = BeforeLines() + Pitch() * line + Length();
    const float cellEnd = (fSpacing + Across(itemSize)) * (cell + 1);
    RowOf(entry)->_RectOwn().SetAnchoredPosition(isAcross ? Vector2{lineEnd, -cellEnd} : Vector2{cellEnd, -lineEnd});
}

void RecyclingList::Show(int entry) {
    Place(entry);
    // The pool can reach past the last entry, in a short list or an unfinished last line.
    if (entry < DataCnt)
        Fill(entry, true);
    else
        RowOf(entry)->Object().SetActive(false);
}

void RecyclingList::Fill(int entry, bool bData) {
    if (!UICon) {
        Log::Error("UiCon 설정오류");
        return;
    }
    const Ref<ListItem> item = RowOf(entry);
    // Has to be read before the row is activated. A row that was hidden counts as new even in a
    // refresh, as it may still hold another entry's content.
    bool isNew = bData || !item->Object().ActiveSelf();
    item->Object().SetActive(true);
    item->ListArr = entry;
    UICon->SetListItem(entry, item, isNew, Type);
}

void RecyclingList::Refresh(bool onlyShown) {
    const int first = firstLine * Cells();
    for (int entry = first; entry < first + list_ListItem.Count(); ++entry) {
        const Ref<ListItem> item = RowOf(entry);
        if (entry < DataCnt) {
            if (!onlyShown || item->Object().ActiveSelf()) Fill(entry, false);
        } else {
            // Deselected before it is hidden, as this row may show a different entry next time.
            item->DeSelectListItem();
            item->Object().SetActive(false);
        }
    }
}

// --- For developers

bool RecyclingList::CheckBase() const {
    std::string path;
    for (Ref<SceneObject> at(&Object()); at; at = at->Parent()) path = "/" + at->Name() + path;
    const Ref<LayoutGroup> layout = Content ? Content->GetComponent<LayoutGroup>() : nullptr;
    // An active layout group would arrange the rows itself, against the positions that Place sets.
    const bool movesRows = layout && layout->IsEnabled() && Object().ActiveInHierarchy();
    if (movesRows) Log::Warning("무한스크롤 사용중에 그리드레이아웃이 켜져있습니다.\n{}", path);
    if (list_ListItem.Empty() || !list_ListItem[0]) {
        Log::Warning("무한스크롤은 있는데 리스트아이템은 없는경우 . \n{}", path);
        return false;
    }
    // Before a list is first filled, it doesn't know its sizes.
    const float room = IsPrepared() ? ViewLength() - fPadTop - fPadBot : 0;
    if (room <= 0) return !movesRows;
    constexpr float Least = 1.3f, Most = 2; // how much of the view the rows fill
    // 10 lines with a pitch of 115 in a room of 800 give 1.44, which fits; 15 lines give 2.16, too
    // many.
    const float share = Pitch() * static_cast<float>(PoolLines()) / room;
    const bool isFitting = share >= Least && share <= Most;
    if (!isFitting) Log::Warning("너무 많은 ListItem이 있는것 같습니다 . {} / {} / {}\n{}", share, room, Pitch(), path);
    return !movesRows && isFitting;
}
