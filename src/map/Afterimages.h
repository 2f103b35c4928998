// Afterimages: fading copies of a model that moves very fast.
#pragma once

#include "engine/Component.h"

class ModelSocket;

// A copy of a model that fades within half a second.
class ModelAfterimage : public Component {
public:
    void SetAfterimage(const Ref<ModelSocket>& modelSocket);
    void Release();

    Ref<ModelSocket> _ModelSocket;

    ModelAfterimage() : Component(Steps::None) {}

private:
    void Begin(const Ref<ModelSocket>& modelSocket);
    Routine Fade();
};
