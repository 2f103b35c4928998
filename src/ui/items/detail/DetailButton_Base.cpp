/*
 * Builds the object behind a button of the details and gives all these objects their view of the
 * shown item. The item is read from the panel's icon at each call, so nothing has to be updated
 * when the panel turns to another one.
 */
#include "ui/items/detail/DetailButton_Base.h"

#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

std::unique_ptr<DetailButton_Base> DetailButton_Base::Make(enum_DetailButton kind,
                                                           const Ref<ItemDetailCon_Base>& panel) {
    // Each maker returns null for the kinds of other topics, so the first object that comes back
    // is the right one.
    for (auto make : {MakeItemButton, MakeDealButton, MakeDiscardButton, MakeEnhanceButton, MakeWindowButton})
        if (auto button = make(kind, panel)) return button;
    return nullptr;
}

DetailButton_Base::Item DetailButton_Base::Owned() const {
    return item_Detail->itemIcon->LiveData;
}
DetailButton_Base::Item DetailButton_Base::Carried() const {
    const Item item = Owned();
    // An owned item needn't be in the bag, so its unique number is looked up there.
    return item && Game().inventoryItems_New.Contains(item->unique) ? item : nullptr;
}
const _TextData_ItemInfo_New* DetailButton_Base::Row() const {
    return item_Detail->itemIcon->itemInfo;
}
bool DetailButton_Base::MayClick(bool tells) {
    // While clicks are barred, Judge isn't asked, so its reason for refusing isn't shown.
    return UIManager::instance->AllowsUIClick(true) && IsActive(tells);
}

std::string NamedDetailButton::GetBtnName() {
    return Words(name);
}

bool IsCollected(const _TextData_ItemInfo_New& row) {
    return row.iItem_UseSuJib == 1;
}
bool IsMadeByPlayers(const _TextData_ItemInfo_New& row) {
    return row._iMakeMainTab != 0 || row._iMakeSubTab != 0;
}
bool IsItemHeldByWindow(bool tells) {
    using enum enum_UICon;
    UIManager& manager = *UIManager::instance;
    const bool isHeld = manager.IsUIConActive(UICon_Alchemy) || manager.IsUIConActive(UICon_JobChange) ||
                        manager.IsUIConActive(UICon_Exchange);
    if (isHeld && tells) ToastWords("UI.UICon.Item.Detail.Held");
    return isHeld;
}
