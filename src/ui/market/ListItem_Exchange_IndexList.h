// A row of the market's lists of items, see ExchangeCon_KindList.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class Text;
enum class ZoneTab : int32_t;

class ListItem_Exchange_IndexList : public ListItem {
public:
    // iMinCostValue: the lowest price; iItemCount: the number of sales.
    void Set(int iItem_index, uint32_t iMinCostValue, uint32_t iItemCount);
    void SetNull(); // hides the row
    // The price, and the button that shows the sales. Rows of other lists have them, too.
    struct ToSales {
        Ref<Text> Price, Label;
        Ref<Image> Picture;
        Ref<Button> Press;
    };
    static void SetButton(const ToSales& to, uint32_t Price, uint32_t Count); // Price: the lowest; 0: none is for sale

    // --- The star that marks favourites
    static bool _IsFavoriteOnOff(::ZoneTab zone, int index); // whether this item is a favourite of that market
    // Adds or removes a favourite; the star changes when the server has answered.
    static void ClickFavorite(::ZoneTab zone, int ItemIndex);
    void CheckFavorite();               // shows whether the row's item is a favourite
    void ToFavorite(bool b_IsFavorite); // shows or hides the star

    // --- Presses
    void ClickFavoriteStar();
    void ClickButon();         // shows the sales of the item
    void ClickSerchThisItem(); // searches for the item
    void ClickListItem() override;

    Ref<Image> _image_Favorite;
    Ref<Text> _text_Name, _text_Job, _text_Option, _text_Minimum_Price, _text_InButton;
    Ref<ItemIcon_New> itemIcon;
    Ref<Image> _image_Button, _image_Currency;
    Ref<Button> _Button_Saleslist;
    uint32_t _uiItemCount = 0; // how many sales it has
    ZoneTab _ZoneTab{};
};
