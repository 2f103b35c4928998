// Dialogs that ask for more than yes or no: for a line of text, for a tick, or for a word that must be typed exactly.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/QuestionTexts.h"

class Button;
class Image;
class InputField;
class RectTransform;
class Text;

// Asks for one line of text with at most `limit` letters; 0 means no limit. Only the confirm button passes an answer
// on.
class UICon_ConfirmWin_Input : public DialogWindow {
public:
    void ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                          const std::string& strPlaceholder, int limit = 0);
    void Click_RightBtn();
    void Click_LeftBtn() { Close(); }

    Ref<Text> Text_Title;
    Ref<InputField> InputField_Input;

private:
    Delegate_ConfirmReceive_Input3 Receive;
};

// A question with a box to tick. The caller learns whether it is ticked, whether the answer is yes or no.
class UICon_Confirm_Check : public UICon {
public:
    // checkText stands beside the box, btnText on the button that says yes; bCheck: the box is ticked from the start.
    void Confirm(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                 const std::string& checkText, const std::string& btnText, bool bCheck);
    void Click_CheckBox();
    void Click_RightBtn(); // yes
    void Click_LeftBtn();  // no

    Ref<Text> Text_Title, Text_Content, Text_CheckBox_Title, Text_AcceptBtn;
    Ref<SceneObject> obj_CheckBox; // the tick
    Ref<RectTransform> _Rect_Text, _Rect_CheckBoxText;

private:
    void Tick(bool on);
    void Answer(bool confirm, const char* sound);
    bool isTicked = false;
    Delegate_Confirm_Check receive;
};

// A question before something that can't be undone: it can be confirmed only while the key word stands in the field.
class UICon_ConfirmWin_CheckTyping : public DialogWindow {
public:
    // Fills the open dialog. Str_Key is the key word. The empty field shows it as a hint.
    void Set(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele, const QuestionTexts& texts);
    bool Check_Key(const std::string& StrTryKey) const { return StrTryKey == _Str_Key; }
    void OnOffConfirm(bool bOnOff); // whether the confirm button can be pressed
    void OnEditText();
    void ClickComfirm();
    void ClickCancle() { Click_Process(false); }
    void Click_Process(bool bConfirm); // passes the answer on and closes the dialog

    Ref<Text> _Text_Title, _Text_Content, _Text_Confirm, _Text_Cancle;
    Ref<InputField> inputField;
    Ref<Image> _Image_Confirm;
    Ref<Button> Button_Confirm;

private:
    std::string _Str_Key;
    Dele_UICon_ConfirmWin_CheckTyping _dele_UICon_ConfirmWin_CheckTyping;
};
