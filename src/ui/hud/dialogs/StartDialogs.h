// The dialogs of the update scene and the login scene, where no UIManager exists yet.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"

class Text;

// Notices and questions of the version check and the connection test.
class ConfirmManager_UpdateScene : public Component {
public:
    Ref<Text> Text_Title, Text_Content;
    Ref<SceneObject> Button_Cancel;

    void SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                    const std::string& title = UsualWords);
    void ClickConfirm();
    void ClickCancel();

    ConfirmManager_UpdateScene() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive Receive;
};

// A notice with two texts, a line for a value and up to two buttons. "|" begins a new line in the texts, and what is
// empty takes no room.
class Confirm_Update : public Component {
public:
    // A single button says yes, and reads as leftBtn.
    void Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
                 const std::string& content2, const std::string& var, const std::string& title = UsualWords,
                 const std::string& leftBtn = UsualWords, const std::string& rightBtn = UsualWords);
    void Click_LeftBtn();  // no
    void Click_RightBtn(); // yes
    void Close() { Object().SetActive(false); }

    Ref<Text> Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn;
    Ref<SceneObject> VarCon, LeftBtn, RightBtn;

    Confirm_Update() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Update Receive;
};

// Asks before a large download. The player can choose lighter content, which makes the download smaller.
class ConfirmManager_Update : public Component {
public:
    Ref<Text> Text_Size;
    Ref<SceneObject> Mark_Light;

    // When the player changes that choice, `choose` is told whether he wants the lighter content. It has to call
    // SetConfirm again with the new size, in MB.
    void SetConfirm(float fSize, Delegate_ConfirmReceive dele, bool choosesLight, Delegate_ConfirmReceive choose);
    void ClickConfirm();
    void ClickCancel();
    void ClickLight();

    ConfirmManager_Update() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive Receive, Choose;
    bool isLight = false; // the lighter content is chosen
};

// Every notice and question of the login scene.
class ConfirmManager_Login : public Component {
public:
    Ref<Text> Text_Title, Text_Content, Text_Confirm, Text_Fail;
    Ref<SceneObject> Button_Cancel;

    void SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                    const std::string& title, const std::string& confirmBtn, const std::string& failBtn);
    void ClickConfirm();
    void ClickCancel();
    void ClickBG(); // a press beside the dialog: cancels, or confirms if there is no cancel button
    void Close() { ClickBG(); }

    ConfirmManager_Login() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Delegate_ConfirmReceive Receive;
};
