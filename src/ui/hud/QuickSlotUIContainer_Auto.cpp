// Automatic use concerns all places that hold the same.
#include "ui/hud/QuickSlotUIContainer.h"

#include "game/player/QuickSlots.h"
#include "game/records/Skills.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"

namespace {
Ref<QuickSlotBtn> ButtonOf(int place) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<QuickSlotUIContainer> bar = screen ? screen->QuickSlotUIContainer_ : nullptr;
    return bar && bar->QuickSlotBtn.Has(place) ? bar->QuickSlotBtn[place] : nullptr;
}
const int showsAutoUse = QuickSlots::AutoUseChanged.Add([](int place) {
    const Ref<QuickSlotBtn> button = ButtonOf(place);
    if (!button) return;
    if (Game().quickSlotItem[place]->iAutoUse == ToInt(SP_QuickSlot_Auto_Type::Auto))
        button->SetAutoOn();
    else
        button->SetAutoOff(false);
});
const int showsEmptied = QuickSlots::Emptied.Add([](int place) {
    if (const Ref<QuickSlotBtn> button = ButtonOf(place)) button->QuickDelete();
});
} // namespace

int QuickSlotUIContainer::FindType(int itemIndex) const {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(itemIndex);
    return row ? row->iItem_DetailType : -1;
}

void QuickSlotUIContainer::AllAutoOff() {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) slot->SetAutoOff(true);
}

void QuickSlotUIContainer::AllBuffAutoStart(int slot, int type) {
    if (!QuickSlotBtn.Has(slot) || !QuickSlotBtn[slot]->ItemIcon) return;
    const int index = QuickSlotBtn[slot]->ItemIcon->index;
    for (const Ref<::QuickSlotBtn>& other : QuickSlotBtn)
        if (other->ItemIcon && other->ItemIcon->index == index && FindType(index) == type)
            Game().networkMain->QuickSlotAuto(1, other->SlotNum);
}

void QuickSlotUIContainer::AutoOffGroup(uint64_t unique, int iGroupNum) {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) {
        if (slot->ItemUnique == 0 || slot->ItemUnique == unique || slot->iGroupNumber != iGroupNum) continue;
        slot->AutoOff();
        slot->SetAutoOff(false);
    }
}
