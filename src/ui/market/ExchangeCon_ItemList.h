// The market's list of kinds of items, each with how many sales there are and the lowest price. Two of them lie in the
// market, and each keeps to its own: one lists what a category has, the other the player's favourites.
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
    // What is known of the sales of an item. dic2_ItemTypeClass and dic_ItemTypeClass hold the same record of it.
    class ItemIndexType {
    public:
        explicit ItemIndexType(int index);
        void Set(uint32_t count, uint32_t MinPrice) {
            _iCount = count;
            _iMinPrice = MinPrice;
        }
        void ReSet() { Set(0, 0); }
        bool IsOn() const { return _iCount == 0; } // there are no sales, whatever its name says

        int _iIndex = 0;
        uint32_t _iCount = 0, _iMinPrice = 0;
        int Rank = 0, DetailType = 0;
    };
    using Entry = std::shared_ptr<ItemIndexType>;

    void Initialize(); // sorts all that may be traded in the zone by kind; again with each change of the zone

    void Close() override;
    void UpdateFavorite(); // the player has other favourites now: they are listed anew, or the stars in a category

    // --- Of a category
    // A page of the server's answer; cur counts from 1.
    void Open(std::span<const Trade_Item_New> _Item, int cur, SearchMainTab_New SearchMainTab, int detailtype);
    void Open(const Trade_Item_New& _Item);     // only that item, which was looked for
    void ListItemDataReSet(int WantDetailType); // forgets the sales, with -1 of all types, and which row was chosen
    void ClearListItem(int detailtype);         // forgets only the sales

    // --- Of the favourites
    void Open() override;
    void GetFavoriteInfo(const Trade_Item_New& _Item); // the sales of one of them

    // --- Presses
    void ClickDropDown(); // only the items of a class
    void ClickListItem(const Ref<ListItem_Exchange_IndexList>& listitem);
    void ClickListItemButton(const Ref<ListItem_Exchange_IndexList>& listitem); // to the sales of that item
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<UICon_Exchange> _parent;
    Dictionary<int, List<Entry>> dic2_ItemTypeClass; // by detail type
    Dictionary<int, Entry> dic_ItemTypeClass;        // by item
    int SeletedItemIndex = 0; // the item that was pressed last; the category's panel notes it for both

    // Of a category: what is shown to the chosen class, and what there is for all classes.
    List<Entry> ShowList, AllIndexList;
    static constexpr int NothingYet = -1;
    int BeforeDetailType = NothingYet; // what is listed, and its category
    SearchMainTab_New BeforeMainTab{};
    bool _bIsEndForServer = false; // there are no further pages

    // Of the favourites: the same two by item, and the sales of each.
    List<int> Lst_IndexExchangeItem, AllFavoritIndexList;
    Dictionary<int, Entry> FavoriteInfo;

    Ref<SceneObject> Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _Obj_ListNone;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Dropdown> Dropdown_Job;
    Ref<Text> _Text_ListNone;

private:
    using UICon::ClickListItem;
    ZoneTab Zone() const;
    bool ListsFavorites() const;    // else a category
    Entry EntryAt(int place) const; // null beyond the end of the list
    void AskForNextPage(int place); // when that row is the last of a page
    void FoldGroups();
    void ShowFrame();
    void TellNone(const char* key, bool isNone);
    void ForgetChoice();
    void TakeOver(std::span<const Trade_Item_New> page); // numbers and prices of what is for sale
};
