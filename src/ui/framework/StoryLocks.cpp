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
// What is special about the lock of a control, which depends on its name in the layout.
enum class Special {
    Usual,     // its second picture is pale while it is locked, and a press then explains the lock
    Indicator, // looks the same, locked or not
    Tab,       // keeps its look, but can't be pressed while it is locked
    Quick,     // has a single picture, which is pale while it is locked
    Craft,     // a press always calls another handler first
    Switch,    // a toggle; switching it while it is locked explains the lock
    Market     // a press always calls the same; the market itself explains its lock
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
        {"Target_Icon", Special::Quick},
        {"Button_Make", Special::Craft},
        {"Button_Cook", Special::Craft},
        {"Toggle_Auto", Special::Switch},
        {"Button_Exchange", Special::Market},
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

// Switches one of the two handlers of a lock on, and the other one off. before: how many others come before them.
template <typename Event>
void Choose(Event& event, bool isUnlocked, int before = 0) {
    event.SetEnabled(before + QuestLock::Acts, isUnlocked);
    event.SetEnabled(before + QuestLock::Explains, !isUnlocked);
}
void SwitchPress(SceneObject& element, bool isUnlocked) {
    const Special kind = SpecialIn(element.Name());
    const Ref<Toggle> toggle = element.GetComponent<Toggle>();
    const Ref<Button> button = element.GetComponent<Button>();
    if (isUnlocked && kind != Special::Indicator && kind != Special::Quick) {
        if (toggle) toggle->SetInteractable(true);
        if (button) button->SetInteractable(true);
    }
    if (kind == Special::Switch)
        Choose(toggle->OnChanged, isUnlocked);
    else if (button && kind != Special::Market)
        Choose(button->OnClick, isUnlocked, kind == Special::Craft ? 1 : 0);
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
            SwitchPress(*element, isUnlocked);
            if (element->Name() == "Toggle_Auto") bTutorialAutoCheck = !isUnlocked;
            if (element->Name() == "Button_Exchange") iExchangeIndex = isUnlocked ? 0 : unlockedBy;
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
