// Every packet record, for what must know them all: the list of messages, the stand-in server.
#pragma once

#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Collections.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/GuideWeeks.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Quests.h"
#include "protocol/RaidSteps.h"
#include "protocol/Shops.h"
#include "protocol/SiegeReport.h"
#include "protocol/Social.h"
#include "protocol/World.h"
