// What the player's keys do on the main screen: the same as its buttons.
#include "ui/settings/ShortcutInput.h"

#include "engine/Clock.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/player/PlayData.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ShortcutInfo.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/DigitKeys.h"
#include "ui/framework/EnterKey.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/PresetUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/quests/Npc_Reserch.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ShortcutInput, Component, FIELDS(), ACTIONS(Press))

// Reads the keys that the player has chosen. For other shortcuts the keys of the table count.
void ShortcutInput::Started() {
    auto& keys = Game()._PlayData->_Shortcuts.ShortCutKeys;
    for (const auto& [shortcut, info] : TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault)
        if (keys.Has(shortcut))
            keys[shortcut] =
                static_cast<int16_t>(Preferences().GetInt(Shortcuts::PREFIX + std::to_string(shortcut), info.keyCode));
    if (const Ref<BaseScreenUI> screen = GetComponent<BaseScreenUI>(); screen && screen->KeyGuide)
        screen->KeyGuide->Refresh();
}

bool ShortcutInput::IsScreenCovered() {
    UIManager& windows = *UIManager::instance;
    for (const auto& [kind, window] : windows.dic_UICon)
        if (window && window->TakesAttention && window->Object().ActiveInHierarchy()) return true;
    const Ref<TutorialEditor> tutorial = windows.Find<TutorialEditor>(enum_UICon::Tutorial);
    if (tutorial && tutorial->CoversScreen()) return true;
    // While the interface is hidden (InvisibleList), no key works, not even one that should show it again.
    return PCQuitManager::IsAsking() || Game()._bCamera_Action || !windows.InvisibleList.Empty() ||
           IsShown(windows.ExitMessage) || IsShown(windows.TransparentScreen) ||
           LoadingUIManager::IsLoadingScreenPlaying();
}

// Whether a pressed key is meant for something else, or nothing may be done now. Slow, so ask only after a press.
static bool AreKeysTaken() {
    return InputField::HasKeys() || EnterKey::HasAgreed() || DigitKeys::AreWanted() || ShortcutInput::IsScreenCovered();
}

static bool WantsToWrite() {
    const bool isPressed = Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter);
    return isPressed && OwnCharacter() && !Requests::IsLocked() && !AreKeysTaken();
}
// The enter key opens the chat for writing, or ends the line that the player is writing. It does nothing when another
// window covers the chat, since he may be typing there.
static void PressChat() {
    if (!WantsToWrite()) return;
    constexpr enum_UICon Kind = enum_UICon::UICon_Chat;
    if (const Ref<UICon_Chat> chat = Opened<UICon_Chat>(Kind)) return chat->OnEnter();
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (const auto chat = older ? older->ChattingUIContainer_ : nullptr; IsShown(chat)) {
        if (Pointer::Reaches(chat->InputBg->Object())) chat->InputBg->FocusAtEnd();
        return;
    }
    if (!Pointer::Reaches(*MainScreen()->Button_Chat)) return;
    if (Game().isOlderScreen && older) return older->ChatOpen();
    if (MainScreen()->Refuses(Kind)) return;
    UIManager::instance->UIOpen(Kind, [](enum_UICon kind) {
        if (const Ref<UICon_Chat> opened = Opened<UICon_Chat>(kind)) opened->PocusOn();
    });
}

// The shortcuts that open windows.
static std::optional<enum_UICon> WindowOf(SHORTCUT_KEY shortcut) {
    using enum SHORTCUT_KEY;
    using enum enum_UICon;
    switch (shortcut) {
    case INVENTORY: return UICon_Inven;
    case WORLDMAP: return UICon_WorldMap;
    case CHARACTER_INFO: return UICon_Charinfo;
    case SKILL: return UICon_Mugong_New;
    case SETTING: return UICon_Setting;
    case MAIL: return UICon_Mail;
    default: return std::nullopt;
    }
}
// True for shortcuts that act on the main screen. Windows and the menu can also be opened while another window is open.
static bool ActsInField(SHORTCUT_KEY shortcut) {
    return !WindowOf(shortcut) && shortcut != SHORTCUT_KEY::MENU;
}
static bool CoversField(const UICon& window) {
    return window.WinType == enum_WindowType::Full || DarkensWhatLiesBelow(window);
}
template <typename Test>
static bool IsAnyOpen(Test test) {
    return std::ranges::any_of(UIManager::instance->list_EscapeUICon, [test](const Ref<UICon>& window) {
        return window && window->Object().ActiveInHierarchy() && test(*window);
    });
}

static std::optional<SHORTCUT_KEY> PressedShortcut() {
    if (Input::KeyPresses().Empty()) return std::nullopt;
    const auto& keys = Game()._PlayData->_Shortcuts.ShortCutKeys;
    // Shortcuts before QUICKSLOT_1 are for walking, and are read elsewhere.
    for (int i = ToInt(SHORTCUT_KEY::QUICKSLOT_1); i < keys.Count(); ++i)
        if (keys[i] != 0 && Input::WentDown(static_cast<KeyCode>(keys[i]))) return static_cast<SHORTCUT_KEY>(i);
    return std::nullopt;
}

// Skills and targets are pressed in quick succession, and one of the keys may come while the server answers: then it
// waits. All others would do something twice if they were pressed twice.
static bool MayWait(SHORTCUT_KEY shortcut) {
    using enum SHORTCUT_KEY;
    return (shortcut >= QUICKSLOT_1 && shortcut <= QUICKSLOT_8) || shortcut == NEXT_TARGET;
}
std::optional<SHORTCUT_KEY> ShortcutInput::TakeShortcut() {
    constexpr float Longest = 0.3f; // seconds
    std::optional<SHORTCUT_KEY> shortcut = PressedShortcut();
    if (Requests::IsLocked()) {
        const bool isAgain = shortcut == last; // a double press, which must not use two things
        if (!shortcut || isAgain || !MayWait(*shortcut) || AreKeysTaken()) return std::nullopt;
        waiting = shortcut;
        waitsSince = Clock::RealTime();
        return std::nullopt;
    }
    const std::optional<SHORTCUT_KEY> earlier = std::exchange(waiting, std::nullopt);
    if (!shortcut && Clock::RealTime() - waitsSince <= Longest) shortcut = earlier;
    return shortcut;
}

void ShortcutInput::Step() {
    PressChat();
    const std::optional<SHORTCUT_KEY> shortcut = TakeShortcut();
    if (!shortcut || AreKeysTaken()) return;
    // While a question is open, shortcuts do nothing.
    if (IsAnyOpen([](const UICon& window) { return window.SLayer == enum_SortingLayer::UIHighOver; })) return;
    if (ActsInField(*shortcut) && IsAnyOpen(CoversField)) return;
    if (const Ref<BaseScreenKeyGuide>& guide = UIManager::instance->BaseScreenUI_->KeyGuide)
        guide->OnClickKey(*shortcut);
    last = shortcut;
    Do(*shortcut);
}

void ShortcutInput::Press(const std::string& shortcut) {
    if (const std::optional<SHORTCUT_KEY> key = EnumOfName<SHORTCUT_KEY>(shortcut)) Do(*key);
}

void ShortcutInput::Do(SHORTCUT_KEY shortcut) {
    using enum SHORTCUT_KEY;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    if (const std::optional<enum_UICon> window = WindowOf(shortcut)) return screen.UIOpen(*window);
    switch (shortcut) {
    case QUICKSLOT_1:
    case QUICKSLOT_2:
    case QUICKSLOT_3:
    case QUICKSLOT_4:
    case QUICKSLOT_5:
    case QUICKSLOT_6:
    case QUICKSLOT_7:
    case QUICKSLOT_8: return screen.QuickSlotUIContainer_->ClickShownSlot(ToInt(shortcut) - ToInt(QUICKSLOT_1));
    case MENU:
        if (!Game().SaveModeCheck) screen.Click_MainMenu(); // in power-saving mode the menu would be invisible
        return;
    case QUICKWARP: return screen._UICon_Minimap->ClickWarpVillage();
    case SOULFIRE: return screen.ClickSoulFireButton();
    case TARGETSEARCH: return screen.Npc_Reserch_->ClickReserch(false);
    case NEXT_TARGET: return Game().playerControl->FindNextTarget();
    case RIDE: return screen.ClickHorseButton();
    case AUTO: return screen.Toggle_Auto->Set(!screen.Toggle_Auto->IsOn());
    case PK: return screen.ClickPK();
    case ATTACK: return screen.ClickAttackButton();
    case PRESET_1:
    case PRESET_2:
    case PRESET_3: return PresetUI::Choose(ToInt(shortcut) - ToInt(PRESET_1));
    default: return;
    }
}
