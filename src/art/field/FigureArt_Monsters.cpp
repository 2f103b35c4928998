// Beasts, spirits and whoever else is fought, and how a name tells which one it is.
#include <numbers>

#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {

using Place = Puppet::Place;

Color CoatOf(const FigureLook& look, uint32_t usual) {
    return look.Coat ? *look.Coat : Hex(usual);
}

void Eyes(Puppet& puppet, Place head, float radius, const Color& color, float size = 4) {
    for (const float side : {36.f, -36.f}) {
        puppet.DotOn(head, radius * 0.96f, side, 15, size, size, color);
        puppet.DotOn(head, radius, side, 15, size * 0.45f, size * 0.7f, Hex(0x140C08));
    }
}

void Spider(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    Color shell = look.Variant % 2 ? Hex(0x54364A) : Hex(0x3D3A44), mark = Hex(0xD94A32);
    float lunge = moment.Lunge() * 12;
    puppet.MoveAll({lunge, -moment.Fall() * 9, 0});
    for (int i = 0; i < 4; ++i)
        for (float side : {1.f, -1.f}) {
            float step = moment.Step(static_cast<float>(i % 2) * 0.5f + (side > 0 ? 0.25f : 0)) * 5;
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

void Bat(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const Color tone = CoatOf(look, look.Variant % 2 ? 0x5A4468 : 0x4A3A52), skin = Lighter(tone, 0.25f);
    const float beat = moment.Swing() * 16,
                up = moment.Pose == FigurePose::Die ? 12 + (1 - moment.Phase) * 38 : 50 - moment.Swing() * 3;
    if (moment.Pose == FigurePose::Attack) puppet.MoveAll({moment.Blow() * 20, -moment.Blow() * 16, 0});
    for (float side : {1.f, -1.f}) {
        const Place shoulder(3, up + 3, 5 * side), elbow(6, up + 13 + beat * 0.6f, 20 * side),
            tip(-2, up + 6 + beat * 1.5f, 46 * side);
        const Place ends[]{
            {-14, up - 2 + beat, 36 * side}, {-16, up - 4 + beat * 0.6f, 24 * side}, {-12, up - 5, 9 * side}};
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
    float up = 8 + moment.Swing() * 3, reach = moment.Blow() * 12;
    Color cloth = look.Variant % 2 ? Hex(0xDDE9EE) : Hex(0xEDE9E2), hair = Hex(0x1C1A22), skin = Hex(0xDCE6E2);
    up -= moment.Fall() * 14;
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
    float step = moment.Step() * 6, blow = moment.Blow();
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
    const Place chest(1, 50, 0);
    for (const float front : {1.f, -1.f}) { // cracks
        if (!puppet.Faces({front, 0, 0.4f}) || !puppet.Faces({front, 0, -0.4f})) continue;
        for (const auto& [from, to] : {std::pair{Place(17, 60, -4), Place(18, 53, -9)},
                                       {Place(18, 53, -9), Place(17, 45, -6)},
                                       {Place(18, 42, 5), Place(16, 34, 9)},
                                       {Place(18, 56, 8), Place(18, 49, 11)}})
            puppet.Mark({from.X * front, from.Y, from.Z}, {to.X * front, to.Y, to.Z}, {front, 0, 0}, 1.6f,
                        Darker(stone, 0.45f));
    }
    puppet.DotOn(chest, 18, 0, 0, 10, 10, Darker(stone, 0.5f));
    puppet.DotOn(chest, 18.2f, 0, 0, 7.4f, 7.4f, light);
    puppet.DotOn(chest, 18.4f, 0, 0, 3.6f, 3.6f, Hex(0xFFFFFF));
    Place head(8, 72, 0);
    puppet.Ball(head, 11, Lighter(stone, 0.08f), 6);
    puppet.Limb(head + Place(0, 9, -3), head + Place(0, 9, 4), 6, 5, moss, 8);
    for (float side : {1.f, -1.f}) {
        puppet.DotOn(head, 11, 25 * side, 0, 6.6f, 5, Darker(stone, 0.5f));
        puppet.DotOn(head, 11.2f, 25 * side, 0, 4.4f, 3, light);
    }
}

void StrawDummy(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const Color wood = Hex(0x9A6A40), straw = Hex(0xEBD3A0), cloth = Hex(look.Variant % 2 ? 0x7E9CB8 : 0xC98A62);
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 70);
    if (moment.Pose == FigurePose::Hit) puppet.Lean(moment.Swing() * 7); // a blow only shakes it
    puppet.Limb({0, 0, 0}, {0, 66, 0}, 2.8f, 2.8f, wood, -2);
    puppet.Limb({0, 28, 0}, {0, 50, 0}, 13, 11, cloth, 2);
    puppet.Limb({0, 24, 0}, {0, 18, 0}, 11, 11, straw, 0.5f);
    for (const float side : {1.f, -1.f}) {
        puppet.Limb({0, 54, 7 * side}, {0, 53, 24 * side}, 5.5f, 5, cloth, 3);
        puppet.Limb({0, 53, 25 * side}, {0, 52, 34 * side}, 4, 2, straw, 2);
    }
    puppet.Band({0, 34, 0}, 12.4f, 3, Hex(0x8A6A3A), 3);
    for (float turn = 0; turn < 6; turn += 0.7f) // what sticks out below
        puppet.Limb({std::cos(turn) * 9, 17, std::sin(turn) * 9}, {std::cos(turn) * 13, 3, std::sin(turn) * 13}, 3,
                    0.8f, Stuff::straw, 1);
    const Place head(0, 69, 0);
    constexpr float radius = 12;
    puppet.Ball(head, radius, Hex(0xE6D0A0), 4);
    for (const float side : {23.f, -23.f}) { // crosses for eyes, and a seam for a mouth
        for (const float slope : {6.f, -6.f}) {
            constexpr float degree = 0.0175f;
            const float aside = side * degree, from = radius * std::cos(aside), out = radius * std::sin(aside);
            puppet.Mark(head + Place(from, 1 + slope * 0.4f, out - 2.4f),
                        head + Place(from, 1 - slope * 0.4f, out + 2.4f), {1, 0, 0.3f * aside}, 1.4f, Hex(0x3A241C));
        }
        puppet.DotOn(head, radius, side * 0.4f, -28, 1.2f, 3.4f, Hex(0x3A241C));
    }
    puppet.Mark(head + Place(10.4f, -6, -4.6f), head + Place(10.4f, -6, 4.6f), {1, 0, 0}, 1.2f, Hex(0x3A241C));
    BuildCap(puppet, {.Is = WornPiece::Shape::ReedHat}, head.Y + 2);
}

// Both leaves swing open when it falls, and tremble under a blow.
void GateDoor(Puppet& puppet, const FigureMoment& moment) {
    const Color wood = Hex(0x8E4A32), iron = Hex(0x3A3E46), gold = Hex(0xD9A441);
    const float open = moment.Fall() * 1.35f + std::abs(moment.Shake()) * 0.08f;
    constexpr float half = 64, height = 106; // between the posts of a gate
    for (const float side : {1.f, -1.f}) {
        const auto at = [&](float part, float y) { // 0 at the hinge, 1 where both meet
            const Place place(-std::sin(open) * part * half, y, side * half * (1 - std::cos(open) * part));
            // The ground, which the walls follow, is seen more from above than figures are.
            return place - Place(0, 0.28f * puppet.See({place.X, 0, place.Z}).Y, 0);
        };
        puppet.Plate({at(0, 0), at(1, 0), at(1, height), at(0, height)}, wood);
        for (const float part : {0.2f, 0.4f, 0.6f, 0.8f, 0.98f})
            puppet.Cord({at(part, 3), at(part, height - 3)}, 1.4f, Darker(wood, 0.3f), 1);
        for (const float y : {17.f, 53.f, 89.f}) {
            puppet.Cord({at(0.03f, y), at(0.95f, y)}, 5.6f, iron, 8);
            for (const float part : {0.16f, 0.5f, 0.84f}) puppet.Ball(at(part, y), 3, gold, 10);
        }
    }
}

void Watchtower(Puppet& puppet, const FigureMoment& moment) {
    const Color stone = Hex(0x9AA0A4), wood = Hex(0xA44A38), tiles = Hex(0x4E5B66), gold = Hex(0xE6BC58);
    if (moment.Pose == FigurePose::Die) puppet.MoveAll({0, -moment.Phase * 60, 0});
    if (moment.Pose == FigurePose::Hit) puppet.Lean(moment.Swing() * 2);
    const auto around = [](float degrees, float radius, float y) {
        const float angle = degrees * std::numbers::pi_v<float> / 180;
        return Place(std::cos(angle) * radius, y, std::sin(angle) * radius);
    };
    puppet.Cone({0, 56, 0}, {0, 2, 0}, 21, 29, stone);
    for (int row = 0; row < 4; ++row) { // of hewn stones
        const float y = 11 + static_cast<float>(row) * 12, radius = 28.6f - static_cast<float>(row) * 1.7f;
        puppet.Band({0, y, 0}, radius, 1.6f, Darker(stone, 0.36f));
        for (int joint = 0; joint < 10 && row > 0; ++joint) {
            const float turn = static_cast<float>(joint) * 36 + static_cast<float>(row % 2) * 18;
            puppet.Mark(around(turn, radius, y - 1), around(turn, radius + 1, y - 10), around(turn, 1, 0), 1.6f,
                        Darker(stone, 0.36f));
        }
    }
    // Behind a parapet stand the guards, between the posts of the roof.
    puppet.Cone({0, 66, 0}, {0, 53, 0}, 25, 27, Hex(0x8E5636), 6);
    puppet.Disc({0, 67, 0}, 21.5f, Hex(0x3E2418));
    for (float turn = 22.5f; turn < 360; turn += 45)
        puppet.Limb(around(turn, 17, 67), around(turn, 17, 94), 2.4f, 2.4f, wood, 26);
    puppet.Cone({0, 122, 0}, {0, 95, 0}, 3, 35, tiles, 60);
    puppet.Ball({0, 125, 0}, 4, gold, 64);
}

void Signboard(Puppet& puppet, const FigureMoment& moment, std::initializer_list<std::pair<char32_t, float>> name) {
    const Color wood = Hex(0x9C4636), board = Hex(0x23364C), gold = Hex(0xE6BC58);
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 70);
    if (moment.Pose == FigurePose::Hit) puppet.Lean(moment.Swing() * 5);
    for (const float side : {1.f, -1.f}) {
        puppet.Limb({0, 0, 31 * side}, {0, 92, 31 * side}, 4.6f, 4, wood);
        puppet.Ball({0, 3, 31 * side}, 7, Hex(0x8A8F96), 1);
    }
    puppet.Plate({{1, 44, -30}, {1, 44, 30}, {1, 82, 30}, {1, 82, -30}}, board, 2);
    puppet.Cord({{1, 44, -30}, {1, 44, 30}, {1, 82, 30}, {1, 82, -30}, {1, 44, -30}}, 3.4f, gold, 4);
    // Read from its right hand to its left.
    for (const auto& [syllable, middle] : name)
        for (const std::vector<Vector2>& stroke : StrokesOf(syllable))
            for (size_t i = 1; i < stroke.size(); ++i) {
                const auto on = [&](const Vector2& at) {
                    return Puppet::Place(2, 63 - 12 * at.Y, middle - 10.5f * at.X);
                };
                puppet.Mark(on(stroke[i - 1]), on(stroke[i]), {1, 0, 0}, 2.4f, Lighter(gold, 0.12f));
            }
    puppet.Cord({{0, 90, -42}, {0, 97, -20}, {0, 98, 0}, {0, 97, 20}, {0, 90, 42}}, 9, Hex(0x4E5B66), 6);
}

// Its front looks ahead. Open, its lid leans back and the coins in it can be seen.
void TreasureChest(Puppet& puppet, bool isOpen) {
    constexpr float Deep = 13, Wide = 20, High = 20;
    const Color wood = Hex(0x8A5230), lid = Hex(0x9C6038), gold = Hex(0xE9C25C), dark = Hex(0x3A2016);
    const auto wall = [&](Place from, Place to, float nearer) {
        puppet.Plate({from, to, to + Place(0, High, 0), from + Place(0, High, 0)}, wood, nearer);
    };
    for (const float side : {1.f, -1.f}) {
        wall({-Deep, 0, Wide * side}, {Deep, 0, Wide * side}, 0);
        wall({Deep * side, 0, -Wide}, {Deep * side, 0, Wide}, 0);
        for (const float band : {12.f, -12.f})
            puppet.Mark({Deep * side, 1, band}, {Deep * side, High, band}, {side, 0, 0}, 4, gold);
        puppet.Mark({0, 1, Wide * side}, {0, High, Wide * side}, {0, 0, side}, 4, gold);
    }
    if (isOpen) {
        puppet.Plate({{-Deep, High, -Wide}, {Deep, High, -Wide}, {Deep, High, Wide}, {-Deep, High, Wide}}, dark, 8);
        for (int coin = 0; coin < 9; ++coin)
            puppet.Ball({static_cast<float>(coin % 3) * 7 - 7, High + 1, static_cast<float>(coin / 3) * 11 - 11}, 5,
                        coin % 2 ? gold : Lighter(gold, 0.2f), 9);
        puppet.Limb({-Deep - 5, High + 9, -Wide + 4}, {-Deep - 5, High + 9, Wide - 4}, 10, 10, lid, -4);
        return;
    }
    puppet.Plate({{-Deep, High, -Wide}, {Deep, High, -Wide}, {Deep, High, Wide}, {-Deep, High, Wide}}, lid, 6);
    puppet.Limb({0, High + 2, -Wide + 8}, {0, High + 2, Wide - 8}, 12, 12, lid, 7);
    for (const float band : {12.f, -12.f}) puppet.Cord({{12, High + 2, band}, {0, High + 14, band}}, 4, gold, 8);
    puppet.Dot({Deep, High - 1, 0}, {1, 0, 0}, 9, 11, gold);
    puppet.Dot({Deep, High - 2, 0}, {1, 0, 0}, 3, 5, dark);
}

void PlantedTorch(Puppet& puppet) {
    puppet.Glow({0, 66, 0}, 58, Hex(0xFF9A3C, 0.7f));
    puppet.Limb({0, 0, 0}, {0, 48, 0}, 3.2f, 4.4f, Hex(0x8A5A30));
    puppet.Limb({0, 46, 0}, {0, 56, 0}, 7, 8, Hex(0x5A3A22), 1);
    puppet.Limb({0, 61, 0}, {2, 86, 0}, 10, 2, Hex(0xFF7A2A), 2);
    puppet.Limb({0, 60, 0}, {1, 75, 0}, 6, 1.6f, Hex(0xFFE08A), 4);
}

// As Totem among the scenery.
void CarvedPost(Puppet& puppet, bool hasEyes) {
    const Color wood = Hex(0x9A6A40), white = Hex(0xFFF8E8);
    const Place ahead(1, 0, 0);
    puppet.Cone({0, 104, 0}, {0, 1, 0}, 12.5f, 13.5f, wood);
    puppet.Cone({0, 120, 0}, {0, 102, 0}, 12, 18, danRed, 8);
    for (const float side : {5.6f, -5.6f}) {
        const Place eye(12.6f, 89, side);
        puppet.Dot(eye, ahead, 10, 10, hasEyes ? white : Darker(wood, 0.1f));
        if (hasEyes) puppet.Dot(eye + Place(0.4f, 0, 0), ahead, 4.6f, 4.6f, inkLine);
    }
    puppet.Limb({12, 85, 0}, {15, 77, 0}, 1.8f, 4, Lighter(wood, 0.12f), 8);
    puppet.Mark({13, 68, -5}, {13, 68, 5}, ahead, 8, inkLine);
    for (const float tooth : {-4.5f, -1.5f, 1.5f, 4.5f}) puppet.Dot({13, 68, tooth}, ahead, 2.2f, 5, white);
    // Planed for the letters.
    puppet.Patch({{13, 54, -7.5f}, {13, 54, 7.5f}, {13, 8, 7.5f}, {13, 8, -7.5f}}, ahead, Hex(0xD2A878),
                 Place(0, 55, 0));
    float up = 50;
    for (const char32_t syllable : std::u32string_view(U"천하대장군")) {
        for (const std::vector<Vector2>& stroke : StrokesOf(syllable))
            for (size_t i = 1; i < stroke.size(); ++i) {
                const auto on = [&](const Vector2& at) { return Place(13.4f, up - 3.6f * at.Y, -4.6f * at.X); };
                puppet.Mark(on(stroke[i - 1]), on(stroke[i]), ahead, 1.2f, inkLine);
            }
        up -= 9.4f;
    }
}

void GlowingEmber(Puppet& puppet, const FigureMoment& moment) {
    const float flares = 4 * moment.Swing();
    puppet.Glow({0, 14, 0}, 60, Hex(0xFF6A2A, 0.8f));
    for (const auto& [x, z] : {std::pair{-7.f, 4.f}, {6.f, 7.f}, {2.f, -8.f}}) puppet.Ball({x, 4, z}, 6, Hex(0x3A2420));
    puppet.Limb({0, 6, 0}, {1, 38 + flares, 0}, 10, 1.6f, Hex(0xFF5A2A), 3);
    puppet.Limb({0, 6, 0}, {0, 25 + flares, 0}, 6, 1.2f, Hex(0xFFE08A), 5);
}

void CakesOnPlate(Puppet& puppet) {
    puppet.Cone({0, 5, 0}, {0, 0, 0}, 21, 13, Hex(0xC9A272));
    puppet.Disc({0, 6, 0}, 20, Hex(0xE8DCC4));
    for (int cake = 0; cake < 6; ++cake) {
        const float turn = static_cast<float>(cake) * 1.2566f, out = cake < 5 ? 10.5f : 0;
        puppet.Ball({std::cos(turn) * out, cake < 5 ? 11.f : 19.f, std::sin(turn) * out}, 7, Hex(0x8E3F3A), 2);
    }
}

void HoneyJar(Puppet& puppet) {
    const Color clay = Hex(0x7A4428);
    puppet.Limb({0, 12, 0}, {0, 22, 0}, 13, 15, clay);
    puppet.Cone({0, 36, 0}, {0, 30, 0}, 10, 13, Darker(clay, 0.2f), 1);
    puppet.Disc({0, 37, 0}, 9, Hex(0xF0B030));
    puppet.Limb({9, 35, 4}, {13, 18, 6}, 2.6f, 1.8f, Hex(0xF0B030), 4);
}

void PlantedFlowers(Puppet& puppet, const FigureMoment& moment) {
    const float sways = moment.Swing();
    puppet.Cone({0, 4, 0}, {0, 0, 0}, 16, 20, Hex(0x6E4A30));
    for (const auto& [x, z, height] : {std::tuple{-8.f, 5.f, 25.f}, {7.f, 6.f, 31.f}, {0.f, -7.f, 36.f}}) {
        puppet.Limb({x, 4, z}, {x + sways, height, z}, 1.8f, 1.4f, Hex(0x4E8A3A));
        for (const float side : {1.f, -1.f}) {
            puppet.Limb({x, height * 0.5f, z}, {x + 3, height * 0.7f, z + 8 * side}, 2.6f, 0.8f, Hex(0x5E9F46), 1);
            puppet.Ball({x + sways, height - 4, z + 4 * side}, 4.4f, Hex(0xE2507A), 3);
        }
        puppet.Ball({x + sways, height + 2, z}, 4.6f, Hex(0xF27C9C), 4);
    }
}

void SoupBowl(Puppet& puppet, const FigureMoment& moment) {
    puppet.Cone({0, 18, 0}, {0, 2, 0}, 18, 9, Hex(0x4A3428));
    puppet.Disc({0, 18.5f, 0}, 16, Hex(0xEBD3A0));
    for (const auto& [x, z] : {std::pair{-5.f, 4.f}, {6.f, -3.f}, {2.f, 8.f}})
        puppet.Ball({x, 18, z}, 2.6f, Hex(0x5E9F46), 2);
    const float rises = 3 * moment.Swing();
    for (const float side : {1.f, -1.f}) puppet.Glow({0, 30 + rises * side, 6 * side}, 11, Hex(0xFFFFFF, 0.45f), 3);
}

void PearlOnStraw(Puppet& puppet, const Color& pearl, const FigureMoment& moment) {
    puppet.Glow({0, 20, 0}, 38 + 3 * moment.Swing(), Lighter(pearl, 0.3f));
    puppet.Cone({0, 8, 0}, {0, 0, 0}, 15, 19, Hex(0xC9A252));
    puppet.Ball({0, 20, 0}, 14, pearl, 1);
    puppet.Ball({7, 26, 5}, 4, Lighter(pearl, 0.6f), 8);
}

struct DragonColors {
    Color Scale, Belly, Mane, Horn;
};
// As on its portrait: thick brows over round eyes, and a broad snout with fangs and two long whiskers.
void DragonHead(Puppet& puppet, Place neck, const DragonColors& colors, bool isYoung, float sway) {
    const auto& [scale, belly, mane, horn] = colors;
    const Place head = neck + Place(12, 6, 0);
    const auto on = [&](float x, float y, float z) { return head + Place(x, y, z); };
    puppet.JoinAt(on(9, 0, 0));
    puppet.Tube({{neck, 10}, {on(-2, 0, 0), 11.5f}}, scale, 1);
    puppet.Ball(head, 12, scale, 1);
    puppet.Limb(on(6, -2, 0), on(20, -4, 0), 9.4f, 7.4f, scale, 1);
    puppet.JoinNoMore();
    puppet.Limb(on(4, -10, 0), on(17, -14.5f, 0), 6, 4.4f, belly, -6); // the jaw, and what is seen of the mouth
    puppet.Limb(on(8, -8, 0), on(19, -10.5f, 0), 5, 3.6f, Hex(0x8A2A26), -4);
    for (const float side : {1.f, -1.f}) {
        puppet.Ball(on(24, -1, 3.9f * side), 3.7f, Lighter(scale, 0.16f), 6);
        puppet.Dot(on(27, -0.6f, 4.2f * side), {1, 0, 0.4f * side}, 2.4f, 2, Hex(0x2A1A12));
        for (const auto& [x, z, length] : {std::tuple{21.f, 5.f, 6.f}, {12.f, 7.5f, 4.4f}})
            puppet.Limb(on(x, -8.6f, z * side), on(x + 0.5f, -8.6f - length, z * side), 1.9f, 0.3f, Hex(0xFFFDF2), 7);

        const Place eye = on(5.4f, 8, 7.4f * side);
        puppet.Ball(eye, 4.8f, Hex(0xFFF8E0), 9);
        puppet.DotOn(eye, 4.2f, 26 * side, 4, 5.6f, 5.8f, Hex(0xF2B020));
        puppet.DotOn(eye, 4.5f, 26 * side, 4, 2.6f, 4.2f, Hex(0x140C08));
        puppet.Limb(on(10, 11, 4 * side), on(-1, 15.5f, 12 * side), 2.9f, 0.7f, isYoung ? Darker(scale, 0.2f) : mane,
                    12);

        if (isYoung) {
            puppet.Plate({on(-2, 5, 8 * side), on(-16, 14, 17 * side), on(-12, 2, 17 * side), on(-15, -8, 14 * side),
                          on(-2, -5, 8 * side)},
                         mane, 2);
        } else {
            puppet.Tube({{on(-3, 9, 5 * side), 3}, {on(-10, 20, 8 * side), 2.4f}, {on(-21, 25, 10 * side), 1}}, horn,
                        7);
            puppet.Limb(on(-9, 18, 7.6f * side), on(-6, 29, 10 * side), 2.2f, 0.8f, horn, 7);
            for (const float y : {5.f, -2.f, -9.f})
                puppet.Limb(on(-4, y, 8 * side), on(-19, y + 4, 17 * side), 5.6f, 0.7f, mane, 2);
        }
        const Place ways[]{on(22, -3, 6 * side), on(27, 0, 15 * side), on(23, -12, 20 * side),
                           on(15, -23 + sway, 17 * side)};
        std::vector<Puppet::Cut> whisker;
        for (int i = 0; i <= 10; ++i) {
            const float t = static_cast<float>(i) / 10, u = 1 - t;
            whisker.push_back(
                {ways[0] * (u * u * u) + ways[1] * (3 * u * u * t) + ways[2] * (3 * u * t * t) + ways[3] * (t * t * t),
                 1.5f - t});
        }
        puppet.Tube(whisker, horn, 8);
    }
    if (!isYoung) // a beard
        for (const float side : {-3.f, 0.f, 3.f})
            puppet.Limb(on(9, -15, side), on(4, -27 + std::abs(side), side * 1.6f), 3, 0.5f, mane, -7);
}

DragonColors ColorsOfDragon(const FigureLook& look) {
    static constexpr uint32_t scales[] = {0x2C8A72, 0x2F64B0, 0xB03A30, 0xD0A03A};
    switch (look.Monster) {
    case MonsterKind::Imugi: return {CoatOf(look, 0x3A7CA6), Hex(0xF0DFB0), Hex(0x8FD0E8), Hex(0x8FD0E8)};
    case MonsterKind::Gangcheori: return {CoatOf(look, 0x3A3A44), Hex(0xD8482A), Hex(0xFF7A26), Hex(0xFFC23A)};
    default: return {CoatOf(look, scales[look.Variant % 4]), Hex(0xF0DFB0), Hex(0xE88A34), Hex(0xE9C25C)};
    }
}

// An imugi is one that hasn't become a dragon yet: without horns, mane and legs, but with fins. A gangcheori
// burns, and the land below it.
void Dragon(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const bool isYoung = look.Monster == MonsterKind::Imugi, burns = look.Monster == MonsterKind::Gangcheori;
    const DragonColors colors = ColorsOfDragon(look);
    const float fall = moment.Fall() * 34, bite = moment.Blow() * 18;
    constexpr int cuts = 36;
    std::vector<Puppet::Cut> back, front;
    const Place middle(-20, 36 - fall, 0);
    for (int i = 0; i <= cuts; ++i) {
        const float t = static_cast<float>(i) / cuts, radius = 2.5f + std::sin(std::min(t * 2.2f, 1.57f)) * 7.4f;
        const Place at(-74 + t * 92 + bite * t,
                       32 + std::sin(t * 8.5f + moment.Phase * 6.283f) * 13 * (1.1f - t) + t * t * 34 - fall,
                       std::cos(t * 6 + moment.Phase * 6.283f) * 15 * (1 - t * 0.7f));
        back.push_back({at, radius});
        front.push_back({at + Place(0, -radius * 0.5f, 0), radius * 0.68f});
        if (burns && i % 6 == 3) puppet.Glow(at, radius * 4.4f, Hex(0xFF6A1E, 0.5f), -60);
        if (i % (isYoung ? 6 : 2) == 1) { // a crest that grows out of its back
            puppet.JoinAt(middle);
            puppet.Limb(at + Place(2, radius * 0.6f, 0), at + Place(-6, radius + (isYoung ? 10.f : 7.f), 0), 4.4f, 0.6f,
                        colors.Mane, -2);
            puppet.JoinNoMore();
        }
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
    DragonHead(puppet, back.back().At, colors, isYoung, moment.Swing() * 3);
}

// In a tiger's skin, with a club of thorns. Their chief is larger, has one eye, and horns like an ox.
struct GoblinShape {
    Color Skin, Hair = Hex(0x2E2438), Hide = Hex(0xE8962E);
    bool IsChief;
    float Size, Bob; // up and down, while it walks or breathes

    Place At(float x, float y, float z) const { return Place(x, y, z) * Size; }
};

void GoblinsBody(Puppet& puppet, const GoblinShape& s, float stride) {
    const float k = s.Size, bob = s.Bob;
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
    for (const float front : {1.f, -1.f}) // over one shoulder and round the body
        if (puppet.Faces({front, 0, 0}))
            puppet.Tube({{s.At(0, 52 + bob, 9), 3 * k},
                         {s.At(7.5f * front, 47 + bob, 7), 3 * k},
                         {s.At(11.5f * front, 40 + bob, 0), 3 * k},
                         {s.At(9 * front, 33 + bob, -8), 3 * k},
                         {s.At(0, 29 + bob, -13.5f), 3 * k}},
                        s.Hide, front > 0 ? 2.5f : 4);
}

void GoblinsClub(Puppet& puppet, float k, Place hand, Place along) {
    const Color wood = Hex(0x7E4E2C), iron = Hex(0xD5DEE6);
    const Place end = hand + along * (32 * k);
    puppet.Tube({{hand - along * 5, 2.2f * k}, {hand + along * (12 * k), 3.4f * k}, {end, 7 * k}}, wood, 4);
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
    const auto on = [&](float x, float y, float z) { return head + s.At(x, y, z); };
    for (float side : {-8.f, 0.f, 8.f})
        puppet.Limb(on(-5, 4, side), on(-13, 15 - std::abs(side) * 0.4f, side * 1.6f), 7 * k, 1.2f, s.Hair, 1);
    puppet.Ball(head, 14 * k, s.Skin, 5);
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
    const float bob =
        moment.Pose == FigurePose::Stand ? moment.Swing() * 0.8f : std::abs(moment.Swing()) * (stride != 0 ? 2.f : 0.f);
    const GoblinShape s{.Skin = CoatOf(look, isChief ? 0xB8432E : 0x6FA86A),
                        .IsChief = isChief,
                        .Size = isChief ? 1.28f : 1,
                        .Bob = bob};
    Place right = s.At(6, 27, 19), left = s.At(6, 25, -19), along(-0.25f, 0.95f, 0.25f);
    if (moment.Pose == FigurePose::Attack) {
        const float raise = t < 0.4f ? t / 0.4f : std::max(0.f, 1 - (t - 0.4f) * 5);
        right = s.At(14 - raise * 12, 32 + raise * 32, 15);
        along = {1 - raise * 1.5f, raise * 0.9f - 0.1f, 0};
    }
    if (moment.Pose == FigurePose::Cast) {
        right = s.At(4, 66, 15);
        left = s.At(4, 62, -15);
        along = {0, 1, 0};
    }
    if (moment.Pose == FigurePose::Hit) puppet.Lean(14 * std::sin(t * 3.14f));
    if (moment.Pose == FigurePose::Die) puppet.Lean(std::min(t * 1.6f, 1.f) * 84);
    GoblinsBody(puppet, s, stride);
    for (auto [hand, side] : {std::pair{right, 1.f}, {left, -1.f}}) {
        const Place shoulder = s.At(0, 48 + bob, 12 * side), elbow = (shoulder + hand) * 0.5f + s.At(-2, -2, 4 * side);
        puppet.Tube({{shoulder, 6.4f * s.Size}, {elbow, 4.8f * s.Size}, {hand, 4.4f * s.Size}}, s.Skin, 2);
        puppet.Ball(hand, 5 * s.Size, s.Skin, 5);
    }
    GoblinsClub(puppet, s.Size, right, along.Normalized());
    GoblinsHead(puppet, s);
}

constexpr Color ChiefsSkin = Hex(0xE2923A);
// What tells a chief of bandits from his men: a tiger's skin from head to foot, and the band over one eye.
void ChiefsHide(Puppet& puppet, const FigureMoment& moment) {
    const Color hide = Hex(0xE8962E), stripe = Hex(0x2A1A12);
    const float bob = moment.Pose == FigurePose::Walk ? std::abs(moment.Swing(0.25f)) * 2 : moment.Swing() * 0.7f;
    puppet.Tube({{{-3, 50 + bob, -15}, 5.4f}, {{-5, 53 + bob, 0}, 6.4f}, {{-3, 50 + bob, 15}, 5.4f}}, hide, 5);
    puppet.Tube({{{-8, 48 + bob, 0}, 8}, {{-13, 22 + bob, 0}, 9}}, hide, -3);
    for (float side : {1.f, -1.f}) {
        puppet.Tube({{{3, 50 + bob, 12 * side}, 4.6f}, {{12, 42 + bob, 6 * side}, 3}}, hide, 5);
        puppet.Mark({-2, 55 + bob, 14 * side}, {3, 50 + bob, 16 * side}, {0, 0, side}, 2.6f, stripe);
        puppet.Mark({-18, 42 + bob, 2 * side}, {-17, 40 + bob, 8 * side}, {-1, 0, 0}, 2.8f, stripe);
        puppet.Mark({-21, 32 + bob, 2 * side}, {-20, 30 + bob, 8 * side}, {-1, 0, 0}, 2.8f, stripe);
    }
    for (const float turn : {-1.9f, -1.1f, 1.1f, 1.9f}) // stripes down the coat
        for (const float up : {29.f, 21.f}) {
            const float wide = 13.4f + (29 - up) * 0.14f;
            const Place out(std::cos(turn), 0, std::sin(turn)),
                on = out * wide + Place(0, up + bob * 0.7f, 0),
                aside = Place(-out.Z, 0, out.X) * (turn > 0 ? -3.6f : 3.6f);
            puppet.Mark(on - aside, on + aside - Place(0, 2.4f, 0), out, 2.4f, stripe);
        }
    const Place face = FaceAt(66 + bob);
    puppet.DotOn(face, FaceRadius * 1.06f, -25, 1, 8.6f, 8, Hex(0x2A2026));
    puppet.Mark(face + Place(11.6f, 7, 1), face + Place(8, -5, -10), {1, 0, -0.4f}, 1.8f, Hex(0x2A2026));
    puppet.Limb({11, 57 + bob, 0}, {12, 51 + bob, 0}, 6.4f, 3, Hex(0x2A211D), 16);
}

} // namespace

void BuildMonster(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    if (BuildAnimalOf(puppet, look, moment) || BuildBird(puppet, look, moment)) return;
    switch (look.Monster) {
    case MonsterKind::Spider: return Spider(puppet, look, moment);
    case MonsterKind::Bat: return Bat(puppet, look, moment);
    case MonsterKind::Golem: return Golem(puppet, look, moment);
    case MonsterKind::Imugi:
    case MonsterKind::Dragon:
    case MonsterKind::Gangcheori: return Dragon(puppet, look, moment);
    case MonsterKind::Straw: return StrawDummy(puppet, look, moment);
    case MonsterKind::GateDoor: return GateDoor(puppet, moment);
    case MonsterKind::Signboard: return Signboard(puppet, moment, {{U'수', 14.f}, {U'호', -14.f}});
    case MonsterKind::NameBoard: return Signboard(puppet, moment, {{U'용', 0.f}});
    case MonsterKind::HomeBoard: return Signboard(puppet, moment, {{U'솔', 0.f}});
    case MonsterKind::Jar: return HoneyJar(puppet);
    case MonsterKind::Flowers: return PlantedFlowers(puppet, moment);
    case MonsterKind::Bowl: return SoupBowl(puppet, moment);
    case MonsterKind::Pearl: return PearlOnStraw(puppet, CoatOf(look, 0xF4D67A), moment);
    case MonsterKind::Watchtower: return Watchtower(puppet, moment);
    case MonsterKind::Chest: return TreasureChest(puppet, false);
    case MonsterKind::OpenChest: return TreasureChest(puppet, true);
    case MonsterKind::Torch: return PlantedTorch(puppet);
    case MonsterKind::Cakes: return CakesOnPlate(puppet);
    case MonsterKind::Ember: return GlowingEmber(puppet, moment);
    case MonsterKind::GuardPost: return CarvedPost(puppet, true);
    case MonsterKind::BlindPost: return CarvedPost(puppet, false);
    case MonsterKind::Goblin: return Goblin(puppet, look, moment, false);
    case MonsterKind::GoblinChief: return Goblin(puppet, look, moment, true);
    case MonsterKind::BanditChief: return ChiefsHide(puppet, moment);
    case MonsterKind::Ghost: return Ghost(puppet, look, moment);
    default: break; // people as they are
    }
}

float HeightOf(MonsterKind kind) {
    switch (kind) {
    case MonsterKind::Chest:
    case MonsterKind::Cakes:
    case MonsterKind::Ember:
    case MonsterKind::Jar:
    case MonsterKind::Flowers:
    case MonsterKind::Bowl:
    case MonsterKind::Pearl:
    case MonsterKind::OpenChest: return 40;
    case MonsterKind::Hare: return 56;
    case MonsterKind::Snake:
    case MonsterKind::Spider: return 62;
    case MonsterKind::Wolf:
    case MonsterKind::StrayDog:
    case MonsterKind::Fox:
    case MonsterKind::ShaggyDog:
    case MonsterKind::Boar:
    case MonsterKind::Pig:
    case MonsterKind::Rooster: return 64;
    case MonsterKind::Tiger:
    case MonsterKind::Haetae:
    case MonsterKind::StoneHaetae:
    case MonsterKind::WokenHaetae:
    case MonsterKind::Bear:
    case MonsterKind::IronEater:
    case MonsterKind::Python: return 74;
    case MonsterKind::NineTails:
    case MonsterKind::RagingNineTails: return 92;
    case MonsterKind::Magpie: return 72;
    case MonsterKind::Tortoise: return 80;
    case MonsterKind::GateDoor:
    case MonsterKind::GuardPost:
    case MonsterKind::BlindPost:
    case MonsterKind::Watchtower: return 128;
    case MonsterKind::GoblinChief:
    case MonsterKind::Imugi:
    case MonsterKind::Dragon:
    case MonsterKind::Gangcheori: return 120;
    default: return 96;
    }
}

float AirOver(const FigureLook& look) {
    switch (look.Monster) {
    case MonsterKind::None: return BareheadedBy(look);
    case MonsterKind::Pig: return 24;
    case MonsterKind::Spider:
    case MonsterKind::Bear: return 16;
    case MonsterKind::Haetae:
    case MonsterKind::StoneHaetae:
    case MonsterKind::WokenHaetae:
    case MonsterKind::Boar:
    case MonsterKind::Python: return 12;
    case MonsterKind::Tiger:
    case MonsterKind::Wolf:
    case MonsterKind::StrayDog:
    case MonsterKind::Fox:
    case MonsterKind::ShaggyDog:
    case MonsterKind::Tortoise: return 9;
    default: return 0;
    }
}

// --- Their names

namespace {
struct MonsterWord {
    std::string_view Word;
    MonsterKind Kind;
};
constexpr MonsterWord monsterWords[] = {
    {"늑대", MonsterKind::Wolf},
    {"이리", MonsterKind::Wolf},
    {"들개", MonsterKind::Wolf},
    {"wolf", MonsterKind::Wolf},
    {"wolf_brown", MonsterKind::StrayDog},
    {"여우", MonsterKind::Fox},
    {"fox", MonsterKind::Fox},
    {"구미호", MonsterKind::NineTails},
    {"fox_white", MonsterKind::NineTails},
    {"fox_white_red", MonsterKind::RagingNineTails},
    {"삽살개", MonsterKind::ShaggyDog},
    {"dog", MonsterKind::ShaggyDog},
    {"토끼", MonsterKind::Hare},
    {"hare", MonsterKind::Hare},
    {"호랑이", MonsterKind::Tiger},
    {"백호", MonsterKind::Tiger},
    {"범", MonsterKind::Tiger},
    {"tiger", MonsterKind::Tiger},
    {"해태", MonsterKind::Haetae},
    {"haetae", MonsterKind::Haetae},
    {"haetae_grey", MonsterKind::StoneHaetae},
    {"haetae_gold", MonsterKind::WokenHaetae},
    {"멧돼지", MonsterKind::Boar},
    {"boar", MonsterKind::Boar},
    {"돼지", MonsterKind::Pig},
    {"pig", MonsterKind::Pig},
    {"곰", MonsterKind::Bear},
    {"bear", MonsterKind::Bear},
    {"뱀", MonsterKind::Snake},
    {"독사", MonsterKind::Snake},
    {"snake", MonsterKind::Snake},
    {"구렁이", MonsterKind::Python},
    {"python", MonsterKind::Python},
    {"현무", MonsterKind::Tortoise},
    {"거북", MonsterKind::Tortoise},
    {"tortoise", MonsterKind::Tortoise},
    {"거미", MonsterKind::Spider},
    {"spider", MonsterKind::Spider},
    {"박쥐", MonsterKind::Bat},
    {"bat", MonsterKind::Bat},
    {"독수리", MonsterKind::Hawk},
    {"hawk", MonsterKind::Hawk},
    {"새", MonsterKind::Bird},
    {"bird", MonsterKind::Bird},
    {"까치", MonsterKind::Magpie},
    {"magpie", MonsterKind::Magpie},
    {"학", MonsterKind::Crane},
    {"crane", MonsterKind::Crane},
    {"까마귀", MonsterKind::SunCrow},
    {"삼족오", MonsterKind::SunCrow},
    {"crow", MonsterKind::SunCrow},
    {"주작", MonsterKind::Phoenix},
    {"봉황", MonsterKind::Phoenix},
    {"phoenix", MonsterKind::Phoenix},
    {"닭", MonsterKind::Rooster},
    {"rooster", MonsterKind::Rooster},
    {"산적", MonsterKind::Bandit},
    {"도적", MonsterKind::Bandit},
    {"자객", MonsterKind::Bandit},
    {"해적", MonsterKind::Bandit},
    {"왜구", MonsterKind::Bandit},
    {"bandit", MonsterKind::Bandit},
    {"산적 두목", MonsterKind::BanditChief},
    {"bandit_chief", MonsterKind::BanditChief},
    {"병사", MonsterKind::Soldier},
    {"무사", MonsterKind::Soldier},
    {"장군", MonsterKind::Soldier},
    {"궁수", MonsterKind::Soldier},
    {"soldier", MonsterKind::Soldier},
    {"저승차사", MonsterKind::Reaper},
    {"reaper", MonsterKind::Reaper},
    {"도깨비", MonsterKind::Goblin},
    {"goblin", MonsterKind::Goblin},
    {"도깨비 대장", MonsterKind::GoblinChief},
    {"goblin_chief", MonsterKind::GoblinChief},
    {"귀신", MonsterKind::Ghost},
    {"유령", MonsterKind::Ghost},
    {"원혼", MonsterKind::Ghost},
    {"ghost", MonsterKind::Ghost},
    {"해골", MonsterKind::Skeleton},
    {"강시", MonsterKind::Skeleton},
    {"skeleton", MonsterKind::Skeleton},
    {"석상", MonsterKind::Golem},
    {"바위", MonsterKind::Golem},
    {"golem", MonsterKind::Golem},
    {"이무기", MonsterKind::Imugi},
    {"imugi", MonsterKind::Imugi},
    {"용", MonsterKind::Dragon},
    {"dragon", MonsterKind::Dragon},
    {"강철이", MonsterKind::Gangcheori},
    {"gangcheori", MonsterKind::Gangcheori},
    {"허수아비", MonsterKind::Straw},
    {"scarecrow", MonsterKind::Straw},
    {"성문", MonsterKind::GateDoor},
    {"castlegate", MonsterKind::GateDoor},
    {"현판", MonsterKind::Signboard},
    {"signboard", MonsterKind::Signboard},
    {"수호탑", MonsterKind::Watchtower},
    {"watchtower", MonsterKind::Watchtower},
    {"보물 상자", MonsterKind::Chest},
    {"chest", MonsterKind::Chest},
    {"chest_open", MonsterKind::OpenChest},
    {"횃불", MonsterKind::Torch},
    {"torch", MonsterKind::Torch},
    {"수수팥떡", MonsterKind::Cakes},
    {"cakes", MonsterKind::Cakes},
    {"불씨", MonsterKind::Ember},
    {"ember", MonsterKind::Ember},
    {"장승", MonsterKind::GuardPost},
    {"totem", MonsterKind::GuardPost},
    {"jar", MonsterKind::Jar},
    {"flowers", MonsterKind::Flowers},
    {"bowl", MonsterKind::Bowl},
    {"pearl", MonsterKind::Pearl},
    {"signboard_name", MonsterKind::NameBoard},
    {"signboard_home", MonsterKind::HomeBoard},
    {"totem_blind", MonsterKind::BlindPost},
    {"불가사리", MonsterKind::IronEater},
    {"bulgasari", MonsterKind::IronEater},
};

// The kind that the longest word in the name tells.
const MonsterWord* MonsterWordIn(std::string_view name) {
    std::string lower(name);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + 32);
    const MonsterWord* found = nullptr;
    for (const MonsterWord& word : monsterWords)
        if (lower.find(word.Word) != std::string::npos && (!found || word.Word.size() > found->Word.size()))
            found = &word;
    return found;
}

std::optional<Color> CoatIn(std::string_view name) {
    static constexpr std::pair<std::string_view, uint32_t> coats[]{
        {"_White", 0xF4F0E8}, {"_Black", 0x3A3A44}, {"_Grey", 0x7E858E},  {"_Brown", 0x9A6A40},
        {"_Red", 0xD0482A},   {"_Gold", 0xE2AE3C},  {"_Green", 0x5F8F3E}, {"_Blue", 0x2F64B0}};
    for (const auto& [word, coat] : coats)
        if (name.ends_with(word)) return Hex(coat);
    return {};
}
} // namespace

bool FigureLook::IsMonster(std::string_view name) {
    return MonsterWordIn(name) != nullptr;
}

FigureLook FigureLook::OfMonster(std::string_view name) {
    FigureLook look = OfPerson(name);
    look.IsWoman = false;
    const MonsterWord* word = MonsterWordIn(name);
    look.Monster = word ? word->Kind : MonsterKind::Ghost;
    look.Coat = CoatIn(name);
    switch (look.Monster) {
    case MonsterKind::Bandit: // as in their portraits
        look.Job = look.Variant % 3 ? FigureJob::Sword : FigureJob::Club;
        look.Robe = Hex(0x5E6A5A);
        look.Trim = Hex(0x3A5A4A);
        break;
    case MonsterKind::Soldier:
        look.Job = name.find("궁수") != name.npos ? FigureJob::Bow : FigureJob::Staff;
        look.Robe = look.Coat.value_or(Hex(0x2F6F52));
        look.Trim = Hex(0xE0BC66);
        break;
    case MonsterKind::BanditChief:
        look.Job = FigureJob::Sword;
        look.Variant = 0;
        look.Robe = look.Coat.value_or(ChiefsSkin);
        look.Trim = Hex(0xB5392B);
        break;
    case MonsterKind::Skeleton: look.Job = FigureJob::Sword; break;
    case MonsterKind::Reaper:
        look = OfPerson("Hero_Reaper");
        look.Monster = MonsterKind::Reaper;
        break;
    default: look.Job = FigureJob::Townsperson;
    }
    return look;
}
