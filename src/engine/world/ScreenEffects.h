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
    // Behind dialogs the field is blurred: it is drawn into a picture of its own, `field`, and what is left of that
    // fills the painter's.
    static bool IsBlurring(VolumeProfile& profile);
    static void DrawBlurred(Painter& painter, const Painter& field);
    // The grey of death and the red rim of danger.
    static void Apply(Painter& painter, VolumeProfile& profile);
};
