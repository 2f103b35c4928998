// Turns an item into a better one.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class TranscendenceItemCon : public Component {
public:
    void TranscendenceResultProcess(const SP_UPGRADE_ITEM& answer);
};
