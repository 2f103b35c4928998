// Children in a row or a column.
#pragma once

#include "engine/ui/LayoutGroup.h"

class LineLayout : public LayoutGroup {
public:
    float Spacing() const { return settings.Spacing; }
    void SetSpacing(float spacing);
    // Whether the layout sets the children's sizes, by what they would like, or takes them as they are.
    void SetControlsSize(bool width, bool height);
    // Whether the children share the room that is left.
    void SetExpands(bool width, bool height);

    LayoutWish Wish(Axis axis) const override;
    void Place(Axis axis) override;

protected:
    LineLayout(Axis along, Steps steps) : LayoutGroup(steps), along(along) {}
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Switches {
        bool Width = false, Height = false;
        bool Of(Axis axis) const { return axis == Axis::Across ? Width : Height; }
    };
    struct Settings {
        float Spacing = 0;
        Switches Controls, Expands;
    } settings;
    LayoutWish WishOf(const RectTransform& child, Axis axis) const;
    void PlaceBeside(Axis axis); // each on its own, in the line's breadth
    void PlaceAlong();           // one behind the other
    const Axis along;
};
