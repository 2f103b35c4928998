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

    LayoutWish Wish(int axis) const override;
    void Place(int axis) override;

protected:
    LineLayout(int along, Steps steps) : LayoutGroup(steps), along(along) {}
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Settings {
        float Spacing = 0;
        std::array<bool, 2> Controls{}, Expands{};
    } settings;
    LayoutWish WishOf(const RectTransform& child, int axis) const;
    const int along; // 0 a row, 1 a column
};
