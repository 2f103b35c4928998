// How much the player can carry: in weight and in places.
#include "game/GameMain.h"

#include "engine/NotBuilt.h"
#include "game/Define.h"
#include "game/items/ItemLiveData_New.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "world/auto/AutoPlay.h"

int GameMain::GetInvenTotalWeight() {
    const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    int64_t total = 0;
    for (const auto& [unique, item] : inventoryItems_New) {
        const _TextData_ItemInfo_New* row = item ? rows.Get(item->index) : nullptr;
        if (row) total += int64_t(row->iItem_Weight) * (row->iItem_OverlapMaxCnt > 1 ? item->qtx : 1);
    }
    return static_cast<int>(std::min<int64_t>(total, std::numeric_limits<int>::max()));
}

float GameMain::GetInvenWeight(int AdjustWeight) {
    const int64_t total = std::max<int64_t>(int64_t(GetInvenTotalWeight()) + AdjustWeight, 0);
    return static_cast<float>(total) / static_cast<float>(inventoryLimitWeight);
}

float GameMain::GetWeightPer(int64_t CurWeight) {
    return static_cast<float>(CurWeight) * 100 / static_cast<float>(inventoryLimitWeight);
}

bool GameMain::InvenWeightCheck() {
    static constexpr float Most[] = {DEFINE::WeightLimit, 70, 75, 80, 85}; // by the player's choice
    const uint32_t choice = AutoPlay::SettingBits(3, 0, 3);
    return GetInvenWeight(0) * 100 <= Most[choice < std::size(Most) ? choice : 0];
}

bool GameMain::CheckInvenCnt() {
    if (inventoryItems_New.Count() < inventoryCnt) return true;
    SimpleAlarmManager::Toast(GetTranslationFile("UI.INVENTORY.ERROR.MSG.1"));
    networkMain->WeightCheck_Loop();
    return false;
}

bool GameMain::CheckInvenWeight(int addWeight) {
    const int64_t total = GetInvenTotalWeight();
    const bool fits = addWeight != 0
                          ? inventoryLimitWeight >= total + addWeight
                          : static_cast<double>(total) < double(DEFINE::WeightLimit) * inventoryLimitWeight / 100;
    if (!fits) SimpleAlarmManager::Toast(GetTranslationFile("UI.INVENTORY.ERROR.MSG.2"));
    return fits;
}

[[gnu::weak]] int GameMain::GetMaxNum_BaseOnMoney(int, int) {
    NotBuilt("GameMain::GetMaxNum_BaseOnMoney");
    return {};
}

[[gnu::weak]] int GameMain::GetMaxNum_BaseOnLimit(int, bool) {
    NotBuilt("GameMain::GetMaxNum_BaseOnLimit");
    return {};
}

[[gnu::weak]] int GameMain::GetMaxNum_BaseOnWeight(float, int, bool) {
    NotBuilt("GameMain::GetMaxNum_BaseOnWeight");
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
