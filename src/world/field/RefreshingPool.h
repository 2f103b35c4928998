// The clock of a pool: about once a minute it gives up what has lain idle for too long.
#pragma once

#include "engine/Component.h"

class RefreshingPool : public Component {
public:
    virtual void Refresh() = 0;

    float _destroyTime = 300, _refreshTime = 60; // seconds until something idle may go, and between two looks

protected:
    // --- (RefreshingPool.cpp)
    void Enabled() override;

private:
    Routine RefreshAgain();
};
