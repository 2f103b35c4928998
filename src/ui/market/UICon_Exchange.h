// The market, where players sell items to each other. There is one for each server, and one for all servers together.
// This window keeps what the player searches for. It sends the requests, and passes the answers on to the panels that
// show them.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/MarketActions.h"
#include "ui/framework/UICon.h"

#include <optional>
#include <span>

class CoolTimeImage;
class ExchangeCon_FavoriteList;
class ExchangeCon_History;
class ExchangeCon_ItemList;
class ExchangeCon_MultiBuy;
class ExchangeCon_Recommand;
class ExchangeCon_Register;
class ExchangeCon_SaleList;
class ExchangeCon_SarchSetting;
class ExchangeCon_Search;
class ExchangeItemData_New;
class Image;
class ItemLiveData_New;
class ListItem;
class ListItem_ExchangeInnerTab;
class ListItem_Exchange_Register;
class ListItem_Item_S;
class RectTransform;
class Text;
class Toggle;
enum class ExchangeTab : int32_t;
enum class ZoneTab : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// The categories, which are tabs beside the list. Null: none is chosen.
enum class SearchMainTab_New : int32_t {
    Favorite = 0,
    Weapon = 1,
    Armor = 2,
    Accessories = 3,
    Material = 4,
    Expendables = 5,
    Book = 6,
    Consumable = 7,
    Histroy = 8,
    Null = 9
};

class UICon_Exchange : public UICon {
public:
    // --- Opening and closing (UICon_Exchange.cpp)
    void Open() override;
    void Close() override;
    void SetTax(); // called when the tax rate has changed
    // The red dot for sold items; needUpdate: an open page of own sales is also refreshed.
    void Update_Badge(bool needUpdate);
    void UpdateItem();

    // --- Tabs (UICon_Exchange_Tabs.cpp)
    void MainTab(int tab); // an ExchangeTab
    void ClickMainTab(int tab) { MainTab(tab); }
    void ClickZoneTab();              // changes to the other market
    void ClickSearchMainTab(int tab); // a SearchMainTab_New
    // arr: the tab's place. bReflesh: asks the server even if the last request was the same.
    void ClickSearchInnerTab(int detailType, int arr, bool bReflesh);
    void ClickSerchSetting();
    void ClickSearchName();

    // --- Requests (UICon_Exchange_Requests.cpp)
    // Asks for a page of a list. Nothing is sent if the last request was the same, unless bRefresh is true. True if a
    // request was sent.
    bool RequestGetExchangeItemList(int page, MarketAction::What Type, bool bRefresh);
    bool GetExchangeItemList(MarketAction::What Type, bool bRefresh) {
        return RequestGetExchangeItemList(1, Type, bRefresh);
    }
    void GetExchangeItemMyList(); // asks for the player's own sales whose names contain the text in the search line
    void AskOwnSales();           // asks for all of the player's own sales
    void GetItemMarketPrice(int iItemndex, MarketAction::What type); // type: says which panel wants the price
    void GetFavoriteItemInfo(int itemindex);
    // Asks for the taxes; the server then also sends the recommended items and the latest sales.
    void ReQuest_Recent_RegistItem();
    void UpPage();          // asks for the next page of the list, if there is one
    void ClickRemainTime(); // the next three choose the order of the sales
    void ClickEachPrice();
    void ClickSumPrice();
    void ClickSpecialHelp();
    void ClickSpecialTradeList();               // shows only sales with a password, or all sales
    void Serch_Item_Index(int iIndex);          // searches for sales of that item
    void ClickItemIndexResult(int itemIndex);   // shows the present sales of that item
    void ClickItemIndexHistory(int iItemindex); // shows past sales of that item
    void ClickBeforeMode();                     // goes one step back
    void ClickRefresh() { Refresh_Process(true); }
    void ClickRecommended(); // folds or unfolds the two short lists; folded, they leave more room for the favourites
    void Refresh_Process(bool UserClick); // UserClick: the player has pressed the button, which then rests for a while

    // --- Answers of the server: lists of items or sales, one item, or the player's trades (UICon_Exchange_Answers.cpp)
    // cur, last: the numbers of this page and of the last one, from 1.
    // A page with kinds of items (areKinds), or with the sales of one item.
    void ExchangeListResult(std::span<const Trade_Item_New> list, int cur, int last, bool areKinds);
    void ExchangeListResult(const Trade_Item_New& item, int type);                     // a MarketKindNews
    void ExchangeListResult(int cur, int last, std::span<const Trade_Sell_Item> list); // the player's own trades
    void PastSalesResult(std::span<const Trade_Sell_Item> list, int cur, int last);    // past sales of one item
    // The short lists of that market: the items that were put up last (areNewest), or those that it recommends.
    void ReQuest_Recent_RegistItem_Result(::ZoneTab market, bool areNewest, std::span<const Trade_Item_New> Datas);
    void TradeDone(int action);              // a MarketAction has succeeded
    void ExchangePurchaseResult(int Result); // 0: the sale was bought
    void AskForDroppedPage(); // asks again for a page of sales, if another request has replaced the first one
    void ChangeFavorite();

    // --- Presses in the market's panels (UICon_Exchange_Answers.cpp)
    void ClickListItem(const Ref<SceneObject>& cell) override;  // a cell of the player's bag
    void ClickListItem_Inven(const Ref<ListItem_Item_S>& cell); // an item in the player's bag, which he wants to sell
    void ClickListItem_Register(const Ref<ListItem_Exchange_Register>& listItem_Item);
    void ClickListItem_Button(const Ref<ListItem_Exchange_Register>& listItem_Item);
    void OpenDetail(int iItemIndex);
    void OpenDetail(enum_UICon_Item_DetailOpenType type, const std::shared_ptr<ItemLiveData_New>& liveData_New,
                    const std::shared_ptr<ExchangeItemData_New>& exchangeItemData_New);

    // --- What is shown
    ::ExchangeTab ExchangeTab{};
    ::ZoneTab ZoneTab{};
    SearchMainTab_New SearchMainTab{};
    int SearchInnerTab = -1; // an ItemDetailType; -1 for none
    MarketSort iSortType{};
    // The kind of list that the player wants to see. None: his favourites, which the client knows without asking.
    std::optional<MarketAction::What> LastType;
    int CurPage = 0, LastPage = 1; // the last page that has come of it, and the last one that there is
    int CurProcess = 0;            // the item whose sales are shown
    int _iSerchIndex = 0;          // the item that was searched for last; 0 for none
    int currentOpenTab = -1;       // the category whose inner tabs are shown; -1 for none
    int TaxRate = 1;

    // --- Parts of the window
    Ref<ExchangeCon_ItemList> _exchangeCon_ItemList;
    Ref<ExchangeCon_FavoriteList> _exchangeCon_ItemList_Favorite;
    Ref<ExchangeCon_Recommand> _exchangeCon_Recommand, _exchangeCon_Recent_Regist;
    Ref<SceneObject> BottomLine; // shown in place of the two short lists while they are folded
    Ref<ExchangeCon_Register> _exchangeCon_Register;
    Ref<ExchangeCon_SaleList> _exchangeCon_Sale;
    Ref<ExchangeCon_SarchSetting> _exchangeCon_SarchSetting;
    Ref<ExchangeCon_MultiBuy> _exchangeCon_MultiBuy;
    Ref<ExchangeCon_History> _exchangeCon_History;
    Ref<ExchangeCon_Search> _exchangeCon_Search;
    Ref<SceneObject> SearchUIContainer, MyExchangeUIContainer, _SerchInputField;
    Ref<Text> Text_SearchHint; // shown in the search line while it is empty
    Ref<Text> SearchInputBg, _Text_ExchangeTitle, _Text_Tax;
    List<Ref<Text>> _Text_MainTap, _Text_MainSearchTap;
    List<Ref<SceneObject>> _Img_MainTabSelected, _Img_MainSearchTabSelected;
    List<Ref<SceneObject>> Button_SearchMainTab, _Obj_MainSearchTapArrow;
    List<Ref<ListItem_ExchangeInnerTab>> Button_Type1_InnerTab;
    Ref<RectTransform> Rect_SerchMainTab; // the categories, with the inner tabs of the open one
    Ref<SceneObject> _obj_Badge_Parent_MainTap;
    Ref<Toggle> _TradeType_Toggle;
    Ref<Image> Image_Refresh;
    Ref<CoolTimeImage> _ChangeButtonCool;
    List<Ref<Image>> _Image_SortBtn;

private:
    bool MayOpen();
    void ShowTax();

    // --- Tabs
    void ShowMarket(::ZoneTab market); // the button that changes the market then rests for a moment
    void SetSearchMainTab_Process(SearchMainTab_New tab);
    void ChooseCategory(SearchMainTab_New tab); // without its inner tabs
    void ShowFavorites();
    void SetSertchMainTap_Clear(); // makes room for what a search by name has found: no category is chosen then
    bool ClickSearchInnerTab_Process(int detailType, int arr, bool bReflesh);
    void SetInnerTabActive(SearchMainTab_New category); // opens the inner tabs below it, and turns its arrow
    void HideInnerTabs();
    void PaintInnerTabs(int chosen);
    Routine InnerTabTimerCor(int arr);
    void SetSearchLine(const std::string& itemName);
    void SearchInit();  // empties the search line, and closes what lies over the list
    void CloseSearch(); // closes the lists, and the dialogs that belong to them
    void CloseMyExchange();
    void CloseDetail();

    // --- Answers
    bool IsWanted(MarketAction::What list) const;
    void OpenSales(); // in place of the lists of items

    // --- Requests
    // A page of a list, and what decides what stands there. The settings of searches aren't in here: when they change,
    // the list is asked for anew anyway.
    struct ListRequest {
        MarketAction::What Type;
        ::ZoneTab CurSearchZoneTab;
        SearchMainTab_New CurSearchMainTab;
        int CurSearchInnerTab;
        MarketSort CurCurSort;
        int CurCurPage;
        int Item; // whose sales are listed; 0: all kinds of items, or the player's own trades
        std::string CurSearchString;
        bool operator==(const ListRequest&) const = default;
    };
    bool GetIsSameType(const ListRequest& wanted) const { return asked == wanted; }
    void Send(const ListRequest& list) const;
    bool ShowSalesOf(int item);
    bool ShowHistoryOf(int item);
    bool Serch_Item_Index_Process(int iIndex);
    void SortBy(int column, MarketSort up, MarketSort down);
    Routine RefreshCoolTime(); // the button fills up while it rests

    // The player's last steps. Going back repeats the step before the last one, refreshing repeats the last one. Each
    // function returns whether it has asked the server.
    using ToServerAction = std::function<bool()>;
    void Remember(ToServerAction step) { LinkedList_ToServerAction.Add(std::move(step)); }
    List<ToServerAction> LinkedList_ToServerAction;

    std::optional<ListRequest> asked; // the last one; none if it has failed, so that it can be repeated
    RunningRoutine innerTabTimer;     // while this runs, the inner tabs take no presses
    double _fChangeDelayTime = 0;     // when the player may change to the other market again
    double _fReQuestTime = 0;         // when the two short lists may be asked for again
    double refreshRestsUntil = 0;     // when the player may press the button for refreshing again
    RunningRoutine _IE_Refresh;
};

// An inner tab: a kind of item within a category.
class ListItem_ExchangeInnerTab : public Component {
public:
    void ClickTab();

    int DetailType = 0, arr = 0;
    Ref<Text> _Name;
    Ref<SceneObject> Img_Selected;
    Ref<Image> TimerImg; // covers the tab while it can't be pressed

    ListItem_ExchangeInnerTab() : Component(Steps::None) {}
};

Ref<UICon_Exchange> MarketWindow(); // null if the market was never opened

// Puts the frame on the row of the chosen sale, and takes it off other rows. The frame goes when the details close.
void FrameSale(const Ref<ListItem>& row, bool isChosen);
