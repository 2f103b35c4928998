// Older windows that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/EventUIContainer.h"
#include "ui/older/ExchangeUIContainer.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/ListItem_Restore.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RelicUIContainer.h"
#include "ui/older/RestoreEventUIContainer.h"
#include "ui/older/SinSuUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PlayUIManager::NPCScheduleProcess_Start(const std::string&, uint32_t) {
    NotBuilt("PlayUIManager::NPCScheduleProcess_Start");
}
[[gnu::weak]] void PlayUIManager::LevelScheduleProcess_Start() {
    NotBuilt("PlayUIManager::LevelScheduleProcess_Start");
}
[[gnu::weak]] void RelicOblationCon::SetOblationResult() {
    NotBuilt("RelicOblationCon::SetOblationResult");
}
[[gnu::weak]] void QuickRegistCon::Open() {
    NotBuilt("QuickRegistCon::Open");
}
[[gnu::weak]] void SinSuQuickUIContainer::Open() {
    NotBuilt("SinSuQuickUIContainer::Open");
}
[[gnu::weak]] void BadgeManager::GetRelicTribute(int) {
    NotBuilt("BadgeManager::GetRelicTribute");
}
[[gnu::weak]] void BadgeManager::DungeonUIOpen() {
    NotBuilt("BadgeManager::DungeonUIOpen");
}
[[gnu::weak]] void BadgeManager::KillingBookOpen() {
    NotBuilt("BadgeManager::KillingBookOpen");
}
[[gnu::weak]] void BadgeManager::CheckMail(int, int) {
    NotBuilt("BadgeManager::CheckMail");
}
[[gnu::weak]] std::shared_ptr<Sprite> PlayUIManager::GetSprite(const std::string&, AtlasType) {
    NotBuilt("PlayUIManager::GetSprite");
    return {};
}
[[gnu::weak]] void ListItem_Restore::SetListItem(int, uint64_t, bool) {
    NotBuilt("ListItem_Restore::SetListItem");
}
[[gnu::weak]] void ListItem_Restore::NoneListItem() {
    NotBuilt("ListItem_Restore::NoneListItem");
}
[[gnu::weak]] uint64_t PlayUIManager::GetMapeUID() {
    NotBuilt("PlayUIManager::GetMapeUID");
    return 0;
}
[[gnu::weak]] void MainUIContainer::SetTopUI(const Ref<SceneObject>&, bool) {
    NotBuilt("MainUIContainer::SetTopUI");
}
[[gnu::weak]] void MainUIContainer::SetButton_ExileMap(bool) {
    NotBuilt("MainUIContainer::SetButton_ExileMap");
}
[[gnu::weak]] void MainUIContainer::ClickPkMode() {
    NotBuilt("MainUIContainer::ClickPkMode");
}
[[gnu::weak]] void MainUIContainer::ClickRestoreBtn() {
    NotBuilt("MainUIContainer::ClickRestoreBtn");
}
[[gnu::weak]] void PlayUIManager::NpcShopOpen(int, uint32_t) {
    NotBuilt("PlayUIManager::NpcShopOpen");
}
[[gnu::weak]] void PlayUIManager::SkillShopOpen(int) {
    NotBuilt("PlayUIManager::SkillShopOpen");
}
[[gnu::weak]] void ExchangeUIContainer::Close() {
    NotBuilt("ExchangeUIContainer::Close");
}
[[gnu::weak]] void AuctionEventCon::SetAuction(const SP_AUCTION&) {
    NotBuilt("AuctionEventCon::SetAuction");
}
[[gnu::weak]] void AuctionEventCon::EventReload() {
    NotBuilt("AuctionEventCon::EventReload");
}
[[gnu::weak]] void RestoreEventUIContainer::RestoreListResult(std::span<const ItemInfo>, int, int) {
    NotBuilt("RestoreEventUIContainer::RestoreListResult");
}
[[gnu::weak]] void RestoreEventUIContainer::Close() {
    NotBuilt("RestoreEventUIContainer::Close");
}
[[gnu::weak]] void ItemIcon::Init() {
    NotBuilt("ItemIcon::Init");
}
[[gnu::weak]] void ItemIcon::SetItemIcon(const std::shared_ptr<ItemLiveData>&, int, bool) {
    NotBuilt("ItemIcon::SetItemIcon");
}
