/*
 * Works out how much the inventory weighs and how many entries it has, and from that whether more
 * may be added. The weight is summed afresh from inventoryItems_New on each call, so no cached
 * total can go stale. The methods differ in scale: GetInvenWeight gives a fraction of
 * inventoryLimitWeight, GetWeightPer a percentage. Two checks tell the player when they refuse.
 */
#include "engine/Numbers.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"

#include "engine/NotBuilt.h"

// --- Weight

// Stacks weigh by their pieces.
static int WeightOf(const ItemLiveData_New& item) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    // An item without a table row weighs nothing.
    if (!row) return 0;
    return row->iItem_OverlapMaxCnt > 1 ? row->iItem_Weight * item.qtx : row->iItem_Weight;
}
int GameMain::GetInvenTotalWeight() {
    int sum = 0;
    for (const auto& [unique, item] : inventoryItems_New) sum += WeightOf(*item);
    return sum;
}
float GameMain::GetInvenWeight(int AdjustWeight) {
    // A negative adjustment previews a removal, and the sum never drops below 0. With 300 carried,
    // 200 added and a limit of 1000, the result is 0.5.
    return static_cast<float>(std::max(GetInvenTotalWeight() + AdjustWeight, 0)) /
           static_cast<float>(inventoryLimitWeight);
}
float GameMain::GetWeightPer(int64_t CurWeight) {
    return static_cast<float>(CurWeight) * 100 / static_cast<float>(inventoryLimitWeight);
}
// Whether hunting by itself may go on; the player chooses how full the bag may be.
bool GameMain::InvenWeightCheck() {
    constexpr float chosen[] = {DEFINE::WeightLimit, 70, 75, 80, 85};
    // The low three bits hold the choice: a setting of 10 gives 2, hence 75 percent. Values 5 to 7
    // would run past the array and fall back to the first entry.
    const uint32_t choice = uSettings.Count() > 3 ? uSettings[3] & 7 : 0;
    return GetInvenWeight(0) * 100 <= chosen[choice <= 4 ? choice : 0];
}
bool GameMain::CheckInvenWeight(int addWeight) {
    const float limit = DEFINE::WeightLimit * static_cast<float>(inventoryLimitWeight) / 100;
    const int weight = GetInvenTotalWeight();
    // An addition may fill the inventory right up to the full limit. With addWeight 0, the current
    // weight must be below the WeightLimit percentage.
    if (addWeight != 0 ? inventoryLimitWeight >= weight + addWeight : static_cast<float>(weight) < limit) return true;
    SimpleAlarmManager::Toast(GetTranslationFile("UI.INVENTORY.ERROR.MSG.2"));
    return false;
}
int GameMain::GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer) {
    constexpr int Unlimited = 200000000;
    if (itemWeight == 0) return Unlimited;
    const int limit = ConsiderMaxWeightPer
                          ? TruncateToInt<int>(DEFINE::WeightLimit / 100 * static_cast<float>(inventoryLimitWeight))
                          : inventoryLimitWeight;
    // With a limit of 1000, 400 carried, 100 extra and a weight of 30 each, 500 / 30 is cut to 16.
    const float fits = static_cast<float>(limit - extraWeight - GetInvenTotalWeight()) / itemWeight;
    // Huge quotients are caught before the conversion, as they would not fit an int. An overfull
    // inventory gives 0, not a negative count.
    return fits >= 2147483647.f ? Unlimited : std::max(TruncateToInt<int>(fits), 0);
}

// --- Slots

bool GameMain::CheckInvenCnt() {
    // Counts entries, so a stack takes one slot whatever its size.
    if (inventoryItems_New.Count() < inventoryCnt) return true;
    SimpleAlarmManager::Toast(GetTranslationFile("UI.INVENTORY.ERROR.MSG.1"));
    if (networkMain) networkMain->WeightCheck_Loop();
    return false;
}

[[gnu::weak]] int GameMain::GetMaxNum_BaseOnMoney(int, int) {
    NotBuilt("GameMain::GetMaxNum_BaseOnMoney");
    return {};
}

[[gnu::weak]] int GameMain::GetMaxNum_BaseOnLimit(int, bool) {
    NotBuilt("GameMain::GetMaxNum_BaseOnLimit");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemUseInventoryCnt(int, uint64_t, int) {
    NotBuilt("GameMain::CheckItemUseInventoryCnt");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemUseInventoryCnt_New(int, int) {
    NotBuilt("GameMain::CheckItemUseInventoryCnt_New");
    return {};
}
