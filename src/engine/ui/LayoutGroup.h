// The base class of layouts, which place the children of an object by rules. They run at the end of each frame in which
// something has changed for them, or at once in RectTransform::RebuildNow. A layout that is switched off leaves
// everything where it is.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;
enum class TextAnchor;

// Layouts first set all widths and horizontal places, and then the heights, since the height of a text depends on its
// width.
enum class Axis { Across, Down };
inline float Along(Vector2 lengths, Axis axis) {
    return axis == Axis::Across ? lengths.X : lengths.Y;
}
inline Vector2 OnlyAlong(Axis axis, float length) { // the other length is 0
    return axis == Axis::Across ? Vector2{length, 0} : Vector2{0, length};
}

// The length that an object would like to have along one axis.
struct LayoutWish {
    float Least = 0, Preferred = 0, Flexible = 0; // Flexible: its share of the room that is left over
    static LayoutWish Of(const RectTransform& rectangle, Axis axis);
};

class LayoutGroup : public Component {
public:
    const Margins& Padding() const { return padding; }
    void SetPadding(const Margins& newPadding);
    TextAnchor Alignment() const { return alignment; }
    void SetAlignment(TextAnchor newAlignment);

    // The length that the children need together.
    virtual LayoutWish Wish(Axis axis) const = 0;
    virtual void Place(Axis axis) = 0;

protected:
    explicit LayoutGroup(Steps steps) : Component(steps) {}
    void Attached() override;
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    void Changed() const;
    RectTransform& Rectangle() const;
    std::vector<RectTransform*> PlacedChildren() const; // the visible children that don't ignore the layout
    // Places a child at a distance from the left or upper edge.
    static void PutAt(RectTransform& child, Axis axis, float from);
    static void PutAt(RectTransform& child, Axis axis, float from, float length);
    float PaddingBefore(Axis axis) const;         // at the left or at the top
    float PaddingAround(Axis axis) const;         // at both ends together
    float Room(Axis axis) const;                  // the length without the padding
    float StartOf(Axis axis, float needed) const; // where children of that length begin, depending on the alignment
    float AlignmentPart(Axis axis) const;         // 0: left or top; 1: right or bottom

private:
    Margins padding;
    TextAnchor alignment{};
};
