// Notices and yes-or-no questions. The left button says no, the right one yes; one caller at a time gets one answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/dialogs/QuestionTexts.h"

class Text;
enum class enum_BtnType : int32_t;

// What such dialogs show.
class NoticeDialog : public DialogWindow {
public:
    Ref<Text> Text_Title, Text_Content1, Text_Content2;
    Ref<SceneObject> VarCon; // a line with a value
    Ref<Text> Text_Var;
    Ref<SceneObject> LeftBtn, RightBtn;
    Ref<Text> Text_LeftBtn, Text_RightBtn;

protected:
    void Show(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts);
    void NameButtons(const std::string& no, const std::string& yes); // else they keep the texts of the layout
    // Tells the caller, if one waits, and closes.
    void Answer(bool confirm, const char* sound = nullptr);

private:
    Delegate_ConfirmReceive_Type1 Receive;
};

class UICon_ConfirmWin_Type1 : public NoticeDialog {
public:
    void ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts);
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() override; // says no
};

// The notices of the connection. They stay until they are answered, whatever closes the windows: without the answer the
// player couldn't go on.
class UICon_ConfirmWin_ConnectType : public NoticeDialog {
public:
    void ConfirmWin_ConnectType(enum_BtnType btnType, Delegate_ConfirmReceive_ConnectType dele,
                                const std::string& content);
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() override {}
};
