// What the training cave uses of the older windows and isn't written yet; a written one takes the place of its entry
// here.
#include "engine/ClassInfo.h"
#include "engine/NotBuilt.h"
#include "ui/older/ConfirmManager_RewardItem.h"
#include "ui/older/ItemIcon.h"

COMPONENT(ItemIcon, Component, FIELDS(), ACTIONS())

[[gnu::weak]] void ConfirmManager_RewardItem::SetTraningReward(int, Delegate_ConfirmReceive, bool) {
    NotBuilt("ConfirmManager_RewardItem::SetTraningReward");
}
