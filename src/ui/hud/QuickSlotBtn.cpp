/*
 * Passes a press on the slot to the bar above it, and empties the slot. QuickSlotInit first runs
 * QuickDelete, then asks the bar whether the slot should be marked for a choice. Emptying touches
 * only this object: the server isn't asked, and the stored shortcut isn't changed.
 */
#include "ui/hud/QuickSlotBtn.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(QuickSlotBtn, AutoUseSlot,
          FIELDS(ItemIcon, Sign_Free, Text_Order, _Text_Time, _Text_RemainTime, Image_Eff, Image_Release, Image_Empty,
                 Image_Auto_Possible, Image_Auto_OnBar, Image_OwnCool, Image_TypeCool, Image_WholeCool, SlotNum),
          ACTIONS(ClickSlot))
OPTIONAL(QuickSlotBtn, Sign_Free)

void QuickSlotBtn::ClickSlot() {
    if (const Ref<QuickSlotUIContainer> bar = Bar()) bar->ClickSlot(this);
}

Ref<QuickSlotUIContainer> QuickSlotBtn::Bar() const {
    return Object().GetComponentInParent<QuickSlotUIContainer>();
}

void QuickSlotBtn::QuickDelete() {
    if (ItemIcon) ItemIcon->Init();
    for (const Ref<SceneObject>& part : {Image_Empty, Image_Release, TrailObj}) ShowPart(part, false);
    ShowPart(ItemIcon, false);
    ShowPart(Sign_Free, true);
    StopCoolTime();
    AutoQuickSlotNotUse();
    if (const auto tip = Object().GetComponentInChildren<ToolTipWords>(true)) tip->Words.clear();
    // SlotNum stays as it is, since the stored shortcut is looked up by it. With 0 in these three
    // fields, nothing of the old content remains.
    ItemUnique = 0;
    SkillIndex = 0;
    iGroupNumber = 0;
}
void QuickSlotBtn::QuickSlotInit() {
    QuickDelete();
    const Ref<QuickSlotUIContainer> bar = Bar();
    // Without a bar the mark is hidden.
    ShowPart(Image_Eff, bar && bar->IsRegisting());
}
