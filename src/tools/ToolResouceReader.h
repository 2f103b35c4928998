// Developer tools can be opened before the game has started, when no tables have been read yet. Then this reads those
// of the content folder. When the game starts, it reads its tables again, from the packs.
#pragma once

#include "engine/Component.h"

class ToolResouceReader : public Component {
public:
    ToolResouceReader() : Component(Steps::None) {}

protected:
    void Created() override;
};
