// Developer tools can be opened before the game has started, when it has neither read tables nor opened packs. Then
// this reads the tables of the content folder; when the game starts, it reads them again, from the packs.
// ResourceManager gets the packs in any case.
#pragma once

#include "engine/Component.h"

class ToolResouceReader : public Component {
public:
    void FillPacks(); // takes what ResourceManager still lacks, since the game fetches packs only when it starts

    ToolResouceReader() : Component(Steps::None) {}

protected:
    void Created() override;
};
