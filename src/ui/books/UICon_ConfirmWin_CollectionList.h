// Lists the collections that an item belongs to. The details of the item open it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Button;
class InfinitScroll;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;

class UICon_ConfirmWin_CollectionList : public UICon {
public:
    using UICon::Open;
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickUpgradeButton(); // opens the window for enhancing the item
    void ClickSujibButton();   // opens the item book at the collections for this item

    Ref<Text> _Text_Title;
    Ref<Button> _Btn_Upgrade, _Btn_Sujib;
    Ref<InfinitScroll> infinitScroll;

private:
    void SetTitle();

    std::shared_ptr<ItemLiveData_New> _LiveData;
    const _TextData_ItemInfo_New* _itemInfo = nullptr;
    List<int> sujibIndex; // the sets in the list
};
