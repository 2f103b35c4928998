// The panel on which developers read the newest entries of the log.
#pragma once

#include "engine/Component.h"

class LogToTextScript : public Component {
public:
    void Open();
};
