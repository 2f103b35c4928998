// Small panels of the login scene that are no question with yes and no: those ask for an id, pick a test account or
// server, show the queue, or cover the screen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Dropdown;
class Image;
class InputField;
class Text;

using Delegate_ConfirmReceive_Request = std::function<void(bool bConfirm, int type, const std::string& name)>;

void PlayLoginSound(const char* name);

// Asks for a name or an id.
class ConfirmManager_Request : public Component {
public:
    // Type 0 has only the confirm button.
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
    Ref<InputField> InputBg;
    int requestType = 0;

    ConfirmManager_Request() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Request Receive;
};

// Signs in as one of thirty test accounts; fifteen are offered at a time.
class ConfirmManager_Special : public Component {
public:
    void Open(int iType); // 1 offers the second fifteen
    void ClickSelectLogin();

    Ref<Dropdown> _Dropdown;
    int iCount = 0; // the number of the first account offered, less one

    ConfirmManager_Special() : Component(Steps::None) {}
};

struct TestServerData {
    std::string _Name, _IP; // without an address it is the one already known
    int _Port;
};

// Chooses the server to connect to.
class ConfirmManager_TestServer : public Component {
public:
    void Open();
    void ClickSelectServer();

    Ref<Dropdown> _Dropdown;
    List<TestServerData> _TestServerList;

    ConfirmManager_TestServer() : Component(Steps::None) {}
};

// Asks for a mail address and a password.
class ConfirmManager_WinLogin : public Component {
public:
    enum class LOGIN_TYPE { GOOGLE = 0, APPLE = 1 };
    void Open(LOGIN_TYPE LoginType);
    void ClickConfirm();
    void ClickCancel();
    void Close();
    void GoogleLogin();
    void AppleLogin();

    Ref<Text> Text_Title;
    Ref<InputField> InputID, InputPassward;
    LOGIN_TYPE _LoginType = LOGIN_TYPE::GOOGLE;

    ConfirmManager_WinLogin() : Component(Steps::None) {}

private:
    std::string MailAddress() const;
};

// The place in the queue of a full server.
class LoginReadyQueue : public Component {
public:
    void SetReadyCount(int count);
    void Close(); // leaves the queue

    Ref<Text> Text_ReadyCount;

    LoginReadyQueue() : Component(Steps::None) {}
};

// The cover over the whole screen. It can also wait a moment behind it and then send the choice of a character.
class LoginPanel : public Component {
public:
    void StartCo_FadeOut(uint32_t ui32Unique, const Ref<SceneObject>& gameObject, int Type);
    void StartCo_FadeOut(int _int_1, uint32_t ui32Unique, int _int_2, int _int_3, int _int_4, const std::string& _str_1,
                         const Ref<SceneObject>& gameObject, int Type);
    void SendGameStart();

    Ref<Image> Image_Panel;
    float fMaxVal = 3, fMinVal = 0, fCurVal = 0;
    uint32_t ui32CharIndex = 0;
    Ref<SceneObject> Go; // what is cleared away behind the cover
    bool bRetrue = false;
    int iType = 0; // 0 selects a character, others make one from the values below
    int int_1 = 0, int_2 = 0, int_3 = 0, int_4 = 0;
    uint32_t ui32_1 = 0;
    std::string str_1;

    LoginPanel() : Component(Steps::None) {}

private:
    Routine IE_StartFadeOut();
    void ClearBehind();
    RunningRoutine Corou_Fade;
};
