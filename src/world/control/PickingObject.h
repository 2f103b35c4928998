// Marks the tile that the player has pressed, in the colour that tells whether anybody can go there. It goes when the
// player has arrived or does something else.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class LineRenderer;

class PickingObject : public Component {
public:
    void SetClick(bool IsTile, const Int3& tile); // without a tile it hides the mark

    Ref<LineRenderer> _DecalProjector; // the ring on the ground
    Color _PossibleColor = Color::White, _ImpossibleColor = Color::Red;

protected:
    void Step() override;

private:
    Int3 marked;
    float markedAt = 0, walkedAt = 0; // walkedAt: when the own character last walked
};
