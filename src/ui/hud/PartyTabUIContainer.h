// The party in the tracker of the main screen.
#pragma once

#include "engine/Component.h"

class PartyTabUIContainer : public Component {
public:
    void PartyTarget_Delete(uint32_t unique); // takes the party's mark off who is gone
};
