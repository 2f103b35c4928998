// What changes the whole picture of the field once it is drawn: the light of the place, and the effects of a profile.
#pragma once

#include "engine/Math.h"

class Painter;
class VolumeProfile;

class ScreenEffects {
public:
    // Something that shines, in pixels.
    struct Glow {
        Vector2 At;
        float Radius;
        Color Tint;
    };
    // Tints the picture with the light of the sky; what shines brings the true colours back around itself.
    static void Shade(Painter& painter, const Color& sky, const std::vector<Glow>& glows);
    // Mixes the picture with a colour, as much (0 to 1) as is told for every row that `RowsOfHaze` divides.
    static constexpr int RowsOfHaze = 16;
    static void Haze(Painter& painter, const Color& tint, const std::vector<float>& thickness);
    // A ring that bends the picture, in pixels.
    struct Wave {
        Vector2 At;
        float Reach, Width; // how far its crest is from the middle, and how far from the crest it is felt
        float Push;         // how far the crest pushes outwards
        float Flatness = 1; // its height by its width: a ring on the ground is seen aslant
        bool operator==(const Wave&) const = default;
    };
    // What takes its colours from around each pixel: the blur behind dialogs, what camera actions and shakes do to the
    // picture, and waves. The field is drawn into a picture of its own for them, `field`, which then fills the
    // painter's.
    static bool ReadsAround(VolumeProfile& profile);
    static void DrawAround(Painter& painter, const Painter& field, VolumeProfile& profile,
                           std::vector<Wave> waves = {});
    // The same without the blur behind dialogs.
    static bool HasLens(VolumeProfile& profile);
    static void DrawThroughLens(Painter& painter, const Painter& picture, VolumeProfile& profile,
                                std::vector<Wave> waves = {});
    // Names and the like are drawn over the field and move with it while a lens bends its picture: where they belong
    // for a place in it, in pixels from its top left. Each picture of the field tells first how it is bent; null is
    // not.
    static void BendField(VolumeProfile* profile, Vector2 size);
    static Vector2 SeenAt(Vector2 place);
    // The grey of death and the red rim of danger.
    static void Apply(Painter& painter, VolumeProfile& profile);
};

// The picture of its own that such effects need, as large as the one that it is for. It stays: to get so much memory
// can hold up a frame, and in a fight such effects come with every other blow.
class PictureBehind {
public:
    PictureBehind();
    ~PictureBehind();
    // Gets its memory ahead, where the first effect would have to; false when it is there.
    bool Prepare(const Painter& painter);
    // That picture while it is needed, else the painter itself.
    Painter& For(Painter& painter, bool isNeeded);

private:
    std::unique_ptr<Painter> behind;
    bool isUsed = false;
};
