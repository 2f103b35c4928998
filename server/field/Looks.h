// What other players see of a character apart from its body, its clan (SeenClan in clans/Clans.cpp) and its faction
// (FactionOf in castles/Factions.h): mount, transform, guardian and the like. The feature that changes one of these
// writes it here.
#pragma once

#include "server/Keeping.h"

struct SP_AWAKE_APPEAR;
struct SP_AllEquip;
struct SP_Appear;
struct SP_Tendency;

namespace Server {

struct Hero;
struct Player;
class GameServer;
class Session;
class World;

struct Looks {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    int Mount = 0, MountLook = 0; // the tablet that is ridden, 0 on foot; the tablet whose look the mount shows
    int Form = 0, FormStep = 0;   // the transform that others see, 0 for none, and its step
    int Guardian = 0, GuardianStep = 0;
    int Awakening = 0; // the awakening whose form it has; 0 for none
    int Gathers = 0;   // what the character is gathering: a LifePose
    int Faces = 0;     // only while it fishes: the direction in which it looks, one of eight
};

SP_Appear AppearanceOf(const Player& player, const World& world, bool hasJustCome);
SP_AWAKE_APPEAR DetailsOf(const Player& player, const World& world); // for those who see him already
// The model that others see: the awakened form, else the transform, else the character's own body. The player can hide
// the first two. (growth/Awakening.cpp)
int BodyNow(const World& world, Hero& hero);
// Has him and everybody who sees him change the model to BodyNow. Clients only do that when they hear that a transform
// has ended, so they are told that.
void ShowBodyNow(GameServer& server, Session& session);
SP_AllEquip ClothesOf(const Hero& hero, uint32_t id); // id: the character's number on its map
SP_Tendency TendencyOf(const Player& player);         // whether the player fights other players
// Has the player get on his mount or off it, as he wants or as something forces him to. order: a RideOrder. Clients
// know by themselves that whoever falls, or comes to another map, is on foot.
void SetRiding(GameServer& server, Session& session, int order);
// Tells everybody who sees the player on which mount he rides now, or that he has got off.
void ShowMount(GameServer& server, Session& session);

} // namespace Server
