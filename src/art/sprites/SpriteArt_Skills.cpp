// The icons of skills and their effects: a shining sign on the colour of an element.
#include "art/sprites/SpriteArt_Parts.h"

namespace {
struct Power {
    const char* Word;
    Color Deep, Bright;
};
const Power lightPower{"light", Hex(0x6A4A12), Hex(0xFFF2B8)}; // also for names without a power
const Power powers[] = {
    {"fire", Hex(0x6A1408), Hex(0xFFA23E)},   {"ice", Hex(0x0D2F62), Hex(0x9FE4FF)},
    {"wind", Hex(0x0C4338), Hex(0x9FF0C0)},   {"thunder", Hex(0x32206A), Hex(0xFFE95C)},
    {"poison", Hex(0x24400C), Hex(0xC2EA4E)}, lightPower,
    {"dark", Hex(0x20103E), Hex(0xC49CFF)},   {"earth", Hex(0x4A2C10), Hex(0xF2C272)},
    {"blood", Hex(0x4A0712), Hex(0xFF7A70)},
};
// Its word comes first, as in "Skill_Light_PoisonNeedle": the words of a sign may be powers, too.
const Power& PowerIn(const SpriteName& name) {
    for (const std::string& word : name.Words)
        for (const Power& known : powers)
            if (word == known.Word) return known;
    return lightPower;
}
} // namespace

void DrawSkillSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    const Power& power = PowerIn(name);
    const bool isState = name.Has("buff") || name.Has("debuff"); // effects have a round frame, skills a square one
    const Color frame = name.Has("debuff") ? Hex(0xC23A2E) : gold;
    Centered(pen, size, [&] {
        const float round = isState ? 49 : 14;
        pen.Box(1, 1, 98, 98, round).FillDown(Lighter(frame, 0.35f), Darker(frame, 0.45f));
        pen.Save();
        pen.Box(6, 6, 88, 88, round - 4).Keep();
        pen.FillRound(Mixed(power.Deep, power.Bright, 0.42f), Darker(power.Deep, 0.25f), 0.42f, 0.38f);
        pen.Clip();
        const float part = isState ? 0.6f : 0.74f;
        pen.Translate(50 - 50 * part, 50 - 50 * part);
        pen.Scale(part, part);
        SignOf(name)({pen, power.Bright, power.Deep, true});
        pen.Restore();
        pen.Box(6, 6, 88, 88, round - 4).Stroke(Hex(0x140A07, 0.85f), 2.5f);
    });
}
