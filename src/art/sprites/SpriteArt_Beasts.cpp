// Portraits of monsters, guardians and other beasts.
#include "art/sprites/SpriteArt_Parts.h"

namespace {
struct Beast {
    const char* Words;
    Head Face;
    uint32_t Coat, Ground; // 0: the usual coat
};
// The first whose words a name has.
constexpr Beast beasts[]{
    {"wolf brown", Head::Wolf, 0xA8703E, 0x8FA86A},
    {"wolf", Head::Wolf, 0, 0x6E8AA8},
    {"dog", Head::ShaggyDog, 0, 0x9AB87A},
    {"fox red", Head::Fox, 0xE0582A, 0x5A3A6E},
    {"fox white", Head::NineTails, 0, 0x5A2A52},
    {"fox young", Head::Fox, 0xFAF2E6, 0x7A5A8E},
    {"fox", Head::Fox, 0, 0x7A5A8E},
    {"hare white", Head::Hare, 0xFBF8F0, 0x4A5A9E},
    {"hare", Head::Hare, 0xC9A87A, 0x8FB070},
    {"pig", Head::Boar, 0xF0C04A, 0xB0443A},
    {"boar gold", Head::Boar, 0xF0C04A, 0xB0443A},
    {"boar", Head::WildBoar, 0, 0x8FA86A},
    {"bear", Head::Bear, 0, 0x7FA88A},
    {"tiger white", Head::Tiger, 0xF4F1EA, 0x5A86B0},
    {"tiger", Head::Tiger, 0, 0x6E9A6A},
    {"magpie", Head::Magpie, 0, 0x9CC4DE},
    {"crane", Head::Crane, 0, 0x6EA8B8},
    {"hawk", Head::Hawk, 0, 0x9CC0DE},
    {"crow", Head::SunCrow, 0, 0x9A3A2E},
    {"phoenix", Head::Phoenix, 0, 0x6A2430},
    {"rooster", Head::Rooster, 0xC8602E, 0xD8B870},
    {"tortoise", Head::Tortoise, 0, 0x7FA0B8},
    {"haetae grey", Head::Haetae, 0x7E858E, 0x8FA86A},
    {"haetae gold", Head::Haetae, 0xE2AE3C, 0xB0544A},
    {"haetae", Head::Haetae, 0, 0xB0544A},
    {"python", Head::Python, 0, 0xB8A878},
    {"imugi", Head::Imugi, 0, 0x2E4A6E},
    {"snake", Head::Snake, 0, 0xB8A878},
    {"dragon blue", Head::Dragon, 0x2F74C0, 0x9CC8D8},
    {"dragon gold", Head::Dragon, 0xE0A830, 0x8A2E2A},
    {"dragon", Head::Dragon, 0, 0x9CC8D8},
    {"bat", Head::Bat, 0, 0x3E3A5E},
    {"goblin chief", Head::OneEyed, 0, 0x3A2A4A},
    {"goblin", Head::Goblin, 0, 0x6A4A7E},
    {"bandit chief", Head::Bandit, 0xB5392B, 0x6A7A5A},
    {"bandit", Head::Bandit, 0, 0x8A9A7A},
    {"skeleton", Head::Skeleton, 0, 0x3E4A5E},
    {"scarecrow", Head::Scarecrow, 0, 0x9CC0DE},
    {"spider", Head::Spider, 0, 0x7A7A6A},
    {"ox", Head::Ox, 0, 0x8FB070},
    {"horse", Head::Horse, 0, 0x9AB87A},
};

const Beast* BeastOf(const SpriteName& name) {
    for (const Beast& beast : beasts)
        if (name.HasAll(beast.Words)) return &beast;
    return nullptr;
}

constexpr Color SoldiersRobe = Hex(0x2F6F52); // that of the field
void DrawSoldier(ArtPen& pen, Vector2 size) {
    const Color iron = Hex(0x7E8A96);
    DrawBust(pen, size, {.Robe = SoldiersRobe, .Hair = Hex(0x2A211D), .Skin = Hex(0xE2B48E), .Size = 0.83f}, [&] {
        pen.Move(50, -6).Curve(66, -16, 76, -4, 70, 10).Curve(64, 2, 56, 0, 50, 0).Close();
        Form(pen, danRed, 2.2f);
        pen.Move(22, 28).Curve(28, 8, 42, 4, 50, -6).Curve(58, 4, 72, 8, 78, 28).Curve(62, 22, 38, 22, 22, 28);
        Form(pen, iron, 2.5f);
        pen.Move(20, 27).Curve(38, 19, 62, 19, 80, 27).Line(80, 34).Curve(62, 26, 38, 26, 20, 34).Close();
        Form(pen, gold, 2.5f);
    });
}
} // namespace

bool IsKnownMonster(const SpriteName& name) {
    return BeastOf(name) || name.Has("soldier");
}

void DrawMonsterSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    const Beast* beast = BeastOf(name);
    if (!beast && name.Has("soldier")) return DrawSoldier(pen, size);
    const Color ground = Hex(beast ? beast->Ground : 0x8A7A64);
    Centered(pen, size, [&] {
        pen.Save();
        pen.Box(3, 3, 94, 94, 10).Keep().FillDown(Lighter(ground, 0.4f), Darker(ground, 0.45f));
        pen.Clip();
        pen.Glow(50, 42, 55, Hex(0xFFF3D2, 0.55f));
        if (beast) {
            pen.Translate(11, 12);
            pen.Scale(0.78f, 0.78f);
            DrawHead(pen, beast->Face, beast->Coat ? std::optional(Hex(beast->Coat)) : std::nullopt);
        } else {
            DrawMonsterFigure(pen, name);
        }
        pen.Restore();
        pen.Box(3, 3, 94, 94, 10).Keep().Stroke(inkLine, 5);
        pen.Stroke(gold, 2.5f);
    });
}
