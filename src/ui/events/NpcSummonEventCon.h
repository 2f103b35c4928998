// The page that tells when and where NPCs are summoned.
#pragma once

#include "engine/Component.h"

class NpcSummonEventCon : public Component {
public:
    void Open();
};
