#include "ui/framework/StoryLocks.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ComesLater.h"
#include "ui/hud/QuestLock.h"

namespace {
// How a control shows that it is locked, which depends on its name in the layout.
enum class Special {
    Usual,     // its second picture is pale while it is locked
    Indicator, // looks and works the same, locked or not
    Tab,       // keeps its look, but can't be pressed while it is locked
    Quick,     // has a single picture, which is pale while it is locked
    Craft      // has one more press handler before the two that take turns
};
Special SpecialIn(const std::string& name) {
    static const std::map<std::string, Special> special{
        {"Button_miniMap", Special::Indicator},
        {"Button_Hp,Mp", Special::Indicator},
        {"Button_Anim", Special::Indicator},
        {"Button_Quest_Tab", Special::Tab},
        {"Button_Party_Tab", Special::Tab},
        {"Button_Reserch_Tab", Special::Tab},
        {"Button_QuickEightStone", Special::Quick},
        {"Button_SaveMode", Special::Quick},
        {"Button_QuickAwake", Special::Quick},
        {"Button_Make", Special::Craft},
        {"Button_Cook", Special::Craft},
    };
    const auto found = special.find(name);
    return found == special.end() ? Special::Usual : found->second;
}

Ref<Image> StatePicture(const SceneObject& element) {
    const List<Ref<Image>> pictures = element.GetComponentsInChildren<Image>(true);
    const bool hasOne = SpecialIn(element.Name()) == Special::Quick || pictures.Count() == 1;
    return pictures[hasOne ? 0 : 1];
}
void ShowLock(SceneObject& element, bool isUnlocked, const StoryLocks& locks) {
    const Special kind = SpecialIn(element.Name());
    const bool showsTarget = isUnlocked && element.Name() == "Button_PK"; // its colour shows whom the player attacks
    if (kind != Special::Indicator && kind != Special::Tab && !showsTarget)
        StatePicture(element)->SetColor(isUnlocked ? locks.ActiveColor : locks.UnActiveColor);
    ShowPart(element.FindChild("Padlock"), !isUnlocked);
}

// Two press handlers stand next to each other: the normal one, and the one that explains the lock. Only one is switched
// on.
template <typename Event>
void Switch(Event& event, int normal, bool isUnlocked) {
    event.SetEnabled(normal, isUnlocked);
    event.SetEnabled(normal + 1, !isUnlocked);
}
void SwitchPress(SceneObject& element, bool isUnlocked, int unlockedBy, StoryLocks& locks) {
    const std::string& name = element.Name();
    const Special kind = SpecialIn(name);
    const Ref<Toggle> toggle = element.GetComponent<Toggle>();
    const Ref<Button> button = element.GetComponent<Button>();
    if (isUnlocked && kind != Special::Indicator && kind != Special::Quick) {
        if (toggle) toggle->SetInteractable(true);
        if (button) button->SetInteractable(true);
    }
    if (name == "Button_Exchange") {
        locks.iExchangeIndex = isUnlocked ? 0 : unlockedBy;
    } else if (name == "Toggle_Auto") {
        Switch(toggle->OnChanged, 0, isUnlocked);
        locks.bTutorialAutoCheck = !isUnlocked;
    } else if (button) {
        Switch(button->OnClick, kind == Special::Craft ? 1 : 0, isUnlocked);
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
            // This button isn't used any more, so it is always hidden.
            if (element->Name() == "Button_Anim") element->SetActive(false);
        });
        if (!done) Log::Warning("{} ui : {}", isUnlocked ? "활성화" : "비활성화", element ? element->Name() : "");
    }
    screen->OnWorldServerUIBlock(Game().IsWorldServer());
    ComesLater::Look(screen->Object());
}

void StoryLocks::UIOpenExpain(const Ref<SceneObject>& gameObject) {
    int unlockedBy = MainScreen()->dic_UiObjs.Get(gameObject);
    if (unlockedBy == QuestLock::Always) return ToastWords("SYSTEM.ERROR.Wait.2");
    const std::string strExpain = TextDataHolder::GetTextData_QuestInfo().UsableFrom(unlockedBy);
    if (strExpain.empty()) return;
    const Ref<Text> name = gameObject->GetComponentInChildren<Text>();
    GameScreen::Toast(name ? fmt::format("{}: {}", name->PlainText(), strExpain) : strExpain);
}
