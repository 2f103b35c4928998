// What can open a socket for the player, and answers when a closed one is pressed.
#pragma once

struct IE_OpenSoketAble {
    virtual ~IE_OpenSoketAble() = default;
    virtual void GetClickMsg() {}
};
