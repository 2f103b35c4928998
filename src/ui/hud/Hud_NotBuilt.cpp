// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BaseScreenUI::ClickAutoQuest() {
    NotBuilt("BaseScreenUI::ClickAutoQuest");
}
[[gnu::weak]] void BaseScreenUI::StopAutoQuest() {
    NotBuilt("BaseScreenUI::StopAutoQuest");
}
[[gnu::weak]] void QuickSlotUIContainer::RegistResult(const SP_QuickSlot&) {
    NotBuilt("QuickSlotUIContainer::RegistResult");
}
