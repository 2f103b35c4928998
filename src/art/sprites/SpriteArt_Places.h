// What the files with pictures of places have in common: the area to draw on, and things that stand in many of them,
// such as trees, houses and fires.
#pragma once

#include "art/sprites/SpriteArt_Parts.h"

namespace PlaceShapes {

// The area of a picture. A unit is a hundredth of its height. Tall pictures are 112 units wide and show more sky and
// ground, so important things are between 0 and 100, and not farther than 56 from the middle.
struct Stage {
    ArtPen& Pen;
    float Top, Low, Right; // the upper, lower and right edge; the left edge is at -Right

    // A random number that is always the same for the same thing, such as the fifth star of a picture. Who needs
    // several for each thing counts them with `which`: 0, 1, 2 and so on.
    static float Lot(int thing, int which, float from, float to) {
        const float value =
            std::sin(static_cast<float>(thing) * 127.1f + static_cast<float>(which) * 311.7f + 11.7f) * 43758.55f;
        return from + (value - std::floor(value)) * (to - from);
    }
};
using PlaceDraw = void (*)(const Stage&);

// Which names of sprites show a place. Of all rows that fit, the one with the most words is used (RowFor). The lists
// stand at the ends of the files for dungeons, maps, castles, landscapes, help texts and films.
struct Place {
    std::string_view Words;
    PlaceDraw Draw;
};
extern const std::vector<Place> dungeonPlaces, mapPlaces, castlePlaces, landscapePlaces, guidePlaces;
extern const std::vector<Place> filmPlaces; // layers of the films, which are transparent where nothing is drawn

template <typename Draw>
void At(const Stage& s, float x, float y, float size, Draw draw) {
    ::At(s.Pen, x, y, 0, size, draw);
}

// --- What stands in many places (SpriteArt_PlaceParts.cpp)

void Sky(const Stage& s, uint32_t top, uint32_t low);
void Disc(const Stage& s, float x, float y, float radius, uint32_t color);
void FullMoon(const Stage& s, float x, float y, float radius);
void Stars(const Stage& s);
// The outline of mountains: a sum of waves, each narrower and lower than the last one.
struct Skyline {
    float Turns;    // of the first wave in each unit
    float Narrower; // by how much of the first wave's turns each next wave has more
    float Lower;    // the height of each next wave, as a part of the last one's
    int Waves;
    float HeightAt(float x, int seed, float sharp) const; // from 0 to about 2; `sharp` makes all waves narrower
};
void Ridge(const Stage& s, float y, float height, uint32_t color, int seed, float sharp = 1);
void Mist(const Stage& s, float y, float height, uint32_t color, float dense = 0.5f);
void CloudBank(const Stage& s, float from, float to, int count, uint32_t shade, int seed = 0); // between two heights
void Ground(const Stage& s, float y, uint32_t color);
void Water(const Stage& s, float y, uint32_t color, uint32_t shine);

// For the trees of the field see art/field/LandArt.h.
void Pine(const Stage& s, float x, float y, float size, uint32_t color = 0x1B3428);
// What stands out from the crown of a tree: flowers, or red and golden leaves, or nothing in summer and under snow.
enum class Crown { Flowers, Autumn, Plain };
void Blossoms(const Stage& s, float x, float y, float size, uint32_t color = 0xF5A9BE, Crown crown = Crown::Flowers);
void BareTree(const Stage& s, float x, float y, float size, uint32_t color);
void Rock(const Stage& s, float x, float y, float size, uint32_t color = 0x6E6A66);

void TiledRoof(const Stage& s, float x, float y, float wide, float high, uint32_t color);
void Hall(const Stage& s, float x, float y, float size, bool isLit = false);
void Cottage(const Stage& s, float x, float y, float size);
void Gatehouse(const Stage& s, float x, float y, float size, uint32_t flag);
void Fire(const Stage& s, float x, float y, float size, uint32_t color = 0xFF8A2A);
void Campfire(const Stage& s, float x, float y, float size); // on crossed logs
void Torch(const Stage& s, float x, float y);
void Lamp(const Stage& s, float x, float y, float size, uint32_t color = 0xFF9A4A);
void Cavern(const Stage& s, uint32_t rock, uint32_t depth, float open = 1); // rock with an opening in the middle

// Another sprite as a part of the picture.
void Drawn(const Stage& s, const char* name, float x, float y, float size);
// Somebody from the field, `high` units high.
void Standing(const Stage& s, const char* name, float x, float y, float high, float degrees = 20);
// A sign as a dark shape in front of the light.
void Shade(const Stage& s, const char* sign, float x, float y, float size, uint32_t color, uint32_t holes);

} // namespace PlaceShapes
