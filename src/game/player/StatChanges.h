// Finds out which stats of the own character have risen or fallen since the player was last told.
#pragma once

#include "game/texts/StatFuntion.h"

struct BalanceInfo;

class StatChanges {
public:
    // Every stat with a different value, by Item_Option, in the order of the character window.
    static StatFuntion::Stats Make_BalanceInfo_Alarm(const BalanceInfo& Before, const BalanceInfo& After);

    // Called when new stats have come: notes them, and then hands them to Stat::SetBalanceInfo with bStatUpdate.
    // NeedAlram false: the player isn't told of them; later stats are compared with them.
    static void StatsCame(const BalanceInfo& balance, bool NeedAlram, bool bStatUpdate);
    static void Note(const BalanceInfo& balance, bool NeedAlram); // only the first step
    // Called when an effect on the own character starts or ends. The player isn't told of the stats that he loses
    // because an effect has run out.
    static void EffectChanged(bool hasEnded);
    // All changes that the player hasn't been told of; from now on they count as told. Empty while a piece of equipment
    // is exchanged for another: the changes of both steps are told together.
    static StatFuntion::Stats Take();
};
