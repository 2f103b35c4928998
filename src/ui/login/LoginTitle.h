// The name of the game: written in ink, then it shines as long as it is shown.
#pragma once

#include "engine/world/Skeleton.h"

class LoginTitle : public Skeleton {
protected:
    void Enabled() override;
    void Draw(Painter&, Vector2) override {} // draws nothing: the ink is a part of its own that moves with the letters

private:
    Routine PlayTitle(float seconds);
};
