// Turns the player into an identity that the web service can exchange for a game token: by the publisher's sign-in, or
// by the typed id of a test account.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class GoogleLoginManager;

class SocialLoginControler : public Component {
public:
    void On();
    void Login();
    void Logout();

    // --- What the publisher answers
    void LoginSuccess(const std::string& userinfo); // "user id/token"
    void LoginFail(const std::string& errorInfo);
    void LogoutSucess(const std::string& strMessage);
    void LogoutFail(const std::string& errorMessage);

    // --- Test accounts
    void ConfirmRecive(bool bConfirm, int type, const std::string& name);
    void Error_ConfirmRecive(bool bConfirm);

    void SignInWithDevice(); // where there is no publisher: the account of this device

    void DelayOpen();
    void LogOut_Receive(bool bConfirm);

    Ref<SceneObject> ButtonContainer;
    Ref<GoogleLoginManager> GoogleLoginManager_;
    bool _bLogOut = false; // the publisher has signed out, and the game follows

    SocialLoginControler() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void AskTestId(const std::string& title, const std::string& hint);
};
