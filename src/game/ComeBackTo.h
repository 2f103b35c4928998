// Remembers where a player who signs out wants to go next: to the choice of a character or of a server. The next
// sign-in then goes there without asking anything. The wish is kept on the device, since the client may be started anew
// in between.
#pragma once

#include "engine/Preferences.h"

class ComeBackTo {
public:
    bool IsWanted() const { return Preferences().GetInt(Key) == 1; }
    void Want(bool on) const { Preferences().SetInt(Key, on); }

    const char* Key; // the key under which the preferences keep the wish

    static const ComeBackTo Characters, Servers;
    static void Nowhere() { // the sign-in asks the player for everything
        Characters.Want(false);
        Servers.Want(false);
    }
};
inline constexpr ComeBackTo ComeBackTo::Characters{"GoCharSelect"}, ComeBackTo::Servers{"GoServerSelect"};
