// What a change has brought: which stats of the own character rose and fell since the player was last told.
#pragma once

#include "game/texts/StatFuntion.h"

struct BalanceInfo;

class StatChanges {
public:
    // Every stat whose value differs, by Item_Option, in the order in which the character sheet has them.
    static StatFuntion::Stats Make_BalanceInfo_Alarm(const BalanceInfo& Before, const BalanceInfo& After);

    // A balance has come. Without an alarm it is only what later ones are compared with.
    static void Note(const BalanceInfo& balance, bool NeedAlram);
    // An effect on the own character has come, or its time has run out. What the next balance lacks for the latter is
    // no news, and is left out of what a press at the same moment has brought.
    static void EffectChanged(bool hasEnded);
    // All that nobody has been told yet; from then on it is. While one thing is exchanged for another there is nothing:
    // the second step tells both.
    static StatFuntion::Stats Take();
};
