#include "ui/framework/InfinitScroll.h"

#include "engine/Numbers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/ListTemplates.h"
#include "ui/framework/UICon.h"

COMPONENT(InfinitScroll, Component,
          FIELDS(UICon, ScrollRect, Content, ViewPort, Type, ColumnCnt, fPadTop, fPadBot, fSpacing, AddExpandLine,
                 RowsFillWidth, list_ListItem),
          ACTIONS(InfinitScrollOnValueChanged, ResetLine, CheckBase))

static const bool hasTemplate = ListTemplates::Register<InfinitScroll>([](const ListParts& parts, InfinitScroll& list) {
    list.ScrollRect = parts.Scroll;
    list.ViewPort = parts.View;
    list.Content = parts.Content;
    if (parts.Row) list.list_ListItem = {parts.Row};
    list.ColumnCnt = std::max(static_cast<int>(parts.Entry.Number("columns", 1)), 1);
    list.fSpacing = parts.Entry.Number("gap", list.fSpacing);
    list.AddExpandLine = 1;
    list.RowsFillWidth = parts.RowFills;
});

void InfinitScroll::Init() {
    if (!ScrollRect) ScrollRect = GetComponent<ScrollView>();
    if (!Content) Content = Object().Child(0)->GetComponent<RectTransform>();
    if (!ViewPort) ViewPort = Content->Object().Parent()->GetComponent<RectTransform>();
    fListItemWidth = fListItemHeight = 80;
    if (list_ListItem.Empty() || !list_ListItem[0]) return;
    fListItemWidth = list_ListItem[0]->_RectOwn().Width();
    fListItemHeight = std::max(list_ListItem[0]->_RectOwn().Height(), 1.f);
}

// Brings size and number of the rows in line with the view, which grows and shrinks with the screen and has no size at
// all before it is first shown.
// True when the rows must be laid anew.
bool InfinitScroll::Fit() {
    Vector2 view = ViewPort->MeasuredSize();
    if (view == fittedView && ColumnCnt == fittedColumns) return false;
    fittedView = view;
    fittedColumns = ColumnCnt;
    if (list_ListItem.Empty()) return false;
    if (RowsFillWidth) {
        fListItemWidth = std::max((view.X - fSpacing * (ColumnCnt + 1)) / ColumnCnt, 1.f);
        for (const Ref<ListItem>& row : list_ListItem) row->_RectOwn().SetWidth(fListItemWidth);
    }
    int lines = TruncateToInt<int>(view.Y / fListItemHeight) + 4, present = list_ListItem.Count();
    lines = std::max(lines, (present + ColumnCnt - 1) / ColumnCnt);
    for (int i = present; i < lines * ColumnCnt; ++i) {
        Ref<SceneObject> copy = SceneObject::Copy(&list_ListItem[present - 1]->Object(), &Content->Object());
        copy->SetLocalScale(Vector3::One);
        list_ListItem.Add(copy->GetComponent<ListItem>());
    }
    return true;
}

void InfinitScroll::ScrollListSet(int dataCnt, bool _IsScroolUpdate, bool _IsUpOrDown) {
    if (fListItemHeight == 0) {
        Canvas::ForceUpdate(); // the window may have been made just now
        Init();
    }
    DataCnt = std::max(dataCnt, 0);
    if (ColumnCnt < 1) {
        Log::Warning("InfinitScroll - ScrollListSet  Error - ColumnCnt : {}", ColumnCnt);
        for (const Ref<ListItem>& row : list_ListItem) row->Object().SetActive(false);
        return;
    }
    bool isRefitted = Fit();
    full_line = (DataCnt + ColumnCnt - 1) / ColumnCnt;
    float position = ScrollRect->VerticalPosition();
    Content->SetHeight(fPadTop + fPadBot + fSpacing * (full_line - 1) + fListItemHeight * full_line);
    if (ScrollRect->VerticalBar) ScrollRect->VerticalBar->Object().SetActive(OffsetRange() > 0);
    if (!_IsScroolUpdate && !isRefitted && firstLine <= LastFirstLine()) {
        RefreshListItem(false);
        return;
    }
    if (_IsScroolUpdate) ScrollRect->SetVerticalPosition(_IsUpOrDown ? 1 : position);
    LayRows(_IsScroolUpdate ? 0 : std::min(firstLine, LastFirstLine()));
    if (!_IsUpOrDown) InfinitScrollOnValueChanged();
}

// Every row in its first place, from that line on.
void InfinitScroll::LayRows(int line) {
    firstLine = line;
    topRow = 0;
    for (int i = 0; i < list_ListItem.Count(); ++i) {
        list_ListItem[i]->Object().SetSiblingIndex(i);
        int entry = line * ColumnCnt + i;
        Place(i, entry);
        if (entry < DataCnt)
            Fill(i, entry, true);
        else
            list_ListItem[i]->Object().SetActive(false);
    }
}

void InfinitScroll::MoveRows(int line) {
    int count = list_ListItem.Count();
    if (std::abs(line - firstLine) >= PoolLines()) return LayRows(line);
    auto show = [&](int row, int entry) {
        Place(row, entry);
        if (entry < DataCnt)
            Fill(row, entry, true);
        else
            list_ListItem[row]->Object().SetActive(false);
    };
    for (; firstLine < line; ++firstLine) {
        for (int i = 0; i < ColumnCnt; ++i) {
            int row = topRow;
            topRow = (topRow + 1) % count;
            list_ListItem[row]->Object().SetAsLastSibling();
            show(row, firstLine * ColumnCnt + count + i);
        }
    }
    for (; firstLine > line; --firstLine) {
        for (int i = 1; i <= ColumnCnt; ++i) {
            topRow = (topRow + count - 1) % count;
            list_ListItem[topRow]->Object().SetAsFirstSibling();
            show(topRow, firstLine * ColumnCnt - i);
        }
    }
}

void InfinitScroll::InfinitScrollOnValueChanged() {
    if (fListItemHeight == 0 || ColumnCnt < 1 || list_ListItem.Empty()) return;
    if (Fit()) {
        if (ScrollRect->VerticalBar) ScrollRect->VerticalBar->Object().SetActive(OffsetRange() > 0);
        LayRows(std::min(firstLine, LastFirstLine()));
    }
    float view = ViewPort->Height();
    float top = (1 - ScrollRect->VerticalPosition()) * std::max(Content->Height() - view, 0.f) - fPadTop;
    int first = TruncateToInt<int>(std::floor(top / Pitch() - AddExpandLine));
    int last = TruncateToInt<int>(std::floor((top + view) / Pitch() + AddExpandLine));
    int line = std::min(std::max(firstLine, last - PoolLines() + 1), first);
    MoveRows(std::clamp(line, 0, LastFirstLine()));
}

void InfinitScroll::Place(int row, int entry) {
    int line = entry / ColumnCnt, column = entry % ColumnCnt;
    list_ListItem[row]->_RectOwn().SetAnchoredPosition(
        {(fListItemWidth + fSpacing) * (column + 1), -(Pitch() * line + fListItemHeight + fPadTop)});
}

void InfinitScroll::Fill(int row, int entry, bool bData) {
    Ref<ListItem> item = list_ListItem[row];
    bool isNew = bData || !item->Object().ActiveSelf();
    item->Object().SetActive(true);
    SetListItem(entry, item, isNew);
}

void InfinitScroll::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData) {
    if (!UICon) {
        Log::Error("UiCon 설정오류");
        return;
    }
    listItem->ListArr = listArr;
    UICon->SetListItem(listArr, listItem, bData, Type);
}

void InfinitScroll::RefreshListItem(bool CheckAvtive) {
    for (int place = 0; place < list_ListItem.Count(); ++place) {
        int row = RowAt(place), entry = firstLine * ColumnCnt + place;
        Ref<ListItem> item = list_ListItem[row];
        if (entry >= DataCnt) {
            if (item->Object().ActiveSelf()) item->DeSelectListItem();
            item->Object().SetActive(false);
        } else if (!CheckAvtive || item->Object().ActiveSelf())
            Fill(row, entry, false);
    }
}

void InfinitScroll::RefreshListItem(int dataCount, bool CheckAvtive) {
    if (dataCount == DataCnt)
        RefreshListItem(CheckAvtive);
    else
        ScrollListSet(dataCount, true, true);
}

void InfinitScroll::ChangeDataCnt(int dataCnt) {
    bool wasEmpty = DataCnt == 0;
    ScrollListSet(dataCnt, wasEmpty, true);
    if (!wasEmpty) InfinitScrollOnValueChanged();
}

float InfinitScroll::OffsetRange() const {
    return std::max(Content->Height() - ViewPort->Height(), 0.f);
}
void InfinitScroll::MoveContentTo(float offset) {
    Content->SetAnchoredPosition({Content->AnchoredPosition().X, offset});
    ScrollRect->StopMovement();
    InfinitScrollOnValueChanged();
}

int InfinitScroll::SaveLine() {
    if (!Content) return 0;
    fSaveContentY = Content->AnchoredPosition().Y;
    return TruncateToInt<int>(std::ceil((fSaveContentY - fPadTop) / Pitch()));
}

void InfinitScroll::SetLine(int iLine) {
    if (iLine < 1) return ResetLine();
    int visible = TruncateToInt<int>(std::ceil((ViewPort->Height() - fPadTop - fPadBot) / Pitch()));
    float offset = fSaveContentY;
    if (iLine > full_line - visible)
        offset = OffsetRange();
    else if (fSaveContentY == 0)
        offset = fPadTop + fListItemHeight * iLine + fSpacing * (iLine - 1);
    fSaveContentY = 0;
    MoveContentTo(std::clamp(offset, 0.f, OffsetRange()));
}

void InfinitScroll::ResetLine() {
    fSaveContentY = 0;
    if (Content) MoveContentTo(0);
}

bool InfinitScroll::Go_ScrollView_Align_For_WantDataCount(int i32DataCount, bool /*bCheckOverDataCount*/) {
    if (i32DataCount > DataCnt) return false;
    int line = (i32DataCount + ColumnCnt - 1) / ColumnCnt; // from 1
    float middle = fPadTop + fListItemHeight * (line - 0.5f) + fSpacing * std::max(line - 1, 0);
    MoveContentTo(std::clamp(middle - ViewPort->Height() / 2, 0.f, OffsetRange()));
    LayRows(firstLine);
    return true;
}

void InfinitScroll::ViewPortHitCheck(const Ref<ListItem>& listitem) {
    float bottom = -listitem->_RectOwn().AnchoredPosition().Y, offset = Content->AnchoredPosition().Y;
    offset = std::max(offset, bottom - ViewPort->Height());
    MoveContentTo(std::min(offset, bottom - fListItemHeight));
}

void InfinitScroll::SetViewPortSize(int width, int height, bool bZero) {
    if (!ViewPort) Init();
    Vector2 min = ViewPort->OffsetMin(), max = ViewPort->OffsetMax();
    if (width != 0 || bZero) min.X = width;
    if (height != 0 || bZero) max.Y = height;
    ViewPort->SetOffsetMin(min);
    ViewPort->SetOffsetMax(max);
}

void InfinitScroll::CheckBase() {
    if (fListItemHeight == 0) Init();
    std::string path;
    for (Ref<SceneObject> at = &Object(); at; at = at->Parent()) path = "/" + at->Name() + path;
    Ref<LayoutGroup> layout = Content->GetComponent<LayoutGroup>();
    if (layout && layout->IsEnabled() && Object().ActiveInHierarchy())
        Log::Warning("무한스크롤 사용중에 그리드레이아웃이 켜져있습니다.\n{}", path);
    if (list_ListItem.Empty() || !list_ListItem[0]) {
        Log::Warning("무한스크롤은 있는데 리스트아이템은 없는경우 . \n{}", path);
        return;
    }
    float room = ViewPort->Height() - fPadTop - fPadBot;
    float share = Pitch() * PoolLines() / room;
    if (share > 2 || share < 1.3f)
        Log::Warning("너무 많은 ListItem이 있는것 같습니다 . {} / {} / {}\n{}", share, room, Pitch(), path);
}
