// NPC shops: puts what the player has bought or sold into or out of the inventory, and tells the store that has asked.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/shops/ShopPackets.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/shops/CashShopAnswers.h"
#include "ui/shops/StoreAnswers.h"

// --- Bought and sold items

static bool TellIfBought(int result) {
    if (result != 0)
        TellRefusal(result);
    else
        ToastWords("UI.STORE.MESSAGE.Buy", true);
    return result == 0;
}

// Adds a new item, or updates the number of a stack. Bought items aren't marked as new, because the player has just
// chosen them.
static void TakeIn(const ItemInfo_New& bought) {
    const auto item = std::make_shared<ItemLiveData_New>(bought);
    if (item->unique == 0) return;
    GameMain& game = Game();
    if (game.SetItemCount(item->unique, item->qtx, false)) return;
    game.inventoryItems_New.Add(item->unique, item);
}

static void HandOver(const Dictionary<uint64_t, int>& sold) {
    for (const auto& [unique, count] : sold) {
        if (const auto owned = Game().inventoryItems_New.Get(unique))
            Game().SetItemCount(unique, owned->qtx - count, false);
        else
            GameScreen::Toast(fmt::format("{} : {}", Words("UI.STORE.MESSAGE.SellFaild"), unique));
    }
    Game().ItemDelete_Update();
}

void ShopPackets::ReceiveShopBuy(const SP_ShopBuy& packet) {
    const bool isBought = TellIfBought(packet.iResult) && packet.ItemInfo.i64unique != 0;
    if (isBought) {
        TakeIn(packet.ItemInfo);
        const NetworkMain& asked = *Game().networkMain;
        if (int* bought = Game().dic_NpcShopInfo_Limit.Find(asked.TempValue)) *bought += asked.TempCount;
    }
    Game().UpdateItem();
    StoreAnswers::BoughtOne(isBought);
}

void ShopPackets::ReceiveShopBuyAll(const SP_SHOPBUY_ALL& packet) {
    if (!TellIfBought(packet.iResult)) return StoreAnswers::Refuse(CP_SHOPBUY_ALL::ProtocolId);
    for (const ItemInfo_New& bought : packet.itemInfo) TakeIn(bought);
    for (const ItemShopBuy& limited : packet.ItemShopBuyLimit)
        if (int* bought = Game().dic_NpcShopInfo_Limit.Find(limited.iProductID)) *bought = limited.iProductCnt;
    StoreAnswers::BoughtAll();
    Game().UpdateItem();
}

void ShopPackets::ReceiveShopSell(const SP_ShopSell& packet) {
    if (TellIfRefused(packet.iResult)) return StoreAnswers::Refuse(CP_ShopSell::ProtocolId);
    const auto sold = std::exchange(Game().networkMain->Selling, {});
    HandOver(sold);
    StoreAnswers::Sold(!sold.Empty());
    Game().UpdateItem();
}

// --- Items that the player has set to be bought automatically

void ShopPackets::ReceiveRequestShopAutoList(const SP_RequestShopAutoList& packet) {
    StoreAnswers::ShowAutoList(ListOf(packet.iProductID), ListOf(packet.iProductCnt));
}

void ShopPackets::ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& packet) {
    StoreAnswers::AutoListSaved(packet.iResult);
}

// A new day or week has begun, or something was bought elsewhere.
void ShopPackets::ReceiveNPCShopLimit(const SP_PURCHASE_LIST& packet) {
    TextDataHolder::GetTextData_NPCShopInfo().SetPurchases(ListOf(packet._stNPCShopLimitList));
    StoreAnswers::LimitsChanged();
    CashShopAnswers::AskOnNewDay();
}

static const Receives<&ShopPackets::ReceiveShopBuy, &ShopPackets::ReceiveShopBuyAll, &ShopPackets::ReceiveShopSell,
                      &ShopPackets::ReceiveRequestShopAutoList, &ShopPackets::ReceiveSetShopAutoList,
                      &ShopPackets::ReceiveNPCShopLimit>
    storeMessages;
