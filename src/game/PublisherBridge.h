// The publisher's sign-in, if the device offers one. The device answers by calling the functions of
// SocialLoginControler and GameMain that are named after the answers. Without a publisher the player signs in with the
// identity of this device.
//
// Nothing in this project fills in the functions below, except for tests: that is up to the publisher's own part of the
// client.
#pragma once

#include "engine/Standard.h"

struct PublisherBridge {
    std::function<void()> Login, Logout;
    // The own character: channel, server, name, the publisher's id of the player, level and whole power.
    std::function<void(const std::array<std::string, 6>& role)> RoleInfo;

    static PublisherBridge& Current();
    void TellRole() const; // sends RoleInfo; does nothing if the publisher doesn't listen
};
