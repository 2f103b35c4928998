// The market's page of the own sales.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class ListItem_Exchange_Register;
class ListItem_Item_S;

class ExchangeCon_Register : public UICon {
public:
    void Initialized();
    void Open() override;
    void Close() override;
    void ClickListItem(const Ref<ListItem_Item_S>& listitem); // an item of the own inventory, to be sold
    void ClickListItem(const Ref<ListItem_Exchange_Register>& listitem);
    void ClickListItemButton(const Ref<ListItem_Exchange_Register>& listItem);
    void ClickListItemButton(uint32_t ProductID); // takes a sale back
    void UpdateItem();                            // the inventory has changed
    void CheckBadge(bool NeedReflesh);

    // --- What the server says
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> list, int iMaxTradeCount);
    void MyListItemProcessResult(int type, int result);
    void AutoRegistNetworkResult();
    void StopAutoRegist();

    RunningRoutine GetReBuy; // puts up again what wasn't sold, one by one

private:
    using UICon::ClickListItem;
};
