// One of the goods in the list of the cash shop.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_CashShop : public ListItem {
public:
    int Index = 0; // of the goods
    int iCashShopPrice = 0;

    Ref<Text> Text_LimitCnt, Text_LimitLv, Text_Price, Text_Sale;
    Ref<Image> Image_PriceIcon;
    Ref<SceneObject> Image_TimeBg; // holds what is left of a sale
};
