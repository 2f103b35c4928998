// The enumerations whose values stand in tables, settings and many messages. The other headers in enums/ have the
// numbers of single messages and rules; whoever needs those includes them. Enumerations of one window stand beside it.
#pragma once

#include <type_traits>

#include "protocol/enums/Castles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Collections.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Enhancement.h"
#include "protocol/enums/Events.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Login.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Network.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Settings.h"
#include "protocol/enums/Shops.h"
#include "protocol/enums/Social.h"
#include "protocol/enums/Tools.h"
#include "protocol/enums/Tutorial.h"
#include "protocol/enums/World.h"

// The number of an enumeration value, as it stands in tables, settings and packets.
template <typename E>
requires std::is_enum_v<E>
constexpr std::underlying_type_t<E> ToInt(E value) {
    return static_cast<std::underlying_type_t<E>>(value);
}
