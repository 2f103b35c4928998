// The character can go on playing while its player is away: the question before, the notice afterwards, and a row of
// what it has found.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

class ItemIcon_New;

// Asks whether to leave that way, and shows for how long it can go on.
class UICon_ConfirmWin_OfflineMode : public DialogWindow {
public:
    void SetConfirmCon(Delegate_ConfirmReceive_Offline del);
    void Click_LeftBtn() { Answer(false, "Sound_UI_Cancle"); }
    void Click_RightBtn() { Answer(true, "Sound_UI_Confirm"); }

    Ref<Text> _Text_RemainTime;
    Delegate_ConfirmReceive_Offline Receive;

private:
    void Answer(bool confirm, const char* sound);
};

// Closed by anything but its buttons it gives no answer.
class UiCon_Confirm_OfflineMode_Alarm : public NoticeDialog {
public:
    void ConfirmWin(enum_BtnType btnType, Delegate_Confirm_OfflineMode_Alarm dele, const QuestionTexts& texts);
    void Click_LeftBtn() { Answer(false, "Sound_UI_Cancle"); }
    void Click_RightBtn() { Answer(true, "Sound_UI_Confirm"); }
};

class ListItem_OfflineModeResult : public ListItem {
public:
    void SetIcon(int index, bool boundType, int count);

    Ref<ItemIcon_New> itemIcon;
};
