// A window in which a dead character's player chooses how he comes back, or waits for it. As long as he sees none of
// them, WayBackToLife.cpp opens the screen of death anew.
#pragma once

struct SP_DeadInfos;

class WayBackToLife {
public:
    virtual ~WayBackToLife() = default;
    // The window has opened with this death. Those that open later say nothing of it.
    virtual void TellOfDeath(const SP_DeadInfos& /*death*/) {}
};
