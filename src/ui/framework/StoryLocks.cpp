#include "ui/framework/StoryLocks.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ComesLater.h"
#include "ui/hud/QuestLock.h"

namespace {
bool IsOneOf(const std::string& name, std::initializer_list<std::string_view> names) {
    return std::find(names.begin(), names.end(), name) != names.end();
}
bool IsQuickButton(const std::string& name) {
    return IsOneOf(name, {"Button_QuickEightStone", "Button_SaveMode", "Button_QuickAwake"});
}
bool KeepsLook(const std::string& name) {
    return IsOneOf(name, {"Button_miniMap", "Button_Hp,Mp", "Button_Anim"});
}
bool KeepsTint(const std::string& name, bool isUnlocked) {
    return KeepsLook(name) || IsOneOf(name, {"Button_Quest_Tab", "Button_Party_Tab", "Button_Reserch_Tab"}) ||
           (isUnlocked && name == "Button_PK"); // its colour shows whom the player attacks
}
// The picture that shows whether an element can be used: the second one, but for buttons with a single one.
Ref<Image> StatePicture(const SceneObject& element) {
    List<Ref<Image>> pictures = element.GetComponentsInChildren<Image>(true);
    return pictures[IsQuickButton(element.Name()) || pictures.Count() == 1 ? 0 : 1];
}
void ShowLock(SceneObject& element, bool isUnlocked, const StoryLocks& locks) {
    if (!KeepsTint(element.Name(), isUnlocked))
        StatePicture(element)->SetColor(isUnlocked ? locks.ActiveColor : locks.UnActiveColor);
    ShowPart(element.FindChild("Padlock"), !isUnlocked);
}

// Of two handlers at fixed places one works: the normal one or the one that explains the lock.
template <typename Event>
void Switch(Event& event, int normal, bool isUnlocked) {
    event.SetEnabled(normal, isUnlocked);
    event.SetEnabled(normal + 1, !isUnlocked);
}
void SwitchPress(SceneObject& element, bool isUnlocked, int unlockedBy, StoryLocks& locks) {
    const std::string& name = element.Name();
    const Ref<Toggle> toggle = element.GetComponent<Toggle>();
    const Ref<Button> button = element.GetComponent<Button>();
    if (isUnlocked && !KeepsLook(name) && !IsQuickButton(name)) {
        if (toggle) toggle->SetInteractable(true);
        if (button) button->SetInteractable(true);
    }
    if (name == "Button_Exchange") {
        locks.bExchangeCheck = isUnlocked;
        locks.iExchangeIndex = isUnlocked ? 0 : unlockedBy;
    } else if (name == "Toggle_Auto") {
        Switch(toggle->OnChanged, 0, isUnlocked);
        locks.bTutorialAutoCheck = !isUnlocked;
    } else if (button) {
        Switch(button->OnClick, IsOneOf(name, {"Button_Make", "Button_Cook"}) ? 1 : 0, isUnlocked);
    }
}
} // namespace

void StoryLocks::BaseUIActiveController() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    const int quest = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    for (const auto& [element, unlockedBy] : screen->dic_UiObjs) {
        const bool isUnlocked = quest >= unlockedBy;
        const bool done = Guarded("lock of the main screen", [&] {
            ShowLock(*element, isUnlocked, *this);
            SwitchPress(*element, isUnlocked, unlockedBy, *this);
            if (element->Name() == "Button_Anim") element->SetActive(false);
        });
        if (!done) Log::Warning("{} ui : {}", isUnlocked ? "활성화" : "비활성화", element ? element->Name() : "");
    }
    screen->OnWorldServerUIBlock(Game().IsWorldServer());
    ComesLater::Look(screen->Object());
}

void StoryLocks::UIOpenExpain(const Ref<SceneObject>& gameObject) {
    int unlockedBy = MainScreen()->dic_UiObjs.Get(gameObject);
    if (unlockedBy == QuestLock::Always)
        strExpain = GameMain::GetTranslationFile("SYSTEM.ERROR.Wait.2");
    else {
        const std::string from = TextDataHolder::GetTextData_QuestInfo().UsableFrom(unlockedBy);
        if (from.empty()) return;
        strExpain = from;
    }
    GameScreen::Toast(strExpain);
}
