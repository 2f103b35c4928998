#include "ui/older/dungeons/DungeonUIContainer.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(DungeonUIContainer, Component, FIELDS(TitleContainer, traningCaveCon), ACTIONS(Open, Close))

void DungeonUIContainer::Open() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->BadgeManager_) root->BadgeManager_->DungeonUIOpen();
    LendTopBar(TitleContainer);
    ShowPart(traningCaveCon, true);
}
void DungeonUIContainer::Close() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}
void DungeonUIContainer::Disabled() {
    ShowPart(traningCaveCon, false); // it asks anew when it comes back
}
