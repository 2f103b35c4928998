// Turns the player into an identity that the web service can exchange for a game token: by the publisher's sign-in, or
// by the typed id of a test account.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class GoogleLoginManager;

class SocialLoginControler : public Component {
public:
    void On();    // begins: with the publisher, or with the question for a test account
    void Login(); // asks the publisher; without one it takes the account that the player has here
    void Logout();

    // --- What the publisher answers
    void LoginSuccess(const std::string& userinfo); // "user id/token"
    void LoginFail(const std::string& errorInfo);
    void LogoutSucess(const std::string& strMessage);
    void LogoutFail(const std::string& errorMessage);

    // --- Test accounts
    void ConfirmRecive(bool bConfirm, int type, const std::string& name); // its id was typed
    void Error_ConfirmRecive(bool bConfirm);                              // there is no such account: asks again

    void SignInWithDevice(); // where there is no publisher: the account of this device

    void DelayOpen();                   // asks whether to quit
    void LogOut_Receive(bool bConfirm); // quits, or begins anew

    Ref<SceneObject> ButtonContainer;
    Ref<GoogleLoginManager> GoogleLoginManager_;
    bool _bLogOut = false; // the publisher has signed out, and the game follows

    SocialLoginControler() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void AskTestId();
    static bool OffersTestAccounts(); // some servers for testers have them in a list
};
