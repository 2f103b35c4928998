#include "engine/ui/GridLayout.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"

COMPONENT(GridLayout, LayoutGroup, FIELDS(), ACTIONS(SetCellSize, SetSpacing, SetColumns))

void GridLayout::SetCellSize(Vector2 size) {
    settings.Cell = size;
    Changed();
}
void GridLayout::SetSpacing(Vector2 spacing) {
    settings.Spacing = spacing;
    Changed();
}
void GridLayout::SetColumns(int columns) {
    settings.Columns = std::max(columns, 0);
    Changed();
}
void GridLayout::CopiedFrom(const Component& original, const CopyMap& copies) {
    LayoutGroup::CopiedFrom(original, copies);
    settings = static_cast<const GridLayout&>(original).settings;
}

GridLayout::Shape GridLayout::ShapeFor(int count) const {
    int columns = settings.Columns;
    if (columns == 0) {
        float room = Rectangle().Width() - Padding().Left - Padding().Right + settings.Spacing.X;
        float pitch = settings.Cell.X + settings.Spacing.X;
        columns = pitch > 0 ? std::max(1, TruncateToInt<int>((room + 0.001f) / pitch)) : 1;
    }
    return {std::min(columns, count), (count + columns - 1) / columns};
}

LayoutWish GridLayout::Wish(int axis) const {
    Shape shape = ShapeFor(static_cast<int>(PlacedChildren().size()));
    auto length = [](int cells, float cell, float spacing) {
        return cells > 0 ? static_cast<float>(cells) * (cell + spacing) - spacing : 0.f;
    };
    float needed = axis == 0
                       ? Padding().Left + Padding().Right + length(shape.Columns, settings.Cell.X, settings.Spacing.X)
                       : Padding().Top + Padding().Bottom + length(shape.Rows, settings.Cell.Y, settings.Spacing.Y);
    return {needed, needed, 0};
}

void GridLayout::Place(int axis) {
    std::vector<RectTransform*> children = PlacedChildren();
    Shape shape = ShapeFor(static_cast<int>(children.size()));
    if (shape.Columns == 0 || shape.Rows == 0) return;
    float cell = axis == 0 ? settings.Cell.X : settings.Cell.Y;
    float spacing = axis == 0 ? settings.Spacing.X : settings.Spacing.Y;
    float around = axis == 0 ? Padding().Left + Padding().Right : Padding().Top + Padding().Bottom;
    float start = StartOf(axis, Wish(axis).Preferred - around);
    for (size_t i = 0; i < children.size(); ++i) {
        int index = static_cast<int>(i);
        int place = axis == 0 ? index % shape.Columns : index / shape.Columns;
        PutAt(*children[i], axis, start + static_cast<float>(place) * (cell + spacing), cell);
    }
}
