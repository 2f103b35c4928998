/*
 * Accepting closes the question first and then starts automatic quests, unless bautoQuest is
 * already set.
 */
#include "ui/hud/UICon_AutoQuest_Notify.h"

#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(UICon_AutoQuest_Notify, UICon, FIELDS(), ACTIONS(ClickAccept))

void UICon_AutoQuest_Notify::ClickAccept() {
    Close();
    if (!Game().bautoQuest) UIManager::instance->BaseScreenUI_->AutoQuestStart();
}
