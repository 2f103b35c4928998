#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GameMain::InvenItemUpdate_New(std::span<const ItemInfo_New>) {
    NotBuilt("GameMain::InvenItemUpdate_New");
}

[[gnu::weak]] void GameMain::InvenItemUpdate(std::span<const ItemInfo>) {
    NotBuilt("GameMain::InvenItemUpdate");
}

[[gnu::weak]] void GameMain::ItemDelete(uint64_t) {
    NotBuilt("GameMain::ItemDelete");
}

[[gnu::weak]] void GameMain::InventoryOrganize() {
    NotBuilt("GameMain::InventoryOrganize");
}

[[gnu::weak]] void GameMain::ItemDelete_New(uint64_t) {
    NotBuilt("GameMain::ItemDelete_New");
}

[[gnu::weak]] void GameMain::ItemDelete_New(uint64_t, bool) {
    NotBuilt("GameMain::ItemDelete_New");
}

[[gnu::weak]] void GameMain::ItemDelete_Update() {
    NotBuilt("GameMain::ItemDelete_Update");
}

[[gnu::weak]] void GameMain::ItemDelete_Wherehouse(uint64_t, bool) {
    NotBuilt("GameMain::ItemDelete_Wherehouse");
}

[[gnu::weak]] void GameMain::ItemDelete_Wherehouse(const List<uint64_t>&) {
    NotBuilt("GameMain::ItemDelete_Wherehouse");
}

[[gnu::weak]] void GameMain::ItemDelete_Wherehouse_Update() {
    NotBuilt("GameMain::ItemDelete_Wherehouse_Update");
}
