/*
 * Shows one recipe as the item that a success yields, and covers it if the recipe can't be made at
 * the moment. SetData keeps the recipe's index in DataKey, and a click passes that index on to the
 * transcendence window, which does the rest.
 */
#include "ui/enhancement/ListItem_TranscendenceItem.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/GameNames.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(ListItem_TranscendenceItem, ListItem, FIELDS(ItemIcon, Text_Name, _Image_Filter), ACTIONS(ClickInfo))

void ListItem_TranscendenceItem::SetData(const _TextData_TranscendenceItemInfo& recipe) {
    DataKey = recipe.iIndex;
    ItemIcon->SetItemIcon(recipe.iSuccessIndex);
    ItemIcon->_ItemMarks->HideWearMarks(); // they would look as if the item couldn't be made
    Text_Name->SetText(GameNames::RankedItem(recipe.iSuccessIndex));
    // Makeable is asked just once per call, so the cover doesn't follow later changes of the
    // player's items until SetData runs again.
    ShowPart(_Image_Filter, !Transcendence::Makeable(recipe));
}
void ListItem_TranscendenceItem::ClickListItem() {
    const auto window = UIManager::instance->Find<UICon_TranscendenceItem>(enum_UICon::UICon_TranscendenceItem);
    // Without the window the click has no effect. It gets the cell as well as the index.
    if (window) window->ClickListItem(Ref<ListItem_TranscendenceItem>(this), DataKey);
}
void ListItem_TranscendenceItem::ClickInfo() {
    ItemIcon->OpenDetail();
}
