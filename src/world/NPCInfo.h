// How one kind of NPC stands and moves; its looks come from the NPC table.
#pragma once

class NPCInfo {
public:
    int Index = 0; // its row in the NPC table
};
