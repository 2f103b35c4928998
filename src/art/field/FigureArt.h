// Stand-in figures of the field as the slanted camera sees them: people, monsters, things on the ground, buildings,
// trees, and the ground itself. Each is drawn once per look, pose and step, and then only copied.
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
    static bool IsMonster(std::string_view name); // says what kind of monster it is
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

enum class PropKind {
    Pine,
    Tree,
    BlossomTree,
    Bamboo,
    Bush,
    Rock,
    House,
    Gate,
    Tower,
    Stall,
    Lantern,
    Well,
    Jar,
    Fence,
    Grave,
    Warp,
    Wall, // as Fence it runs from the upper left to the lower right
    WallAcross,
    FenceAcross,
    Cliff,
    Brazier,
    Crystal,
    Flowers,
    Reeds,
    Totem,
    Pillar,
    Bones,
    Lily,
    Pavilion,
    Pagoda,
    Tent,
    Haystack,
    Scarecrow,
    Signpost,
    Log,
    Cavern,
    Post,
    Roof, // of a pavilion with posts on four tiles, by the nearest of them
    Palisade,
    PalisadeAcross,
    Boat,
    Banner,
    CloudBank,
    DeadTree,
    GateAcross,
    Masonry, // fill their tiles, as Cliff does
    Bank
};
// Where kinds meet, the later one lies over the earlier one.
enum class GroundKind { Cloud, Water, Paddy, Cave, Earth, Sand, Stone, Wood, Soil, Waste, Grass, Snow };
// On snow it lies on everything that faces up. What runs on from tile to tile meets the next piece. The shadow of what
// stands on a block stays on it, as the next block is drawn over it.
void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale = 1, const Color& tint = {},
              GroundKind ground = GroundKind::Grass, const TileNeighbours& beside = {}, bool isOnBlock = false);
// Blades of grass that a gust bends, or a glint on water, in the steps of GroundLook::SwayAt.
void DrawStir(Painter& painter, GroundKind ground, int variant, uint8_t sway, Vector2 center, float scale);
bool FillsTile(PropKind kind); // a block, whose neighbours go on with it
Color GroundColor(GroundKind kind);
Color BlockTopColor(GroundKind ground);
constexpr float BlockHeight = 60; // at a scale of 1
// To which neighbour it runs on, in tiles along x and y; none for what stands alone.
Vector2 WayOf(PropKind kind);
// Half the width and the height of what hides others; none for low and open things.
Vector2 CoverOf(PropKind kind);
// The light of what shines by itself.
std::optional<Color> ShineOf(PropKind kind, int variant);

// An item lying on the ground, under the sprite of its icon, with a glow in the colour of its grade.
void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& grade, Vector2 place, float phase,
                    float scale = 1);

// One tile as a diamond of that size around its centre. `variant` varies the blades and pebbles, which are its details.
void DrawGround(Painter& painter, GroundKind kind, int variant, Vector2 center, float width, float height,
                bool hasDetails = true);
// Where the ground around a tile reaches into it, in the order of TilesAround; to be drawn after all tiles.
void DrawGroundEdges(Painter& painter, GroundKind kind, const std::array<GroundKind, 8>& neighbours, int variant,
                     Vector2 center, float width, float height);
// A ring under the feet of a chosen figure.
void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase = 0);
