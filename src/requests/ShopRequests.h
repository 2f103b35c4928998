// The player's requests about shops and the market.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

enum class RestoreType_New : int32_t;

class ShopRequests {
public:
    // --- Stores of NPCs
    void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const List<::ItemShopBuy>& ItemShopBuy);
    // The same for a single kind of goods, which the bag must be able to carry.
    void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const ::ItemShopBuy& ItemShopBuy);
    int TempValue = 0, TempCount = 0; // the goods that were asked for alone, and how many; the answer doesn't tell
    void NpcShopSell_New(int npcIndex, const List<::ItemShopSell>& ItemShopSell);
    // The items that were offered last, with their counts; the answer doesn't name them.
    Dictionary<uint64_t, int> Selling;
    // The player's shopping list: what he buys again each time, and how many of each.
    void RequestShopAutoList();
    void SetShopAutoList(uint32_t i32TargetFieldUnique, const List<int>& iPruductId, const List<int>& iProductCount);

    // --- The cash shop
    // Asks what is on sale, and notes which shop opens then, because the answer doesn't tell. tab: an OlderShopTab,
    // with which the older one opens.
    enum class ShopToOpen { None, Newer, Older };
    void GetCashShopInfo(ShopToOpen opens = ShopToOpen::None, int tab = 0);
    ShopToOpen shopToOpen = ShopToOpen::None;
    int iCashShopTab = 0;
    // csidx: the goods. iTypeNum: for goods that move the character to another server, that server.
    void BuyCashShop(int csidx, int cnt, int iTypeNum = 0);
    void CashConfirm(int cashID);                        // asks whether the player may buy these goods
    void GetCashShopLockerList();                        // asks which goods he has bought and not taken yet
    void CashShopLockerOut(uint32_t uLUnique, int type); // takes them. type: an ItemGainType; uLUnique: 0 for all
    // Buy places of the bag or the storage. type: a CP_Increace_Inventory::Where.
    void IncreaceInven(int type); // as many as are sold together: CP_Increace_Inventory::NextBundle
    void IncreaceInven(int type, int Count);
    void PayBackRequest(); // claims the diamonds that an event gives back to players who have paid

    // --- Coupons
    void Coupon(const std::string& coupon);
    // Coupons of the customer service, which bring lost things back. type: a ServiceCoupon.
    void UseItem_CSCoupon(int type); // begins to use such a coupon
    // Lists what it can bring back, up to this page (from 0). dType: an ItemDetailType, or -1 for all.
    void ControlPage_CSCoupon(int page, int dType);
    void ClickRestore_CSCoupon(int type, uint64_t unique);

    // --- Getting back what was lost
    void GetRestoreData();
    // key: the item's unique number, or RestoreExp::uUid; bCostType: true pays in diamonds, false in coins.
    void RestoreItem(uint64_t key, bool bCostType);
    void RestoreExp(uint32_t key, bool bCostType);
    // For tickets that bring equipment back (CP_RestoreEvent_Process): the first lists what was lost. Like a search in
    // the market, it waits until some seconds have passed since the last one.
    void RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page);
    void RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);

    // --- The market. There are some seconds between two searches (ShopRequests_Market.cpp)
    void ExchangeProcess_New(const CP_Trade_Process& packet);            // ui/market/MarketRequest.h fills the record
    void SendAlone(const CP_Trade_Process& packet, float fWait);         // see MarketRequest::SendAlone
    void ExchangeProcess(CP_Trade_Process packet);                       // for the older windows
    void Set_Trade_Favorite(int _i32type, int _i32ItemIndex, int iZone); // _i32type: a MarketFavorite; iZone: a ZoneTab
    // Asks for the sales of a marked item. iWorld: a ZoneTab.
    void Exchange_Trade_Favorite_Info(int iWorld, int iFavoriteItemIndex);
    std::array<int, 4> EmblemSlotSelected{}; // how many emblems of each shape the newer market's searches ask for
    uint32_t PuchaseUnique = 0;              // the sale from which the player has bought last

private:
    void Restore(RestoreType_New type, uint64_t key, bool bCostType);
    void AskMarket(const CP_Trade_Process& packet);
    Routine _ExchangeProcess_New(float fWait, CP_Trade_Process packet); // sends it after so many seconds
    void SpaceSearches();

    // What only asks the market or for lost items waits in SearchCoroutine until it is sent. Each newer request, also
    // one that moves items or money, drops it first.
    void DropQuestion();
    float SecondsToNextSearch() const;
    RunningRoutine SearchCoroutine;
    float fSearchableTime = 0; // the real time from which the next search may be sent
};
