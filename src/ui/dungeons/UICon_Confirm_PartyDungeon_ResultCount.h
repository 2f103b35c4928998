// Counts down to the end of a party dungeon.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_PartyDungeon_ResultCount : public UICon {
public:
    void Confirm_PartyDungeon_ResultCount();

    inline static int _i32_ID = 0, _i32_Difficulty = 0; // of the dungeon that was left last
};
