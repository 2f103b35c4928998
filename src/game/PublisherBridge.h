// The publisher's sign-in as the device offers it. Its answers come back to the operations of SocialLoginControler and
// GameMain that are named after them. Without one the player signs in with the identity of this device.
#pragma once

#include "engine/Standard.h"

struct PublisherBridge {
    std::function<void()> Login, Logout;
    // The own character: channel, server, name, the publisher's id of the player, level and whole power.
    std::function<void(const std::array<std::string, 6>& role)> RoleInfo;

    static PublisherBridge& Current();
    void TellRole() const; // nothing where nobody listens
};
