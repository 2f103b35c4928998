// The party on the main screen.
#pragma once

#include "engine/Component.h"

class Clickable;

class PartyTabUIContainer : public Component {
public:
    void PartyNone(); // there is no party
    void PartyTarget_Create(const Ref<Clickable>& object);
    void PartyTarget_Delete(uint32_t unique);

    int PartyDungeonIndex = 0;
    int ShareMethod_Auto = 0; // 1: items of the party are everybody's
};
