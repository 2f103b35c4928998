// The market's page for one item. It shows the present sales, of which the player can buy several at once, or past
// sales with their prices.
#pragma once

#include "engine/Math.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class EmblemSlotIcon;
class ExchangeItemData_New;
class Image;
class InfinitScroll;
class ItemIcon_New;
class Text;
class UICon_Exchange;

class ListItem_Exchange_Sale : public ListItem {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    void Set(const Sale& Data, bool IsHistory);
    void TimeProcess();    // called each second
    void DeleteListItem(); // stops the row's clock
    void ClickListItem() override;
    void ClickMultiBuy();

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name, Text_ItemOption, Text_TotalDia, Text_EachDia, Text_Time;
    // Chosen to be bought together with others; needs a password.
    Ref<SceneObject> Obj_Checkmark, _Obj_SpecialExchangeFlag;
    Ref<EmblemSlotIcon> emblemSlotIcon;
    Sale exchangeItemData_New;
    bool _IsHistory = false;
    uint32_t ProductID = 0;

private:
    void ShowTime(); // when the sale ends, or when it has ended
};

class ExchangeCon_SaleList : public UICon {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    enum class Mode : int32_t { Histroy = 0, marketList = 1 }; // past sales, or those of the market

    void Initialized(const Ref<UICon_Exchange>& parent);
    void Open() override;
    void Close() override;
    void ClearListItem();
    // These two show a page of the server's answer. cur: the page's number, from 1.
    void GetExchangeListResult(std::span<const Trade_Item_New> _Item, int cur);
    void GetIndexHistory(std::span<const Trade_Sell_Item> list, int cur);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListEndReached(int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    void SearchListItemTimeOut(const ExchangeItemData_New& data); // removes the sale if it has ended
    void DeleteListItem(uint32_t Puachase_uinque);                // does nothing if the sale isn't listed

    // --- Buying several sales at once
    void TryJoinMultyBuy(const Sale& newOne); // chooses the sale, or tells the player why he can't
    void TryOutMultyBuy(const Sale& newOne);
    void ClickMultyBuyCheck(); // chooses as many sales as possible, or none
    void ClickMultyBuy();

    void ClickChangeShomode(); // switches between present and past sales
    void ClickBeforeList();

    Mode Beforemode;   // what is shown: present or past sales
    Mode curmode;      // what the player wants to see; it is shown when the answer has come
    int LastIndex = 0; // index of the item whose sales are shown
    Dictionary<uint32_t, Sale> dicExchangeItem;
    List<uint32_t> Lst_ExchangeItem; // in the order of the rows
    List<Sale> MultyBuyList;         // those of them that are chosen to be bought together
    uint32_t SeletedProductId = 0;

    Ref<InfinitScroll> _infinitScroll, _infinitScroll_Before;
    Ref<SceneObject> _Obj_CurSaleList, _Obj_HistoryList, Obj_MultyBuyCheck;
    Ref<Text> Text_MultyBuy, Text_ShowMode;
    Ref<Image> Image_MultyBuyButton;
    Ref<UICon_Exchange> _parent;

    ExchangeCon_SaleList();

private:
    void SetShowModeText(Mode mode);
    void ShowMode(Mode mode);
    void Take(const Sale& sale);
    // Shows the rows after a page has come. Further pages don't move the list.
    void ShowRows(InfinitScroll& rows, bool isFurtherPage);
    void Mark(const Sale& sale, bool isChosen);
    void ClearMultyBuy();
    void ChangeMultyBuyText();
    Ref<ListItem_Exchange_Sale> RowOf(uint32_t sale) const;
};
