#include "ui/clones/CloneAnswers.h"

#include "ui/clones/UICon_Clone.h"
#include "ui/clones/UICon_QuickClone.h"
#include "ui/framework/OpenWindows.h"

static Ref<UICon_Clone> CloneWindow() {
    return UIManager::instance->Find<UICon_Clone>(enum_UICon::UICon_Clone);
}
static Ref<Control_Clone_Info> OpenedCloneInfo() {
    const auto window = Opened<UICon_Clone>(enum_UICon::UICon_Clone);
    return window ? window->_Control_Clone_Info : nullptr;
}
static void ShowQuickCloneMenu() {
    if (const auto menu = UIManager::instance->Find<UICon_QuickClone>(enum_UICon::UICon_QuickClone))
        menu->QuickMenuSetting();
}

void CloneAnswers::ShowClones(bool opens) {
    const auto window = CloneWindow();
    if (window && opens) {
        window->Open();
    } else if (window) {
        window->SetSubTab();
        if (window->_Control_Clone_Info) window->_Control_Clone_Info->CloneInfoUpdate();
    }
    ShowQuickCloneMenu();
}
void CloneAnswers::ShowNames() {
    if (const auto info = OpenedCloneInfo()) info->CloneNameSetting();
    if (const auto window = CloneWindow()) window->SetSubTab();
    ShowQuickCloneMenu();
}
void CloneAnswers::AskForClones() {
    if (const auto info = OpenedCloneInfo()) info->SetCloneController();
}
void CloneAnswers::ShowSettings() {
    const auto window = Opened<UICon_Clone>(enum_UICon::UICon_Clone);
    if (window && window->_Control_Clone_Setting) window->_Control_Clone_Setting->SubTabSetting();
}

void CloneAnswers::ShowGathered() {
    if (const auto info = OpenedCloneInfo()) info->SetCloneInventory();
    ShowQuickCloneMenu();
}
void CloneAnswers::ShowOneMore() {
    if (const auto info = OpenedCloneInfo()) info->CloneInvenItemInsert();
    ShowQuickCloneMenu();
}
void CloneAnswers::ShowCoins() {
    if (const auto info = OpenedCloneInfo()) info->SetCloneExpCoin();
}
void CloneAnswers::AskForRest() {
    if (const auto info = OpenedCloneInfo()) info->ClickCheckInventory(info->_iSlotIndex);
}
