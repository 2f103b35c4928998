// What the older attendance window and rows call of older windows that are not written yet.

#include "engine/NotBuilt.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/EventUIContainer.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/RestoreEventUIContainer.h"
[[gnu::weak]] void BadgeManager::AttendCheck() {
    NotBuilt("BadgeManager::AttendCheck");
}
