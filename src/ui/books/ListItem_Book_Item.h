// A row with one set of a collection: its name, the stats it gives, and the places that the player fills with items.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Button;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_SuJibInfo;
class _TextData_SuJibInfo_Item;

// One place of the set. DataKey is its index in the table.
class ListItem_Book_EachItem : public ListItem {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    void Show(const _TextData_SuJibInfo_Item& place);
    bool CanBeFilled() const; // whether the player has an item for it now

    // Lets the player choose an item, asks him to confirm, and sends the request. If he has none, it shows the wanted
    // item.
    void ClickListItem() override;
    static void ConfirmRecive(bool confirm, const Item& item, int place);

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_NoReg, Image_Complete; // shown if the player has no item for it, and if it is filled
    Ref<SceneObject> _obj_Badge;

private:
    static void OpenItemDetail(const Item& item, int64_t count, int place);
};

// The whole set. DataKey is its index in the table.
class ListItem_Book_Item : public ListItem {
public:
    // The buttons fill all places, and show the items that the set gives; each is there if the set has use for it.
    void Show(int listArr, int set);
    void ShowWithoutButtons(int listArr, int set);

    void AllRegistCheck(bool bCheck); // shows or hides the button that fills all places
    void ClickAllRegist();
    std::string ItemsToGive() const;
    static void ConfirmAllRegist(bool confirm, int set);
    void ClickRewardButton();

    Ref<Text> Text_Title;
    Ref<SceneObject> Image_Complete;
    List<Ref<::ListItem_Book_EachItem>> ListItem_Book_EachItem;
    Ref<Button> _Button_AllRegist, Button_RewardItem;
    Ref<SceneObject> EndBlocker; // shown when the period of the set is over

private:
    void ShowTitle(const _TextData_SuJibInfo& set);
    void ShowPlaces(const _TextData_SuJibInfo& set);
    void ShowButtons();
};
