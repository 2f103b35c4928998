// What the market's two lists of items have in common: the items of a category (ExchangeCon_ItemList) and the player's
// favourites (ExchangeCon_FavoriteList). Each row shows how many sales an item has, and the lowest price.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Dropdown;
class InfinitScroll;
class ListItem_Exchange_IndexList;
class Text;
class UICon_Exchange;
enum class ZoneTab : int32_t;

class ExchangeCon_KindList : public UICon {
public:
    // What is known about the sales of one item.
    class ItemIndexType {
    public:
        explicit ItemIndexType(int index);
        explicit ItemIndexType(const Trade_Item_New& record); // the server's answer about that item
        void Set(uint32_t count, uint32_t MinPrice) {
            _iCount = count;
            _iMinPrice = MinPrice;
        }
        void ReSet() { Set(0, 0); }

        int _iIndex = 0;
        uint32_t _iCount = 0, _iMinPrice = 0; // how many sales there are, and the lowest price
        int Rank = 0;                         // that of the item
    };
    using Entry = std::shared_ptr<ItemIndexType>;

    virtual void Initialize(); // called when the window opens, and when the player changes to the other market
    void Close() override;
    virtual void UpdateFavorite() = 0; // called when the player's favourites have changed
    virtual void ClickDropDown() = 0;  // shows only the items of the chosen class
    void ClickListItem(int item) { SeletedItemIndex = item; }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<UICon_Exchange> _parent;
    int SeletedItemIndex = 0; // the item that was pressed last

    Ref<SceneObject> Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _Obj_ListNone;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Dropdown> Dropdown_Job;
    Ref<Text> _Text_ListNone;

protected:
    virtual Entry EntryAt(int place) const = 0; // null if the list has no such row
    ZoneTab Zone() const;
    bool IsOfOtherClass(int item) const;         // the class that the player has chosen above the list can't use it
    void ShowFrame(bool hasHeadings = true);     // shows the list; headings: those of its prices and sales
    void TellNone(const char* key, bool isNone); // the text with that key is shown while the list is empty

private:
    using UICon::ClickListItem;
};
