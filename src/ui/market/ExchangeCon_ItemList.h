// The market's list of items. Each row shows how many sales an item has, and the lowest price. The market has two such
// lists: one shows the items of a category, the other one the player's favourites. Each uses only its own part of the
// fields below.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class Dropdown;
class InfinitScroll;
class ListItem_Exchange_IndexList;
class Text;
class UICon_Exchange;
enum class SearchMainTab_New : int32_t;
enum class ZoneTab : int32_t;

class ExchangeCon_ItemList : public UICon {
public:
    // What is known about the sales of one item. dic2_ItemTypeClass and dic_ItemTypeClass share this object.
    class ItemIndexType {
    public:
        explicit ItemIndexType(int index);
        void Set(uint32_t count, uint32_t MinPrice) {
            _iCount = count;
            _iMinPrice = MinPrice;
        }
        void ReSet() { Set(0, 0); }
        bool IsOn() const { return _iCount == 0; } // in spite of its name: true if there are no sales

        int _iIndex = 0;
        uint32_t _iCount = 0, _iMinPrice = 0;
        int Rank = 0, DetailType = 0;
    };
    using Entry = std::shared_ptr<ItemIndexType>;

    // Groups all items that can be traded in this market by kind; called again when the player changes to the other
    // market.
    void Initialize();

    void Close() override;
    // Called when the player's favourites have changed: lists them anew, or paints the stars in a category.
    void UpdateFavorite();

    // --- The list of a category
    // Shows a page of the server's answer; cur is the page's number, from 1.
    void Open(std::span<const Trade_Item_New> _Item, int cur, SearchMainTab_New SearchMainTab, int detailtype);
    void Open(const Trade_Item_New& _Item); // shows only that item, which the player has searched for
    // Deletes the numbers of sales of that kind (-1: of all kinds), and ends the choice of a row.
    void ListItemDataReSet(int WantDetailType);
    void ClearListItem(int detailtype); // deletes only the numbers of sales

    // --- The list of favourites
    void Open() override;
    void GetFavoriteInfo(const Trade_Item_New& _Item); // called when the sales of one favourite have come

    // --- Presses
    void ClickDropDown(); // shows only the items of the chosen class
    void ClickListItem(const Ref<ListItem_Exchange_IndexList>& listitem);
    void ClickListItemButton(const Ref<ListItem_Exchange_IndexList>& listitem); // shows the sales of that item
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<UICon_Exchange> _parent;
    Dictionary<int, List<Entry>> dic2_ItemTypeClass; // by ItemDetailType
    Dictionary<int, Entry> dic_ItemTypeClass;        // by item index
    // The item that was pressed last; the list of a category also remembers it for the favourites.
    int SeletedItemIndex = 0;

    // For a category: the items for the chosen class, and those for all classes.
    List<Entry> ShowList, AllIndexList;
    static constexpr int NothingYet = -1;
    int BeforeDetailType = NothingYet; // the kind and the category that are listed
    SearchMainTab_New BeforeMainTab{};
    bool _bIsEndForServer = false; // the server has no further pages

    // For the favourites: the same two lists, as item indexes, and the sales of each item.
    List<int> Lst_IndexExchangeItem, AllFavoritIndexList;
    Dictionary<int, Entry> FavoriteInfo;

    Ref<SceneObject> Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _Obj_ListNone;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Dropdown> Dropdown_Job;
    Ref<Text> _Text_ListNone;

private:
    using UICon::ClickListItem;
    ZoneTab Zone() const;
    bool ListsFavorites() const;    // true for the list of favourites, false for that of a category
    Entry EntryAt(int place) const; // null if the list has no such row
    void AskForNextPage(int place); // asks for the next page if that row stands near the end of one
    void FoldGroups();
    void ShowFrame();
    void TellNone(const char* key, bool isNone);
    void ForgetChoice();
    void TakeOver(std::span<const Trade_Item_New> page); // stores the numbers of sales and the prices of a page
};
