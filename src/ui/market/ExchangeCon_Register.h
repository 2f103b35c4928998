// The market's page of the own sales, beside the bag from which more are put up. Proceeds can be collected one by one
// or all at once, and what nobody bought can be put up again together.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class ExchangeCon_Inven;
class ExchangeItemData_New;
class Image;
class InfinitScroll;
class ListItem_Exchange_Register;
class ListItem_Item_S;
class Text;
enum class ZoneTab : int32_t;
struct MarketRequest;

class ExchangeCon_Register : public UICon {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;

    void Initialized() {} // the market has opened; the page itself begins with Open
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void CheckBadge();      // asks for the own sales
    void UpdateItem();      // the inventory has changed
    void InvenSlotUpdate(); // the bag has more places
    void ClickInvenPlus();  // buys some

    // --- Putting up an item of the bag. The dialog answers with what the player has chosen.
    void ClickListItem(const Ref<ListItem_Item_S>& listitem);
    void Delegate__Confirm_Exchange_Register(uint64_t unique, int Count, int SumPrice, int iTradeType,
                                             const std::string& strTradePass);

    // --- Own sales
    void ClickListItem(const Ref<ListItem_Exchange_Register>& listitem); // shows its details
    void ClickListItemButton(const Ref<ListItem_Exchange_Register>& listItem);
    void ClickListItemButton(uint32_t ProductID); // collects its proceeds, ends it or takes it back
    void ConfirmRecive();                         // collects the proceeds of the sale that was pressed
    void ClickRemoveRegistConfirm(bool bIsRemove, uint32_t ProductID); // the answer: whether it ends
    void MyListItemTimeOut(const Ref<ListItem_Exchange_Register>& listItem);

    // --- Many, one after the other (ExchangeCon_Register_Runs.cpp)
    void ClickGetReward();
    void ClickGetReBuy();

    // --- What the server says
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> list, int iMaxTradeCount);
    void MyListItemProcessResult(int type, int result); // of what was asked for ProcessProductID
    void AutoRegistNetworkResult();                     // the own sales have come, for which putting up again waits
    void StopAutoRegist();                              // something was refused: no more is put up again

    Dictionary<uint32_t, Sale> dicExchangeMyItem;
    List<Sale> LstExchangeMyItem;  // in the order of the rows
    int _iMaxTradeCount = 0;       // how many sales there may be
    uint32_t ProcessProductID = 0; // what the last request was about
    uint32_t selectedProductID = 0;
    ::ZoneTab _ZoneTab{};                  // the market whose page was opened
    RunningRoutine GetRewarding, GetReBuy; // collects all proceeds; puts up again what has ended

    Ref<ExchangeCon_Inven> _Inven;
    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> _Obj_ListNone, _obj_Badge_Parent_ReciveButton;
    Ref<Text> Text_RegisterHint; // what can be put up
    Ref<Text> Text_RegisterCount, Text_RewardValue;
    Ref<Image> Image_RewardValue, _Image_ReBuyBtn;

private:
    using UICon::ClickListItem;
    void SetRegistStateText();
    void SetRewardValue();
    void Request(int type, uint32_t sale) const;
    bool IsRunWaiting(int type) const; // for the answer to such a request
    void TakeOffList(const Sale& sale);

    // --- Runs
    Routine GetReward(List<Sale> exchangeItemData_News);
    Routine _GetReBuy(List<Sale> exchangeItemData_News);
    Routine PutUpAgain(Sale sale);
    Routine Ask(MarketRequest request, float wait); // sends it after so many seconds, and waits for its answer
    Routine Answer();                               // waits for that of what was sent last
    static constexpr int Awaited = -1;
    int WaitNetworkResult = Awaited; // the result of what a run has sent last
};
