// Functions that the handlers of dungeons share.
#pragma once

#include "engine/Callback.h"
#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"

class BSUI_DugeonInfo;

uint32_t EndOf(uint32_t seconds); // the server time in so many seconds; 0 stays 0, which means that nothing is running
// The panel of the main screen that is shown in dungeons and battles. It's there elsewhere, too, but hidden.
Ref<BSUI_DugeonInfo> PanelInDungeon();
// The player doesn't go to the dungeon that his party's leader has asked him to: the question closes, and if he has
// already agreed, that is taken back (PartyDungeon.cpp).
void StayFromPartyDungeon();
// Shows a talk, then calls `then`; without lines it's called at once. The talk ends with its map, and then nothing
// follows it: the server tells it again where it is still due.
void Talk(const List<int>& lines, Callback<void()> then);
void EndTalkInDungeon(); // called when the player leaves the map
