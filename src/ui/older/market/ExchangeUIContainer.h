// The market of the older windows: what others sell, found by kind, grade, class of character and name; and what the
// player sells, beside the bag from which more can be put up. All prices are in diamonds.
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

struct ExchangeItemData {
    enum State { OnSale, Sold, RanOut }; // as MarketSale numbers them

    uint32_t m_ProductID = 0;
    int m_iState = OnSale; // of an own sale
    int ItemID = 0, ItemUp = 0, ItemCnt = 0, ItemDurability = 0;
    uint32_t m_dwLimitTime = 0;             // when it ends, in server time
    uint32_t m_Price = 0, m_ReceiveDia = 0; // what the buyer pays, and what is left of it
    int m_Tax = 0;                          // percent

    void SetItem(const ItemInfo_New& item);
};

class ExchangeUIContainer : public Component {
public:
    void Open(const std::string& _Search); // looks for that in the zone of the own server
    void Close();

    void ClickZoneTab(int tab); // a ZoneTab
    void SetTax();
    void ClickMainTab(int tab) { MainTab(static_cast<::ExchangeTab>(tab)); }
    void MainTab(::ExchangeTab tab);

    // --- Searching. Everything is asked for at once, a category only when one of its kinds is chosen.
    void ClickSearchMainTab(int tab); // not everything once more
    void SetSearchMainTab(::SearchMainTab tab);
    void ClickInnerTab(int place);                     // of its buttons
    void ClickSearchInnerTab(int detailType, int arr); // a SearchInnerTab, and the place of its button
    void OptionOpen();
    void ChangeDropdown_Class();
    void ChangeDropdown_Job();
    void ChangeDropdown_Sort();
    void OptionApply();

    // --- The list of what is sold (ExchangeUIContainer_Search.cpp)
    void SearchInit(); // empties the text
    void ItemSearch(); // by the text, once in a while
    void ClickRefresh() { GetExchangeItemList(true); }
    void ClickPage(int control);                                               // so many pages on
    void GetExchangeItemList(bool bRefresh) { AskForPage(CurPage, bRefresh); } // the same again only on demand
    void ExchangeListResult(std::span<const Trade_Item_New> _Item, int cur, int last);
    void ClickSearchListItem(const Ref<::ListItem_Exchange_Search>& row) { Set_Image_Selected(row); }
    void Set_Image_Selected(const Ref<::ListItem_Exchange_Search>& row);
    void SearchListItemTimeOut(uint32_t productID);
    void ShowPurse(); // what is too dear is red

    // --- Own sales (ExchangeUIContainer_OwnSales.cpp)
    void MyExchangeListOpen();
    void GetExchangeItemMyList();
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> _Item);
    void ClickMyListItem(const Ref<::ListItem_Exchange_MyRegist>& row);
    void ConfirmRecive(bool bConfirm);              // the proceeds are wanted
    void MyListCancel_ConfirmRecive(bool bConfirm); // the sale isn't
    void TradeDone(int action);                     // a MarketAction
    void MyListItemProcessResult();
    void MyListItemTimeOut(const Ref<::ListItem_Exchange_MyRegist>& row);

    // Asks the market in the zone that is shown.
    void Ask(int type, const std::string& search, uint32_t productID) const;

    Dictionary<uint32_t, std::shared_ptr<ExchangeItemData>> dicExchangeItem;   // the page that is shown
    Dictionary<uint32_t, std::shared_ptr<ExchangeItemData>> dicExchangeMyItem; // what the player sells
    ::ZoneTab ZoneTab{};
    ::ExchangeTab ExchangeTab{};
    ::SearchMainTab SearchMainTab{};
    int SearchInnerTab = 0; // the kind that is looked for, by the market's number; 0 all
    int SearchingCondition_Class = 0, SearchingCondition_Job = 0, SearchingCondition_Sort = 0; // places of the choices
    int CurPage = 1, LastPage = 1;
    uint32_t ProcessProductID = 0; // the own sale that is dealt with
    int TaxRate = 0;               // percent
    std::string SearchTarget;      // what the tab of everything looks for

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
    void ShowZone(::ZoneTab zone); // from its first page
    void AskForPage(int page, bool bRefresh);
    struct Request {
        int Zone, MainTab, InnerTab, Job, Class, Sort, Page;
        std::string Search;
        bool operator==(const Request&) const = default;
    };
    static void Send(const Request& request);
    void SearchEverything();
    void OfferKinds();                                  // of the chosen category
    void NameCategories(const std::string& chosenKind); // which its tab tells as well; empty while there is none
    void SetSortText();
    void ShowPage();
    void SetExchangeList();
    void SetExchangeMyList();
    void SetMyListItem(::ListItem_Exchange_MyRegist& row, const ExchangeItemData& sale);

    List<int> innerTypes; // what the buttons look for, by the market's numbers
    std::optional<Request> lastRequest;
};
