// A row with goods of a store: the item, its price, and how many more of it the player may buy.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class Text;
class _TextData_NPCShopInfo_New;

class ListItem_Store : public ListItem {
public:
    // IsOnAuto: the player has these goods bought automatically, which a mark shows.
    void SetListItem_Shop(const _TextData_NPCShopInfo_New& TextData, bool IsOnAuto);
    void ClickListItem() override;
    void SelectListItem() override; // gets the frame of the chosen goods
    void DeSelectListItem() override;
    void ClickShotListItem(); // buys the usual number at once

    Ref<ItemIcon_New> itemIcon_New;
    Ref<Image> Image_Coin, Image_IsOnAuto, Image_Unsold;
    Ref<Text> Text_Price, Text_ItemName, Text_BuyLimit;
    Ref<Button> Button_Buy;

private:
    // Writes a note below the name, such as how many more can be bought; empty: no note.
    void ShowHindrance(const std::string& line);
};
