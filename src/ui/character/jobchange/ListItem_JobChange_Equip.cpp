/*
 * Draws one piece of equipment before or after its change and passes clicks on to the stage. Init
 * picks the item to show by changeConfirmed and sets icon, name, marks and emblems from it.
 * Whether the piece is worn is asked anew at each click, and a worn piece is refused with a
 * message instead of reaching the stage.
 */
#include "ui/character/jobchange/ListItem_JobChange_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/character/jobchange/JobChangeCon_Equip.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/stones/EmblemIcon.h"

COMPONENT(ListItem_JobChange_Equip, Component,
          FIELDS(uniqueEffectCheck, Obj_Select, uniqueEffectButton, itemIcon, itemNameRect, itemName, EmblemSlotIcon),
          ACTIONS(OnClickCheckBox, OnClickUniqueEffectChange))

static bool IsWorn(const EquipData& data) {
    // Looks at the present item even if the row shows the changed one. Without a screen nothing
    // counts as worn.
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    return screen && screen->IsEquiped(data.liveData_New->unique, true);
}

void ListItem_JobChange_Equip::Init(const Ref<JobChangeCon_Equip>& stage, const Data& shown, bool isCurTab) {
    owner = stage;
    equipData = shown;
    const bool isChanged = equipData->changeConfirmed;
    const EquipData::Item& item = isChanged ? equipData->changedLiveData : equipData->liveData_New;
    const bool isWorn = IsWorn(*equipData);
    itemIcon->SetItemIcon(item, enum_ItemIcon_Type::SomeThing);
    itemIcon->_ItemMarks->HideWearMarks();
    // The icon may show the changed item, so the mark is set here from the present one.
    ShowPart(itemIcon->Image_Equip, isWorn);

    constexpr float RoomForButton = 170;
    const bool hasChoice = !isChanged && equipData->canChangeUniqueEffect;
    // A negative offset pulls the right edge of the name inwards to make room for the button. A
    // worn piece keeps this gap although its button is hidden.
    itemNameRect->SetOffsetMax({hasChoice ? -RoomForButton : 0, itemNameRect->OffsetMax().Y});
    ShowPart(uniqueEffectButton, hasChoice && !isWorn);
    ShowPart(uniqueEffectCheck, equipData->IsUniqueEffectChanged());
    ShowPart(Obj_Select, isCurTab);

    const std::string before = isChanged ? EquipData::ColouredName(*equipData->liveData_New) + Becomes : "";
    std::string name = before + EquipData::ColouredName(*item);
    if (isChanged && equipData->IsUniqueEffectChanged()) name += "\n" + Words("UI.JOBCHANGE.IS_UNIQUE_EFFECT_CHANGED");
    itemName->SetText(name);
    Set_EmblemEffect(*item);
}
void ListItem_JobChange_Equip::Set_EmblemEffect(const ItemLiveData_New& liveData) {
    // A row may do without this icon, and then the emblems are skipped.
    if (!EmblemSlotIcon) return;
    const ItemInfo_New& record = liveData._ItemInfo_New;
    const bool hasEmblems = record.IsValidEmblemData() && record.AnyEmblemOpened();
    if (hasEmblems) EmblemSlotIcon->SetIcon(record);
    ShowPart(EmblemSlotIcon, hasEmblems);
}

// Returns true if the click must go no further; the player has then been told why.
bool ListItem_JobChange_Equip::RefuseWorn(const char* key) const {
    const bool isWorn = IsWorn(*equipData);
    if (isWorn) ToastWords(key);
    return isWorn;
}
void ListItem_JobChange_Equip::OnClickCheckBox() {
    if (!RefuseWorn("ListItem_JobChange_Equip.OnClickCheckBox.64.60")) owner->OnClickSelectButton(equipData);
}
void ListItem_JobChange_Equip::OnClickUniqueEffectChange() {
    if (!RefuseWorn("ListItem_JobChange_Equip.OnClickUniqueEffectChange.53.60"))
        owner->OnClickUniqueEffectChange(equipData);
}
