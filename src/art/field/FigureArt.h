// Draws people, monsters and mounts in the field, as the slanted camera sees them. Each is drawn once for every look,
// pose and step, and that picture is then used again.
//
// A name tells who looks how, mostly that of a model. To change a look:
//
//   monsters      FigureArt_Names.cpp: a row for each kind, with its words and its measures. Drawings and colours are
//                 in FigureArt_Animals.cpp, _Birds.cpp and _Monsters.cpp; chests, gates and the like in _Things.cpp
//   players       FigureArt_Names.cpp: the colours of the classes. _People.cpp: the body and its clothes; _Worn.cpp:
//                 weapons and hats; _Posture.cpp: how they move
//   townspeople   art/Townspeople.cpp: their colours; FigureArt_Villagers.cpp: what they wear on their heads
//   transforms    FigureArt_Forms.cpp
//   mounts        FigureArt_Mounts.cpp
//
// Portraits are sprites, see art/sprites/Sprites.h. To see somebody, give his name to art_sheet, such as "@Wolf"
// (tests/art_sheet/main.cpp).
#pragma once

#include "art/field/FigureWear.h"
#include "engine/Art.h"

#include <optional>

class Painter;
class Picture;

// Where a figure looks on the screen. Counterclockwise, beginning with away from the viewer.
enum class Facing { Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight };
constexpr int Facings = 8;
Facing FacingOf(float turn); // the nearest one; `turn` is in radians, as in FieldThing::Sight
// What a state has made of a figure: Character::ShowStates (world/) says which one does, Puppet.cpp how it looks.
enum class FigureState { Usual, OfStone };
enum class FigurePose { Stand, Walk, Attack, Cast, Hit, Die, Gather, Fish };
// What is known of a pose. How people hold themselves in it: Posture::Of (FigureArt_Posture.cpp).
struct PoseRow {
    FigurePose Pose;
    const char* Name; // in films
    // Animations whose names contain one of these words show it (content/animations/field.json).
    std::array<std::string_view, 3> Clips;
    float HoldsWeapon = Always; // until this phase of the movement the weapon stays in the hands
    bool HappensOnce = false;   // others are repeated
    int Steps = MostSteps;      // in which the movement is drawn

    static constexpr float Always = 1, Never = -1;
    static constexpr int MostSteps = 8;
    static constexpr const PoseRow& Of(FigurePose pose);
};
inline constexpr PoseRow AllPoses[]{
    {.Pose = FigurePose::Stand, .Name = "Stand", .Steps = 4}, // also what no other row has
    {.Pose = FigurePose::Walk, .Name = "Walk", .Clips = {"Run", "Walk"}},
    {.Pose = FigurePose::Attack, .Name = "Attack", .Clips = {"Attack", "Atk"}},
    {.Pose = FigurePose::Cast, .Name = "Cast", .Clips = {"Skill"}},
    {.Pose = FigurePose::Hit, .Name = "Hit", .Clips = {"Hit"}, .HappensOnce = true},
    {.Pose = FigurePose::Die, .Name = "Die", .Clips = {"Die", "Dead"}, .HoldsWeapon = 0.4f, .HappensOnce = true},
    {.Pose = FigurePose::Gather, .Name = "Gather", .Clips = {"Farm", "Herb", "Gather"}, .HoldsWeapon = PoseRow::Never},
    {.Pose = FigurePose::Fish, .Name = "Fish", .Clips = {"Fish"}, .HoldsWeapon = PoseRow::Never},
};
constexpr const PoseRow& PoseRow::Of(FigurePose pose) {
    return AllPoses[static_cast<size_t>(pose)];
}
static_assert(std::ranges::all_of(AllPoses, [](const PoseRow& row) { return PoseRow::Of(row.Pose).Pose == row.Pose; }),
              "The rows stand in the order of the poses");

enum class MonsterKind {
    None,
    Wolf,
    StrayDog,
    Fox,
    NineTails,
    RagingNineTails,
    ShaggyDog,
    Hare,
    Tiger,
    WhiteTiger,
    Haetae,
    StoneHaetae,
    WokenHaetae, // a StoneHaetae that has woken up
    Boar,
    Pig,
    Bear,
    Python,
    Tortoise,
    Bat,
    Hawk, // also any bird that has no kind of its own
    Magpie,
    Crane,
    SunCrow,
    Phoenix,
    Rooster,
    Bandit,
    BanditChief,
    Soldier,
    Reaper, // fetches the dead
    Goblin,
    GoblinChief,
    Ghost,
    Skeleton,
    Imugi,
    Dragon,
    Gangcheori, // a burning dragon
    Straw,      // a straw dummy for training
    GateDoor,   // the two doors of a castle's gate; the frame is part of the map
    Signboard,  // the signboard of a castle
    Watchtower,
    Chest,
    OpenChest,
    IronEater, // a beast that eats iron and grows
    Count,
};

// What a person fights with: nothing for townspeople, then the seven classes of the game in their order, then a club.
namespace FigureJob {
enum : int { Townsperson, Sword, Bow, Fan, Staff, Needles, Claws, Gun, Club };
}

struct FigureLook {
    int Job = FigureJob::Townsperson;
    bool IsWoman = false;
    Color Robe = Color::Bytes(60, 90, 140), Trim = Color::Bytes(214, 178, 94);
    int Variant = 0; // from 0 to 7: chooses hair and hat
    // --- People with a look of their own; others have none of the three
    static constexpr int None = -1;
    int Trade = None;        // a townsperson's trade that can be seen: KnownTrade::Row (art/Townspeople.h)
    int Form = None;         // what a player has turned into: a row in FigureArt_Forms.cpp
    bool IsLifeless = false; // somebody who fetches the dead: pale with red eyes
    bool IsRiding = false;
    int Mount = 0;                           // the mount that a rider sits on; see MountNamed
    int Neck = 0;                            // how far the mount turns its head to its right, in steps of NeckStep
    static constexpr float NeckStep = 11.5f; // degrees
    MonsterKind Monster = MonsterKind::None;
    Wear Worn; // for people
    FigureState State = FigureState::Usual;
    std::optional<Color> Coat; // for animals whose name contains a colour, such as "Bird_Red"

    // The look for the name of a monster, in Korean or English. Unknown names give a ghost.
    static FigureLook OfMonster(std::string_view name);
    static bool IsMonster(std::string_view name); // whether the name tells a kind of monster
    // A townsperson by name.
    static FigureLook OfPerson(std::string_view name);
    static FigureLook OfPlayer(int job, bool isWoman, int variant = 0);
    void PutOn(const Wear& wear); // somebody who has chosen a way of the story keeps its cap on
};

// Draws a figure. `phase` runs from 0 to 1 during a step, a blow or a fall. At scale 1 a person is about 90 units high.
void DrawFigure(Painter& painter, const FigureLook& look, Vector2 feet, Facing facing,
                FigurePose pose = FigurePose::Stand, float phase = 0, float scale = 1, const Color& tint = {});
// A full picture of a hero with the looks for that name, but in these clothes. `glow` is the name of an effect around
// him, or empty.
std::shared_ptr<const Picture> PictureOfHero(const std::string& name, const Wear& wear, const std::string& glow = "");
// The mount for the name of a model, such as "BlackWar". Unknown names give 0, a plain horse.
int MountNamed(std::string_view model);
// A mount without a rider.
void DrawMount(Painter& painter, int mount, Vector2 feet, Facing facing, float phase, float scale = 1);

// The flag of a clan behind the saddle.
struct BannerLook {
    float Size = 0;           // 1 for the largest flag, 0 for none
    std::string Inner, Outer; // the sprites of the clan's mark; Outer lies around Inner
    Color InnerTint, OuterTint;
};
// Whether the flag is behind the rider as the viewer sees him, so that it has to be drawn first.
constexpr bool IsBannerBehind(Facing facing) {
    return facing == Facing::DownLeft || facing == Facing::Down || facing == Facing::DownRight;
}
void DrawBanner(Painter& painter, const BannerLook& banner, Vector2 feet, Facing facing, float time, float scale = 1,
                float opacity = 1);
// The height of the figure above its feet, where its name is shown.
float FigureHeight(const FigureLook& look, float scale = 1);
// How much of that height is empty: above people without a hat, and above low animals.
float AirOver(const FigureLook& look);
float RiderHeight(int mount, float scale = 1);
