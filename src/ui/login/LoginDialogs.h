// Small panels of the login scene: they ask for a name or an account, show the player's place in the queue, or cover
// the screen.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InputField;
class Text;

using Delegate_ConfirmReceive_Request = Callback<void(bool bConfirm, int type, const std::string& name)>;

void PlayLoginSound(const char* name);

// Asks for a name or an id.
class ConfirmManager_Request : public Component {
public:
    static constexpr int OnlyConfirm = 0; // the type of question that has no cancel button
    void SetConfirm(int type, const std::string& strTitle, const std::string& strPlaceholder,
                    Delegate_ConfirmReceive_Request dele, const std::string& strtempID);
    void InputName();
    void ClickConfirm();
    void ClickCancel();
    void Close() { Object().SetActive(false); }
    void DelayOpen(); // asks whether to quit
    void LogOut_Receive(bool bConfirm);

    Ref<Image> Button_Type1_Cancel, Button_Type1_Confirm;
    Ref<Text> Text_Title;
    Ref<Text> Text_Note; // a text below the field, which the caller can fill after SetConfirm
    Ref<InputField> InputBg;
    int requestType = OnlyConfirm;

    ConfirmManager_Request() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Request Receive;
};

// Asks for an account with its password.
class ConfirmManager_WinLogin : public Component {
public:
    void Open();
    void InputAccount(); // called when the player types: the button needs both fields
    void ClickConfirm();
    void GoogleLogin();
    void ClickCancel(); // goes on with the account of this device

    Ref<InputField> InputID, InputPassward;
    Ref<Image> Button_Confirm;

    ConfirmManager_WinLogin() : Component(Steps::None) {}
};

// The place in the queue of a full server.
class LoginReadyQueue : public Component {
public:
    void SetReadyCount(int count);
    void Close(); // leaves the queue

    Ref<Text> Text_ReadyCount;

    LoginReadyQueue() : Component(Steps::None) {}
};

// The cover over the whole screen.
class LoginPanel : public Component {
public:
    Ref<Image> Image_Panel;

    LoginPanel() : Component(Steps::None) {}
};
