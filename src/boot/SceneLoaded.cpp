#include "boot/SceneLoaded.h"

#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "protocol/KnownNumbers.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/UICon_Confirm_TutorialClear.h"
#include "world/camera/SceneCameras.h"

// The loading screen waits for InitQuestClick, so its steps must also work without the windows.

static void EndTutorialIfDone(int quest) {
    const Ref<UIManager> windows = UIManager::instance;
    const bool isDone =
        quest == TextDataHolder::GetTextData_QuestInfo().iTutorialClear && Game().MyMapIndex == KnownMap::Tutorial;
    const bool isCelebrated = Preferences().GetInt(UICon_Confirm_TutorialClear::SeenKey) != 0;
    if (!isDone || isCelebrated || !windows || !windows->CheckUIActive(enum_UICon::Tutorial)) return;
    SceneCameras::PostProcess_Change(false); // ends the look of the tutorial
    const auto tutorial = windows->Find<TutorialEditor>(enum_UICon::Tutorial);
    tutorial->Block->SetActive(true);
    tutorial->InvokeTutorialClaer();
}
static void StartMainQuest() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->questTapCon) screen->questTapCon->MainQuestAutoStart();
}
// The device remembers that the end of the tutorial was shown. While a character is at the first main quests that is
// forgotten again, so that the next character sees it as well.
static void ForgetEndOfTutorial(int quest) {
    constexpr int LastEarlyQuest = 20; // the tutorial itself ends earlier, with the quest iTutorialClear
    if (quest <= LastEarlyQuest) Preferences().SetInt(UICon_Confirm_TutorialClear::SeenKey, 0);
}

void InitQuestClick() {
    const int quest = Game().mainQuest->iQuestIndex;
    EndTutorialIfDone(quest);
    if (std::exchange(Game().isMainQuestStarted, true)) return;
    StartMainQuest();
    ForgetEndOfTutorial(quest);
}
