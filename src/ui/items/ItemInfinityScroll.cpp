/*
 * Scrolls a long grid with just enough cells to fill the view. Init measures the view, sizes the
 * content for the whole list and copies the pattern into cells; SetData or SetLine then fills them
 * through the virtual SetItemData. While a vertical grid scrolls, ScrollChange works out the top
 * line, moves the cells that left one end to the other in m_BaseItems, and refills only those.
 * m_CurrentLine ties it together: the place and the entry of a cell both follow from it and the
 * cell's index.
 */
#include "ui/items/ItemInfinityScroll.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/SizeFitter.h"
#include "ui/framework/ShowPart.h"

COMPONENT(ItemInfinityScroll, Component,
          FIELDS(m_ScrollRect, m_Scrollbar, m_Item, m_ViewSize, m_Spacing, m_ScrollType, m_ItemLayoutType, m_ItemCount,
                 m_CreateCount, m_MaxLine),
          ACTIONS(Init, SetData))

static Vector2 SizeOf(const Ref<Scrollbar>& bar) {
    return bar ? bar->Object().Rectangle()->MeasuredSize() : Vector2{};
}

// The content's Y grows as the grid scrolls down, so a vertical grid gives 0 at the top and -250
// after 250 units.
float ItemInfinityScroll::AnchoredPosition() const {
    const Vector2 place = m_Content->AnchoredPosition();
    return m_bIsVertical ? -place.Y : place.X;
}
// Rounds up, so that a last line that is partly filled counts: 40 entries in 6 columns make (40 +
// 5) / 6 = 7. Needs Init first, because m_RangeValue is 0 until then.
int ItemInfinityScroll::Lines() const {
    return (m_CreateCount + m_RangeValue - 1) / m_RangeValue;
}

void ItemInfinityScroll::Init() {
    for (const Ref<RectTransform>& cell : m_BaseItems) SceneObject::Destroy(Ref<SceneObject>(&cell->Object()));
    m_BaseItems.Clear();
    m_ItemLengths.Clear();
    m_CurrentLine = 0;
    m_bIsVertical = m_ScrollType == Scroll_Type::Vertical;
    m_RangeValue = std::max(m_bIsVertical ? ColCount() : RowCount(), 1);
    m_ViewCount = ColCount() * RowCount();
    m_Content = m_ScrollRect->Content;
    m_Viewport = m_ScrollRect->Viewport;
    // This only grows: after 40 entries, a later Init with 10 still lays out room for 40, unless
    // m_CreateCount is set anew.
    m_CreateCount = std::max(m_ItemCount, m_CreateCount);

    // Removed first, so that a repeated Init doesn't leave two handlers.
    m_ScrollRect->OnChanged.Remove(this, &ItemInfinityScroll::ScrollChange);
    m_ScrollRect->OnChanged.Add(this, &ItemInfinityScroll::ScrollChange);
    if (!m_Scrollbar) m_Scrollbar = m_bIsVertical ? m_ScrollRect->VerticalBar : m_ScrollRect->HorizontalBar;
    m_ScrollRect->Vertical = m_bIsVertical;
    m_ScrollRect->Horizontal = !m_bIsVertical;
    ShowPart(m_ScrollRect->VerticalBar, m_bIsVertical);
    ShowPart(m_ScrollRect->HorizontalBar, !m_bIsVertical);

    const float columns = m_ViewSize.X, rows = m_ViewSize.Y;
    const Vector2 bar = SizeOf(m_Scrollbar);
    // One spacing is taken off per column and row. A vertical view 500 wide, with padding 10 on
    // both sides, spacing 5, 4 columns and a bar of 20, gives (500 - 20 - 20 - 20) / 4 = 110.
    // Neither number in m_ViewSize may be 0. Other layout types keep the m_ItemSize they have.
    if (m_ItemLayoutType == ItemLayout_Type::FIXED_SIZE || m_ItemLayoutType == ItemLayout_Type::Variable_SIZE) {
        m_ItemSize = {
            (m_Viewport->Width() - m_Padding.left - m_Padding.right - m_Spacing * columns -
             (m_bIsVertical ? bar.X : 0)) /
                columns,
            (m_Viewport->Height() - m_Padding.top - m_Padding.bottom - m_Spacing * rows - (m_bIsVertical ? 0 : bar.Y)) /
                rows};
        m_Item->SetMeasuredSize(m_ItemSize);
        if (m_ItemLayoutType == ItemLayout_Type::Variable_SIZE)
            for (int i = 0; i < m_ViewCount; ++i) m_ItemLengths.Add(m_ItemSize);
    }
    m_ItemLength = m_bIsVertical ? m_ItemSize.Y : m_ItemSize.X;

    const float across = static_cast<float>(m_bIsVertical ? ColCount() : Lines());
    const float down = static_cast<float>(m_bIsVertical ? Lines() : RowCount());
    // The last line has no spacing after it. With 7 lines of 110, spacing 5 and padding 10 at both
    // ends, the height is 20 + 115 * 7 - 5 = 820; a view of 500 can then scroll by 320.
    m_ContentSize = {m_Padding.left + m_Padding.right + (m_ItemSize.X + m_Spacing) * across - m_Spacing,
                     m_Padding.top + m_Padding.bottom + Pitch() * down - m_Spacing};
    if (const auto fitter = m_Content->Object().GetComponent<SizeFitter>())
        fitter->SetFit(SizeFitter::Fit::None, SizeFitter::Fit::None);
    m_Content->SetMeasuredSize(m_ContentSize);
    m_MaxBottom =
        std::max(m_bIsVertical ? m_ContentSize.Y - m_Viewport->Height() : m_ContentSize.X - m_Viewport->Width(), 0.0f);

    for (int i = 0; i < m_ViewCount; ++i) {
        const Ref<SceneObject> copy = SceneObject::Copy(&m_Item->Object(), &m_Content->Object());
        // The pattern is inactive after an earlier Init, and its copies would be too.
        copy->SetActive(true);
        m_BaseItems.Add(copy->GetComponent<RectTransform>());
        // Places count from the top left corner to the middle of the cell, which is why Place
        // makes Y negative.
        m_BaseItems[i]->SetAnchor({0, 1});
        m_BaseItems[i]->SetPivot({0.5f, 0.5f});
        m_BaseItems[i]->SetMeasuredSize(m_ItemSize);
        Place(i, i / ColCount());
    }
    m_Item->Object().SetActive(false);
}

// The line counts from the top of the content, not of the view, so a cell that keeps its line
// needn't move while the view scrolls.
void ItemInfinityScroll::Place(int cell, int line) {
    const auto column = static_cast<float>(cell % ColCount());
    m_BaseItems[cell]->SetAnchoredPosition(
        {m_ItemSize.X * 0.5f + m_Padding.left + (m_ItemSize.X + m_Spacing) * column,
         -(m_ItemSize.Y * 0.5f + m_Padding.top + Pitch() * static_cast<float>(line))});
}
void ItemInfinityScroll::Show(int cell) {
    Place(cell, m_CurrentLine + cell / ColCount());
    const int entry = m_CurrentLine * ColCount() + cell;
    if (entry >= m_ItemCount) return SetItemData(cell, -1, false);
    CurrentSelectItem(cell, false);
    SetItemData(cell, entry, true);
    CurrentSelectItem(cell, true);
}

void ItemInfinityScroll::SetLine(int _Line) {
    // Numbers outside the range go to the nearest end; with m_MaxLine at 0, that is the first
    // line.
    m_CurrentLine = std::clamp(_Line - 1, 0, std::max(m_MaxLine, 0));
    m_Content->SetAnchoredPosition(
        {m_Content->AnchoredPosition().X, std::min(m_MaxBottom, Pitch() * static_cast<float>(m_CurrentLine))});
    SetData();
}
void ItemInfinityScroll::SetData() {
    for (int cell = 0; cell < m_BaseItems.Count(); ++cell) Show(cell);
}

// A line that has left the view for the most part goes on at the other end.
void ItemInfinityScroll::ScrollChange(Vector2 /*_pos*/) {
    if (!m_bIsVertical || m_BaseItems.Empty()) return;
    const Vector2 place = m_Content->AnchoredPosition();
    if (place.Y > m_MaxBottom) return m_Content->SetAnchoredPosition({place.X, m_MaxBottom});
    if (place.Y < 0) return;
    // The top line at which the last lines just fill the view: 7 lines in a view of 4 give 3.
    const int last = std::max(Lines() - RowCount(), 0);
    // The top line changes once 48% of a cell is out of view. With cells of 110 and a pitch of 115
    // the limit is 52.8: at 50 the top line is still 0, at 60 it is 1.
    const int wanted =
        std::clamp(static_cast<int>(std::ceil((place.Y - 0.48f * m_ItemLength) / std::max(Pitch(), 1.0f))), 0, last);
    const int by = wanted - m_CurrentLine, moved = std::abs(by) * ColCount(), count = m_BaseItems.Count();
    // Must be set before the cells are filled, as Show reads it.
    m_CurrentLine = wanted;
    if (moved >= count) return SetData();
    // With 16 cells in 4 columns, one line down moves cells 0 to 3 to the end and refills 12 to
    // 15; one line up moves the last four to the front and refills 0 to 3. The remainder turns a
    // shift of 16, when nothing moved, into 0.
    std::rotate(m_BaseItems.begin(), m_BaseItems.begin() + (by > 0 ? moved : count - moved) % count, m_BaseItems.end());
    for (int i = 0; i < moved; ++i) Show(by > 0 ? count - moved + i : i);
}
