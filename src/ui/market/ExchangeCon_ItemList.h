// The market's list of kinds of items, each with how many sales there are and the lowest price. Two of them lie in the
// market: one for the chosen category, and one for the player's favourites.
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
    // What is known of the sales of an item. The same record stands in its group and in the index.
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

    // --- Showing
    void Open() override;                   // the favourites
    void Open(const Trade_Item_New& _Item); // only that item
    // A page of the server's answer; cur counts from 1.
    void Open(std::span<const Trade_Item_New> _Item, int cur, SearchMainTab_New SearchMainTab, int detailtype);
    void Close() override;
    void GetFavoriteInfo(const Trade_Item_New& _Item); // the sales of one of the favourites
    void UpdateFavorite();                             // there are others now
    void ListItemDataReSet(int WantDetailType);        // forgets the sales; of all with -1
    void ClearListItem(int detailtype);

    // --- Presses
    void ClickDropDown(); // only the items of a class
    void ClickListItem(const Ref<ListItem_Exchange_IndexList>& listitem);
    void ClickListItemButton(const Ref<ListItem_Exchange_IndexList>& listitem); // to the sales of that item
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<UICon_Exchange> _parent;
    Dictionary<int, List<Entry>> dic2_ItemTypeClass; // by detail type
    Dictionary<int, Entry> dic_ItemTypeClass;        // by item
    int SeletedItemIndex = 0; // the item that was pressed last; the category's panel notes it for both
    // Of the favourites and of a category: what is shown to the chosen class, and what there is for all.
    List<int> Lst_IndexExchangeItem, AllFavoritIndexList;
    Dictionary<int, Entry> FavoriteInfo; // their sales, as far as they are known
    List<Entry> ShowList, AllIndexList;
    static constexpr int NothingYet = -1, NoSingleType = 0;
    int BeforeDetailType = NothingYet; // what is listed; the favourites are of no single type
    SearchMainTab_New BeforeMainTab{}; // its category. With Favorite it is the list of the favourites
    bool _bIsEndForServer = false;     // there are no further pages

    Ref<SceneObject> Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _Obj_ListNone;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Dropdown> Dropdown_Job;
    Ref<Text> _Text_ListNone;

private:
    using UICon::ClickListItem;
    ZoneTab Zone() const;
    bool ListsFavorites() const; // else a category
    // A row of either list; false when there is nothing at that place.
    bool FillFavorite(ListItem_Exchange_IndexList& row, int place) const;
    bool FillKind(ListItem_Exchange_IndexList& row, int place); // may ask for the next page
    void FoldGroups();
    void ShowFrame();
    void TellNone(const char* key, bool isNone);
    void ForgetChoice();
    void TakeOver(std::span<const Trade_Item_New> page); // numbers and prices of what is for sale
};
