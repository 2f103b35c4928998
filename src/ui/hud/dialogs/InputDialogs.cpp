/*
 * Fills three dialogs and hands the player's answer to the callback that the caller passed in. The
 * text dialog and the tick dialog open themselves first, while the key word dialog is only filled
 * here and has to be open already. A button that answers reads the field or the tick, calls the
 * callback if there is one, and closes the dialog after that.
 */
#include "ui/hud/dialogs/InputDialogs.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"

COMPONENT(UICon_ConfirmWin_Input, DialogWindow, FIELDS(Text_Title, InputField_Input),
          ACTIONS(Click_RightBtn, Click_LeftBtn))
COMPONENT(UICon_Confirm_Check, UICon,
          FIELDS(Text_Title, Text_Content, Text_CheckBox_Title, Text_AcceptBtn, obj_CheckBox, _Rect_Text,
                 _Rect_CheckBoxText),
          ACTIONS(Click_CheckBox, Click_RightBtn, Click_LeftBtn))
COMPONENT(UICon_ConfirmWin_CheckTyping, DialogWindow,
          FIELDS(_Text_Title, _Text_Content, _Text_Confirm, _Text_Cancle, inputField, _Image_Confirm, Button_Confirm),
          ACTIONS(OnEditText, ClickComfirm, ClickCancle))

namespace {
void Rebuild(const Ref<RectTransform>& rectangle) {
    if (rectangle) rectangle->RebuildNow();
}
} // namespace

void UICon_ConfirmWin_Input::ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                                              const std::string& strPlaceholder, int limit) {
    Open();
    Text_Title->SetText(strTitle);
    InputField_Input->Limit = limit;
    InputField_Input->Placeholder->SetText(strPlaceholder);
    InputField_Input->SetText("");
    Receive = std::move(dele);
}
void UICon_ConfirmWin_Input::Click_RightBtn() {
    // Copied first, so that the function that is running stays alive even if it sets Receive anew.
    Delegate_ConfirmReceive_Input3 receive = Receive;
    // An empty field isn't refused: the receiver gets an empty text.
    if (receive) receive(InputField_Input->GetText());
    Close();
}

void UICon_Confirm_Check::Confirm(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                                  const std::string& checkText, const std::string& btnText, bool bCheck) {
    Open();
    Text_Title->SetText(title);
    // "Sure?|This costs 5" is shown on two lines.
    Text_Content->SetText(ReplaceAll(content, "|", "\n"));
    // Comes after SetText, so that the layout is computed for the new text and not for the last
    // one.
    Rebuild(_Rect_Text);
    Text_CheckBox_Title->SetText(checkText);
    Rebuild(_Rect_CheckBoxText);
    Text_AcceptBtn->SetText(btnText);
    Tick(bCheck);
    receive = std::move(dele);
}
void UICon_Confirm_Check::Click_CheckBox() {
    Tick(!isTicked);
    UISoundManager::PlayTick(isTicked);
}
// Keeps the answer and the visible tick in step; setting isTicked anywhere else would let them
// differ.
void UICon_Confirm_Check::Tick(bool on) {
    isTicked = on;
    obj_CheckBox->SetActive(on);
}
void UICon_Confirm_Check::Click_RightBtn() {
    Answer(true, "Sound_UI_Check");
}
void UICon_Confirm_Check::Click_LeftBtn() {
    Answer(false, "Sound_UI_Cancle");
}
// Without a callback there is no sound either, but the dialog still closes.
void UICon_Confirm_Check::Answer(bool confirm, const char* sound) {
    if (Delegate_Confirm_Check waiting = receive) {
        waiting(confirm, isTicked);
        Play_Sound(sound);
    }
    Close();
}

void UICon_ConfirmWin_CheckTyping::Set(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                                       const QuestionTexts& texts) {
    _dele_UICon_ConfirmWin_CheckTyping = std::move(Dele);
    _Str_Key = Str_Key;
    _Text_Title->SetText(texts.Title);
    _Text_Content->SetText(texts.Content);
    _Text_Cancle->SetText(texts.No);
    _Text_Confirm->SetText(texts.Yes);
    inputField->SetText("");
    inputField->Placeholder->SetText(GameMain::GetTranslationFile("UI.TYPE_WORD", "<WORD>", Str_Key));
    // Pale, so that the hint doesn't look like typed text.
    inputField->Placeholder->SetColor(Color::White.WithAlpha(0.28f));
    OnOffConfirm(false);
}
void UICon_ConfirmWin_CheckTyping::OnOffConfirm(bool bOnOff) {
    SetLit(_Image_Confirm, bOnOff);
    Button_Confirm->SetInteractable(bOnOff);
}
// The whole text must match, capitals and spaces included: with the key "DELETE", "DELET" leaves
// the button off, "DELETE" turns it on and "DELETE " turns it off again.
void UICon_ConfirmWin_CheckTyping::OnEditText() {
    OnOffConfirm(Check_Key(inputField->GetText()));
}
void UICon_ConfirmWin_CheckTyping::ClickComfirm() {
    // Compares again instead of relying on the state of the button. With a wrong word nothing
    // happens and the dialog stays open.
    if (Check_Key(inputField->GetText())) Click_Process(true);
}
void UICon_ConfirmWin_CheckTyping::Click_Process(bool bConfirm) {
    if (Dele_UICon_ConfirmWin_CheckTyping waiting = _dele_UICon_ConfirmWin_CheckTyping) waiting(bConfirm);
    Close();
}
