// What the player asks of shops and of the market.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

class ShopRequests {
public:
    // --- Stores of NPCs
    void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const List<::ItemShopBuy>& ItemShopBuy);
    void NpcShopSell_New(int npcIndex, const List<::ItemShopSell>& ItemShopSell);
    Dictionary<uint64_t, int> Selling; // how many of which items were offered last; the answer doesn't tell
    void RequestShopAutoList();
    void SetShopAutoList(uint32_t i32TargetFieldUnique, const List<int>& iPruductId, const List<int>& iProductCount);

    // --- The cash shop
    static constexpr int OnlySales = -1; // doesn't open the shop
    void GetCashShopInfo(int tab);
    void BuyCashShop(int csidx, int cnt, int iTypeNum = 0); // the last: the server, for goods that lead to one
    void CashConfirm(int cashID);
    void GetCashShopLockerList();
    void CashShopLockerOut(uint32_t uLUnique, int type); // an ItemGainType
    void IncreaceInven(int type);                        // a CP_Increace_Inventory::Where
    void IncreaceInven(int type, int Count);             // a CP_Increace_Inventory::Where
    void PayBackRequest();
    int iCashShopTab = 0; // to be shown when the shop's state arrives

    // --- Coupons
    void Coupon(const std::string& coupon);
    void UseItem_CSCoupon(int type);
    void ControlPage_CSCoupon(int page, int dType);
    void ClickRestore_CSCoupon(int type, uint64_t unique);

    // --- What was lost
    void GetRestoreData();
    // With bCostType it is paid for in diamonds, else in coins.
    void RestoreItem(int type, uint64_t key, bool bCostType); // a RestoreType_New
    void RestoreExp(int type, uint32_t key, bool bCostType);
    // As a search does, it waits for some seconds after the last one.
    void RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page);
    void RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);

    // --- The market. Searches go out with some seconds between them (ShopRequests_Market.cpp)
    void ExchangeProcess_New(const CP_Trade_Process& packet); // see ui/market/MarketRequest.h
    void ExchangeProcess(CP_Trade_Process packet);            // from the older windows
    // What both start, for callers that wait for its end.
    Routine _ExchangeProcess_New(float fWait, CP_Trade_Process packet);
    void Set_Trade_Favorite(int _i32type, int _i32ItemIndex, int iZone); // a MarketFavorite
    void Exchange_Trade_Favorite_Info(int iWorld, int iFavoriteItemIndex);
    std::array<int, 4> EmblemSlotSelected{}; // emblems that market searches ask for
    uint32_t PuchaseUnique = 0;              // the market product that was bought last

private:
    void AskMarket(const CP_Trade_Process& packet);
    void SpaceSearches();
    void AskRestoreEvent(float wait, int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                         uint64_t ItemUnique);
    Routine _RestoreEventProcess(float wait, CP_RestoreEvent_Process packet);
    // The request to the market or for lost items that waits, and the real time from which the next search may go out.
    RunningRoutine SearchCoroutine;
    float fSearchableTime = 0;
};
