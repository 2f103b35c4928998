/*
 * Handles one press of the back key for the older windows by trying them in a fixed order. Each
 * helper reports whether it closed or left something, and the chain stops at the first that did.
 * Menu and ordinary windows come last, so a dialog on top of them goes first.
 */
#include "ui/older/BackKey.h"

#include "engine/ui/ShowPart.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/login/LoginDialogs.h"
#include "ui/older/ConfirmManager_Review.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

// These return false if nothing was open there. As in newer windows, an action EscapeClose says what happens to a
// dialog, if it isn't Close.
static bool CloseDialog(const Ref<Component>& dialog) {
    // Close runs only if EscapeClose reports false. If both do, the dialog counts as not handled
    // and the chain goes on to the next one.
    return IsShown(dialog) && (dialog->RunAction("EscapeClose") || dialog->RunAction("Close"));
}
template <typename Window>
static bool LeavePanelOf(const Ref<Window>& window) {
    return IsShown(window) && window->LeavePanel();
}
static bool CloseWindows(PlayUIManager& older) {
    if (IsShown(older.TopRightUI_InnerMain)) {
        older.InnerMainOff();
        return true;
    }
    // Asked before AllUIOff, since afterwards the answer would no longer tell whether this press
    // closed anything.
    const bool isOpen = older.IsAnyWindowOpen();
    if (isOpen) older.AllUIOff();
    return isOpen;
}

// Closes one thing only, the first of these.
bool CloseByBackKey(PlayUIManager& older) {
    // The order of the operands is the order of priority: a new dialog belongs before whatever it
    // can cover.
    return CloseDialog(older.ConfirmManager_) || CloseDialog(older.ConfirmManager_Review_) ||
           CloseDialog(older.ConfirmManager_Request_) ||
           CloseDialog(older.ConfirmManager2_) || CloseDialog(older.ConfirmManager_StatResult_) ||
           CloseDialog(older.ConfirmManager_RewardItem_) || CloseDialog(older.ConfirmManager_RewardItem2_) ||
           CloseDialog(older.ItemsUseContainer_) || LeavePanelOf(older.EightStoneUIContainer_) ||
           CloseDialog(older.ItemUpgradeTry_) || LeavePanelOf(older.BuJeogUIContainer_) ||
           LeavePanelOf(older.PartyDungeonConfirm_) || CloseDialog(older.PartyUIContainer_) ||
           CloseDialog(older.RandomResultUIContainer_) || CloseDialog(older.QuickViewUIContainer_) ||
           CloseWindows(older);
}
