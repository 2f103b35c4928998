// Places the children in a row or a column.
#pragma once

#include "engine/ui/LayoutGroup.h"

class LineLayout : public LayoutGroup {
public:
    void SetSpacing(float spacing);
    // Whether the layout gives the children the size that they would like, or leaves their size as it is.
    void SetControlsSize(bool width, bool height);
    // Whether the children share the room that is left over.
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
    void PlaceBeside(Axis axis); // in the other direction: each child by itself
    void PlaceAlong();           // along the line: one child after the other
    const Axis along;
};
