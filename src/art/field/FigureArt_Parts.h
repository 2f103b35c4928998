// What the files share that draw people, animals and monsters in the field.
#pragma once

#include "art/field/FigureArt.h"
#include "art/field/Puppet.h"

class ArtPen;

// Pieces of a set have its colour.
inline Color OfSet(const WornPiece& piece, const Color& usual) {
    return piece.Tone == 0 ? usual : Mixed(usual, Hex(piece.Tone), 0.55f);
}

// Stuff that clothes and weapons are made of.
namespace Stuff {
constexpr Color hemp = Hex(0xD9BE8A), cotton = Hex(0xF3EBDA), linen = Hex(0xF3EEE0), straw = Hex(0xDDB866),
                black = Hex(0x34313A), red = Hex(0xB5392B), blue = Hex(0x3C6EA8), hide = Hex(0x9A5E34),
                wood = Hex(0x8A5A30), iron = Hex(0x8E9BA6), steel = Hex(0xD3DEE6), brass = Hex(0xE0B04E),
                gold = Hex(0xFBE3A0);
} // namespace Stuff

struct FigureMoment {
    FigurePose Pose;
    float Phase;
    // Poses are drawn in a few steps.
    static int StepAt(FigurePose pose, float phase);
    static FigureMoment OfStep(FigurePose pose, int step);
    // Swings between -1 and 1 once per phase.
    float Swing(float shift = 0) const;
    // What moves in one pose only, 0 in all others:
    float Step(float shift = 0) const { return Pose == FigurePose::Walk ? Swing(shift) : 0; } // between -1 and 1
    float Breath() const { return Pose == FigurePose::Stand ? Swing() : 0; }
    float Shake() const { return Pose == FigurePose::Hit ? Swing() : 0; }
    float Blow() const { return Pose == FigurePose::Attack ? std::sin(Phase * 3.14f) : 0; } // there and back
    float Lunge() const { // the same after a pause, and faster
        return Pose == FigurePose::Attack ? std::max(0.f, std::sin((Phase - 0.25f) * 4.2f)) : 0;
    }
    float Fall() const { return Pose == FigurePose::Die ? Phase : 0; } // 1 lies there
};

// How a figure is turned: 0 looks at the viewer, 90 to the right of the screen. Who falls comes to lie across it.
float DegreesOf(Facing facing, const FigureLook& look, const FigureMoment& moment);
void DrawShadowOf(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees);
uint64_t KeyOf(const FigureLook& look);
Rect FigureArea(const FigureLook& look, FigurePose pose); // round all of it, at scale 1
bool IsPerson(const FigureLook& look);
// The round of a face below hair and beard, on a head that is so high.
constexpr float FaceRadius = 12.4f;
inline Puppet::Place FaceAt(float up) {
    return {4.2f, up - 1.4f, 0};
}
constexpr int Lifeless = 50; // the variant of who fetches the dead: pale, with red eyes
void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
WornPiece WeaponOf(const FigureLook& look); // that of his class, unless he has chosen one
// How somebody stands at a moment.
struct Posture {
    static Posture Of(const FigureLook& look, const FigureMoment& moment);
    Puppet::Place Foot(float side) const { return {Stride * side * 10, 3 + Lift[side > 0 ? 0 : 1], 5 * side}; }

    Puppet::Place Right{5, 30, 15}, Left{5, 30, -15}; // the hands
    Puppet::Place Along{0.22f, 0.92f, 0.34f};         // where the weapon in the right one points: beside the face
    float Bob = 0, Stride = 0, Lean = 0;
    std::array<float, 2> Lift{}; // of the feet
    bool Casts = false;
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
    MountBehind, // the rider
    MountBefore,
    Count
};
// The parts of somebody who stands there, in the order in which they are drawn. A rider's lie on the seat.
std::vector<PersonPart> PartsInOrder(const FigureLook& look, const Posture& posture, float degrees);
Puppet PartOf(const FigureLook& look, const FigureMoment& moment, PersonPart part, float degrees);
// Where a part hangs that looks the same in all steps of a pose and is only moved; none for others.
std::optional<Puppet::Place> JointOf(const FigureLook& look, FigurePose pose, const Posture& posture, PersonPart part);
Puppet::Seen SeatSeen(const FigureLook& look, float degrees);
constexpr bool IsOfMount(PersonPart part) {
    return part >= PersonPart::MountBehind;
}
// All of a figure with its feet at 0, 0.
void DrawFigure(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees);
void BuildCap(Puppet& puppet, const WornPiece& piece, float up);  // the middle of the head
void BuildHeadband(Puppet& puppet, float up, const Color& color); // round the hair
void BuildFeltHat(Puppet& puppet, float up);                      // a soldier's, with its tassel
void BuildWeapon(Puppet& puppet, const WornPiece& piece, Puppet::Place right, Puppet::Place left, Puppet::Place along);
void BuildShield(Puppet& puppet, const WornPiece& piece, Puppet::Place at, bool isOnBack);
bool IsShieldOnBack(const FigureLook& look);                                           // who has a bow needs both hands
void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment); // over a person, what marks him
// These are false for all others.
bool BuildAnimalOf(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
bool BuildBird(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
bool BuildThing(Puppet& puppet, const FigureLook& look, const FigureMoment& moment);
float HeightOf(MonsterKind kind);
// What carries a rider, who sits at the place that it gives. For the neck see FigureLook.
Puppet::Place BuildMount(Puppet& puppet, int mount, const FigureMoment& moment, int neck = 0, bool isRidden = true);
Puppet::Place SeatOf(int mount);
inline const Puppet::Place ReinsHand{15, 30, -2}; // the rider's left one, from the seat
int HandsOnReins(const FigureLook& look);         // while the rider only sits; the others hold weapons

// Townspeople whose trade is seen (FigureArt_Villagers.cpp). These know nothing of anybody else.
std::optional<FigureLook> VillagerNamed(std::string_view name);
float BareheadedBy(const FigureLook& look); // who has neither a hat nor a topknot
std::optional<Color> VillagersHair(const FigureLook& look);
bool BuildVillagersHead(Puppet& puppet, const FigureLook& look, float up); // hair, hat and beard round the face

void BuildLongHair(Puppet& puppet, const Color& hair, float up, float sway = 0); // down the back
void BuildMoustache(Puppet& puppet, const Color& hair, float up);
void BuildBeard(Puppet& puppet, const Color& hair, float up, float length); // round the jaw, and down from the chin

// Whom players turn into, as their portraits show them (FigureArt_Forms.cpp).
std::optional<FigureLook> FormNamed(std::string_view name);
struct FormColors {
    Color Skin, Hair;
};
std::optional<FormColors> ColorsOfForm(const FigureLook& look);
bool BuildFormsHead(Puppet& puppet, const FigureLook& look, float up); // as BuildVillagersHead
