// Draws people by the clothes that they wear.
#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
using Place = Puppet::Place;
using Shape = WornPiece::Shape;
using enum WornPiece::Making;

// Skeletons pass through the same builders as people. Those builders ask this to thin the arms and
// legs, to swap the head for a skull and to leave out the hair.
bool IsBones(const FigureLook& look) {
    return look.Monster == MonsterKind::Skeleton;
}
// The first match wins. A lifeless figure is pale whatever its form, and a form's own portrait
// goes before bones and before the tones for women and men. Bare hands, bare legs, ears and the
// parting all take their colour from here, so they match the face.
Color SkinOf(const FigureLook& look) {
    if (look.IsLifeless) return Hex(0xC4CCD2);
    if (const auto form = PortraitOfForm(look)) return form->Skin;
    return IsBones(look) ? Hex(0xE6DEC8) : Hex(look.IsWoman ? 0xF4D0B0 : 0xE6B68E);
}
// A villager's own hair goes before that of a form, and only then does the variant pick a tone.
Color HairOf(const FigureLook& look) {
    if (const std::optional<Color> hair = VillagersHair(look)) return *hair;
    if (const auto form = PortraitOfForm(look)) return form->Hair;
    static constexpr uint32_t tones[] = {0x2A211D, 0x3A2820, 0x1F222C, 0x54382A, 0xC9C2B8};
    // Monsters use only the first three tones, people all five: variant 4 gives the pale grey to a
    // person, but 4 % 3 = 1 gives a monster the second tone. The cast to unsigned keeps the index
    // in range for a negative variant too.
    return Hex(tones[static_cast<uint32_t>(look.Variant) % (look.Monster == MonsterKind::None ? 5 : 3)]);
}
Color ClothOf(const WornPiece& piece, const ClothTones& tones) {
    return OfSet(piece, Hex(ClothTone(tones, piece.Make)));
}

// Whether the weapon lies in the hand. Claws are worn on it instead.
bool IsGrip(const FigureLook& look) {
    return WeaponOf(look).Is != Shape::Claws;
}

// --- The body and what is on it

// The direction of an arm from the shoulder to the hand.
Place OnwardTo(const Posture& posture, float side) {
    return ((side > 0 ? posture.Right : posture.Left) - Place(0, 48, 9.5f * side)).Normalized();
}

void BuildHands(Puppet& puppet, const FigureLook& look, const Posture& posture, float side) {
    // X points to the front, Y up and Z to the right of the figure, so `side` is 1 for the right
    // and -1 for the left. The same convention holds in all builders here.
    const Place hand = side > 0 ? posture.Right : posture.Left, onward = OnwardTo(posture, side);
    const WornPiece& gloves = look.Worn[WornPlace::Gloves];
    // A hand that grips a weapon is pulled further forward while the figure faces the viewer, so
    // that the fingers lie over the grip. Claws are worn over the hand, so it keeps the small
    // value.
    const float nearer = IsGrip(look) && puppet.Faces({1, 0, 0}) ? 8 : 2;
    if (gloves.Is != Shape::Gloves) return puppet.Ball(hand + onward * 5, 3.3f, SkinOf(look), nearer);
    // The glove is a little larger than the bare hand (3.7 against 3.3), and the cuff is drawn
    // nearer still, so that it covers the seam between the two.
    puppet.Ball(hand + onward * 4.6f, 3.7f, ClothOf(gloves, GloveTones), nearer + 0.2f);
    puppet.Limb(hand - onward * 1.5f, hand + onward * 1.2f, 4.9f, 4.4f, Hex(ClothTone(CuffTones, gloves.Make)),
                nearer + 0.4f);
}

// Bones and bare feet are asked first, so they win over whatever is worn. BuildLegs uses the
// result for a skirt, for trousers and for a bare leg alike.
Color ClothOfLegs(const FigureLook& look) {
    const WornPiece& worn = look.Worn[WornPlace::Bottom];
    if (IsBones(look) || IsBarefoot(look)) return SkinOf(look);
    if (worn.Is == Shape::Skirt) return Hex(worn.Tone);
    if (worn.Is == Shape::Trousers) return ClothOf(worn, TrouserTones);
    return worn.Is == Shape::Usual ? Hex(0xE2DACA) : Stuff::linen;
}
void BuildSkirt(Puppet& puppet, const Color& cloth, float bob) {
    // The waist moves with the whole bob but the hem with only half of it, so the cloth seems to
    // stretch near the ground: a bob of 2 puts the waist at 40 and the hem at 10.
    puppet.Cone({0, 38 + bob, 0}, {0, 9 + bob * 0.5f, 0}, 10, 17.5f, cloth, -1);
    // Four angles lie around the front (0) and four around the back (3.14). The sides stay plain.
    for (float turn : {-0.9f, -0.3f, 0.3f, 0.9f, 2.2f, 2.8f, 3.4f, 4.1f}) // pleats
        puppet.Mark({std::cos(turn) * 12, 28, std::sin(turn) * 12}, {std::cos(turn) * 16, 12, std::sin(turn) * 16},
                    {std::cos(turn), 0, std::sin(turn)}, 1.2f, Darker(cloth, 0.3f));
}
void BuildLegs(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const WornPiece& worn = look.Worn[WornPlace::Bottom];
    const bool isSkirt = worn.Is == Shape::Skirt,
               isBaggy = worn.Is == Shape::Trousers || isSkirt; // a rider's skirt lies around each leg
    const Color cloth = ClothOfLegs(look);
    // A skirt on foot hides the legs completely, so nothing else is built. In the saddle it falls
    // through to the wide leg below instead.
    if (isSkirt && !look.IsRiding) return BuildSkirt(puppet, cloth, posture.Bob);
    if (look.IsRiding) {
        for (float side : {1.f, -1.f})
            if (!puppet.IsFar(0, side)) // the mount hides the other leg
                puppet.Tube({{{1, 25, 9.5f * side}, isBaggy ? 7.f : 6},
                             {{7, 15, 15.5f * side}, isBaggy ? 6.4f : 5.2f},
                             {{5, 5, 16.5f * side}, isBaggy ? 5 : 4.2f}},
                            cloth, 2);
        return;
    }
    float thigh = isBaggy ? 7 : 4.6f, shin = isBaggy ? 5.4f : 3.8f;
    if (IsBones(look)) {
        thigh = 2;
        shin = 2;
    }
    // The seat of wide trousers joins the two legs. It is a bit nearer than they are (-11 against
    // -12), so their upper ends vanish under it.
    if (isBaggy) puppet.Limb({0, 30 + posture.Bob, 0}, {0, 25 + posture.Bob, 0}, 10, 11, cloth, -11);
    for (float side : {1.f, -1.f}) {
        // Wide trousers end 6 above the foot instead of 4, which leaves room for the band that
        // ties them.
        const Place ankle = posture.Foot(side) + Place(0, isBaggy ? 6.f : 4.f, 0);
        puppet.Limb({0, isBaggy ? 22.f : 20.f, 4.5f * side}, ankle, thigh, shin, cloth, -12);
        if (isBaggy) // tied above the feet
            puppet.Band(ankle + Place(0, 1.2f, 0), 5.3f, 2.4f, worn.Make == Plain ? Hex(0x9A6A3A) : Stuff::red, -5);
    }
}

// Only `Shoes` have a make that counts. Usual footwear has one fixed colour and anything else
// falls back to linen, while makes above `Better` may take the colour of their set.
Color ClothOfShoes(const WornPiece& worn) {
    if (worn.Is == Shape::Usual) return Hex(0x3A2A22);
    if (worn.Is != Shape::Shoes) return Stuff::linen;
    if (worn.Make == Plain) return Hex(0xDDBB70);
    return worn.Make == Better ? Hex(0x9A4E2A) : OfSet(worn, Stuff::black);
}
void BuildShoes(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const WornPiece& worn = look.Worn[WornPlace::Shoes];
    // Bare feet use the same limb as a shoe, only in the colour of the skin.
    const Color boot = IsBarefoot(look) ? SkinOf(look) : ClothOfShoes(worn);
    for (float side : {1.f, -1.f}) {
        // This skips the same side as BuildLegs does for a rider. The two tests must agree, or a
        // foot would hang beside the mount without its leg.
        if (look.IsRiding && puppet.IsFar(0, side)) continue;
        // A rider's foot does not follow the step. It sits right below the lower end of the leg in
        // BuildLegs, which is at (5, 5, 16.5) on the right.
        const Place foot = look.IsRiding ? Place(5, 1, 16.5f * side) : posture.Foot(side);
        const float nearer = look.IsRiding ? 2 : -10;
        puppet.Limb(foot, foot + Place(4, 0, 0), look.IsRiding ? 3.6f : 3.9f, look.IsRiding ? 3 : 3.4f, boot, nearer);
        if (worn.Is != Shape::Shoes) continue;
        if (worn.Make == Plain) puppet.Ball(foot + Place(2, 2.4f, 0), 2.4f, Hex(0x6E5228), nearer + 2);
        if (worn.Make == Better) puppet.Limb(foot + Place(5, 0, 0), foot + Place(9, 4, 0), 2.4f, 1, boot, nearer + 1);
        // The makes are compared by order, so this needs `Fine` and everything better to come
        // after `Plain` and `Better` in the enum.
        if (worn.Make >= Fine) { // high boots with a red rim
            puppet.Limb(foot, foot + Place(-1, 9, 0), 4.4f, 4.8f, boot, nearer + 1);
            puppet.Ball(foot + Place(-1, 10, 0), 4.6f, Stuff::red, nearer + 0.5f);
            puppet.Ball(foot + Place(7, 1, 0), 1.6f, Stuff::iron, nearer + 3);
        }
    }
}

// A coat, jacket or skirt that hangs from `Top` to `Hem`, and what lies on it.
struct Hanging {
    // `Top` must lie above `Hem`, since At divides by their difference. `Narrow` is the radius at
    // the top and `Wide` the one at the hem.
    float Top, Hem, Narrow, Wide;

    // The radius at a height, by the same ConeAt for bands and folds, so that they stay on the
    // cloth when a cut changes. The share runs from 0 at `Top` to 1 at `Hem`: with 46 and 23, the
    // height 34.5 gives 0.5.
    float At(float up) const { return Puppet::ConeAt(Narrow, Wide, (Top - up) / (Top - Hem)); }
    void Build(Puppet& puppet, const Color& cloth, float nearer = 1) const {
        puppet.Cone({0, Top, 0}, {0, Hem, 0}, Narrow, Wide, cloth, nearer);
    }
    // Wraps a band around it at the height `up`. It is drawn with what lies at the height `drawnWith`.
    void Wrap(Puppet& puppet, float up, float width, const Color& color, float drawnWith) const {
        // The band's own depth is taken away and that of `drawnWith` is put in its place. For a
        // belt both heights are the same and only 1.4 remains, while a rim at the hem is sorted as
        // if it lay at the belt.
        const float nearer = 1.4f + puppet.See({0, drawnWith, 0}).Depth - puppet.See({0, up, 0}).Depth;
        // The last value is how much wider the coat is at the lower edge of the band than at the
        // upper one, so the band slopes with the cloth.
        puppet.Band({0, up, 0}, At(up), width, color, nearer, At(up - width / 2) - At(up + width / 2));
    }
    // A fold or seam between two heights, at the angle `turn` from the front, in radians.
    void Fold(Puppet& puppet, float turn, float from, float to, float width, const Color& color) const {
        // `out` points away from the axis at the angle `turn`; (-out.Z, 0, out.X) is at right
        // angles to it and runs along the cloth.
        const Place out(std::cos(turn), 0, std::sin(turn));
        const auto on = [&](float up) { return out * At(up) + Place(0, up, 0); };
        // The fold is a thin wedge: it has a single corner at `from` and opens to the full `width`
        // at `to`.
        puppet.Patch({on(from) + Place(0, 0, 0.2f), on(to) + Place(-out.Z, 0, out.X) * (width / 2),
                      on(to) - Place(-out.Z, 0, out.X) * (width / 2)},
                     out, color, Place(0, (Top + Hem) / 2 + 8, 0));
    }
};

// The sleeves run from the shoulder to the hand of the posture, so both they and the body that
// includes them change with each movement of the arms.
void BuildSleeves(Puppet& puppet, const FigureLook& look, const Posture& posture, const Color& cloth, const Color& cuff,
                  bool isWide) {
    for (auto [hand, side] : {std::pair{posture.Right, 1.f}, {posture.Left, -1.f}}) {
        const Place shoulder(0, posture.ShoulderUp(), 9.5f * side), onward = (hand - shoulder).Normalized();
        if (IsBones(look)) {
            // Bones get a bare arm and no cuff. This leaves before JoinAt, so no join is left open
            // for the other arm.
            puppet.Limb(shoulder, hand, 2.2f, 2, SkinOf(look), 1.5f);
            continue;
        }
        const float wide = isWide ? 6.f : 5.2f;
        puppet.JoinAt((shoulder + hand) * 0.5f);
        puppet.Limb(hand, hand + onward * 2, wide - 0.2f, wide - 0.5f, cuff, 1.4f);
        // The sleeve stops 0.8 short of the hand and the cuff begins right at it. The sleeve is a
        // shade darker than the coat, so an arm in front of the body can still be told from it.
        puppet.Limb(shoulder, hand - onward * 0.8f, 4.8f, wide, Darker(cloth, 0.06f), 1.5f);
        puppet.JoinNoMore();
    }
}

// A collar that is crossed in front, the left side over the right one.
void BuildCollar(Puppet& puppet, const Color& color, float bob) {
    // A strip runs from `fromZ` at the neck to `toZ` at its lower end. `depth` only decides which
    // of the strips lies on top.
    const auto strip = [&](float fromZ, float toZ, float low, float depth) {
        puppet.Patch({{8.6f, 53 + bob, fromZ - 1.7f},
                      {8.6f, 53 + bob, fromZ + 1.7f},
                      {12, low + bob, toZ + 1.2f},
                      {12, low - 1.4f + bob, toZ - 1.2f}},
                     {1, 0, 0}, color, Place(depth, 40, 0));
    };
    strip(4.2f, 0.8f, 43.5f, 9);
    // The left strip starts at Z -4.2, crosses the middle to 2.4 and reaches lower than the right
    // one. Its larger depth, 9.5 against 9, puts it on top.
    strip(-4.2f, 2.4f, 37, 9.5f);
}

// What is worn above the legs.
struct TopWear {
    // A reference into the look, not a copy, so the look must outlive this object.
    const WornPiece& Worn;
    // The members are set in the order of their declaration. `IsArmour` reads `IsJacket`, and all
    // of them read `Worn`, so those must stay declared first.
    bool IsJacket, IsArmour;
    bool IsLong; // down to the feet
    bool IsGown; // a short jacket over a wide skirt

    explicit TopWear(const FigureLook& look)
        : Worn(look.Worn[WornPlace::Top]), IsJacket(Worn.Is == Shape::Jacket), IsArmour(IsJacket && Worn.Make >= Fine),
          IsLong(Worn.Is == Shape::Usual || Worn.Is == Shape::Robe),
          IsGown(Worn.Is == Shape::Usual && look.IsWoman && !look.IsRiding) {}

    // Usual clothes take the colour of the figure's own robe. Without a jacket or robe there is an
    // undershirt: linen with a tint of that same colour, so the figure stays recognisable.
    Color Cloth(const FigureLook& look) const {
        if (Worn.Is == Shape::Usual) return look.Robe;
        if (Worn.Is == Shape::Robe) return Hex(Worn.Tone);
        return IsJacket ? ClothOf(Worn, JacketTones) : Mixed(Stuff::linen, look.Robe, 0.45f);
    }
    Color Sash(const FigureLook& look) const {
        if (Worn.Is == Shape::Usual) return look.Trim;
        if (Worn.Is == Shape::Robe) return Stuff::red;
        if (!IsJacket) return Hex(0xD8CDB4);
        if (Worn.Make == Plain) return Hex(0x9A6A3A);
        return Worn.Make == Better ? Stuff::red : Stuff::black;
    }
    // The order of the tests matters. A gown also counts as `IsLong`, so it must be asked before
    // the long cuts, or its short jacket would reach the feet. Riding goes before everything,
    // because the saddle fixes the hem for all clothes.
    Hanging Cut(const FigureLook& look, float bob) const {
        constexpr float narrow = 9.5f;
        const float top = 46 + bob;
        if (look.IsRiding) return {top, 20, narrow, 13};
        if (IsGown) return {top, 32 + bob, narrow, 12.4f};
        if (IsArmour) return {top, 17 + bob, narrow, 15};
        if (!IsLong) return {top, 23 + bob, narrow, 13.6f};
        if (IsBarefoot(look)) return {top, 20 + bob, narrow, 14.2f};
        const bool isOverSkirt = Worn.Is == Shape::Robe && look.Worn[WornPlace::Bottom].Is == Shape::Skirt;
        // A robe over a skirt ends at 22 so that the skirt shows below it; otherwise it goes down
        // to 11. With a bob of 2, a woman's long robe runs from 48 to 12 and is 18 wide at the
        // hem.
        return {top, isOverSkirt ? 22 + bob : 11 + bob * 0.5f, narrow, look.IsWoman ? 18.f : 15.f};
    }
};

void BuildGownsSkirt(Puppet& puppet, const Color& cloth, float bob) {
    // The skirt starts at 40, well above the jacket's hem at 32, and is built with -1 where the
    // jacket has 1. The jacket therefore covers its upper edge and no gap can show between them.
    // The folds start at 31, just below that hem.
    const Hanging skirt{40 + bob, 9 + bob * 0.5f, 10, 19};
    const Color tone = Mixed(cloth, Stuff::cotton, 0.62f);
    skirt.Build(puppet, tone, -1);
    for (float turn : {-1.1f, -0.4f, 0.4f, 1.1f, 2.1f, 2.8f, 3.5f, 4.2f})
        skirt.Fold(puppet, turn, 31 + bob, 13, 2.4f, Darker(tone, 0.18f));
}
void BuildStuds(Puppet& puppet, float bob) { // studs over the plates, and a buckle
    for (float turn : {-0.75f, -0.25f, 0.25f, 0.75f, 2.4f, 2.9f, 3.4f, 3.9f})
        for (float up : {45.f, 39.f, 30.f, 24.f})
            puppet.Dot(Place(std::cos(turn) * 12, up + bob, std::sin(turn) * 12), {std::cos(turn), 0, std::sin(turn)},
                       2.6f, 2.6f, Stuff::gold);
    puppet.Dot({12.6f, 33.5f + bob, 0}, {1, 0, 0}, 6, 5.4f, Stuff::brass);
}
void BuildQuilting(Puppet& puppet, const Color& cloth, float bob) {
    for (float turn : {-0.8f, -0.1f, 0.6f, 2.4f, 3.1f, 3.8f})
        for (float slope : {-0.35f, 0.35f})
            puppet.Mark({std::cos(turn) * 11, 44 + bob, std::sin(turn) * 11},
                        {std::cos(turn + slope) * 12.6f, 27 + bob, std::sin(turn + slope) * 12.6f},
                        {std::cos(turn), 0, std::sin(turn)}, 0.9f, Lighter(cloth, 0.45f));
}

// Clothes above the legs, with their sleeves.
void BuildBody(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const TopWear wear(look);
    const WornPiece& worn = wear.Worn;
    const Color cloth = wear.Cloth(look), sash = wear.Sash(look);
    const float bob = posture.Bob;
    const Hanging coat = wear.Cut(look, bob);
    if (wear.IsGown) BuildGownsSkirt(puppet, cloth, bob);
    coat.Build(puppet, cloth);
    const float belt = 35 + bob;
    // A gown has no belt; it gets a ribbon further below instead.
    if (!wear.IsGown) coat.Wrap(puppet, belt, wear.IsArmour ? 4.6f : 3.6f, sash, belt);
    if (wear.IsLong && !wear.IsGown && !look.IsRiding) { // a robe is open in front, and has a slit behind
        // The slits end 2.6 above the hem, so that they do not stick out below the coat.
        coat.Fold(puppet, 0.16f, 33 + bob, coat.Hem + 2.6f, 1.6f, Darker(cloth, 0.35f));
        coat.Fold(puppet, 3.14f, 28 + bob, coat.Hem + 2.6f, 2, Darker(cloth, 0.35f));
    }
    if (wear.IsArmour) BuildStuds(puppet, bob);
    if (wear.IsJacket && worn.Make == Better) BuildQuilting(puppet, cloth, bob);
    BuildCollar(puppet, wear.IsArmour ? Stuff::brass : Stuff::cotton, bob);
    // The ribbon of a gown, or the ends of a belt.
    if (wear.IsGown || worn.Is == Shape::None || (wear.IsJacket && !wear.IsArmour)) {
        const float from = bob + (wear.IsGown ? 39.f : 35.f), low = bob + (wear.IsGown ? 21.f : 26.f);
        // The two ends hang side by side, and the one further to the side also ends higher by the
        // same amount, so that they do not look like a single strip.
        for (const float aside : {0.8f, 3.4f})
            puppet.Patch({{12, from, 1.4f}, {12, from, 3}, {14, low + aside, aside + 2.4f}, {14, low + aside, aside}},
                         {1, 0, 0}, sash);
    }
    const auto rim = [&](float width, const Color& color) {
        // The lower edge stays 0.8 above the hem whatever the width. A rim of 3.4 on a hem at 23
        // has its middle at 25.5 and its lower edge at 23.8.
        coat.Wrap(puppet, coat.Hem + width / 2 + 0.8f, width, color, belt);
    };
    if (wear.IsJacket && worn.Make == Plain && look.Job) rim(3.4f, look.Robe); // in the colour of the class
    if (worn.Grade >= 4) rim(2.4f, Stuff::gold);                               // rare things and all better ones
    // The test keeps the index from going below zero. A shine of 1 takes the first tone, 2 and
    // more the second, while the size of the glow keeps growing with the shine. It lies far behind
    // everything else.
    if (worn.Shine > 0)
        puppet.Glow({0, 36, 0}, 27 + 3 * worn.Shine, Hex(ShineTones[std::min<size_t>(worn.Shine, 2) - 1], 0.5f), -60);
    BuildSleeves(puppet, look, posture, cloth, wear.IsArmour ? Stuff::iron : Mixed(cloth, Stuff::cotton, 0.7f),
                 wear.IsLong);
}

void BuildShoulders(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const WornPiece& worn = look.Worn[WornPlace::Shoulders];
    if (worn.Is != Shape::Pauldrons) return;
    const Color tone = ClothOf(worn, PauldronTones);
    // Each better make adds to the one before: `Better` puts a second, lighter plate on the first,
    // and `Fine` adds a brass knob to both. The plates point along the upper arm, so they turn
    // with the hands.
    for (float side : {1.f, -1.f}) {
        const Place hand = side > 0 ? posture.Right : posture.Left, at(0, posture.ShoulderUp(), 10.5f * side);
        const Place onward = (hand - at).Normalized();
        puppet.Limb(at, at + onward * (worn.Make == Plain ? 5 : 8), 6.4f, worn.Make == Plain ? 6 : 7, tone, 3);
        if (worn.Make >= Better) puppet.Limb(at, at + onward * 3, 6, 6.2f, Lighter(tone, 0.15f), 4);
        if (worn.Make >= Fine) puppet.Ball(at + onward * 4 + Place(0, 0, 5 * side), 1.8f, Stuff::brass, 7);
    }
}

// --- The head

// The hair around the face. It begins high above the eyes; women have a parting.
void BuildHairline(Puppet& puppet, const FigureLook& look, const Color& hair, float up) {
    // All of the hair up to JoinNoMore belongs to one join, so that its pieces do not sort apart
    // from each other as the head turns.
    puppet.JoinAt({4.5f, up + 10, 0});
    puppet.Limb({4.2f, up + 12, -4.6f}, {4.2f, up + 12, 4.6f}, 5, 5, hair, 4);
    for (const float side : {1.f, -1.f}) {
        puppet.Tube({{{7.5f, up + 9.4f, 0}, 3},
                     {{6.5f, up + (look.IsWoman ? 7.6f : 9.4f), 6 * side}, 3.4f},
                     {{2.5f, up + (look.IsWoman ? 1.f : 4.f), 11.4f * side}, 3}},
                    hair, 4);
        // A side counts as the visible one only when the other side is far. Seen straight from the
        // front neither is, so the temples stay free and the face is not narrowed.
        if (!puppet.IsFar(0, -side)) continue;
        // On the visible side the hair also covers the temple and goes behind the ear.
        puppet.Ball({-4.6f, up + 4.5f, 3 * side}, 10.6f, hair, 4);
        puppet.Limb({-2, up + 9, 0}, {3, up + 9.4f, 2 * side}, 8, 5.4f, hair, 4);
        puppet.Limb({-2, up + 2, 9 * side}, {-1.5f, up - 5, 9 * side}, 4.5f, 2.6f, hair, 4);
    }
    puppet.JoinNoMore();
    if (look.IsWoman) // the parting, which lies below any headgear
        puppet.Patch({{10.4f, up + 8, -0.45f}, {10.4f, up + 8, 0.45f}, {5, up + 16, 0.45f}, {5, up + 16, -0.45f}},
                     {1, 0, 0}, Mixed(hair, SkinOf(look), 0.45f), Place(4.5f, up + 37, 0));
    // Both directions lie about 18 degrees to either side of the front. Only when neither faces
    // the viewer does this large ball cover the back of the head.
    if (!puppet.Faces({0.9f, 0, 0.3f}) && !puppet.Faces({0.9f, 0, -0.3f}))
        puppet.Ball({0, up + 3.2f, 0}, 15, hair, 8); // from behind, hardly more than a cheek can be seen
}

void BuildSkull(Puppet& puppet, const Color& bone, float up) {
    const Place face = FaceAt(up);
    const Color dark = Hex(0x241712);
    puppet.Ball(face, FaceRadius, bone, 4.5f);
    for (const float side : {1.f, -1.f}) {
        puppet.DotOn(face, FaceRadius, 25 * side, 1, 6, 5.6f, dark);
        puppet.DotOn(face, FaceRadius * 1.02f, 25 * side, 1, 2.4f, 2.6f, Hex(0x7FE3F2));
        // With both sides this makes four dark gaps, at 5 and 16 degrees to the left and right of
        // the middle.
        for (const float tooth : {5.f, 16.f}) puppet.DotOn(face, FaceRadius, tooth * side, -26, 1.3f, 4, dark);
    }
}

void BuildHead(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const Color skin = SkinOf(look), hair = HairOf(look);
    const float up = posture.HeadUp();
    if (IsBones(look)) return BuildSkull(puppet, skin, up);
    const Place face = FaceAt(up);
    constexpr float radius = FaceRadius;
    // The hair at the back goes in with 2 and the face with 4.5, so the face lies in front of it;
    // the hairline is then laid around the face.
    puppet.Ball({-2.5f, up + 3, 0}, 14.6f, hair, 2);
    puppet.Ball(face, radius, skin, 4.5f);
    BuildHairline(puppet, look, hair, up);
    for (const float side : {1.f, -1.f}) {
        // The marks on the face are placed by angles: first to the side, then up. Eyes, brows,
        // blush and mouth so stay on the ball as the head turns.
        puppet.DotOn(face, radius, 25 * side, 1, 4.8f, 6.4f, Hex(look.IsLifeless ? 0x8A1E2A : 0x241712));
        puppet.DotOn(face, radius, 26 * side, 26, look.IsWoman ? 6.4f : 7, look.IsWoman ? 1.3f : 2,
                     look.IsWoman ? Mixed(hair, skin, 0.3f) : hair);
        if (puppet.Faces({0, 0, side})) puppet.Ball({-0.6f, up - 3.4f, 12.4f * side}, 2.9f, skin, 9); // an ear
        // The 3 degrees are not multiplied by `side`, so both glints are shifted the same way, as
        // from one light. The larger radius lifts them in front of the eyes.
        puppet.DotOn(face, radius * 1.08f, 25 * side + 3, 8, 1.7f, 2, Hex(0xFFFFFF));
        if (!look.IsLifeless) puppet.DotOn(face, radius * 0.96f, 50 * side, -9, 5, 2.6f, Hex(0xE2705A, 0.36f));
    }
    puppet.DotOn(face, radius, 0, -20, 3.2f, 1.3f, Hex(look.IsLifeless ? 0x4A2A3A : 0xA2503E));
}

// What the men of a class wear on their heads.
struct UsualCap {
    // A plain function pointer, so the lambdas in UsualCapOf must not capture anything. What they
    // need comes in through the parameters.
    void (*Build)(Puppet& puppet, const FigureLook& look, float up);
    bool IsHat = false; // it hides the knot of the hair; all others are only a band
};
// This gives both the drawing and whether it is a hat, so that BuildHeadwear and BuildHair cannot
// disagree about the class. A class with its own hat must set the second value, or the knot of the
// hair would poke through it.
UsualCap UsualCapOf(int job) {
    switch (job) {
    case FigureJob::Bow: // a feather in the band
        return {[](Puppet& puppet, const FigureLook&, float up) {
            BuildHeadband(puppet, up, Hex(0x2C7F60));
            puppet.Limb({-4, up + 12, 9}, {-12, up + 30, 11}, 2.6f, 0.8f, Hex(0xEDE6D6), 4);
        }};
    case FigureJob::Fan: // the scholar's hat
        return {[](Puppet& puppet, const FigureLook&, float up) { BuildCap(puppet, {.Is = Shape::Gat}, up); }, true};
    case FigureJob::Staff: // a straw cone against sun and rain
        return {[](Puppet& puppet, const FigureLook&, float up) {
                    puppet.Cone({0, up + 24, 0}, {0, up + 6, 0}, 2, 23, Hex(0xD8B470), 14);
                },
                true};
    case FigureJob::Gun: return {[](Puppet& puppet, const FigureLook&, float up) { BuildFeltHat(puppet, up); }, true};
    case FigureJob::Needles: // the healer's cap, folded in front
        return {[](Puppet& puppet, const FigureLook&, float up) {
                    puppet.Cone({-1.5f, up + 21, 0}, {-1.5f, up + 8, 0}, 8.4f, 14, Hex(0x3E5A60), 14);
                    BuildHeadband(puppet, up, Hex(0xE9E3D3));
                },
                true};
    default:
        return {[](Puppet& puppet, const FigureLook& look, float up) {
            BuildHeadband(puppet, up, look.Job == FigureJob::Claws ? Stuff::red : look.Trim);
        }};
    }
}

// The hair that can be seen around a hat.
void BuildHair(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    // These have headgear or hair of their own, or none at all, and get it in BuildHead or
    // BuildHeadwear.
    if (IsBones(look) || look.Monster == MonsterKind::Soldier || VillagersHair(look) || PortraitOfForm(look)) return;
    const WornPiece& cap = look.Worn[WornPlace::Cap];
    const Color hair = HairOf(look);
    const float up = posture.HeadUp();
    const Place top(-1, up + 15, 0);
    // Usual headgear does not count as covering here, because for men it depends on the class
    // whether that is a hat.
    const bool isCovered = cap.Is != Shape::None && cap.Is != Shape::Usual;
    if (look.IsWoman) {
        // Long hair falls below any hat, so it is drawn before the test. Only the bun with its pin
        // needs a free head.
        BuildLongHair(puppet, hair, up, posture.Stride);
        if (isCovered) return;
        puppet.Ball(top + Place(-5, 2, 0), 6.5f, hair, 2);
        puppet.Cord({top + Place(-5, 3, -11), top + Place(-5, 4, 11)}, 1.8f, Stuff::brass, 8);
        puppet.Ball(top + Place(-5, 4, 11.5f), 2.2f, look.Variant % 2 ? Stuff::red : Hex(0x4FBF98), 9);
        return;
    }
    if (isCovered) return;
    // Without any cap the knot always shows, even for a class whose usual cap is a hat.
    if (cap.Is == Shape::None || !UsualCapOf(look.Job).IsHat) puppet.Ball(top + Place(-2, 4, 0), 5.4f, hair, 2);
}

void BuildHeadwear(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    const float up = posture.HeadUp();
    // Both return whether they have drawn the head. The first that does ends the work, so no
    // second hat is put on top.
    if (BuildVillagersHead(puppet, look, up) || BuildFormsHead(puppet, look, up)) return;
    if (look.Monster == MonsterKind::Bandit) {
        // A cloth over nose and mouth, which leaves the eyes free.
        const Color mask = Hex(0x2F4A3E);
        puppet.Tube({{{6, up - 11, -7}, 3.2f}, {{10, up - 12.4f, 0}, 4.4f}, {{6, up - 11, 7}, 3.2f}}, mask, 16);
        puppet.Limb({-10, up - 2, 3}, {-16, up - 9, 5}, 2.4f, 3.4f, mask, 2);
    }
    if (look.Monster == MonsterKind::Soldier || IsBones(look)) {
        puppet.Cone({0, up + 20, 0}, {0, up + 4, 0}, 4, 16, Hex(0x7E8A96), 12);
        puppet.Band({0, up + 6, 0}, 15.2f, 3.4f, Stuff::brass, 20, 0.7f);
        // A helmet replaces any cap, so this leaves here. The bandit's mask above does not: he
        // also gets the headgear that follows.
        return puppet.Limb({0, up + 22, 0}, {-7, up + 26, 0}, 2, 3.6f, Stuff::red, 12);
    }
    const WornPiece& cap = look.Worn[WornPlace::Cap];
    if (cap.Is == Shape::None && !look.IsWoman) BuildHeadband(puppet, up, Hex(0x4A4652));
    if (cap.Is != Shape::Usual)
        BuildCap(puppet, cap, up);
    else if (!look.IsWoman)
        UsualCapOf(look.Job).Build(puppet, look, up);
}
} // namespace

// The light of a spell over the free hand.
static void BuildSpell(Puppet& puppet, const FigureLook& look, const Posture& posture) {
    if (posture.Casts) puppet.Glow(posture.Left + Place(3, 5, 0), 17, Lighter(look.Trim, 0.3f).WithAlpha(0.9f), 20);
}

bool IsShieldOnBack(const FigureLook& look) {
    return WeaponOf(look).Is == Shape::Bow;
}
// The drawing, the key and the joint of a shield all take its place from here. If one of them
// worked it out by itself, a shared drawing could be put in the wrong spot. An archer needs the
// left hand for the bow, so there it hangs on the back.
static Place PlaceOfShield(const FigureLook& look, const Posture& posture) {
    return IsShieldOnBack(look) ? Place(-9, 42 + posture.Bob, -13) : posture.Left;
}

// What a part is built from must also be in its key below: people with the same key share one drawing. The test
// FigureArt.PeopleShareOnlyPartsThatLookTheSame compares them; a new kind of clothes belongs among its people.
static void BuildPart(Puppet& puppet, PersonPart part, const FigureLook& look, const Posture& posture) {
    switch (part) {
    case PersonPart::Legs: return BuildLegs(puppet, look, posture);
    case PersonPart::Shoes: return BuildShoes(puppet, look, posture);
    case PersonPart::Body: return BuildBody(puppet, look, posture);
    case PersonPart::RightHand: return BuildHands(puppet, look, posture, 1);
    case PersonPart::LeftHand: return BuildHands(puppet, look, posture, -1);
    case PersonPart::Shoulders: return BuildShoulders(puppet, look, posture);
    case PersonPart::Hair: return BuildHair(puppet, look, posture);
    case PersonPart::Head: return BuildHead(puppet, look, posture);
    case PersonPart::Cap: return BuildHeadwear(puppet, look, posture);
    case PersonPart::Weapon: {
        // A gripped weapon is moved 4 along the arm, into the ball of the hand that BuildHands
        // sets about 5 beyond the wrist. Claws start at the wrist itself.
        const float far = IsGrip(look) ? 4.f : 0;
        return BuildWeapon(puppet, WeaponOf(look), posture.Right + OnwardTo(posture, 1) * far,
                           posture.Left + OnwardTo(posture, -1) * far, posture.Along, posture.DrawsBow);
    }
    case PersonPart::Shield:
        return BuildShield(puppet, look.Worn[WornPlace::Shield], PlaceOfShield(look, posture), IsShieldOnBack(look));
    case PersonPart::MountBehind: // BuildMount draws both
    case PersonPart::MountBefore:
    case PersonPart::Count: return;
    }
}

// The viewing angle, the pose and the state are not part of the key. It only tells looks apart
// that are seen from the same side at the same moment.
uint64_t KeyOfPart(PersonPart part, const FigureLook& look, const Posture& posture) {
    const auto worn = [&](WornPlace place) { return look.Worn[place].Number(); };
    const auto isWorn = [&](WornPlace place, Shape shape) { return look.Worn[place].Is == shape; };
    // The skin and the hair follow from these.
    const uint64_t face = KeyOfAll(look.IsWoman, look.Variant, look.Trade, look.Form, look.IsLifeless),
                   person = KeyOfAll(face, look.Job), bareSkin = IsBarefoot(look) ? face : 0;
    // Only the arms and what they hold move differently with each class and weapon. All else in a posture is the same
    // for everybody who is in the same step of the same pose.
    const auto at = [](const Place& place) { return KeyOfAll(place.X, place.Y, place.Z); };
    const auto hands = [&] { return KeyOfAll(at(posture.Right), at(posture.Left)); };
    switch (part) {
    case PersonPart::Legs: return KeyOfAll(worn(WornPlace::Bottom), bareSkin);
    case PersonPart::Shoes: return KeyOfAll(worn(WornPlace::Shoes), bareSkin);
    case PersonPart::Body: {
        // The bottom matters to the body in this one case, because a robe over a skirt has a
        // shorter hem. Putting the whole piece into the key would split drawings that look the
        // same.
        const bool isOverSkirt = isWorn(WornPlace::Top, Shape::Robe) && isWorn(WornPlace::Bottom, Shape::Skirt);
        return KeyOfAll(worn(WornPlace::Top), isOverSkirt, RgbOf(look.Robe), RgbOf(look.Trim), look.IsWoman, hands(),
                        bareSkin, look.Job != FigureJob::Townsperson);
    }
    case PersonPart::RightHand:
    case PersonPart::LeftHand:
        // Gloves hide the skin, so with them the face does not matter and hands are shared between
        // people.
        return KeyOfAll(isWorn(WornPlace::Gloves, Shape::Gloves) ? worn(WornPlace::Gloves) : face, hands());
    case PersonPart::Shoulders: return KeyOfAll(worn(WornPlace::Shoulders), hands());
    case PersonPart::Head: return face;
    case PersonPart::Hair: // a hat hides some of the hair, and the hat of each class hides another part of it
        return KeyOfAll(isWorn(WornPlace::Cap, Shape::Usual) ? person : face, look.Worn[WornPlace::Cap].IsThere());
    case PersonPart::Cap:
        // Here the class chooses the headgear and the trim can colour its band, so both are
        // needed. With a worn cap neither of them changes the picture.
        if (isWorn(WornPlace::Cap, Shape::Usual)) return KeyOfAll(person, RgbOf(look.Trim));
        // Without a hat, only men have a band around their hair. Trades and forms always have their own headgear.
        return KeyOfAll(worn(WornPlace::Cap), isWorn(WornPlace::Cap, Shape::None) && look.IsWoman, look.Trade,
                        look.Form);
    case PersonPart::Weapon: return KeyOfAll(WeaponOf(look).Number(), hands(), at(posture.Along), posture.DrawsBow);
    case PersonPart::Shield:
        return KeyOfAll(worn(WornPlace::Shield), at(PlaceOfShield(look, posture)), IsShieldOnBack(look));
    case PersonPart::MountBehind:
    case PersonPart::MountBefore:
    case PersonPart::Count: break;
    }
    return KeyOfAll(look.Mount, look.Neck);
}

// Builds all parts into one puppet, in contrast to PartOf, which gives each its own. The light of
// the spell is added before the lean is set, and PartOf keeps the same order.
void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const Posture posture = Posture::Of(look, moment);
    BuildSpell(puppet, look, posture);
    puppet.Lean(posture.Lean);
    // This counts on the parts being numbered from 0 without gaps, with `Count` as the last.
    for (int part = 0; part < static_cast<int>(PersonPart::Count); ++part)
        BuildPart(puppet, static_cast<PersonPart>(part), look, posture);
}

// --- Drawing people in layers

std::vector<PersonPart> PartsInOrder(const FigureLook& look, const Posture& posture, float degrees) {
    using enum PersonPart;
    const Puppet seen(degrees);
    // From behind, a hand and the weapon in it are hidden by the body, so they must be drawn before it.
    const auto isBehind = [&](Place hand) { return seen.See({hand.X, 0, hand.Z}).Depth < -3; };
    const bool isRightHidden = isBehind(posture.Right), isLeftHidden = isBehind(posture.Left);
    const PersonPart holding = WeaponOf(look).Is == Shape::Bow ? LeftHand : RightHand;
    const bool isWeaponHidden = holding == LeftHand ? isLeftHidden : isRightHidden;
    const float towards = seen.See({1, 0, 0}).Depth;
    const bool showsFace = towards > 0.3f;
    // Skirts cover the shoes, and so do trousers when they are seen from behind.
    const bool coversShoes = look.Worn[WornPlace::Bottom].Is == Shape::Skirt || (towards < -0.3f && !look.IsRiding);

    std::vector<PersonPart> parts;
    // No part is added twice: where one appears in two places below, the two conditions exclude
    // each other. `Count` is therefore always enough room.
    parts.reserve(static_cast<size_t>(Count));
    const auto add = [&](PersonPart part, bool isThere = true) {
        if (isThere) parts.push_back(part);
    };
    const bool hasWeapon = look.Worn[WornPlace::Weapon].IsThere(),
               hasShield = look.Worn[WornPlace::Shield].Is == Shape::Shield,
               isShieldHidden = IsShieldOnBack(look) ? seen.See({-1, 0, 0}).Depth < 0.1f : isLeftHidden;
    // Where a hand is drawn: a hidden one before the body, a visible one after it, or over the weapon that it holds.
    enum class HandLies { Hidden, Free, OnWeapon };
    // A visible hand that grips the weapon is drawn after it, so the fingers close around the
    // grip. With claws the hand counts as free and comes first, so the claws lie over it.
    const auto placeOf = [&](PersonPart hand, bool isHidden) {
        const bool holds = hand == holding && hasWeapon && IsGrip(look);
        return isHidden ? HandLies::Hidden : holds ? HandLies::OnWeapon : HandLies::Free;
    };
    const HandLies right = placeOf(RightHand, isRightHidden), left = placeOf(LeftHand, isLeftHidden);
    const auto addHands = [&](HandLies place) {
        add(RightHand, right == place);
        add(LeftHand, left == place);
    };
    // The order runs from far to near. On foot, facing the viewer, with a sword and trousers and
    // both hands visible, it is: hair, legs, shoes, body, left hand, head, cap, weapon, right
    // hand.
    add(MountBehind, look.IsRiding);
    add(Weapon, hasWeapon && isWeaponHidden);
    add(Shield, hasShield && isShieldHidden);
    addHands(HandLies::Hidden);
    add(Hair, showsFace);
    // A rider's legs lie over the coat, while on foot the coat hangs over the legs.
    add(Body, look.IsRiding);
    add(Shoes, coversShoes);
    add(Legs);
    add(Shoes, !coversShoes);
    add(Body, !look.IsRiding);
    add(Shoulders, look.Worn[WornPlace::Shoulders].Is == Shape::Pauldrons);
    addHands(HandLies::Free);
    add(Head);
    add(Hair, !showsFace);
    add(Cap);
    add(Weapon, hasWeapon && !isWeaponHidden);
    addHands(HandLies::OnWeapon);
    add(Shield, hasShield && !isShieldHidden);
    add(MountBefore, look.IsRiding);
    return parts;
}

Puppet PartOf(const FigureLook& look, const FigureMoment& moment, PersonPart part, float degrees) {
    Puppet puppet(degrees);
    puppet.SetState(look.State);
    if (IsOfMount(part)) {
        constexpr float riderDepth = 12; // parts of the mount that are nearer to the viewer than this cover the rider
        // The whole mount is built for both of its parts, and each keeps only its side of
        // `riderDepth`. The rider is drawn between the two.
        BuildMount(puppet, look.Mount, moment, look.Neck);
        if (part == PersonPart::MountBehind)
            puppet.KeepBetween(-1e6f, riderDepth);
        else
            puppet.KeepBetween(riderDepth, 1e6f);
        return puppet;
    }
    const Posture posture = Posture::Of(look, moment);
    // The light has no part of its own and goes with the body, so that it is drawn exactly once.
    if (part == PersonPart::Body) BuildSpell(puppet, look, posture);
    puppet.Lean(posture.Lean);
    BuildPart(puppet, part, look, posture);
    return puppet;
}

// Gives the point by which one drawing of a part can be moved from step to step. An empty result
// means that the part changes its shape and needs a drawing for each step.
std::optional<Place> JointOf(const FigureLook& look, FigurePose pose, const Posture& posture, PersonPart part) {
    constexpr float upright = 17; // up to this angle, in degrees, the body counts as upright
    if (std::abs(posture.Lean) > upright || pose == FigurePose::Die) return {};
    const bool stands = pose == FigurePose::Stand;
    switch (part) {
    case PersonPart::Hair:
        if (look.IsWoman && pose == FigurePose::Walk) return {}; // her hair swings, so each step needs a drawing
        [[fallthrough]];
    case PersonPart::Head:
    case PersonPart::Cap: return Place(0, posture.HeadUp(), 0);
    case PersonPart::Shoulders: return Place(0, posture.ShoulderUp(), 0);
    case PersonPart::RightHand: return posture.Right;
    case PersonPart::LeftHand: return posture.Left;
    case PersonPart::Shield: return PlaceOfShield(look, posture);
    case PersonPart::Weapon: {
        const Shape weapon = WeaponOf(look).Is;
        // In an attack the weapon turns with the swing, and claws follow the arm as soon as the
        // figure does not just stand, so moving one drawing would not do.
        if (pose == FigurePose::Attack || (weapon == Shape::Claws && !stands)) return {};
        // Also drawn for each step, because the string moves.
        if (weapon == Shape::Bow && pose == FigurePose::Cast) return {};
        return weapon == Shape::Bow ? posture.Left : posture.Right;
    }
    // The sleeves belong to the body and bend with the arms, so it can be shared only while
    // standing. The height is the top of the coat in TopWear::Cut.
    case PersonPart::Body: return stands ? std::optional(Place(0, 46 + posture.Bob, 0)) : std::nullopt;
    case PersonPart::Legs:
    case PersonPart::Shoes: return stands ? std::optional(Place()) : std::nullopt;
    default: return {};
    }
}

// Where the seat of the mount appears on the screen. On foot it is the origin, so callers need not
// ask whether anybody rides.
Puppet::Seen SeatSeen(const FigureLook& look, float degrees) {
    return Puppet(degrees).See(look.IsRiding ? SeatOf(look.Mount) : Place());
}

// Monsters and people in nothing but their usual clothes are drawn as one puppet; only worn things
// make the layers worthwhile.
bool IsInParts(const FigureLook& look) {
    return look.Monster == MonsterKind::None && !look.Worn.IsUsual();
}
void DrawFigure(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees) {
    if (!IsInParts(look)) {
        Puppet puppet(degrees);
        puppet.SetState(look.State);
        // The mount comes first, because it returns how far what is built after it must be moved
        // to sit in the saddle.
        if (look.IsRiding && IsPerson(look)) puppet.MoveAll(BuildMount(puppet, look.Mount, moment, look.Neck));
        if (IsPerson(look)) BuildPerson(puppet, look, moment);
        if (look.Monster != MonsterKind::None) BuildMonster(puppet, look, moment);
        return puppet.Draw(pen);
    }
    const Puppet::Seen seat = SeatSeen(look, degrees);
    for (PersonPart part : PartsInOrder(look, Posture::Of(look, moment), degrees)) {
        pen.Save();
        // Parts of a rider are built as if on the ground and moved to the seat here. The mount's
        // own parts are in place already. Save and Restore around each part keep the shifts from
        // adding up.
        if (!IsOfMount(part)) pen.Translate(seat.X, seat.Y);
        PartOf(look, moment, part, degrees).Draw(pen);
        pen.Restore();
    }
}
