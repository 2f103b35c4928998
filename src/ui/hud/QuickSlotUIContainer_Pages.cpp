// Pages of the bar. Cool-downs only run on slots that are visible.
#include "ui/hud/QuickSlotUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/PageScroller.h"

// Finds out which slots are in view and runs cool-downs on those alone. A slot is in view if it
// lies under the current page of one of the halves. ChangePage starts the slots of the new page,
// and ChangePageEnd stops those that are hidden.
static bool IsShownBy(const PageScroller& half, const QuickSlotBtn& slot) {
    const Ref<SceneObject> page = half.Page(half.CurrentPage());
    return page && slot.Object().IsChildOf(*page);
}
bool QuickSlotUIContainer::OnShownPage(int key) const {
    const ::QuickSlotBtn& slot = *QuickSlotBtn[key];
    return IsShownBy(*QuickSlotUIContainer_Left, slot) || IsShownBy(*QuickSlotUIContainer_Right, slot);
}

void QuickSlotUIContainer::ClickShownSlot(int place) {
    int shown = 0;
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) {
        if (!OnShownPage(i)) continue;
        // With slots 4, 5, 6 and 12 in view, place 2 presses slot 6. A place beyond the last
        // visible slot does nothing.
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
    // Slots of the other half are left out, so turning a page doesn't disturb their cool-downs.
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn)
        if (slot->Object().IsChildOf(scroller->Object())) call(*slot, IsShownBy(*scroller, *slot));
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
