// What closes windows, and what the back key does.
#include "ui/framework/UIManager.h"

#include "engine/App.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "game/rules/TutorialRules.h"
#include "game/texts/Words.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/UICon.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/widgets/HangingList.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/BackKey.h"
#include "ui/older/PlayUIManager.h"
#include "ui/tutorial/TutorialEditor.h"

void UIManager::UIClose(enum_UICon uicon) {
    if (Ref<UICon> window = Find<UICon>(uicon)) window->Close();
}
bool UIManager::CloseUI(enum_UICon enum_uicon) {
    Ref<UICon> window = Find<UICon>(enum_uicon);
    if (!window || !window->Object().ActiveSelf()) return false;
    UICon::GoOutOfView(window->Object());
    return true;
}
bool UIManager::CheckUIActive(enum_UICon enum_uicon) {
    Ref<UICon> window = Find<UICon>(enum_uicon);
    return window && window->Object().ActiveSelf();
}
bool UIManager::IsUIConActive(enum_UICon kind) {
    Ref<UICon> window = Find<UICon>(kind);
    return window && window->Object().ActiveInHierarchy();
}

void UIManager::CloseGroup(const std::function<bool(const UICon& window, enum_UICon kind)>& closes) {
    List<enum_UICon> _List_RemoveUi; // kinds that are still registered, though their window was destroyed
    // Each window is looked up anew, since closing one can close or load others.
    for (enum_UICon kind : dic_UICon.Keys()) {
        const Ref<UICon>* found = dic_UICon.Find(kind);
        if (!found) continue;
        Ref<UICon> window = *found;
        if (!window)
            _List_RemoveUi.Add(kind);
        else if (window->Object().ActiveSelf() && closes(*window, kind))
            window->Close();
    }
    for (enum_UICon kind : _List_RemoveUi)
        if (const Ref<UICon>* found = dic_UICon.Find(kind); found && !*found) dic_UICon.Remove(kind);
    if (SimpleNamingCon_) SimpleNamingCon_->SimpleExplainOff();
}

namespace {
bool IsOfDeath(enum_UICon kind) {
    return std::ranges::count(ScreensOfDeath, kind) > 0;
}
// Windows that stay open when all windows are closed.
bool SurvivesAll(const UIManager& manager, const UICon& window, enum_UICon kind) {
    using enum enum_UICon;
    const bool leadsBackToBook = kind == UICon_Exchange && manager.PreviousUI == UICon_New_ItemBook;
    return window.GroupIndex == WindowGroup::StaysOpen || leadsBackToBook;
}
} // namespace

void UIManager::AllUIClose(bool ContainDeath) {
    CloseGroup([&](const UICon& window, enum_UICon kind) {
        return !SurvivesAll(*this, window, kind) && (ContainDeath || !IsOfDeath(kind));
    });
}
void UIManager::CloseEverything() {
    AllUIClose(false);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (!older) return;
    older->AllUIOff();
    older->InnerMainOff();
}
void UIManager::UIExceptionsClose(const List<enum_UICon>& List_Enum) {
    CloseGroup([&](const UICon& window, enum_UICon kind) {
        return !SurvivesAll(*this, window, kind) && !IsOfDeath(kind) && !List_Enum.Contains(kind);
    });
}
void UIManager::HighUIClose() {
    CloseGroup([](const UICon& window, enum_UICon kind) {
        bool high = window.SLayer == enum_SortingLayer::UIHigh || window.SLayer == enum_SortingLayer::UITalk;
        return high && !IsOfDeath(kind);
    });
}
void UIManager::SmallUIClose(WindowGroup GroupIndex) {
    const bool isGroup = GroupIndex != WindowGroup::None && GroupIndex != WindowGroup::StaysOpen;
    CloseGroup([&](const UICon& window, enum_UICon) { return isGroup && window.GroupIndex == GroupIndex; });
}

void UIManager::CloseOthersAtLeft(enum_UICon opening) {
    using enum enum_UICon;
    for (enum_UICon kind : {UICon_Restore, UICon_EquipMent, UICon_Chat, UICon_Friend, UICon_Buff})
        if (kind != opening && CheckUIActive(kind)) UIClose(kind);
}

bool UIManager::HasOpenWindow() {
    return IsShown(ExitMessage) || std::ranges::any_of(list_EscapeUICon, [](const Ref<UICon>& window) {
               return window && window->Object().ActiveInHierarchy();
           });
}
bool UIManager::IsPlayerReading() {
    constexpr int Patience = 60; // seconds without a touch or a key
    return HasOpenWindow() && WasTouchedSince(Clock::GameTime() - Patience);
}
// The last touch is only known in whole seconds, so one within the same second doesn't count.
bool UIManager::WasTouchedSince(float time) const {
    return iLastClickTime > static_cast<int>(std::floor(time));
}

// The menu, the panel of awakenings and the list of NPCs aren't windows, so the back key closes them here.
static bool CloseListOfMainScreen() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return false;
    if (IsShown(screen->MenuCon))
        screen->Click_MainMenu();
    else if (IsShown(screen->_baseScreenCon_Awake))
        screen->ConditionUIOff();
    else if (const auto& map = screen->_UICon_Minimap; map && IsShown(map->_Obj_NpcList))
        map->ClickNpcList();
    else
        return false;
    return true;
}

// --- The back key. Each of these functions returns whether it has used the key

namespace {
// A step of the tutorial covers the screen, and the key doesn't lead out of it.
bool MeansTutorial(UIManager& windows) {
    const Ref<TutorialEditor> tutorial = windows.Find<TutorialEditor>(enum_UICon::Tutorial);
    if (!tutorial || !tutorial->CoversScreen() || !IsLedByTutorial()) return false;
    ToastWords("SYSTEM.CANT.BACKBUTTON.IN.TUTORIAL");
    return true;
}
// Some windows use the key themselves, even when others lie over them (their action EscapeFirst).
bool MeansWindowBehind(UIManager& windows) {
    return std::ranges::any_of(windows.dic_UICon.Keys(), [&](const enum_UICon kind) {
        return windows.CheckUIActive(kind) && windows.Find<UICon>(kind)->RunAction("EscapeFirst");
    });
}
// A dead character has to choose on this screen how he comes back, so the key closes only what lies over it.
bool MeansDeath(UIManager& windows) {
    const Ref<UICon> fallen =
        windows.CheckUIActive(enum_UICon::UICon_Death) ? windows.Find<UICon>(enum_UICon::UICon_Death) : nullptr;
    return fallen && (windows.list_EscapeUICon.Empty() || FrontWindow() == fallen);
}
// No window is open: the key ends a talk, or closes a list of the main screen or an older window.
bool MeansField(UIManager& windows) {
    if (IsShown(windows.NpcTalkUIContainer_)) {
        windows.NpcTalkUIContainer_->GoBack();
        return true;
    }
    if (CloseListOfMainScreen()) return true;
    const auto& older = Game().PlayUIManager_;
    return older && CloseByBackKey(*older);
}
} // namespace

void UIManager::EscapeController() {
    const bool isLoading = UILoadingControler_ && UILoadingControler_->bLoading;
    if (isLoading || LoadingUIManager::IsLoadingScreenPlaying()) return;
    Input::TakeBack();
    const float now = Clock::RealTime(), sinceLast = now - std::exchange(lastBackKey, now);
    // The question about quitting lies over all windows, so the key closes it first.
    if (ExitMessage && ExitMessage->ActiveSelf()) return UICon::GoOutOfView(*ExitMessage);
    if (MeansTutorial(*this) || MeansWindowBehind(*this)) return;
    if (Dropdown::HideOpen() || HangingList::CloseByBackKey()) return;
    // Forgets windows that were hidden without being closed.
    list_EscapeUICon.RemoveAll([](const Ref<UICon>& window) { return !window || !window->Object().ActiveSelf(); });
    if (MeansDeath(*this)) return;
    if (!list_EscapeUICon.Empty()) {
        // Some windows do more than close, such as refuse something or end a show (their action EscapeClose).
        const Ref<UICon> top = FrontWindow();
        if (top && !top->RunAction("EscapeClose") && !top->LeavePanel()) top->Close();
        return;
    }
    if (MeansField(*this)) return;
    if (Find<UICon>(enum_UICon::Tutorial) && IsLedByTutorial()) return ToastWords("SYSTEM.CANT.BACKBUTTON.IN.TUTORIAL");
    // Somebody who closes several windows in a row and presses once too often doesn't want to quit.
    constexpr float InARow = 0.8f;
    if (ExitMessage && sinceLast > InARow) UICon::ComeIntoView(*ExitMessage);
}

void UIManager::QuitGame() {
    App::Quit();
}
