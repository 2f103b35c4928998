// Marks the tile that was picked, in the colour that tells whether it can be entered.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class LineRenderer;

class PickingObject : public Component {
public:
    Ref<LineRenderer> _DecalProjector; // the frame on the ground
    Color _PossibleColor = Color::White, _ImpossibleColor = Color::Red;

    PickingObject() : Component(Steps::None) {}
};
