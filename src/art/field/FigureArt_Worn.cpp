// What people hold in their hands and wear on their heads. Each piece looks like its icon.
#include <numbers>

#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
using Place = Puppet::Place;
using Shape = WornPiece::Shape;
using enum WornPiece::Making;

// The colour of a piece by its quality; `tones` has one for each of the four.
Color Of(const WornPiece& piece, const WeaponTones& tones) {
    // The tone for the quality is only the input: OfSet has the last word on the colour.
    return OfSet(piece, Hex(WeaponTone(tones, piece.Make)));
}

// Enhanced pieces glow along their length.
void Shine(Puppet& puppet, const WornPiece& piece, Place from, Place to, float radius) {
    // This also guards the index on the next line, where a shine of 0 would wrap round to a huge
    // number.
    if (piece.Shine == 0) return;
    // Levels above 3 keep the last tone, but go on growing stronger and wider. Level 1 has a
    // strength of 0.6 and adds 2 to the radius; level 3 has 0.8 and adds 6.
    const Color light = Hex(ShineTones[std::min<size_t>(piece.Shine, 3) - 1], 0.5f + 0.1f * piece.Shine);
    constexpr int spots = 4;
    // Five glows, both ends included, at quarters of the way. The negative last argument keeps
    // them behind the piece itself.
    for (int i = 0; i <= spots; ++i)
        puppet.Glow(from + (to - from) * (static_cast<float>(i) / spots), radius + 2 * piece.Shine, light, -9);
}

// An upright ring, slightly narrower sideways. It is spanned by `along` and the sideways axis, so
// an `along` that points straight sideways would flatten it into a line.
void Loop(Puppet& puppet, Place at, Place along, float radius, float width, const Color& color, float nearer) {
    std::vector<Place> points;
    // Steps of 30 degrees; the thirteenth point falls on the first again and closes the ring.
    for (int i = 0; i <= 12; ++i) {
        const float angle = static_cast<float>(i) * std::numbers::pi_v<float> / 6;
        points.push_back(at + along * (std::cos(angle) * radius) + Place(0, 0, std::sin(angle) * radius * 0.85f));
    }
    puppet.Cord(std::move(points), width, color, nearer);
}

// All parts are placed by their distance from the hand, so `along` has to be of length 1. The hilt
// reaches from 6 behind the hand to 5 before it, the guard sits at 6, and the blade runs from 8 to
// `reach`.
void Sword(Puppet& puppet, const WornPiece& piece, Place hand, Place along) {
    const bool isWooden = piece.Make == Plain;
    const Color blade = Of(piece, BladeTones), hilt = Of(piece, HiltTones), guard = Stuff::brass;
    const float reach = piece.Make >= Fine ? 45.f : 39.f, wide = piece.Make >= Fine ? 3.3f : 2.8f;
    Shine(puppet, piece, hand + along * 10, hand + along * reach, 9);
    puppet.Limb(hand - along * 6, hand + along * 5, 1.9f, 1.9f, hilt, 4);
    puppet.Ball(hand + along * 6, piece.Make >= Fine ? 3.9f : 2.9f, isWooden ? Stuff::wood : guard, 5);
    // A wooden blade stays blunt at its tip, while a metal one narrows to a point.
    puppet.Limb(hand + along * 8, hand + along * reach, wide, isWooden ? 2.f : 0.8f, blade, 4);
    if (piece.Make == Precious)
        for (float at : {14.f, 21.f, 28.f, 35.f}) puppet.Ball(hand + along * at, 1.3f, Stuff::brass, 7);
    // The tassel starts at the end of the hilt, but its fall is straight down whatever way the
    // sword points.
    if (piece.Make >= Fine) puppet.Limb(hand - along * 7, hand - along * 9 - Place(0, 7, 0), 1.2f, 2.4f, hilt, 5);
}

// The direction of a drawn bow from the hand up. From behind, the head would hide an upright one.
Place UpAlongDrawnBow(const Puppet& puppet, Place hand) {
    constexpr float HalfHead = 8, AwayFromHead = 0.2f, OutFromBehindHead = -1.7f;
    if (puppet.Faces({1, 0, 0})) return {0, 1, 0};
    // Both points have the same height, so the difference shows only how far the hand is from the
    // axis of the head on the screen.
    const float beside = puppet.See(hand).X - puppet.See({0, hand.Y, 0}).X; // on the screen, to the right of the head
    // The hand is behind the head here, so the bow is tipped far over, about 60 degrees from
    // upright, to let its ends show on both sides. The result has length 1 because Bow multiplies
    // it by its own sizes.
    if (std::abs(beside) <= HalfHead) return Place(0, 1, OutFromBehindHead).Normalized();
    // The hand is already clear of the head, so a slight tilt of about 11 degrees is enough.
    return Place(0, 1, beside > 0 ? AwayFromHead : -AwayFromHead).Normalized();
}
// The left hand holds the grip and the right one the string. `right` matters only while the bow is
// drawn.
void Bow(Puppet& puppet, const WornPiece& piece, Place right, Place left, bool isDrawn) {
    const Place awayFromFace(0.1f, 0.84f, -0.53f), front(1, 0, 0);
    const Place up = isDrawn ? UpAlongDrawnBow(puppet, left) : awayFromFace;
    const float size = piece.Make >= Better ? 25.f : 23.f;
    Shine(puppet, piece, left + up * 22, left - up * 22, 10);
    // From one tip to the other, with the grip in the middle. The string uses the first and last
    // point, and the studs below pick the others by index, so the order must stay.
    const std::vector<Place> limbs{left + up * size - front * 7, left + up * 13 + front * 2, left + front * 4,
                                   left - up * 13 + front * 2, left - up * size - front * 7};
    puppet.Cord(limbs, piece.Make == Precious ? 4.f : 3.2f, Of(piece, BowTones), 4);
    // The middle of the string follows the right hand when the bow is drawn. Otherwise it lies 7
    // behind the grip, just as the tips do, which makes the string straight.
    puppet.Cord({limbs.front(), isDrawn ? right : left - front * 7, limbs.back()}, 0.7f, Hex(0xF3EAD2), 3);
    puppet.Limb(left + up * 5 + front * 3.4f, left - up * 5 + front * 3.4f, 2.2f, 2.2f, Hex(0x5A2A1E), 5);
    if (piece.Make >= Fine) puppet.Ball(left + front * 4, 2.6f, piece.Make == Precious ? Stuff::brass : Stuff::red, 6);
    if (piece.Make == Precious)
        for (const Place& at : {limbs[0], limbs[1], limbs[3], limbs[4]}) puppet.Ball(at, 2.2f, Stuff::brass, 6);
}

// The open fan always faces the viewer, and leans away from the body so that it doesn't cover it.
void Fan(Puppet& puppet, const WornPiece& piece, Place hand) {
    Shine(puppet, piece, hand + Place(-8, 8, 1), hand + Place(8, 8, 1), 9);
    // When it is held in front of the face, it must be drawn over it.
    const float nearer = puppet.Faces({1, 0, 0}) ? 12.f : 0;
    // The hand is compared with the middle of the body on the screen, not in the world, so the
    // side is right from whatever direction the figure is seen.
    const float middle = puppet.See({}).X, side = puppet.See({hand.X, 0, hand.Z}).X < middle ? -1.f : 1.f;
    // The level direction that runs sideways on the screen. How far a step along each ground axis
    // moves a point to the right gives its two parts; `side` then turns it away from the body.
    const Place across =
        Place(puppet.See({1, 0, 0}).X - middle, 0, puppet.See({0, 0, 1}).X - middle).Normalized() * side;
    // In degrees: how far the fan opens to both sides of its middle, and how far that leans.
    constexpr float spread = 62, leans = 32, reach = 21;
    // `part` goes from -1 to 1 across the fan and `far` is the distance from the hand. With these
    // numbers the edges are at -30 and 94 degrees from upright, and the middle is at 32.
    const auto at = [&](float part, float far) {
        const float angle = (leans + spread * part) * degree;
        return hand + across * (std::sin(angle) * far) + Place(0, std::cos(angle) * far, 0);
    };
    // This kind has no paper and returns early, so nothing below needs to deal with Fine.
    if (piece.Make == Fine) { // made of a crane's feathers
        for (const float part : {-1.f, -0.5f, 0.f, 0.5f, 1.f})
            puppet.Limb(hand, at(part, 19), 2, 3.6f, OfSet(piece, Stuff::cotton), nearer + 6);
        return puppet.Ball(hand + Place(0, 4, 2), 3, Stuff::red, nearer + 9);
    }
    constexpr int folds = 8;
    std::vector<Place> rim, leaf;
    // Steps of 2 from -8 to 8 give nine points along the outer edge.
    for (int i = -folds; i <= folds; i += 2) rim.push_back(at(static_cast<float>(i) / folds, reach));
    leaf = rim;
    // The inner edge is added backwards, so that the outline goes round the paper once and doesn't
    // cross itself.
    for (int i = folds; i >= -folds; i -= 2) leaf.push_back(at(static_cast<float>(i) / folds, 8.5f));
    const Color paper = Of(piece, FanTones);
    // They end at 9.5, a little beyond the paper's inner edge at 8.5, and lie one layer below it,
    // so no gap shows between them.
    for (const float part : {-1.f, -0.5f, 0.f, 0.5f, 1.f}) // the sticks, which can be seen below the paper
        puppet.Cord({hand, at(part, 9.5f)}, 1.1f, Stuff::wood, nearer + 5);
    puppet.Plate(leaf, paper, nearer + 6);
    // The folds leave out both outer edges: `i` runs from -6 to 6, which makes seven lines.
    for (int i = 2 - folds; i < folds; i += 2)
        puppet.Cord({at(static_cast<float>(i) / folds, 9.5f), at(static_cast<float>(i) / folds, reach - 1)}, 0.3f,
                    Darker(paper, 0.3f), nearer + 7);
    // The third tone is only a filler, because Fine has already returned.
    puppet.Cord(rim, 1.4f, Of(piece, {0xB5392B, 0x4A545E, 0, 0xE0B04E}), nearer + 8);
    if (piece.Make == Precious)
        for (const float part : {-0.75f, -0.25f, 0.25f, 0.75f})
            puppet.Ball(at(part, 15), 1.5f, Stuff::brass, nearer + 9);
}

// The pole reaches 30 below the hand and 38 above it. What differs by quality sits at `top`, and
// the glow stays around that end too.
void Staff(Puppet& puppet, const WornPiece& piece, Place hand, Place along) {
    const Place top = hand + along * 38;
    Shine(puppet, piece, top - along * 12, top + along * 8, 11);
    puppet.Limb(hand - along * 30, top, 1.7f, 1.7f, Of(piece, StaffTones), 4);
    switch (piece.Make) {
    case Plain: // a branch as it has grown
        // The twig bends towards the front in the world's own direction, not across the staff, so
        // it keeps pointing there when the staff is tilted.
        puppet.Cord({top, top + along * 8, top + along * 9 + Place(6, 0, 0), top + Place(8, 0, 0)}, 3,
                    Hex(WeaponTone(StaffTones, Plain)), 5);
        return puppet.Ball(top - along * 8 + Place(4, 2, 0), 2.8f, Hex(0x6FA84A), 6);
    case Fine: // the sceptre with a diamond
        // The ring has a radius of 9 and its middle is 8 above the top, so it overlaps the pole by
        // 1 and looks attached. The ring of the default case does the same with 8 and 7.
        Loop(puppet, top + along * 8, along, 9, 2.4f, Stuff::brass, 5);
        return puppet.Ball(top + along * 8, 4, Hex(0x7FE3F2), 7);
    default: // a staff with rings
        const Color metal = piece.Make == Precious ? Stuff::brass : Stuff::iron;
        Loop(puppet, top + along * 7, along, 8, 2.4f, metal, 5);
        // The ring is 8 * 0.85 = 6.8 wide to each side, so these small ones at 8 hang on its
        // outside.
        for (float side : {-1.f, 1.f}) puppet.Ball(top + along * 4 + Place(0, 0, 8 * side), 2.2f, Stuff::steel, 6);
        if (piece.Make == Precious) puppet.Ball(top + along * 7, 3.4f, Stuff::red, 7);
    }
}

// A metal barrel on a wooden stock with a bent end.
void Gun(Puppet& puppet, const WornPiece& piece, Place hand, Place along) {
    const float reach = piece.Make == Fine ? 50.f : 45.f;
    const Color stock = Of(piece, GunstockTones), metal = Hex(0xB4C0CA);
    Shine(puppet, piece, hand + along * 6, hand + along * reach, 9);
    // The barrels are set on a slant, each both lower and further aside than the last, so that
    // they don't hide one another. This kind has no stock or match, hence the early return.
    if (piece.Make == Precious) { // three barrels on a pole
        puppet.Limb(hand - along * 18, hand + along * 8, 1.8f, 1.8f, stock, 4);
        for (float side : {-2.8f, 0.f, 2.8f})
            puppet.Limb(hand + along * 8 + Place(0, -side, side), hand + along * 31 + Place(0, -side, side), 2, 2,
                        Stuff::iron, 5);
        for (float at : {11.f, 26.f}) puppet.Ball(hand + along * at, 4.2f, Stuff::brass, 4);
        return;
    }
    // A quarter turn from the barrel: for a gun held level to the front it is straight down.
    // `along` needs some part forwards or upwards, or there would be no direction to take.
    const Place below = Place(along.Y, -along.X, 0).Normalized(); // the direction of the trigger
    // The stock runs close under the barrel and drops to 5 below it at the rear, which gives the
    // bent end.
    puppet.Tube({{hand - along * 15 + below * 5, 4.2f},
                 {hand - along * 5 + below * 1.5f, 2.6f},
                 {hand + along * 18 + below * 1.5f, 2.2f}},
                stock, 4);
    puppet.Limb(hand + along * 5, hand + along * reach, 2.5f, 2.3f, piece.Make == Plain ? Hex(0x8E877E) : metal, 5);
    puppet.Ball(hand + along * reach, 1.3f, Hex(0x241712), 7); // the muzzle
    // Only Better and Fine get here, as Precious has returned above.
    if (piece.Make >= Better)
        for (float at : {16.f, 30.f})
            puppet.Cord({hand + along * at, hand + along * (at + 1.5f)}, 5.4f, Stuff::brass, 6);
    // Subtracting `below` puts the holder on top of the barrel. Its last point is where the
    // glowing end of the match is drawn next, so the two must move together.
    puppet.Cord({hand + along * 6 - below * 2, hand + along * 9 - below * 6, hand + along * 13 - below * 5}, 1.5f,
                Stuff::brass, 6); // the holder of the match
    puppet.Ball(hand + along * 13 - below * 5, 1.5f, Hex(0xFF6A2A), 7);
}

// Both hands get the same glove and claws. They point to the front of the figure, so there is no
// `along`.
void Claws(Puppet& puppet, const WornPiece& piece, Place right, Place left) {
    const Color glove = Of(piece, ClawGloveTones), claw = Of(piece, {0xD3DEE6, 0xD3DEE6, 0xF6ECD2, 0xFBE3A0});
    for (const Place& hand : {right, left}) {
        Shine(puppet, piece, hand, hand + Place(12, 0, 0), 8);
        puppet.Ball(hand + Place(1, -2, 0), 5, glove, 4);
        const float reach = piece.Make == Plain ? 7.f : piece.Make == Better ? 9.f : 14.f;
        // Three claws side by side; each rises by 2 on the way and comes down to 1 below the hand
        // at its tip, which gives the curve.
        for (float side : {-2.8f, 0.f, 2.8f})
            puppet.Cord({hand + Place(3, 0, side), hand + Place(reach * 0.7f, 2, side), hand + Place(reach, -1, side)},
                        1.8f, claw, 6);
    }
}

void Needles(Puppet& puppet, const WornPiece& piece, Place hand, Place along) {
    const Color tone = Of(piece, NeedleTones);
    // One, two, three and then five needles. This counts on the qualities being numbered from 0 in
    // rising order.
    const int count = piece.Make == Precious ? 5 : piece.Make + 1;
    Shine(puppet, piece, hand + along * 4, hand + along * 16, 9);
    for (int i = 0; i < count; ++i) {
        // Centres the needles on the hand: two of them lie at -1.7 and 1.7, three at -3.4, 0 and
        // 3.4.
        const float side = (static_cast<float>(i) - static_cast<float>(count - 1) / 2) * 3.4f;
        // They share their start in the hand and spread only towards the tips.
        puppet.Cord({hand, hand + along * 18 + Place(0, 0, side)}, 1.6f, tone, 5);
    }
    puppet.Ball(hand + along * 3, 2.2f, piece.Make >= Fine ? Stuff::brass : Stuff::wood, 6);
}

// A smith's hammer: a block of iron at the end of its handle.
void Hammer(Puppet& puppet, Place hand, Place along) {
    // It takes no piece, so a hammer has neither quality nor glow. `across` is a quarter turn from
    // the handle, which needs some part forwards or upwards for that.
    const Place across = Place(along.Y, -along.X, 0).Normalized(), head = hand + along * 25;
    // A rectangle on the head: `from` and `to` are measured across the handle, `half` along it.
    const auto block = [&](float from, float to, float half, const Color& color, float nearer) {
        puppet.Plate({head + across * from - along * half, head + across * to - along * half,
                      head + across * to + along * half, head + across * from + along * half},
                     color, nearer);
    };
    puppet.Limb(hand - along * 7, head + along * 6, 1.8f, 1.8f, Stuff::wood, 4);
    block(-9, 9, 5, Stuff::iron, 12);
    // It covers the last 3.5 of the block and stands out by 0.8 above and below. The higher layer
    // keeps it on top of the iron.
    block(5.5f, 9, 5.8f, Stuff::steel, 17); // the side that strikes
}

// A long handle with a bowl at its end, which always stays level.
void Ladle(Puppet& puppet, Place hand, Place along) {
    const Place bowl = hand + along * 34;
    puppet.Limb(hand - along * 5, bowl, 1.5f, 1.5f, Stuff::wood, 4);
    // These offsets don't use `along`, and that is what keeps the bowl level while the handle
    // tilts.
    puppet.Plate({bowl + Place(-7, 1, 0), bowl + Place(7, 1, 0), bowl + Place(5, -4, 0), bowl + Place(0, -6, 0),
                  bowl + Place(-5, -4, 0)},
                 Stuff::wood, 6);
}
} // namespace

// Sends a piece to the function for its shape. Most are held in the right hand alone; the bow and
// the claws also need the left, and only the bow reads `isBowDrawn`. A shape that isn't listed,
// such as a shield or a hat, draws nothing.
void BuildWeapon(Puppet& puppet, const WornPiece& piece, Place right, Place left, Place along, bool isBowDrawn) {
    switch (piece.Is) {
    case Shape::Sword: return Sword(puppet, piece, right, along);
    case Shape::Bow: return Bow(puppet, piece, right, left, isBowDrawn);
    case Shape::Fan: return Fan(puppet, piece, right);
    case Shape::Staff: return Staff(puppet, piece, right, along);
    case Shape::Needles: return Needles(puppet, piece, right, along);
    case Shape::Claws: return Claws(puppet, piece, right, left);
    case Shape::Gun: return Gun(puppet, piece, right, along);
    // The red tassel at 35 covers the gap between the end of the shaft at 36 and the blade, which
    // starts at 38.
    case Shape::Spear:
        puppet.Limb(right - along * 30, right + along * 36, 1.5f, 1.5f, Stuff::wood, 4);
        puppet.Ball(right + along * 35, 3.4f, Stuff::red, 5);
        return puppet.Limb(right + along * 38, right + along * 53, 3.4f, 0.6f, Stuff::steel, 5);
    case Shape::Club:
        puppet.Limb(right - along * 4, right + along * 26, 2, 5.5f, Stuff::wood, 4);
        for (float at : {16.f, 22.f}) puppet.Ball(right + along * at + Place(0, 0, 4), 1.4f, Hex(0xD9CDB0), 7);
        return;
    case Shape::Hammer: return Hammer(puppet, right, along);
    case Shape::Ladle: return Ladle(puppet, right, along);
    default: return;
    }
}

// A shield on the left arm, turned slightly to the front, or on the back.
void BuildShield(Puppet& puppet, const WornPiece& piece, Place place, bool isOnBack) {
    // Pieces of another shape are ignored, so the caller needn't check what it passes.
    if (piece.Is != Shape::Shield) return;
    // `out` is where the front of the shield looks, and `across` is a quarter turn from it on the
    // ground, so that points made by `at` lie in the plane of the shield. Both choices of `out`
    // have a length of about 1; new ones should too, or the shield is stretched.
    const Place out = isOnBack ? Place(-0.94f, 0, -0.34f) : Place(0.76f, 0, -0.65f), across(-out.Z, 0, out.X),
                middle = place + out * 6 + Place(0, 3, 0);
    const auto at = [&](float right, float up, float nearer = 0) {
        return middle + across * right + Place(0, up, 0) + out * nearer;
    };
    Shine(puppet, piece, at(-4, 0), at(4, 0), 17);
    std::vector<Place> rim;
    if (piece.Make < Fine)
        for (int i = 0; i < 14; ++i) {
            const float angle = static_cast<float>(i) * std::numbers::pi_v<float> / 7;
            // A plain shield is an oval, 11 wide and 15 high from its middle; the better one is a
            // circle of 13.
            rim.push_back(at(std::cos(angle) * (piece.Make == Plain ? 11 : 13),
                             std::sin(angle) * (piece.Make == Plain ? 15 : 13)));
        }
    else
        rim = {at(-12, 14), at(0, 16), at(12, 14), at(12, -3), at(7, -11), at(0, -16), at(-7, -11), at(-12, -3)};
    // Seen from behind, the shield shows only bare wood, without rim or ornaments.
    const bool isSeen = puppet.Faces(out);
    // A dye goes before the tone of the quality, but it changes the front only; the rim below
    // keeps its own tone.
    const Color front = piece.IsDyed() ? Hex(piece.Tone) : Of(piece, ShieldTones);
    puppet.Plate(rim, isSeen ? front : Hex(0x6E4E34), 8);
    if (!isSeen) return;
    // The cord is an open line, so the first point is repeated to close the rim. The plate above
    // was filled without it.
    rim.push_back(rim.front());
    puppet.Cord(rim, 1.6f, Of(piece, {0xE6C684, 0xD9A86A, 0xFBE3A0, 0xFFF3C8}), 9);
    if (piece.Make == Plain)
        for (float up : {-9.f, -3.f, 3.f, 9.f}) puppet.Cord({at(-8, up, 1), at(8, up, 1)}, 1.6f, Hex(0x9A7034), 10);
    if (piece.Make == Better) puppet.Ball(at(0, 0, 1), 4.4f, Stuff::brass, 10);
    // The last argument of `at` lifts these balls off the plate by 1 or 3, and the rising layers
    // keep the small ones on top.
    if (piece.Make >= Fine) { // the face of a guardian
        puppet.Ball(at(0, 1, 1), 5.4f, Stuff::red, 10);
        for (float side : {-1.f, 1.f}) {
            puppet.Ball(at(4.6f * side, 6, 1), 2, Stuff::red, 11);
            puppet.Ball(at(2.2f * side, 2, 3), 1.2f, Stuff::brass, 12);
        }
    }
}

// The band sits 7.4 above the middle of the head. BuildBeadedBand uses it too, so a change here
// also moves that one.
void BuildHeadband(Puppet& puppet, float up, const Color& color) {
    puppet.Band({-1.5f, up + 7.4f, 0}, 14.2f, 3.8f, color, 18, 0.8f);
}
// Both ends start at the knot behind the head. `end` is counted from the middle of the head, and
// the second one hangs `apart` lower and as much to the side: {-19, 2, 5} with 5 gives tips at 2
// and -3 in height, and 5 and 0 sideways.
void BuildBandsEnds(Puppet& puppet, float up, Place end, float apart, const Color& color) {
    for (const float low : {0.f, apart})
        puppet.Limb({-13, up + 7, 2}, Place(0, up, 0) + end - Place(0, low, low), 2, 2.9f, color, 2);
}
// A flat brim with a low crown, a brass band and a red plume that falls backwards. The plume has a
// higher layer than the crown, so it isn't hidden by it.
void BuildFeltHat(Puppet& puppet, float up) {
    puppet.Disc({0, up + 9, 0}, 20, Stuff::black);
    puppet.Cone({0, up + 15, 0}, {0, up + 10, 0}, 10, 11, Stuff::black, 14);
    puppet.Band({0, up + 11.6f, 0}, 10.8f, 2.4f, Stuff::brass, 18, 0.3f);
    puppet.Limb({0, up + 24, 0}, {-8, up + 16, 0}, 2.6f, 3.6f, Stuff::red, 18);
}

static void BuildHelmet(Puppet& puppet, const Color& metal, float up) {
    // The flaps over the ears lie on a lower layer than the metal, so the edge of the helmet
    // covers their upper ends.
    for (float side : {1.f, -1.f}) puppet.Limb({-2, up + 2, 13 * side}, {-1, up - 11, 13 * side}, 4, 5, Stuff::red, 6);
    puppet.Cone({-1, up + 16, 0}, {-1, up + 6, 0}, 10, 16, metal, 14);
    puppet.Band({-1, up + 6, 0}, 15.6f, 3.4f, Stuff::brass, 20);
    puppet.Limb({-1, up + 23, 0}, {-1, up + 28, 0}, 2, 1.4f, Stuff::brass, 15);
    puppet.Limb({-1, up + 29, 0}, {-8, up + 24, 0}, 2, 4, Stuff::red, 16);
}
static void BuildBeadedBand(Puppet& puppet, float up) { // a band, and beads around the neck
    BuildHeadband(puppet, up, Hex(0xEDE6D6));
    puppet.Ball({13.5f, up + 7.6f, 0}, 2.6f, Stuff::red, 22);
    puppet.Ball({-3, up + 19, 0}, 6, Hex(0x2C2A30), 14);
    // Eleven beads reach about 80 degrees to each side, so the back of the neck has none. The
    // string hangs lowest in front, at 20 below the middle of the head, and rises by nearly 6
    // towards its ends.
    for (int bead = -5; bead <= 5; bead++) {
        const float turn = static_cast<float>(bead) * 0.28f;
        puppet.Ball({11 * std::cos(turn), up - 20 + 7 * (1 - std::cos(turn)), 12 * std::sin(turn)}, 2.4f, Hex(0x7A4A34),
                    20);
    }
}
static void BuildHeavenlyCrown(Puppet& puppet, float up) { // a crown, and a scarf that floats around the shoulders
    const Color gold = Hex(0xF0C850), silk = Hex(0x9ADCE8);
    puppet.Band({0, up + 9, 0}, 14.6f, 4.6f, gold, 20);
    // Five points around the front half; the one in the middle is 13 high and the others 8.
    for (const float turn : {-1.3f, -0.65f, 0.f, 0.65f, 1.3f}) {
        const Place foot(13 * std::cos(turn), up + 11, 13 * std::sin(turn));
        puppet.Limb(foot, foot + Place(1, turn == 0 ? 13 : 8, 0), 3, 0.8f, gold, 21);
    }
    puppet.Ball({14.5f, up + 11, 0}, 2.8f, Hex(0x3FBF9A), 23);
    for (const float side : {1.f, -1.f}) {
        puppet.Tube({{{-6, up + 6, 19 * side}, 2}, {{-9, up - 8, 23 * side}, 3}, {{-6, up - 22, 20 * side}, 3.4f}},
                    silk, 18);
        // This half starts at the very point and thickness where the one above ends. Change both
        // together, or the scarf breaks in two.
        puppet.Tube({{{-6, up - 22, 20 * side}, 3.4f}, {{-8, up - 36, 25 * side}, 2.8f}, {{-5, up - 47, 21 * side}, 1}},
                    silk, 18);
    }
}
static void BuildGhostlyHat(Puppet& puppet, float up) { // a hat, and lights that follow its wearer
    puppet.Disc({0, up + 10, 0}, 23, Hex(0x23262E));
    puppet.Cone({0, up + 27, 0}, {0, up + 12, 0}, 8, 10, Hex(0x23262E), 14);
    puppet.Band({0, up + 13, 0}, 10.6f, 2.8f, Hex(0x6FC8E8), 20, 0.4f);
    // One light floats beside the head and the other lower on the opposite side. Each is a ball
    // with a tail that rises and a pale core on a higher layer.
    for (const auto& [high, side] : {std::pair(2.f, 30.f), {-22.f, -29.f}}) {
        puppet.Ball({0, up + high, side}, 4.6f, Hex(0x58B8E8), 24);
        puppet.Limb({0, up + high + 2, side}, {-2, up + high + 12, side}, 3.6f, 0.6f, Hex(0x58B8E8), 24);
        puppet.Ball({1.5f, up + high - 0.6f, side}, 2.2f, Hex(0xE4F8FF), 25);
    }
}

static void BuildReedHat(Puppet& puppet, float up) {
    puppet.Cone({0, up + 25, 0}, {0, up + 6, 0}, 2, 25, Stuff::straw, 14);
    // The lines run down the slope of the cone. Each also passes the direction that it faces,
    // which is the same as its turn around the hat.
    for (float turn : {-0.9f, -0.3f, 0.3f, 0.9f, 2.2f, 2.8f, 3.5f, 4.1f})
        puppet.Mark({std::cos(turn) * 6, up + 21, std::sin(turn) * 6},
                    {std::cos(turn) * 22, up + 6, std::sin(turn) * 22}, {std::cos(turn), 0, std::sin(turn)}, 1,
                    Hex(0x9E7630));
}
static void BuildCottonHat(Puppet& puppet, float up) { // a peddler's hat with two balls of cotton
    puppet.Disc({0, up + 9, 0}, 21, Hex(CottonHatTones.Brim));
    puppet.Cone({0, up + 17, 0}, {0, up + 10.5f, 0}, 10, 12.4f, Hex(CottonHatTones.Crown), 14);
    puppet.Band({0, up + 12, 0}, 12.2f, 2.4f, Stuff::black, 20, 0.4f);
    for (float side : {1.f, -1.f}) puppet.Ball({0, up + 16, 13 * side}, 5, Stuff::cotton, 20);
}
static void BuildHornedHelmet(Puppet& puppet, float up) {
    puppet.Cone({-1, up + 17, 0}, {-1, up + 6, 0}, 9, 16, Hex(0xA8843C), 14);
    puppet.Band({-1, up + 6, 0}, 15.6f, 3.4f, Stuff::brass, 20);
    puppet.Ball({14, up + 8, 0}, 2.8f, Stuff::red, 22);
    // A horn is made of two pieces, first outwards and then up. They meet at the same point with
    // the same thickness, so the bend has no step.
    for (float side : {1.f, -1.f}) {
        puppet.Limb({-1, up + 10, 13 * side}, {0, up + 15, 20 * side}, 3.6f, 3, Hex(0xEDE3CC), 21);
        puppet.Limb({0, up + 15, 20 * side}, {1, up + 25, 20 * side}, 3, 1, Hex(0xEDE3CC), 21);
    }
}
static void BuildHood(Puppet& puppet, float up) { // it leaves the eyes free
    const Color cloth = Hex(0x4E4470);
    puppet.Limb({-3, up + 9, 0}, {-3, up + 12, 0}, 14.5f, 12, cloth, 12);
    puppet.Limb({-11, up, 0}, {-11, up - 9, 0}, 9, 7, cloth, 3);
    // The cloth over the mouth passes 11 to 12 below the middle of the head, and the top part
    // starts 9 above it, so the eyes stay free in between.
    puppet.Tube({{{7, up - 11, -7}, 3.2f}, {{11, up - 12, 0}, 4.2f}, {{7, up - 11, 7}, 3.2f}}, cloth, 16);
}

// `up` is the height of the middle of the head. Apart from `Is`, only the helmet uses the piece,
// for its metal, so a caller can pass just a shape, as the villagers do. A shape without a case
// leaves the head bare.
void BuildCap(Puppet& puppet, const WornPiece& piece, float up) {
    switch (piece.Is) {
    case Shape::ReedHat: BuildReedHat(puppet, up); break;
    case Shape::CottonHat: BuildCottonHat(puppet, up); break;
    case Shape::Helmet:
        BuildHelmet(puppet, OfSet(piece, piece.Make == Precious ? Stuff::brass : Stuff::iron), up);
        break;
    // BuildGhostlyHat repeats this brim and crown in another colour, so new sizes here would make
    // the two differ.
    case Shape::Gat:
        puppet.Disc({0, up + 10, 0}, 23, Stuff::black);
        puppet.Cone({0, up + 27, 0}, {0, up + 12, 0}, 8, 10, Stuff::black, 14);
        break;
    case Shape::Scarf:
        puppet.Limb({-2, up + 8, 0}, {-3, up + 12, 0}, 15, 12, Hex(HeadScarfTones.Crown), 12);
        // The loose end of the cloth, which hangs down behind the head and a little to one side.
        puppet.Limb({-14, up + 4, 4}, {-18, up - 8, 6}, 3, 4, Hex(HeadScarfTones.Brim), 4);
        break;
    case Shape::GoblinCap:
        puppet.Limb({-1, up + 8, 0}, {-1, up + 20, 0}, 15, 9, Hex(GoblinCapTones.Crown), 14);
        puppet.Band({-1, up + 7, 0}, 15.4f, 4, Hex(GoblinCapTones.Brim), 20);
        break;
    case Shape::HornedHelmet: BuildHornedHelmet(puppet, up); break;
    case Shape::BeadedBand: BuildBeadedBand(puppet, up); break;
    case Shape::Hood: BuildHood(puppet, up); break;
    case Shape::HeavenlyCrown: BuildHeavenlyCrown(puppet, up); break;
    case Shape::GhostlyHat: BuildGhostlyHat(puppet, up); break;
    default: break;
    }
}
