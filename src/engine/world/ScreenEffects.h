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
    // What takes its colours from around each pixel: the blur behind dialogs, and what camera actions and shakes do to
    // the picture. The field is drawn into a picture of its own for them, `field`, which then fills the painter's.
    static bool ReadsAround(VolumeProfile& profile);
    static void DrawAround(Painter& painter, const Painter& field, VolumeProfile& profile);
    // The grey of death and the red rim of danger.
    static void Apply(Painter& painter, VolumeProfile& profile);
};
