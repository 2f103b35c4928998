// The list of what the player has bought and sold on the market.
#pragma once

#include "engine/Math.h"
#include "protocol/Shops.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class ItemIcon_New;
class Text;

class ListItem_Exchange_History : public ListItem {
public:
    void Set(const Trade_Sell_Item& Data);
    void SetTime(uint32_t uLimitT); // uLimitT: when the trade took place; the row shows how long ago that was
    void TimeProcess();             // called each second
    void DeleteListItem();          // stops the row's clock
    void ClickListItem() override;

    Ref<Text> _Text_Type, _Text_Name, _Text_Price, _Text_Each_Price, _Text_Calculate_Price, _Text_Time;
    Ref<Image> _Image_Calculate_Price;
    Ref<ItemIcon_New> _itemicon;
    uint32_t uLimitTime = 0;
};

class ExchangeCon_History : public UICon {
public:
    void Open() override;
    void Close() override;
    // Takes a page of the server's answer. iCurPage: its number, from 1; 0: there are none
    void Get(int iCurPage, int iLastPage, std::span<const Trade_Sell_Item> trade_Sell_Item);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListEndReached(int /*type*/) override { AskForMore(); } // once more, if the page has never come

    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> _Obj_ListNone;
    List<uint32_t> Lst_trade_Sell_Items; // in the order in which they were received
    Dictionary<uint32_t, Trade_Sell_Item> Dic_TradeSell;
    int _iCurPage = 0, _LastPage = 0; // the page that was received last, and the last page that exists
    Vector2 TempVelocity;             // how fast the list scrolled when it asked for the next page

private:
    void AskForMore(); // asks for the next page, unless that was done already or there is none
};
