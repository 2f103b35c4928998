// Signs the player in with the id and the password of an account that the web service keeps.
#pragma once

#include "engine/Component.h"

class GoogleLoginManager : public Component {
public:
    void OnClickGoogleLogin(); // asks for id and password
    void Login(const std::string& ID, const std::string& Passward);
    bool KnowsAccount() const; // true if the last account can sign in again without its password
    void LoginAgain();         // signs that account in

    GoogleLoginManager() : Component(Steps::None) {}

private:
    Routine SignIn(std::string id, std::string password, bool isNew); // isNew: makes the account first
};
