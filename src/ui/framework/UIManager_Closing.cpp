// What closes windows, and what the back key does.
#include "ui/framework/UIManager.h"

#include "engine/App.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "game/rules/TutorialRules.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/UICon.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/older/PlayUIManager.h"

void UIManager::UIClose(enum_UICon uicon) {
    // The window's own Close runs, so a full window also gives back the screen and the list of the
    // back key is brought up to date. A kind that isn't loaded is passed over.
    if (Ref<UICon> window = Find<UICon>(uicon)) window->Close();
}
bool UIManager::CloseUI(enum_UICon enum_uicon) {
    Ref<UICon> window = Find<UICon>(enum_uicon);
    if (!window || !window->Object().ActiveSelf()) return false;
    // Only the object is hidden: Close doesn't run, so the window keeps its entry in
    // list_EscapeUICon until the next back key that gets as far as clearing out hidden windows.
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

// Asks the given condition only about windows that are switched on themselves, and closes those
// for which it holds through their own Close. Entries whose window was destroyed are dropped
// afterwards.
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
    // The entry is looked up again, as a window closed in the loop may have led to a new one of
    // the same kind; only an entry that is still empty goes.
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
    // The market stays open while PreviousUI says that the player came to it from the item book.
    const bool leadsBackToBook = kind == UICon_Exchange && manager.PreviousUI == UICon_New_ItemBook;
    return window.GroupIndex == WindowGroup::StaysOpen || leadsBackToBook;
}
} // namespace

void UIManager::AllUIClose(bool ContainDeath) {
    CloseGroup([&](const UICon& window, enum_UICon kind) {
        // ContainDeath only decides about the screens of death; what SurvivesAll names stays open
        // either way.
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
    // Layer and death alone decide here. SurvivesAll isn't asked, so WindowGroup::StaysOpen
    // doesn't keep a window of these layers open.
    CloseGroup([](const UICon& window, enum_UICon kind) {
        bool high = window.SLayer == enum_SortingLayer::UIHigh || window.SLayer == enum_SortingLayer::UITalk;
        return high && !IsOfDeath(kind);
    });
}
void UIManager::SmallUIClose(WindowGroup GroupIndex) {
    // None and StaysOpen don't tie windows together. Without this test, opening a small window of
    // group None would close every other open window of group None.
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

// --- The back key

// Some windows use the key themselves, even when others lie over them (their action EscapeFirst).
static bool MeansWindowBehind(UIManager& windows) {
    // The search ends at the first window whose action reports that it used the key, so the
    // windows after it aren't asked. CheckUIActive comes first and ensures that Find gives a
    // window.
    return std::ranges::any_of(windows.dic_UICon.Keys(), [&](const enum_UICon kind) {
        return windows.CheckUIActive(kind) && windows.Find<UICon>(kind)->RunAction("EscapeFirst");
    });
}

// Each step that uses the key returns, so one press does one thing and the order of the steps is
// their priority.
void UIManager::EscapeController() {
    const bool isLoading = UILoadingControler_ && UILoadingControler_->bLoading;
    if (isLoading || LoadingUIManager::IsLoadingScreenPlaying()) return;
    Input::TakeBack();
    // The question about quitting lies over all windows, so the key closes it first.
    if (ExitMessage && ExitMessage->ActiveSelf()) return UICon::GoOutOfView(*ExitMessage);
    if (Find<UICon>(enum_UICon::Tutorial) && IsLedByTutorial()) return ToastWords("SYSTEM.CANT.BACKBUTTON.IN.TUTORIAL");
    if (MeansWindowBehind(*this)) return;
    // On the screen of death the key closes nothing but asks the server for resurrection at the
    // safe place.
    if (CheckUIActive(enum_UICon::UICon_Death)) return Game().networkMain->Resurrection(CP_Resurrection::AtSafePlace);
    if (Dropdown::HideOpen()) return;
    // Forgets windows that were hidden without being closed.
    list_EscapeUICon.RemoveAll([](const Ref<UICon>& window) { return !window || !window->Object().ActiveSelf(); });
    // The question about quitting comes only when no window is left in the list. If windows are
    // listed but FrontWindow gives none, the press does nothing.
    if (const Ref<UICon> top = FrontWindow())
        CloseAsByBackKey(*top);
    else if (list_EscapeUICon.Empty() && ExitMessage)
        UICon::ComeIntoView(*ExitMessage);
}

void UIManager::QuitGame() {
    App::Quit();
}
