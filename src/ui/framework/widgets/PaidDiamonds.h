// "with=PaidDiamonds" beside a price that free diamonds can't pay: the label says how many others the player has.
#pragma once

#include "engine/Component.h"

class PaidDiamonds : public Component {
protected:
    void Enabled() override;
    void Step() override;

private:
    std::pair<int64_t, int64_t> shown; // those that were paid for, and free ones
};
