// What lies over the picture of the field: darkness with its lights, fog, and waves that bend it.
#include "engine/world/FieldView_Frame.h"

#include "engine/world/Fog.h"
#include "engine/world/Light.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Ripple.h"
#include "engine/world/Shown.h"

// Darkens the picture to the light of the sun, except around lights and things that shine.
void DrawLight(const FieldFrame& frame, const std::vector<SeenThing>& things) {
    Color sky;
    for (const Light* each : Shown<Light>::All())
        if (each->Shape == Light::Kind::Sun) sky = each->Tint;
    if (sky.R >= 1 && sky.G >= 1 && sky.B >= 1) return;
    constexpr float margin = 1000; // lights that are farther outside of the picture don't reach into it
    static std::vector<ScreenEffects::Glow> glows;
    glows.clear();
    for (const Light* each : Shown<Light>::All()) {
        if (each->Shape == Light::Kind::Sun) continue;
        if (const std::optional<FieldFrame::Place> place = frame.See(each->Object().Position(), margin))
            glows.push_back({place->At, each->Range * frame.PixelsAt(place->Distance),
                             each->Tint.WithAlpha(Clamp01(each->Intensity))});
    }
    for (const SeenThing& thing : things) {
        const float unit = frame.PixelsAt(thing.Distance);
        if (const auto* particles = thing.As<const ParticleSystem>()) {
            glows.push_back({thing.At, (2 + particles->StartSize) * unit, particles->StartColor.WithAlpha(0.7f)});
        } else if (const auto* look = thing.As<const TileLook>()) {
            constexpr float height = 0.8f, range = 7; // in units of the world, as those of lamps
            if (std::optional<Color> shine = look->Shine(thing.Variant))
                glows.push_back({thing.At - Vector2(0, unit * height), range * unit, *shine});
        }
    }
    ScreenEffects::Shade(frame.painter, sky, glows);
}

// Draws the fog. How thick it is at each height of the picture depends on the distance of the ground there.
void DrawFog(const FieldFrame& frame) {
    if (Shown<Fog>::All().empty()) return;
    const Fog& fog = *Shown<Fog>::All().front();
    static std::vector<float> thickness;
    thickness.clear();
    for (int y = 0; y <= frame.painter.Height() + ScreenEffects::RowsOfHaze; y += ScreenEffects::RowsOfHaze) {
        const std::optional<Vector3> ground = frame.ground.GroundAt({0.5f, 1 - static_cast<float>(y) / frame.size.Y});
        const float distance = ground ? frame.view.ToViewport(*ground).Z : fog.End;
        thickness.push_back(Clamp01((distance - fog.Start) / std::max(fog.End - fog.Start, 0.1f)));
    }
    ScreenEffects::Haze(frame.painter, fog.Tint, thickness);
}

std::vector<ScreenEffects::Wave> WavesOf(const FieldFrame& frame) {
    constexpr float aslant = 0.62f; // height of a ring on the ground divided by its width
    constexpr float margin = 2000;  // rings that are farther outside of the picture don't reach into it
    std::vector<ScreenEffects::Wave> waves;
    for (const Ripple* each : Shown<Ripple>::All()) {
        const std::optional<FieldFrame::Place> place = frame.See(each->Object().Position(), margin);
        if (!place || each->Width <= 0 || each->Strength == 0) continue;
        const float unit = frame.PixelsAt(place->Distance) * each->Object().LossyScale().X;
        waves.push_back(
            {place->At, each->Reach * unit, each->Width * unit, each->Strength * unit, each->FacesCamera ? 1 : aslant});
    }
    return waves;
}
