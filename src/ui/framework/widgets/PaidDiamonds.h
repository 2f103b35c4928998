// "with=PaidDiamonds" beside a price that free diamonds can't pay: its label says how many bought diamonds the player
// has.
#pragma once

#include "engine/Component.h"

class PaidDiamonds : public Component {
protected:
    void Enabled() override;
    void Step() override;

private:
    int shown = -1; // how many the label says; -1: it has to be written anew
};
