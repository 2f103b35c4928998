// The market of the older windows. One page lists what others sell, searched by kind, grade, class and name. The other
// one lists what the player sells, beside his bag from which he can put up more. All prices are in diamonds.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "protocol/Structures.h"

#include <span>

class Button;
class CoolUIManager;
class Dropdown;
class ExchangeDetailUIContainer;
class ExchangeInvenContainer;
class InputField;
class ListItem_Exchange_MyRegist;
class ListItem_Exchange_Search;
class ScrollView;
class Text;
enum class ExchangeTab : int32_t;
enum class SearchMainTab : int32_t;
enum class ZoneTab : int32_t;

// A sale.
struct ExchangeItemData {
    uint32_t m_ProductID = 0;                                    // the number of the sale
    int m_iState = 0;                                            // a MarketSale; only for the player's own sales
    int ItemID = 0, ItemUp = 0, ItemCnt = 0, ItemDurability = 0; // the item, its enhancement step, how many of it
    uint32_t m_dwLimitTime = 0;                                  // when it ends, in server time
    uint32_t m_Price = 0, m_ReceiveDia = 0;                      // what the buyer pays; what the seller gets of that
    int m_Tax = 0;                                               // percent

    void SetItem(const ItemInfo_New& item);
    // "(개당 : 200)". The keys of what stands before the number, with the opening bracket; beforeSmall: before a price
    // below one.
    std::string PriceOfOne(const char* before, const char* beforeSmall) const;
};

class ExchangeUIContainer : public Component {
public:
    void Open(const std::string& _Search); // _Search: the name to search for on the market of the player's own server
    void Close();

    void ClickZoneTab(int tab); // a ZoneTab: the market of the player's own server, or that of all servers
    void SetTax();              // shows the tax of this market
    void ClickMainTab(int tab) { MainTab(static_cast<::ExchangeTab>(tab)); }
    void MainTab(::ExchangeTab tab);

    // --- Searching. The tab for all items searches at once, a category only when one of its kinds is chosen.
    void ClickSearchMainTab(int tab); // does nothing if the tab for all items is pressed again
    void SetSearchMainTab(::SearchMainTab tab);
    void ClickSearchInnerTab(int arr); // chooses a kind; arr: the number of its button, from 0
    void OptionOpen();
    // These keep the condition that the player has chosen, for the next search.
    void ChangeDropdown_Class();
    void ChangeDropdown_Job();
    void ChangeDropdown_Sort();
    void OptionApply(); // searches by the three conditions

    // --- The list of what is sold (ExchangeUIContainer_Search.cpp)
    void SearchInit(); // empties the field for the name
    void ItemSearch(); // searches by the name; then the button has to cool down
    void ClickRefresh();
    void ClickPage(int control); // control: how many pages to go forward, or back if negative
    void ExchangeListResult(std::span<const Trade_Item_New> _Item, int cur, int last); // a page; cur, last: from 1
    void ClickSearchListItem(const Ref<::ListItem_Exchange_Search>& row) { Set_Image_Selected(row); }
    void Set_Image_Selected(const Ref<::ListItem_Exchange_Search>& row); // shows its details; null: none is chosen
    void SearchListItemTimeOut(uint32_t productID);                      // this sale is over, or its item is bought
    void ShowPurse();                                                    // prices that the player can't pay become red

    // --- Own sales (ExchangeUIContainer_OwnSales.cpp)
    void MyExchangeListOpen();    // shows the page with the bag
    void GetExchangeItemMyList(); // asks the server for the list
    // The list has come. most: how many sales he can have at a time
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> _Item, int most);
    // Asks whether to collect the money or to end the sale; an item whose time is over is taken back at once.
    void ClickMyListItem(const Ref<::ListItem_Exchange_MyRegist>& row);
    void ConfirmRecive(bool bConfirm);              // the player wants the money for a sold item
    void MyListCancel_ConfirmRecive(bool bConfirm); // the player wants to end the sale
    void TradeDone(int action);                     // the server has carried out this MarketAction
    void MyListItemProcessResult();                 // the sale that he has pressed is settled, so its row goes
    void MyListItemTimeOut(const Ref<::ListItem_Exchange_MyRegist>& row);

    // Sends an order, a MarketAction, to the market of the zone that is shown. productID: the sale that it is about.
    void Ask(int type, uint32_t productID = 0) const;

    Dictionary<uint32_t, std::shared_ptr<ExchangeItemData>> dicExchangeItem;   // the sales of the page that is shown
    Dictionary<uint32_t, std::shared_ptr<ExchangeItemData>> dicExchangeMyItem; // what the player sells
    ::ZoneTab ZoneTab{};
    ::ExchangeTab ExchangeTab{};
    ::SearchMainTab SearchMainTab{};
    std::optional<int> SearchInnerTab; // the market's number for the chosen kind; empty until one is chosen
    // The conditions of the next search, as places in their dropdowns. Class is the grade of an item, and Job the
    // class that can use it.
    int SearchingCondition_Class = 0, SearchingCondition_Job = 0, SearchingCondition_Sort = 0;
    int CurPage = 1, LastPage = 1;
    uint32_t ProcessProductID = 0; // the player's own sale that he has pressed
    std::string SearchTarget;      // the name that the tab for all items searches for

    Ref<Text> Text_TaxRate, Text_Page, Text_MyExchangeCount, Text_Class, Text_Job, Text_Sort;
    List<Ref<SceneObject>> Image_InActive_Zone, TabCheckmark, Image_Active, Button_Type1_InnerTab;
    List<Ref<Text>> Text_SearchTab, Text_InnerTab;
    Ref<SceneObject> Image_Selected, SearchUIContainer, MyExchangeUIContainer, InnerTabContainer, TitleContainer,
        OptionCon;
    Ref<ScrollView> ScrollRect_Search;
    Ref<Dropdown> Dropdown_Class, Dropdown_Job, Dropdown_Sort;
    Ref<InputField> SearchInputBg;
    Ref<CoolUIManager> Button_Refresh;
    Ref<Button> Page_Before, Page_Next;
    List<Ref<::ListItem_Exchange_Search>> ListItem_Exchange_Search;
    List<Ref<::ListItem_Exchange_MyRegist>> ListItem_Exchange_MyRegist;
    Ref<::ExchangeDetailUIContainer> ExchangeDetailUIContainer;
    Ref<::ExchangeInvenContainer> ExchangeInvenContainer;

    ExchangeUIContainer() : Component(Steps::None) {}

private:
    void ShowZone(::ZoneTab zone); // beginning with the first page
    bool IsChoosingKind() const;   // a category is open, but none of its kinds is chosen yet
    // Searches by what the player has typed and chosen now. Does nothing while he is choosing a kind, or if the list
    // shows that search already; ClickRefresh asks for it again.
    void GetExchangeItemList();
    // Another page of the last search, whatever he has typed or chosen since. Does nothing if it was asked for last.
    void AskForPage(int page);
    struct Request {
        int Zone, MainTab, InnerTab, Job, Class, Sort, Page;
        std::string Search;
        bool operator==(const Request&) const = default;
    };
    static void Send(const Request& request);
    void SearchEverything();
    void OfferKinds();     // shows a button for each kind of the chosen category
    void NameCategories(); // with the chosen kind behind the name of its category
    void SetSortText();    // writes above the list by which conditions it was searched
    void ShowPage();
    void SetExchangeList();
    void SetExchangeMyList();
    void SetMyListItem(::ListItem_Exchange_MyRegist& row, const ExchangeItemData& sale);

    Request searched{};                 // the last search
    std::optional<Request> lastRequest; // empty after one that failed
    int mostSales = 0;                  // that the player can have at a time
};
