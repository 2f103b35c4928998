#include <numbers>

#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {

using Place = Puppet::Place;

Color CoatOf(const FigureLook& look, uint32_t usual) {
    return look.Coat ? *look.Coat : Hex(usual);
}

struct Animal {
    Color Coat, Belly;
    float Length, Height, Girth, Head, Leg; // half the length of the trunk, height of its middle, radii
    float Neck;                             // how far the head stands above the back
};

// How a four-legged body moves: the legs in pairs, a leap in a blow, the side when dead.
void MoveAnimal(Puppet& puppet, const FigureMoment& moment, float& stride, float& forward) {
    stride = moment.Pose == FigurePose::Walk ? moment.Swing() : 0;
    forward = 0;
    if (moment.Pose == FigurePose::Attack) {
        forward = std::max(0.f, std::sin((moment.Phase - 0.25f) * 4.2f)) * 16;
        puppet.Lean(forward * 0.7f);
        puppet.MoveAll({forward, forward * 0.4f, 0});
    }
    if (moment.Pose == FigurePose::Hit) puppet.Lean(12);
    if (moment.Pose == FigurePose::Die) puppet.MoveAll({0, -moment.Phase * 14, 0});
}

void BuildAnimal(Puppet& puppet, const Animal& a, const FigureMoment& moment, bool hanging = false) {
    float stride, forward;
    MoveAnimal(puppet, moment, stride, forward);
    bool dead = moment.Pose == FigurePose::Die && moment.Phase > 0.5f;
    float breath = moment.Pose == FigurePose::Stand ? moment.Swing() * 0.6f : 0;
    for (float end : {1.f, -1.f})
        for (float side : {1.f, -1.f}) {
            float step = stride * end * side * 8 + (dead ? end * 9 : 0);
            Place hip(end * a.Length * 0.82f, a.Height - 2, side * a.Girth * 0.55f),
                foot(hip.X + step, dead ? 16.f : 3.f, side * a.Girth * (dead ? 1.3f : 0.6f));
            puppet.Limb(hip, {hip.X + step * 0.4f - end, a.Height * 0.45f, foot.Z}, a.Leg * 1.5f, a.Leg, a.Coat, -1);
            puppet.Limb({hip.X + step * 0.4f - end, a.Height * 0.45f, foot.Z}, foot, a.Leg, a.Leg * 0.85f,
                        Darker(a.Coat, 0.15f), -1);
        }
    puppet.Limb({-a.Length, a.Height + breath, 0}, {a.Length, a.Height + 1 + breath, 0}, a.Girth * 0.92f, a.Girth,
                a.Coat);
    if (!hanging) return;
    puppet.Limb({-a.Length * 0.6f, a.Height - a.Girth * 0.5f, 0}, {a.Length * 0.7f, a.Height - a.Girth * 0.5f, 0},
                a.Girth * 0.5f, a.Girth * 0.55f, a.Belly, -1);
}

void Eyes(Puppet& puppet, Place head, float radius, const Color& color, float size = 4) {
    for (float side : {1.f, -1.f}) {
        puppet.Dot(head + Place(radius * 0.72f, radius * 0.25f, side * radius * 0.55f), {1, 0, side * 0.8f}, size, size,
                   color);
        puppet.Dot(head + Place(radius * 0.8f, radius * 0.25f, side * radius * 0.55f), {1, 0, side * 0.8f},
                   size * 0.45f, size * 0.7f, Hex(0x140C08));
    }
}

void Wolf(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    static constexpr uint32_t coats[] = {0x77808A, 0x8A6A48, 0x4A4E58, 0xC96F34};
    Color coat = CoatOf(look, coats[look.Variant % 4]);
    BuildAnimal(puppet, {coat, Lighter(coat, 0.4f), 15, 25, 9.5f, 9, 3, 8}, moment);
    Place head(25, 36, 0);
    puppet.Limb({14, 28, 0}, head, 9, 8, coat, 1);
    puppet.Ball(head, 9.4f, coat, 3);
    puppet.Limb(head + Place(6, -3, 0), head + Place(15, -5, 0), 5, 3, Lighter(coat, 0.35f), 5);
    puppet.Dot(head + Place(18, -4, 0), {1, 0, 0}, 4, 3, Hex(0x140C08));
    for (float side : {1.f, -1.f})
        puppet.Limb(head + Place(-2, 6, 5 * side), head + Place(-3, 16, 7 * side), 3.4f, 0.7f, Darker(coat, 0.2f), 4);
    Eyes(puppet, head, 10, Hex(0xFFD84A), 3.6f);
    puppet.Limb({-16, 28, 0}, {-32, 32 + moment.Swing() * 4, 0}, 3.5f, 5.4f, coat, -2);
    puppet.Limb({-32, 32 + moment.Swing() * 4, 0}, {-38, 36 + moment.Swing() * 6, 0}, 4.6f, 1, Lighter(coat, 0.4f), -2);
}

void Hare(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    static constexpr uint32_t coats[] = {0xB08A5E, 0xD8CDB8, 0x8C7358, 0xF0EBE0};
    const Color coat = CoatOf(look, coats[look.Variant % 4]), light = Lighter(coat, 0.5f);
    if (moment.Pose == FigurePose::Walk) puppet.MoveAll({0, std::abs(moment.Swing()) * 9, 0}); // it hops
    BuildAnimal(puppet, {coat, light, 8, 15, 9.5f, 7, 2.8f, 4}, moment);
    for (float side : {1.f, -1.f}) puppet.Ball({-7, 13, 6 * side}, 7, coat, 1); // strong haunches
    puppet.Ball({-17, 18, 0}, 4.4f, light, -2);
    const Place head(15, 26, 0);
    puppet.Ball(head, 8.2f, coat, 3);
    puppet.Ball(head + Place(6, -3, 0), 4, light, 4);
    puppet.Dot(head + Place(10, -2, 0), {1, 0, 0}, 3, 2.2f, Hex(0xB5646A));
    for (float side : {1.f, -1.f}) {
        const Place root = head + Place(-2, 6, 3 * side), tip = head + Place(-8, 25, 5.5f * side);
        puppet.Limb(root, tip, 2.6f, 3, coat, 4);
        puppet.Limb(root + Place(1.2f, 3, 0), tip + Place(1.2f, -2, 0), 1.1f, 1.4f, Hex(0xE3A6A0), 5);
    }
    Eyes(puppet, head, 8.6f, Hex(0x2A1A14), 4);
}

void Tiger(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color coat = CoatOf(look, look.Variant % 3 == 2 ? 0xEDE8DE : 0xE2922F), stripe = Hex(0x2A1A12);
    BuildAnimal(puppet, {coat, Hex(0xF6EBD4), 19, 29, 12, 11, 4.6f, 8}, moment);
    for (float x : {-15.f, -7.f, 1.f, 9.f})
        for (float side : {1.f, -1.f}) {
            puppet.Mark({x, 41, side * 2}, {x - 2, 32, side * 11}, {0, 0.1f, side}, 2.4f, stripe);
            puppet.Mark({x + 3, 40, side * 4}, {x + 2, 35, side * 10}, {0, 0.1f, side}, 1.5f, stripe);
        }
    Place head(30, 40, 0);
    puppet.Limb({18, 33, 0}, head, 11, 10, coat, 1);
    puppet.Ball(head, 12.5f, coat, 4);
    for (float side : {1.f, -1.f}) {
        puppet.Ball(head + Place(-2, 11, 8 * side), 3.8f, coat, 5);
        puppet.Ball(head + Place(9, -5, 3.6f * side), 4.6f, Hex(0xFBF3E2), 7);
        puppet.Mark(head + Place(9, 9, 2 * side), head + Place(11, 5, 5 * side), {1, 0, side * 0.3f}, 1.8f, stripe);
        puppet.Mark(head + Place(3, -2, 12 * side), head + Place(6, -3, 9 * side), {0.3f, 0, side}, 1.8f, stripe);
    }
    puppet.Mark(head + Place(11.5f, 11, 0), head + Place(13, 5, 0), {1, 0, 0}, 1.8f, stripe);
    puppet.Dot(head + Place(14.5f, -2, 0), {1, 0, 0}, 5, 3.4f, Hex(0xC4584E));
    Eyes(puppet, head, 12, Hex(0xF7E75A), 4.4f);
    float wave = moment.Swing() * 5;
    puppet.Cord({{-20, 32, 0}, {-30, 28, wave}, {-38, 34, wave * 1.4f}, {-41, 44, wave}}, 5, coat, -2);
    puppet.Cord({{-40, 41, wave * 1.1f}, {-41, 46, wave}}, 5.4f, stripe, -1);
}

void Boar(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color coat = CoatOf(look, look.Variant % 2 ? 0x5B4434 : 0x47413E);
    BuildAnimal(puppet, {coat, coat, 14, 24, 13, 10, 3.4f, 4}, moment);
    puppet.Cord({{-12, 37, 0}, {0, 40, 0}, {12, 39, 0}, {20, 35, 0}}, 4.5f, Darker(coat, 0.45f), 6);
    Place head(24, 25, 0);
    puppet.Limb({16, 26, 0}, head, 12, 9, coat, 2);
    puppet.Limb(head, head + Place(12, -4, 0), 8.4f, 5.4f, Lighter(coat, 0.08f), 5);
    puppet.Dot(head + Place(18, -4, 0), {1, 0, 0}, 8, 7, Hex(0xC08878));
    for (float side : {1.f, -1.f}) {
        puppet.Dot(head + Place(18.5f, -4, 1.7f * side), {1, 0, 0}, 1.6f, 2.4f, Hex(0x2A1410));
        puppet.Limb(head + Place(11, -8, 5 * side), head + Place(14, 1, 8 * side), 1.9f, 0.5f, Hex(0xF5ECD6), 9);
        puppet.Limb(head + Place(-3, 7, 6 * side), head + Place(-5, 14, 9 * side), 3.4f, 0.8f, Darker(coat, 0.2f), 5);
    }
    Eyes(puppet, head + Place(0, 1, 0), 10, Hex(0xE9543A), 3);
    puppet.Cord({{-15, 28, 0}, {-21, 31, 2}, {-20, 26, -1}}, 2, coat, -2);
}

void Bear(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color coat = CoatOf(look, look.Variant % 2 ? 0x6A462E : 0x33303A);
    BuildAnimal(puppet, {coat, coat, 16, 30, 16, 13, 6, 4}, moment);
    Place head(28, 40, 0);
    puppet.Limb({16, 34, 0}, head, 14, 11, coat, 2);
    puppet.Ball(head, 13, coat, 4);
    puppet.Limb(head + Place(8, -4, 0), head + Place(13, -5, 0), 6, 5, Lighter(coat, 0.35f), 7);
    puppet.Dot(head + Place(18.5f, -3, 0), {1, 0, 0}, 5.5f, 4, Hex(0x140C08));
    for (float side : {1.f, -1.f}) puppet.Ball(head + Place(-3, 11, 8.5f * side), 4.2f, coat, 4);
    Eyes(puppet, head, 12, Hex(0xF0C24A), 3.2f);
    puppet.Mark({19, 27, -6}, {21, 22, 0}, {1, 0, 0}, 3.4f, Hex(0xF1E8D6));
    puppet.Mark({19, 27, 6}, {21, 22, 0}, {1, 0, 0}, 3.4f, Hex(0xF1E8D6));
}

void Snake(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    static constexpr uint32_t skins[] = {0x5F8F3E, 0x7E5AA0, 0xA5792E, 0x3C4450};
    Color skin = CoatOf(look, skins[look.Variant % 4]);
    float strike = moment.Pose == FigurePose::Attack ? std::max(0.f, std::sin((moment.Phase - 0.25f) * 4.2f)) : 0,
          low = moment.Pose == FigurePose::Die ? moment.Phase : 0;
    constexpr int rings = 18;
    for (int i = 0; i < rings; ++i) {
        float t = static_cast<float>(i) / (rings - 1), wave = std::sin(t * 7 + moment.Phase * 6.283f) * (1 - t) * 14;
        float up = t > 0.55f ? (t - 0.55f) / 0.45f : 0;
        Place at(-34 + t * 46 + strike * up * 18, 6 + up * up * 34 * (1 - low) - strike * up * 8, wave);
        puppet.Ball(at, 2.6f + std::sin(t * 2.6f) * 6.2f, i % 3 ? skin : Darker(skin, 0.35f));
    }
    Place head(18 + strike * 20, 43 - low * 34 - strike * 9, 0);
    puppet.Limb(head, head + Place(9, -2, 0), 8.5f, 5.4f, skin, 6);
    Eyes(puppet, head + Place(2, 2, 0), 8.5f, Hex(0xFFE04A), 3.6f);
    puppet.Cord({head + Place(14, -4, 0), head + Place(20, -5, 0)}, 1.4f, Hex(0xD8362E), 6);
}

void Spider(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color shell = look.Variant % 2 ? Hex(0x54364A) : Hex(0x3D3A44), mark = Hex(0xD94A32);
    float lunge = moment.Pose == FigurePose::Attack ? std::max(0.f, std::sin((moment.Phase - 0.25f) * 4.2f)) * 12 : 0;
    puppet.MoveAll({lunge, moment.Pose == FigurePose::Die ? -moment.Phase * 9 : 0, 0});
    for (int i = 0; i < 4; ++i)
        for (float side : {1.f, -1.f}) {
            float step = moment.Pose == FigurePose::Walk
                             ? moment.Swing(static_cast<float>(i % 2) * 0.5f + (side > 0 ? 0.25f : 0)) * 5
                             : 0;
            float reach = -16 + static_cast<float>(i) * 12 + step;
            puppet.Cord({{static_cast<float>(i) * 3 - 2, 16, 5 * side},
                         {reach * 0.7f, 31, 20 * side},
                         {reach * 1.15f, 2, 32 * side}},
                        3.4f, shell, side);
        }
    puppet.Ball({-16, 22, 0}, 15, shell, 1);
    puppet.Mark({-20, 34, 0}, {-10, 34, 0}, {0, 0, 0}, 5, mark);
    puppet.Ball({5, 17, 0}, 9, Lighter(shell, 0.1f), 3);
    for (float side : {1.f, -1.f}) {
        puppet.Dot({13, 19, 3 * side}, {1, 0, 0}, 3.6f, 3.6f, Hex(0xFF6A4A));
        puppet.Dot({12, 22, 6 * side}, {1, 0, side * 0.4f}, 2.4f, 2.4f, Hex(0xFF6A4A));
        puppet.Limb({12, 13, 3 * side}, {16, 7, 2 * side}, 2, 0.6f, Hex(0xE9DEC6), 5);
    }
}

void Flyer(Puppet& puppet, const FigureLook& look, const FigureMoment& moment, bool isBat) {
    static constexpr uint32_t feathers[] = {0x2E3240, 0x7E5B3A, 0x8E3A30, 0xE0DCD0};
    Color tone = CoatOf(look, !isBat ? feathers[look.Variant % 4] : look.Variant % 2 ? 0x5A4468 : 0x4A3A38);
    float beat = moment.Swing() * 16,
          up = moment.Pose == FigurePose::Die ? 12 + (1 - moment.Phase) * 38 : 50 - moment.Swing() * 3;
    if (moment.Pose == FigurePose::Attack)
        puppet.MoveAll({std::sin(moment.Phase * 3.14f) * 20, -std::sin(moment.Phase * 3.14f) * 16, 0});
    for (float side : {1.f, -1.f}) {
        Place shoulder(3, up + 3, 5 * side), elbow(6, up + 10 + beat * 0.6f, 22 * side),
            tip(-2, up + 4 + beat * 1.5f, 44 * side);
        puppet.Plate({shoulder,
                      elbow,
                      tip,
                      {-10, up - 1 + beat, 33 * side},
                      {-8, up + beat * 0.6f, 24 * side},
                      {-14, up - 3 + beat * 0.4f, 16 * side},
                      {-9, up - 3, 6 * side}},
                     isBat ? Darker(tone, 0.1f) : tone, -side);
        puppet.Cord({shoulder, elbow, tip}, 2.6f, isBat ? Lighter(tone, 0.15f) : Darker(tone, 0.2f), 2);
    }
    puppet.Limb({-10, up - 2, 0}, {7, up + 3, 0}, 6, 8.4f, tone, 2);
    Place head(14, up + 9, 0);
    puppet.Ball(head, 8, tone, 4);
    if (isBat) {
        for (float side : {1.f, -1.f}) {
            puppet.Limb(head + Place(-1, 5, 4 * side), head + Place(-2, 15, 7 * side), 3.2f, 0.8f, tone, 5);
            puppet.Limb(head + Place(7, -4, 2 * side), head + Place(8, -8, 2 * side), 1.1f, 0.4f, Hex(0xFFFFFF), 8);
        }
    } else {
        puppet.Limb(head + Place(6, -1, 0), head + Place(16, -4, 0), 3, 0.8f, Hex(0xE7AE3E), 6);
        puppet.Plate({{-9, up, 3}, {-28, up - 1, 8}, {-26, up - 2, 0}, {-28, up - 1, -8}, {-9, up, -3}},
                     Darker(tone, 0.15f), -3);
    }
    Eyes(puppet, head, 8, isBat ? Hex(0xFF5A44) : Hex(0xFFE04A), 3.4f);
}

void Ghost(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    float up = 8 + moment.Swing() * 3,
          reach = moment.Pose == FigurePose::Attack ? std::sin(moment.Phase * 3.14f) * 12 : 0;
    Color cloth = look.Variant % 2 ? Hex(0xDDE9EE) : Hex(0xEDE9E2), hair = Hex(0x1C1A22), skin = Hex(0xDCE6E2);
    if (moment.Pose == FigurePose::Die) up -= moment.Phase * 14;
    puppet.Glow({0, 40 + up, 0}, 62, Hex(0x8FD8F0, 0.5f), -60);
    for (int i = 0; i < 5; ++i) {
        float side = static_cast<float>(i) * 5 - 10;
        puppet.Limb({-2, 24 + up, side * 0.7f},
                    {-8 + moment.Swing(static_cast<float>(i) * 0.2f) * 4, 3 + up, side * 1.1f}, 6, 1, cloth, -1);
    }
    puppet.Limb({-2, 22 + up, 0}, {0, 50 + up, 0}, 13, 9, cloth, 1);
    for (float side : {1.f, -1.f}) {
        puppet.Limb({0, 49 + up, 9 * side}, {16 + reach, 44 + up + reach * 0.4f, 9 * side}, 4.4f, 6.6f, cloth, 3);
        puppet.Limb({18 + reach, 43 + up + reach * 0.4f, 9 * side}, {21 + reach, 36 + up + reach * 0.4f, 9 * side},
                    2.4f, 1.6f, skin, 4);
    }
    Place head(2, 68 + up, 0);
    puppet.Limb({-7, 70 + up, 0}, {-11, 30 + up, 0}, 13, 6, hair, -1);
    puppet.Ball(head + Place(-3, 3, 0), 14.5f, hair, 2);
    puppet.Ball(head + Place(3, -1, 0), 11.6f, skin, 3);
    for (float side : {1.f, -1.f}) {
        puppet.Dot(head + Place(14, 0, 5 * side), {1, 0, side * 0.4f}, 5, 6, Hex(0x26202A));
        puppet.Dot(head + Place(14.5f, 0, 5 * side), {1, 0, side * 0.4f}, 2, 2.4f, Hex(0xE8413A));
        puppet.Limb(head + Place(8, 6, 9 * side), head + Place(7, -22, 11 * side), 3.6f, 1.8f, hair, 9);
    }
    puppet.Mark(head + Place(14, -6, -2), head + Place(14, -6, 2), {1, 0, 0}, 2, Hex(0xA82A2A));
}

void Golem(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color stone = Hex(look.Variant % 2 ? 0x8C8A80 : 0x77818A), moss = Hex(0x6C9648), light = Hex(0x6FE0D0);
    float step = moment.Pose == FigurePose::Walk ? moment.Swing() * 6 : 0,
          blow = moment.Pose == FigurePose::Attack ? std::sin(moment.Phase * 3.14f) : 0;
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 70);
    for (float side : {1.f, -1.f}) {
        puppet.Limb({step * side, 5, 9 * side}, {0, 22, 8 * side}, 8, 7, Darker(stone, 0.12f));
        Place hand(8 + blow * 14, 22 + blow * 26, 27 * side);
        puppet.Limb({0, 57, 20 * side}, hand + Place(0, 9, 0), 8.4f, 6.4f, stone, 1);
        puppet.Ball(hand, 10, Darker(stone, 0.08f), 2);
        puppet.Ball({-2, 62, 19 * side}, 10, stone, 2);
        puppet.Ball({-3, 70, 19 * side}, 5.4f, moss, 4);
    }
    puppet.Limb({0, 32, 0}, {1, 52, 0}, 13, 18, stone, 1);
    puppet.Dot({19, 48, 0}, {1, 0, 0}, 9, 9, light);
    puppet.Dot({19.5f, 48, 0}, {1, 0, 0}, 4.5f, 4.5f, Hex(0xFFFFFF));
    Place head(8, 72, 0);
    puppet.Ball(head, 11, Lighter(stone, 0.08f), 6);
    puppet.Limb(head + Place(0, 9, -3), head + Place(0, 9, 4), 6, 5, moss, 8);
    for (float side : {1.f, -1.f}) puppet.Dot(head + Place(10.5f, 0, 4.6f * side), {1, 0, side * 0.3f}, 4.6f, 3, light);
}

void StrawDummy(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const Color wood = Hex(0x9A6A40), straw = Hex(0xEBD3A0), cloth = Hex(look.Variant % 2 ? 0x7E9CB8 : 0xC98A62);
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 70);
    if (moment.Pose == FigurePose::Hit) puppet.Lean(moment.Swing() * 7); // a blow only shakes it
    puppet.Limb({0, 0, 0}, {0, 66, 0}, 2.8f, 2.8f, wood, -2);
    puppet.Limb({0, 28, 0}, {0, 50, 0}, 13, 11, cloth, 2);
    puppet.Limb({0, 24, 0}, {0, 15, 0}, 11, 13, straw, 1);
    for (const float side : {1.f, -1.f}) {
        puppet.Limb({0, 54, 7 * side}, {0, 53, 24 * side}, 5.5f, 5, cloth, 3);
        puppet.Limb({0, 53, 25 * side}, {0, 52, 34 * side}, 4, 2, straw, 2);
    }
    const Place head(0, 71, 0);
    puppet.Ball(head, 10.5f, straw, 4);
    Eyes(puppet, head, 10.5f, Hex(0x2A1A14), 4);
    puppet.Limb(head + Place(0, 6, 0), head + Place(0, 23, 0), 14, 1, Hex(0xD2AC66), 6);
}

void Dragon(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    static constexpr uint32_t scales[] = {0x2C8A72, 0x2F64B0, 0xB03A30, 0xD0A03A};
    Color scale = CoatOf(look, scales[look.Variant % 4]), belly = Hex(0xF0DFB0), mane = Hex(0xE88A34),
          gold = Hex(0xE9C25C);
    float fall = moment.Pose == FigurePose::Die ? moment.Phase * 34 : 0,
          bite = moment.Pose == FigurePose::Attack ? std::sin(moment.Phase * 3.14f) * 18 : 0;
    constexpr int rings = 34;
    Place last;
    for (int i = 0; i < rings; ++i) {
        float t = static_cast<float>(i) / (rings - 1);
        Place at(-74 + t * 92 + bite * t,
                 32 + std::sin(t * 8.5f + moment.Phase * 6.283f) * 13 * (1.1f - t) + t * t * 34 - fall,
                 std::cos(t * 6 + moment.Phase * 6.283f) * 15 * (1 - t * 0.7f));
        float radius = 2.5f + std::sin(std::min(t * 2.2f, 1.57f)) * 7.4f;
        puppet.Ball(at, radius, i % 2 ? scale : Lighter(scale, 0.1f));
        puppet.Ball(at + Place(0, -radius * 0.45f, 0), radius * 0.7f, belly, -1.5f);
        if (i % 2) puppet.Limb(at + Place(0, radius * 0.7f, 0), at + Place(-4, radius + 5, 0), 2.4f, 0.6f, mane, 1);
        if (i == 11 || i == 23)
            for (float side : {1.f, -1.f})
                puppet.Cord(
                    {at + Place(0, -4, 5 * side), at + Place(5, -14, 11 * side), at + Place(11, -15, 11 * side)}, 4,
                    scale, side * 3);
        last = at;
    }
    Place head = last + Place(12, 5, 0);
    puppet.Limb(last, head, 10, 11, scale, 3);
    puppet.Limb(head, head + Place(17, -4, 0), 10.5f, 6.4f, scale, 6);
    puppet.Limb(head + Place(4, -8, 0), head + Place(15, -11, 0), 5, 3.4f, belly, 4);
    for (float side : {1.f, -1.f}) {
        puppet.Cord({head + Place(-2, 8, 5 * side), head + Place(-10, 18, 8 * side), head + Place(-20, 20, 10 * side)},
                    3.4f, gold, 7);
        puppet.Cord({head + Place(-9, 12, 7 * side), head + Place(-10, 22, 10 * side)}, 2.4f, gold, 7);
        puppet.Cord({head + Place(18, -3, 4 * side), head + Place(26, 2, 11 * side),
                     head + Place(24, -10 + moment.Swing() * 4, 18 * side)},
                    1.5f, gold, 8);
        puppet.Limb(head + Place(-6, 0, 8 * side), head + Place(-18, 4, 13 * side), 5, 1, mane, 2);
    }
    puppet.Ball(head + Place(20, 0, 0), 3.6f, Lighter(scale, 0.2f), 8);
    Eyes(puppet, head + Place(3, 3, 0), 10, Hex(0xFFF07A), 4.6f);
}

} // namespace

namespace {
enum class Trait { None, Spots, LongEars, Horns, Flowers };
struct Mount {
    const char* Word; // in the name of its model
    uint32_t Coat, Mane, Cloth;
    float Size;
    Trait Has;
};
// The first word that a name holds counts.
constexpr Mount mounts[] = {
    {"", 0x6B4630, 0x2B1D16, 0xA8362A, 1, Trait::None},
    {"GreyPony", 0x8F8F96, 0x4A4A52, 0x3E6E8A, 0.8f, Trait::None},
    {"Pony", 0xB07C48, 0x5E3A20, 0x3F7A4E, 0.8f, Trait::None},
    {"Donkey", 0x8E8072, 0x4E453E, 0x8A6A3A, 0.76f, Trait::LongEars},
    {"Mule", 0x5A4436, 0x2E221C, 0x7A5A34, 0.88f, Trait::LongEars},
    {"Foal", 0xC8965C, 0x8A5A34, 0x4E8AA0, 0.72f, Trait::None},
    {"Packhorse", 0x7A6248, 0x3A2C20, 0x9A8A60, 0.98f, Trait::None},
    {"Jeju", 0x8A4E2A, 0xD8B878, 0x2F7C6A, 0.86f, Trait::None},
    {"Courier", 0xC0A070, 0x5A4028, 0x2E58A8, 1, Trait::None},
    {"Station", 0x5E3A24, 0x241812, 0x2F7A46, 1, Trait::None},
    {"SpottedWar", 0xE6DED0, 0x2A2420, 0x8E2A5A, 1.08f, Trait::Spots},
    {"Spotted", 0xD2C2AC, 0x5A4030, 0xA8362A, 1, Trait::Spots},
    {"BlackWar", 0x38343A, 0x16141A, 0xB88A2E, 1.1f, Trait::None},
    {"BlackCloud", 0x4A4A5C, 0xB8BCD0, 0x4E5AA8, 1.04f, Trait::None},
    {"BlackStar", 0x26222C, 0x7A3FC0, 0x6A38B0, 1.08f, Trait::None},
    {"Black", 0x322C30, 0x141014, 0xA8362A, 1.04f, Trait::None},
    {"WhiteSnow", 0xF2F4F8, 0xBFD6EA, 0x4E9AD0, 1.04f, Trait::None},
    {"WhiteDragon", 0xF0F2EE, 0x4FB8C8, 0xD8A63A, 1.1f, Trait::Horns},
    {"WhiteFlower", 0xF4ECE6, 0xE8B8C0, 0xE2739A, 0.96f, Trait::Flowers},
    {"White", 0xE2DED6, 0xB8B0A4, 0xA8362A, 1, Trait::None},
    {"Blue", 0x5A7094, 0x2A3448, 0xC8B070, 1, Trait::None},
    {"Redwind", 0xB0562C, 0xF0A040, 0x3C5C90, 1.06f, Trait::None},
    {"RedFestival", 0xA84030, 0xF0D070, 0x2F8A5A, 0.98f, Trait::Flowers},
    {"Red", 0xA02A1C, 0x3A100C, 0xE0B04E, 1.1f, Trait::None},
    {"GoldMane", 0x7A4A2A, 0xF2C85A, 0x7A2A2A, 1.04f, Trait::None},
    {"GoldGirin", 0xE8B83C, 0xF6F0D0, 0xB0302A, 1.12f, Trait::Horns},
    {"Girin", 0x5E9A7A, 0xE8843C, 0xE0B04E, 1.1f, Trait::Horns},
    {"Grey", 0x80808A, 0x3E3E46, 0xA8362A, 1, Trait::None},
};
} // namespace

int MountNamed(std::string_view model) {
    for (int i = 1; i < static_cast<int>(std::size(mounts)); ++i)
        if (model.find(mounts[i].Word) != model.npos) return i;
    return 0;
}

Place BuildMount(Puppet& puppet, int mount, const FigureMoment& moment, int neck) {
    const Mount& look = mounts[mount >= 0 && mount < static_cast<int>(std::size(mounts)) ? mount : 0];
    const float size = look.Size;
    FigureMoment own = moment;
    if (moment.Pose != FigurePose::Walk) own.Pose = FigurePose::Stand;
    const Color coat = Hex(look.Coat), mane = Hex(look.Mane), gold = Hex(0xE0B04E);
    const auto at = [size](float x, float y, float z) { return Place(x, y, z) * size; };
    BuildAnimal(puppet, {coat, coat, 21 * size, 33 * size, 11.5f * size, 8 * size, 3.6f * size, 14 * size}, own);
    const float nod = own.Pose == FigurePose::Walk ? moment.Swing(0.2f) * 2 : 0;
    // All that goes with the head, which the neck turns about its root.
    const float turn = static_cast<float>(neck) * 0.2f, cosine = std::cos(turn), sine = std::sin(turn);
    const auto onHead = [&](float x, float y, float z) {
        return at(21 + (18 + x) * cosine - z * sine, 62 + nod + y, (18 + x) * sine + z * cosine);
    };
    const Place head = onHead(0, 0, 0);
    puppet.Limb(at(21, 37, 0), head, 10 * size, 6.4f * size, coat, 1);
    puppet.Limb(head, onHead(13, -11, 0), 6.8f * size, 4.4f * size, coat, 3);
    puppet.Cord({at(18, 49, 0), onHead(-12, -3, 0), onHead(-3, 7, 0), onHead(3, 7, 0)}, 5 * size, mane, 2);
    const float ear = look.Has == Trait::LongEars ? 23.f : 13.f;
    for (float side : {1.f, -1.f}) {
        puppet.Limb(onHead(-1, 6, 3 * side), onHead(-1, ear, 5 * side), 2.6f * size, 0.6f, coat, 4);
        puppet.Dot(onHead(5, 0, 6.4f * side), {0.4f, 0, side}, 3, 3.4f, Hex(0x140C08));
    }
    puppet.Cord({at(-22, 39, 0), at(-32, 36, moment.Swing() * 3), at(-34, 20, moment.Swing() * 5)}, 6 * size, mane, -2);
    puppet.Limb(at(-11, 42, 0), at(7, 42, 0), 9.5f * size, 9.5f * size, Hex(look.Cloth), 1);
    puppet.Cord({onHead(9, -9, 5), at(16, 50, 7), at(6, 54, 4)}, 1.6f, gold, 4);
    for (float side : {1.f, -1.f}) {
        switch (look.Has) {
        case Trait::Spots:
            for (const Place& spot : {at(-17, 36, 10), at(-13, 27, 11), at(14, 30, 11), at(19, 38, 10), at(25, 44, 8)})
                puppet.Dot({spot.X, spot.Y, spot.Z * side}, {0, 0.2f, side}, 6 * size, 5 * size, mane);
            break;
        case Trait::Horns:
            puppet.Cord({onHead(-1, 6, 3 * side), onHead(-8, 19, 7 * side), onHead(-5, 29, 9 * side)}, 2.8f, gold, 5);
            puppet.Cord({onHead(-6, 16, 6 * side), onHead(-15, 22, 9 * side)}, 2.2f, gold, 5);
            puppet.Cord({at(-16, 12, 7 * side), at(-24, 17, 9 * side), at(-27, 25, 9 * side)}, 4, mane, 1);
            puppet.Cord({at(18, 12, 7 * side), at(10, 17, 9 * side), at(8, 25, 9 * side)}, 4, mane, 1);
            break;
        case Trait::Flowers:
            for (const Place& bloom : {at(19, 42, 8), at(24, 36, 9), at(27, 46, 7), at(-14, 44, 9), at(-19, 37, 10)})
                puppet.Ball({bloom.X, bloom.Y, bloom.Z * side}, 3.4f * size, Hex(0xF07AA0), 3);
            break;
        default: break;
        }
    }
    return at(-3, 30, 0);
}

void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    switch (look.Monster) {
    case MonsterKind::Wolf: return Wolf(puppet, look, moment);
    case MonsterKind::Hare: return Hare(puppet, look, moment);
    case MonsterKind::Tiger: return Tiger(puppet, look, moment);
    case MonsterKind::Boar: return Boar(puppet, look, moment);
    case MonsterKind::Bear: return Bear(puppet, look, moment);
    case MonsterKind::Snake: return Snake(puppet, look, moment);
    case MonsterKind::Spider: return Spider(puppet, look, moment);
    case MonsterKind::Bat: return Flyer(puppet, look, moment, true);
    case MonsterKind::Bird: return Flyer(puppet, look, moment, false);
    case MonsterKind::Golem: return Golem(puppet, look, moment);
    case MonsterKind::Dragon: return Dragon(puppet, look, moment);
    case MonsterKind::Straw: return StrawDummy(puppet, look, moment);
    default: return Ghost(puppet, look, moment);
    }
}
