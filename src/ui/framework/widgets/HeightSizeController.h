// As high as another rectangle, but never higher than a screen of the usual size.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;

class HeightSizeController : public Component {
public:
    void SizeChange();

    Ref<RectTransform> _RectTr_Parent, _RectTr_This; // whose height counts, and what gets it

protected:
    void Started() override;
    void Step() override;

private:
    Vector2 lastResolution;
    float width = 0; // stays
};
