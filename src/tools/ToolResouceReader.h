// Tools also open before the game has started. Then nobody has read its tables, so this reads those of the content
// folder once the first tool opens. The start reads them again, from the packs.
#pragma once

#include "engine/Component.h"

class ToolResouceReader : public Component {
public:
    ToolResouceReader() : Component(Steps::None) {}

protected:
    void Created() override;
};
