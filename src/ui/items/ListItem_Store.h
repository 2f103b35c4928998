// A row of a store's goods: the item, its price, and how many more of it may be bought.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class Text;
class _TextData_NPCShopInfo_New;

class ListItem_Store : public ListItem {
public:
    void SetListItem_Shop(const _TextData_NPCShopInfo_New& TextData, bool IsOnAuto);
    void ClickListItem() override;
    void SelectListItem() override; // takes the store's frame
    void DeSelectListItem() override;
    void ClickShotListItem(); // buys some at once

    Ref<ItemIcon_New> itemIcon_New;
    Ref<Image> Image_Coin, Image_IsOnAuto;
    Ref<Text> Text_Price, Text_ItemName, Text_BuyLimit;

    // --- For the store
    Ref<Button> Button_Buy;

    ListItem_Store() = default;

private:
    std::string LimitLine(const _TextData_NPCShopInfo_New& goods, int bought) const;
    void ShowHindrance(const std::string& line); // what keeps the player from it, below the name; empty: nothing does
};
