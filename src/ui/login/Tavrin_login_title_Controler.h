// The title of the login scene, and the questions that the player has to answer before he signs in for the first time.
//
//     title -> agreements (once) -> sign-in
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

class Tavrin_login_title_Controler : public Component {
public:
    void LoginProcessStart(); // begins with the title
    void AllOff();            // hides everything, and ends what would still follow

    // --- The steps
    void TitleOn();
    void AgreementCheck(); // asks for the agreements
    void AgreementOK();
    void OnSocialLoginControler(); // the sign-in, unless the player has already come to the servers

    float fTitleWait = 0.5f, fBtnWait = 0.7f; // seconds
    Ref<SceneObject> Image_SpineTitle;
    Ref<SocialLoginControler> SocialLoginControler_;
    Ref<::AgreementUIContainer> AgreementUIContainer_;

    Tavrin_login_title_Controler() : Component(Steps::None) {}
};
