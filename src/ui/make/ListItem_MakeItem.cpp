#include "ui/make/ListItem_MakeItem.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/make/UICon_Make.h"

COMPONENT(ListItem_MakeItem, ListItem, FIELDS(ItemIcon, Text_Name, Text_Level, _Image_Filter), ACTIONS(ClickItem))
OPTIONAL(ListItem_MakeItem, Text_Level, _Image_Filter) // of recipes
COMPONENT(ListItem_MakeMaterial, ListItem_MakeItem,
          FIELDS(Text_Material_Name, Btn_TempMaterial, _Obj_UtillCon, _Image_Arrow_NonSelect, _Image_ExchageIcon,
                 _Image_MakeIcon),
          ACTIONS(ClickListItem, ClickTempMaterial, ClickSelectArrow, ClickNonSelectArrow, ClickUtillIcon,
                  ClickMakeIcon))
COMPONENT(ListItem_MakeResult, ListItem_MakeItem, FIELDS(Text_Result, Text_Count, Text_More), ACTIONS())

static Ref<UICon_Make> Window() {
    return UIManager::instance->Find<UICon_Make>(enum_UICon::UICon_Make);
}

void ListItem_MakeItem::ClickItem() {
    Window()->ClickListItem(&Object(), DataKey);
}

void ListItem_MakeMaterial::ClickListItem() {
    Window()->ClickMaterialList(this);
}
void ListItem_MakeMaterial::ClickTempMaterial() {
    Window()->MiniInvenOpen(Slot);
}
void ListItem_MakeMaterial::ClickSelectArrow() {
    _bIsOnUtill = false;
    ShowPart(_Image_Arrow_NonSelect, true);
    ShowPart(_Obj_UtillCon, false);
}
// Icons that lead nowhere for this material are grey.
static void Light(const Ref<Image>& icon, bool on) {
    if (!icon) return;
    icon->SetColor(TextColours::GetColorByHexadecimal(
        TextColours::Get_enum_TextColor(on ? enum_TextColor::White : enum_TextColor::Gray)));
    icon->TakesTouches = on;
}
void ListItem_MakeMaterial::ClickNonSelectArrow() {
    Window()->CloseMaterialPanels();
    _bIsOnUtill = true;
    ShowPart(_Image_Arrow_NonSelect, false);
    ShowPart(_Obj_UtillCon, true);
    Light(_Image_MakeIcon, TextDataHolder::GetTextData_ItemMakeInfo_New().successIndex.contains(ItemIcon->index));
    Light(_Image_ExchageIcon,
          TextDataHolder::GetTextData_ItemInfo().IsCanTradeItem(ItemIcon->index, ItemIcon->boundType));
}
void ListItem_MakeMaterial::ClickUtillIcon(int index) {
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_) screen->UIOpen(index);
}
void ListItem_MakeMaterial::ClickMakeIcon() {
    Window()->GoToRecipe(ItemIcon->index);
}
