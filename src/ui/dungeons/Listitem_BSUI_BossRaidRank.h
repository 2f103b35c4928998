// Who has which part in the damage to the boss of a raid.
#pragma once

#include "engine/Component.h"

class Listitem_BSUI_BossRaidRank : public Component {
public:
    void Set(int rank, const std::string& name, float percent);
};
