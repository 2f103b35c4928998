// The sign-in service of whoever publishes the game. This client comes without one, so the player signs in with an
// account of the web service or as this device (SocialLoginControler::Login). A publisher sets these functions in main,
// and answers them by LoginSuccess and its neighbours there.
#pragma once

#include "engine/Standard.h"

struct PublisherBridge {
    std::function<void()> Login, Logout;
    // The own character: channel, server, name, the publisher's id of the player, level and whole power.
    std::function<void(const std::array<std::string, 6>& role)> RoleInfo;

    static PublisherBridge& Current();
    void TellRole() const; // sends RoleInfo; does nothing if the publisher doesn't listen
};
