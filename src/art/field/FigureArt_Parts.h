// What the files with field figures share.
#pragma once

#include "art/field/FigureArt.h"
#include "art/field/Puppet.h"

class ArtPen;

struct FigureMoment {
    FigurePose Pose;
    float Phase;
    // Swings between -1 and 1 once per phase.
    float Swing(float shift = 0) const;
};

void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment); // over a person, what marks him
// These are false for all others.
bool BuildAnimalOf(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
bool BuildBird(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
float HeightOf(MonsterKind kind);
// What carries a rider, who sits at the place that it gives. For the neck see FigureLook.
Puppet::Place BuildMount(Puppet& puppet, int mount, const FigureMoment& moment, int neck = 0);

// Puts snow on what has been drawn so far, so many pixels high.
void AddSnow(ArtPen& pen, float depth);

// False when the thing is drawn elsewhere.
bool DrawScenery(ArtPen& pen, PropKind kind, int variant);

// Small numbers that look drawn by lot, the same for the same seed.
class Lot {
public:
    explicit Lot(uint32_t seed) : state(seed * 2654435761u + 0x9E3779B9u) {}
    float operator()(float from, float to) {
        state ^= state << 13, state ^= state >> 17, state ^= state << 5;
        return from + (to - from) * static_cast<float>(state >> 8 & 0xFFFF) / 65535.f;
    }

private:
    uint32_t state;
};

// What a piece of art is kept under.
constexpr uint64_t ArtKey(uint64_t family, uint64_t kind, uint64_t variant) {
    return (family << 56 ^ kind << 40 ^ variant) * 0x9E3779B97F4A7C15u;
}
