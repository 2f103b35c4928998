// Whoever has left the world for another character or another server comes back to that choice: the sign-in goes there
// by itself. It is kept on the device, since the client may be started anew in between.
#pragma once

#include "engine/Preferences.h"

class ComeBackTo {
public:
    bool IsWanted() const { return Preferences().GetInt(Key) == 1; }
    void Want(bool on) const { Preferences().SetInt(Key, on); }

    const char* Key; // in the preferences

    static const ComeBackTo Characters, Servers;
    static void Nowhere() { // the sign-in asks the player for everything
        Characters.Want(false);
        Servers.Want(false);
    }
};
inline constexpr ComeBackTo ComeBackTo::Characters{"GoCharSelect"}, ComeBackTo::Servers{"GoServerSelect"};
