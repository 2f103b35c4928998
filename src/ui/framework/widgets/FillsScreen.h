// Fits a full window to the screen. Newer windows have this by themselves, older ones by their layouts. Layouts are
// made for a screen of 1920 x 1080. On a wider one the page stands in the middle. On a higher one it goes on to the
// lower edge:
//
//     heading             stays
//     +------+ +-------+
//     | list | | panel |  both grow
//     |      | |       |
//     +------+ |       |
//     [button] +-------+  the button goes down
//
// Layouts needn't say so. Of the parts that are anchored to the upper edge of their area
// - a panel or a list grows if it is tall, which means more than Tall of the area's height, leaves no more than
//   NearFoot of that height free below, and has no other tall part below it;
// - a part that isn't tall goes down if it stands within FootHeight of the foot, or below one that grows;
// - all others stay.
// A part that grows is an area itself. What a group or a list places, and pictures, keep their size.
//
// Where that isn't what a window needs, its layout anchors the part to the lower edge, or fills the area with it. So
// does what the window makes later, since parts are looked for when the screen first turns out to be larger.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class RectTransform;

class FillsScreen : public Component {
public:
    static constexpr float Tall = 0.28f, NearFoot = 0.28f; // of the area's height
    static constexpr float FootHeight = 130;               // where a page has its buttons

    bool FullWidth = false; // the page fits any width, as that of a map does, so it isn't centred

protected:
    void Enabled() override;
    void LateStep() override;

private:
    void Fit();
    Vector2 added; // how much larger the window is than the layout was made for

    // --- Higher screens
    void FindFoot(const SceneObject& area, float height);
    void Lengthen(float more);
    struct Part {
        Ref<RectTransform> Place;
        bool Grows; // else it goes down
    };
    List<Part> foot;

    // --- Wider screens
    void FindCovers(const SceneObject& area);
    void Centre(float margin);
    // Reach to the edges of a wider screen: backgrounds, titles, and what darkens the window.
    List<Ref<RectTransform>> covers;
};
