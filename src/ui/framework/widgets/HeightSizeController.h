// Makes its object as high as another one, but never higher than a usual screen, and again whenever the screen changes
// its size.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;

class HeightSizeController : public Component {
public:
    void SizeChange();

    Ref<RectTransform> _RectTr_Parent, _RectTr_This; // null: its parent, and its own object

protected:
    void Started() override;
    void Step() override;

private:
    Vector2 lastResolution;
    float width = 0; // stays as it is
};
