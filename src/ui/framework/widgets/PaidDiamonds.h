// "with=PaidDiamonds" beside a price that free diamonds can't pay: the label says how many others the player has.
#pragma once

#include "engine/Component.h"

class PaidDiamonds : public Component {
protected:
    void Enabled() override;
    void Step() override;

private:
    int shown = -1;
};
