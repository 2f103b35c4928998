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
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/RestoreEventUIContainer.h"
#include "ui/older/SinSuUIContainer.h"

#include "engine/NotBuilt.h"

// A weak definition gives way at link time to an ordinary one of the same method, so a written
// version can be added without a clash over duplicate symbols. That works only if class, name and
// parameter types are the same; otherwise this entry stays in use.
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
