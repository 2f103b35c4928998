// Reports messages that cover something that players read or press. It runs during every driver script, and the script
// fails if it finds something.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class MessageWatch : public Component {
protected:
    void Step() override;

private:
    float coveredFor = 0; // seconds
    Vector2 coveredAt;    // where that was in the last frame
};
