// Things that are among the monsters of a map: some are fought, others are opened.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
using Place = Puppet::Place;

// Writes a syllable on a flat front. `on` tells where a point of its strokes lies there.
void WriteOn(Puppet& puppet, char32_t syllable, float width, const Color& ink, const auto& on) {
    for (const std::vector<Vector2>& stroke : StrokesOf(syllable))
        for (size_t i = 1; i < stroke.size(); ++i) puppet.Mark(on(stroke[i - 1]), on(stroke[i]), {1, 0, 0}, width, ink);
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
    for (float turn = 0; turn < 6; turn += 0.7f) // the straw that sticks out below
        puppet.Limb({std::cos(turn) * 9, 17, std::sin(turn) * 9}, {std::cos(turn) * 13, 3, std::sin(turn) * 13}, 3,
                    0.8f, Stuff::straw, 1);
    const Place head(0, 69, 0);
    constexpr float radius = 12;
    puppet.Ball(head, radius, Hex(0xE6D0A0), 4);
    for (const float side : {23.f, -23.f}) { // crosses for eyes, and a seam for a mouth
        for (const float slope : {6.f, -6.f}) {
            const float aside = side * degree, from = radius * std::cos(aside), out = radius * std::sin(aside);
            puppet.Mark(head + Place(from, 1 + slope * 0.4f, out - 2.4f),
                        head + Place(from, 1 - slope * 0.4f, out + 2.4f), {1, 0, 0.3f * aside}, 1.4f, Hex(0x3A241C));
        }
        puppet.DotOn(head, radius, side * 0.4f, -28, 1.2f, 3.4f, Hex(0x3A241C));
    }
    puppet.Mark(head + Place(10.4f, -6, -4.6f), head + Place(10.4f, -6, 4.6f), {1, 0, 0}, 1.2f, Hex(0x3A241C));
    BuildCap(puppet, {.Is = WornPiece::Shape::ReedHat}, head.Y + 2);
}

// The two doors of a gate. They swing open when the gate falls, and shake when it is hit.
void GateDoor(Puppet& puppet, const FigureMoment& moment) {
    const Color wood = Hex(0x8E4A32), iron = Hex(0x3A3E46), gold = Hex(0xD9A441);
    const float open = moment.Fall() * 1.35f + std::abs(moment.Shake()) * 0.08f;
    constexpr float half = 64, height = 106; // between the posts of a gate
    for (const float side : {1.f, -1.f}) {
        const auto at = [&](float part, float y) { // part: 0 at the hinge, 1 where the two doors meet
            const Place place(-std::sin(open) * part * half, y, side * half * (1 - std::cos(open) * part));
            // The walls beside the gate are drawn for a camera that looks from higher above, so the doors are moved to
            // fit.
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
        const float angle = degrees * degree;
        return Place(std::cos(angle) * radius, y, std::sin(angle) * radius);
    };
    puppet.Cone({0, 56, 0}, {0, 2, 0}, 21, 29, stone);
    for (int row = 0; row < 4; ++row) { // rows of cut stones
        const float y = 11 + static_cast<float>(row) * 12, radius = 28.6f - static_cast<float>(row) * 1.7f;
        puppet.Band({0, y, 0}, radius, 1.6f, Darker(stone, 0.36f));
        for (int joint = 0; joint < 10 && row > 0; ++joint) {
            const float turn = static_cast<float>(joint) * 36 + static_cast<float>(row % 2) * 18;
            puppet.Mark(around(turn, radius, y - 1), around(turn, radius + 1, y - 10), around(turn, 1, 0), 1.6f,
                        Darker(stone, 0.36f));
        }
    }
    // The guards stand behind a parapet, between the posts of the roof.
    puppet.Cone({0, 66, 0}, {0, 53, 0}, 25, 27, Hex(0x8E5636), 6);
    puppet.Disc({0, 67, 0}, 21.5f, Hex(0x3E2418));
    for (float turn = 22.5f; turn < 360; turn += 45)
        puppet.Limb(around(turn, 17, 67), around(turn, 17, 94), 2.4f, 2.4f, wood, 26);
    puppet.Cone({0, 122, 0}, {0, 95, 0}, 3, 35, tiles, 60);
    puppet.Ball({0, 125, 0}, 4, gold, 64);
}

void Signboard(Puppet& puppet, const FigureMoment& moment) {
    const Color wood = Hex(0x9C4636), board = Hex(0x23364C), gold = Hex(0xE6BC58);
    if (moment.Pose == FigurePose::Die) puppet.Lean(moment.Phase * 70);
    if (moment.Pose == FigurePose::Hit) puppet.Lean(moment.Swing() * 5);
    for (const float side : {1.f, -1.f}) {
        puppet.Limb({0, 0, 31 * side}, {0, 92, 31 * side}, 4.6f, 4, wood);
        puppet.Ball({0, 3, 31 * side}, 7, Hex(0x8A8F96), 1);
    }
    puppet.Plate({{1, 44, -30}, {1, 44, 30}, {1, 82, 30}, {1, 82, -30}}, board, 2);
    puppet.Cord({{1, 44, -30}, {1, 44, 30}, {1, 82, 30}, {1, 82, -30}, {1, 44, -30}}, 3.4f, gold, 4);
    // From the board's own right to its left, which is left to right for its reader.
    for (const auto& [syllable, middle] : {std::pair{U'수', 14.f}, {U'호', -14.f}})
        WriteOn(puppet, syllable, 2.4f, Lighter(gold, 0.12f),
                [middle = middle](const Vector2& at) { return Place(2, 63 - 12 * at.Y, middle - 10.5f * at.X); });
    puppet.Cord({{0, 90, -42}, {0, 97, -20}, {0, 98, 0}, {0, 97, 20}, {0, 90, 42}}, 9, Hex(0x4E5B66), 6);
}

// A chest whose front looks ahead. When it is open, its lid leans back and the coins can be seen.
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

} // namespace

bool BuildThing(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    switch (look.Monster) {
    case MonsterKind::Straw: StrawDummy(puppet, look, moment); break;
    case MonsterKind::GateDoor: GateDoor(puppet, moment); break;
    case MonsterKind::Signboard: Signboard(puppet, moment); break;
    case MonsterKind::Watchtower: Watchtower(puppet, moment); break;
    case MonsterKind::Chest: TreasureChest(puppet, false); break;
    case MonsterKind::OpenChest: TreasureChest(puppet, true); break;
    default: return false;
    }
    return true;
}
