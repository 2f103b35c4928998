// What others see of a player beside his body and his clan. Each feature tells here what it changes.
#pragma once

#include "server/Keeping.h"

struct SP_Tendency;

namespace Server {

struct Player;

constexpr int FishingPose = 5; // of Looks::Gathers; only there it matters where one faces

struct Looks {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    int Mount = 0, MountLook = 0; // tablets; 0 on foot
    int Form = 0, FormStep = 0;   // what is seen of it, which may be another one's look
    int Guardian = 0, GuardianStep = 0;
    int Awakening = 0;
    int Faction = 0;
    int Gathers = 0; // the kind of its pose; 0 none
    int Faces = 0;   // while it fishes: one of eight directions
};

SP_Tendency TendencyOf(const Player& player); // whether it fights other players

} // namespace Server
