// Badges of older windows that are not written yet.
#include "ui/older/BadgeManager.h"

#include "engine/NotBuilt.h"

// Weak, so an ordinary definition of the same method takes its place at linking without a clash.
// The three below work the same way.
[[gnu::weak]] void BadgeManager::CheckExchangeBadge() {
    NotBuilt("BadgeManager::CheckExchangeBadge");
}
[[gnu::weak]] void BadgeManager::GetEightStone(int) {
    NotBuilt("BadgeManager::GetEightStone");
}
[[gnu::weak]] void BadgeManager::EightStoneUIOff() {
    NotBuilt("BadgeManager::EightStoneUIOff");
}
[[gnu::weak]] void BadgeManager::EventBadgeAllOff() {
    NotBuilt("BadgeManager::EventBadgeAllOff");
}
