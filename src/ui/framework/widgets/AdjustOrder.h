// Put something a few steps above the canvas around it: a canvas of its own, or the renderer of an effect.
#pragma once

#include "engine/Component.h"

class AdjustCanvasOrder : public Component {
public:
    void SetOrder(); // is also called at the start
    int targetOrder = 0;

protected:
    void Started() override { SetOrder(); }
};

class AdjustLayerOrder : public Component {
public:
    int targetOrder = 0;

protected:
    void Started() override;
};
