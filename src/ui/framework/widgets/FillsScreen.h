// On a full window: its parts are placed for a screen of 1920 x 1080, and reach as far on any other. On a higher one
// whatever ends at the foot of the window, or of a panel that does, goes on to the lower edge: panels and lists grow,
// buttons and lines go down with it. On a wider one the page stands in the middle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class RectTransform;

class FillsScreen : public Component {
protected:
    void Enabled() override;
    void LateStep() override;

private:
    void Fit();
    void FindFoot(const SceneObject& area, float height);

    struct Part {
        Ref<RectTransform> Place;
        bool Grows;
    };
    List<Part> foot;
    Vector2 added; // to the size that the layout is made for
};
