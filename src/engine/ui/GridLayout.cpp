/*
 * Puts children into cells of one size, from left to right and then row by row. Wish and Place
 * both take the grid from ShapeFor, so the size asked for fits the cells that are filled. If the
 * number of columns is 0, it follows from the room across, so the height that Wish gives depends
 * on the present width.
 */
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
        constexpr float Rounding = 0.001f;
        float pitch = settings.Cell.X + settings.Spacing.X;
        float room = Room(Axis::Across) + settings.Spacing.X; // the last cell needs no spacing after it
        // With cells of 100, a spacing of 10 and room for 320, (320 + 10) / 110 gives 3 columns.
        // Rounding saves the last column if the width is a hair too small.
        columns = pitch > 0 ? std::max(1, TruncateToInt<int>((room + Rounding) / pitch)) : 1;
    }
    // Rows are rounded up: 7 children in 3 columns need (7 + 2) / 3 = 3. Without children both
    // numbers are 0, which makes Place return early.
    return {std::min(columns, count), (count + columns - 1) / columns};
}

LayoutWish GridLayout::Wish(Axis axis) const {
    const Shape shape = ShapeFor(static_cast<int>(PlacedChildren().size()));
    const int cells = axis == Axis::Across ? shape.Columns : shape.Rows;
    const float spacing = Along(settings.Spacing, axis), pitch = Along(settings.Cell, axis) + spacing;
    // The last cell has no spacing after it: 3 cells of 100 with a spacing of 10 need 3 * 110 - 10
    // = 320.
    const float needed = PaddingAround(axis) + (cells > 0 ? static_cast<float>(cells) * pitch - spacing : 0);
    return {needed, needed, 0};
}

void GridLayout::Place(Axis axis) {
    std::vector<RectTransform*> children = PlacedChildren();
    const Shape shape = ShapeFor(static_cast<int>(children.size()));
    if (shape.Columns == 0 || shape.Rows == 0) return;
    const float cell = Along(settings.Cell, axis), pitch = cell + Along(settings.Spacing, axis);
    const float start = StartOf(axis, Wish(axis).Preferred - PaddingAround(axis));
    for (size_t i = 0; i < children.size(); ++i) {
        const int index = static_cast<int>(i);
        const int place = axis == Axis::Across ? index % shape.Columns : index / shape.Columns;
        PutAt(*children[i], axis, start + static_cast<float>(place) * pitch, cell);
    }
}
