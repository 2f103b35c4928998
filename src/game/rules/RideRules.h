// Whether the own character can ride. These functions only ask; whoever wants the player to know tells him.
#pragma once

#include "engine/Standard.h"

class _TextData_MapaeInfo;
struct InnerMapInfo;

// Why it can't get on, in words for the player; empty if it can. Both ride buttons ask this; the reasons stand in
// protocol/RideTerms.h. With `place` it also counts which tablets may be ridden there; the newer screen leaves that to
// the server.
std::string WhyNotRide(const InnerMapInfo* place = nullptr);

// It rides now, and can't fight, use skills or change its equipment as a whole before it gets off. All that begins a
// fight asks this.
bool MustGetOffToFight();

// After each press the ride buttons rest for a while, so that the player can't get off then, either. They show how
// long, so no message is needed.
bool IsMountResting();

// The tablet whose mount it rides: the first one of those in use. 0, or no row, without one.
int MountTablet();
const _TextData_MapaeInfo* MountTabletRow();
// The tablet whose mount is seen: `wanted`, else the one that the player has chosen for the look, else MountTablet().
// The first two only count if they can lend their look.
int TabletOfLook(int wanted = 0);
