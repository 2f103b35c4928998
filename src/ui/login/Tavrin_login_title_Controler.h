// The title of the login scene and what the player is asked before the first sign-in.
//
//     title -> permission for notifications (phones) -> agreements (once) -> sign-in
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SocialLoginControler;

// The terms: the first two must be agreed to, the third may be.
class AgreementUIContainer : public Component {
public:
    void Open();
    void ClickCheckmark(int arr);
    void Confirm();

    Ref<SceneObject> Image_BG_On, Image_BG_Off;         // the looks of the confirm button
    List<Ref<SceneObject>> Box_Agreement, TabCheckmark; // the boxes, and the marks in them

    AgreementUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ShowConfirm(bool on);
};

// Asks once whether notifications may be shown, where the device wants that.
class PermissionUIContainer : public Component {
public:
    void ClickButton();
    Routine PermissionCheckCoroutine();
    static bool IsNeeded();

    // The device's own question; none where nothing has to be asked.
    static inline std::function<void()> AskDevice;

    bool onCheck = false; // a check is running

    PermissionUIContainer() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void FocusChanged(bool focused) override { hasFocus = focused; }

private:
    bool hasFocus = true;
};

class Tavrin_login_title_Controler : public Component {
public:
    void LoginProcessStart();
    void AllOff();
    void TitleOn();
    void PermissionCheck();
    void PermissionOK(float fWait);
    void AgreementCheck();
    void AgreementOK();
    void OnSocialLoginControler();

    float fTitleWait = 0.5f, fBtnWait = 0.7f; // seconds
    Ref<SceneObject> Image_SpineTitle;
    Ref<SocialLoginControler> SocialLoginControler_;
    Ref<::AgreementUIContainer> AgreementUIContainer_;
    Ref<::PermissionUIContainer> PermissionUIContainer_;

    Tavrin_login_title_Controler() : Component(Steps::None) {}
};
