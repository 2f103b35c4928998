// Functions that the handlers of clans share.
#pragma once

#include "engine/Ref.h"

class UICon_Munpa;

Ref<UICon_Munpa> ClanWindow();       // the clan's window; null while it isn't visible
Ref<UICon_Munpa> LoadedClanWindow(); // the clan's window, visible or not
void RefreshClanMarks();             // updates the clan marks of all players in the field
// The money of the own clan is this much now. Whoever shows it is told.
void SetClanMoney(int diamonds, int64_t coins);
void ForgetAuctions(); // forgets the buffs for which clans bid (Buffs.cpp)
