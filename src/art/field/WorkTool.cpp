/*
 * Draws an animated fishing rod, hoe or basket as a Puppet beside the place where a figure stands.
 * Draw turns the game time into one of eight steps and the direction into a facing, and both go
 * into the key of the kept drawing. The Build functions add parts in the figure's own space, so
 * the same numbers serve every facing.
 */
#include "art/field/WorkTool.h"

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/draw/Painter.h"

#include <numbers>

COMPONENT(WorkTool, Component, FIELDS(Tint, Size), ACTIONS())

namespace {
using Place = Puppet::Place;
constexpr int Phases = 8;

float Wave(int step, float shift = 0) {
    return std::sin((static_cast<float>(step) / Phases + shift) * 2 * std::numbers::pi_v<float>);
}

constexpr float ToFloat = 92; // how far the float of the rod lies in front of the figure

void BuildRod(Puppet& puppet, int step) {
    const Place tip(76, 66 + Wave(step) * 1.5f, 0), hook(ToFloat, 1 + Wave(step), 0);
    puppet.Cord({{9, 30, 0}, {42, 50, 0}, tip}, 2.2f, Hex(0x8A5A2C), 6);
    puppet.Cord({tip, {86, 30, 0}, hook}, 0.7f, Hex(0xF2F4F0), 6);
    puppet.Ball(hook + Place(0, 2, 0), 2.8f, Hex(0xD8402E), 8);
}
// Rings in the water around the float.
void DrawRipples(ArtPen& pen, const Puppet::Seen& middle, int step) {
    // The two rings are half a cycle apart, so one fades as the other starts: at step 2 their ages
    // are 0.25 and 0.75, their radii 7.25 and 13.75.
    for (float ring : {0.f, 0.5f}) {
        const float age = std::fmod(static_cast<float>(step) / Phases + ring, 1.f), radius = 4 + age * 13;
        pen.Ellipse(middle.X, middle.Y, radius, radius / 2).Stroke(Hex(0xEAF7FC, 0.8f * (1 - age)), 1.5f);
    }
}

void BuildHoe(Puppet& puppet, int step) {
    const float raise = std::max(Wave(step), 0.f);
    const Place head(40 - raise * 12, 4 + raise * 38, 2);
    puppet.Cord({{12, 30 + raise * 6, 6}, head}, 2.4f, Hex(0x9A6A38), 6);
    puppet.Limb(head, head + Place(4, -6, 0), 3.4f, 2.2f, Hex(0x7C8188), 7);
    // The clamp above makes this exactly 0 in the lower half of the swing, so earth shows only
    // while the blade is down.
    if (raise == 0)
        for (float side : {-7.f, 0.f, 7.f}) puppet.Ball({45, 2, side}, 2.2f, Hex(0x6A4A2E), 7);
}

void BuildBasket(Puppet& puppet) {
    puppet.Cone({22, 12, 20}, {22, 2, 20}, 9, 7, Hex(0xB98A4C), 4);
    for (float turn : {-5.f, 0.f, 5.f}) puppet.Ball({22 + turn, 14, 20 - turn * 0.5f}, 3.6f, Hex(0x5C9A4A), 6);
}
} // namespace

void WorkTool::Draw(Painter& painter, const Sight& sight) {
    const float scale = sight.Scale * sight.Size;
    const int facing = static_cast<int>(FacingOf(sight.Turn));
    const float phase = Clock::GameTime() / 1.6f;
    const int step = static_cast<int>((phase - std::floor(phase)) * Phases) % Phases;
    const auto draw = [kind = Is, scale, facing, step](ArtPen& pen) {
        pen.Scale(scale, scale);
        Puppet puppet(180 + static_cast<float>(facing) * 45);
        // Painted before the puppet's parts, so that float and line cover the rings.
        if (kind == WorkToolKind::Rod) DrawRipples(pen, puppet.See({ToFloat, 0, 0}), step);
        switch (kind) {
        case WorkToolKind::Rod: BuildRod(puppet, step); break;
        case WorkToolKind::Hoe: BuildHoe(puppet, step); break;
        case WorkToolKind::Basket: BuildBasket(puppet); break;
        }
        puppet.Draw(pen);
    };
    painter.Save();
    painter.Translate(sight.At);
    // The rings reach furthest, to about 92 + 15.4 = 107.4, which fits within 115.
    painter.DrawKept(ArtKey(ArtFamily::WorkTool, Is, facing, step),
                     {-115 * scale, -115 * scale, 230 * scale, 180 * scale}, draw,
                     Tint.WithAlpha(Tint.A * sight.Opacity));
    painter.Restore();
}
