// Fits a full window to the screen. Newer windows have this by themselves, older ones by their layouts. Layouts are
// made for a screen of 1920 x 1080. On a higher one, what ends at the foot of the window goes on to the lower edge:
// panels and lists grow, buttons and lines move down. On a wider one the page stands in the middle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class RectTransform;

class FillsScreen : public Component {
public:
    bool FullWidth = false; // the page fits any width, as that of a map does, so it isn't centred

protected:
    void Enabled() override;
    void LateStep() override;

private:
    void Fit();
    void Centre(float narrower);
    void FindFoot(const SceneObject& area, float height);
    void FindCovers(const SceneObject& area);

    struct Part {
        Ref<RectTransform> Place;
        bool Grows;
    };
    List<Part> foot;
    // Reach to the edges of a wider screen: backgrounds, titles, and what darkens the window.
    List<Ref<RectTransform>> covers;
    Vector2 added; // how much larger the window is than the layout was made for
};
