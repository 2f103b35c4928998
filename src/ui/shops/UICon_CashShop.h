// The shop for diamonds. It opens with the server's answer, which tells how often what was bought. Its goods stand
// under main tabs and tabs below, two in a row; a press on one asks the server, and then the panel opens that buys it.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/older/shops/CashShopUIContainer.h"

#include <span>

class Control_GoodsDetail;
class Control_GoodsView;
class Control_Storage;
class Control_ViewDetailComponent;
class Control_ViewDetailReward;
class Control_Withdraw;
class ListItem_CashShop;
class ListItem_CashShopGroup;
class Text;
class _TextData_CashShop;
enum class CashShopUITab : int32_t;
struct CashShopInfo;
struct CashShopInfo_Limit;
struct CashShopLocker;
struct SP_Cash_Confirm;

class UICon_CashShop : public UICon {
public:
    // --- Its life, its tabs and its list (UICon_CashShop.cpp)
    using UICon::Open;
    void Server_Open(); // asks the server for the goods, and opens with them
    void Open(std::span<const CashShopInfo> sales, std::span<const CashShopInfo_Limit> bought, int mileage);
    // What the server tells before it opens.
    void TakeInfo(std::span<const CashShopInfo> sales, std::span<const CashShopInfo_Limit> bought, int mileage);
    const SaleData* SaleOf(const _TextData_CashShop& goods) const; // none when it costs what it always does
    int PriceOf(const _TextData_CashShop& goods) const;
    void Close() override;
    void TapBadgeOn();
    void ClickMainTab(int tab);
    bool HasRecommandTab() const;
    void ClickSubTab(int tab);
    void ClickWantCashItemOutCashShop(int iProductIndex); // opens the tabs of those goods
    void SetListItem(const Ref<ListItem_CashShop>& listItem, int sidx);
    using UICon::SetListItem;

    // --- Buying (UICon_CashShop_Buying.cpp)
    void ClickListItem(const Ref<ListItem_CashShop>& listItem);
    using UICon::ClickListItem;
    void CashConfirm(const SP_Cash_Confirm& answer); // whether the chosen goods may be bought
    void StepUp_Produce_Check(int sidx);             // the next step may have become free
    void RandomResult(std::span<const int> drawn, int goods);
    void Gacha_ConfirmRecive();                       // the player wants to draw once more
    void ConfirmNoneCheck(bool confirm, bool bCheck); // the answer; bCheck: don't ask again
    void ReOpen_confirmReceive(bool confirm);         // it was yes, or wasn't asked: draws

    // --- The locker, and the pages outside
    void GetStorageData(); // asks for what waits in the locker
    void SetStorageData(std::span<const CashShopLocker> lockers);
    void Storage_BadgeUpdate();
    void ClickLockerOpen();
    void ClickWithdraw();
    void ClickDetail(); // the chances of all draws
    void GoWebShop();

    static inline bool BeginsWithGold = false; // the next time on the tab where diamonds are spent on draws
    int PurchasedCnt = 0;
    const _TextData_CashShop* _SaveCSInfo = nullptr; // what was bought last
    bool _bWarring = false;                          // the player doesn't want to be asked before another draw

    int maintab = 0, subtab = 0;
    ::CashShopUITab CashShopUITab; // maintab by its name; None before the first one
    List<int> _SubTabList;         // ids of the tabs below, in the order of their buttons
    List<int> list_CancelCashItem; // goods that the server doesn't sell any more
    int Arr = 0;                   // how many goods are listed
    int CSIDX = 0;                 // the pressed ones, and their row
    Ref<ListItem_CashShop> Purchased_ListItem_CashShop;
    bool bIAP_Progress = false; // a store outside takes a payment; a desktop has none that could
    Dictionary<int, SaleData> dicCashShopInfo_Sale;

    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Go_MainTab, Go_MainTabImg, Badge_MainTap, Go_SubTabImg;
    List<Ref<Button>> SubTab;
    Ref<SceneObject> CashShop_ItemList, _Badge_Storage;
    List<Ref<ListItem_CashShopGroup>> ListItem_CashShopGroup_Goods;
    Ref<Text> _MileageText;
    Ref<::Control_GoodsDetail> Control_GoodsDetail;
    Ref<::Control_GoodsView> Control_GoodsView;
    Ref<::Control_ViewDetailComponent> Control_ViewDetailComponent;
    Ref<Control_ViewDetailReward> Control_ClickViewDetails;
    Ref<::Control_Storage> Control_Storage;
    Ref<::Control_Withdraw> Control_Withdraw;

    UICon_CashShop();

protected:
    void Created() override;

private:
    bool HasMainTab(int tab) const; // some of its goods are sold
    void ShowMainTab(int tab);      // with its tabs below, but not yet their goods
    void ShowTabsBelow(int tab);
    void BindSubTab(int tab);
    void ShowSubTab(int tab, const std::string& name);
    void Place(const _TextData_CashShop& goods);

    bool BadgeCheck = true;           // the dots of the tabs are still to be set
    bool _bIsUserClickMainTap = true; // a press takes the tab's dot away; the shop's own choice as it opens doesn't
};

Ref<UICon_CashShop> CashShopWindow(); // none while it has never been opened
