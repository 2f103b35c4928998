// The details of one item, beside the lists of the older market: an item of the player that he can put up for sale, or
// a sale that he can buy.
#pragma once

#include "engine/Component.h"

class ItemIcon;
class ListItem_Exchange_Search;
class Text;
class _TextData_ItemInfo_New;

class ExchangeDetailUIContainer : public Component {
public:
    void DetailOpen(uint64_t unique);                               // unique: an item of the bag
    void DetailOpen(const Ref<ListItem_Exchange_Search>& listItem); // an item that another player sells
    bool Offers(uint32_t sale) const { return shownSale && shownSale->ProductID == sale; }
    void ShowPrice();        // in red when the player has too few diamonds
    void ClickExchangeBtn(); // asks for how much to sell the item, or whether to buy it
    // The player's answers: he sells cnt of the item for `price` diamonds altogether; he buys.
    void ExchangeRegist_ConfirmRecive(bool bConfirm, int cnt, int price);
    void ExchangePurchase_ConfirmRecive(bool bConfirm);
    // The server has done it.
    void ExchangePurchaseResult();
    void ExchangeRegistResult() { Close(); }
    void Close();

    Ref<Text> Text_Name, Text_TopExplain, Text_TotalDia, Text_EachDia, Text_Exchange;
    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> VerticalLayoutGroup; // holds the price

    ExchangeDetailUIContainer() : Component(Steps::None) {}

private:
    struct Sale {
        uint32_t ProductID = 0;
        int Count = 1;
        int64_t Price = 0; // for all of them together, in diamonds
    };
    std::optional<Sale> shownSale; // empty while the panel shows an item of the player
    uint64_t uUnique = 0;          // the item of the player that the panel shows, or showed last
    Sale buying; // the one that the player was last asked to buy; by now the panel may show another one

    void AskForPrice();
    void AskToBuy(const Sale& sale);
    void SetDetail(const _TextData_ItemInfo_New& iteminfo, int upGrade, int cnt, int durability);
};
