// Forgets pieces of the ground: those that are far away by now, and those that no longer show the right thing.
#include "engine/world/GroundPieces.h"

void GroundPieces::HaveChanged() {
    for (auto& last : recent) last = {};
    ++version;
}
// While the player stands still, no more pieces are removed.
void GroundPieces::ForgetFarOnes() {
    const bool hasMoved = lastFrameOfUse == frame - 1;
    if (hasMoved && pieces.size() > MostPieces)
        std::erase_if(pieces, [&](const auto& entry) { return entry.second.WantedIn < lastFrameOfUse - AheadEvery; });
}
void GroundPieces::ForgetAll() {
    pieces.clear();
    inNewSize.clear();
    ordered.clear();
    elsewhere = {};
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

// The cells of a piece form a diamond on the map. It has cells in common with an area if their ranges overlap in all
// four directions: x - y, x + y, x and y.
bool GroundPieces::Cells::Meet(const GroundView::Area& area) const {
    const Span x{(Away.First + Right.First) / 2 - 1, (Away.Last + Right.Last) / 2 + 1},
        y{(Away.First - Right.Last) / 2 - 1, (Away.Last - Right.First) / 2 + 1};
    return Right.Meets({area.Left - area.Top, area.Right - area.Bottom}) &&
           Away.Meets({area.Left + area.Bottom, area.Right + area.Top}) && x.Meets({area.Left, area.Right}) &&
           y.Meets({area.Bottom, area.Top});
}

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
    inNewSize.clear();
    // Visible pieces are still shown until they are painted again.
    bool hasForgotten = false;
    for (auto at = pieces.begin(); at != pieces.end();) {
        Piece& piece = at->second;
        const Cells cells = CellsOf(at->first, tileSize);
        const bool isChanged =
            std::ranges::any_of(changed, [&](const GroundView::Area& area) { return cells.Meet(area); });
        if (isChanged) piece.IsOutdated = patience && !piece.IsBlank() && IsInSight(piece);
        const bool isForgotten = isChanged && !piece.IsOutdated;
        hasForgotten = hasForgotten || isForgotten;
        at = isForgotten ? pieces.erase(at) : std::next(at);
    }
    if (hasForgotten) HaveChanged();
}
