// Finds the picture of a place by the words in the name of its sprite.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

static PlaceDraw FindIn(const std::vector<Place>& places, const SpriteName& name) {
    const auto found = std::ranges::find_if(places, [&](const Place& place) { return name.HasAll(place.Words); });
    return found == places.end() ? nullptr : found->Draw;
}
static PlaceDraw PlaceOf(const SpriteName& name) {
    if (name.Has("film")) return FindIn(filmPlaces, name);
    for (const std::vector<Place>* places : {&dungeonPlaces, &mapPlaces, &castlePlaces, &landscapePlaces, &guidePlaces})
        if (const PlaceDraw draw = FindIn(*places, name)) return draw;
    return nullptr;
}

} // namespace PlaceShapes

bool IsPlace(const SpriteName& name) {
    return PlaceShapes::PlaceOf(name) != nullptr;
}

void DrawPlaceSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    pen.Save();
    pen.Box(0, 0, size.X, size.Y).Clip();
    const float unit = std::min(size.Y / 100, size.X / 112), high = size.Y / unit, above = (high - 100) * 0.45f;
    pen.Translate(size.X / 2, above * unit);
    pen.Scale(unit, unit);
    PlaceShapes::PlaceOf(name)({pen, -above, high - above + 1, size.X / unit / 2});
    pen.Restore();
}
