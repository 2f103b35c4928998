#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] int PlayerControl::CheckEquipedItem() {
    NotBuilt("PlayerControl::CheckEquipedItem");
    return {};
}

[[gnu::weak]] bool PlayerControl::IsLifeActionButtonPressed() {
    NotBuilt("PlayerControl::IsLifeActionButtonPressed");
    return {};
}

[[gnu::weak]] void PlayerControl::LifeActionToggle_Npc(bool) {
    NotBuilt("PlayerControl::LifeActionToggle_Npc");
}

[[gnu::weak]] void PlayerControl::LifeActionToggle_Tile(bool) {
    NotBuilt("PlayerControl::LifeActionToggle_Tile");
}

[[gnu::weak]] void PlayerControl::LifeActionCancel() {
    NotBuilt("PlayerControl::LifeActionCancel");
}

[[gnu::weak]] void PlayerControl::DelayLifeActionCancel() {
    NotBuilt("PlayerControl::DelayLifeActionCancel");
}

[[gnu::weak]] void PlayerControl::LifeActionCheckTileItem(int, bool) {
    NotBuilt("PlayerControl::LifeActionCheckTileItem");
}

[[gnu::weak]] void PlayerControl::CheckTileAndEquipItem(const Int3&) {
    NotBuilt("PlayerControl::CheckTileAndEquipItem");
}

[[gnu::weak]] bool PlayerControl::CheckWaterTile_Bool() {
    NotBuilt("PlayerControl::CheckWaterTile_Bool");
    return {};
}

[[gnu::weak]] void PlayerControl::CheckWaterTile(const Int3&, bool) {
    NotBuilt("PlayerControl::CheckWaterTile");
}

[[gnu::weak]] void PlayerControl::LifeActionStart(int) {
    NotBuilt("PlayerControl::LifeActionStart");
}

[[gnu::weak]] void PlayerControl::FishingDelay() {
    NotBuilt("PlayerControl::FishingDelay");
}

[[gnu::weak]] void PlayerControl::LifeActionDelay(int) {
    NotBuilt("PlayerControl::LifeActionDelay");
}

[[gnu::weak]] void PlayerControl::LifeActionEnd() {
    NotBuilt("PlayerControl::LifeActionEnd");
}

[[gnu::weak]] void PlayerControl::LifeActionResultItem(int, int) {
    NotBuilt("PlayerControl::LifeActionResultItem");
}

[[gnu::weak]] void PlayerControl::LifeActionAnimChange(int) {
    NotBuilt("PlayerControl::LifeActionAnimChange");
}

[[gnu::weak]] void PlayerControl::Unit_LifeActionAnimChange(uint32_t, int, int) {
    NotBuilt("PlayerControl::Unit_LifeActionAnimChange");
}

[[gnu::weak]] void PlayerControl::FieldUnit_LifeActionDelay(uint32_t, int, int) {
    NotBuilt("PlayerControl::FieldUnit_LifeActionDelay");
}

[[gnu::weak]] void PlayerControl::LifeActionToggleChange() {
    NotBuilt("PlayerControl::LifeActionToggleChange");
}

[[gnu::weak]] bool PlayerControl::ItemPickUpCheck(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::ItemPickUpCheck");
    return {};
}

[[gnu::weak]] void PlayerControl::RefuseLifeAction() {
    NotBuilt("PlayerControl::RefuseLifeAction");
}
