// The base of what places the children of an object by rules. Layouts run at the end of a frame in which something of
// them changed, or at once by RectTransform::RebuildNow. Switched off, they leave everything where it is.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;
enum class TextAnchor;

// Layouts first place everything across and then down, since how high a text gets depends on its width.
enum class Axis { Across, Down };
inline float Along(Vector2 lengths, Axis axis) {
    return axis == Axis::Across ? lengths.X : lengths.Y;
}

// What an object would like to measure along one axis.
struct LayoutWish {
    float Least = 0, Preferred = 0, Flexible = 0; // the last is its share of the room that is left
    static LayoutWish Of(const RectTransform& rectangle, Axis axis);
};

class LayoutGroup : public Component {
public:
    struct Edges {
        float Left = 0, Right = 0, Top = 0, Bottom = 0;
    };
    const Edges& Padding() const { return padding; }
    void SetPadding(const Edges& edges);
    void SetPadding(float all) { SetPadding({all, all, all, all}); }
    TextAnchor Alignment() const { return alignment; }
    void SetAlignment(TextAnchor newAlignment);

    // The size that the children need together.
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
    std::vector<RectTransform*> PlacedChildren() const; // shown, and not to be left out
    // Puts a child so far from the left or top edge.
    static void PutAt(RectTransform& child, Axis axis, float from);
    static void PutAt(RectTransform& child, Axis axis, float from, float length);
    float PaddingBefore(Axis axis) const;         // at the left or the top
    float PaddingAround(Axis axis) const;         // at both ends
    float Room(Axis axis) const;                  // that the padding leaves
    float StartOf(Axis axis, float needed) const; // by the alignment
    float AlignmentPart(Axis axis) const;         // 0 left or top, 1 right or bottom

private:
    Edges padding;
    TextAnchor alignment{};
};
