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
enum class ExchangeCon_SaleList_Mode : int32_t;

class ListItem_Exchange_Sale : public ListItem {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    void Set(const Sale& Data, bool IsHistory);
    void TimeProcess();    // called each second
    void DeleteListItem(); // the sale has ended or was bought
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
};

class ExchangeCon_SaleList : public UICon {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;
    using Mode = ExchangeCon_SaleList_Mode;

    void Initialized(const Ref<UICon_Exchange>& parent);
    void Open() override;
    void Close() override;
    void ClearListItem();
    void GetExchangeListResult(std::span<const Trade_Item_New> _Item, int cur, int last);
    void GetIndexHistory(int cur, int last, std::span<const Trade_Sell_Item> list);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListEndReached(int /*type*/) override { AskForMore(); }
    void AskForMore(); // asks for the next page, unless that was done already or there is none
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    // --- A sale that has ended or was bought
    void DeleteListItem(const Sale& exchangeItemData_New); // also clears the sale's row, if it is in view
    void DeleteListItem(uint32_t Puachase_uinque);
    void SearchListItemTimeOut(const Sale& data); // removes the sale from all lists; both functions above lead here

    // --- Buying several sales at once
    bool TryJoinMultyBuy(const Sale& newOne);
    bool TryOutMultyBuy(const Sale& newOne); // false if the sale wasn't chosen
    void ClickMultyBuyCheck();               // chooses as many sales as possible, or none
    void ClickMultyBuy();

    void ClickChangeShomode(); // switches between present and past sales
    void ClickBeforeList();

    Mode curmode, Beforemode; // the kind of list that was asked for, and the one that was received last
    int LastIndex = 0;        // index of the item whose sales are shown
    Dictionary<uint32_t, Sale> dicExchangeItem;
    List<uint32_t> Lst_ExchangeItem; // in the order of the rows
    std::shared_ptr<List<Sale>> MultyBuyList = std::make_shared<List<Sale>>();
    uint32_t SeletedProductId = 0;
    int CurPage = 0, LastPage = 0;

    Ref<InfinitScroll> _infinitScroll, _infinitScroll_Before;
    Ref<SceneObject> _Obj_CurSaleList, _Obj_HistoryList, Obj_MultyBuyCheck;
    Ref<Text> Text_MultyBuy, Text_ShowMode;
    Ref<Image> Image_MultyBuyButton;
    Ref<UICon_Exchange> _parent;

    ExchangeCon_SaleList();

private:
    void SetShowModeText(Mode mode);
    void ShowMode(Mode mode);
    void Forget();
    void Take(const Sale& sale);
    // Shows the rows after a page has come; if it isn't the first page, the list keeps its position.
    void ShowRows(InfinitScroll& rows);
    void ClearMultyBuy();
    void ChangeMultyBuyText();
    Ref<ListItem_Exchange_Sale> RowOf(uint32_t sale) const;
};
