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
    // Blur behind dialogs, the grey of death and the red rim of danger.
    static void Apply(Painter& painter, VolumeProfile& profile);
};
