// The market's page with the player's own sales, beside the bag from which he puts up more items. He can collect his
// earnings one by one or all at once, and put up all unsold items again together.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/MarketActions.h"
#include "ui/framework/UICon.h"

#include <optional>
#include <span>

class ExchangeCon_Inven;
class ExchangeItemData_New;
class Image;
class InfinitScroll;
class ItemIcon_New;
class ListItem_Exchange_Register;
class ListItem_Item_S;
class Text;
struct MarketRequest;
enum class ZoneTab : int32_t;

// A question of the page itself whether a sale shall end. It holds the sale whose button was pressed last, for layouts
// that show it; usually a dialog asks.
class Control_Confirm_RemoveRegist : public Component {
public:
    void Set(const ExchangeItemData_New& sale);
    void Close();

    Ref<ItemIcon_New> _itemicon;
    Ref<Text> _Text_Name;

    Control_Confirm_RemoveRegist() : Component(Steps::None) {}
};

class ExchangeCon_Register : public UICon {
public:
    using Sale = std::shared_ptr<ExchangeItemData_New>;

    void Open() override;
    void Close() override; // only ends what the page is doing; the market hides it
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void CheckBadge();      // asks the server for the player's own sales
    void UpdateItem();      // called when the inventory has changed
    void InvenSlotUpdate(); // called when the bag has got more places
    void ClickInvenPlus();  // opens the window where the player buys more places

    // --- Putting up an item from the bag. A dialog asks for the details, and then calls the second function
    void ClickListItem(const Ref<ListItem_Item_S>& listitem);
    void Delegate__Confirm_Exchange_Register(uint64_t unique, int Count, int SumPrice, int iTradeType,
                                             const std::string& strTradePass);

    // --- Own sales
    void ClickListItem(const Ref<ListItem_Exchange_Register>& listitem); // shows the details of the sale
    // These collect the earnings, end the sale, or take the item back, depending on the sale's state.
    void ClickListItemButton(const Ref<ListItem_Exchange_Register>& listItem);
    void ClickListItemButton(uint32_t ProductID);
    void ConfirmRecive(uint32_t ProductID);                            // collects the earnings of that sale
    void ClickRemoveRegistConfirm(bool bIsRemove, uint32_t ProductID); // the answer whether the sale shall end
    // The same for Control_Confirm_RemoveRegist, which the first one also closes.
    void ClickRemoveRegistConfirm(bool bIsRemove);
    void MyListCancel_ConfirmRecive(bool confirm);
    void MyListItemTimeOut(const Ref<ListItem_Exchange_Register>& listItem); // the time of that sale is over

    // --- Many sales, one after another (ExchangeCon_Register_Runs.cpp)
    void ClickGetReward(); // collects all earnings
    void ClickGetReBuy();  // puts all unsold items up again

    // --- What the server says
    void ExchangeMyListResult(std::span<const Trade_MyItem_New> list, int iMaxTradeCount);
    // The result of the last request, which was about ProcessProductID. type: a MarketAction; result: 0 for success
    void MyListItemProcessResult(int type, int result);
    void AutoRegistNetworkResult(); // the own sales have come; putting up items again waits for them
    void StopAutoRegist();          // the server has refused something, so no further items are put up again

    Dictionary<uint32_t, Sale> dicExchangeMyItem;
    List<Sale> LstExchangeMyItem;  // in the order of the rows
    int _iMaxTradeCount = 0;       // how many sales the player can have at a time
    uint32_t ProcessProductID = 0; // the sale that the last request was about
    uint32_t selectedProductID = 0;
    ::ZoneTab _ZoneTab{};                  // the market for which the page was opened
    RunningRoutine GetRewarding, GetReBuy; // collecting all earnings; putting up unsold items again

    Ref<ExchangeCon_Inven> _Inven;
    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> _Obj_ListNone, _obj_Badge_Parent_ReciveButton;
    Ref<Text> Text_RegisterHint; // says which items can be put up
    Ref<Text> Text_RegisterCount, Text_RewardValue;
    Ref<Image> Image_RewardValue, _Image_ReBuyBtn;
    Ref<Control_Confirm_RemoveRegist> _control_Confirm_RemoveRegist; // null in most layouts

private:
    using UICon::ClickListItem;
    List<uint64_t> ListBag(int tab) const; // the items of that tab of the bag; those that can be sold here come first
    const char* WhyNoRoom() const; // why nothing more can be put up, as the key of a text; null if something can
    void SetRegistStateText();
    void SetRewardValue();
    int64_t Earnings() const; // what the player can collect
    void PutOutDots();        // the red dots, if there is nothing to collect any more
    void Request(MarketAction::What action, uint32_t sale);
    void TakeOffList(const Sale& sale);
    uint32_t pressedSale = 0; // the one whose button was pressed last

    // --- The routines for many sales. Only one of them runs at a time
    Routine GetReward(List<Sale> exchangeItemData_News);
    Routine _GetReBuy(List<Sale> exchangeItemData_News);
    Routine PutUpAgain(Sale sale);
    // Sends the request after a pause, and waits until its result is in WaitNetworkResult, or until no answer will
    // come.
    Routine Ask(MarketRequest request, float pause = 0);
    void TakeResult(int action, int result); // the server has answered that action, for whomever
    int awaitedAction = 0;
    std::optional<int> WaitNetworkResult; // none: there is no answer
};
