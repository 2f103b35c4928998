// What the files with field figures share.
#pragma once

#include "engine/draw/FigureArt.h"
#include "engine/draw/Puppet.h"

class ArtPen;

struct FigureMoment {
    FigurePose Pose;
    float Phase;
    // Swings between -1 and 1 once per phase.
    float Swing(float shift = 0) const;
};

void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
// The horse under a rider.
void BuildHorse(Puppet& puppet, const Color& coat, const FigureMoment& moment);

// False when the thing is drawn elsewhere.
bool DrawScenery(ArtPen& pen, PropKind kind, int variant);
