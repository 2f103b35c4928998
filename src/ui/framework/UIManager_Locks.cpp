// What the player may not press: the cover while a request is pending, and what the tutorial, the story and the server
// keep locked.
#include "ui/framework/UIManager.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "game/rules/TutorialRules.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ComesLater.h"
#include "ui/hud/QuestLock.h"

static void ShowInputLock() {
    const Ref<UILoadingControler> cover = UIManager::instance ? UIManager::instance->UILoadingControler_ : nullptr;
    const bool on = Requests::IsLocked();
    if (!cover || (on && cover->bLoading)) return;
    cover->Object().SetActive(on);
    on ? cover->UIStartLoading() : cover->UIEndLoading();
}
static const int watching = Requests::Changed.Add(ShowInputLock);

bool UIManager::AllowsUIClick(bool bShowMsg) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const int index = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    if (quests.Find(index)) {
        if (!IsLedByTutorial()) return true;
        if (bShowMsg) ToastWords("SYSTEM.USE.UI.TUTORIAL.LIMIT");
        return false;
    }
    if (index > quests.iMaxQuestIndex) return true;
    Log::Info("퀘스트 인덱스가 존재하지 않음. (들어온 인덱스 : {})", index);
    return false;
}

// --- What the story unlocks on the main screen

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
void ShowLock(SceneObject& element, bool isUnlocked, const UIManager& manager) {
    if (!KeepsTint(element.Name(), isUnlocked))
        StatePicture(element)->SetColor(isUnlocked ? manager.ActiveColor : manager.UnActiveColor);
    ShowPart(element.FindChild("Padlock"), !isUnlocked);
}

// Either what the control does works, at that place among its handlers, or the next one, which explains the lock.
template <typename Event>
void Switch(Event& event, int action, bool isUnlocked) {
    event.SetEnabled(action, isUnlocked);
    event.SetEnabled(action + 1, !isUnlocked);
}
void SwitchPress(SceneObject& element, bool isUnlocked, int unlockedBy, UIManager& manager) {
    const std::string& name = element.Name();
    const Ref<Toggle> toggle = element.GetComponent<Toggle>();
    const Ref<Button> button = element.GetComponent<Button>();
    if (isUnlocked && !KeepsLook(name) && !IsQuickButton(name)) {
        if (toggle) toggle->SetInteractable(true);
        if (button) button->SetInteractable(true);
    }
    if (name == "Button_Exchange") {
        manager.bExchangeCheck = isUnlocked;
        manager.iExchangeIndex = isUnlocked ? 0 : unlockedBy;
    } else if (name == "Toggle_Auto") {
        Switch(toggle->OnChanged, 0, isUnlocked);
        manager.bTutorialAutoCheck = !isUnlocked;
    } else if (button) {
        const bool hasOneBefore = IsOneOf(name, {"Button_Make", "Button_Cook"}); // which always works
        Switch(button->OnClick, hasOneBefore ? 1 : 0, isUnlocked);
    }
}
} // namespace

void UIManager::BaseUIActiveController() {
    if (!BaseScreenUI_) return;
    const int quest = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    for (const auto& [element, unlockedBy] : BaseScreenUI_->dic_UiObjs) {
        const bool isUnlocked = quest >= unlockedBy;
        const bool done = Guarded("lock of the main screen", [&] {
            ShowLock(*element, isUnlocked, *this);
            SwitchPress(*element, isUnlocked, unlockedBy, *this);
            if (element->Name() == "Button_Anim") element->SetActive(false);
        });
        if (!done) Log::Warning("{} ui : {}", isUnlocked ? "활성화" : "비활성화", element ? element->Name() : "");
    }
    BaseScreenUI_->OnWorldServerUIBlock(Game().IsWorldServer());
    ComesLater::Look(BaseScreenUI_->Object());
}

void UIManager::UIOpenExpain(const Ref<SceneObject>& gameObject) {
    int unlockedBy = BaseScreenUI_->dic_UiObjs.Get(gameObject);
    if (unlockedBy == QuestLock::Always)
        strExpain = GameMain::GetTranslationFile("SYSTEM.ERROR.Wait.2");
    else {
        const std::string from = TextDataHolder::GetTextData_QuestInfo().UsableFrom(unlockedBy);
        if (from.empty()) return;
        strExpain = from;
    }
    GameScreen::Toast(strExpain);
}

void UIManager::WorldBlockedAlarm() {
    ToastWords("UI.WORLDMAP.ERROR.MSG.2");
}
bool UIManager::DungeonCheck() {
    return !Game().bCurDungeon;
}
