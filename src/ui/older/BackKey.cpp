#include "ui/older/BackKey.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"

// What lies over the windows goes first, and alone: from the top, as PlayUI.layout has it. Each function below tells
// whether there was something.
static bool SkipLesson(PlayUIManager& older) {
    const auto& tutorial = older.TutorialUIContainer_;
    if (!tutorial || !IsShown(tutorial->MainUIContainer)) return false;
    tutorial->ClickSkip();
    return true;
}

static bool RunFirstShown(PlayUIManager& older, std::initializer_list<std::pair<const char*, const char*>> dialogs) {
    for (const auto& [dialog, action] : dialogs)
        if (const Ref<Component> part = older.WindowNamed(dialog); IsShown(part)) return part->RunAction(action);
    return false;
}

// Panels of single windows.
static bool ClosePanel(PlayUIManager& older) {
    if (const auto& stones = older.EightStoneUIContainer_; IsShown(stones) && IsShown(stones->m_ConfirmContainer))
        stones->ClickRedrawConfirmation(false);
    else if (const auto& hammer = older.ItemUpgradeTry_; IsShown(hammer)) {
        if (IsShown(hammer->Button_Confirm)) hammer->ButtonClick(); // after the last stroke nothing can be called off
    } else if (const auto& talismans = older.BuJeogUIContainer_; talismans && IsShown(talismans->CombineCon->Gauge))
        talismans->CombineCon->Gauge->Close();
    else if (const auto& check = older.PartyDungeonConfirm_; IsShown(check) && IsShown(check->Contents))
        check->CloseInfo();
    else
        return false;
    return true;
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

bool CloseByBackKey(PlayUIManager& older) {
    return SkipLesson(older) ||
           RunFirstShown(older, {{"ConfirmManager_", "Close"},
                                 {"ConfirmManager_Review_", "ClickCancel"},
                                 {"ConfirmManager_Request_", "ClickCancel"},
                                 {"ConfirmManager2_", "Close"},
                                 {"ConfirmManager_StatResult_", "Close"},
                                 {"ConfirmManager_RewardItem_", "ClickConfirm"},
                                 {"ConfirmManager_RewardItem2_", "ClickConfirm"},
                                 {"ItemsUseContainer_", "CloseButton"}}) ||
           ClosePanel(older) || RunFirstShown(older, {{"PartyUIContainer_", "ClickCancel"}}) ||
           IsShown(older.RandomResultUIContainer_) || // stays: its button may begin the next joining
           RunFirstShown(older, {{"QuickViewUIContainer_", "Close"}}) || CloseWindows(older);
}
