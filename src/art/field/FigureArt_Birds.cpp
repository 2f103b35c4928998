// Birds, in flight and on their feet.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

// Builds birds out of tubes, plates, balls and cords, with x running forward, y up and z to the
// side. BuildBird picks the body by monster kind, and a flying body first calls Fly, then hangs
// its parts on the two numbers it gets back: the body height and the wing beat. In flight the body
// sinks up to 3 while the wings rise up to 16 for a swing of 1. An attack shifts the whole puppet
// forward and down. A dying bird drops from its height to 12 as the phase goes from 0 to 1, so 52
// becomes 32 halfway, with the beat held at 4.
Wingbeat Fly(Puppet& puppet, const FigureMoment& moment, float height) {
    const bool isFalling = moment.Pose == FigurePose::Die;
    if (moment.Pose == FigurePose::Attack) puppet.MoveAll({moment.Blow() * 20, -moment.Blow() * 14, 0});
    return {isFalling ? 12 + (1 - moment.Phase) * (height - 12) : height - moment.Swing() * 3,
            isFalling ? 4 : moment.Swing() * 16};
}

namespace BirdBodies {

using Place = Puppet::Place;
// Shared by the bodies: dark serves for pupils and the hawk's markings, beakGold for legs as well
// as beaks.
const Color dark = Hex(0x1A1210), beakGold = Hex(0xEBB23E);

// Places both eyes from the radius of the head. The three factors make an offset about 0.99 of the
// radius long, so an eye sits at the surface of a ball of that size. Several callers pass slightly
// more than their ball's radius, such as 7.6 for 7.4, which keeps the eye from sinking in.
void Eye(Puppet& puppet, Place head, float radius, const Color& color, float size = 3.4f) {
    for (const float side : {1.f, -1.f}) {
        const Place at = head + Place(radius * 0.6f, radius * 0.25f, side * radius * 0.75f);
        puppet.Dot(at, {0.6f, 0, side}, size, size, color);
        // The pupil moves 0.4 forward so that it doesn't share a plane with the coloured disc. It
        // is taller than it is wide: size 3.4 gives about 1.9 by 2.2.
        puppet.Dot(at + Place(0.4f, 0, 0), {0.6f, 0, side}, size * 0.55f, size * 0.65f, dark);
    }
}

// Span is the sideways distance from the middle of the body to a wing tip, and Depth is how far
// the rear edge reaches back. Tips colours the full wing, Upper the smaller plate on it.
struct Wings {
    float Span, Depth;
    Color Upper, Tips;
};
// Both wings with their long feathers. They beat once in each phase.
void Beat(Puppet& puppet, const Wings& wings, float up, float beat) {
    for (const float side : {1.f, -1.f}) {
        const float span = wings.Span, depth = wings.Depth;
        // The beat counts more the farther out a point lies, which bends the wing instead of
        // turning it as a stiff board. With a beat of 16 the shoulder stays put, the elbow rises
        // 9.6 and the tip 24.
        const Place shoulder(5, up + 3, 4 * side), elbow(8, up + 10 + beat * 0.6f, span * 0.5f * side),
            tip(-3, up + 6 + beat * 1.5f, span * side);
        puppet.Plate({shoulder + Place(2, 0, 0),
                      elbow,
                      tip,
                      {-depth * 0.7f, up + 2 + beat, span * 0.78f * side},
                      {-depth * 0.85f, up + beat * 0.7f, span * 0.58f * side},
                      {-depth, up - 1 + beat * 0.4f, span * 0.38f * side},
                      {-depth * 0.8f, up - 2, 5 * side}},
                     wings.Tips, -side);
        // The covering plate stops short of the tip and the rear edge, so the Tips colour stays
        // visible there as long feathers. For a span of 50 its outer point lies at 38. Its last
        // argument is one above that of the full plate on the same side; keep that step if either
        // changes.
        puppet.Plate({shoulder + Place(2, 0, 0),
                      elbow,
                      tip + Place(2, 0, -span * 0.24f * side),
                      {-depth * 0.35f, up + 2 + beat * 0.7f, span * 0.55f * side},
                      {-depth * 0.5f, up - 1, 5 * side}},
                     wings.Upper, 1 - side);
    }
}

void Magpie(Puppet& puppet, const FigureMoment& moment) {
    const Color black = Hex(0x2C2A38), white = Hex(0xFFFDF6), blue = Hex(0x2F62A8);
    const auto [up, beat] = Fly(puppet, moment, 46);
    Beat(puppet, {36, 15, white, blue}, up, beat);
    puppet.Tube({{{-8, up - 1, 0}, 4}, {{-24, up - 4, 0}, 3.4f}, {{-40, up - 8, 0}, 1.4f}}, blue, -4);
    puppet.Tube({{{-8, up - 1, 0}, 6}, {{3, up - 1, 0}, 8}, {{11, up + 5, 0}, 6.4f}}, black, 2);
    // The white belly runs 3 to 4 lower than the black body, so it shows along the underside.
    puppet.Tube({{{-6, up - 4, 0}, 5}, {{3, up - 5, 0}, 6}}, white, 1);
    const Place head(15, up + 9, 0);
    puppet.Ball(head, 7.4f, black, 4);
    puppet.Limb(head + Place(6, -1, 0), head + Place(14, -2, 0), 2.6f, 0.7f, Hex(0x5A5662), 5);
    Eye(puppet, head, 7.6f, white);
}
void Crane(Puppet& puppet, const FigureMoment& moment) {
    const Color white = Hex(0xFCFBF5), black = Hex(0x2C2A34);
    const auto [up, beat] = Fly(puppet, moment, 48);
    Beat(puppet, {50, 17, white, black}, up, beat);
    for (const float side : {1.f, -1.f})
        puppet.Cord({{-10, up - 2, 2.4f * side}, {-26, up - 5, 2.4f * side}, {-42, up - 6, 2 * side}}, 2, black, -3);
    puppet.Tube(
        {{{-14, up, 0}, 5}, {{-2, up, 0}, 8.4f}, {{9, up + 2, 0}, 6}, {{20, up + 9, 0}, 3}, {{28, up + 16, 0}, 2.8f}},
        white, 2);
    // Follows the white neck between its bends, slightly below its centre line, to colour the
    // throat. Move both together if the neck changes.
    puppet.Tube({{{17, up + 6, 0}, 3}, {{25, up + 13, 0}, 3}}, black, 3);
    const Place head(31, up + 18, 0);
    puppet.Ball(head, 5, white, 5);
    puppet.Limb(head + Place(-1, 3.4f, 0), head + Place(2, 3.6f, 0), 3, 2.6f, Hex(0xE0382E), 6);
    puppet.Limb(head + Place(4, 0, 0), head + Place(17, -3, 0), 1.9f, 0.6f, Hex(0x9AA06A), 6);
    Eye(puppet, head, 5, black, 2);
}
void Hawk(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const auto [up, beat] = Fly(puppet, moment, 52);
    // The hawk beats its wings at 0.8 of the usual strength, so a full swing lifts the tips 19.2
    // instead of 24.
    Beat(puppet, {48, 19, coat, Darker(coat, 0.35f)}, up, beat * 0.8f);
    puppet.Plate({{-7, up, 4}, {-29, up - 2, 11}, {-31, up - 3, 0}, {-29, up - 2, -11}, {-7, up, -4}},
                 Darker(coat, 0.2f), -3);
    // Two bars across the tail, raised just above the plate and facing up.
    for (const float x : {-16.f, -23.f}) puppet.Mark({x, up + 1, -6}, {x, up + 1, 6}, {0, 1, 0}, 2.4f, dark);
    puppet.Tube({{{-9, up - 1, 0}, 6}, {{2, up, 0}, 9}, {{10, up + 5, 0}, 7}}, Lighter(coat, 0.35f), 2);
    const Place head(14, up + 10, 0);
    puppet.Ball(head, 8.4f, coat, 4);
    // The last stretch goes 4 down but only 1 forward, which makes the hook of the beak.
    puppet.Tube({{head + Place(6, -1, 0), 3}, {head + Place(11, -2, 0), 2.4f}, {head + Place(12, -6, 0), 0.8f}},
                beakGold, 6);
    for (const float side : {1.f, -1.f}) {
        puppet.Mark(head + Place(8, 4.6f, 2 * side), head + Place(4, 3.4f, 7.4f * side), {0.7f, 0, side}, 2, dark);
        puppet.Limb({0, up - 7, 4 * side}, {5, up - 13, 4 * side}, 2, 1.8f, beakGold, 1);
    }
    Eye(puppet, head, 8.6f, Hex(0xFFE04A), 3.8f);
}
void SunCrow(Puppet& puppet, const FigureMoment& moment) {
    const Color black = Hex(0x2A2630);
    const auto [up, beat] = Fly(puppet, moment, 50);
    puppet.Glow({0, up + 2, 0}, 66, Hex(0xFF9A2A, 0.75f), -70);
    puppet.Glow({0, up + 2, 0}, 34, Hex(0xFFE68A, 0.8f), -69);
    Beat(puppet, {42, 17, black, Hex(0x4A3A42)}, up, beat);
    puppet.Plate({{-8, up, 3}, {-27, up - 1, 9}, {-25, up - 2, 0}, {-27, up - 1, -9}, {-8, up, -3}}, black, -3);
    puppet.Tube({{{-9, up - 1, 0}, 6}, {{2, up, 0}, 8.4f}, {{10, up + 5, 0}, 6.6f}}, black, 2);
    for (const float side : {5.f, 0.f, -5.f}) { // three legs
        puppet.Cord({{1, up - 6, side * 0.7f}, {4, up - 14, side}, {2, up - 20, side}}, 2.6f, beakGold, 3);
        // The toes pass through the end point of the leg, so foot and leg stay joined. Change both
        // points together.
        puppet.Cord({{-2, up - 21, side}, {2, up - 20, side}, {7, up - 22, side}}, 2.2f, beakGold, 3);
    }
    const Place head(14, up + 9, 0);
    puppet.Ball(head, 7.8f, black, 4);
    puppet.Limb(head + Place(6, -1, 0), head + Place(15, -4, 0), 3, 0.8f, beakGold, 6);
    puppet.Limb(head + Place(-2, 6, 0), head + Place(-9, 12, 0), 2.4f, 0.5f, Hex(0xE0382E), 5);
    Eye(puppet, head, 8, Hex(0xFFB02E), 3.6f);
}
void Phoenix(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color flame = Hex(0xF6B83A), blue = Hex(0x2F62B8);
    const auto [up, beat] = Fly(puppet, moment, 54);
    puppet.Glow({-6, up, 0}, 74, Hex(0xFF7A2A, 0.6f), -70);
    Beat(puppet, {52, 21, coat, flame}, up, beat);
    for (int i = 0; i < 5; ++i) { // tail feathers that look like ribbons, with an eye at their ends
        // Each feather reads the swing 0.17 later than its neighbour, so a ripple crosses the
        // tail. The root ignores the wave, the middle takes 0.4 of it and the end all of it.
        const float side = static_cast<float>(i) - 2, wave = moment.Swing(static_cast<float>(i) * 0.17f) * 4;
        // The middle feather is the longest, ending at x -48, while the outer two end at -40, 4
        // lower and 22 to the side.
        const Place end(-48 + std::abs(side) * 4, up - 12 - std::abs(side) * 2 + wave, side * 11);
        puppet.Tube({{{-8, up, side}, 3}, {{-27, up - 4 + wave * 0.4f, side * 6}, 2.6f}, {end, 2.2f}},
                    i % 2 ? flame : coat, -6);
        puppet.Ball(end, 4.6f, flame, -5);
        puppet.Dot(end + Place(0, 2, 0), {0, 1, 0}, 4, 4, blue);
    }
    puppet.Tube({{{-10, up - 1, 0}, 6}, {{2, up, 0}, 8.6f}, {{11, up + 7, 0}, 5.6f}, {{16, up + 14, 0}, 4.6f}}, coat,
                2);
    const Place head(19, up + 18, 0);
    puppet.Ball(head, 7, coat, 4);
    for (const float side : {-4.f, 0.f, 4.f}) {
        puppet.Limb(head + Place(-2, 5, side * 0.5f), head + Place(-10, 16, side), 1.6f, 1.6f, flame, 4);
        puppet.Ball(head + Place(-10.5f, 17, side), 2.6f, blue, 5);
    }
    puppet.Limb(head + Place(5, -1, 0), head + Place(13, -4, 0), 2.8f, 0.7f, flame, 6);
    Eye(puppet, head, 7.2f, Hex(0xFFF07A), 3.6f);
}
// A rooster, which stays on the ground.
void Rooster(Puppet& puppet, const Color& coat, const FigureMoment& moment) {
    const Color comb = Hex(0xE0322A), green = Hex(0x1F6A5A);
    const float step = moment.Step() * 5, leap = moment.Blow();
    // The rooster doesn't use Fly, so it handles its own attack and death here: a blow carries it
    // forward and up, a fall lowers it by up to 12, and dying tips it over with the phase.
    puppet.MoveAll({leap * 12, leap * 16 - moment.Fall() * 12, 0});
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 60);
    for (const float side : {1.f, -1.f}) {
        // The step has opposite signs for the two legs, so one goes forward as the other goes
        // back. In a leap both reach 12 ahead, and the feet are also drawn up by 8.
        const float forward = step * side + leap * 12;
        puppet.Cord({{0, 17, 4 * side},
                     {1 + forward * 0.5f, 9, 4.5f * side},
                     {forward, 2 + leap * 8, 4.5f * side},
                     {forward + 6, 1 + leap * 8, 4.5f * side}},
                    2.6f, beakGold, -1);
    }
    for (int i = 0; i < 5; ++i) { // the tail, high and bent
        // The middle plume gets a height of 20 and the outer ones 11.6. Since the bend takes 0.7
        // of it from a higher start and the end only 0.5, each plume arches over and droops.
        const float side = (static_cast<float>(i) - 2) * 3, high = 20 - std::abs(side) * 1.4f;
        puppet.Tube({{{-11, 26, side * 0.5f}, 3},
                     {{-20, 32 + high * 0.7f, side}, 3.6f},
                     {{-32, 30 + high * 0.5f, side * 1.5f}, 1.2f}},
                    i % 2 ? green : Hex(0x2A3A4A), -3);
    }
    puppet.Tube({{{-10, 24, 0}, 8}, {{2, 22, 0}, 11}, {{9, 32, 0}, 7.4f}, {{13, 42, 0}, 5}}, coat, 1);
    // The wings lie folded along the body until a blow opens them: at full leap their ends go from
    // 9 to 27 sideways and rise by 12, while the roots stay fixed.
    for (const float side : {1.f, -1.f})
        puppet.Tube({{{5, 26, 9 * side}, 5},
                     {{-4, 24 + leap * 14, (10 + leap * 14) * side}, 6},
                     {{-14, 23 + leap * 12, (9 + leap * 18) * side}, 2}},
                    green, 4);
    const Place head(16, 46, 0);
    puppet.Ball(head, 7, coat, 4);
    for (const float x : {-5.f, 0.f, 5.f}) puppet.Ball(head + Place(x, 8 - std::abs(x) * 0.2f, 0), 3.4f, comb, 5);
    puppet.Limb(head + Place(5, -1, 0), head + Place(13, -3, 0), 2.9f, 0.7f, beakGold, 6);
    puppet.Limb(head + Place(5, -6, 0), head + Place(5, -11, 0), 2.6f, 2, comb, 6);
    Eye(puppet, head, 7, Hex(0xFFE04A), 3.4f);
}

} // namespace BirdBodies

// Returns false for a kind that isn't a bird handled here, with nothing added to the puppet. A new
// bird needs a case here as well as its body.
bool BuildBird(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    using namespace BirdBodies;
    // The look's own coat wins, and the given colour is used only when none is set. Magpie, Crane
    // and SunCrow take no coat, so a coat in the look has no effect on them.
    const auto coat = [&](uint32_t usual) { return look.Coat.value_or(Hex(usual)); };
    switch (look.Monster) {
    case MonsterKind::Hawk: Hawk(puppet, coat(0x8A5E38), moment); break;
    case MonsterKind::Magpie: Magpie(puppet, moment); break;
    case MonsterKind::Crane: Crane(puppet, moment); break;
    case MonsterKind::SunCrow: SunCrow(puppet, moment); break;
    case MonsterKind::Phoenix: Phoenix(puppet, coat(0xD8382A), moment); break;
    case MonsterKind::Rooster: Rooster(puppet, coat(0xC8622E), moment); break;
    default: return false;
    }
    return true;
}
