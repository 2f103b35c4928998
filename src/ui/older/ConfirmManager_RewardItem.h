// What a quest or a floor of the training cave has brought, in the older windows.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

class ConfirmManager_RewardItem : public Component {
public:
    void SetTraningReward(int qidx, Delegate_ConfirmReceive dele, bool bQuick); // of a row of the cave's table
};
