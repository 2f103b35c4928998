// The cash shop of the older windows: another look at the same goods, limits and locker. UICon_CashShop keeps them and
// asks the server; draws are bought there.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/OwnRequests.h"

class Control_Storage;
class ListItem_CashShop;
class Text;

struct SaleData {
    uint8_t byVar = 0; // percent
    uint32_t uSaleEndTimestamp = 0;
};

// Its tabs, as the table of goods numbers them.
namespace OlderShopTab {
enum : int { Packages = 1, Diamonds = 4, EightStones = 6, Servers = 8 };
}

class CashShopUIContainer : public Component {
public:
    void Open(int tab); // an OlderShopTab
    void Close();
    void CallUIAllOff();
    void CashShopTab(int tab);
    void SetFavorite();                // two goods that stand above every list
    void SetServerTab(bool isOffered); // characters can move to another server
    void ClickLockerOpen();
    void ShowLocker();  // its content has changed
    void ClickDetail(); // the chances of all draws

    void AskToBuy(const ListItem_CashShop& row); // once the server allows it
    void GoNewerShop(int goods);                 // for what is only bought there
    void BuyCashShopResult();

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
    List<Ref<SceneObject>> Button_Tab, TabCheckmark;
    List<Ref<Text>> Text_Tab;
    List<Ref<::ListItem_CashShop>> ListItem_Goods, Foverite_ListItem_CashShop;
    Ref<Control_Storage> Locker;

    OwnRequests Asked;

    CashShopUIContainer() : Component(Steps::None) {}

private:
    int UITab = OlderShopTab::Packages;
    int buying = 0, count = 0; // goods, and how many
};
Ref<CashShopUIContainer> OlderCashShop(); // none outside of play
