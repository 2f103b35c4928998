// A kind of item on the market.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class Text;
enum class ZoneTab : int32_t;

class ListItem_Exchange_IndexList : public ListItem {
public:
    void Set(int iItem_index, uint32_t iMinCostValue, uint32_t iItemCount); // the lowest price, and how many sales
    void SetNull();
    // The price and the button to the sales; other rows have them too.
    struct ToSales {
        Ref<Text> Price, Label;
        Ref<Image> Picture;
        Ref<Button> Press;
    };
    static void SetButton(const ToSales& to, uint32_t Count, uint32_t Price);

    // --- The star of the favourites
    static bool IsFavorite(::ZoneTab zone, int item);
    static void ChangeFavorite(::ZoneTab zone, int item); // the star changes when the server has answered
    void CheckFavorite();                                 // shows whether the row's item is one
    void ToFavorite(bool b_IsFavorite);                   // shows the star, or not
    bool _IsFavoriteOnOff(int index) const;               // in the row's market
    void ClickFavorite(int ItemIndex);                    // changes it there

    // --- Presses
    void ClickFavoriteStar();
    void ClickButon(); // to its sales
    void ClickSerchThisItem();
    void ClickListItem() override;

    Ref<Image> _image_Favorite;
    Ref<Text> _text_Name, _text_Job, _text_Option, _text_Minimum_Price, _text_InButton;
    Ref<ItemIcon_New> itemIcon;
    Ref<Image> _image_Button, _image_Currency;
    Ref<Button> _Button_Saleslist;
    uint32_t _uiItemCount = 0;
    ZoneTab _ZoneTab{};
};
