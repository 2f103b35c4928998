// The own character at work: it hammers on an anvil, or stirs a pot.
#pragma once

#include "engine/ui/Graphic.h"

class Craftsman : public Graphic {
public:
    bool Cooks = false;

    void Draw(Painter& painter, Vector2 size) override;

    Craftsman() : Graphic(Steps::EveryFrame) {}

protected:
    void Step() override;

private:
    int drawnStep = 0;
};
