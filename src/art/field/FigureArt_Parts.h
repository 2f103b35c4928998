// What the files that draw people, animals and monsters in the field have in common.
#pragma once

#include "art/field/FigureArt.h"
#include "art/field/Puppet.h"

class ArtPen;
struct BustLook;
struct SpriteName;

// --- Colours

// The colour of a part that isn't dyed. Pieces of a set are tinted in the colour of the set.
inline Color OfSet(const WornPiece& piece, const Color& usual) {
    return piece.Tone == 0 || piece.IsDyed() ? usual : Mixed(usual, Hex(piece.Tone), 0.55f);
}

// The colours of materials for clothes and weapons.
namespace Stuff {
constexpr Color cotton = Hex(0xF3EBDA), linen = Hex(0xF3EEE0), straw = Hex(0xDDB866), black = Hex(0x34313A),
                red = Hex(0xB5392B), blue = Hex(0x3C6EA8), wood = Hex(0x8A5A30), iron = Hex(0x8E9BA6),
                steel = Hex(0xD3DEE6), brass = Hex(0xE0B04E), gold = Hex(0xFBE3A0);
} // namespace Stuff

// --- Who a figure is, and how it moves

// The measures of a monster's body. Each kind has them in its row in FigureArt_Names.cpp.
struct MonsterBody {
    enum Build { Compact, Human, OnFours, Winged, Long }; // decides from which sides it is drawn

    float Height = 96; // how high above its feet its name is shown
    float Air = 0;     // how much of that height is empty
    Build Is = Compact;
    float Reach = 0; // how far the drawing reaches to both sides; 0: as far as that of a person

    static const MonsterBody& Of(MonsterKind kind);
};

struct FigureMoment {
    FigurePose Pose;
    float Phase;
    // In which step of the pose's drawings a figure is. `phase` runs from 0 to 1 during the movement.
    static int StepAt(FigurePose pose, float phase);
    static FigureMoment OfStep(FigurePose pose, int step);
    // Moves between -1 and 1, once in each phase.
    float Swing(float shift = 0) const;
    // The next ones only move in one pose, and are 0 in all others.
    float Step(float shift = 0) const { return Pose == FigurePose::Walk ? Swing(shift) : 0; } // moves between -1 and 1
    float Breath() const { return Pose == FigurePose::Stand ? Swing() : 0; }
    float Shake() const { return Pose == FigurePose::Hit ? Swing() : 0; }
    float Blow() const { return Pose == FigurePose::Attack ? std::sin(Phase * 3.14f) : 0; } // up to 1 and back to 0
    float Lunge() const { // like Blow, but it begins later and is faster
        return Pose == FigurePose::Attack ? std::max(0.f, std::sin((Phase - 0.25f) * 4.2f)) : 0;
    }
    float Fall() const { return Pose == FigurePose::Die ? Phase : 0; } // 1: the figure lies on the ground
};

// --- The whole figure

// The angle of a figure: at 0 it looks at the viewer, at 90 to the right of the screen. Falling people turn until they
// lie across the screen.
float DegreesOf(Facing facing, const FigureLook& look, const FigureMoment& moment);
// Draws the figure with its feet at 0, 0.
void DrawFigure(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees);
void DrawShadowOf(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees);
Vector2 ShadowOf(const FigureLook& look); // how far the shadow reaches aside and up from the feet, while they stand
// People share their shadows. Whatever of a look changes what DrawShadowOf draws belongs into this key.
uint64_t KeyOfShadow(const FigureLook& look);
uint64_t KeyOf(const FigureLook& look);
// People who wear anything of their own are put together from parts, see PartsInOrder. All others are drawn whole.
bool IsInParts(const FigureLook& look);
Rect FigureArea(const FigureLook& look, FigurePose pose); // the space that the whole figure needs, at scale 1
bool IsPerson(const FigureLook& look);
FigureLook LookOfHero(const SpriteName& name); // a transform, a trade or a class, by the words in the name

// --- People and their parts (FigureArt_People.cpp, FigureArt_Posture.cpp)

// The size and the place of a face without hair and beard. `up` is the height of the head.
constexpr float FaceRadius = 12.4f;
inline Puppet::Place FaceAt(float up) {
    return {4.2f, up - 1.4f, 0};
}
void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
WornPiece WeaponOf(const FigureLook& look);  // the weapon of his class, unless he has another one
bool IsShieldOnBack(const FigureLook& look); // for people with a bow, who need both hands
// The position of a person's body at a moment.
struct Posture {
    static Posture Of(const FigureLook& look, const FigureMoment& moment);
    float HeadUp() const { return 66 + Bob; } // the height of the middle of the head
    float ShoulderUp() const { return 48 + Bob; }
    Puppet::Place Foot(float side) const { return {Stride * side * 10, 3 + Lift[side > 0 ? 0 : 1], 5 * side}; }

    Puppet::Place Right{5, 30, 15}, Left{5, 30, -15}; // the places of the hands
    Puppet::Place Along{0.22f, 0.92f, 0.34f};         // the direction of the weapon in the right hand, beside the face
    float Bob = 0, Stride = 0, Lean = 0;
    std::array<float, 2> Lift{}; // how far each foot is lifted, the right one first
    bool Casts = false, DrawsBow = false;
};

enum class PersonPart {
    Legs,
    Shoes,
    Body,
    RightHand,
    LeftHand,
    Shoulders,
    Hair,
    Head,
    Cap,
    Weapon,
    Shield,
    MountBehind, // the mount in two layers: behind and in front of the rider
    MountBefore,
    Count
};
// The parts of a person in the order in which they are drawn. For riders, the parts of the mount are among them.
std::vector<PersonPart> PartsInOrder(const FigureLook& look, const Posture& posture, float degrees);
Puppet PartOf(const FigureLook& look, const FigureMoment& moment, PersonPart part, float degrees);
// The same for people whose part looks the same, if they are in the same step of a pose and all or none of them ride.
uint64_t KeyOfPart(PersonPart part, const FigureLook& look, const Posture& posture);
// The joint of a part that looks the same in all steps of a pose, so that it can be drawn once and then moved. None for
// parts that are drawn for each step.
std::optional<Puppet::Place> JointOf(const FigureLook& look, FigurePose pose, const Posture& posture, PersonPart part);
Puppet::Seen SeatSeen(const FigureLook& look, float degrees);
constexpr bool IsOfMount(PersonPart part) {
    return part >= PersonPart::MountBehind;
}

// --- What people wear and hold (FigureArt_Worn.cpp)

// `up` is the height of the middle of the head.
void BuildCap(Puppet& puppet, const WornPiece& piece, float up);
void BuildHeadband(Puppet& puppet, float up, const Color& color); // a band around the hair
// Its ends, which hang down from the knot behind. `end`: where the upper one ends, relative to the middle of the head;
// the lower one ends `apart` below that and beside it.
void BuildBandsEnds(Puppet& puppet, float up, Puppet::Place end, float apart, const Color& color);
void BuildFeltHat(Puppet& puppet, float up); // a soldier's hat with a tassel
// `right` and `left` are the hands, `along` is the direction in which the weapon points; see Posture.
void BuildWeapon(Puppet& puppet, const WornPiece& piece, Puppet::Place right, Puppet::Place left, Puppet::Place along,
                 bool isBowDrawn);
void BuildShield(Puppet& puppet, const WornPiece& piece, Puppet::Place at, bool isOnBack);

// --- Monsters

// How something with wings flies. It is moved forward for a blow, and sinks when it dies.
struct Wingbeat {
    float Up, Beat; // how high the body is, and how far the wings are raised
};
Wingbeat Fly(Puppet& puppet, const FigureMoment& moment, float height);
// For monsters that look like people, this only adds what tells them from others.
void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
// These return false for kinds that they don't draw.
bool BuildAnimalOf(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
bool BuildBird(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
bool BuildThing(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);

// --- Mounts (FigureArt_Mounts.cpp)

// Builds a mount and returns the place where the rider sits. `neck` is FigureLook::Neck.
Puppet::Place BuildMount(Puppet& puppet, int mount, const FigureMoment& moment, int neck = 0, bool isRidden = true);
Puppet::Place SeatOf(int mount);
inline const Puppet::Place ReinsHand{15, 30, -2}; // the rider's left hand, relative to the seat

// --- Townspeople whose trade can be seen (FigureArt_Villagers.cpp)

// These functions return nothing for everybody else.
std::optional<FigureLook> VillagerNamed(std::string_view name);
float BareheadedBy(const FigureLook& look); // how much lower the figure is without a hat or a topknot
std::optional<Color> VillagersHair(const FigureLook& look);
bool IsBarefoot(const FigureLook& look); // and in a short robe, so that his legs are bare, too
bool BuildVillagersHead(Puppet& puppet, const FigureLook& look, float up); // hair, hat and beard

// --- Hair and beards (FigureArt_Villagers.cpp). `up` is the height of the middle of the head.

void BuildLongHair(Puppet& puppet, const Color& hair, float up, float sway = 0); // hair that hangs down the back
void BuildMoustache(Puppet& puppet, const Color& hair, float up);
// A beard around the jaw that hangs down from the chin.
void BuildBeard(Puppet& puppet, const Color& hair, float up, float length);

// --- The forms that players can turn into (FigureArt_Forms.cpp); they look like their portraits

std::optional<FigureLook> FormNamed(std::string_view name);
std::optional<BustLook> PortraitOfForm(const FigureLook& look);        // none for people who are no form
bool BuildFormsHead(Puppet& puppet, const FigureLook& look, float up); // like BuildVillagersHead, for forms
