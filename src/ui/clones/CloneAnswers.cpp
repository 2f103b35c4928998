/*
 * Passes clone events on to whichever clone windows can be found, so that callers needn't know
 * whether one exists. The two requests go through the clone page of the open window, and the one
 * about gathered things has another way to the server when there is no such page.
 */
#include "ui/clones/CloneAnswers.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "ui/clones/UICon_Clone.h"
#include "ui/clones/UICon_QuickClone.h"
#include "ui/framework/OpenWindows.h"

static Ref<Control_Clone_Info> OpenedCloneInfo() {
    const auto window = Opened<UICon_Clone>(enum_UICon::UICon_Clone);
    return window ? window->_Control_Clone_Info : nullptr;
}

void CloneAnswers::ShowClones(bool opens) {
    UIManager& windows = *UIManager::instance;
    const auto window = windows.Find<UICon_Clone>(enum_UICon::UICon_Clone);
    if (window && opens) {
        // Opening names the tabs and fills the page itself, so the refresh calls of the other
        // branch aren't needed here.
        window->Open();
    } else if (window) {
        window->SetSubTab();
        if (window->_Control_Clone_Info) window->_Control_Clone_Info->CloneInfoUpdate();
    }
    if (const auto menu = windows.Find<UICon_QuickClone>(enum_UICon::UICon_QuickClone)) menu->QuickMenuSetting();
}
void CloneAnswers::AskForClones() {
    if (const auto info = OpenedCloneInfo()) info->SetCloneController();
}
void CloneAnswers::AskForRest() {
    if (const auto info = OpenedCloneInfo())
        info->ClickCheckInventory(info->_iSlotIndex);
    else
        Game().networkMain->GetCloneInventoryInfo(); // the small list of clones counts them, too
}
