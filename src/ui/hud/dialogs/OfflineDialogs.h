// In offline mode the character goes on playing while the player is away. Here are the question before it, the notice
// after it, and a row of that notice: an item that the character has found.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

class ItemIcon_New;

// Asks whether the player wants to leave in offline mode, and shows for how long that can last.
class UICon_ConfirmWin_OfflineMode : public DialogWindow {
public:
    // Whether the character can go on hunting without him: it hunts now, and has time left for that today.
    static bool IsPossible();
    void SetConfirmCon(Delegate_ConfirmReceive_Offline del);
    void Click_LeftBtn() { Answer(false, "Sound_UI_Cancle"); }
    void Click_RightBtn() { Answer(true, "Sound_UI_Confirm"); }

    Ref<Text> _Text_RemainTime;
    Delegate_ConfirmReceive_Offline Receive;

private:
    void Answer(bool confirm, const char* sound);
};

// Tells what the character has done in offline mode. The caller gets an answer only from the buttons.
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
