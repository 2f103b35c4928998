#include "art/sprites/Sprites.h"

#include "art/sprites/SpriteArt_Parts.h"
#include "engine/Log.h"

namespace {

struct Candidate : SpriteKind {
    bool NeedsPlate; // to be a button; only surfaces fill one themselves
};

// All kinds of sprites, by the first of their words.
const std::unordered_map<std::string_view, std::vector<Candidate>>& Candidates() {
    static const auto all = [] {
        std::unordered_map<std::string_view, std::vector<Candidate>> byWord;
        for (const std::vector<SpriteKind>* kinds :
             {&surfaceKinds, &markKinds, &paperKinds, &stoneKinds, &weaponKinds, &clothesKinds, &spoilKinds,
              &goodsKinds, &tabletKinds, &pursuitKinds, &relicKinds, &filmKinds, &valleyKinds})
            for (const SpriteKind& kind : *kinds) {
                const std::string_view words = kind.Words;
                byWord[words.substr(0, words.find(' '))].push_back({kind, kinds != &surfaceKinds});
            }
        return byWord;
    }();
    return all;
}

// The kind whose words fit best. If several have as many, the one whose words come first in the name.
std::optional<Candidate> ClosestKind(const SpriteName& name) {
    std::vector<Candidate> possible;
    for (const std::string& word : name.Words)
        if (const auto found = Candidates().find(word); found != Candidates().end())
            for (const Candidate& candidate : found->second) possible.push_back(candidate);
    const Candidate* best = RowFor(possible, name);
    return best ? std::optional(*best) : std::nullopt;
}

// A button: a sign on a small lacquered plate. Wide buttons have no sign, because they have a text.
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

// For names that nothing is drawn for yet: a grey parcel with a question mark.
void DrawUnknown(ArtPen& pen, Vector2 size, const SpriteName&) {
    Centered(pen, size, [&] {
        pen.Box(8, 8, 84, 84, 10);
        Form(pen, Hex(0x8A8074), 4);
        pen.Move(34, 38).Curve(34, 16, 68, 18, 66, 40).Curve(64, 52, 50, 50, 50, 63).Stroke(Hex(0xF0E6D2), 9);
        pen.Circle(50, 78, 6).Fill(Hex(0xF0E6D2));
    });
}

// Names whose words say nothing about the picture, and the names that are drawn instead.
constexpr std::pair<std::string_view, std::string_view> otherNames[]{
    {"0", "Icon_Empty"},         // in tables this means "no picture"
    {"2-3", "Icon_Element_Any"}, // what comes out of joined stones
    {"+", "Icon_Plus"},
    {"GalaxyStore_Event_Image", "Event_Banner_2"},
    {"EpisodeTitle", "Icon_Annals"},
    {"Hero_Reaper", "Reaper"}, // the reaper himself, and no hero who looks like him
    {"Icon_Man_01", "Panel_Row"},
    {"Icon_Man_02", "Panel_Row_Selected"},
    {"Icon_Woman_01", "Panel_Row"},
    {"Icon_Woman_02", "Panel_Row_Selected"},
    {"BIN_ICON", "Slot"},                        // the background of a clan's own picture
    {"Ability_Icon", "Skill_Light_Fist"},        // the background for the value of a stat
    {"PartyDungeon_Jiguk_0", "Buff_Fire_Flame"}, // the awakenings of fire, water, wind and earth
    {"PartyDungeon_Gwangmokcheon_0", "Buff_Ice_Waves"},
    {"Awake_Spear_Padding", "Buff_Wind_Breeze"},
    {"Awake_Claw_Padding", "Buff_Earth_Mountain"},
    {"02-22_Icon-Transform_0", "Buff_Mask"},
    {"02-23_Icon-Pet_0", "Buff_Haetae"},
    {"PC_BackgroundTitle_3st_LowCheon", "BG_Palace"}, // the ways of heaven and of the ghosts
    {"PC_BackgroundTitle_3st_LowGwi", "BG_Night"},
    {"Ground00", "WhiteBox"}, // behind a character whose class has no scenery; they have a colour of their own
    {"BG_10", "WhiteBox"},
    {"Zodiac_Bg", "BG_Zodiac"}, // not the sign of a zodiac stone
    {"SiegeBuff_yellowdragonIcon", "Monster_Dragon_Blue"},
    {"SiegeBuff_JuJagIcon", "Buff_Fire_Phoenix"},
    {"SiegeBuff_BackHoe", "Buff_Ice_Beast"},
    {"SiegeBuff_HyunMoo", "Monster_Tortoise"},
    {"SiegeBuff_HyunmooIcon", "Monster_Tortoise"},
};
std::string_view Telling(std::string_view name) {
    if (name.starts_with("VILLAINDEBUFFICON")) return "Debuff_Skull";
    for (const auto& [other, telling] : otherNames)
        if (name == other) return telling;
    return name;
}

// Names that no list of words decides on: all that begin with a certain word, or have one anywhere. The first row of
// `subjects` that has the name counts.
struct Subject {
    std::string_view First, Anywhere; // empty: any word
    Vector2 Size;                     // the usual size of the picture
    SpriteDraw Draw;
    bool (*Knows)(const SpriteName& name) = nullptr; // null: it knows all of them
    bool DrawsUnknown = false;                       // it also draws those that it doesn't know

    bool Has(const SpriteName& name) const {
        return (First.empty() || First == name.Words.front()) && (Anywhere.empty() || name.Has(Anywhere));
    }
};
bool HasSign(const SpriteName& name) {
    return SignOf(name) != nullptr;
}
bool IsForm(const SpriteName& name) {
    return LookOfForm(name).has_value();
}
constexpr Vector2 ofSkill{80, 80}, ofHead{120, 120}, ofView{1280, 720};
constexpr Subject subjects[]{
    {"skill", "", ofSkill, DrawSkillSprite, HasSign},
    {"buff", "", ofSkill, DrawSkillSprite, HasSign},
    {"debuff", "", ofSkill, DrawSkillSprite, HasSign},
    // Wide pictures: the background of a window, or a place
    {"bg", "", ofView, DrawPlaceSprite, IsPlace},
    {"loading", "", ofView, DrawPlaceSprite, IsPlace},
    {"guide", "", ofView, DrawPlaceSprite, IsPlace},
    {"castle", "", ofView, DrawPlaceSprite, IsPlace},
    {"level", "", ofView, DrawPlaceSprite, IsPlace},
    {"event", "banner", ofView, DrawPlaceSprite, IsPlace},
    {"form", "", ofHead, DrawFormSprite, IsForm},
    {"reaper", "", {160, 208}, DrawReaperSprite},
    {"hero", "p", ofHead, DrawPortraitSprite}, // "(P)" behind the name of a hero
    {"hero", "t", ofHead, DrawPortraitSprite}, // the same in talks: "Hero_Woman_Herbalist(T)"
    {"hero", "", {160, 200}, DrawHeroSprite},
    {"monster", "", ofHead, DrawMonsterSprite, IsKnownMonster, true}, // others are a shadow
    {"mon", "", ofHead, DrawMonsterSprite},
    {"", "monster", ofHead, DrawMonsterSprite},
    {"", "gwi", {130, 155}, DrawSpiritSprite},                   // who goes the way of ghosts
    {"", "cheon", {130, 155}, DrawSpiritSprite},                 // and that of heaven
    {"face", "", ofHead, DrawPortraitSprite, IsKnownFace, true}, // others get a face at random
    {"npc", "", ofHead, DrawPortraitSprite},
    {"", "face", ofHead, DrawPortraitSprite},
    {"", "portrait", ofHead, DrawPortraitSprite},
    {"", "basic", ofHead, DrawPortraitSprite}, // "1_basic_sword_m"
    {"", "kiin", ofHead, DrawPortraitSprite},  // masters: "1_Kiin_Ho"
    {"", "sc", ofHead, DrawPortraitSprite},    // "1_1_sc"
};

struct Drawing {
    Vector2 Size;
    SpriteDraw Draw;
    bool IsKnown = true;     // it shows what the name says
    bool NeedsPlate = false; // to be a button
};
Drawing DrawingOf(const SpriteName& name) {
    const std::string_view first = name.Words.empty() ? std::string_view() : name.Words[0];
    if (!first.empty() && first != "icon" && first != "item")
        for (const Subject& subject : subjects) {
            if (!subject.Has(name)) continue;
            const bool isKnown = !subject.Knows || subject.Knows(name);
            return {subject.Size, isKnown || subject.DrawsUnknown ? subject.Draw : DrawUnknown, isKnown};
        }
    if (const std::optional<Candidate> found = ClosestKind(name))
        return {found->Size, found->Draw, true, found->NeedsPlate};
    if (first == "button") return {{170, 54}, ClosestKind(SpriteName("UI_Btn2"))->Draw};
    return {{80, 80}, DrawUnknown, false};
}

} // namespace

std::shared_ptr<const Picture> DrawSprite(std::string_view name) {
    auto parts = std::make_shared<const SpriteName>(Telling(name));
    const Drawing drawing = DrawingOf(*parts);
    if (drawing.Draw == DrawUnknown && !name.empty()) Log::Warning("Nothing is drawn for the sprite '{}'.", name);
    // Check boxes (Button_CheckBox) and the attack button (Base_AttackButton_Sword) have no plate.
    const bool isPlate = drawing.NeedsPlate && parts->Has("button") && !parts->Has("check") && !parts->Has("attack");
    if (isPlate)
        return Picture::FromArt(
            {48, 48}, [parts, sign = drawing.Draw](ArtPen& pen, Vector2 size) { DrawPlate(pen, size, *parts, sign); });
    return Picture::FromArt(drawing.Size,
                            [parts, draw = drawing.Draw](ArtPen& pen, Vector2 size) { draw(pen, size, *parts); });
}

void DrawSpriteWith(ArtPen& pen, std::string_view name, Vector2 size) {
    const SpriteName parts(Telling(name));
    DrawingOf(parts).Draw(pen, size, parts);
}

bool IsSpriteDrawn(std::string_view name) {
    return DrawingOf(SpriteName(Telling(name))).IsKnown;
}
