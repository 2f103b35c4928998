// On a full window; the newer ones have it by themselves, the older ones by their layouts. Its parts are placed for a
// screen of 1920 x 1080. On a higher one whatever ends at the foot of the window, or of a panel that does, goes on to
// the lower edge: panels and lists grow, buttons and lines go down with it. On a wider one the page stands in the
// middle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class RectTransform;

class FillsScreen : public Component {
public:
    bool FullWidth = false; // its page is laid out for any width, such as that of a map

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
    List<Ref<RectTransform>> covers; // go on to the edges of a wider screen: grounds, titles, what darkens the window
    Vector2 added;                   // to the size that the layout is made for
};
