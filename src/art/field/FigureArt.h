// Stand-in figures of the field as the slanted camera sees them: people, monsters and mounts. Each is drawn once per
// look, pose and step, and then only copied.
#pragma once

#include "art/field/FigureWear.h"
#include "engine/Art.h"

#include <optional>

class Painter;
class Picture;

// On the screen, counterclockwise from away.
enum class Facing { Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight };
enum class FigurePose { Stand, Walk, Attack, Cast, Hit, Die, Gather, Fish }; // keys of pictures take in 8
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
    Haetae,
    StoneHaetae,
    WokenHaetae, // which was of stone
    Boar,
    Pig,
    Bear,
    Snake,
    Python,
    Tortoise,
    Spider,
    Bat,
    Bird,
    Hawk,
    Magpie,
    Crane,
    SunCrow,
    Phoenix,
    Rooster,
    Bandit,
    BanditChief,
    Soldier,
    Reaper, // who fetches the dead
    Goblin,
    GoblinChief,
    Ghost,
    Skeleton,
    Golem,
    Imugi,
    Dragon,
    Gangcheori, // a dragon that burns
    Straw,      // a dummy
    GateDoor,   // the leaves in a castle's gate, whose frame belongs to the ground
    Signboard,  // of a castle
    Watchtower,
    Chest,
    OpenChest,
    Torch, // stuck into the ground
    Cakes,
    Ember,
    IronEater, // grows with all the iron that it finds
    GuardPost, // with a face, at the way into a village
    BlindPost, // the same, whose eyes the rain has taken
    Jar,       // of honey
    Flowers,   // just planted
    Bowl,      // hot soup
    Pearl,     // in a wreath of straw; an egg in another colour
    NameBoard, // calls whoever reads it a dragon
    HomeBoard, // calls a child by his name
    Count,
};

// What somebody fights with: the classes of the game in their order, and two others.
namespace FigureJob {
enum : int { Townsperson, Sword, Bow, Fan, Staff, Needles, Claws, Gun, Club };
}

struct FigureLook {
    int Job = FigureJob::Townsperson;
    bool IsWoman = false;
    Color Robe = Color::Bytes(60, 90, 140), Trim = Color::Bytes(214, 178, 94);
    int Variant = 0; // hair and hat
    bool IsRiding = false;
    int Mount = 0; // below a rider; see MountNamed
    int Neck = 0;  // how far that one turns its head, in small steps to its right
    MonsterKind Monster = MonsterKind::None;
    Wear Worn;                 // of people
    bool IsOfStone = false;    // for a while
    std::optional<Color> Coat; // of an animal whose name tells its colour, such as "Bird_Red"

    // A monster by its name, Korean or English; a name that tells none gets a shade.
    static FigureLook OfMonster(std::string_view name);
    static bool IsMonster(std::string_view name); // whether the name tells a kind of monster
    // A townsperson by name.
    static FigureLook OfPerson(std::string_view name);
    static FigureLook OfPlayer(int job, bool isWoman, int variant = 0);
    void PutOn(const Wear& wear); // who has chosen a way shows its cap, whatever he wears
};

// `phase` runs from 0 to 1 through a step, a blow or a fall. At scale 1 a person is about 90 units high.
void DrawFigure(Painter& painter, const FigureLook& look, Vector2 feet, Facing facing,
                FigurePose pose = FigurePose::Stand, float phase = 0, float scale = 1, const Color& tint = {});
// A hero from head to foot, as the picture of that name shows him, but dressed like this. `glow` names the effect that
// is round him; it may be empty.
std::shared_ptr<const Picture> PictureOfHero(const std::string& name, const Wear& wear, const std::string& glow = "");
// The mount of a model's name, such as "BlackWar"; 0 is a plain horse.
int MountNamed(std::string_view model);
// One without a rider.
void DrawMount(Painter& painter, int mount, Vector2 feet, Facing facing, float phase, float scale = 1);

// A clan's flag behind the saddle.
struct BannerLook {
    float Size = 0;           // 1 for the largest cloth; none at 0
    std::string Inner, Outer; // sprites of the clan's mark, the second one around the first
    Color InnerTint, OuterTint;
};
// The same feet and direction as those of the mount. Seen from the front the flag is behind the rider, so that it has
// to be drawn first.
constexpr bool IsBannerBehind(Facing facing) {
    return facing == Facing::DownLeft || facing == Facing::Down || facing == Facing::DownRight;
}
void DrawBanner(Painter& painter, const BannerLook& banner, Vector2 feet, Facing facing, float time, float scale = 1,
                float opacity = 1);
// Height of the figure above its feet, for name plates.
float FigureHeight(const FigureLook& look, float scale = 1);
float AirOver(const FigureLook& look); // how much of that is air: over who wears no hat, and over low animals
float RiderHeight(int mount, float scale = 1);
