// Dialogs that want more than a yes: a line of text, a tick, or a word typed exactly.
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

// Asks for one line, with no more letters than there is room for; 0 has no limit. Only the confirm button answers.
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

// A question with a box to tick, whose state comes with either answer.
class UICon_Confirm_Check : public UICon {
public:
    // Empty texts leave what the labels show.
    void Confirm(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                 const std::string& checkText, const std::string& btnText, bool bCheck);
    void Click_CheckBox();
    void Click_RightBtn();
    void Click_LeftBtn();

    Ref<Text> Text_Title, Text_Content, Text_CheckBox_Title, Text_AcceptBtn;
    Ref<SceneObject> obj_CheckBox; // the tick
    Ref<RectTransform> _Rect_Text, _Rect_CheckBoxText;

private:
    void Answer(bool confirm, const char* sound);
    Delegate_Confirm_Check receive;
};

// For what can't be undone: confirming works only while the field holds the key.
class UICon_ConfirmWin_CheckTyping : public DialogWindow {
public:
    // The field shows the key while it is empty.
    void Set(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele, const QuestionTexts& texts);
    bool Check_Key(const std::string& StrTryKey) const { return StrTryKey == _Str_Key; }
    void OnOffConfirm(bool bOnOff);
    void OnEditText();
    void ClickComfirm();
    void ClickCancle() { Click_Process(false); }
    void Click_Process(bool bConfirm);

    Ref<Text> _Text_Title, _Text_Content, _Text_Confirm, _Text_Cancle;
    Ref<InputField> inputField;
    Ref<Image> _Image_Confirm;
    Ref<Button> Button_Confirm;

private:
    std::string _Str_Key;
    Dele_UICon_ConfirmWin_CheckTyping _dele_UICon_ConfirmWin_CheckTyping;
};
