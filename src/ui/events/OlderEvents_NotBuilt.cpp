// What the older attendance window and rows call of older windows that are not written yet.

#include "engine/NotBuilt.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/EventUIContainer.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/RestoreEventUIContainer.h"
[[gnu::weak]] void BadgeManager::AttendCheck() {
    NotBuilt("BadgeManager::AttendCheck");
}
[[gnu::weak]] void DiscountSalesCon::ClickListItem(int) {
    NotBuilt("DiscountSalesCon::ClickListItem");
}
[[gnu::weak]] void WelcomePackageCon::ClickReward(const Ref<ListItem_WelcomePackage>&) {
    NotBuilt("WelcomePackageCon::ClickReward");
}
[[gnu::weak]] void RestoreEventUIContainer::ClickRestoreListItem(const Ref<ListItem_RestoreEvent>&) {
    NotBuilt("RestoreEventUIContainer::ClickRestoreListItem");
}
[[gnu::weak]] void RestoreEventUIContainer::ClickRestoreInnerTab(int, int) {
    NotBuilt("RestoreEventUIContainer::ClickRestoreInnerTab");
}
