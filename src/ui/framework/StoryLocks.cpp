/*
 * Compares the player's main quest with the quest number that each entry of the main screen's
 * dic_UiObjs asks for, and dresses and switches the entry by the result. BaseUIActiveController
 * does this for the whole table, while LockedUntil and UIOpenExpain look up one entry, by name or
 * by object. Nothing here watches the quest, so the controller has to run again after it advances.
 */
#include "ui/framework/StoryLocks.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestLock.h"

// A locked part is pale and has a padlock. If it is a button, a press then explains the lock.
static void ShowLock(SceneObject& element, bool isUnlocked, const Color& color) {
    const Ref<Button> button = element.GetComponent<Button>();
    const List<Ref<Image>> pictures = element.GetComponentsInChildren<Image>(true);
    const bool hasGround = button && pictures.Count() > 1; // the first picture of a button is its background
    pictures[hasGround ? 1 : 0]->SetColor(color);
    ShowPart(element.FindChild("Padlock"), !isUnlocked);
    if (!button) return;
    // The two handlers are switched in opposition, so a press gets one of them and not both.
    button->OnClick.SetEnabled(QuestLock::Acts, isUnlocked);
    button->OnClick.SetEnabled(QuestLock::Explains, !isUnlocked);
}

static int QuestReached() {
    // Without a main quest the progress counts as 0, which locks whatever asks for quest 1 or
    // later.
    return Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
}

void StoryLocks::BaseUIActiveController() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    const int quest = QuestReached();
    for (const auto& [element, unlockedBy] : screen->dic_UiObjs) {
        // A part with unlockedBy 30 is locked at quest 29 and open at 30.
        const bool isUnlocked = quest >= unlockedBy;
        // An entry that fails is logged and the loop goes on, so the others still get their state.
        const bool done = Guarded("lock of the main screen",
                                  [&] { ShowLock(*element, isUnlocked, isUnlocked ? ActiveColor : UnActiveColor); });
        if (!done) Log::Warning("{} ui : {}", isUnlocked ? "활성화" : "비활성화", element ? element->Name() : "");
    }
    screen->OnWorldServerUIBlock(Game().IsWorldServer());
}

// A missing screen or an unknown name also gives 0, which callers read as unlocked.
int StoryLocks::LockedUntil(std::string_view part) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return 0;
    for (const auto& [element, unlockedBy] : screen->dic_UiObjs)
        if (element && element->Name() == part && QuestReached() < unlockedBy) return unlockedBy;
    return 0;
}

void StoryLocks::UIOpenExpain(const Ref<SceneObject>& gameObject) {
    int unlockedBy = MainScreen()->dic_UiObjs.Get(gameObject);
    if (unlockedBy == QuestLock::Always) return ToastWords("SYSTEM.ERROR.Wait.2");
    const std::string strExpain = TextDataHolder::GetTextData_QuestInfo().UsableFrom(unlockedBy);
    if (strExpain.empty()) return;
    const Ref<Text> name = gameObject->GetComponentInChildren<Text>();
    GameScreen::Toast(name ? fmt::format("{}: {}", name->PlainText(), strExpain) : strExpain);
}
