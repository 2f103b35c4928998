// Older windows that the training cave calls and that are not written yet; a written one takes the place of its entry
// here.
#include "engine/ClassInfo.h"
#include "engine/NotBuilt.h"
#include "ui/older/ConfirmManager_RewardItem.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/LeftTabUIContainer.h"
#include "ui/older/MainUIContainer.h"

COMPONENT(ItemIcon, Component, FIELDS(), ACTIONS())
COMPONENT(LeftTabUIContainer, Component, FIELDS(), ACTIONS())

[[gnu::weak]] void LeftTabUIContainer::SetHide() {
    NotBuilt("LeftTabUIContainer::SetHide");
}
[[gnu::weak]] void MainUIContainer::ClickAuto(const Ref<Toggle>&) {
    NotBuilt("MainUIContainer::ClickAuto");
}
[[gnu::weak]] void ConfirmManager_RewardItem::SetTraningReward(int, Delegate_ConfirmReceive, bool) {
    NotBuilt("ConfirmManager_RewardItem::SetTraningReward");
}
