// Refreshing windows after an answer of the server, and the red dots.
#include "ui/framework/UIManager.h"

#include "game/News.h"
#include "ui/hud/BadgeManager_New.h"
#include "ui/hud/BaseScreenUI.h"

void UIManager::UpdateSkill(bool NeedReSetList) {
    News::Tell(NeedReSetList ? Refresh::SkillList : Refresh::Skills);
}
void UIManager::Update_Tax() {
    News::Tell(Refresh::Tax);
}

Ref<BadgeManager_New> UIManager::BadgeManager() {
    return BaseScreenUI_ ? BaseScreenUI_->BadgeManager : nullptr;
}
