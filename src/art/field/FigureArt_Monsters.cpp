// Monsters that are neither animals nor birds: spirits, dragons, goblins and people.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {

using Place = Puppet::Place;

// A coat set in the look wins over the usual colour. Where the usual colour depends on the
// variant, the variant then no longer affects it.
Color CoatOf(const FigureLook& look, uint32_t usual) {
    return look.Coat ? *look.Coat : Hex(usual);
}

void Eyes(Puppet& puppet, Place head, float radius, const Color& color, float size = 4) {
    for (const float side : {36.f, -36.f}) {
        puppet.DotOn(head, radius * 0.96f, side, 15, size, size, color);
        puppet.DotOn(head, radius, side, 15, size * 0.45f, size * 0.7f, Hex(0x140C08));
    }
}

void Bat(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    // The lighter skin is derived from the coat, so one colour in the look recolours the whole bat
    // except its eyes and fangs.
    const Color tone = CoatOf(look, look.Variant % 2 ? 0x5A4468 : 0x4A3A52), skin = Lighter(tone, 0.25f);
    const auto [up, beat] = Fly(puppet, moment, 50);
    for (float side : {1.f, -1.f}) {
        // The farther out a joint is, the more of the beat it gets: for a beat of 10 the elbow
        // rises by 6 and the tip by 15, while the shoulder stays on the body. This is what bends
        // the wing.
        const Place shoulder(3, up + 3, 5 * side), elbow(6, up + 13 + beat * 0.6f, 20 * side),
            tip(-2, up + 6 + beat * 1.5f, 46 * side);
        // The points where the wing's fingers end. The skin's outline and the finger cords both
        // use them, so they can't drift apart.
        const Place ends[]{
            {-14, up - 2 + beat, 36 * side}, {-16, up - 4 + beat * 0.6f, 24 * side}, {-12, up - 5, 9 * side}};
        // The corners go round the outline in order: along the front edge to the tip, then back
        // along the rear. The points between the finger ends lie farther forward, which gives the
        // rear edge its notches. Another order would make the outline cross itself.
        puppet.Plate({shoulder,
                      elbow,
                      tip,
                      ends[0],
                      {-7, up + beat * 0.8f, 29 * side},
                      ends[1],
                      {-8, up - 1, 15 * side},
                      ends[2]},
                     skin, -side);
        for (const Place& end : ends) puppet.Cord({elbow, end}, 1.6f, tone, 1);
        puppet.Cord({shoulder, elbow, tip}, 3, tone, 2);
    }
    puppet.Tube({{{-10, up - 2, 0}, 5.4f}, {{0, up, 0}, 8.4f}, {{8, up + 5, 0}, 7}}, tone, 2);
    const Place head(13, up + 9, 0);
    puppet.Ball(head, 8.4f, tone, 4);
    puppet.Ball(head + Place(6, -3, 0), 4, skin, 5);
    for (float side : {1.f, -1.f}) {
        puppet.Limb(head + Place(-1, 5, 4 * side), head + Place(-2, 19, 8 * side), 4.4f, 0.8f, tone, 5);
        puppet.Limb(head + Place(8, -5, 2 * side), head + Place(9, -10, 2 * side), 1.3f, 0.4f, Hex(0xFFFFFF), 8);
    }
    Eyes(puppet, head, 8.4f, Hex(0xFF5A44), 4);
}

void Ghost(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    // The whole figure hangs on `up`, so it floats with the swing and sinks by the fall. `reach`
    // moves only the arms, during a blow.
    float up = 8 + moment.Swing() * 3, reach = moment.Blow() * 12;
    Color cloth = look.Variant % 2 ? Hex(0xDDE9EE) : Hex(0xEDE9E2), hair = Hex(0x1C1A22), skin = Hex(0xDCE6E2);
    up -= moment.Fall() * 14;
    puppet.Glow({0, 40 + up, 0}, 62, Hex(0x8FD8F0, 0.5f), -60);
    // Five strips of cloth take the place of legs. Each swings a fifth of a phase after its
    // neighbour, so a wave runs along the hem instead of all strips moving as one.
    for (int i = 0; i < 5; ++i) {
        float side = static_cast<float>(i) * 5 - 10;
        puppet.Limb({-2, 24 + up, side * 0.7f},
                    {-8 + moment.Swing(static_cast<float>(i) * 0.2f) * 4, 3 + up, side * 1.1f}, 6, 1, cloth, -1);
    }
    puppet.Limb({-2, 22 + up, 0}, {0, 50 + up, 0}, 13, 9, cloth, 1);
    for (float side : {1.f, -1.f}) {
        // Sleeve and hand add the same `reach` ahead and 0.4 of it upwards. The hand starts 2
        // beyond the sleeve's end, so the two have to be changed together.
        puppet.Limb({0, 49 + up, 9 * side}, {16 + reach, 44 + up + reach * 0.4f, 9 * side}, 4.4f, 6.6f, cloth, 3);
        puppet.Limb({18 + reach, 43 + up + reach * 0.4f, 9 * side}, {21 + reach, 36 + up + reach * 0.4f, 9 * side},
                    2.4f, 1.6f, skin, 4);
    }
    Place head(2, 68 + up, 0);
    puppet.Limb({-7, 70 + up, 0}, {-11, 30 + up, 0}, 13, 6, hair, -1);
    // Hair and face are two balls with centres 6 apart. Ahead, the face reaches 14.6 from the
    // head's centre and the hair 11.5, so the face shows; behind, the hair reaches 17.5 and the
    // face only 8.6, so the back shows hair alone.
    puppet.Ball(head + Place(-3, 3, 0), 14.5f, hair, 2);
    puppet.Ball(head + Place(3, -1, 0), 11.6f, skin, 3);
    for (float side : {1.f, -1.f}) {
        puppet.Dot(head + Place(14, 0, 5 * side), {1, 0, side * 0.4f}, 5, 6, Hex(0x26202A));
        puppet.Dot(head + Place(14.5f, 0, 5 * side), {1, 0, side * 0.4f}, 2, 2.4f, Hex(0xE8413A));
        puppet.Limb(head + Place(8, 6, 9 * side), head + Place(7, -22, 11 * side), 3.6f, 1.8f, hair, 9);
    }
    puppet.Mark(head + Place(14, -6, -2), head + Place(14, -6, 2), {1, 0, 0}, 2, Hex(0xA82A2A));
}

// The colours serve more than their names say: Belly also paints the lower jaw, Mane the fins and
// the crest, and Horn the whiskers and the claws.
struct DragonColors {
    Color Scale, Belly, Mane, Horn;
};
// --- One side of a dragon's head; `side` is 1 or -1

// Nostril, fangs, eye and brow.
void DragonsFace(Puppet& puppet, Place head, const DragonColors& colors, bool isYoung, float side) {
    // Mirrors by turning only the sideways part round, so the same numbers serve both sides.
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z * side); };
    puppet.Ball(on(24, -1, 3.9f), 3.7f, Lighter(colors.Scale, 0.16f), 6);
    puppet.Dot(on(27, -0.6f, 4.2f), {1, 0, 0.4f * side}, 2.4f, 2, Hex(0x2A1A12));
    // Each entry holds how far ahead a fang is, how far aside, and its length. Both start at 8.6
    // below the centre; the front one ends at 14.6 and the rear one at 13.
    for (const auto& [x, z, length] : {std::tuple{21.f, 5.f, 6.f}, {12.f, 7.5f, 4.4f}})
        puppet.Limb(on(x, -8.6f, z), on(x + 0.5f, -8.6f - length, z), 1.9f, 0.3f, Hex(0xFFFDF2), 7);

    const Place eye = on(5.4f, 8, 7.4f);
    puppet.Ball(eye, 4.8f, Hex(0xFFF8E0), 9);
    // Iris and pupil lie at 4.2 and 4.5 from the eye's centre, the pupil outermost. Both are
    // turned outwards by `side`, so the eyes look a little apart.
    puppet.DotOn(eye, 4.2f, 26 * side, 4, 5.6f, 5.8f, Hex(0xF2B020));
    puppet.DotOn(eye, 4.5f, 26 * side, 4, 2.6f, 4.2f, Hex(0x140C08));
    const Color brow = isYoung ? Darker(colors.Scale, 0.2f) : colors.Mane;
    puppet.Limb(on(10, 11, 4), on(-1, 15.5f, 12), 2.9f, 0.7f, brow, 12);
}
void DragonsHornAndMane(Puppet& puppet, Place head, const DragonColors& colors, float side) {
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z * side); };
    puppet.Tube({{on(-3, 9, 5), 3}, {on(-10, 20, 8), 2.4f}, {on(-21, 25, 10), 1}}, colors.Horn, 7);
    // The second prong starts beside the middle cut of the horn above, so it has to move with that
    // cut.
    puppet.Limb(on(-9, 18, 7.6f), on(-6, 29, 10), 2.2f, 0.8f, colors.Horn, 7);
    for (const float y : {5.f, -2.f, -9.f}) puppet.Limb(on(-4, y, 8), on(-19, y + 4, 17), 5.6f, 0.7f, colors.Mane, 2);
}
void YoungDragonsFin(Puppet& puppet, Place head, const DragonColors& colors, float side) {
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z * side); };
    // The first and last corners lie on the head. The middle one is farther forward than its
    // neighbours, which makes a notch between two points.
    puppet.Plate({on(-2, 5, 8), on(-16, 14, 17), on(-12, 2, 17), on(-15, -8, 14), on(-2, -5, 8)}, colors.Mane, 2);
}
void DragonsWhisker(Puppet& puppet, Place head, const DragonColors& colors, float side, float sway) {
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z * side); };
    // Four control points of a cubic Bezier curve. It starts at the first and ends at the last,
    // and the middle two only pull at it. The sway is in the last one alone, so the tip moves by
    // all of it, the middle of the whisker by an eighth and the root not at all.
    const Place ways[]{on(22, -3, 6), on(27, 0, 15), on(23, -12, 20), on(15, -23 + sway, 17)};
    std::vector<Puppet::Cut> whisker;
    for (int i = 0; i <= 10; ++i) {
        // The four weights below add up to 1 for every t, and the radius shrinks from 1.5 to 0.5.
        const float t = static_cast<float>(i) / 10, u = 1 - t;
        whisker.push_back(
            {ways[0] * (u * u * u) + ways[1] * (3 * u * u * t) + ways[2] * (3 * u * t * t) + ways[3] * (t * t * t),
             1.5f - t});
    }
    puppet.Tube(whisker, colors.Horn, 8);
}

// Like its portrait: thick brows over round eyes, and a broad snout with fangs and two long whiskers.
void DragonHead(Puppet& puppet, Place neck, const DragonColors& colors, bool isYoung, float sway) {
    // The head is placed from the neck, so it follows the body through bites and falls without any
    // motion of its own but the whiskers' sway.
    const Place head = neck + Place(12, 6, 0);
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z); };
    // Neck, skull and snout share one colour and are joined until JoinNoMore. The jaw and the
    // mouth come after that because they have depths of their own.
    puppet.JoinAt(on(9, 0, 0));
    puppet.Tube({{neck, 10}, {on(-2, 0, 0), 11.5f}}, colors.Scale, 1);
    puppet.Ball(head, 12, colors.Scale, 1);
    puppet.Limb(on(6, -2, 0), on(20, -4, 0), 9.4f, 7.4f, colors.Scale, 1);
    puppet.JoinNoMore();
    // The lower jaw, and the visible part of the mouth.
    puppet.Limb(on(4, -10, 0), on(17, -14.5f, 0), 6, 4.4f, colors.Belly, -6);
    puppet.Limb(on(8, -8, 0), on(19, -10.5f, 0), 5, 3.6f, Hex(0x8A2A26), -4);
    for (const float side : {1.f, -1.f}) {
        DragonsFace(puppet, head, colors, isYoung, side);
        if (isYoung)
            YoungDragonsFin(puppet, head, colors, side);
        else
            DragonsHornAndMane(puppet, head, colors, side);
        DragonsWhisker(puppet, head, colors, side, sway);
    }
    // The middle tuft is the longest: it ends 27 below the centre, and the outer two end at 24.
    if (!isYoung) // a beard
        for (const float side : {-3.f, 0.f, 3.f})
            puppet.Limb(on(9, -15, side), on(4, -27 + std::abs(side), side * 1.6f), 3, 0.5f, colors.Mane, -7);
}

// A coat in the look replaces only the scales. Belly, mane and horn keep the colours of the kind,
// and only the ordinary dragon varies its scales with the variant.
DragonColors ColorsOfDragon(const FigureLook& look) {
    static constexpr uint32_t scales[] = {0x2C8A72, 0x2F64B0, 0xB03A30, 0xD0A03A};
    switch (look.Monster) {
    case MonsterKind::Imugi: return {CoatOf(look, 0x3A7CA6), Hex(0xF0DFB0), Hex(0x8FD0E8), Hex(0x8FD0E8)};
    case MonsterKind::Gangcheori: return {CoatOf(look, 0x3A3A44), Hex(0xD8482A), Hex(0xFF7A26), Hex(0xFFC23A)};
    default: return {CoatOf(look, scales[look.Variant % 4]), Hex(0xF0DFB0), Hex(0xE88A34), Hex(0xE9C25C)};
    }
}

// Draws the dragon and its relatives. An imugi hasn't become a dragon yet: it has fins, but no horns, mane or legs. A
// gangcheori is a burning dragon.
void Dragon(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const bool isYoung = look.Monster == MonsterKind::Imugi, burns = look.Monster == MonsterKind::Gangcheori;
    const DragonColors colors = ColorsOfDragon(look);
    const float fall = moment.Fall() * 34, bite = moment.Blow() * 18;
    constexpr int cuts = 36;
    // The loop collects the cuts of back and belly and draws crest, legs and fire on the way. The
    // two tubes need all the cuts, so they are drawn after it.
    std::vector<Puppet::Cut> back, front;
    const Place middle(-20, 36 - fall, 0);
    for (int i = 0; i <= cuts; ++i) {
        // The radius grows from 2.5 at the tail to 9.9. Stopping the sine at a quarter turn, from
        // t = 0.71 on, keeps the body from thinning again towards the head, where the neck
        // continues with 10.
        const float t = static_cast<float>(i) / cuts, radius = 2.5f + std::sin(std::min(t * 2.2f, 1.57f)) * 7.4f;
        // t is 0 at the tail and 1 at the neck. A bite is multiplied by t, so the tail stays while
        // the neck shoots forward. The waves shrink towards the neck, which is also lifted by 34.
        // One phase is a full turn of 6.283, so the end of the motion meets its beginning.
        const Place at(-74 + t * 92 + bite * t,
                       32 + std::sin(t * 8.5f + moment.Phase * 6.283f) * 13 * (1.1f - t) + t * t * 34 - fall,
                       std::cos(t * 6 + moment.Phase * 6.283f) * 15 * (1 - t * 0.7f));
        back.push_back({at, radius});
        // The belly is thinner but lies half a radius lower, so it shows below the back by 0.18 of
        // the radius.
        front.push_back({at + Place(0, -radius * 0.5f, 0), radius * 0.68f});
        if (burns && i % 6 == 3) puppet.Glow(at, radius * 4.4f, Hex(0xFF6A1E, 0.5f), -60);
        // An imugi gets a spike at every sixth cut, six in all but longer; the others get one at
        // every odd cut, eighteen in all.
        if (i % (isYoung ? 6 : 2) == 1) { // the crest along its back
            // The same place as for the body's tubes below, so that the crest stays with the body.
            // The join ends before the legs, which have their own depth on each side.
            puppet.JoinAt(middle);
            puppet.Limb(at + Place(2, radius * 0.6f, 0), at + Place(-6, radius + (isYoung ? 10.f : 7.f), 0), 4.4f, 0.6f,
                        colors.Mane, -2);
            puppet.JoinNoMore();
        }
        // Two pairs of legs, at a third and at about 0.7 of the length. Hip, knee and foot are
        // measured from the cut, so the legs ride on the body's waves.
        if (!isYoung && (i == 12 || i == 25))
            for (float side : {1.f, -1.f}) {
                const Place hip = at + Place(0, -4, 6 * side), knee = at + Place(-5, -13, 12 * side),
                            foot = at + Place(6, -18, 13 * side);
                puppet.Tube({{hip, 4}, {knee, 3}, {foot, 2.4f}}, colors.Scale, side * 4);
                for (float toe : {-3.f, 0.f, 3.f})
                    puppet.Limb(foot, foot + Place(5, -2, toe), 1.5f, 0.5f, colors.Horn, side * 4 + 1);
            }
    }
    puppet.JoinAt(middle);
    puppet.Tube(front, colors.Belly, -1);
    puppet.Tube(back, colors.Scale);
    puppet.JoinNoMore();
    // The last cut of the back is the neck, so this works only after the loop has filled `back`.
    DragonHead(puppet, back.back().At, colors, isYoung, moment.Swing() * 3);
}

// Goblins wear a tiger's skin and have a club with thorns. Their chief is larger, and has one eye and the horns of an
// ox.
struct GoblinShape {
    Color Skin, Hair = Hex(0x2E2438), Hide = Hex(0xE8962E);
    bool IsChief;
    float Size, Bob; // Bob: how far it moves up and down while it walks or breathes

    // Scales places only. Radii have to be multiplied by Size separately, or a chief gets a
    // goblin's thickness at a chief's distances.
    Place At(float x, float y, float z) const { return Place(x, y, z) * Size; }
};

void GoblinsBody(Puppet& puppet, const GoblinShape& s, float stride) {
    const float k = s.Size, bob = s.Bob;
    // The legs leave out Bob, so the feet stay on the ground while the trunk moves. The knee goes
    // only 0.6 of the step.
    for (float side : {1.f, -1.f}) {
        const float step = stride * side;
        puppet.Tube({{s.At(0, 21, 6 * side), 6.6f * k},
                     {s.At(step * 0.6f + 2, 11, 8 * side), 4.6f * k},
                     {s.At(step, 4, 8 * side), 4.2f * k},
                     {s.At(step + 6, 3, 8 * side), 3.6f * k}},
                    s.Skin, -3);
    }
    puppet.Tube({{s.At(0, 27 + bob, 0), 13 * k}, {s.At(2, 35 + bob, 0), 14 * k}, {s.At(0, 47 + bob, 0), 12 * k}},
                s.Skin, 1);
    puppet.Cone(s.At(0, 30 + bob, 0), s.At(0, 16 + bob, 0), 14 * k, 16 * k, s.Hide, 3);
    for (float side : {-8.f, 0.f, 8.f})
        puppet.Mark(s.At(15, 26 + bob, side), s.At(16, 18 + bob, side + 2), {1, 0, side * 0.05f}, 2.8f, s.Hair);
    // Only the half that faces the viewer is drawn. Both halves begin at the same shoulder and end
    // at the same hip, so the skin seems to run all the way round.
    for (const float front : {1.f, -1.f}) // the skin over one shoulder and around the body
        if (puppet.Faces({front, 0, 0}))
            puppet.Tube({{s.At(0, 52 + bob, 9), 3 * k},
                         {s.At(7.5f * front, 47 + bob, 7), 3 * k},
                         {s.At(11.5f * front, 40 + bob, 0), 3 * k},
                         {s.At(9 * front, 33 + bob, -8), 3 * k},
                         {s.At(0, 29 + bob, -13.5f), 3 * k}},
                        s.Hide, front > 0 ? 2.5f : 4);
}

// `along` must have length 1, because the club's length and the places of its thorns are multiples
// of it.
void GoblinsClub(Puppet& puppet, float k, Place hand, Place along) {
    const Color wood = Hex(0x7E4E2C), iron = Hex(0xD5DEE6);
    const Place end = hand + along * (32 * k);
    puppet.Tube({{hand - along * 5, 2.2f * k}, {hand + along * (12 * k), 3.4f * k}, {end, 7 * k}}, wood, 4);
    // Three rings of four thorns. Their directions are fixed and don't turn with the club.
    for (float far : {17.f, 25.f, 32.f})
        for (const Place& out : {Place(0, 0, 1), Place(0, 0, -1), Place(1, 0.3f, 0), Place(-1, 0.3f, 0)}) {
            const Place root = hand + along * (far * k) + out * (4.4f * k);
            puppet.Limb(root, root + out * (5 * k), 1.8f * k, 0.4f, iron, 5);
        }
}

void GoblinsHead(Puppet& puppet, const GoblinShape& s) {
    const float k = s.Size;
    const Color horn = Hex(0xF2E2BC);
    const Place head = s.At(3, 66 + s.Bob, 0);
    // Offsets go through At as well, so the features spread with the size. Bob is already in
    // `head` and mustn't be added again.
    const auto on = [&](float x, float y, float z) { return head + s.At(x, y, z); };
    for (float side : {-8.f, 0.f, 8.f})
        puppet.Limb(on(-5, 4, side), on(-13, 15 - std::abs(side) * 0.4f, side * 1.6f), 7 * k, 1.2f, s.Hair, 1);
    puppet.Ball(head, 14 * k, s.Skin, 5);
    // Seen from behind, hair covers the skull. Its depth of 5.5 just beats the skull's 5, though
    // its radius is smaller.
    if (!puppet.Faces({1, 0, 0})) puppet.Ball(on(-2, 3, 0), 13.6f * k, s.Hair, 5.5f);
    for (float side : {1.f, -1.f}) {
        puppet.Limb(on(0, 1, 12 * side), on(-2, 5, 21 * side), 3.6f * k, 0.8f, s.Skin, 4);
        if (s.IsChief)
            puppet.Tube({{on(0, 8, 10 * side), 4 * k}, {on(0, 13, 18 * side), 3.4f * k}, {on(2, 23, 20 * side), 0.8f}},
                        horn, 7);
        puppet.Limb(on(11, -9, 4.5f * side), on(13, -4, 4.8f * side), 1.7f * k, 0.5f, Hex(0xFFFFFF), 10);
    }
    puppet.Mark(on(13, -8, -6), on(13, -8, 6), {1, 0, 0}, 3.4f * k, Hex(0x4A1414));
    puppet.Ball(on(13, -2, 0), 3.2f * k, Lighter(s.Skin, 0.12f), 8);
    // A chief has one large eye under a single brow. The return keeps him from also getting the
    // lone horn and the pair of eyes below.
    if (s.IsChief) {
        puppet.Ball(on(7.5f, 5, 0), 7.6f * k, Hex(0xFFFDF2), 9);
        puppet.Dot(on(13, 4.6f, 0), {1, 0, 0}, 7.4f * k, 7.4f * k, Hex(0xE0382E));
        puppet.Dot(on(13.6f, 4.6f, 0), {1, 0, 0}, 3.4f * k, 4.4f * k, s.Hair);
        puppet.Mark(on(11, 13, -7), on(11, 13, 7), {1, 0, 0}, 3.4f * k, s.Hair);
        return;
    }
    puppet.Limb(on(3, 11, 0), on(5, 25, 0), 4 * k, 0.8f, horn, 8);
    Eyes(puppet, head, 14 * k, Hex(0xFFE06A), 6.4f);
}

void Goblin(Puppet& puppet, const FigureLook& look, const FigureMoment& moment, bool isChief) {
    const float stride = moment.Step() * 8, t = moment.Phase;
    // Standing, the body breathes gently up and down. Walking, the absolute value makes it rise
    // twice in each swing, once for each foot. Without a stride, other poses don't bob.
    const float bob =
        moment.Pose == FigurePose::Stand ? moment.Swing() * 0.8f : std::abs(moment.Swing()) * (stride != 0 ? 2.f : 0.f);
    const GoblinShape s{.Skin = CoatOf(look, isChief ? 0xB8432E : 0x6FA86A),
                        .IsChief = isChief,
                        .Size = isChief ? 1.28f : 1,
                        .Bob = bob};
    Place right = s.At(6, 27, 19), left = s.At(6, 25, -19), along(-0.25f, 0.95f, 0.25f);
    if (moment.Pose == FigurePose::Attack) {
        // The club goes up until t = 0.4 and comes down five times as fast as t runs: 0.5 at t =
        // 0.5, and 0 from t = 0.6 on. Raised, the hand is at height 64 with the club tilted back;
        // at the end of the blow it's at 32 with the club pointing ahead.
        const float raise = t < 0.4f ? t / 0.4f : std::max(0.f, 1 - (t - 0.4f) * 5);
        right = s.At(14 - raise * 12, 32 + raise * 32, 15);
        along = {1 - raise * 1.5f, raise * 0.9f - 0.1f, 0};
    }
    if (moment.Pose == FigurePose::Cast) {
        right = s.At(4, 66, 15);
        left = s.At(4, 62, -15);
        along = {0, 1, 0};
    }
    // A hit leans the body by up to 14 and back again. Dying leans it to 84, reached at t = 0.625,
    // and it stays there.
    if (moment.Pose == FigurePose::Hit) puppet.Lean(14 * std::sin(t * 3.14f));
    if (moment.Pose == FigurePose::Die) puppet.Lean(std::min(t * 1.6f, 1.f) * 84);
    GoblinsBody(puppet, s, stride);
    for (auto [hand, side] : {std::pair{right, 1.f}, {left, -1.f}}) {
        // The elbow is halfway between shoulder and hand, moved a little back, down and outwards,
        // so the arm bends in any pose without angles of its own.
        const Place shoulder = s.At(0, 48 + bob, 12 * side), elbow = (shoulder + hand) * 0.5f + s.At(-2, -2, 4 * side);
        puppet.Tube({{shoulder, 6.4f * s.Size}, {elbow, 4.8f * s.Size}, {hand, 4.4f * s.Size}}, s.Skin, 2);
        puppet.Ball(hand, 5 * s.Size, s.Skin, 5);
    }
    // During a blow `along` gets shorter: at a raise of 0.5 it's (0.25, 0.35), about 0.43 long.
    // Without Normalized the club would shrink in mid-swing.
    GoblinsClub(puppet, s.Size, right, along.Normalized());
    GoblinsHead(puppet, s);
}

// The clothes by which players know a chief of bandits: a tiger's skin from head to foot, and a band over one eye.
void ChiefsHide(Puppet& puppet, const Posture& posture) {
    const Color hide = Hex(0xE8962E), stripe = Hex(0x2A1A12);
    const float bob = posture.Bob;
    puppet.Tube({{{-3, 50 + bob, -15}, 5.4f}, {{-5, 53 + bob, 0}, 6.4f}, {{-3, 50 + bob, 15}, 5.4f}}, hide, 5);
    puppet.Tube({{{-8, 48 + bob, 0}, 8}, {{-13, 22 + bob, 0}, 9}}, hide, -3);
    for (float side : {1.f, -1.f}) {
        puppet.Tube({{{3, 50 + bob, 12 * side}, 4.6f}, {{12, 42 + bob, 6 * side}, 3}}, hide, 5);
        puppet.Mark({-2, 55 + bob, 14 * side}, {3, 50 + bob, 16 * side}, {0, 0, side}, 2.6f, stripe);
        puppet.Mark({-18, 42 + bob, 2 * side}, {-17, 40 + bob, 8 * side}, {-1, 0, 0}, 2.8f, stripe);
        puppet.Mark({-21, 32 + bob, 2 * side}, {-20, 30 + bob, 8 * side}, {-1, 0, 0}, 2.8f, stripe);
    }
    // These angles are in radians and go round from the front, so the stripes lie on both flanks
    // and leave the chest and the middle of the back free.
    for (const float turn : {-1.9f, -1.1f, 1.1f, 1.9f}) // stripes down the coat
        for (const float up : {29.f, 21.f}) {
            // The coat widens downwards, so the stripes at height 21 lie at 14.5 and those at 29
            // at 13.4.
            const float wide = 13.4f + (29 - up) * 0.14f;
            const Place out(std::cos(turn), 0, std::sin(turn)),
                on = out * wide + Place(0, up + bob * 0.7f, 0),
                aside = Place(-out.Z, 0, out.X) * (turn > 0 ? -3.6f : 3.6f);
            puppet.Mark(on - aside, on + aside - Place(0, 2.4f, 0), out, 2.4f, stripe);
        }
    const Place face = FaceAt(posture.HeadUp());
    // The patch and the strap across it are on one side only, the negative one. They are placed
    // separately, so move both.
    puppet.DotOn(face, FaceRadius * 1.06f, -25, 1, 8.6f, 8, Hex(0x2A2026));
    puppet.Mark(face + Place(11.6f, 7, 1), face + Place(8, -5, -10), {1, 0, -0.4f}, 1.8f, Hex(0x2A2026));
    puppet.Limb({11, 57 + bob, 0}, {12, 51 + bob, 0}, 6.4f, 3, Hex(0x2A211D), 16);
}

} // namespace

// Animals, birds and things come first; the first builder that returns true ends the search, and
// the later ones aren't called. What remains is chosen by kind, and a kind without a case adds
// nothing here.
void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    if (BuildAnimalOf(puppet, look, moment) || BuildBird(puppet, look, moment) || BuildThing(puppet, look, moment))
        return;
    switch (look.Monster) {
    case MonsterKind::Bat: return Bat(puppet, look, moment);
    case MonsterKind::Imugi:
    case MonsterKind::Dragon:
    case MonsterKind::Gangcheori: return Dragon(puppet, look, moment);
    case MonsterKind::Goblin: return Goblin(puppet, look, moment, false);
    case MonsterKind::GoblinChief: return Goblin(puppet, look, moment, true);
    // Adds only the hide and the eye band, no body. The posture comes from the same look and
    // moment, so the clothes bob with the person who wears them.
    case MonsterKind::BanditChief: return ChiefsHide(puppet, Posture::Of(look, moment));
    case MonsterKind::Ghost: return Ghost(puppet, look, moment);
    default: break; // look like other people
    }
}
