// All enumerations of the game.
#pragma once

#include <type_traits>

#include "game/enums/Castles.h"
#include "game/enums/Clans.h"
#include "game/enums/Collections.h"
#include "game/enums/Combat.h"
#include "game/enums/Dungeons.h"
#include "game/enums/Enhancement.h"
#include "game/enums/Events.h"
#include "game/enums/GameState.h"
#include "game/enums/Growth.h"
#include "game/enums/Hud.h"
#include "game/enums/Interface.h"
#include "game/enums/Items.h"
#include "game/enums/Login.h"
#include "game/enums/Maps.h"
#include "game/enums/Network.h"
#include "game/enums/OlderWindows.h"
#include "game/enums/Quests.h"
#include "game/enums/Settings.h"
#include "game/enums/Shops.h"
#include "game/enums/Social.h"
#include "game/enums/Tools.h"
#include "game/enums/Tutorial.h"
#include "game/enums/World.h"

// The number behind a member, as tables, settings and packets carry it.
template <typename E>
requires std::is_enum_v<E>
constexpr std::underlying_type_t<E> ToInt(E value) {
    // The result has exactly the type that the enumeration is declared with, so nothing is
    // narrowed: a SocialLoginType gives an int32_t. Being constexpr, it also works in case labels
    // and array sizes. The constraint makes a call with a plain number fail to compile.
    return static_cast<std::underlying_type_t<E>>(value);
}
