/*
 * Asks the question before offline mode, names the buttons of the notice after it and fills the
 * icon of a found item. The question keeps its callback from SetConfirmCon until a button calls it
 * with yes or no.
 */
#include "ui/hud/dialogs/OfflineDialogs.h"

#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "ui/items/ItemIcon_New.h"
#include "world/auto/AutoPlay.h"

COMPONENT(UICon_ConfirmWin_OfflineMode, DialogWindow, FIELDS(_Text_RemainTime), ACTIONS(Click_LeftBtn, Click_RightBtn))
COMPONENT(UiCon_Confirm_OfflineMode_Alarm, NoticeDialog, FIELDS(), ACTIONS(Click_LeftBtn, Click_RightBtn))
COMPONENT(ListItem_OfflineModeResult, ListItem, FIELDS(itemIcon), ACTIONS())

bool UICon_ConfirmWin_OfflineMode::IsPossible() {
    return AutoPlay::IsOn() && Game().uint23_OfflinemodeRemainSec != 0;
}
void UICon_ConfirmWin_OfflineMode::SetConfirmCon(Delegate_ConfirmReceive_Offline del) {
    Open();
    _Text_RemainTime->SetText(TimeLeftText(Game().uint23_OfflinemodeRemainSec, TimeForm::InWords));
    Receive = std::move(del);
}
void UICon_ConfirmWin_OfflineMode::Answer(bool confirm, const char* sound) {
    // The call uses a copy, so the callback may set Receive anew while it runs.
    Delegate_ConfirmReceive_Offline receive = Receive;
    if (receive) Guarded("answer of a dialog", [&] { receive(confirm); });
    Play_Sound(sound);
    Close();
}

void UiCon_Confirm_OfflineMode_Alarm::ConfirmWin(enum_BtnType btnType, Delegate_Confirm_OfflineMode_Alarm dele,
                                                 const QuestionTexts& texts) {
    Show(btnType, std::move(dele), texts);
    // No stands before Yes because the left button answers false and the right one true.
    NameButtons(texts.No, texts.Yes);
}

void ListItem_OfflineModeResult::SetIcon(int index, bool boundType, int count) {
    // Switched on first, so that an icon that was hidden appears again.
    itemIcon->Object().SetActive(true);
    itemIcon->SetItemIcon(index, boundType, count);
}
