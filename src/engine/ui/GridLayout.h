// Places the children in cells of the same size, row by row.
#pragma once

#include "engine/ui/LayoutGroup.h"

class GridLayout : public LayoutGroup {
public:
    void SetCellSize(Vector2 size);
    void SetSpacing(Vector2 spacing);
    // With 0, each row has as many cells as fit into the width.
    void SetColumns(int columns);

    LayoutWish Wish(Axis axis) const override;
    void Place(Axis axis) override;

    explicit GridLayout(Steps steps = Steps::None) : LayoutGroup(steps) {}

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    struct Shape {
        int Columns, Rows;
    };
    Shape ShapeFor(int count) const;

    struct Settings {
        Vector2 Cell{100, 100}, Spacing;
        int Columns = 0;
    } settings;
};
