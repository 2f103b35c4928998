// Effects on the finished picture of the field: the light of the place, and the effects of a VolumeProfile.
#pragma once

#include "engine/Math.h"

class Painter;
struct VolumeProfile;

class ScreenEffects {
public:
    // A light in the picture, in pixels.
    struct Glow {
        Vector2 At;
        float Radius;
        Color Tint;
    };
    // Tints the picture with the colour of the sky. Around each light, the true colours come back.
    static void Shade(Painter& painter, const Color& sky, const std::vector<Glow>& glows);
    // Mixes the picture with a colour. `thickness` says how much, from 0 to 1, at each row that is a multiple of
    // RowsOfHaze.
    static constexpr int RowsOfHaze = 16;
    static void Haze(Painter& painter, const Color& tint, const std::vector<float>& thickness);
    // A ring that bends the picture, in pixels.
    struct Wave {
        Vector2 At;
        float Reach, Width; // Reach: the ring's radius. Width: how far it acts to both sides
        float Push;         // how far it pushes the picture outwards
        float Flatness = 1; // height of the ring divided by its width, as a ring on the ground is seen at an angle
        bool operator==(const Wave&) const = default;
    };
    // Effects that blur or distort the picture: the blur behind dialogs, what camera actions and shakes do, and waves.
    // They read the pixels around each pixel, so the field is drawn into a picture of its own first, `field`.
    // DrawDistorted then fills the painter's picture from that.
    static bool Distorts(const VolumeProfile& profile); // whether the profile has such an effect now
    static void DrawDistorted(Painter& painter, const Painter& field, const VolumeProfile& profile,
                              std::vector<Wave> waves = {});
    // The same without the blur behind dialogs.
    static bool HasLens(const VolumeProfile& profile);
    static void DrawThroughLens(Painter& painter, const Painter& picture, const VolumeProfile& profile,
                                std::vector<Wave> waves = {});
    // Names and the like are drawn over the finished picture. If a lens bends the field, they must move with it: SeenAt
    // returns where a place of the field is seen then, in pixels from the upper left corner. BendField sets the bend,
    // once for each picture. Null means that it isn't bent.
    static void BendField(const VolumeProfile* profile, Vector2 size);
    static Vector2 SeenAt(Vector2 place);
    // The grey picture of a dead player, and the red edges when the player is in danger.
    static void ShowDeathAndDanger(Painter& painter, const VolumeProfile& profile);
};
