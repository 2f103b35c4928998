// What the game wants of the screen where items are used.
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/tutorial/TutorialEditor.h"

// The check comes before anything is closed, so a false result leaves the open windows as they
// are.
bool GameScreen::OfferLostEquipment(bool isOfShop) {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (!older || !older->RestoreEventUIContainer_) return false;
    UIManager::instance->AllUIClose(false);
    older->AllUIOff(false);
    older->RestoreEventUIContainer_->Object().SetActive(true);
    older->RestoreEventUIContainer_->Open(isOfShop ? RestoreType::Cash : RestoreType::Normal);
    return true;
}

// Does nothing unless the tutorial is open and its CheckMove agrees. The quest and the tutorial
// data supply the indices for TutorialEnd, so the step also goes on while either of them is null.
void GameScreen::EndTutorialStep() {
    const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
    if (tutorial && tutorial->CheckMove() && Game().mainQuest && Game().tutorialData)
        tutorial->TutorialEnd(Game().mainQuest->iQuestIndex, Game().tutorialData->iTutorialSubIndex, 0);
}
