#include "engine/template/Placement.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/draw/TextLayout.h"
#include "engine/template/LayoutText.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/VerticalLayout.h"

namespace {
// Turns the name of a corner, a side or the middle into a point of a rectangle: 0, 0 is the lower left corner, 1, 1 the
// upper right one.
Vector2 AnchorNamed(const std::string& name) {
    Vector2 point{0.5f, 0.5f};
    if (name.find("left") != name.npos) point.X = 0;
    if (name.find("right") != name.npos) point.X = 1;
    if (name.find("top") != name.npos) point.Y = 1;
    if (name.find("bottom") != name.npos) point.Y = 0;
    return point;
}

// Reads pivot=, which is the name of a corner or side, or two parts of the size, measured from the lower left corner.
Vector2 PivotOf(const LayoutEntry& entry) {
    if (entry.Get("pivot").find(',') == std::string::npos) return AnchorNamed(entry.Get("pivot"));
    const std::vector<float> parts = entry.Numbers("pivot", 2);
    return {parts[0], parts[1]};
}

// "12" counts for all sides; else it is "left,top,right,bottom".
Margins MarginsOf(const LayoutEntry& entry, std::string_view attribute) {
    const std::vector<float> told = entry.Numbers(attribute, 4);
    return {.Left = told[0], .Top = told[1], .Right = told[2], .Bottom = told[3]};
}

bool StandsInRow(const SceneObject& object) {
    return object.Parent() && object.Parent()->GetComponent<HorizontalLayout>();
}

template <typename T>
T& Give(SceneObject& object) {
    if (Ref<T> present = object.GetComponent<T>()) return *present;
    return static_cast<T&>(object.AddUnfilled(*ClassInfo::Find(typeid(T))));
}

// What a layout component must know about an object's width or height.
struct Length {
    static constexpr float ByContent = -1;
    float Wanted = ByContent, Share = ByContent; // Share: part of the room that is left over

    explicit Length(float said) { // 0 if the entry gives no length
        if (said <= 0) return;
        Wanted = said;
        Share = 0;
    }
    void Flex(float share) {
        Wanted = std::max(Wanted, 0.f);
        Share = share;
    }
};
void TellLayout(SceneObject& object, const LayoutEntry& entry, Vector2 size) {
    Length width(size.X), height(size.Y);
    if (entry.Has("flex")) { // the room that is left in the row or column of its parent
        Length& along = StandsInRow(object) ? width : height;
        along.Flex(entry.Number("flex", 1));
    }
    auto& element = Give<LayoutElement>(object);
    element.SetPreferred({width.Wanted, height.Wanted});
    element.SetLeast({width.Wanted, height.Wanted});
    element.SetFlexible({width.Share, height.Share});
    if (entry.Has("at")) element.SetIgnoresLayout(true);
}

// Places the object at a distance from a corner, a side or the middle of its parent.
void PlaceAtAnchor(RectTransform& rectangle, const LayoutEntry& entry, Vector2 size) {
    constexpr float Usual = 100;
    const Vector2 point = AnchorNamed(entry.Get("anchor", entry.Has("at") ? "topleft" : "center"));
    const std::vector<float> at = entry.Numbers("at", 2);
    rectangle.SetAnchor(point);
    rectangle.SetPivot(entry.Has("pivot") ? PivotOf(entry) : point);
    rectangle.SetMeasuredSize({size.X > 0 ? size.X : Usual, size.Y > 0 ? size.Y : Usual});
    // Distances count towards the inside of the parent.
    rectangle.SetAnchoredPosition({point.X == 1 ? -at[0] : at[0], point.Y == 0 ? at[1] : -at[1]});
}

// Fills the parent. If a width is given, it is a strip down the middle; with a height, a strip along the top.
void FillParent(RectTransform& rectangle, const Margins& free, Vector2 size) {
    if (size.X > 0) {
        rectangle.SetAnchors({0.5f, 0}, {0.5f, 1});
        rectangle.SetPivot({0.5f, 0.5f});
        rectangle.SetOffsetMin({-size.X / 2, free.Bottom});
        rectangle.SetOffsetMax({size.X / 2, -free.Top});
    } else if (size.Y > 0) {
        rectangle.SetAnchors({0, 1}, {1, 1});
        rectangle.SetPivot({0.5f, 1});
        rectangle.SetOffsetMin({free.Left, -size.Y});
        rectangle.SetOffsetMax({-free.Right, -free.Top});
    } else {
        rectangle.Stretch(free);
    }
}
} // namespace

Vector2 SizeInEntry(const LayoutEntry& entry) {
    const std::vector<float> size = entry.Numbers("size", 2);
    return {entry.Number("width", size[0]), entry.Number("height", size[1])};
}

void PlaceByEntry(SceneObject& object, const LayoutEntry& entry) {
    RectTransform& rectangle = *object.GetComponent<RectTransform>();
    const bool isArranged = object.Parent() && object.Parent()->GetComponent<LayoutGroup>() && !entry.Has("at");
    const Vector2 size = SizeInEntry(entry);
    if (size.X > 0 || size.Y > 0 || entry.Has("flex") || entry.Has("at")) TellLayout(object, entry, size);
    if (entry.Has("scale")) {
        const float scale = entry.Number("scale", 1);
        object.SetLocalScale({scale, scale, 1});
    }
    if (isArranged)
        rectangle.SetMeasuredSize({std::max(size.X, 0.f), std::max(size.Y, 0.f)});
    else if (entry.Has("at") || entry.Has("anchor") || (size.X > 0 && size.Y > 0))
        PlaceAtAnchor(rectangle, entry, size);
    else
        FillParent(rectangle, MarginsOf(entry, "fill"), size);
}

void ArrangeChildren(SceneObject& object, const LayoutEntry& entry) {
    const std::string kind = entry.Get("layout", entry.Name);
    LayoutGroup* group = nullptr;
    if (kind == "row" || kind == "column") {
        const bool isRow = kind == "row";
        LineLayout& line =
            isRow ? static_cast<LineLayout&>(Give<HorizontalLayout>(object)) : Give<VerticalLayout>(object);
        line.SetSpacing(entry.Number("gap", 8));
        line.SetControlsSize(true, true);
        line.SetExpands(!isRow, isRow); // each child takes up the whole breadth of the line
        group = &line;
    } else if (kind == "grid") {
        auto& grid = Give<GridLayout>(object);
        const std::vector<float> cell = entry.Has("cell") ? entry.Numbers("cell", 2) : std::vector<float>{120, 120};
        const std::vector<float> gap = entry.Has("gap") ? entry.Numbers("gap", 2) : std::vector<float>{8, 8};
        grid.SetCellSize({cell[0], cell[1]});
        grid.SetSpacing({gap[0], gap[1]});
        grid.SetColumns(static_cast<int>(entry.Number("columns")));
        group = &grid;
    }
    if (!group) return;
    group->SetPadding(MarginsOf(entry, "pad"));
    group->SetAlignment(AlignmentNamed(entry.Get("align")));
}

void SuggestSize(SceneObject& object, const LayoutEntry& entry, float width, float height) {
    if (entry.Has("size") || entry.Has("at")) return;
    const bool flexes = entry.Has("flex"), isInRow = StandsInRow(object);
    const bool hasWidth = entry.Has("width") || (flexes && isInRow);
    const bool hasHeight = entry.Has("height") || (flexes && !isInRow);
    auto& element = Give<LayoutElement>(object);
    Vector2 wanted = element.Preferred();
    if (!hasWidth) wanted.X = width;
    if (!hasHeight) wanted.Y = height;
    element.SetPreferred(wanted);
}

TextAnchor AlignmentNamed(const std::string& name) {
    const Vector2 point = AnchorNamed(name.empty() ? "topleft" : name);
    return AnchorAt({point.X, 1 - point.Y});
}
