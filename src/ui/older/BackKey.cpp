#include "ui/older/BackKey.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/older/stones/EightStoneConfirmation.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"

// Each of these functions closes one kind of thing. It returns false if there was nothing to close.
static bool SkipLesson(PlayUIManager& older) {
    const auto& tutorial = older.TutorialUIContainer_;
    if (!tutorial || !IsShown(tutorial->MainUIContainer)) return false;
    tutorial->ClickSkip();
    return true;
}

namespace {
struct Answer {
    // The name of the dialog's field in PlayUIManager, and the action that the back key runs.
    const char *Dialog, *Action;
};
constexpr Answer answersOfDialogs[] = {
    {"ConfirmManager_", "Close"},
    {"ConfirmManager_Review_", "ClickCancel"},
    {"ConfirmManager_Request_", "ClickCancel"},
    {"ConfirmManager2_", "Close"},
    {"ConfirmManager_StatResult_", "Close"},
    {"ConfirmManager_RewardItem_", "ClickConfirm"},
    {"ConfirmManager_RewardItem2_", "ClickConfirm"},
    {"ItemsUseContainer_", "CloseButton"},
};
} // namespace
static bool AnswerDialog(PlayUIManager& older) {
    for (const Answer& answer : answersOfDialogs)
        if (const Ref<Component> dialog = older.WindowNamed(answer.Dialog); IsShown(dialog))
            return dialog->RunAction(answer.Action);
    return false;
}

// Closes panels that belong to a single window.
static bool ClosePanel(PlayUIManager& older) {
    const Ref<EightStoneUIContainer> stones = older.EightStoneUIContainer_;
    if (IsShown(stones) && IsShown(stones->ConfirmationCon->m_ConfirmContainer)) {
        stones->ConfirmationCon->ClickRedrawConfirmation(false);
        return true;
    }
    if (const auto& hammer = older.ItemUpgradeTry_; IsShown(hammer)) {
        // Once the bar is full, the player can't cancel any more.
        if (IsShown(hammer->Button_Confirm)) hammer->ButtonClick();
        return true;
    }
    if (const auto& talismans = older.BuJeogUIContainer_; talismans && IsShown(talismans->CombineCon->Gauge)) {
        talismans->CombineCon->Gauge->Close();
        return true;
    }
    if (const auto& check = older.PartyDungeonConfirm_; IsShown(check) && IsShown(check->Contents)) {
        check->CloseInfo();
        return true;
    }
    return false;
}

static bool CloseWindows(PlayUIManager& older) {
    if (IsShown(older.TopRightUI_InnerMain)) {
        older.InnerMainOff();
        return true;
    }
    const bool isOpen = older.IsAnyWindowOpen();
    if (isOpen) older.AllUIOff();
    return isOpen;
}

// Closes one thing only: first a lesson, then dialogs, panels that belong to a window, and at last the windows.
bool CloseByBackKey(PlayUIManager& older) {
    if (SkipLesson(older) || AnswerDialog(older) || ClosePanel(older)) return true;
    if (const auto& party = older.PartyUIContainer_; IsShown(party)) {
        party->ClickCancel();
        return true;
    }
    if (IsShown(older.RandomResultUIContainer_)) return true; // stays open, since its button may begin the next joining
    if (const auto& view = older.QuickViewUIContainer_; IsShown(view)) {
        view->Close();
        return true;
    }
    return CloseWindows(older);
}
