// Signs the player in with the id and the password of an account that the web service keeps.
#pragma once

#include "engine/Component.h"

class GoogleLoginManager : public Component {
public:
    void OnClickGoogleLogin(); // asks for id and password
    void Login(const std::string& ID, const std::string& Passward);
    bool KnowsAccount() const; // true if the last account can sign in again without its password
    void LoginAgain();         // signs that account in
    // A web page with a picture and a box in front of it, which has a title, a text and a button to close the page. The
    // numbers are the space around the text, in pixels.
    static std::string GetWebUrl(const std::string& imageUrl, const std::string& titleStr,
                                 const std::string& contentStr, int left, int right, int top, int bottom);

    GoogleLoginManager() : Component(Steps::None) {}

private:
    Routine SignIn(std::string id, std::string password, bool isNew); // isNew: makes the account first
    // Makes the account once its password was typed a second time, since nobody can sign in with a mistyped one.
    void MakeAccount(const std::string& id, const std::string& password);
};
