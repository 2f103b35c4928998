/*
 * Holds the entries that the server sends and keeps the cells in step with them. AskAnew empties
 * everything and asks for the list; each RedrawListUpdate merges a page and asks for the next one
 * until all are known. After a change, RedrawItemView updates the entry, scrolls to it and chooses
 * it again.
 */
#include "ui/older/OlderRedrawPage.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/enums/Growth.h"
#include "requests/NetworkMain.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/stones/EightStoneConfirmation.h"
#include "ui/older/stones/EightStoneUIContainer.h"

COMPONENT(OlderRedrawPage, Component, FIELDS(m_ConfirmContainer), ACTIONS(ClickRedrawConfirmation))

OlderRedrawPage* OlderRedrawPage::Opened(ConfirmType asked) {
    if (asked == ConfirmType::Sinsu) {
        const auto window = SinSuUIContainer::Opened();
        return window && IsShown(window->m_SinSuConfirmation) ? window->m_SinSuConfirmation.Get() : nullptr;
    }
    // The window of eight stones sends the number that now belongs to tablets.
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const bool areStones = asked == ConfirmType::Mapae && root && IsShown(root->EightStoneUIContainer_);
    return areStones ? root->EightStoneUIContainer_->ConfirmationCon.Get() : nullptr;
}

void OlderRedrawPage::AskAnew() {
    m_RedrawIndexInfos.Clear();
    // The others count towards the place from which the next page is asked, so they must go
    // together with the entries.
    others.Clear();
    Cells().ScrollInit();
    Game().networkMain->SendRedrawList(ToInt(kind));
}
void OlderRedrawPage::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    const auto countKnown = [this] { return m_RedrawIndexInfos.Count() + others.Count(); };
    const int before = countKnown();
    for (const STRUCT_REDRAWINFO& entry : _reDrawList) {
        if (IsOfItsKind(entry.iItemIndex))
            OlderRedraws::Take(m_RedrawIndexInfos, entry);
        else if (entry.iIndex != 0 && !others.Contains(entry.iIndex))
            others.Add(entry.iIndex);
    }
    // Only when all pages have come, it is known how many entries the player sees.
    const int m_ViewCount = countKnown();
    // Entries of another kind count here, though they aren't shown. If 18 fitting and 2 other
    // entries of 25 have come, the next request starts at 20. A page that brings nothing new ends
    // the asking; otherwise the same request would repeat endlessly.
    if (m_ViewCount > before && m_ViewCount < _count) Game().networkMain->SendRedrawList(ToInt(kind), m_ViewCount);
    Cells().DataUpdate(m_RedrawIndexInfos.Count());
}
void OlderRedrawPage::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    const std::optional<int> place = OlderRedraws::Change(m_RedrawIndexInfos, _iRedrawIndex, _iItemIndex);
    if (!place) return;
    OlderRedrawList& list = Cells();
    list.SetLine(*place / list.ColCount + 1);
    if (const auto row = list.GetItem(_iRedrawIndex)) ListRedrawItemClick(*row);
}
void OlderRedrawPage::ClickRedrawConfirmation(bool select) {
    if (select) OlderRedraws::Buy(kind, m_RedrawIndexInfos, Chosen());
    ShowPart(m_ConfirmContainer, false);
}
