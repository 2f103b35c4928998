// Turns what the server sends into changes of the client's state: one operation for each message. They are declared by
// topic, in a header beside the sources of each folder; this class joins them, so that all can be reached by
// Game().networkProcess. Which message an operation takes stands below it, see Receives.h.
//
// A handler looks at the result code first, then writes the new values and tells what has changed (game/News.h), once
// and without knowing who shows it. Only the window that has asked for something is handed its answer.
#pragma once

#include "handlers/castles/CastlePackets.h"
#include "handlers/clans/ClanPackets.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/dungeons/DungeonPackets.h"
#include "handlers/events/EventPackets.h"
#include "handlers/growth/GrowthPackets.h"
#include "handlers/items/ItemPackets.h"
#include "handlers/login/LoginPackets.h"
#include "handlers/quests/QuestPackets.h"
#include "handlers/settings/SettingPackets.h"
#include "handlers/shops/ShopPackets.h"
#include "handlers/social/SocialPackets.h"
#include "handlers/world/WorldPackets.h"

class NetworkProcess : public LoginPackets,
                       public WorldPackets,
                       public CombatPackets,
                       public ItemPackets,
                       public GrowthPackets,
                       public QuestPackets,
                       public DungeonPackets,
                       public EventPackets,
                       public ShopPackets,
                       public SocialPackets,
                       public ClanPackets,
                       public CastlePackets,
                       public SettingPackets {};
