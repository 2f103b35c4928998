// Counts down to the end of a party dungeon.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_PartyDungeon_ResultCount : public UICon {
public:
    void Confirm_PartyDungeon_ResultCount();
};
