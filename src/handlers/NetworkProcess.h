// Handles the messages of the server. Each message has a function that changes the client's state. The functions are
// declared by topic, in the ...Packets.h header of each folder here; this class joins them, so that all of them can be
// called on Game().networkProcess. At the end of a source file, Receives (Receives.h) connects them to their messages.
//
// A function first checks the result code, then takes over the new values, and then announces what has changed
// (game/News.h). It needn't know which windows show the values. Only a window that has asked for something gets its
// answer directly.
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
