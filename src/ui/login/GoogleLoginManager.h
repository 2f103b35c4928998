// Signs in with an id and a password, at a web service that keeps such accounts.
#pragma once

#include "engine/Component.h"

class GoogleLoginManager : public Component {
public:
    void OnClickGoogleLogin(); // asks for both
    void Login(const std::string& ID, const std::string& Passward);
    bool KnowsAccount() const; // the one of before can go on without its password
    void LoginAgain();

    GoogleLoginManager() : Component(Steps::None) {}

private:
    Routine SignIn(std::string id, std::string password, bool isNew);
};
