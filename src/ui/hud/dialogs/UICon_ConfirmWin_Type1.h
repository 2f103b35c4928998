// Notices and yes-or-no questions. The left button says no, the right one yes. The caller gets exactly one answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/dialogs/QuestionTexts.h"

class Text;
enum class enum_BtnType : int32_t;

// What the notices and questions of this file have in common.
class NoticeDialog : public DialogWindow {
public:
    Ref<Text> Text_Title, Text_Content1, Text_Content2;
    Ref<SceneObject> VarCon; // the row for QuestionTexts::Value
    Ref<Text> Text_Var;
    Ref<SceneObject> LeftBtn, RightBtn;
    Ref<Text> Text_LeftBtn, Text_RightBtn;

protected:
    void Show(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts);
    // Without this call the buttons keep the texts of the layout.
    void NameButtons(const std::string& no, const std::string& yes);
    // Passes the answer to the caller, if there is one, and closes the dialog.
    void Answer(bool confirm, const char* sound = nullptr);

private:
    Delegate_ConfirmReceive_Type1 Receive;
};

class UICon_ConfirmWin_Type1 : public NoticeDialog {
public:
    void ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts);
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() override; // answers no
};

// Notices about the connection. Code that closes all windows can't close them, only an answer does: without it the
// player couldn't go on.
class UICon_ConfirmWin_ConnectType : public NoticeDialog {
public:
    void ConfirmWin_ConnectType(enum_BtnType btnType, Delegate_ConfirmReceive_ConnectType dele,
                                const std::string& content);
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() override {}
};
