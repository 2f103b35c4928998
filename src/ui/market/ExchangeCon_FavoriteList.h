// The player's favourites in the market of his server, or in that of all servers. The server is asked for the sales of
// each one by itself.
#pragma once

#include "ui/market/ExchangeCon_KindList.h"

class ExchangeCon_FavoriteList : public ExchangeCon_KindList {
public:
    void Open() override;
    // Lists the favourites as a history: without headings for prices and sales, and with all its rows.
    // IsReflesh: the list stays where it was scrolled to.
    void Open_Histroy(bool IsReflesh);
    void GetFavoriteInfo(const Trade_Item_New& _Item); // called when the sales of one favourite have come
    void UpdateFavorite() override;                    // lists them anew, for the same class, and doesn't scroll
    void ClickDropDown() override;

    List<int> AllFavoritIndexList, Lst_IndexExchangeItem; // the favourites, and those of them for the chosen class
    Dictionary<int, Entry> FavoriteInfo;                  // by item index

protected:
    Entry EntryAt(int place) const override;

private:
    void ListFavorites();

    bool isHistory = false; // opened by Open_Histroy
};
