// What a picture goes through while the camera acts, something bends it or a wave runs over it.
#pragma once

#include "engine/world/ScreenEffects.h"

struct Lens {
    // How it is bent. From and To count places from the middle of the picture, in pixels.
    struct Bend {
        float Bulge = 0;            // of the middle; below 0 of the corners
        Vector2 Part{1, 1};         // how much the way aside and the way up or down count
        Vector2 Middle{0.5f, 0.5f}; // of the bend, in parts of the picture from its lower left
        float Size = 1;             // of what is seen
        bool operator==(const Bend&) const = default;

        static Bend Of(const VolumeProfile& profile);
        bool IsNone() const { return Bulge == 0 && Size == 1; }

        // What is seen at a place. The corners stay where they are, so that nothing from beside the picture is wanted.
        Vector2 From(Vector2 place, Vector2 half) const {
            const Vector2 middle{(Middle.X * 2 - 1) * half.X, (1 - Middle.Y * 2) * half.Y};
            const Vector2 way = place - middle;
            const float strength = Bulge * 0.6f, whole = 1 / (half.X * half.X + half.Y * half.Y),
                        size = 1 / ((1 + std::max(strength, 0.f)) * Size);
            const float far = (way.X * way.X * Part.X + way.Y * way.Y * Part.Y) * whole; // 1 in the corners
            return middle + way * ((1 + strength * far) * size);
        }
        // Where something is seen.
        Vector2 To(Vector2 from, Vector2 half) const {
            constexpr int steps = 6;
            Vector2 place = from;
            for (int i = 0; i < steps; ++i) place = place + (from - From(place, half)) * Size;
            return place;
        }
    };

    float Blur = 0, Rim = 0; // at the corners, and how far it reaches inwards: 1 up to the middle, which stays clear
    float Fringe = 0;        // how far red and blue part there
    Bend Bent;
    bool IsShaking = false; // what was seen before shows through
    std::vector<ScreenEffects::Wave> Waves{};
    bool operator==(const Lens&) const = default;

    static Lens Of(const VolumeProfile& profile);
    bool Blurs() const { return Blur > 0 && Rim > 0; }
    // Beside the waves everything is seen where it is.
    bool IsStraight() const { return !Blurs() && Fringe <= 0 && Bent.IsNone(); }
    bool IsClear() const { return IsStraight() && !IsShaking && Waves.empty(); }

    // Fills the painter's picture with the field as it is seen through it.
    void Draw(Painter& painter, const Painter& field) const;
    // Shakes keep their last picture. Its memory is got when there is time, or by the first one, and stays: in a fight
    // they come with every other blow. False when there is some already.
    static bool PrepareShake(const Painter& field);
};
