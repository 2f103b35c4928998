// A set of a collection: its name, what it gives, and the places that the player fills with items.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Button;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_Book_Item;
class Text;
class _TextData_SuJibInfo;
class _TextData_SuJibInfo_Item;

// One place; its DataKey is the place's row.
class ListItem_Book_EachItem : public ListItem {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    void Show(const _TextData_SuJibInfo_Item& place);
    bool CanBeFilled() const; // now, with something in the bag

    // A press leads from the choice of an item over a question to the request.
    void ClickListItem() override;
    static void OpenItemDetail(const Item& liveData_New, int place, const Ref<ListItem_Book_EachItem>& row);
    static void ConfirmRecive(bool confirm, const Item& liveData_New, int place,
                              const Ref<ListItem_Book_EachItem>& row);

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_NoReg, Image_Complete; // nothing fits; it is filled
    Ref<SceneObject> _obj_Badge;
    Ref<::ListItem_Book_Item> ListItem_Book_Item; // the set that it belongs to
};

// The set; its DataKey is the set's row. Windows that list sets fill it with the operations below.
class ListItem_Book_Item : public ListItem {
public:
    // The row shows that set from now on; null when there is none.
    const _TextData_SuJibInfo* Bind(int listArr, int set);
    void ShowTitle(const _TextData_SuJibInfo& set);
    void ShowPlaces(const _TextData_SuJibInfo& set);
    void OfferAll(); // a button for all places at once, if one can be filled

    void AllRegistCheck(bool bCheck); // shows that button
    void ClickAllRegist();
    std::string ItemsToGive() const;
    static void ConfirmAllRegist(bool confirm, int set);
    void ClickRewardButton();

    Ref<Text> Text_Title;
    Ref<SceneObject> Image_Complete;
    List<Ref<::ListItem_Book_EachItem>> ListItem_Book_EachItem;
    Ref<Button> _Button_AllRegist, Button_RewardItem;
    Ref<SceneObject> EndBlocker; // it is too late to fill it
};
