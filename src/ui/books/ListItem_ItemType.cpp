/*
 * Shows an entry of the item book as a tile and, when clicked, passes it on to the panel beside
 * the list. ItemTypeSetting fills the tile and keeps the entry's index, by which ClickItem finds
 * the entry again. The badge is set separately through BadgeState.
 */
#include "ui/books/ListItem_ItemType.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_ItemTypeInfo.h"
#include "ui/books/TileName.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(ListItem_ItemType, ListItem,
          FIELDS(itemIcon_New, Image_GradeBg, Text_Name, _Image_NameBg, Go_Filter, Go_NonCompleted, Go_Completed,
                 Go_Badge),
          ACTIONS(ClickItem))

void ListItem_ItemType::ItemTypeSetting(const _TextData_ItemDogam& entry, int iGrade, bool bActive) {
    iItemDogam_Index = entry.iIndex;
    itemIcon_New->SetItemIcon(entry.iItemIndex);
    itemIcon_New->_ItemMarks->HideWearMarks(); // every class can register the item
    // The icon would otherwise take the touch itself; switched off, it leaves the click to the
    // tile.
    if (itemIcon_New->Button_Base) itemIcon_New->Button_Base->SetEnabled(false);
    if (itemIcon_New->Image_Button) itemIcon_New->Image_Button->TakesTouches = false;
    // Ranks count from 1: rank 3 shows element 2. A rank outside the list hides all backgrounds.
    for (int i = 0; i < Image_GradeBg.Count(); ++i) ShowPart(Image_GradeBg[i], i == iGrade - 1);
    Receive_Name(iGrade, entry.strItemName);
    bOpenCheck = bActive;
    ShowPart(Go_Filter, !bActive);
    ShowPart(Go_Completed, bActive);

    // Images that the layout leaves out are skipped.
    const auto dress = [](const Ref<Image>& image, const char* sprite) {
        if (image) image->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleSlotUI));
    };
    dress(Go_Filter, "SlotUI_WhiteBox");
    dress(_Image_NameBg, "SlotUI_shadow_01");
    dress(Go_Completed, "SlotUI_Box_Line");
    dress(Go_NonCompleted, "SlotUI_Box_Line");
}

// A "|" in the name begins a new line.
void ListItem_ItemType::Receive_Name(int iGrade, const std::string& strName) {
    // The colour code from the item table opens a tag, which has to be closed after the name.
    WriteTileName(Text_Name,
                  TextData_ItemInfo::GetItemHexColorCodes(iGrade) + ReplaceAll(strName, "|", "\n") + "</color>");
}
void ListItem_ItemType::BadgeState(bool bActive) {
    ShowPart(Go_Badge, bActive);
}

void ListItem_ItemType::ClickItem() {
    // The item comes from the icon, so a tile whose icon holds no known item does nothing, not
    // even get selected.
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(itemIcon_New->index);
    if (!item) return;
    UIManager::instance->Select_DogamItem(&Object());
    if (const auto book = UIManager::instance->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
        book->InfoConActive(true);
    const auto* entry = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Get(iItemDogam_Index);
    // The panel is null until the window has set it; the tile is then selected without filling any
    // details.
    if (entry && listItem_ItemTypeInfo)
        listItem_ItemTypeInfo->ItemInfoSetting(item->GetName(itemIcon_New->boundType), *entry);
}
