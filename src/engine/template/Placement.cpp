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
// The named corner, side or middle as a point of a rectangle, y upward.
Vector2 AnchorNamed(const std::string& name) {
    Vector2 point{0.5f, 0.5f};
    if (name.find("left") != name.npos) point.X = 0;
    if (name.find("right") != name.npos) point.X = 1;
    if (name.find("top") != name.npos) point.Y = 1;
    if (name.find("bottom") != name.npos) point.Y = 0;
    return point;
}

// Named like an anchor, or in parts of the size from the lower left corner.
Vector2 PivotOf(const LayoutEntry& entry) {
    if (entry.Get("pivot").find(',') == std::string::npos) return AnchorNamed(entry.Get("pivot"));
    const std::vector<float> parts = entry.Numbers("pivot", 2);
    return {parts[0], parts[1]};
}

template <typename T>
T& Give(SceneObject& object) {
    if (Ref<T> present = object.GetComponent<T>()) return *present;
    return static_cast<T&>(object.AddUnfilled(*ClassInfo::Find(typeid(T))));
}
} // namespace

TextAnchor AlignmentNamed(const std::string& name) {
    const Vector2 point = AnchorNamed(name.empty() ? "topleft" : name);
    const int column = point.X == 0 ? 0 : point.X == 1 ? 2 : 1, row = point.Y == 1 ? 0 : point.Y == 0 ? 2 : 1;
    return static_cast<TextAnchor>(row * 3 + column);
}

void PlaceByEntry(SceneObject& object, const LayoutEntry& entry) {
    RectTransform& rectangle = *object.GetComponent<RectTransform>();
    bool arranged = object.Parent() && object.Parent()->GetComponent<LayoutGroup>() && !entry.Has("at");
    std::vector<float> size = entry.Numbers("size", 2);
    float width = entry.Number("width", size[0]), height = entry.Number("height", size[1]);
    if (width > 0 || height > 0 || entry.Has("flex") || (!arranged && entry.Has("at"))) {
        auto& element = Give<LayoutElement>(object);
        Vector2 wanted{width > 0 ? width : -1, height > 0 ? height : -1};
        element.SetPreferred(wanted);
        element.SetLeast(wanted);
        // A length that is said is no longer up to the content, and a share counts along the parent's line only.
        Vector2 flexible{width > 0 ? 0.f : -1, height > 0 ? 0.f : -1};
        if (entry.Has("flex")) {
            bool inRow = object.Parent() && object.Parent()->GetComponent<HorizontalLayout>();
            (inRow ? flexible.X : flexible.Y) = entry.Number("flex", 1);
            (inRow ? wanted.X : wanted.Y) = std::max(inRow ? wanted.X : wanted.Y, 0.f);
            element.SetPreferred(wanted);
            element.SetLeast(wanted);
        }
        element.SetFlexible(flexible);
        if (entry.Has("at")) element.SetIgnoresLayout(true);
    }
    if (entry.Has("scale")) {
        float scale = entry.Number("scale", 1);
        object.SetLocalScale({scale, scale, 1});
    }
    if (arranged) {
        rectangle.SetSize({std::max(width, 0.f), std::max(height, 0.f)});
        return;
    }
    if (entry.Has("at") || entry.Has("anchor") || (width > 0 && height > 0)) {
        std::string corner = entry.Get("anchor", entry.Has("at") ? "topleft" : "center");
        Vector2 point = AnchorNamed(corner);
        std::vector<float> at = entry.Numbers("at", 2);
        rectangle.SetAnchor(point);
        rectangle.SetPivot(entry.Has("pivot") ? PivotOf(entry) : point);
        rectangle.SetSize({width > 0 ? width : 100, height > 0 ? height : 100});
        rectangle.SetAnchoredPosition({point.X == 1 ? -at[0] : at[0], point.Y == 0 ? at[1] : -at[1]});
        return;
    }
    std::vector<float> free = entry.Numbers("fill", 4);
    if (width > 0 || height > 0) { // one length is said: the other fills
        rectangle.SetAnchors({width > 0 ? 0.5f : 0, height > 0 ? 1.f : 0}, {width > 0 ? 0.5f : 1, 1});
        rectangle.SetPivot({0.5f, height > 0 ? 1 : 0.5f});
        rectangle.SetOffsetMin({width > 0 ? -width / 2 : free[0], height > 0 ? -height : free[3]});
        rectangle.SetOffsetMax({width > 0 ? width / 2 : -free[2], -free[1]});
        return;
    }
    rectangle.Stretch(free[0], free[3], free[2], free[1]);
}

void ArrangeChildren(SceneObject& object, const LayoutEntry& entry) {
    std::string kind = entry.Get("layout", entry.Name);
    LayoutGroup* group = nullptr;
    if (kind == "row" || kind == "column") {
        bool row = kind == "row";
        LineLayout& line =
            row ? static_cast<LineLayout&>(Give<HorizontalLayout>(object)) : Give<VerticalLayout>(object);
        line.SetSpacing(entry.Number("gap", 8));
        line.SetControlsSize(true, true);
        line.SetExpands(!row, row);
        group = &line;
    } else if (kind == "grid") {
        auto& grid = Give<GridLayout>(object);
        std::vector<float> cell = entry.Has("cell") ? entry.Numbers("cell", 2) : std::vector<float>{120, 120};
        std::vector<float> gap = entry.Has("gap") ? entry.Numbers("gap", 2) : std::vector<float>{8, 8};
        grid.SetCellSize({cell[0], cell[1]});
        grid.SetSpacing({gap[0], gap[1]});
        grid.SetColumns(static_cast<int>(entry.Number("columns")));
        group = &grid;
    }
    if (!group) return;
    std::vector<float> free = entry.Numbers("pad", 4);
    group->SetPadding({free[0], free[2], free[1], free[3]});
    group->SetAlignment(AlignmentNamed(entry.Get("align")));
}

void SuggestSize(SceneObject& object, const LayoutEntry& entry, float width, float height) {
    if (entry.Has("size") || entry.Has("at")) return;
    bool hasWidth = entry.Has("width"), hasHeight = entry.Has("height"), flexes = entry.Has("flex");
    auto& element = Give<LayoutElement>(object);
    Vector2 wanted = element.Preferred();
    bool inRow = object.Parent() && object.Parent()->GetComponent<HorizontalLayout>();
    if (!hasWidth && !(flexes && inRow)) wanted.X = width;
    if (!hasHeight && !(flexes && !inRow)) wanted.Y = height;
    element.SetPreferred(wanted);
}
