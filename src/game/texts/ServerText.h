// The name of a server, or of a group of them, as all windows and messages write it. It is told in Korean; only the
// names of the table ChangeServer are in the player's language already.
#pragma once

#include "game/Localization.h"

inline std::string ServerText(std::string_view name) {
    return Localization::Say(name);
}
