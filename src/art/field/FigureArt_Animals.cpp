// Animals with four legs, and those that creep.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace AnimalBodies {

using Place = Puppet::Place;
const Color nose = Hex(0x1A1210), tooth = Hex(0xFBF3E2);

// The measures of an animal's body: half the length of the trunk, the height of its middle, and radii. X points
// forward.
struct Shape {
    float Length, Height, Rump, Waist, Chest, Neck; // Neck: how far the head is above the back
    float Head, Leg;
    Color Coat;
    // Without a value the legs have the colour of the coat down to the ground, and Build leaves
    // out the second tube.
    std::optional<Color> Socks = {};
};
// What Build hands to the kind for attaching its own parts. Both places already contain the
// breathing, so a head or tail placed relative to them moves with the trunk.
struct Body {
    Place Head, Rump;
    float Sway; // how far the tail swings
};

// Builds the trunk and the moving legs. Each kind adds its own head and tail.
Body Build(Puppet& puppet, const Shape& s, const FigureMoment& moment) {
    float forward = 0;
    // The legs are spread only in the second half of the fall. With the eight steps of Die, the
    // first picture that shows it is the fifth, at phase 0.625.
    const bool isDead = moment.Pose == FigurePose::Die && moment.Phase > 0.5f;
    const float stride = moment.Step(), breath = moment.Breath() * 0.6f;
    // The lean and the shift are set before any part is added. A lunge of 1 moves the animal 16
    // forward and 6.4 up, with a lean of 11.2.
    if (moment.Pose == FigurePose::Attack) {
        forward = moment.Lunge() * 16;
        puppet.Lean(forward * 0.7f);
        puppet.MoveAll({forward, forward * 0.4f, 0});
    }
    if (moment.Pose == FigurePose::Hit) puppet.Lean(12);
    // Lowers the trunk until its underside is 3 above the ground. For the wolf that is 25 - 7 - 3
    // = 15: the middle comes down to 10, and the waist has a radius of 7.
    if (moment.Pose == FigurePose::Die) puppet.MoveAll({0, -moment.Phase * (s.Height - s.Waist - 3), 0});
    puppet.JoinAt({0, s.Height, 0});
    for (const float end : {-1.f, 1.f})
        for (const float side : {1.f, -1.f}) {
            // The product of `end` and `side` is the same for legs that stand diagonally to each
            // other, so these pairs step together, as in a trot. In a dead animal the front legs
            // slide 12 forward and the hind legs 12 back.
            const float girth = end > 0 ? s.Chest : s.Rump, step = stride * end * side * 8 + (isDead ? end * 12 : 0);
            // The foot of a dead animal is placed at Height - Waist because MoveAll lowers it
            // again: for the wolf 18 - 15 = 3, the usual height of a foot. Knees bend backwards at
            // the front legs and forwards at the hind legs.
            const Place hip(end * s.Length * 0.85f, s.Height - 1, side * girth * 0.5f),
                foot(hip.X + step, isDead ? s.Height - s.Waist : 3.f, side * girth * (isDead ? 1.5f : 0.66f)),
                knee((hip.X + foot.X) / 2 - end * 2.5f, (hip.Y + foot.Y) / 2 - 1, foot.Z);
            // Legs on the side away from the viewer are darker and lie 9 further back, behind the
            // trunk. Without this the four legs would merge into one shape.
            const bool isFar = puppet.IsFar(end, side);
            puppet.Tube({{hip, s.Leg * 2.1f},
                         {knee, s.Leg * 1.15f},
                         {foot, s.Leg * 0.9f},
                         {foot + Place(2.5f, -0.5f, 0), s.Leg}},
                        isFar ? Darker(s.Coat, 0.24f) : s.Coat, isFar ? -9.f : 0);
            // The socks repeat the lower part of the leg, slightly wider at the foot and 0.1
            // nearer than the leg itself, so that they cover it on either side of the animal.
            if (s.Socks)
                puppet.Tube({{knee + (foot - knee) * 0.45f, s.Leg * 0.98f},
                             {foot, s.Leg * 0.94f},
                             {foot + Place(2.5f, -0.5f, 0), s.Leg * 1.04f}},
                            isFar ? Darker(*s.Socks, 0.24f) : *s.Socks, isFar ? -8.9f : 0.1f);
        }
    // The head is placed by the radii, so that it stays at the chest when a kind changes its
    // measures. For the wolf X is 15 + 7.9 + 4.3 = 27.2 and Y is 25 + 11 = 36, plus the breathing.
    const Place rump(-s.Length, s.Height + breath, 0), chest(s.Length, s.Height + 1 + breath, 0),
        head(s.Length + s.Chest * 0.75f + s.Head * 0.5f, s.Height + s.Neck + breath, 0);
    puppet.Tube({{rump, s.Rump}, {{0, s.Height - 1 + breath, 0}, s.Waist}, {chest, s.Chest}, {head, s.Head * 0.75f}},
                s.Coat);
    // Ends the join that was begun before the legs, so that the head and tail which the kind adds
    // next don't belong to it.
    puppet.JoinNoMore();
    return {head, rump, moment.Swing() * 4};
}
// The round head with a muzzle of this radius and colour.
void Face(Puppet& puppet, const Shape& s, Place head, float muzzle, const Color& color) {
    puppet.Ball(head, s.Head, s.Coat, 4);
    puppet.Tube({{head + Place(s.Head * 0.5f, -s.Head * 0.3f, 0), muzzle * 1.25f},
                 {head + Place(s.Head * 0.8f + muzzle * 1.4f, -s.Head * 0.45f, 0), muzzle * 0.8f}},
                color, 6);
    // The nose sits on the very tip of the muzzle. For the bear, with a head of 12.5 and a muzzle
    // of 5, the last cut is at 17 with a radius of 4, and the nose is at 21.
    puppet.Dot(head + Place(s.Head * 0.8f + muzzle * 2.2f, -s.Head * 0.3f, 0), {1, 0, 0}, muzzle * 1.1f, muzzle * 0.8f,
               nose);
}
// Two eyes, so many degrees beside the nose and above it.
void TwoEyes(Puppet& puppet, Place head, float radius, const Color& color, float size = 4, float aside = 34,
             float up = 14) {
    // Callers give a radius a little larger than that of the head, such as 12.8 for the bear's
    // 12.5, so that the eyes lie on its surface and not inside.
    for (const float side : {aside, -aside}) {
        puppet.DotOn(head, radius, side, up, size, size, color);
        // The pupil is on a sphere 1.06 times as large, in front of the eye, and one degree lower.
        // It is narrower than it is high.
        puppet.DotOn(head, radius * 1.06f, side, up - 1, size * 0.5f, size * 0.78f, nose);
    }
}
void Ears(Puppet& puppet, Place head, float out, float up, float length, float width, const Color& color,
          const Color& tip) {
    for (const float side : {1.f, -1.f}) {
        const Place root = head + Place(-2, up, out * side), end = root + Place(-1, length, out * 0.35f * side);
        puppet.Limb(root, end, width, 0.6f, color, 4);
        // The tip covers the outer 38 percent of the ear and lies half a unit nearer, so it hides
        // the ear's own colour there.
        puppet.Limb(root + (end - root) * 0.62f, end, width * 0.45f, 0.6f, tip, 4.5f);
    }
}
// A hanging tail, a little to one side.
void Tail(Puppet& puppet, const Body& body, float length, float thick, const Color& color, const Color& tip) {
    // The tail hangs 7 to one side at its end, so it can still be seen beside the body from the
    // front. The end takes the full sway and the middle half of it, which bends the tail: a sway
    // of 4 gives 11 and 5.
    const Place root = body.Rump + Place(-4, 3, 0), middle = root + Place(-length * 0.5f, -2, 3 + body.Sway * 0.5f),
                end = root + Place(-length, -8, 7 + body.Sway);
    puppet.Tube({{root, thick * 0.6f}, {middle, thick}, {end, thick * 0.45f}}, color, -6);
    puppet.Limb(middle + (end - middle) * 0.55f, end, thick * 0.66f, thick * 0.42f, tip, -5.5f);
}

struct FoxLook {
    Color Coat, Light, Dark, Eyes;
    // Measured before FoxFace scales it: the wolf's 14 at a scale of 1.12 ends about 15.7 above
    // the middle of the head.
    float Ears = 18; // the height of the ears
};
// The pointed face of a fox: cheeks that end in tufts, a narrow muzzle, high ears.
void FoxFace(Puppet& puppet, Place head, float k, const FoxLook& look) {
    const auto at = [&](float x, float y, float z) { return head + Place(x, y, z) * k; };
    // Ears, cheeks and skull have the same colour and the same depth of 1, and are joined so that
    // they look like one head. The markings follow after the join and lie over it.
    puppet.JoinAt(head + Place(6, 0, 0));
    for (const float side : {1.f, -1.f}) {
        puppet.Limb(at(-1, 4, 4.6f * side), at(-3.5f, look.Ears, 7.4f * side), 4.6f * k, 0.5f, look.Coat, 1);
        puppet.Limb(at(1, -2, 5 * side), at(-2, -5, 12 * side), 4.6f * k, 0.5f, look.Coat, 1);
    }
    puppet.Ball(head, 8.6f * k, look.Coat, 1);
    puppet.JoinNoMore();
    for (const float side : {1.f, -1.f}) {
        puppet.Patch({at(1, 7, 2.6f * side), at(0.5f, 7, 6.4f * side), at(-2.6f, look.Ears - 3, 7 * side)}, {1, 0, 0},
                     look.Dark);
        puppet.Limb(at(4.5f, -4, 2.6f * side), at(2, -6, 8.4f * side), 3.4f * k, 0.6f, look.Light, 6);
    }
    // The depths rise from the light cheeks at 6 over the muzzle at 8 to its bridge at 9, so that
    // each covers the one before. The bridge leaves the light colour visible at the sides and
    // below.
    puppet.Tube({{at(4, -2.4f, 0), 4.4f * k}, {at(10, -4, 0), 2.6f * k}, {at(15, -4.6f, 0), 1.5f * k}}, look.Light, 8);
    puppet.Limb(at(6, 0.6f, 0), at(12.6f, -2.6f, 0), 2.6f * k, 1, look.Coat, 9);
    puppet.Dot(at(16.4f, -4, 0), {1, 0, 0}, 3.2f * k, 2.6f * k, nose);
    for (const float side : {36.f, -36.f}) {
        puppet.DotOn(head, 8.8f * k, side, 12, 4.6f * k, 3.4f * k, look.Eyes);
        // The pupil is an upright slit, 1.7 wide and 3.2 high. The skull has a radius of 8.6, the
        // eye lies at 8.8 and the pupil at 9.2, so they cover each other in this order.
        puppet.DotOn(head, 9.2f * k, side, 12, 1.7f * k, 3.2f * k, nose);
    }
}
// Light hair from the throat down to between the front legs.
void Throat(Puppet& puppet, const Shape& s, const Body& body, const Color& light) {
    // The upper end of the throat hangs on the head and follows the breathing, while this lower
    // end stays where it is.
    const Place chest(s.Length + s.Chest * 0.62f, s.Height - 1, 0);
    puppet.JoinAt(chest);
    puppet.Tube({{body.Head + Place(0, -s.Head * 0.7f, 0), s.Chest * 0.46f}, {chest, s.Chest * 0.5f}}, light, 1);
    // The strand in the middle is the longest. For the wolf it reaches 6.5 down and the outer ones
    // about 5, so the hair ends in a point.
    for (const float side : {-2.6f, 0.f, 2.6f})
        puppet.Limb(chest, chest + Place(1, -s.Chest * 0.62f + std::abs(side) * 0.6f, side), 3, 0.6f, light, 1);
    puppet.JoinNoMore();
}
void Wolf(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color light = Lighter(coat, 0.6f);
    const Shape s{.Length = 15,
                  .Height = 25,
                  .Rump = 8,
                  .Waist = 7,
                  .Chest = 10.5f,
                  .Neck = 11,
                  .Head = 8.6f,
                  .Leg = 2.7f,
                  .Coat = coat,
                  .Socks = Lighter(coat, 0.28f)};
    const Body body = Build(puppet, s, moment);
    puppet.JoinAt({0, s.Height, 0}); // the rough hair of the neck, darker along the back
    // Each strand points back and up from its root. Further forward the roots are higher, 32.4 at
    // x 2 and 34.8 at x 14, so the mane rises towards the head.
    for (const float x : {2.f, 8.f, 14.f})
        for (const float side : {-3.f, 3.f})
            puppet.Limb({x + 2, s.Height + 7 + x * 0.2f, side}, {x - 6, s.Height + 13 + x * 0.3f, side * 1.4f}, 4, 0.6f,
                        coat);
    puppet.JoinNoMore();
    Throat(puppet, s, body, light);
    // The wolf has the fox's face, but larger and with shorter ears: 14 instead of the usual 18.
    FoxFace(puppet, body.Head, 1.12f, {coat, light, Darker(coat, 0.6f), Hex(0xFFD84A), 14});
    Tail(puppet, body, 19, 5, coat, Darker(coat, 0.4f));
}
// A thin dog with one hanging ear and a dark patch.
void StrayDog(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color light = Hex(0xF0DCB4), dark = Darker(coat, 0.45f);
    const Shape s{.Length = 14,
                  .Height = 25,
                  .Rump = 7.4f,
                  .Waist = 5.8f,
                  .Chest = 9.4f,
                  .Neck = 11,
                  .Head = 9.4f,
                  .Leg = 2.5f,
                  .Coat = coat,
                  .Socks = light};
    const Body body = Build(puppet, s, moment);
    const Place head = body.Head;
    // The patch is at -4 on one side and at 5 on the other, so that the two sides aren't mirror
    // images.
    for (const float side : {1.f, -1.f})
        puppet.Dot({side > 0 ? -4.f : 5.f, s.Height + 2, side * 7.6f}, {0, 0.3f, side}, 12, 9, dark);
    Throat(puppet, s, body, light);
    Face(puppet, s, head, 4, light);
    puppet.Limb(head + Place(-2, 6, 5), head + Place(-4, 17, 7), 4, 1, dark, 4);
    // The ear at positive Z stands up. This one rises to 7 above the middle of the head, folds
    // outwards and hangs down to -6.
    puppet.Tube({{head + Place(-1, 7, -6), 3.8f}, {head + Place(0, 2, -11), 4.4f}, {head + Place(0, -6, -11), 2}}, dark,
                6);
    TwoEyes(puppet, head, 9.6f, Hex(0xF8D23C), 4);
    puppet.Limb(head + Place(13, -7, 1), head + Place(13.6f, -12, 2), 2, 1.6f, Hex(0xE8707A), 8); // its tongue
    const Place root = body.Rump + Place(-5, 4, 0);
    puppet.Tube(
        {{root, 2.8f}, {root + Place(-9, 4, 2 + body.Sway * 0.5f), 2.6f}, {root + Place(-13, 13, 3 + body.Sway), 1}},
        coat, -4);
}
void Fox(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color light = Hex(0xFFF6E6), dark = Hex(0x3A241E);
    const Shape s{.Length = 13,
                  .Height = 23,
                  .Rump = 6.8f,
                  .Waist = 5.8f,
                  .Chest = 8.2f,
                  .Neck = 11,
                  .Head = 8,
                  .Leg = 2.2f,
                  .Coat = coat,
                  .Socks = dark};
    const Body body = Build(puppet, s, moment);
    Throat(puppet, s, body, light);
    FoxFace(puppet, body.Head, 1.04f, {coat, light, dark, Hex(0xF2C33C), 16});
    Tail(puppet, body, 23, 6.8f, coat, light);
}
// Nine tails in a fan behind the fox. The fan is always open towards the viewer, and leans back where the fox is seen
// from the side. When the fox rages, the tips are red.
void NineTails(Puppet& puppet, const FigureMoment& moment, bool isRaging) {
    // All colours depend on the rage alone. Unlike most kinds this one gets no coat from
    // BuildAnimalOf, so neither Variant nor Coat changes it.
    const Color coat = Hex(isRaging ? 0xF6E2D2 : 0xFBF6EC), light = Hex(0xFFFDF6),
                tip = Hex(isRaging ? 0xC4302A : 0xE8909E), dark = Hex(isRaging ? 0x8A1E22 : 0xC86478);
    const Shape s{.Length = 16,
                  .Height = 31,
                  .Rump = 8.8f,
                  .Waist = 7.6f,
                  .Chest = 10.8f,
                  .Neck = 14,
                  .Head = 10,
                  .Leg = 2.9f,
                  .Coat = coat,
                  .Socks = Mixed(coat, tip, 0.5f)};
    const Body body = Build(puppet, s, moment);
    puppet.Glow(body.Rump + Place(-8, 26, 0), 58, tip.WithAlpha(isRaging ? 0.55f : 0.35f), -60);
    // Measures how the axes of the model appear on the screen. The origin is subtracted because a
    // lunge or a fall moves the whole puppet, and only the directions are wanted here.
    const Puppet::Seen middle = puppet.See({}), ahead = puppet.See({1, 0, 0}), beside = puppet.See({0, 0, 1});
    const float forward = ahead.X - middle.X; // on the screen, to the right
    // A direction in the model that is seen as exactly sideways. If forward shows as 0.6 and aside
    // as 0.8, ten units along it are (6, 0, 8), seen as 6 * 0.6 + 8 * 0.8 = 10. This keeps the fan
    // flat towards the viewer at every angle.
    const Place right(forward, 0, beside.X - middle.X), root = body.Rump + Place(-5, 4, 0);
    constexpr int tails = 9;
    puppet.JoinAt(root);
    for (int i = 0; i < tails; ++i) {
        // `across` runs from -1 for the first tail over 0 for the fifth to 1 for the last. Each
        // tail swings 0.13 of a cycle ahead of its neighbour, so a wave passes through the fan.
        const float across = static_cast<float>(i) / (tails - 1) * 2 - 1, inner = 1 - std::abs(across),
                    wave = moment.Swing(static_cast<float>(i) * 0.13f) * 0.04f;
        const auto at = [&](float far) {
            // From the front the tails spread up to 1.4 radians to each side. From the side, with
            // `forward` at 1, they lie between -1.6 and 0.2, so the fan is narrower and leans away
            // from the head. `bend` grows with the square of the distance and curls only the outer
            // ends.
            const float bend = across * far * far * 0.00008f,
                        angle = across * (1.4f - 0.5f * std::abs(forward)) - forward * 0.7f + bend + wave;
            return root + Place(0, std::cos(angle) * far, 0) + right * (std::sin(angle) * far);
        };
        // Tails nearer to the middle lie in front, half a unit for each place. The extra 0.2
        // separates a tail from its mirror image, which would otherwise have the same depth. A tip
        // adds 0.1, too little to come before the next tail.
        const float nearer = -21 + inner * 2 + (across > 0 ? 0.2f : 0), reach = (i % 2 ? 0.84f : 0.96f) + 0.06f * inner;
        puppet.Tube({{at(0), 2.4f},
                     {at(16 * reach), 4.6f},
                     {at(32 * reach), 7.4f},
                     {at(46 * reach), 6.4f},
                     {at(59 * reach), 1}},
                    i % 2 ? coat : Darker(coat, 0.07f), nearer);
        puppet.Tube({{at(51 * reach), 3.9f}, {at(55 * reach), 2.6f}, {at(59 * reach), 0.8f}}, tip, nearer + 0.1f);
    }
    puppet.JoinNoMore();
    FoxFace(puppet, body.Head, 1.3f, {coat, light, dark, Hex(isRaging ? 0xFF4A2E : 0xF0B030)});
    puppet.Patch({body.Head + Place(11, 9, 0), body.Head + Place(11.4f, 6, 1.8f), body.Head + Place(11.8f, 3, 0),
                  body.Head + Place(11.4f, 6, -1.8f)},
                 {1, 0, 0}, dark);
}
void Dog(Puppet& puppet, const Color& coat, const FigureMoment& moment) { // a dog with long hair
    const Color light = Lighter(coat, 0.35f), shade = Darker(coat, 0.22f);
    const Shape s{.Length = 14,
                  .Height = 22,
                  .Rump = 11,
                  .Waist = 11.4f,
                  .Chest = 12,
                  .Neck = 9,
                  .Head = 10.6f,
                  .Leg = 3.8f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    const Place head = body.Head;
    puppet.JoinAt({2, 20, 0}); // its hair hangs down in strands
    // The strands are at fixed heights and don't use the Shape above, so they have to be moved by
    // hand when its height changes. They end lowest near the middle of the body: at 7.2 for x -2,
    // but at 8.9 for x -16.
    for (const float side : {1.f, -1.f})
        for (const float x : {-16.f, -9.f, -2.f, 5.f, 12.f})
            puppet.Limb({x, 20, side * 8}, {x - 2, 7 + std::abs(x) * 0.12f, side * 10}, 5.4f, 0.8f, coat, 0);
    puppet.JoinNoMore();
    puppet.JoinAt(head + Place(5, 0, 0));
    puppet.Ball(head, s.Head, coat, 1);
    for (const float side : {-8.f, -4.f, 0.f, 4.f, 8.f}) // a beard
        puppet.Limb(head + Place(5, -5, side * 0.7f), head + Place(6, -15 + std::abs(side) * 0.4f, side), 4, 0.8f, coat,
                    1);
    puppet.JoinNoMore();
    puppet.Tube({{head + Place(7, -3, 0), 5.2f}, {head + Place(13, -4, 0), 4}}, light, 7);
    puppet.Dot(head + Place(17, -2.4f, 0), {1, 0, 0}, 5, 3.8f, nose);
    puppet.Mark(head + Place(15, -7, -2.4f), head + Place(15, -7, 2.4f), {1, 0, 0}, 1.4f, nose);
    for (const float side : {1.f, -1.f})
        puppet.Tube({{head + Place(-2, 7, 7 * side), 4.6f},
                     {head + Place(-2, -3, 11 * side), 5},
                     {head + Place(-3, -12, 10 * side), 1.6f}},
                    shade, 6);
    TwoEyes(puppet, head, 10.8f, Hex(0x4A2E1C), 4.2f);
    // A depth of 16, the greatest given in this function, lets the hair fall over the face and
    // eyes.
    for (const float side : {-5.f, 0.f, 5.f}) // hair over its eyes
        puppet.Limb(head + Place(3, 10, side * 0.6f), head + Place(10, 4.6f, side), 3, 0.8f, light, 16);
    const Place root = body.Rump + Place(-6, 7, 0); // a tail that is curled up
    puppet.Tube({{root, 4},
                 {root + Place(-8, 6, 2 + body.Sway * 0.5f), 5.4f},
                 {root + Place(-5, 15, 3 + body.Sway), 4},
                 {root + Place(3, 14, 3 + body.Sway), 1.4f}},
                light, -3);
}
void Hare(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    // The hare doesn't use Build; its body stands at fixed places, and this shift is its whole way
    // of walking. Because of the absolute value there are two jumps in a cycle, with the top of 9
    // at phases 0.25 and 0.75 and the feet on the ground at 0 and 0.5.
    if (moment.Pose == FigurePose::Walk) puppet.MoveAll({0, std::abs(moment.Swing()) * 9, 0}); // a hare moves in jumps
    const Color light = Lighter(coat, 0.5f);
    const Place head(15, 27, 0);
    for (const float side : {1.f, -1.f}) {
        puppet.Tube({{{-5, 12, 6.5f * side}, 7.4f}, {{-8, 4, 7.5f * side}, 3.4f}, {{2, 2.6f, 7.5f * side}, 2.8f}}, coat,
                    2);
        puppet.Tube({{{8, 13, 4 * side}, 3.4f}, {{10, 3, 4.5f * side}, 2.4f}, {{13, 2.4f, 4.5f * side}, 2.2f}}, coat,
                    2);
    }
    puppet.Tube({{{-7, 14, 0}, 10.5f}, {{5, 16, 0}, 8}, {head, 6}}, coat);
    puppet.Ball({-18, 17, 0}, 4.6f, light, -2);
    puppet.Ball(head, 8.6f, coat, 4);
    puppet.Ball(head + Place(6.5f, -3, 0), 4.2f, light, 5);
    puppet.Dot(head + Place(10.5f, -1.6f, 0), {1, 0, 0}, 3, 2.2f, Hex(0xC8646E));
    for (const float side : {1.f, -1.f}) {
        const Place root = head + Place(-2, 6, 3 * side), middle = head + Place(-5, 17, 4.6f * side),
                    tip = head + Place(-9, 27, 5.6f * side);
        puppet.Tube({{root, 2.4f}, {middle, 3.6f}, {tip, 1.4f}}, coat, 5);
        // The inside of the ear is shifted 2 forward and ends 5 below the tip, so a rim of the
        // coat remains around it.
        puppet.Mark(root + Place(2, 3, 0), tip + Place(2, -5, 0), {1, 0, 0}, 2.4f, Hex(0xEBA9A0));
    }
    TwoEyes(puppet, head, 9, Hex(0x3A1A1A), 4.4f);
}
// Stripes from the spine down the sides, with pointed ends.
void TigerStripes(Puppet& puppet, const Shape& s, const Color& stripe) {
    const auto girthAt = [&](float x) {
        // The radius of the trunk at x: between waist and chest, or waist and rump, it changes
        // evenly, so x 10 of the tiger gives 12. Behind the rump it rounds off like a ball: at x
        // -22 it is the root of 144 - 4, about 11.8. The lower limit of 0 keeps the root valid
        // further back.
        const float behind = std::max(0.f, -s.Length - x), along = std::clamp(x / s.Length, -1.f, 1.f);
        const float end = along < 0 ? s.Rump : s.Chest, girth = s.Waist + (end - s.Waist) * std::abs(along);
        return std::sqrt(std::max(0.f, girth * girth - behind * behind)) * 0.98f;
    };
    // The second number is how many degrees a stripe runs down from the spine. Long ones of 96,
    // which end just below the middle of the side, take turns with short ones of 70.
    for (const auto& [x, low] :
         {std::pair{-22.f, 96.f}, {-16.f, 70.f}, {-10.f, 96.f}, {-4.f, 70.f}, {2.f, 96.f}, {8.f, 70.f}, {14.f, 96.f}})
        for (const float side : {1.f, -1.f}) {
            const auto at = [&, x = x](float turn, float along) {
                // A stripe slants backwards on its way down, by almost 3 units at 96 degrees. The
                // girth is taken at the slanted place, not at x, so that the stripe stays on the
                // body.
                const float angle = turn * degree, far = x + along - turn * 0.03f, girth = girthAt(far);
                return Place(far, s.Height + std::cos(angle) * girth, std::sin(angle) * girth * side);
            };
            puppet.Patch({at(0, 1.5f), at(low * 0.5f, 1.9f), at(low, 0), at(low * 0.5f, -1.5f), at(0, -1.5f)},
                         {0, 0, side}, stripe);
        }
}
// The round head with its ears and the ruff.
void TigerHead(Puppet& puppet, const Shape& s, Place head) {
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z); };
    const Color rim = Darker(s.Coat, 0.42f); // an outline between the head and the body behind it
    puppet.JoinAt(on(6, 0, 0));
    // This ball is 1.3 larger than the head and 0.1 behind it, so only a thin dark ring remains
    // visible.
    puppet.Ball(head, s.Head + 1.3f, rim, 0.9f);
    puppet.Ball(head, s.Head, s.Coat, 1);
    puppet.Limb(on(6, 0, 0), on(13, -4, 0), 6.4f, 4.4f, s.Coat, 1); // the bridge of its nose
    for (const float side : {1.f, -1.f}) {
        // The ear away from the viewer is darker and has a depth of 0.7, which puts it behind the
        // outline at 0.9 as well as behind the head.
        const bool isBehind = puppet.IsFar(-1, side);
        puppet.Limb(on(-2, 10, 7 * side), on(-4, 17.6f, 7 * side), 6, 4.2f, isBehind ? Darker(s.Coat, 0.09f) : s.Coat,
                    isBehind ? 0.7f : 1);
        for (const float low : {2.f, 8.f}) // the long hair around the face
            puppet.Limb(on(1, -low, 8 * side), on(-2, -low - 3, (20 - low * 0.3f) * side), 6, 0.8f, s.Coat, 1);
    }
    puppet.JoinNoMore();
}
void TigerFace(Puppet& puppet, const Shape& s, Place head, const Color& stripe, bool isWhite) {
    const Color light = Hex(isWhite ? 0xFFFAF0 : 0xFFE9C8);
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z); };
    // Turns degrees beside the nose and above it into a place on the head. (0, 0) is straight
    // ahead, and 90 aside is at the ear's side. The extra 0.3 keeps marks just outside the ball.
    const auto onFace = [&](float aside, float up) {
        const float turn = aside * degree, rise = up * degree, reach = s.Head + 0.3f;
        return on(std::cos(rise) * std::cos(turn) * reach, std::sin(rise) * reach,
                  std::cos(rise) * std::sin(turn) * reach);
    };
    puppet.Ball(on(12, -11, 0), 3.8f, light, 6);
    for (const float side : {1.f, -1.f}) {
        puppet.DotOn(on(-4, 17, 7 * side), 2.4f, 15 * side, 0, 5, 5, Hex(isWhite ? 0xC99AA0 : 0x6A3A22));
        puppet.Limb(on(15, -9, 4 * side), on(15.4f, -12.8f, 3.8f * side), 1.4f, 0.3f, tooth, 6.5f);
        puppet.Ball(on(13.4f, -6.6f, 3.6f * side), 5.2f, light, 7);
        puppet.Mark(onFace(30 * side, 33), onFace(62 * side, 46), {0.5f, 0, 0.7f * side}, 2.2f, stripe); // a frown
        for (const float up : {-2.f, -6.4f}) // stripes on the cheeks
            puppet.Patch({on(5, up, 11.6f * side), on(-1, up + 1.4f, 15 * side), on(-1, up - 1.4f, 15 * side)},
                         {0.2f, 0, side}, stripe);
        // A dark spot of 7 lies under each eye, at the same angles of 44 and 23 that TwoEyes gets
        // below. The eye is only 5.4 and slightly further out, so a dark rim is left. Change both
        // together.
        puppet.DotOn(head, s.Head + 0.2f, 44 * side, 23, 7, 6.6f, stripe);
        // Each is a triangle with its point forward. The first has its point at 86 degrees and its
        // base at 112, between 5 and 15 degrees up.
        for (const auto& [aside, up] : {std::pair{86.f, 8.f}, {108.f, 22.f}, {112.f, -6.f}}) // stripes behind the eyes
            puppet.Patch({onFace((aside + 26) * side, up + 7), onFace((aside + 26) * side, up - 3),
                          onFace(aside * side, up - 5)},
                         {-0.1f, 0, side}, stripe, on(6, 8, 0));
    }
    constexpr float Sharp = 0.6f; // from the side, the sign would only look like scratches
    // The two directions lie 31 degrees to the left and right of straight ahead. Both have to face
    // the viewer, so the sign disappears as soon as one half of the forehead turns away.
    if (puppet.Faces({1, 0, Sharp}) && puppet.Faces({1, 0, -Sharp})) { // the sign for "king" on the forehead
        // Circles around the head get smaller towards its top, so the angle is divided by the
        // cosine to keep the width: 11 becomes 27 degrees at a height of 66, and about 15 at 42.
        for (const auto& [up, half] : {std::pair{66.f, 11.f}, {54.f, 8.f}, {42.f, 11.f}})
            puppet.Mark(onFace(-half / std::cos(up * degree), up), onFace(half / std::cos(up * degree), up), {1, 0, 0},
                        1.5f, stripe);
        puppet.Mark(onFace(0, 66), onFace(0, 42), {1, 0, 0}, 1.5f, stripe);
    }
    puppet.Mark(on(17.4f, -6, 0), on(17, -9.6f, 0), {1, 0, 0}, 1.3f, stripe);
    puppet.Limb(on(17, -3.2f, -1.4f), on(17, -3.2f, 1.4f), 1.8f, 1.8f, Hex(0xA04840), 11);
    TwoEyes(puppet, head, s.Head + 0.4f, Hex(isWhite ? 0x8FD4F0 : 0xF7E75A), 5.4f, 44, 23);
}
void Tiger(Puppet& puppet, const Color& coat, const FigureMoment& moment, bool isWhite) {
    const Color stripe = Hex(isWhite ? 0x35323C : 0x2A1A12);
    const Shape s{.Length = 20,
                  .Height = 28,
                  .Rump = 12,
                  .Waist = 10.6f,
                  .Chest = 13.4f,
                  .Neck = 11,
                  .Head = 14,
                  .Leg = 4.2f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    // Stripes and head take the same Shape as Build, because they calculate the surface of the
    // trunk and the skull from it. Other measures here would leave the stripes beside the body.
    TigerStripes(puppet, s, stripe);
    TigerHead(puppet, s, body.Head);
    TigerFace(puppet, s, body.Head, stripe, isWhite);
    const Place root = body.Rump + Place(-9, 4, 0), low = root + Place(-9, -8, 5 + body.Sway * 0.5f),
                bend = root + Place(-17, -4, 8 + body.Sway), end = root + Place(-20, 7, 11 + body.Sway * 1.6f);
    // The coat continues for 35 percent into the dark tip and lies 0.4 nearer, so no gap opens
    // between the two when the tail bends. The sway grows from half at `low` to 1.6 times at the
    // end, like a whip.
    puppet.JoinAt(bend); // the dark tip of the tail, which is visible from every side
    puppet.Limb(bend, end, 3.4f, 3.3f, stripe, -6);
    puppet.Tube({{root, 3.8f}, {low, 3.4f}, {bend, 3.4f}, {bend + (end - bend) * 0.35f, 3.4f}}, coat, -5.6f);
    puppet.JoinNoMore();
}
void Haetae(Puppet& puppet, const Color& coat, const FigureMoment& moment, MonsterKind kind) {
    const bool isStone = kind == MonsterKind::StoneHaetae, isWoken = kind == MonsterKind::WokenHaetae;
    // Stone has a mane in a lighter tone of its own coat, so a coloured coat changes it too. The
    // other two have fixed colours.
    const Color mane = isStone ? Lighter(coat, 0.16f) : Hex(isWoken ? 0xE0582A : 0xE8B84A);
    const Shape s{.Length = 16,
                  .Height = 27,
                  .Rump = 12,
                  .Waist = 12,
                  .Chest = 14,
                  .Neck = 12,
                  .Head = 13,
                  .Leg = 5.4f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    if (isWoken) puppet.Glow(body.Head, 44, Hex(0xFFA83A, 0.7f), -60);
    const Place head = body.Head;
    // Six tufts on each side surround the head. Their depth of 3 is below the head's 5, so the
    // mane shows only around it.
    for (const float side : {1.f, -1.f})
        for (auto [x, y, z] : {std::tuple{-4.f, 10.f, 8.f},
                               {-6.f, 3.f, 12.f},
                               {-5.f, -5.f, 12.f},
                               {-6.f, -11.f, 8.f},
                               {-11.f, 12.f, 4.f},
                               {-13.f, -2.f, 9.f}})
            puppet.Ball(head + Place(x, y, z * side), 5, mane, 3);
    for (const float x : {-16.f, -5.f, 6.f}) // scales
        for (const float side : {1.f, -1.f})
            puppet.Dot({x, s.Height + 3, side * 12}, {0, 0.2f, side}, 6, 6, Lighter(coat, 0.4f));
    puppet.Ball(head, s.Head, coat, 5);
    puppet.Tube({{head + Place(6, -4, -4), 6.4f}, {head + Place(8, -4, 0), 7}, {head + Place(6, -4, 4), 6.4f}},
                Lighter(coat, 0.3f), 7);
    puppet.Dot(head + Place(15.5f, -1, 0), {1, 0, 0}, 6, 4, nose);
    puppet.Mark(head + Place(14, -7.5f, -5), head + Place(14, -7.5f, 5), {1, 0, 0}, 2.4f, Hex(0x7A1E18));
    for (const float side : {1.f, -1.f})
        puppet.Limb(head + Place(13, -7, 4 * side), head + Place(13.5f, -11, 4 * side), 1.6f, 0.5f, tooth, 9);
    puppet.Limb(head + Place(4, 10, 0), head + Place(6, 24, 0), 4, 0.8f, isStone ? mane : Hex(0xFFF0C8), 7);
    TwoEyes(puppet, head, 13, Hex(0xFFFDF2), 6.4f);
    // The middle tuft is 6 higher than the outer two, which gives the tail three points.
    for (const float side : {1.f, 0.f, -1.f})
        puppet.Ball(body.Rump + Place(-10, 9 + (side == 0 ? 6.f : 0.f), 5 * side), 5.6f, mane, -4);
}
// A beast with the body of a bear covered in iron plates, the nose of an elephant and the tail of an ox. The iron that
// it has eaten still glows.
void IronEater(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color light = Lighter(coat, 0.2f), iron = Hex(0xA8B2C0), glow = Hex(0xFF7A2A);
    const Shape s{.Length = 18,
                  .Height = 30,
                  .Rump = 14,
                  .Waist = 14.6f,
                  .Chest = 16.4f,
                  .Neck = 7,
                  .Head = 13.6f,
                  .Leg = 6.2f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    // With a depth of -60 the light lies behind the whole body and shows around its outline.
    puppet.Glow({0, 34, 0}, 62, glow.WithAlpha(0.4f), -60);
    for (const float x : {-18.f, -9.f, 0.f, 9.f}) {
        for (const float side : {1.f, -1.f}) {
            puppet.Dot({x, s.Height + 5, side * 13}, {0, 0.3f, side}, 8.6f, 8, iron);
            puppet.Dot({x + 4, s.Height - 5, side * 14}, {0, 0, side}, 7.6f, 7, Darker(iron, 0.25f));
        }
        // One spike for each row of plates, outside the loop over the sides because it stands on
        // the spine. It points backwards, with its tip 13 above its root.
        puppet.Limb({x + 2, s.Height + 12, 0}, {x - 4, s.Height + 25, 0}, 5.4f, 0.6f, iron, 5);
    }
    const Place head = body.Head;
    puppet.Ball(head, s.Head, coat, 4);
    puppet.Dot(head + Place(6, 11, 0), {0.5f, 1, 0}, 12, 9, iron);
    for (const float side : {1.f, -1.f}) {
        puppet.Tube({{head + Place(-3, 6, 10 * side), 5}, {head + Place(-5, -2, 16 * side), 6.4f}}, light, 3);
        puppet.Limb(head + Place(9, -8, 6 * side), head + Place(22, -5, 9 * side), 3, 0.6f, tooth, 9);
    }
    // The trunk's lower half takes the sway of the tail, so both swing in time, while its root
    // stays fixed to the face.
    puppet.Tube({{head + Place(10, -2, 0), 6.8f},
                 {head + Place(18, -9, 0), 5.2f},
                 {head + Place(21, -20, body.Sway), 4.2f},
                 {head + Place(28, -25, body.Sway), 3.4f}},
                light, 8);
    TwoEyes(puppet, head, s.Head + 0.3f, glow, 5, 40, 18);
    const Place root = body.Rump + Place(-12, 4, 0), end = root + Place(-9, -14, 4 + body.Sway);
    puppet.Limb(root, end, 2.4f, 2, coat, -5);
    puppet.Ball(end, 4, glow, -4.8f);
}
void Pig(Puppet& puppet, const Color& coat, const FigureMoment& moment, bool isWild) {
    const Shape s{.Length = 13,
                  .Height = isWild ? 23.f : 20.f,
                  .Rump = 11.5f,
                  .Waist = 12,
                  .Chest = isWild ? 14.f : 12.f,
                  .Neck = isWild ? 1.f : 3.f,
                  .Head = 10,
                  .Leg = 3.1f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    // Set a little forward and down from where Build ends the neck. Together with the small Neck
    // this gives a head carried low: at 22 for the wild one, whose back is at 23.
    const Place head = body.Head + Place(2, -2, 0);
    puppet.Tube({{head, s.Head}, {head + Place(10, -4, 0), 6}, {head + Place(14, -4.5f, 0), 5.4f}}, coat, 5);
    const Color snout = isWild ? Hex(0xC08878) : Darker(coat, 0.12f);
    // The tube ends at 14 with a radius of 5.4, so the flat snout at 19.6 lies just before it. The
    // nostrils at 20 are in front of the snout in turn.
    puppet.Dot(head + Place(19.6f, -4, 0), {1, 0, 0}, 9.4f, 8.4f, snout);
    for (const float side : {1.f, -1.f}) {
        puppet.Dot(head + Place(20, -4, 2 * side), {1, 0, 0}, 2, 3, nose);
        if (isWild)
            puppet.Tube({{head + Place(11, -8, 5 * side), 2.2f},
                         {head + Place(15, -6, 8.5f * side), 1.9f},
                         {head + Place(16, 2, 9 * side), 0.5f}},
                        tooth, 10);
    }
    if (isWild) {
        const Color bristles = Darker(coat, 0.45f);
        puppet.JoinAt({4, s.Height + 12, 0});
        // Seven plates from x -13 to 19.4. Each leans 6 back and rises 9, and they are closer
        // together than they are long, so they overlap into a crest.
        for (int i = 0; i < 7; ++i) { // plates along the back
            const float x = -13 + static_cast<float>(i) * 5.4f;
            puppet.Limb({x, s.Height + 10, 0}, {x - 6, s.Height + 19, 0}, 4, 0.5f, bristles, 5);
        }
        puppet.JoinNoMore();
        Ears(puppet, head, 6, 6, 8, 3.4f, Darker(coat, 0.25f), Darker(coat, 0.4f));
    } else {
        for (const float side : {1.f, -1.f})
            puppet.Limb(head + Place(-1, 8, 6 * side), head + Place(6, 6, 10 * side), 4, 1, Darker(coat, 0.15f), 7);
    }
    TwoEyes(puppet, head + Place(0, 1, 0), 10.5f, isWild ? Hex(0xF2A32E) : tooth, 3.6f);
    puppet.Cord({body.Rump + Place(-10, 2, 0), body.Rump + Place(-15, 5, 3), body.Rump + Place(-14, 0, 4)}, 2.2f, coat,
                -4);
}
void Bear(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Shape s{.Length = 16,
                  .Height = 28,
                  .Rump = 15,
                  .Waist = 15,
                  .Chest = 16,
                  .Neck = 9,
                  .Head = 12.5f,
                  .Leg = 5.6f,
                  .Coat = coat};
    const Body body = Build(puppet, s, moment);
    Face(puppet, s, body.Head, 5, Hex(0xD2AE80));
    for (const float side : {1.f, -1.f}) {
        puppet.Ball(body.Head + Place(-3, 10.5f, 8.5f * side), 4.6f, coat, 4);
        // The two marks meet at the middle of the chest, 6 below their outer ends, and form a V.
        // These are fixed places that fit this Shape: the chest reaches 16 + 16 = 32 forward.
        puppet.Mark({31, 26, -7 * side}, {33, 20, 0}, {1, 0, 0}, 4, Hex(0xFFF8EA));
    }
    TwoEyes(puppet, body.Head, 12.8f, Hex(0xF0C24A), 3.6f);
    puppet.Ball(body.Rump + Place(-15, 2, 0), 3.6f, coat, -4);
}

// --- Animals that creep

// A coiled snake with its head raised. When it attacks, the head moves forward.
void Serpent(Puppet& puppet, const Color& skin, const FigureMoment& moment) {
    // The snake has no legs and doesn't use Build. `strike` pushes the head forward, and `low`
    // takes away the height of the coil and neck, so that it lies flat at 1.
    const float strike = moment.Lunge(), low = moment.Fall(), thick = 1.35f;
    std::vector<Puppet::Cut> coil, neck;
    // 26 cuts give 27 places. The pieces below take five places each and begin at every fourth, so
    // neighbours share one and no gap appears: 0 to 4, 4 to 8, and so on.
    constexpr int cuts = 26;
    for (int i = 0; i <= cuts; ++i) {
        // The coil winds inwards from 25 to 12 through 10.5 radians, about one and two thirds
        // turns. When the snake walks, a cycle adds one full turn, so the end fits its beginning.
        // The radius grows from 2 at the tail to 8.5 a little past the middle.
        const float t = static_cast<float>(i) / cuts,
                    angle = t * 10.5f + moment.Phase * (moment.Pose == FigurePose::Walk ? 6.283f : 0),
                    reach = 25 - t * 13;
        coil.push_back({{std::cos(angle) * reach, 5 * thick + t * 7 * (1 - low), std::sin(angle) * reach},
                        (1.5f + std::min(t * 9, 4.8f)) * thick});
    }
    // Drawn in pieces, so that each can lie before or behind other parts of the snake.
    for (int i = 0; i + 4 < static_cast<int>(coil.size()); i += 4)
        puppet.Tube({coil.begin() + i, coil.begin() + i + 5}, (i / 4) % 2 ? skin : Darker(skin, 0.14f),
                    static_cast<float>(i) * 0.1f);
    // At rest the head is 53 high. A full strike brings it 22 forward and 10 down, and after a
    // fall it lies at 7. The neck follows with smaller shares of both, so it stretches instead of
    // breaking off.
    const Place head(14 + strike * 22, 46 * (1 - low) + 7 - strike * 10, 0);
    neck = {{{3, 12, 0}, 6.4f * thick},
            {{-3, 24 - low * 12, 0}, 6 * thick},
            {{2 + strike * 8, 38 - low * 28 - strike * 4, 0}, 5.4f * thick},
            {head, 5 * thick}};
    puppet.Tube(neck, skin, 5);
    // The marks on the throat sink with the neck: when `low` is 1, all three are at a height of 4.
    for (const float y : {18.f, 25.f, 32.f})
        puppet.Mark({5, y * (1 - low) + 4, -3.6f}, {5, y * (1 - low) + 4, 3.6f}, {1, 0, 0}, 3, Hex(0xF3E8B8));
    puppet.Tube(
        {{head, 6.8f * thick}, {head + Place(9, -1.5f, 0), 5.6f * thick}, {head + Place(14, -2.5f, 0), 3.6f * thick}},
        skin, 8);
    TwoEyes(puppet, head + Place(3, 1, 0), 6.8f * thick, Hex(0xFFE04A), 4);
    puppet.Cord({head + Place(17, -4, 0), head + Place(23, -5, 0)}, 1.6f, Hex(0xE0362E), 8);
}
// A tortoise with a snake on its back.
void Tortoise(Puppet& puppet, const Color& shell, const FigureMoment& moment) {
    const Color skin = Hex(0x6E8A5A), snake = Hex(0x4FA07A), line = Lighter(shell, 0.34f);
    const float step = moment.Step() * 5, bite = moment.Blow() * 12;
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 14);
    // As in Build, the product of `end` and `side` lets diagonal legs step together. Only the feet
    // move; the upper ends stay under the shell.
    for (const float end : {1.f, -1.f})
        for (const float side : {1.f, -1.f})
            puppet.Tube({{{end * 15, 12, 14 * side}, 6}, {{end * 19 + step * end * side, 4, 19 * side}, 4.8f}}, skin,
                        -1);
    puppet.Tube({{{-17, 15, 0}, 12}, {{0, 17, 0}, 20}, {{14, 15, 0}, 13}}, shell, 1);
    const auto onShell = [](float x, float turn) { // a place on the shell, so many degrees from its ridge
        // An ellipse with half a length of 28, since 784 is 28 squared: the girth is 17.8 at x 0
        // and 11.8 at -21. x must stay between -28 and 28, or the root is of a negative number.
        const float girth = 17.8f * std::sqrt(1 - x * x / 784), angle = turn * degree;
        return Place(x, 17 + std::cos(angle) * girth, std::sin(angle) * girth);
    };
    for (const float row : {-1.f, 1.f, 0.f})
        for (float x = -21; x < 16; x += 13) {
            // Three plates in a row, from x -21, -8 and 5. The side rows lie 54 degrees from the
            // ridge and 4 further forward, so that the hexagons interlock. The furthest corner is
            // at 5 + 4 + 12 = 21, still on the shell.
            const float turn = row * 54, from = x + std::abs(row) * 4;
            const Place out(0, std::cos(turn * degree), std::sin(turn * degree));
            puppet.Patch({onShell(from, turn), onShell(from + 3, turn - 21), onShell(from + 9, turn - 21),
                          onShell(from + 12, turn), onShell(from + 9, turn + 21), onShell(from + 3, turn + 21)},
                         out, row == 0 ? line : Darker(line, 0.14f), Place(0, 24, 0));
        }
    // A bite moves the head by its full length and the middle of the neck by half, so the neck
    // stretches out of the shell, where its root stays.
    const Place head(34 + bite, 22, 0);
    puppet.Tube({{{18, 14, 0}, 6.4f}, {{27 + bite * 0.5f, 17, 0}, 5.4f}, {head, 7}, {head + Place(6, -1.5f, 0), 4.6f}},
                skin, 3);
    TwoEyes(puppet, head, 7.4f, Hex(0xFFE04A), 3.6f);
    // Only the raised part of the snake sways, more at the top than below. Its head gets the same
    // value, so that it stays on the neck; the coils on the shell are still.
    const float sway = moment.Swing() * 3;
    puppet.Tube({{{-28, 12, 2}, 2},
                 {{-24, 26, 8}, 3.4f},
                 {{-10, 38, 4}, 4},
                 {{2, 39, -6}, 4},
                 {{4, 48, -6 + sway * 0.4f}, 4},
                 {{0, 58, -3 + sway}, 4}},
                snake, 9);
    const Place fang(6, 63, -2 + sway);
    puppet.Tube({{fang, 5.4f}, {fang + Place(8, -1, 0), 3.6f}}, snake, 12);
    TwoEyes(puppet, fang, 6, Hex(0xFFE04A), 3);
    puppet.Cord({fang + Place(12, -2, 0), fang + Place(17, -2, 0)}, 1.4f, Hex(0xE0362E), 12);
}

} // namespace AnimalBodies

// Adds the animal's parts to the puppet and returns true. For kinds that aren't listed here it
// returns false and has added nothing, so the caller can still build the figure in another way.
bool BuildAnimalOf(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    using namespace AnimalBodies;
    const auto coat = [&](std::initializer_list<uint32_t> usual) {
        // A coat from the name goes before the usual colours. Otherwise Variant chooses one and
        // wraps around: with the wolf's three colours, 4 gives the second. The list must not be
        // empty, because its size is the divisor.
        return look.Coat.value_or(Hex(usual.begin()[static_cast<size_t>(look.Variant) % usual.size()]));
    };
    switch (look.Monster) {
    case MonsterKind::Wolf: Wolf(puppet, coat({0x9A7850, 0x8A939E, 0x5C626E}), moment); break;
    case MonsterKind::StrayDog: StrayDog(puppet, coat({0x9A6A40}), moment); break;
    case MonsterKind::Fox: Fox(puppet, coat({0xE2762C, 0xD8682A}), moment); break;
    case MonsterKind::NineTails: NineTails(puppet, moment, false); break;
    case MonsterKind::RagingNineTails: NineTails(puppet, moment, true); break;
    case MonsterKind::ShaggyDog: Dog(puppet, coat({0xC99A5E}), moment); break;
    case MonsterKind::Hare: Hare(puppet, coat({0xB08A5E, 0xD8CDB8, 0x8C7358, 0xF0EBE0}), moment); break;
    case MonsterKind::Tiger: Tiger(puppet, coat({0xE8962E}), moment, false); break;
    case MonsterKind::WhiteTiger: Tiger(puppet, coat({0xEDE8DE}), moment, true); break;
    case MonsterKind::Haetae:
    case MonsterKind::StoneHaetae: // the name of these two decides their colour
    case MonsterKind::WokenHaetae: Haetae(puppet, coat({0x4FA88A}), moment, look.Monster); break;
    case MonsterKind::IronEater: IronEater(puppet, coat({0x4A4E5C}), moment); break;
    case MonsterKind::Boar: Pig(puppet, coat({0x47413E, 0x5B4434}), moment, true); break;
    case MonsterKind::Pig: Pig(puppet, coat({0xF0A89C}), moment, false); break;
    case MonsterKind::Bear: Bear(puppet, coat({0x3A3640, 0x6A462E}), moment); break;
    case MonsterKind::Python: Serpent(puppet, coat({0x8A9A3C}), moment); break;
    case MonsterKind::Tortoise: Tortoise(puppet, coat({0x3A4A5E}), moment); break;
    default: return false;
    }
    return true;
}
