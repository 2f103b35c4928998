// What others see of a player beside his body and his clan. Each feature tells here what it changes.
#pragma once

#include "protocol/enums/LifeActions.h"
#include "server/Keeping.h"

struct SP_AllEquip;
struct SP_Appear;
struct SP_Tendency;

namespace Server {

struct Hero;
struct Player;
class World;

constexpr int FishingPose = LifePose::Fishes; // only there it matters where one faces

struct Looks {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    int Mount = 0, MountLook = 0; // tablets; 0 on foot
    int Form = 0, FormStep = 0;   // what is seen of it, which may be another one's look
    int Guardian = 0, GuardianStep = 0;
    int Awakening = 0;
    int Faction = 0;
    int Gathers = 0; // LifePose
    int Faces = 0;   // while it fishes: one of eight directions
};

SP_Appear AppearanceOf(const Player& player, const World& world, bool hasJustCome);
SP_AllEquip ClothesOf(const Hero& hero, uint32_t id); // for whoever sees it there
SP_Tendency TendencyOf(const Player& player);         // whether it fights other players

} // namespace Server
