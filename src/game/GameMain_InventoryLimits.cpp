#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] int GameMain::GetInvenTotalWeight() {
    NotBuilt("GameMain::GetInvenTotalWeight");
    return {};
}

[[gnu::weak]] float GameMain::GetInvenWeight(int) {
    NotBuilt("GameMain::GetInvenWeight");
    return {};
}

[[gnu::weak]] float GameMain::GetWeightPer(int64_t) {
    NotBuilt("GameMain::GetWeightPer");
    return {};
}

[[gnu::weak]] bool GameMain::InvenWeightCheck() {
    NotBuilt("GameMain::InvenWeightCheck");
    return {};
}

[[gnu::weak]] bool GameMain::CheckInvenCnt() {
    NotBuilt("GameMain::CheckInvenCnt");
    return {};
}

[[gnu::weak]] bool GameMain::CheckInvenWeight(int) {
    NotBuilt("GameMain::CheckInvenWeight");
    return {};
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
