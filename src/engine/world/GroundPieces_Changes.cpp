// Forgets pieces of the ground: those that are far away by now, and those that no longer show the right thing.
#include "engine/world/GroundPieces.h"

void GroundPieces::HaveChanged() {
    for (auto& last : lastUsed) last = {};
    ++version;
}
// While the player stands still, no more pieces are removed.
void GroundPieces::ForgetFarOnes() {
    const bool hasMoved = placedIn == frame - 1;
    if (hasMoved && pieces.size() > MostPieces)
        std::erase_if(pieces, [&](const auto& entry) { return entry.second.UsedIn < placedIn - AheadEvery; });
}
void GroundPieces::ForgetAll() {
    pieces.clear();
    next.clear();
    ordered.clear();
    elsewhere.Missing.clear();
    HaveChanged();
}
// Removes the pieces that no longer show the right thing. While a window covers the whole field, there is no ground to
// see. All pieces are kept then, since the same ground is usually seen again afterwards.
void GroundPieces::ForgetWrongOnes(const Color& behind) {
    if (!ground.HasGround()) return;
    if (background != behind) {
        background = behind;
        ForgetAll();
    }
    if (ground.Layers().empty() != painted.empty()) ForgetAll(); // without any map there is ground everywhere
    ForgetChanges();
    painted = ground.Layers();
}

namespace {
struct Span {
    int First, Last;
    bool Meets(const Span& other) const { return First <= other.Last && other.First <= Last; }
};

// Whether a piece of the plane shows any of these cells. The plane shows the map turned by 45 degrees: x - y grows to
// the right, and x + y away from the viewer. So a piece shows a diamond of cells, and also the edges of the cells
// beside it. It has cells in common with the area if their ranges overlap in all four directions: x - y, x + y, x and
// y.
bool Shows(int column, int row, const GroundView::Area& cells, int halfWidth, int halfHeight) {
    constexpr int Size = GroundPieces::PieceSize, beside = 3;
    const auto cellsOf = [](int pixel, int halfTile) {
        return static_cast<int>(std::floor(static_cast<float>(pixel) / static_cast<float>(halfTile)));
    };
    const int left = column * Size, top = row * Size;
    const Span right{cellsOf(left, halfWidth) - beside, cellsOf(left + Size, halfWidth) + beside},
        away{cellsOf(-(top + Size), halfHeight) - beside, cellsOf(-top, halfHeight) + beside};
    const Span x{(away.First + right.First) / 2 - 1, (away.Last + right.Last) / 2 + 1},
        y{(away.First - right.Last) / 2 - 1, (away.Last - right.First) / 2 + 1};
    return right.Meets({cells.Left - cells.Top, cells.Right - cells.Bottom}) &&
           away.Meets({cells.Left + cells.Bottom, cells.Right + cells.Top}) && x.Meets({cells.Left, cells.Right}) &&
           y.Meets({cells.Bottom, cells.Top});
}
} // namespace
// While the player walks, parts of a large map are loaded and removed. Only the pieces that show these parts are
// painted again.
void GroundPieces::ForgetChanges() {
    const std::vector<GroundView::Layer>& now = ground.Layers();
    std::vector<GroundView::Area> changed;
    for (const auto& [these, others] :
         {std::pair(&std::as_const(painted), &now), std::pair(&now, &std::as_const(painted))})
        for (const GroundView::Layer& layer : *these)
            if (std::ranges::find(*others, layer) == others->end()) changed.push_back(layer.Cells);
    if (changed.empty() || pieces.empty()) return;
    next.clear();
    // Visible pieces are still shown until they are painted again.
    bool hasForgotten = false;
    for (auto at = pieces.begin(); at != pieces.end();) {
        Piece& piece = at->second;
        const bool isChanged = std::ranges::any_of(changed, [&](const GroundView::Area& cells) {
            return Shows(at->first.Column, at->first.Row, cells, tileSize.Width / 2, tileSize.Height / 2);
        });
        if (isChanged) piece.IsOutdated = patience && !piece.IsBlank() && piece.SeenIn >= placedIn;
        const bool isForgotten = isChanged && !piece.IsOutdated;
        hasForgotten = hasForgotten || isForgotten;
        at = isForgotten ? pieces.erase(at) : std::next(at);
    }
    if (hasForgotten) HaveChanged();
}
