// The title of the login scene, and the questions that the player has to answer before he signs in for the first time.
//
//     title -> permission for notifications (phones) -> agreements (once) -> sign-in
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SocialLoginControler;

// The terms that the player has to agree to. Only the third one, about news, may be refused.
class AgreementUIContainer : public Component {
public:
    void Open();
    void ClickCheckmark(int arr); // arr: the place of the box, from 0
    void Confirm();

    Ref<SceneObject> Image_BG_On, Image_BG_Off; // the confirm button while it can be pressed, and while it can't
    List<Ref<SceneObject>> Box_Agreement, TabCheckmark; // the boxes, and the ticks in them

    AgreementUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    enum Term { Terms, Privacy, News }; // the places of the boxes
    bool Agrees() const;                // whether all ticks are there that the game asks for
    void ShowConfirm();
};

// Asks once whether the game may show notifications, on devices that want this.
class PermissionUIContainer : public Component {
public:
    void ClickButton(); // asks again
    Routine PermissionCheckCoroutine();
    static bool IsNeeded(); // true on devices that want this

    // Lets the device ask its own question. Only a client for phones would set it; where it is empty the step is left
    // out.
    static inline std::function<void()> AskDevice;

    bool onCheck = false; // the player is being asked just now

    PermissionUIContainer() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

class Tavrin_login_title_Controler : public Component {
public:
    void LoginProcessStart(); // begins with the title
    void AllOff();            // hides everything, and ends what would still follow

    // --- The steps
    void TitleOn();
    void PermissionCheck();         // asks for the permission
    void PermissionOK(float fWait); // it was given or refused; the next step follows after fWait seconds
    void AgreementCheck();          // asks for the agreements
    void AgreementOK();
    void OnSocialLoginControler(); // the sign-in, unless the player has already come to the servers

    float fTitleWait = 0.5f, fBtnWait = 0.7f; // seconds
    Ref<SceneObject> Image_SpineTitle;
    Ref<SocialLoginControler> SocialLoginControler_;
    Ref<::AgreementUIContainer> AgreementUIContainer_;
    Ref<::PermissionUIContainer> PermissionUIContainer_;

    Tavrin_login_title_Controler() : Component(Steps::None) {}
};
