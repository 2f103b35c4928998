// What the customer service gives back for a coupon. It lists lost equipment, transforms or guardians, and the player
// takes one of them.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"
#include "ui/items/detail/ItemEffectLines.h"

#include <span>

class Button;
class Image;
class ItemCSCon;
class ListItem_CommonSubTab;
class ScrollView;

class ListItem_CSItem : public Component {
public:
    void SetItemData(const std::shared_ptr<ItemLiveData_New>& Data); // Data: null empties the row
    void ClickItem();

    Ref<ItemIcon_New> _Obj_CSItem;
    Ref<Text> _ItemNameText;
    std::shared_ptr<ItemLiveData_New> _Live_Data;

    ListItem_CSItem() : Component(Steps::None) {}
};

// The details of the chosen item.
class CSItemInfo : public ItemEffectLines {
public:
    void SetCSItem(const std::shared_ptr<ItemLiveData_New>& CSItemData);

    Ref<ItemIcon_New> _Icon;
    Ref<SceneObject> _EmptyObject, _InfoObject;
    Ref<ScrollView> _Scroll;
    Ref<Text> Text_ItemName, Text_ItemType, Text_OtherClass;
};

class ItemCSCon : public Component {
public:
    void Open(int type); // a ServiceCoupon
    void ClickSubTab(int tab);
    void ClickNext();
    void ClickPrev();
    void ClickItem(const Ref<ListItem_CSItem>& listItem);
    void Confirm_Restore(); // asks whether to take the chosen item
    // The server has answered. data: all items from the first page to the requested one; Result: one of ResultCodes.h,
    // which tells whether more pages follow, or that there is nothing to list.
    void SetListData(std::span<const ItemInfo_New> data, int Result);

    List<Ref<ListItem_CommonSubTab>> _SubTabObject;
    List<Ref<ListItem_CSItem>> _List_CSItem; // one for each item of a page
    Ref<CSItemInfo> _CSItemInfo;
    Ref<SceneObject> _ListObject, _ListEmptyObject, _SelectEffect;
    Ref<Button> _PrevButton, _NextButton;
    Ref<Image> _RestoreButton;

    ItemCSCon() : Component(Steps::None) {}

private:
    void SettingSubTab();
    void Begin(int tab);    // shows the first page of this tab
    void Ask();             // for the items up to _CurrentPage
    void TurnPage(int way); // way: 1 forward, -1 back
    enum class ListState { Awaited, Filled, Empty };
    void Become(ListState state);
    void ResetList(); // shows nothing until the answer has come
    void ShowPage();  // the present one
    void SetCurrentList();
    void SetButton();
    bool HasNext() const;
    void Select(const std::shared_ptr<ItemLiveData_New>& item); // item: null while none is chosen
    void Mark(const Ref<ListItem_CSItem>& row);

    ListState listState = ListState::Awaited;
    int _CurrentType = 0;                                // a ServiceCoupon
    int _CurrentSubTab = 0, _CurrentPage = 0;            // from 0
    int _LastPage = 0;                                   // how many pages are known so far
    bool _SendPaging = true;                             // whether the server may have further pages
    List<std::shared_ptr<ItemLiveData_New>> _CSItemList; // from the first page to the present one
    std::shared_ptr<ItemLiveData_New> _Select_Data;
};

class UICon_CS : public UICon {
public:
    void Open() override;
    void Open(int iType);                                              // a ServiceCoupon
    void SetListData(std::span<const ItemInfo_New> items, int result); // see ItemCSCon

    Ref<Text> _Text_Title, Text_Btn, Text_Choose; // Text_Choose: what to do, and how many coupons the player has
    Ref<::ItemCSCon> _ItemCSCon;
};
