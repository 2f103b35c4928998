// Notices and yes-or-no questions. The left button says no, the right one yes; one caller at a time gets one answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Text;
enum class enum_BtnType : int32_t;

// What both dialogs show. "|" in the contents begins a new line; what is empty isn't shown.
class NoticeDialog : public DialogWindow {
public:
    Ref<Text> Text_Title, Text_Content1, Text_Content2;
    Ref<SceneObject> VarCon; // a line with a value
    Ref<Text> Text_Var;
    Ref<SceneObject> LeftBtn, RightBtn;
    Ref<Text> Text_LeftBtn, Text_RightBtn;

protected:
    void Show(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
              const std::string& content2, const std::string& var, const std::string& title);
    // Tells the caller, if one waits, and closes.
    void Answer(bool confirm, const char* sound = nullptr);

private:
    Delegate_ConfirmReceive_Type1 Receive;
};

class UICon_ConfirmWin_Type1 : public NoticeDialog {
public:
    void ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                    const std::string& content2, const std::string& var, const std::string& title,
                    const std::string& leftBtn, const std::string& rightBtn);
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
