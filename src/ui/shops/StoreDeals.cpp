/*
 * Applies the results of store deals to the player's bag. Bought things arrive as item records,
 * which either update a stack that he owns or become new entries. Sold things arrive as the
 * amounts that were dealt, which are subtracted here, and what is used up is deleted in one call
 * at the end.
 */
#include "ui/shops/StoreDeals.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"

bool StoreDeals::IsBought(int result) {
    if (result != 0)
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
    else
        ToastWords("UI.STORE.MESSAGE.Buy", true);
    return result == 0;
}

void StoreDeals::TakeIn(const ItemInfo_New& bought) {
    const auto item = std::make_shared<ItemLiveData_New>(bought);
    // A record whose unique is 0 adds nothing to the bag.
    if (item->unique == 0) return;
    GameMain& game = Game();
    if (const auto owned = game.inventoryItems_New.Get(item->unique)) {
        // The record holds the new total, not the difference. Someone with 30 pieces who buys 20
        // gets a record of 50, and adding that would give 80.
        owned->qtx = item->qtx;
        return;
    }
    game.inventoryItems_New.Add(item->unique, item);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    // Only a new entry gets here, since a grown stack has returned above. Equipment is left out.
    if (row && !row->IsEquipment()) game.networkMain->QuickSlotCheck(item->unique, item->index);
}
void StoreDeals::TakeBought(const SP_SHOPBUY_ALL& answer) {
    for (const ItemInfo_New& bought : answer.itemInfo) TakeIn(bought);
    // The count replaces the old one, and only for products that the dictionary already lists.
    for (const ItemShopBuy& limited : answer.ItemShopBuyLimit)
        if (int* bought = Game().dic_NpcShopInfo_Limit.Find(limited.iProductID)) *bought = limited.iProductCnt;
}

void StoreDeals::TakeSold(const List<DealItem>& sold) {
    std::vector<int> indexes;
    std::vector<uint64_t> uniques;
    for (const DealItem& deal : sold) {
        const auto owned = Game().inventoryItems_New.Get(deal.Unique);
        if (!owned) {
            GameScreen::Toast(fmt::format("{} : {}", Words("UI.STORE.MESSAGE.SellFaild"), deal.Unique));
            // One missing thing is reported, and the rest of the sale still goes through.
            continue;
        }
        owned->qtx -= deal.Cnt;
        // Selling 4 of 10 leaves a stack of 6; selling all 10 leaves 0, and the thing goes on the
        // lists below.
        if (owned->qtx > 0) continue;
        uniques.push_back(deal.Unique);
        indexes.push_back(deal.Index);
    }
    // The lists run in parallel, so the last one needs a zero for each unique.
    Game().networkProcess->ItemDelete_New_Many(0, indexes, uniques, std::vector<int>(uniques.size()));
}
