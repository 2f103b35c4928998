// Small panels of the login scene: they ask for a name or an account, show the player's place in the queue, or cover
// the screen.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Login.h"

class Image;
class InputField;
class Text;

// What the player has typed; type: the one that SetConfirm was given. If he cancels, it isn't called.
using Delegate_ConfirmReceive_Request = Callback<void(int type, const std::string& name)>;

void PlayLoginSound(const char* name);

// Asks for a name or an id.
class ConfirmManager_Request : public Component {
public:
    static constexpr int MustAnswer = 0; // a type: there is no button to cancel
    // type: MustAnswer, or a number of the caller's own, which tells him later what he has asked. strPlaceholder: shown
    // in the empty field; strtempID: what stands in the field at first.
    void SetConfirm(int type, const std::string& strTitle, const std::string& strPlaceholder,
                    Delegate_ConfirmReceive_Request dele, const std::string& strtempID);
    void InputName(); // called when the player types: the button needs a name
    void ClickConfirm();
    void ClickCancel();
    void Close();
    void DelayOpen();                   // in the login scene: asks whether to quit
    void LogOut_Receive(bool bConfirm); // true quits, false asks for the name again

    Ref<Image> Button_Type1_Cancel, Button_Type1_Confirm;
    Ref<Text> Text_Title;
    Ref<Text> Text_Note; // a text below the field, which the caller can fill after SetConfirm
    Ref<InputField> InputBg;
    int requestType = 0; // the last type

    ConfirmManager_Request() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Request Receive;
};

// Asks for an account with its password.
class ConfirmManager_WinLogin : public Component {
public:
    void Open();
    // Asks for the password of a new account once more. typed: called with it, instead of signing in.
    void AskAgain(const std::string& id, Callback<void(const std::string& password)> typed);
    void InputAccount(); // called when the player types: the button needs both fields
    void ClickConfirm();
    void GoogleLogin(); // signs in with what the player has typed
    void ClickCancel(); // goes on with the account of this device

    Ref<InputField> InputID, InputPassward;
    Ref<Image> Button_Confirm;
    Ref<Text> Text_New, Text_Again; // one of them stands below the fields: for any account, or for AskAgain

    ConfirmManager_WinLogin() : Component(Steps::None) {}

private:
    void Show(const std::string& id);
    Callback<void(const std::string& password)> typedAgain;
};

// The place in the queue of a full server.
class LoginReadyQueue : public Component {
public:
    void SetReadyCount(int count); // how many players stand before this one
    void Close();                  // leaves the queue

    Ref<Text> Text_ReadyCount;

    LoginReadyQueue() : Component(Steps::None) {}
};

// The cover over the whole screen. It can also hold back a request to enter the world for a moment.
class LoginPanel : public Component {
public:
    // Hides all that lies in `gameObject` after a moment, and enters the world with that character.
    void StartCo_FadeOut(uint32_t ui32Unique, const Ref<SceneObject>& gameObject);
    // The same, but asks the server for a new character.
    void StartCo_FadeOut(int job, int gender, int partisan, const std::string& name,
                         const Ref<SceneObject>& gameObject);
    // Sends what was last held back, at once. If the server refuses it, the player comes back to what was hidden.
    void SendGameStart();

    Ref<Image> Image_Panel;

    LoginPanel() : Component(Steps::None) {}

protected:
    void Disabled() override { CancelAllDelayed(); }

private:
    void HoldBack(std::function<void()> request, const Ref<SceneObject>& gameObject);
    void IE_StartFadeIn();
    Routine ComeBackIfRefused();
    std::function<void()> send;
    Ref<SceneObject> Go;
    List<Ref<SceneObject>> hidden; // what lay in Go
    RunningRoutine comingBack;
};
