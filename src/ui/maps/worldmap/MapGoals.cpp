/*
 * Finds the line of the text under a press from its height in the text area, and leads the player
 * to the tile with the same index.
 */
#include "ui/maps/worldmap/MapGoals.h"

#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/maps/MapGround.h"

COMPONENT(MapGoals, Component, FIELDS(), ACTIONS())

void MapGoals::OnPointerClick(PointerData& pointer) {
    const Ref<Text> names = Object().GetComponentInChildren<Text>();
    const std::optional<Vector2> point = names ? names->Rectangle().ToLocalPoint(pointer.Position) : std::nullopt;
    if (!point) return;
    // The layout doesn't wrap the names, so all lines are equally high.
    const Rect area = names->Rectangle().Area();
    const float fromTop = (area.Y + area.Height - point->Y) / area.Height;
    const int line = TruncateToInt<int>(fromTop * static_cast<float>(Tiles.Count()));
    // A press on the lowest edge would give Count() itself. The list can't be empty here, as
    // WantsClicks refuses presses then.
    MapGround::LeadTo(Tiles[std::clamp(line, 0, Tiles.Count() - 1)]);
}
