// Who of the party is ready for its dungeon.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class PartyDungeonConfirm : public Component {
public:
    void SetDunsoenInfo(const SP_PARTYDUNGEON& packet);
};
