// Finds out who the player is, so that the web service can give him a game token. This is done by the publisher's
// sign-in, or by the id of a test account, which the player types.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class GoogleLoginManager;

// A short cut for developers: signs in at once with the test account that the client's options name.
class FaceBookLoginManager : public Component {
public:
    void OnClickFacebookLogin();

    FaceBookLoginManager() : Component(Steps::None) {}
};

class SocialLoginControler : public Component {
public:
    void On();    // begins with the publisher's sign-in, or asks for a test account
    void Login(); // asks the publisher; if there is none, uses the player's account on this device
    void Logout();

    // --- What the publisher answers
    void LoginSuccess(const std::string& userinfo); // userinfo: "user id/token"
    void LoginFail(const std::string& errorInfo);
    void LogoutSucess(const std::string& strMessage);
    void LogoutFail(const std::string& errorMessage);

    // --- Test accounts
    void OnClickGuestLogin(); // asks for the id of one
    // The player has typed the id of a test account.
    void ConfirmRecive(int type, const std::string& name);
    void Error_ConfirmRecive(bool bConfirm); // there is no such account, so the id is asked for again

    // --- Where there is no publisher
    void SignInWithDevice(); // uses the account of this device
    // Somebody has said who the player is: the web service now gives a game token for this identity.
    void TakeIdentity(const std::string& identity, const std::string& userId);

    void DelayOpen();                   // asks whether to quit
    void LogOut_Receive(bool bConfirm); // true quits, false begins the sign-in again

    Ref<SceneObject> ButtonContainer; // stays hidden, since the sign-in begins by itself
    Ref<GoogleLoginManager> GoogleLoginManager_;
    bool _bLogOut = false; // the publisher has signed the player out, so the game has to do the same

    SocialLoginControler() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    static bool OfferTestAccounts(); // shows a list of test accounts; false if this server has none
};
