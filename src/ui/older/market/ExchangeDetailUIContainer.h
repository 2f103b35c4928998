// One item at the side of the older market: something of the player's that could be put up, or a sale that could be
// bought.
#pragma once

#include "engine/Component.h"

class ItemIcon;
class ListItem_Exchange_Search;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;

class ExchangeDetailUIContainer : public Component {
public:
    void DetailOpen(uint64_t unique);                               // of the bag
    void DetailOpen(const Ref<ListItem_Exchange_Search>& listItem); // for sale
    void SetDetail(const _TextData_ItemInfo_New& iteminfo, int upGrade, int cnt, int durability, uint32_t price);
    void ShowPrice(); // red without enough free diamonds
    void ClickExchangeBtn();
    void ExchangeRegist_ConfirmRecive(bool bConfirm, int cnt, int price);
    void ExchangePurchase_ConfirmRecive(bool bConfirm);
    void ExchangePurchaseResult();
    void ExchangeRegistResult() { Close(); }
    void Close();

    Ref<Text> Text_Name, Text_TopExplain, Text_TotalDia, Text_EachDia, Text_Exchange;
    Ref<::ItemIcon> ItemIcon;
    Ref<RectTransform> BotContainer;      // lies higher while there is a price below it
    Ref<SceneObject> VerticalLayoutGroup; // the price
    uint32_t Price = 0;                   // 0 while it is the player's own
    uint64_t uUnique = 0;
    Ref<ListItem_Exchange_Search> ListItem;
    uint32_t buying = 0; // the sale that is asked about

    ExchangeDetailUIContainer() : Component(Steps::None) {}
};
