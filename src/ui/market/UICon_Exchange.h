// The market, where players sell to each other: on their own server, or on all. The window knows what is looked for; it
// asks the server and hands the answers to the panel that shows them.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class CoolTimeImage;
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
enum class SearchMainTab_New : int32_t;
enum class ZoneTab : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Exchange : public UICon {
public:
    // --- Its life (UICon_Exchange.cpp)
    void Open() override;
    void Close() override;
    void EscapeClose();                 // from the sales of one item the back key leads to the list before
    void SetTax();                      // the rate has changed
    void Update_Badge(bool needUpdate); // the dot of what was sold; needUpdate: the open page of own sales asks anew
    void UpdateItem();

    // --- Tabs (UICon_Exchange_Tabs.cpp)
    void MainTab(int tab); // an ExchangeTab
    void ClickMainTab(int tab) { MainTab(tab); }
    void ClickZoneTab();                                              // to the other market
    void ClickSearchMainTab(int tab);                                 // a SearchMainTab_New
    void ClickSearchInnerTab(int detailType, int arr, bool bReflesh); // arr: its place; bReflesh: also if asked last
    void ClickSerchSetting();
    void ClickSearchName();

    // --- What is asked for (UICon_Exchange_Requests.cpp)
    enum NotAsked : int { Favorites = 100, OneItem = 101 }; // what is shown without asking for a list
    // Type: a MarketAction or one of those. bRefresh: even if the same was asked last. Whether a request was sent.
    bool GetExchangeItemList(int Type, bool bRefresh);
    bool RequestGetExchangeItemList(int page, int Type, bool bRefresh); // the same, for that page
    void GetExchangeItemMyList();                                       // own sales, with the text of the search line
    void AskOwnSales();                                                 // all of them, whatever is looked for
    void GetItemMarketPrice(int iItemndex, int type);                   // a MarketAction: for whom
    void GetFavoriteItemInfo(int itemindex);
    void ReQuest_Recent_RegistItem(); // the taxes, and with them what is recommended and new
    void UpPage();                    // asks for the next page, if there is one
    void ClickRemainTime();           // how the sales are sorted
    void ClickEachPrice();
    void ClickSumPrice();
    void ClickSpecialHelp();
    void ClickSpecialTradeList();               // only guarded sales
    void Serch_Item_Index(int iIndex);          // looks for sales of that item
    bool ClickItemIndexResult(int itemIndex);   // the sales of that item
    bool ClickItemIndexHistory(int iItemindex); // what it was sold for before
    void ClickBeforeMode();                     // one step back
    void ClickRefresh() { Refresh_Process(true); }
    void ClickRecommended(); // folds the short lists, which leaves more room for the favourites, or shows them again
    void Refresh_Process(bool UserClick); // UserClick: by the button, which rests for a while then

    // --- What the server says: sales, one sale, or what the player has traded (UICon_Exchange_Answers.cpp)
    // world, WorldType: the zone, with OtherMarketList added for its other kind of list (MarketActions.h).
    void ExchangeListResult(std::span<const Trade_Item_New> list, int cur, int last, int world);
    void ExchangeListResult(const Trade_Item_New& item, int type); // a MarketKindNews
    void ExchangeListResult(int cur, int last, std::span<const Trade_Sell_Item> list);
    void ReQuest_Recent_RegistItem_Result(int WorldType, std::span<const Trade_Item_New> Datas);
    void TradeDone(int action); // a MarketAction
    void ExchangePurchaseResult(int Result);
    void AskForDroppedPage(); // of sales, when another request took the place of the waiting one
    void ChangeFavorite();

    // --- Presses in its panels (UICon_Exchange_Answers.cpp)
    void ClickListItem_Inven(const Ref<ListItem_Item_S>& cell); // an item of the own inventory, to be sold
    void ClickListItem_Register(const Ref<ListItem_Exchange_Register>& listItem_Item);
    void ClickListItem_Button(const Ref<ListItem_Exchange_Register>& listItem_Item);
    void OpenDetail(int iItemIndex);
    void OpenDetail(enum_UICon_Item_DetailOpenType type, const std::shared_ptr<ItemLiveData_New>& liveData_New,
                    const std::shared_ptr<ExchangeItemData_New>& exchangeItemData_New);

    // --- What is shown
    ::ExchangeTab ExchangeTab{};
    ::ZoneTab ZoneTab{};
    SearchMainTab_New SearchMainTab{};
    int SearchInnerTab = -1; // a detail type; -1 none
    int iSortType = 0;       // a MarketSort
    int CurPage = 1, LastPage = 1;
    int CurProcess = 0;      // the item whose sales are shown
    int LastType = 0;        // of request: a MarketAction
    int _iSerchIndex = 0;    // the item that was looked for last; 0 none
    int currentOpenTab = -1; // the category that is unfolded
    int TaxRate = 1;

    // --- What was asked for last. The panels send that zone, too.
    ::ZoneTab CurSearchZoneTab{};
    SearchMainTab_New CurSearchMainTab{};
    int CurSearchInnerTab = -1, CurCurPage = -1, CurCurSort = -1;
    std::string CurSearchString;

    // --- Its parts
    Ref<ExchangeCon_ItemList> _exchangeCon_ItemList, _exchangeCon_ItemList_Favorite;
    Ref<ExchangeCon_Recommand> _exchangeCon_Recommand, _exchangeCon_Recent_Regist;
    Ref<SceneObject> BottomLine; // stands in their place while they are folded
    Ref<ExchangeCon_Register> _exchangeCon_Register;
    Ref<ExchangeCon_SaleList> _exchangeCon_Sale;
    Ref<ExchangeCon_SarchSetting> _exchangeCon_SarchSetting;
    Ref<ExchangeCon_MultiBuy> _exchangeCon_MultiBuy;
    Ref<ExchangeCon_History> _exchangeCon_History;
    Ref<ExchangeCon_Search> _exchangeCon_Search;
    Ref<SceneObject> SearchUIContainer, MyExchangeUIContainer, _SerchInputField;
    Ref<Text> Text_SearchHint; // in the search line while it is empty
    Ref<Text> SearchInputBg, _Text_ExchangeTitle, _Text_Tax;
    List<Ref<Text>> _Text_MainTap, _Text_MainSearchTap;
    List<Ref<SceneObject>> _Img_MainTabSelected, _Img_MainSearchTabSelected;
    List<Ref<SceneObject>> Button_SearchMainTab, _Obj_MainSearchTapArrow;
    List<Ref<ListItem_ExchangeInnerTab>> Button_Type1_InnerTab;
    Ref<RectTransform> Rect_SerchMainTab; // the categories, with the inner tabs of one below it
    Ref<SceneObject> _obj_Badge_Parent_MainTap;
    Ref<Toggle> _TradeType_Toggle;
    Ref<Image> Image_Refresh;
    Ref<CoolTimeImage> _ChangeButtonCool;
    List<Ref<Image>> _Image_SortBtn;

private:
    bool MayOpen();
    void ShowTax();
    void ReturnToBook();

    // --- Tabs
    void SetSearchMainTab_Process(SearchMainTab_New tab);
    void ShowFavorites();
    void UnfoldArrow(int category); // the favourites have none
    bool ClickSearchInnerTab_Process(int detailType, int arr, bool bReflesh);
    void SetSertchMainTap_Clear();
    void SetInnerTabActive(int count, int category);
    void HideInnerTabs();
    void SearchInit();
    void SetSearchLine(const std::string& itemName);
    void PaintInnerTabs(int chosen);
    void ResetArrows();
    void CloseSearch();
    void CloseMyExchange();
    void CloseDetail();
    Routine InnerTabTimerCor(int arr);
    void EndInnerTabTimer();

    // --- Answers
    void ShowKinds(std::span<const Trade_Item_New> list);
    void ShowSales(std::span<const Trade_Item_New> list);

    // --- Requests
    bool GetIsSameType() const; // nothing has changed since the last request
    void NoteAsked(int Type);
    void Ask(int type); // for what is chosen
    bool Serch_Item_Index_Process(int iIndex);
    void SortBy(int column);
    Routine RefreshCoolTime();

    // What the player did, step by step: going back and refreshing do the last one again. Each tells whether it asked.
    using ToServerAction = std::function<bool()>;
    void Remember(ToServerAction step);
    bool DoAgain(ToServerAction step);
    List<ToServerAction> LinkedList_ToServerAction;
    bool isRepeating = false;

    RunningRoutine innerTabTimer; // while it runs, inner tabs take no presses
    double _fChangeDelayTime = 0; // when the market can be changed again
    double _fReQuestTime = 0;     // when the short lists are asked for again
    RunningRoutine _IE_Refresh;
};

// A kind of item within a category.
class ListItem_ExchangeInnerTab : public Component {
public:
    void ClickTab();

    int DetailType = 0, arr = 0;
    Ref<Text> _Name;
    Ref<SceneObject> Img_Selected;
    Ref<Image> TimerImg; // covers it while it has to wait

    ListItem_ExchangeInnerTab() : Component(Steps::None) {}
};

Ref<UICon_Exchange> MarketWindow(); // none while it has never been opened

// Rows come and go; the frame stays with what the details beside the list are about, and ends with them.
void FrameSale(const Ref<ListItem>& row, bool isChosen);
