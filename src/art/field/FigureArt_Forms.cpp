// The forms that players can turn into: figures with the headgear and the colours of their portraits.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

#include <numbers>

namespace {
using Place = Puppet::Place;
// Zero-padded six-digit colours like these go through Hex, which the rest of the code also uses
// for plain row values such as `Trim`.
constexpr Color formsIvory = Hex(0xF2E6C8), formsGold = Hex(0xE8C05A);

// The ball's lower edge is at up + 13.6, so the knot clears headbands drawn lower on the head.
void FormsKnot(Puppet& puppet, const Color& hair, float up) {
    puppet.Ball({-3, up + 19, 0}, 5.4f, hair, 2);
}
// A cap that is round above and as wide as the head below.
void FormsCap(Puppet& puppet, float up, float height, float top, const Color& color) {
    // Only the upper end moves with `height`: the rim stays at up + 7.4 with radius 15. The
    // clown's, Hwarang's and judge's bands lie between up + 7.6 and up + 8.4 and so meet the rim
    // whatever the cap's height. Change the rim and those bands have to follow.
    puppet.Cone({-1, up + 8 + height, 0}, {-1, up + 7.4f, 0}, top, 15, color, 14);
}

// Each of these functions has the signature that FormFigure::Head points to, so a figure that
// shows no hair still takes the colour, but leaves it unnamed.
void Wanderer(Puppet& puppet, const Color&, float up) {
    BuildCap(puppet, {.Is = WornPiece::Shape::ReedHat}, up);
}
void HerbGatherer(Puppet& puppet, const Color& hair, float up) {
    FormsKnot(puppet, hair, up);
    BuildHeadband(puppet, up, formsIvory);
}
void Clown(Puppet& puppet, const Color&, float up) { // a dancer with a ribbon on his hat
    FormsCap(puppet, up, 8, 9, Stuff::blue);
    puppet.Band({-1, up + 7.6f, 0}, 15.4f, 3.4f, Stuff::red, 20, 0.6f);
    puppet.Ball({-1, up + 25, 0}, 2.4f, Stuff::red, 15);
    std::vector<Place> ribbon;
    // Fifteen points let `part` run from 0 to 1. The sine lifts the ribbon first, to about up + 34
    // at i = 5, and then pulls it down to about up + 4.5 at the end, 22 behind its start and 13 to
    // one side. It starts at up + 27, within the ball on top of the cap.
    for (int i = 0; i <= 14; ++i) {
        const float part = static_cast<float>(i) / 14;
        ribbon.push_back({-1 - 22 * part, up + 27 + 11 * std::sin(part * 4.4f) - 12 * part, 13 * part});
    }
    puppet.Cord(std::move(ribbon), 2.2f, Stuff::cotton, 4);
    const Place face = FaceAt(up);
    for (const float side : {1.f, -1.f}) puppet.DotOn(face, FaceRadius, 44 * side, -12, 5.6f, 5, Hex(0xE0483A));
    puppet.DotOn(face, FaceRadius * 1.06f, 0, -8, 4, 3.8f, Stuff::red);
}
void MaskDancer(Puppet& puppet, const Color&, float up) { // a red mask with white spots
    const Place face = FaceAt(up);
    // The five plumes share one foot and differ only in their tips, which spread from -8.8 to 8.8
    // across the head.
    for (const float turn : {-40.f, -20.f, 0.f, 20.f, 40.f})
        puppet.Limb({-1, up + 12, 0}, {-4, up + 24, turn * 0.22f}, 2.4f, 1, Stuff::black, 12);
    // The mask is a solid shape, so that it covers the face from every side. The eyes are drawn over it.
    puppet.Limb(face + Place(3, 4, 0), face + Place(3.4f, -4.4f, 0), 11.6f, 10.4f, Stuff::red, 7);
    puppet.DotOn(face, FaceRadius * 1.06f, 0, -24, 5.6f, 2.8f, Stuff::black);
    for (const float side : {1.f, -1.f}) {
        puppet.DotOn(face, FaceRadius * 0.96f, 25 * side, 1, 8.4f, 7.4f, Stuff::cotton);
        // The first spot has no sideways part, so both sides put it in the same place and five
        // different spots appear. Only the first pair spells out its type, because the others take
        // theirs from it.
        for (const auto& [aside, high] : {std::pair{0.f, 42.f}, {38.f, 30.f}, {38.f, -26.f}})
            puppet.DotOn(face, FaceRadius * 1.06f, aside * side, high, 3, 3, Stuff::cotton);
    }
}
void Hwarang(Puppet& puppet, const Color& hair, float up) { // a feather on each side
    BuildLongHair(puppet, hair, up);
    FormsCap(puppet, up, 12, 9, Hex(0x6A4690));
    puppet.Band({-1, up + 8, 0}, 15.2f, 3.2f, formsGold, 20, 0.5f);
    // Each feather is a tube that swells from 1.2 to 2.2 and thins to 0.5 at its tip, leaning back
    // and outwards as it rises.
    for (const float side : {1.f, -1.f})
        puppet.Tube(
            {{{-1, up + 12, 10 * side}, 1.2f}, {{-4, up + 28, 12 * side}, 2.2f}, {{-9, up + 42, 16 * side}, 0.5f}},
            Hex(0xF4EBD6), 12);
}
void Fairy(Puppet& puppet, const Color& hair, float up) { // rings of hair, a crown, and a scarf that floats
    BuildLongHair(puppet, hair, up);
    for (const float side : {1.f, -1.f}) {
        std::vector<Place> ring;
        // Steps of a fifth of pi make i = 10 a full turn, so the last point falls on the first and
        // closes the ring. With one step less there would be a gap.
        for (int i = 0; i <= 10; ++i) {
            const float angle = static_cast<float>(i) * std::numbers::pi_v<float> / 5;
            ring.push_back({-3, up + 22 + std::sin(angle) * 5.4f, 8 * side + std::cos(angle) * 5.4f});
        }
        puppet.Cord(std::move(ring), 3.6f, hair, 3);
    }
    puppet.Limb({8, up + 13, 0}, {8, up + 20, 0}, 4, 1, formsGold, 14);
    puppet.Ball({11, up + 14, 0}, 1.8f, Hex(0x6AC8F0), 20);
    // The scarf hangs behind the back, so it has to go behind the body when the front faces the
    // viewer and before it when the back does.
    const float nearer = puppet.Faces({1, 0, 0}) ? -10.f : 10.f;
    std::vector<Place> scarf;
    for (int i = -9; i <= 9; ++i) {
        // `far` is the distance from the scarf's middle without its sign. The power below needs
        // that, since a negative base with the exponent 1.8 gives NaN. The middle (i = 0) is at
        // height 62 and 16 behind; both ends (i = 9 and -9) are at height 22, 4 ahead and about 24
        // aside.
        const float part = static_cast<float>(i) / 9, far = std::abs(part);
        scarf.push_back({-16 + 20 * far * far, 62 - 40 * std::pow(far, 1.8f), 24 * std::sin(part * 1.7f)});
    }
    puppet.Cord(std::move(scarf), 3, Hex(0xB8E0F8), nearer);
}
void Inspector(Puppet& puppet, const Color& hair, float up) {
    const Color felt = Hex(0x2A3A5A);
    puppet.Disc({0, up + 10, 0}, 23, felt);
    puppet.Cone({0, up + 27, 0}, {0, up + 12, 0}, 8, 10, felt, 14);
    BuildMoustache(puppet, hair, up);
}
void OldGoblin(Puppet& puppet, const Color& hair, float up) { // a crown of spikes round his horn
    BuildLongHair(puppet, hair, up);
    // No spike stands at 0, which leaves the middle of the forehead free for the horn. The tips
    // lie farther out than the feet, mostly sideways: at 80 the foot is 11.8 aside and the tip
    // 17.7.
    for (const float turn : {-80.f, -48.f, -16.f, 16.f, 48.f, 80.f}) {
        const float angle = turn * degree, ahead = std::cos(angle), aside = std::sin(angle);
        puppet.Limb({ahead * 10 - 1, up + 9, aside * 12}, {ahead * 12 - 1, up + 24, aside * 18}, 4.2f, 0.7f,
                    Hex(0x7A2A3A), 12);
    }
    puppet.Limb({9, up + 11, 0}, {12, up + 29, 0}, 3.8f, 0.8f, Hex(0xFFF0C8), 18);
    // These tusks grow upwards out of the mouth: the thick end is the lower one.
    for (const float side : {1.f, -1.f})
        puppet.Limb({14.5f, up - 7.4f, 3.6f * side}, {15.5f, up - 3.6f, 4 * side}, 1.3f, 0.4f, Hex(0xFFFDF2), 14);
}
void FoxWarrior(Puppet& puppet, const Color& hair, float up) {
    BuildLongHair(puppet, hair, up);
    const Place face = FaceAt(up);
    for (const float side : {1.f, -1.f}) {
        // Ears first, then a mark in each of them along nearly the same line, and two short
        // strokes on the cheek. The ear and its mark have separate coordinates, so move them
        // together.
        puppet.Limb({-1, up + 12, 8.4f * side}, {-2, up + 29, 14 * side}, 5.4f, 0.8f, Hex(0xF6F1E8), 10);
        puppet.Mark({4, up + 14, 9.4f * side}, {1, up + 23, 12.4f * side}, {1, 0, 0}, 3, Hex(0xE0647A));
        for (const float low : {-6.f, -13.f}) puppet.DotOn(face, FaceRadius, 50 * side, low, 6, 1.3f, Hex(0xD8433A));
    }
    puppet.DotOn(face, FaceRadius * 1.04f, 0, 26, 3, 3, Hex(0xD8433A));
}
void TigerHunter(Puppet& puppet, const Color& hair, float up) { // with the tiger on his head
    const Color hide = Hex(0xE8962E), stripe = Hex(0x2A1A12);
    // The centre of the tiger's head, not of the man's face. The tiger's eyes, stripes and nose
    // are placed around it by angle and distance.
    const Place middle(0, up + 12, 0);
    puppet.Limb({-2, up + 9, 0}, {0, up + 13, 0}, 15, 13, hide, 12);
    for (const float side : {1.f, -1.f}) {
        puppet.Ball({-3, up + 25, 10 * side}, 4.4f, hide, 12);
        puppet.DotOn(middle, 13.6f, 24 * side, 14, 4.6f, 4.6f, Hex(0xFFE06A));
        // The pupil is at distance 14 and the eye at 13.6, so that the pupil lies on the eye and
        // isn't hidden in it.
        puppet.DotOn(middle, 14, 24 * side, 14, 2, 3, stripe);
        for (const float turn : {62.f, 84.f, 106.f}) puppet.DotOn(middle, 14, turn * side, 14, 2.4f, 8, stripe);
    }
    for (const float high : {38.f, 52.f}) puppet.DotOn(middle, 13.4f, 0, high, 9, 2, stripe);
    puppet.Ball({12.5f, up + 11, 0}, 3.6f, formsIvory, 12);
    // The muzzle reaches 12.5 + 3.6 = 16.1 ahead, so the nose needs a distance of 17 to lie on it.
    puppet.DotOn(middle, 17, 0, 2, 3.4f, 2.4f, stripe);
    BuildMoustache(puppet, hair, up);
}
void DragonsEnvoy(Puppet& puppet, const Color& hair, float up) {
    BuildLongHair(puppet, hair, up);
    BuildHeadband(puppet, up, Hex(0x3FB0A8));
    puppet.Ball({13, up + 9, 0}, 2.6f, Hex(0xFFFFFF), 22);
    for (const float side : {1.f, -1.f}) {
        puppet.Cord({{0, up + 14, 7 * side}, {-1, up + 23, 11 * side}, {-2, up + 32, 19 * side}}, 2.8f, formsGold, 10);
        // The side branch starts at the middle point of the antler above. Move one and the other
        // has to move too, or the branch hangs loose.
        puppet.Cord({{-1, up + 23, 11 * side}, {-1, up + 25, 20 * side}}, 2.2f, formsGold, 10);
    }
}
void JudgeOfTheDead(Puppet& puppet, const Color& hair, float up) {
    FormsCap(puppet, up, 13, 12.4f, Hex(0x8A1E22));
    puppet.Band({-1, up + 8.4f, 0}, 15, 2.6f, formsGold, 20, 0.4f);
    // At up + 16 the cap has narrowed from 15 to about 13.4, so a distance of 14.4 keeps the three
    // gold strokes just outside it.
    for (const float aside : {-26.f, 0.f, 26.f}) puppet.DotOn({-1, up + 16, 0}, 14.4f, aside, 4, 2, 8, formsGold);
    puppet.Disc({-1, up + 30, 0}, 14, Stuff::black);
    BuildBeard(puppet, hair, up, 13);
}
void PrincessBari(Puppet& puppet, const Color& hair, float up) {
    BuildLongHair(puppet, hair, up);
    // The points are 50 apart from -100 to 100, which leaves the back of the crown open.
    for (const float turn : {-100.f, -50.f, 0.f, 50.f, 100.f}) {
        const float angle = turn * degree;
        const Place out(std::cos(angle), 0, std::sin(angle)), foot = out * 11 + Place(-1, up + 11, 0),
                                                              tip = out * 13 + Place(-1, up + 22, 0);
        puppet.Limb(foot, tip, 4.6f, 1, formsGold, 12);
        puppet.Ball(tip + Place(0, 1, 0), 2.1f, Stuff::red, 14);
    }
    puppet.Band({-1, up + 8.6f, 0}, 14.8f, 4, formsGold, 22, 0.4f);
}
void Wrestler(Puppet& puppet, const Color& hair, float up) {
    FormsKnot(puppet, hair, up);
    BuildHeadband(puppet, up, Stuff::blue);
    BuildBandsEnds(puppet, up, {-20, 4, 6}, 5, Stuff::blue);
}
void MountainHunter(Puppet& puppet, const Color&, float up) { // in a cap of fur
    puppet.Limb({-2, up + 6, 0}, {-2, up + 9, 0}, 15.4f, 13.4f, Hex(0x8A5E3A), 12);
    puppet.Band({-1.5f, up + 8, 0}, 15.6f, 5, Hex(0xE2C79A), 20, 0.4f);
}
void Conjurer(Puppet& puppet, const Color&, float up) { // two points, and a star between them
    const Color cloth = Hex(0x4A3A8A);
    FormsCap(puppet, up, 8, 11, cloth);
    // Both points start at up + 14, inside the cap that ends at up + 16, so no gap shows where
    // they meet.
    for (const float side : {1.f, -1.f})
        puppet.Limb({0, up + 14, 8 * side}, {0, up + 30, 13 * side}, 6, 0.9f, cloth, 14);
    puppet.DotOn({-1, up + 12, 0}, 15, 0, 8, 5.4f, 5.4f, formsGold);
}

struct FormFigure {
    std::string_view Word; // the end of the model's name; also names the portrait, which has all that isn't said here
    void (*Head)(Puppet&, const Color& hair, float up);
    int Job;
    // Unlike Robe, this has no value that means "as in the portrait": it's always taken from here.
    uint32_t Trim;
    uint32_t Robe = 0; // 0: the colour that it has in the portrait
};
// FigureLook::Form is an index into this table, so the order of the rows matters to whatever keeps
// that number. A name gets the first row whose word it ends with. The underscore keeps words
// apart: a name ending in "_TigerHunter" doesn't end in "_Hunter". A Robe of 0 means the
// portrait's colour, so pure black can't be asked for here.
constexpr FormFigure formFigures[]{
    {"_Wanderer", Wanderer, FigureJob::Sword, 0xB5392B},
    {"_Man_Herbalist", HerbGatherer, FigureJob::Townsperson, 0xE9E1CC},
    {"_Clown", Clown, FigureJob::Fan, 0xB5392B},
    {"_Hwarang", Hwarang, FigureJob::Sword, 0x6A4690},
    {"_Fairy", Fairy, FigureJob::Townsperson, 0xE0BC66},
    {"_Inspector", Inspector, FigureJob::Sword, 0xE0BC66},
    {"_Goblin", OldGoblin, FigureJob::Club, 0x7A2A3A},
    {"_FoxWarrior", FoxWarrior, FigureJob::Sword, 0xE9E1CC},
    {"_TigerHunter", TigerHunter, FigureJob::Gun, 0xE0BC66},
    {"_DragonGod", DragonsEnvoy, FigureJob::Staff, 0xE0BC66},
    {"_Yama", JudgeOfTheDead, FigureJob::Sword, 0xE0BC66},
    {"_Bari", PrincessBari, FigureJob::Townsperson, 0xB5392B, 0xE8D49A},
    {"_Wrestler", Wrestler, FigureJob::Townsperson, 0xB5392B, 0xE8D2B0},
    {"_Hunter", MountainHunter, FigureJob::Bow, 0xE2C79A},
    {"_Conjurer", Conjurer, FigureJob::Fan, 0xE0BC66},
    {"_MaskDancer", MaskDancer, FigureJob::Needles, 0xB5392B},
};
// Form must be None or a valid index into the table. The result points into that constant table,
// so it stays valid and nobody has to free it.
const FormFigure* FormOfLook(const FigureLook& look) {
    return look.Form == FigureLook::None ? nullptr : &formFigures[look.Form];
}
// Looks the portrait up by the row's word alone, so whatever comes before that word in a model's
// name makes no difference. The result is empty if there's no portrait.
std::optional<BustLook> PortraitOf(const FormFigure& form) {
    return LookOfForm(SpriteName(form.Word));
}
} // namespace

// Turns a model's name into a look: the row gives job, trim and sometimes the robe, the portrait
// gives the rest. Empty if no row fits the name.
std::optional<FigureLook> FormNamed(std::string_view name) {
    const auto* form =
        std::ranges::find_if(formFigures, [&](const FormFigure& known) { return name.ends_with(known.Word); });
    if (form == std::end(formFigures)) return {};
    const std::optional<BustLook> portrait = PortraitOf(*form);
    // A form without a portrait counts as no form. BuildFormsHead relies on this when it reads the
    // portrait's hair without testing for it.
    if (!portrait) return {};
    FigureLook look;
    look.Job = form->Job;
    look.IsWoman = portrait->IsWoman;
    look.Form = static_cast<int>(form - std::begin(formFigures));
    // PrincessBari gets her own 0xE8D49A, while Wanderer, whose row leaves Robe at 0, gets the
    // portrait's robe.
    look.Robe = form->Robe ? Hex(form->Robe) : portrait->Robe;
    look.Trim = Hex(form->Trim);
    return look;
}

// Empty both for a look that has no form and for a form without a portrait.
std::optional<BustLook> PortraitOfForm(const FigureLook& look) {
    const FormFigure* form = FormOfLook(look);
    return form ? PortraitOf(*form) : std::nullopt;
}

// Draws only what belongs to the head. False means that the look has no form and nothing was
// drawn, so the caller can draw another head.
bool BuildFormsHead(Puppet& puppet, const FigureLook& look, float up) {
    const FormFigure* form = FormOfLook(look);
    if (form) form->Head(puppet, PortraitOf(*form)->Hair, up);
    return form;
}
