// Automatic use. A change applies to all slots that hold the same item.
#include "ui/hud/QuickSlotUIContainer.h"

#include "game/records/Skills.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "world/auto/AutoManager.h"

// Shows which slots are used automatically, and passes a change on to the slots that belong
// together. AutoManager reports a changed place, and the bar redraws its sign from the game state.
// AllBuffAutoStart only sends requests and draws nothing itself, while AllAutoOff only draws. Both
// group methods rely on the SlotType, iGroupNumber and ItemUnique that ShowItem has stored in the
// slots. FindType returns -1 if the table has no row.
int QuickSlotUIContainer::FindType(int itemIndex) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(itemIndex);
    return row ? row->iItem_DetailType : -1;
}

static const int autoUseIsSeen = AutoManager::AutoUseChanged.Add([](int place) {
    const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_);
    if (!bar || !bar->QuickSlotBtn.Has(place)) return;
    if (Game().quickSlotItem[place]->iAutoUse == ToInt(SP_QuickSlot_Auto_Type::Auto))
        bar->QuickSlotBtn[place]->SetAutoOn();
    else
        bar->QuickSlotBtn[place]->SetAutoOff();
});

void QuickSlotUIContainer::TellAutomaticUse(int key) {
    if (hasToldOfAuto || !QuickSlotBtn.Has(key)) return;
    const ::QuickSlotBtn& slot = *QuickSlotBtn[key];
    // The hint isn't used up by a slot that can't be automatic or already is; a later skill can
    // still bring it up.
    if (!slot.bQuickSlotAuto_Able || slot.bQuickSlotAuto) return;
    hasToldOfAuto = true;
    if (UIManager::instance && UIManager::instance->SimpleAlarmManager_)
        UIManager::instance->SimpleAlarmManager_->TellNews(Words("UI.QUICK.SLOT.AUTO.HINT"));
}

// --- Slots that go together

void QuickSlotUIContainer::AllAutoOff() {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) slot->SetAutoOff();
}

void QuickSlotUIContainer::AllBuffAutoStart(const ::QuickSlotBtn& slot) {
    if (FindType(slot.ItemIcon->index) != slot.SlotType) return;
    // If item 5 lies in slots 2, 4 and 7 and this is called for slot 4, requests go out for 2 and
    // 7.
    for (const Ref<::QuickSlotBtn>& other : QuickSlotBtn)
        if (other.Get() != &slot && other->ItemIcon && other->ItemIcon->index == slot.ItemIcon->index)
            Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::Auto), other->SlotNum);
}
void QuickSlotUIContainer::AutoOffGroup(uint64_t unique, int iGroupNum) {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) {
        // Slots with the same unique are passed over, so an item that lies in two slots doesn't
        // end its own automatic use.
        if (slot->ItemUnique == 0 || slot->ItemUnique == unique || slot->iGroupNumber != iGroupNum) continue;
        slot->AutoOff();
        slot->SetAutoOff();
    }
}
