// The buttons for what the player can do with who or what stands near.
#pragma once

#include "engine/Component.h"

class Clickable;

// Everything that can have a button, by its id in the field.
class PCExample {
public:
    void AddLisner(uint64_t Key, const Ref<Clickable>& object); // one button for each
    void RemoveLisner(uint64_t Key);                            // nothing when it isn't there
    void Set_DistanceValue();                                   // sorts them by their distance
};

class Interact_Button_ManageMent : public Component {
public:
    PCExample PCEvent;
};
