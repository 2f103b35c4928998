// What the handlers of clans reach often.
#pragma once

#include "game/state/ClanMatters.h"
#include "handlers/dungeons/Shared.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/SimpleAlarmManager.h"

Ref<UICon_Munpa> ClanWindow();       // while it can be seen
Ref<UICon_Munpa> LoadedClanWindow(); // hidden or not
void RefreshClanMarks();             // over everybody in the field
