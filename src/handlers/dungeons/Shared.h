// What the handlers of dungeons reach often.
#pragma once

#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "handlers/growth/Shared.h"
#include "handlers/world/Shared.h"
#include "ui/framework/Delegates.h"

class BSUI_DugeonInfo;

uint32_t EndOf(uint32_t seconds); // that many from now by the server's clock; 0 stays 0: nothing runs
Ref<BSUI_DugeonInfo> InDungeon(); // the panel on the main screen
void ForgetPartyDungeon();        // nobody leads the player into one, or waits for his answer (PartyDungeon.cpp)
void Talk(const List<int>& lines, Delegate_NpcTalkReceive then); // `then` comes at once without lines
