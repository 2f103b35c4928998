// Reports messages that cover something that players read or press. It runs during every driver script, and the script
// fails if it finds something.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "tools/play/Lasting.h"

class MessageWatch : public Component {
protected:
    void Step() override;

private:
    Lasting covers;
    Vector2 coveredAt; // where that was in the last frame
};
