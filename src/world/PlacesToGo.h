// Things in the field that the player has to walk to while a boss attacks: embers to tread out, and torches to stand
// beside.
#pragma once

constexpr int TorchInField = 3062, EmberInField = 3064; // their rows of Harvolen_NPCInfo

inline bool IsPlaceToGo(int npc) {
    return npc == TorchInField || npc == EmberInField;
}
