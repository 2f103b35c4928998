// Puts what has an order of its own just above the canvas around it: a canvas, or what is drawn in the world.
#pragma once

#include "engine/Component.h"

class AdjustCanvasOrder : public Component {
public:
    int targetOrder = 0; // how far above
    void SetOrder();

protected:
    void Started() override { SetOrder(); }
};

class AdjustLayerOrder : public Component {
public:
    int targetOrder = 0;

protected:
    void Started() override;
};
