// Finds the picture of a place by the words in the name of its sprite.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

static const Place* PlaceOf(const SpriteName& name) {
    // Joined at the first call rather than as a global, because the order in which globals of
    // different files are constructed is not fixed.
    static const auto all = [] {
        std::vector<Place> joined;
        for (const auto* places : {&dungeonPlaces, &mapPlaces, &castlePlaces, &landscapePlaces, &guidePlaces})
            joined.insert(joined.end(), places->begin(), places->end());
        return joined;
    }();
    return RowFor(name.Has("film") ? filmPlaces : all, name);
}

} // namespace PlaceShapes

bool IsPlace(const SpriteName& name) {
    return PlaceShapes::PlaceOf(name) != nullptr;
}

void DrawPlaceSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    pen.Save();
    pen.Box(0, 0, size.X, size.Y).Clip();
    // 112 by 112 pixels give a unit of 1, `high` 112 and `above` 5.4: of the extra height, 45%
    // goes over the area from 0 to 100 and the rest under it.
    const float unit = std::min(size.Y / 100, size.X / 112), high = size.Y / unit, above = (high - 100) * 0.45f;
    pen.Translate(size.X / 2, above * unit);
    pen.Scale(unit, unit);
    PlaceShapes::PlaceOf(name)->Draw({pen, -above, high - above + 1, size.X / unit / 2});
    pen.Restore();
}
