// Stand-in effects of the field: blows, bursts, beams, smoke. They are light and dust, drawn anew in each frame.
#pragma once

#include "engine/Math.h"
#include "engine/NamedValue.h"

#include <span>

class Painter;

enum class EffectShape {
    Glow,   // a cloud of sparks
    Burst,  // rays from where something hits
    Slash,  // the way of a blade
    Ring,   // runs outwards on the ground
    Column, // light that rises from the ground
    Smoke,
    Mist,   // wide, all around
    Bolt,   // something that flies
    Aura,   // turns around somebody, from the ground up
    Beam,   // a thin light over something small
    Stars,  // circle over a head
    Block,  // encloses a body
    Doze,   // letters that rise from who sleeps
    Plume,  // smoke that goes on rising, thicker with more particles
    Embers, // are thrown up and fall
    Ropes,  // hold a body
};
std::span<const NamedValue> MembersOf(EffectShape);

struct EffectMoment {
    EffectShape Shape{};
    Color Tint;
    float Part = 0;   // of its length, 0..1
    float Time = 0;   // seconds; what lasts moves by it
    float Sparks = 0; // how many there are; a part of one is faint
    int Variant = 0;
};
// `unit` is the number of pixels that one unit of the world takes there; it reaches about `size` of those to each side.
void DrawEffect(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float size);
