/*
 * Reads and sets the player's count of one eight stone in a dictionary of Game(). A stone without
 * a record counts as 0, and setting 0 or less removes its record.
 */
#include "game/rules/HeldEightStones.h"

#include "game/GameMain.h"
#include "game/records/Growth.h"

int HeldEightStones(int stone) {
    const auto held = Game().dicEightStone_HoldData.Get(stone);
    return held ? held->iESCnt : 0;
}
void SetHeldEightStones(int stone, int count) {
    // A known record is changed in place, so holders of its pointer see the new count.
    auto& held = Game().dicEightStone_HoldData;
    if (count <= 0)
        held.Remove(stone);
    else if (const auto known = held.Get(stone))
        known->iESCnt = count;
    else
        held.Add(stone, std::make_shared<EightStoneData>(EightStoneData{count}));
}
