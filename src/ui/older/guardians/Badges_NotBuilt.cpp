// Dots of beasts in the older menu, which isn't written yet.
#include "engine/NotBuilt.h"
#include "ui/older/BadgeManager.h"

[[gnu::weak]] void BadgeManager::GetSinSu(int) {
    NotBuilt("BadgeManager::GetSinSu");
}
[[gnu::weak]] void BadgeManager::SinSuUIOff() {
    NotBuilt("BadgeManager::SinSuUIOff");
}
