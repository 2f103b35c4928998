// What the handlers of castles reach often.
#pragma once

#include "handlers/dungeons/Shared.h"

class CastleUIContainer;
class Uicon_Siege;

constexpr int MainCastle = 1, WorldCastle = 4; // all others are strong points

Ref<Uicon_Siege> SiegeWindow();        // while it is open
Ref<CastleUIContainer> OlderCastles(); // the older window, shown or not; may be none
