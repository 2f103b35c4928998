// Pages of the bar. Cool-downs only run on slots that are visible. The first half of the slots is at the left, the
// second half at the right, and each half has its own pages.
#include "ui/hud/QuickSlotUIContainer.h"

#include "engine/ui/PageScroller.h"

bool QuickSlotUIContainer::OnShownPage(int key) const {
    const int half = QuickSlotBtn.Count() / 2;
    const Ref<PageScroller>& scroller = key < half ? QuickSlotUIContainer_Left : QuickSlotUIContainer_Right;
    return (key < half ? key : key - half) / SlotsOnPage == (scroller ? scroller->CurrentPage() : 0);
}

void QuickSlotUIContainer::ClickShownSlot(int place) {
    int shown = 0;
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) {
        if (!OnShownPage(i)) continue;
        if (shown == place) return QuickSlotBtn[i]->ClickSlot();
        ++shown;
    }
}

void QuickSlotUIContainer::SetCool() {
    for (int i = 0; i < QuickSlotBtn.Count(); ++i)
        if (OnShownPage(i)) QuickSlotBtn[i]->SetCool();
}

void QuickSlotUIContainer::ForHalf(const Ref<PageScroller>& scroller,
                                   const std::function<void(::QuickSlotBtn&, bool shown)>& call) {
    const int half = QuickSlotBtn.Count() / 2, first = scroller == QuickSlotUIContainer_Left ? 0 : half;
    const int last = first == 0 ? half : QuickSlotBtn.Count();
    for (int i = first; i < last; ++i) call(*QuickSlotBtn[i], OnShownPage(i));
}

void QuickSlotUIContainer::ChangePage(const Ref<PageScroller>& scroller) {
    ForHalf(scroller, [](::QuickSlotBtn& slot, bool shown) {
        if (shown) slot.SetCool();
    });
}

void QuickSlotUIContainer::ChangePageEnd(const Ref<PageScroller>& scroller) {
    ForHalf(scroller, [](::QuickSlotBtn& slot, bool shown) {
        if (!shown) slot.StopCoolTime();
    });
}
