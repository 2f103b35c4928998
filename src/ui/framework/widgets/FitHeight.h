// On a column: it is as high as what it shows.
#pragma once

#include "engine/Component.h"

class FitHeight : public Component {
public:
    FitHeight() : Component(Steps::None) {}

protected:
    void Created() override;
};
