// Tells when a message lies on something that is read or pressed. It watches every script that is played; a script
// fails by what it finds.
#pragma once

#include "tools/play/Onlooker.h"

class MessageWatch : public Component {
protected:
    void Step() override;

private:
    Lasting covers;
};
