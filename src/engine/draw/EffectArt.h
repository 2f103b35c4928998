// Stand-in effects of the field, such as blows, bursts, beams and smoke. They are drawn anew in each frame.
#pragma once

#include "engine/EnumMember.h"
#include "engine/Math.h"

class Painter;

// Each shape has a row in EffectArt.cpp, with its name and the function that draws it.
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
    Doze,   // letters that rise from a sleeping figure
    Plume,  // smoke that goes on rising, thicker with more particles
    Embers, // are thrown up and fall
    Ropes,  // hold a body
    Sphere, // encloses everything around; whoever shows it lets it grow
};
EnumMembers MembersOf(EffectShape);

struct EffectMoment {
    EffectShape Shape{};
    Color Tint;
    float Part = 0;   // how much of the effect is over, 0 to 1
    float Time = 0;   // seconds; moves the effects that last
    float Sparks = 0; // number of particles; at 2.5 the third one is half transparent
    int Variant = 0;  // effects with different numbers differ in their details
};
// `unit` is the number of pixels that one unit of the world has there. The effect reaches about `size` units of the
// world to each side.
void DrawEffect(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float size);
