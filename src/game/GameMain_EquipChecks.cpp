#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool GameMain::IsEquip(int) {
    NotBuilt("GameMain::IsEquip");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItem(uint64_t) {
    NotBuilt("GameMain::CheckEquipItem");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItem(int) {
    NotBuilt("GameMain::CheckEquipItem");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItemCurPreset(int) {
    NotBuilt("GameMain::CheckEquipItemCurPreset");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItem(ItemEquipPos_New, bool) {
    NotBuilt("GameMain::CheckEquipItem");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItem(ItemEquipPos_New, bool, uint64_t&) {
    NotBuilt("GameMain::CheckEquipItem");
    return {};
}

[[gnu::weak]] bool GameMain::CheckEquipItem(uint64_t, bool&) {
    NotBuilt("GameMain::CheckEquipItem");
    return {};
}

[[gnu::weak]] int GameMain::GetEquipItemCount(int, int, bool, bool, bool) {
    NotBuilt("GameMain::GetEquipItemCount");
    return {};
}

[[gnu::weak]] bool GameMain::CheckQuickSetItem(uint64_t) {
    NotBuilt("GameMain::CheckQuickSetItem");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemRegistLevel(int) {
    NotBuilt("GameMain::CheckItemRegistLevel");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemUseLevel(int) {
    NotBuilt("GameMain::CheckItemUseLevel");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemJob(int) {
    NotBuilt("GameMain::CheckItemJob");
    return {};
}

[[gnu::weak]] bool GameMain::CheckItemJob_New(int) {
    NotBuilt("GameMain::CheckItemJob_New");
    return {};
}

[[gnu::weak]] void GameMain::OpenCashShopFromContents(int) {
    NotBuilt("GameMain::OpenCashShopFromContents");
}
