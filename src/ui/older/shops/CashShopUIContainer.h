// The cash shop of the older windows. It shows the same goods, limits and locker as the newer one, UICon_CashShop.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/OwnRequests.h"

class Control_Storage;
class ListItem_CashShop;
class ServerChangeUIContainer;
class Text;
class _TextData_CashShop;
struct SP_ServerMoveInfo;

// Some of the shop's tabs, as the table of goods numbers them: from the first to the last.
namespace OlderShopTab {
enum : int { Packages = 1, Diamonds = 4, EightStones = 6, Servers = 8 };
}

class CashShopUIContainer : public Component {
public:
    void Open(int tab); // tab: an OlderShopTab
    void Close();
    void ListAnew() { CashShopTab(UITab); } // limits or goods have changed
    void CallUIAllOff();                    // called when all older windows close
    void CashShopTab(int tab);              // that for moves to other servers fills when the server has listed them
    void SetFavorite();                     // shows the two goods above the list
    void SetServerTab(bool isOffered);      // isOffered: whether characters can move to another server
    void SetServerList(const SP_ServerMoveInfo& _Info); // the servers to which the character can move
    void ReloadServerList();                            // asks for them
    void ClickLockerOpen();
    void ShowLocker();     // the content of the locker has changed
    void ClickDetail();    // opens a page with the chances of all draws
    void CashShopUpdate(); // asks the server anew what is on sale
    void ComingSoon();     // tells that something isn't ready yet

    void AskToBuy(const ListItem_CashShop& row); // opens the dialog that asks how many to buy
    void ChooseServer(int goods);                // shows whether the character may make this move
    void BuyCashShopResult();                    // the server has sold what AskToBuy asked for

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    List<Ref<SceneObject>> Button_Tab, TabCheckmark;
    List<Ref<Text>> Text_Tab;
    List<Ref<::ListItem_CashShop>> ListItem_Goods, Foverite_ListItem_CashShop;
    Ref<Control_Storage> Locker;
    Ref<ServerChangeUIContainer> ServerChangeUI;

    OwnRequests Asked;

    CashShopUIContainer() : Component(Steps::None) {}

private:
    void ListGoods(const List<const _TextData_CashShop*>& goods);
    void Buy(const _TextData_CashShop& goods, int cnt);

    int UITab = OlderShopTab::Packages; // the tab that is shown
    int buying = 0, count = 0;          // the goods that the player is buying, and how many
};
Ref<CashShopUIContainer> OlderCashShop(); // null while no character is in the game
