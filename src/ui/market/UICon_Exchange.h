// The market, where players sell to each other: on their own server, or on all.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class ExchangeCon_SaleList;
class ListItem_Item_S;
enum class ZoneTab : int32_t;

// Its page of the own sales.
class ExchangeCon_Register : public Component {
public:
    void ClickListItemButton(uint32_t ProductID); // takes a sale back

    // --- What the server says
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> list, int iMaxTradeCount);
    void MyListItemProcessResult(int type, int result);
    void AutoRegistNetworkResult();
    void StopAutoRegist();

    RunningRoutine GetReBuy; // puts up again what wasn't sold, one by one
};

class UICon_Exchange : public UICon {
public:
    void ClickListItem_Inven(const Ref<ListItem_Item_S>& cell); // an item of the own inventory, to be sold
    void Serch_Item_Index(int iIndex);                          // looks for sales of that item
    void ClickRefresh();
    void Update_Badge(bool IsOn); // the dots of what was sold

    // --- What the server says: sales, one sale, or what the player has traded
    void ExchangeListResult(std::span<const Trade_Item_New> list, int cur, int last, int world);
    void ExchangeListResult(const Trade_Item_New& item, int world, int type);
    void ExchangeListResult(int world, int cur, int last, std::span<const Trade_Sell_Item> list);
    void ExchangePurchaseResult(int Result);
    void ReQuest_Recent_RegistItem_Result(int WorldType, std::span<const Trade_Item_New> Datas);
    void ChangeFavorite();

    ZoneTab CurSearchZoneTab{};
    Ref<ExchangeCon_Register> _exchangeCon_Register;
    Ref<ExchangeCon_SaleList> _exchangeCon_Sale;
};
