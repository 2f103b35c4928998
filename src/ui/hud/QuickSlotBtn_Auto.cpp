// Automatic use of shortcuts. The server stores which of them are used automatically, so a change is only shown after
// its answer.
#include "ui/hud/QuickSlotBtn.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/QuestRecords.h"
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
// The shortcut as it is stored, not as the button shows it. It can be null, so callers check it
// before they read it.
std::shared_ptr<QuickSlot_Info> StoredAt(int slot) {
    return Game().quickSlotItem.Get(slot);
}
} // namespace

// Sends a request and leaves bQuickSlotAuto alone. The flag, the signs and the lowered position
// change in SetAutoOn.
void QuickSlotBtn::AutoOn() {
    if (!bQuickSlotAuto_Able || bQuickSlotAuto) return;
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    const bool isItem = slot && slot->iType == SlotContent::Item, isSkill = slot && slot->iType == SlotContent::Skill;
    // An item that is cooling down, or a skill that doesn't allow automatic use, ends this before
    // anything is sent.
    if ((isItem && !CheckCanAuto_Item()) || (isSkill && !CheckCanAuto_Skill())) return;
    // Comes before this slot's own request. Items kept for a siege skip it, and so do skills.
    if (isItem && !Items().IsKeptForSiege(slot->iIndex)) Bar()->AllBuffAutoStart(*this);
    Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::Auto), SlotNum);
}

// The counterpart of AutoOn: it too only asks, and SetAutoOff does the rest.
void QuickSlotBtn::AutoOff() {
    if (!bQuickSlotAuto_Able || !bQuickSlotAuto) return;
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    // FindType gives -1 for an item whose type it can't tell. For such an item no request is sent.
    const bool isKnownItem =
        slot && slot->iType == SlotContent::Item && QuickSlotUIContainer::FindType(slot->iIndex) != -1;
    if (isKnownItem || (slot && slot->iType == SlotContent::Skill))
        Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::AutoOff), SlotNum);
}

// Besides the cool-down, this needs a stored shortcut and an entry in the item table. An empty
// slot therefore gives false.
bool QuickSlotBtn::CheckCanAuto_Item() const {
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    return slot && Game().ItemCoolCheck(slot->iIndex) && TextDataHolder::GetTextData_ItemInfo().Find(slot->iIndex);
}
// Asks the basic data of the skill, so a cool-down plays no part here. An empty slot or an unknown
// skill gives false.
bool QuickSlotBtn::CheckCanAuto_Skill() const {
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    const _TextData_SKillInfo_New* first =
        slot ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(slot->iIndex) : nullptr;
    return first && first->IsCanAutoAble();
}

// --- What is seen of it

void QuickSlotBtn::Sink(bool down) {
    // The move below is relative, so it may happen only once per change. From a height of 40,
    // sinking gives 30 and rising gives 40 again; without this check, a second call to sink would
    // give 20.
    if (isDown == down) return;
    isDown = down;
    constexpr float Depth = 10;
    const Ref<RectTransform> place = GetComponent<RectTransform>();
    place->SetAnchoredPosition(place->AnchoredPosition() + Vector2{0, down ? -Depth : Depth});
}

// Goes further than SetAutoOff: it also clears bQuickSlotAuto_Able, so AutoOn and AutoOff return
// at once until that is set again.
void QuickSlotBtn::AutoQuickSlotNotUse() {
    bQuickSlotAuto_Able = bQuickSlotAuto = false;
    ShowPart(Image_Auto_Possible, false);
    ShowPart(Image_Auto_OnBar, false);
    Sink(false);
}

void QuickSlotBtn::SetAutoOff() {
    bQuickSlotAuto = false;
    // An item that is used up keeps its slot, but has no sign there.
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    // A skill always counts as there. An item counts only while the inventory holds the very one
    // that the shortcut names by its unique number.
    const bool isThere =
        slot && (slot->iType == SlotContent::Skill || Game().inventoryItems_New.Contains(slot->dwItem_Unique));
    ShowPart(Image_Auto_Possible, bQuickSlotAuto_Able && isThere);
    ShowPart(Image_Auto_OnBar, false);
    Sink(false);
}

void QuickSlotBtn::SetAutoOn() {
    const std::shared_ptr<QuickSlot_Info> slot = StoredAt(SlotNum);
    // The tutorial may wait for the player to switch this on. It isn't told if automatic use was on already.
    if (!bQuickSlotAuto && slot && slot->iType == SlotContent::Skill) {
        // Only a skill gets here, and only when automatic use changes from off to on.
        const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
        if (tutorial && tutorial->CheckMove()) tutorial->EndPresentStep(TutorialEditor::Done);
    }
    // Must stay below the tutorial's check, which reads the old value. If it were set earlier,
    // that condition could never be true.
    bQuickSlotAuto = true;
    // The two signs exclude each other: this one offers automatic use, the next shows that it is
    // on.
    ShowPart(Image_Auto_Possible, false);
    ShowPart(Image_Auto_OnBar, true);
    Sink(true);
}
