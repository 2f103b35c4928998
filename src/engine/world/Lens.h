// How the picture of the field is distorted: by camera effects, by a lens that bends it, or by waves that run over it.
#pragma once

#include "engine/world/ScreenEffects.h"

struct Lens {
    // A lens that makes the middle of the picture larger or smaller. Places are in pixels from the middle of the
    // picture.
    struct Bend {
        float Bulge = 0;            // enlarges the middle; if it is negative, the corners
        Vector2 Part{1, 1};         // how much the bend counts horizontally and vertically, 0 to 1
        Vector2 Middle{0.5f, 0.5f}; // the middle of the bend, in parts of the picture from its lower left corner
        float Size = 1;             // enlarges the whole picture
        bool operator==(const Bend&) const = default;

        static Bend Of(const VolumeProfile& profile);
        bool IsNone() const { return Bulge == 0 && Size == 1; }

        // The place in the undistorted picture that is seen at `place`. The corners stay where they are, so that
        // nothing from outside the picture is needed.
        Vector2 From(Vector2 place, Vector2 half) const {
            const Vector2 middle{(Middle.X * 2 - 1) * half.X, (1 - Middle.Y * 2) * half.Y};
            const Vector2 way = place - middle;
            const float strength = Bulge * 0.6f, whole = 1 / (half.X * half.X + half.Y * half.Y),
                        size = 1 / ((1 + std::max(strength, 0.f)) * Size);
            const float far = (way.X * way.X * Part.X + way.Y * way.Y * Part.Y) * whole; // 1 in the corners
            return middle + way * ((1 + strength * far) * size);
        }
        // The reverse: where a place of the undistorted picture is seen.
        Vector2 To(Vector2 from, Vector2 half) const {
            constexpr int steps = 6;
            Vector2 place = from;
            for (int i = 0; i < steps; ++i) place = place + (from - From(place, half)) * Size;
            return place;
        }
    };

    // Blur: how strong the blur is in the corners. Rim: how far it reaches inwards; at 1 it reaches the middle, which
    // stays clear
    float Blur = 0, Rim = 0;
    float Fringe = 0; // how far red and blue are apart in the corners
    Bend Bent;
    bool IsShaking = false; // the last picture shows through
    std::vector<ScreenEffects::Wave> Waves{};
    bool operator==(const Lens&) const = default;

    static Lens Of(const VolumeProfile& profile);
    bool Blurs() const { return Blur > 0 && Rim > 0; }
    // Without the waves, every pixel would be at its own place.
    bool IsStraight() const { return !Blurs() && Fringe <= 0 && Bent.IsNone(); }
    bool IsClear() const { return IsStraight() && !IsShaking && Waves.empty(); }

    // Fills the painter's picture with the distorted picture of the field.
    void Draw(Painter& painter, const Painter& field) const;
    // Gets the memory in which shakes keep their last picture. Call it when there is time; otherwise the first shake
    // does so. The memory is kept, since there are many shakes in a fight. False if it is there already.
    static bool PrepareShake(const Painter& field);
};
