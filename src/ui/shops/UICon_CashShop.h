// The cash shop. It opens when the server has told how often the player has bought which goods. Main tabs and sub-tabs
// list the goods. After a press on some, the server checks whether the player may buy them, and then
// Control_GoodsDetail opens, where he buys them.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class Control_GachaView;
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

// The tabs of the cash shop. Players read other names on them, the texts "UI.Cashstore.MainTap_".
enum class CashShopUITab : int32_t {
    Package = 0,     // "추천"
    Goods = 1,       // "꾸러미"
    Growth = 2,      // "소환"
    Convenience = 3, // "일반"
    SilverShop = 4,  // "다이아"
    Mileage = 5,     // "마일리지"
    Event = 6,       // "팔괘석"
    None = 7
};

class UICon_CashShop : public UICon {
public:
    // --- Opening, tabs and the list (UICon_CashShop.cpp)
    void Server_Open();   // asks the server what is on sale, whose answer opens the shop
    void Open() override; // only then
    void Close() override;
    void TapBadgeOn();          // shows which tabs have new goods that the player hasn't seen
    void ClickMainTab(int tab); // tab: a CashShopUITab
    bool HasRecommandTab() const;
    void ClickSubTab(int tab);                            // tab: the place of its button
    void ClickWantCashItemOutCashShop(int iProductIndex); // opens the tabs that list these goods
    void SetListItem(const Ref<ListItem_CashShop>& listItem, int sidx);
    using UICon::SetListItem;

    // --- Buying (UICon_CashShop_Buying.cpp)
    // After a press on goods, PressedGoods asks the server whether he may buy them.
    void StepUp_Produce_Check(int sidx); // these goods were bought: shows what that changes in the list
    void RandomResult(std::span<const int> drawn, int goods); // shows what a draw has brought
    void Gacha_ConfirmRecive();                               // asks before another draw, which has to be paid again
    void ConfirmNoneCheck(bool confirm, bool bCheck);         // the answer; bCheck: no further draw is asked about
    void ReOpen_confirmReceive(bool confirm);                 // confirm: true draws again

    // --- The locker, and pages outside the game
    void GetStorageData();      // asks the server what is in the locker
    void Storage_BadgeUpdate(); // the content of the locker has changed: shows it, and the dot of its button
    void ClickLockerOpen();
    void ClickWithdraw();
    void ClickDetail(); // opens the page with the chances of all draws
    void GoWebShop();
    void ComingSoon(); // tells that something isn't ready yet

    static inline CashShopUITab OpensOn = CashShopUITab::Package; // the next time, and then on Package again

    // --- What the player buys, or has bought last. It is noted since the server's answer doesn't name it.
    const _TextData_CashShop* _SaveLimit_CashShop = nullptr;
    Ref<ListItem_CashShop> _SaveList_CashShop; // its row
    int PurchasedCnt = 0;                      // how many pieces

    int maintab = 0, subtab = 0; // as for ClickMainTab and ClickSubTab
    List<int> _SubTabList;       // the numbers that the shop's table gives to the sub-tabs, by their places
    int Arr = 0;                 // how many goods are listed; Place puts the next ones behind them
    bool bIAP_Progress = false;  // a phone's store is taking a payment; never on a desktop

    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Go_MainTab, Go_MainTabImg, Badge_MainTap, Go_SubTabImg;
    List<Ref<Button>> SubTab;
    Ref<SceneObject> CashShop_ItemList, _Badge_Storage;
    List<Ref<ListItem_CashShopGroup>> ListItem_CashShopGroup_Goods;
    Ref<Text> _MileageText;
    Ref<::Control_GoodsDetail> Control_GoodsDetail;
    Ref<::Control_GoodsView> Control_GoodsView;
    Ref<Control_GachaView> Control_GachaListView;
    Ref<::Control_ViewDetailComponent> Control_ViewDetailComponent;
    Ref<Control_ViewDetailReward> Control_ClickViewDetails;
    Ref<::Control_Storage> Control_Storage;
    Ref<::Control_Withdraw> Control_Withdraw;

protected:
    void Created() override;

private:
    static bool _bWarring();        // the player doesn't want to be asked before another draw, whatever it costs
    bool HasMainTab(int tab) const; // whether any goods of the tab are for sale
    void ShowMainTab(int tab);      // shows the tab with its sub-tabs, but not yet the goods
    void ShowTabsBelow(int tab);
    List<_TextData_CashShop*> GoodsBelow(int tab) const; // tab: as for ClickSubTab
    void BindSubTab(int tab);
    void ShowSubTab(int tab, const std::string& name);
    void Place(const _TextData_CashShop& goods);
};

Ref<UICon_CashShop> CashShopWindow(); // null while the shop has never been opened
