// Shortcuts that use themselves. The server keeps which do; a switch is asked for, and shown when it has answered.
#include "ui/hud/QuickSlotBtn.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/tutorial/TutorialEditor.h"

namespace {
std::shared_ptr<QuickSlot_Info> StoredAt(int slot) {
    return Game().quickSlotItem.Get(slot);
}
} // namespace

void QuickSlotBtn::AutoOn() {
    if (!bQuickSlotAuto_Able || bQuickSlotAuto) return;
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    if (slot && slot->iType == SlotContent::Item && CheckCanAuto_Item() != 0) return;
    if (slot && slot->iType == SlotContent::Skill && CheckCanAuto_Skill() != 0) return;
    Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::Auto), SlotNum);
}

void QuickSlotBtn::AutoOff() {
    if (!bQuickSlotAuto_Able || !bQuickSlotAuto) return;
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    const Ref<QuickSlotUIContainer> bar = Bar();
    const bool isKnownItem =
        slot && slot->iType == SlotContent::Item && ItemIcon && bar && bar->FindType(ItemIcon->index) != -1;
    if (isKnownItem || (slot && slot->iType == SlotContent::Skill))
        Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::AutoOff), SlotNum);
}

int QuickSlotBtn::CheckCanAuto_Item() {
    constexpr int Cools = 1, Unknown = 2;
    const int index = ItemIcon ? ItemIcon->index : 0;
    if (!Game().ItemCoolCheck(index)) return Cools;
    const Ref<QuickSlotUIContainer> bar = Bar();
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!bar || !row) return Unknown;
    const bool isForSieges = row->iItem_DetailType == ToInt(ItemDetailType::STATGAINER) &&
                             !TextDataHolder::GetTextData_ItemInfo().IsCanCastleBuffItem(index);
    if (!isForSieges) bar->AllBuffAutoStart(SlotNum, SlotType);
    return 0;
}

int QuickSlotBtn::CheckCanAuto_Skill() {
    constexpr int Unknown = 1, OnlyByHand = 2;
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    const _TextData_SKillInfo_New* first =
        slot ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(slot->iIndex, -1) : nullptr;
    if (!first) return Unknown;
    return first->IsCanAutoAble() ? 0 : OnlyByHand;
}

// --- What is seen of it

void QuickSlotBtn::Sink(bool down) {
    if (isDown == down) return;
    isDown = down;
    const Ref<RectTransform> place = GetComponent<RectTransform>();
    place->SetAnchoredPosition(place->AnchoredPosition() + Vector2{0, down ? -10.f : 10.f});
}

void QuickSlotBtn::AutoQuickSlotNotUse() {
    bQuickSlotAuto_Able = bQuickSlotAuto = false;
    ShowPart(Image_Auto_Possible, false);
    ShowPart(Image_Auto_OnBar, false);
    Sink(false);
}

void QuickSlotBtn::SetAutoOff() {
    bQuickSlotAuto = false;
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(ItemUnique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (item && !row) return;
    ShowPart(Image_Auto_Possible, SkillIndex != 0 || (row && row->iItem_AutoQuickSlot != 0));
    ShowPart(Image_Auto_OnBar, false);
    Sink(false);
}

void QuickSlotBtn::SetAutoOn() {
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    // A step of the tutorial may wait for just this; to show again what was on already is no news.
    if (!bQuickSlotAuto && slot && slot->iType == SlotContent::Skill) {
        const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
        if (tutorial && tutorial->CheckMove()) tutorial->EndPresentStep(TutorialEditor::Pressed);
    }
    bQuickSlotAuto = true;
    ShowPart(Image_Auto_Possible, false);
    ShowPart(Image_Auto_OnBar, true);
    Sink(true);
}
