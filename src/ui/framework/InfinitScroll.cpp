/*
 * Adds to the recycling list the ways to scroll to a line, an entry or a row, and to keep the
 * position while the list is filled again. SaveLine leaves the exact offset in fSaveContentY, and
 * the next SetLine uses it up. Most targets are clamped to OffsetRange, so that the view doesn't
 * end beyond the content.
 */
#include "ui/framework/InfinitScroll.h"

#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/ListTemplates.h"

COMPONENT(InfinitScroll, RecyclingList, FIELDS(ColumnCnt), ACTIONS(ResetLine))

static const bool hasGridTemplate =
    ListTemplates::Register<InfinitScroll>([](const ListParts& parts, InfinitScroll& list) {
        parts.GiveTo(list);
        list.ColumnCnt = std::max(static_cast<int>(parts.Entry.Number("columns", 1)), 1);
    });

void InfinitScroll::RefillInPlace(int dataCnt) {
    // The line has to be saved before ScrollListSet, which fills from the top.
    const int line = SaveLine();
    ScrollListSet(dataCnt);
    SetLine(line);
}

int InfinitScroll::SaveLine() {
    if (!IsPrepared()) return 0;
    const float offset = Offset();
    fSaveContentY = offset;
    // A line that is partly hidden counts as well: with padding 10, pitch 100 and offset 250, 2.4
    // becomes 3.
    return TruncateToInt<int>(std::ceil((offset - fPadTop) / Pitch()));
}

void InfinitScroll::SetLine(int iLine) {
    if (iLine < 1) return ResetLine();
    Prepare();
    // Taken out and cleared at once, so that a later SetLine with another line doesn't jump back
    // to the old position.
    const std::optional<float> saved = std::exchange(fSaveContentY, std::nullopt);
    const int visible = TruncateToInt<int>(std::ceil((ViewLength() - fPadTop - fPadBot) / Pitch()));
    const bool reachesEnd = iLine + visible > full_line();
    const float ofLine = reachesEnd ? OffsetRange() : fPadTop + Pitch() * iLine - fSpacing;
    MoveContentTo(std::clamp(saved.value_or(ofLine), 0.f, OffsetRange()));
}

void InfinitScroll::ResetLine() {
    fSaveContentY.reset();
    if (IsPrepared()) MoveContentTo(0);
}

bool InfinitScroll::Go_ScrollView_Align_For_WantDataCount(int i32DataCount) {
    if (i32DataCount > DataCnt || !IsPrepared()) return false;
    // Rounds up to the line of the entry: entry 7 in 3 columns is in line (7 + 2) / 3 = 3.
    int line = std::max((i32DataCount + ColumnCnt - 1) / ColumnCnt, 1);
    float middle = fPadTop + Pitch() * (line - 1) + Length() / 2;
    MoveContentTo(std::clamp(middle - ViewLength() / 2, 0.f, OffsetRange()));
    LayRows(firstLine);
    return true;
}

void InfinitScroll::ViewPortHitCheck(const Ref<ListItem>& listitem) {
    // Positions are negative downwards. With view 400, row 100, bottom 650 and offset 200, the
    // list moves to 250, where the row just fits. The upper edge is applied last, so it wins if
    // the row is taller than the view.
    float bottom = -listitem->_RectOwn().AnchoredPosition().Y;
    float offset = std::max(Offset(), bottom - ViewLength());
    MoveContentTo(std::min(offset, bottom - Length()));
}

void InfinitScroll::SetViewPortSize(int width, int height) {
    Prepare();
    Vector2 min = ViewPort->OffsetMin(), max = ViewPort->OffsetMax();
    if (width != 0) min.X = width;
    if (height != 0) max.Y = height;
    ViewPort->SetOffsetMin(min);
    ViewPort->SetOffsetMax(max);
}
