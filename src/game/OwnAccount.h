// What this device keeps of the player's account with a password, which the web service holds. Players without one sign
// in with the id of the device.
#pragma once

#include "engine/Standard.h"

struct OwnAccount {
    static std::string Name();     // empty if he plays without such an account
    static std::string Identity(); // with which it signs in again; empty if the password has to be typed
    static bool HasSignedOut();    // the next sign-in has to ask which account to use

    static void Keep(const std::string& name, const std::string& identity); // the player has signed in with it
    static void PlayWithout();                                              // he signs in with the id of the device
    static void SignOut();
    static void ForgetIdentity(); // the web service doesn't accept it any more
};
