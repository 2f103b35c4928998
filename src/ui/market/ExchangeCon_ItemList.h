// The items of the category that the player has chosen in the market: those that are for sale stand first. It also
// shows the one item that he has searched for.
#pragma once

#include "ui/market/ExchangeCon_KindList.h"

#include <span>

enum class SearchMainTab_New : int32_t;

class ExchangeCon_ItemList : public ExchangeCon_KindList {
public:
    void Initialize() override; // groups all items that can be traded in this market by kind
    // Shows a page of the server's answer; cur is the page's number, from 1.
    void Open(std::span<const Trade_Item_New> _Item, int cur, SearchMainTab_New SearchMainTab, int detailtype);
    void Open(const Trade_Item_New& _Item); // shows only that item, which the player has searched for
    // Deletes the numbers of sales of that kind (NothingYet: of all kinds), and ends the choice of a row.
    void ListItemDataReSet(int WantDetailType);
    void ClearListItem(int detailtype); // deletes only the numbers of sales
    void UpdateFavorite() override;     // paints the stars
    void ClickDropDown() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // What is known about each item that can be traded, by item index and by ItemDetailType. Both share their entries.
    Dictionary<int, Entry> dic_ItemTypeClass;
    Dictionary<int, List<Entry>> dic2_ItemTypeClass;

    List<Entry> AllIndexList, ShowList; // what is listed, and what of that is for the chosen class
    static constexpr int NothingYet = -1;
    int BeforeDetailType = NothingYet; // the kind and the category that are listed
    SearchMainTab_New BeforeMainTab{};
    bool _bIsEndForServer = false; // the last page has come, so none can be lost any more

protected:
    Entry EntryAt(int place) const override;

private:
    using UICon::Open;
    void FoldGroups();
    void ForgetChoice();
    void TakeOver(std::span<const Trade_Item_New> page); // stores the numbers of sales and the prices of a page
};
