// Whether the player fights a boss. He does when it announces a blow or he strikes it, and for a while after that.
#pragma once

#include "engine/Ref.h"

class NPC;

class BossFight {
public:
    void Notice(const Ref<NPC>& foe, float until); // until: when its blow has fallen, in game time
    void Step(); // each frame; finds out by its life that the player strikes a boss, which may announce nothing
    bool IsOn() const;

private:
    Ref<NPC> boss;
    int bossIndex = 0;        // its row in the table of NPCs
    float lastSignAt = -1000; // game time
};
