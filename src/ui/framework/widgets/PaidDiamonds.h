// "with=PaidDiamonds" beside a price that free diamonds can't pay: its label says how many bought diamonds the player
// has.
#pragma once

#include "engine/Component.h"

class PaidDiamonds : public Component {
protected:
    void Enabled() override;
    void Step() override;

private:
    std::pair<int64_t, int64_t> shown; // what the player had when the label was written: bought diamonds, and free ones
};
