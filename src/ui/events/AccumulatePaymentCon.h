// The page of rewards for what was paid.
#pragma once

#include "engine/Component.h"

class AccumulatePaymentCon : public Component {
public:
    void UpdateInfo();
};
