// Includes all packet records, for code that needs every one of them, such as the list of messages.
#pragma once

#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Collections.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Quests.h"
#include "protocol/Shops.h"
#include "protocol/Social.h"
#include "protocol/World.h"
