/*
 * Decides what a second press on an item does and keeps the tag that says so. The unique key of
 * the tagged item is shared by the functions here: ShowFuntion_Inven sets it, DropTag clears it,
 * and ShowFuntion writes the text for it. The words come from SecondPressOn, which adds the
 * conditions of the moment to UseInWords.
 */
#include "ui/items/ShowFuntion.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/ItemRules.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/DetailButtons.h"

bool PressUses(uint64_t pressed, uint64_t chosen) {
    return pressed == chosen;
}
// PressButton is reached only if this item was already the chosen one, so a first press never uses
// anything.
bool UseByPress(uint64_t unique, enum_UICon_Item_DetailOpenType openedAs) {
    return PressUses(unique, UICon_Item_Detail::Chosen(openedAs)) &&
           UICon_Item_Detail::PressButton(unique, openedAs, enum_DetailButton::Equip);
}

static uint64_t _ui32ItemUinique = 0;

void ShowFuntion_Inven(const Ref<SceneObject>& cell, uint64_t ui32uique) {
    // The key has to be set before ShowFuntion, which reads it.
    _ui32ItemUinique = ui32uique;
    UIManager::instance->Select_ShowFuntion(cell);
    ShowFuntion();
}
void DropTag() {
    _ui32ItemUinique = 0;
    UIManager::instance->Select_ShowFuntion(nullptr);
}
void DropFrameAndTag() {
    UIManager::instance->Select_ListItem(nullptr);
    DropTag();
}

// Registered at program start, so the tag follows each update of the items. UIManager may not
// exist yet when this runs, hence the test for it in ShowFuntion.
static const int tagFollows = ItemRules::ItemsUpdated.Add(&ShowFuntion);
void ShowFuntion() {
    const Ref<Image> tag = UIManager::instance ? UIManager::instance->Image_ShowFuntion : nullptr;
    if (!tag) return;
    const std::string press = SecondPressOn(_ui32ItemUinique);
    ShowPart(tag, !press.empty());
    WriteText(UIManager::instance->Text_ShowFuntion, press);
}

std::string UseInWords(const ItemLiveData_New& item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    // Consumables are tested first, because the next line returns an empty text for whatever isn't
    // equipment.
    if (row && row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable)) return Words("UI.INVEN.ItemUse");
    if (!row || !row->IsEquipment()) return "";
    const bool isWorn = UIManager::instance->BaseScreenUI_->IsEquiped(item.unique, false);
    return Words(isWorn ? "UI.INVEN.ItemUnequip" : "UI.INVEN.ItemEquip");
}
std::string SecondPressOn(uint64_t unique) {
    // The tagged item may have left the inventory since; the empty text then hides the tag.
    const auto item = Game().inventoryItems_New.Get(unique);
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    return row && row->IsForOwnClass() && !IsItemHeldByWindow() ? UseInWords(*item) : "";
}
