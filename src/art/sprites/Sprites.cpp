#include "art/sprites/Sprites.h"

#include "art/sprites/SpriteArt_Parts.h"

namespace {

struct Candidate {
    std::vector<std::string> Words;
    const SpriteKind* Kind;
};

// The words of every kind, taken apart once; more words first, so that the first match is the closest.
const std::vector<Candidate>& Candidates() {
    static const std::vector<Candidate> all = [] {
        std::vector<Candidate> list;
        for (const std::vector<SpriteKind>* kinds : {&surfaceKinds, &markKinds, &itemKinds})
            for (const SpriteKind& kind : *kinds) {
                Candidate candidate{{}, &kind};
                std::string_view rest = kind.Words;
                while (!rest.empty()) {
                    size_t end = std::min(rest.find(' '), rest.size());
                    candidate.Words.emplace_back(rest.substr(0, end));
                    rest.remove_prefix(std::min(end + 1, rest.size()));
                }
                list.push_back(std::move(candidate));
            }
        std::stable_sort(list.begin(), list.end(),
                         [](const Candidate& a, const Candidate& b) { return a.Words.size() > b.Words.size(); });
        return list;
    }();
    return all;
}

// A sign on a small lacquered plate. Wide buttons leave their room to a text.
void DrawPlate(ArtPen& pen, Vector2 size, const SpriteName& name, SpriteDraw sign) {
    float radius = std::min(size.X, size.Y) * 0.16f;
    pen.Box(0.5f, 0.5f, size.X - 1, size.Y - 1, radius).FillDown(Lighter(gold, 0.3f), goldDeep);
    pen.Box(2.5f, 2.5f, size.X - 5, size.Y - 5, radius - 2).FillDown(Hex(0x5B3627), Hex(0x24140E));
    pen.Box(4, 3.5f, size.X - 8, size.Y * 0.4f, radius - 3).FillDown(Hex(0xFFE9C4, 0.2f), Hex(0xFFE9C4, 0.02f));
    if (size.X < size.Y * 1.5f)
        Centered(
            pen, size,
            [&] {
                sign(pen, {100, 100}, name);
            },
            0.68f);
}

bool IsSurface(const SpriteKind* kind) {
    return kind >= surfaceKinds.data() && kind < surfaceKinds.data() + surfaceKinds.size();
}

SpriteKind KindOf(const SpriteName& name) {
    auto first = [&](std::string_view word) { return !name.Words.empty() && name.Words[0] == word; };
    const bool isWeapon = name.Has("attack") && name.Has("button"); // "Base_AttackButton_Bow" shows the weapon itself
    if (first("skill") || first("buff") || name.Has("skill") || (name.Has("attack") && !isWeapon))
        return {"", {80, 80}, DrawSkillSprite};
    if (first("bg") || first("loading") || first("guide") || (first("castle") && name.Has("bg")) ||
        name.Has("background") || name.Has("landscape"))
        return {"", {1280, 720}, DrawLandscapeSprite};
    const bool isOwnLook = first("portrait") && name.Has("trans"); // of who can transform
    if (first("hero") && name.Has("p")) return {"", {120, 120}, DrawPortraitSprite};
    if (first("hero") || isOwnLook) return {"", {160, 200}, DrawHeroSprite};
    if (first("monster") || first("mon") || name.Has("monster")) return {"", {120, 120}, DrawMonsterSprite};
    if (name.Has("face") || name.Has("portrait") || name.Has("basic") || name.Has("spine") || name.Has("npc") ||
        name.Has("gwi") || name.Has("cheon") || name.Has("kiin") || name.Has("sc"))
        return {"", {120, 120}, DrawPortraitSprite};
    for (const Candidate& candidate : Candidates())
        if (std::all_of(candidate.Words.begin(), candidate.Words.end(),
                        [&](const std::string& word) { return name.Has(word); }))
            return {IsSurface(candidate.Kind) ? "" : "sign", candidate.Kind->Size, candidate.Kind->Draw};
    if (first("item") || first("equip")) return {"", {80, 80}, DrawItemSprite};
    if (first("button")) return {"", {170, 54}, surfaceKinds[1].Draw};
    return {"", {80, 80}, DrawEmblemSprite};
}

} // namespace

std::shared_ptr<const Picture> DrawSprite(std::string_view name) {
    auto parts = std::make_shared<const SpriteName>(name);
    SpriteKind kind = KindOf(*parts);
    bool isPlate = *kind.Words && parts->Has("button") && !parts->Has("check") && !parts->Has("attack");
    return Picture::FromArt(isPlate ? Vector2(48, 48) : kind.Size,
                            [parts, draw = kind.Draw, isPlate](ArtPen& pen, Vector2 size) {
                                isPlate ? DrawPlate(pen, size, *parts, draw) : draw(pen, size, *parts);
                            });
}
