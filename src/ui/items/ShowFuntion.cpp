#include "ui/items/ShowFuntion.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/ItemRules.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/DetailButtons.h"

void TagChosen(const Ref<SceneObject>& cell, uint64_t unique) {
    ItemIcon_New::_interface_ShowFuntion = std::make_shared<ShowFuntion_Inven>(cell, unique);
}
void DropTag() {
    if (const auto tag = ItemIcon_New::_interface_ShowFuntion) tag->ToNull();
}

// --- The tag

Ref<SceneObject> ShowFuntion_Base::_obj_Parent;
Ref<Image> ShowFuntion_Base::image;
Ref<Text> ShowFuntion_Base::text;

ShowFuntion_Base::ShowFuntion_Base(const Ref<SceneObject>& objTab) {
    _obj_Parent = objTab;
    if (UIManager::instance) {
        UIManager::instance->Select_ShowFuntion(objTab);
        if (!image) image = UIManager::instance->Image_ShowFuntion;
        if (!text) text = UIManager::instance->Text_ShowFuntion;
    }
    Shut_On_Off(false);
}

void ShowFuntion_Base::ShowFuntion() {
    if (!image || !text) return;
    Shut_On_Off(false);
    if (!Check()) return;
    Shut_On_Off(true);
    ChgText();
}
void ShowFuntion_Base::ToNull() {
    UIManager::instance->Select_ShowFuntion(nullptr);
    _obj_Parent = nullptr;
}
bool ShowFuntion_Base::Check() {
    return _obj_Parent && image && text;
}
void ShowFuntion_Base::Clear() {
    Shut_On_Off(false);
}
void ShowFuntion_Base::Shut_On_Off(bool OnOff) {
    ShowPart(image, OnOff);
}

// --- For an item of the inventory

static const _TextData_ItemInfo_New* RowOfOwned(uint64_t unique) {
    auto item = Game().inventoryItems_New.Get(unique);
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}

bool ShowFuntion_Inven::Check() {
    if (!ShowFuntion_Base::Check() || IsItemHeldByWindow()) return false;
    const auto* row = RowOfOwned(_ui32ItemUinique);
    return row && Game().CheckJobBit_New(row->iItem_Job) && !(row->IsEquipment() && row->IsAboveOwnLevel()) &&
           ItemRules::IsStoryReadyFor(row->iItem_Index);
}
void ShowFuntion_Inven::ChgText() {
    const auto* row = RowOfOwned(_ui32ItemUinique);
    if (!row) return Clear();
    const char* key = nullptr;
    if (row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable))
        key = "UI.INVEN.ItemUse";
    else if (row->IsEquipment())
        key = UIManager::instance->BaseScreenUI_->IsEquiped(_ui32ItemUinique, false) ? "UI.INVEN.ItemUnequip"
                                                                                     : "UI.INVEN.ItemEquip";
    if (!key) return Clear();
    text->SetText(GameMain::GetTranslationFile(key));
}
