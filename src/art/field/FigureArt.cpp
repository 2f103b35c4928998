#include "art/field/FigureArt.h"

#include <numbers>

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"

namespace {

using Place = Puppet::Place;

uint32_t HashOf(std::string_view text) {
    return SpriteName(text).Hash;
}

constexpr uint32_t robes[] = {0x3C5C90, 0x8E3A30, 0x2F6F52, 0x5C4482, 0x44505A,
                              0xA5702C, 0x2F7C8A, 0x86395C, 0x6B5A40, 0xC9BFA6};
constexpr uint32_t trims[] = {0xE0BC66, 0xE9E1CC, 0xB5392B, 0x2C7F60};

Color Pick(const uint32_t* colors, size_t count, uint32_t by) {
    return Hex(colors[by % count]);
}

} // namespace

float FigureMoment::Swing(float shift) const {
    return std::sin((Phase + shift) * 2 * std::numbers::pi_v<float>);
}

FigureLook FigureLook::OfPlayer(int job, bool isWoman, int variant) {
    static constexpr uint32_t own[] = {0x7A6A56, 0x34578F, 0x2F6F52, 0x6A4690, 0xA2672A, 0xC8C2B2, 0x93352C, 0x44505A};
    FigureLook look;
    look.Job = job >= 0 && job <= FigureJob::Gun ? job : FigureJob::Townsperson;
    look.IsWoman = isWoman;
    look.Variant = variant;
    look.Robe = Hex(own[look.Job]);
    look.Trim = Hex(trims[look.Job == FigureJob::Needles ? 2 : 0]);
    if (isWoman) look.Robe = Lighter(look.Robe, 0.12f);
    return look;
}

// The headgear of a way of the story, if the name contains one.
static WornPiece::Shape CapOfWay(const SpriteName& name) {
    using enum WornPiece::Shape;
    for (const auto& [way, cap] : {std::pair("ho", Gat),
                                   {"pae", HornedHelmet},
                                   {"gang", BeadedBand},
                                   {"hwan", Hood},
                                   {"heaven", HeavenlyCrown},
                                   {"ghost", GhostlyHat}})
        if (name.Has(way)) return cap;
    return Usual;
}

static FigureLook LookOfReaper() { // always in black, whatever the player's class
    FigureLook look = FigureLook::OfPlayer(FigureJob::Fan, false);
    look.Robe = Hex(0x24222B);
    look.Trim = Hex(0x7A2A2A);
    look.Variant = Lifeless;
    look.Worn[WornPlace::Cap].Is = WornPiece::Shape::Gat;
    return look;
}
// The look of a player by the words in the name: a transform, a trade, or his job.
static FigureLook LookOfHero(const SpriteName& name) {
    if (const std::optional<FigureLook> form = FormNamed(name.Text)) return *form;
    if (const std::optional<FigureLook> villager = VillagerNamed(name.Text)) return *villager;
    if (name.Has("reaper")) return LookOfReaper();
    static constexpr const char* jobs[] = {"sword", "archer", "sorcerer", "monk", "doctor", "fighter", "gunner"};
    int job = FigureJob::Sword;
    for (int i = 0; i < static_cast<int>(std::size(jobs)); ++i)
        if (name.Has(jobs[i])) job = FigureJob::Sword + i;
    FigureLook look = FigureLook::OfPlayer(job, name.Has("woman"));
    look.Worn[WornPlace::Cap].Is = CapOfWay(name);
    return look;
}

void FigureLook::PutOn(const Wear& wear) {
    const WornPiece::Shape own = Worn[WornPlace::Cap].Is;
    Worn = wear;
    // Keeps the cap of his way; it shines as the worn cap would.
    if (own != WornPiece::Shape::Usual) Worn[WornPlace::Cap].Is = own;
}

FigureLook FigureLook::OfPerson(std::string_view name) {
    if (name.starts_with("Hero_")) return LookOfHero(SpriteName(name)); // as in the picture with that name
    if (const std::optional<FigureLook> villager = VillagerNamed(name)) return *villager;
    uint32_t hash = HashOf(name) ^ static_cast<uint32_t>(std::hash<std::string_view>()(name));
    FigureLook look;
    look.IsWoman = hash & 1;
    look.Variant = static_cast<int>(hash >> 1 & 7);
    look.Robe = Pick(robes, std::size(robes), hash >> 4);
    look.Trim = Pick(trims, std::size(trims), hash >> 9);
    return look;
}

bool IsPerson(const FigureLook& look) {
    return look.Monster == MonsterKind::None || look.Monster == MonsterKind::Bandit ||
           look.Monster == MonsterKind::BanditChief || look.Monster == MonsterKind::Soldier ||
           look.Monster == MonsterKind::Reaper || look.Monster == MonsterKind::Skeleton;
}

uint64_t KeyOf(const FigureLook& look) {
    uint64_t key = 0xCBF29CE484222325u;
    auto add = [&](uint64_t value) {
        key = (key ^ value) * 0x9E3779B97F4A7C15u;
        key ^= key >> 32;
    };
    for (const Color& color : {look.Robe, look.Trim, look.Coat.value_or(Color())}) {
        add(std::bit_cast<uint32_t>(color.R));
        add(std::bit_cast<uint32_t>(color.G));
        add(std::bit_cast<uint32_t>(color.B));
    }
    for (const WornPiece& piece : look.Worn.Pieces) add(piece.Number());
    for (const int part : {static_cast<int>(look.Monster), look.Variant, look.Job, look.Mount, look.Neck})
        add(static_cast<uint64_t>(part));
    for (const bool isSo : {look.IsWoman, look.IsRiding, look.IsOfStone}) add(isSo);
    return key;
}

// In how many steps the movement of a pose is drawn.
static int StepsOf(FigurePose pose) {
    return pose == FigurePose::Stand ? 4 : 8;
}
static bool HappensOnce(FigurePose pose) { // all other poses are repeated
    return pose == FigurePose::Die || pose == FigurePose::Hit;
}

int FigureMoment::StepAt(FigurePose pose, float phase) {
    const float turns = HappensOnce(pose) ? std::clamp(phase, 0.f, 0.999f) : phase - std::floor(phase);
    const int steps = StepsOf(pose);
    return std::clamp(static_cast<int>(turns * static_cast<float>(steps)), 0, steps - 1);
}
FigureMoment FigureMoment::OfStep(FigurePose pose, int step) {
    return {pose, (static_cast<float>(step) + (HappensOnce(pose) ? 1.f : 0.f)) / static_cast<float>(StepsOf(pose))};
}

static bool IsDragon(MonsterKind kind) {
    return kind == MonsterKind::Dragon || kind == MonsterKind::Gangcheori;
}
static bool GoesOnFours(MonsterKind kind) {
    return (kind >= MonsterKind::Wolf && kind <= MonsterKind::Bear) || kind == MonsterKind::Tortoise;
}

// The angle at which a figure is drawn. Mounts and most animals are never drawn exactly from the front or from behind:
// their bodies and legs would be hidden. Birds would only show the edges of their wings.
static float TurnOf(Facing facing, bool isMount, MonsterKind kind = MonsterKind::None) {
    constexpr float aside = 34;
    const bool isAnimal = GoesOnFours(kind), isBird = kind >= MonsterKind::Bird && kind <= MonsterKind::Phoenix,
               isLong = isMount || kind == MonsterKind::Imugi || IsDragon(kind);
    if (facing == Facing::Down && (isLong || isAnimal || isBird)) return aside;
    if (facing == Facing::Up && isLong) return 180 - aside;
    if (facing == Facing::Up && isAnimal) return 118;
    if (facing == Facing::UpRight && isAnimal) return 108;
    if (facing == Facing::UpLeft && isAnimal) return 252;
    return std::fmod(180 + static_cast<float>(facing) * 45, 360.f);
}

static bool FallsOver(const FigureLook& look, const FigureMoment& moment) {
    return moment.Pose == FigurePose::Die &&
           (IsPerson(look) || look.Monster == MonsterKind::Goblin || look.Monster == MonsterKind::GoblinChief);
}

float DegreesOf(Facing facing, const FigureLook& look, const FigureMoment& moment) {
    const float degrees = TurnOf(facing, look.IsRiding, look.Monster);
    if (!FallsOver(look, moment)) return degrees;
    const float lying = degrees > 0 && degrees <= 180 ? 78.f : 282.f, way = std::remainder(lying - degrees, 360.f);
    return degrees + way * std::min(moment.Phase * 1.6f, 1.f);
}

// The shadow lies below the feet, and along the whole body of a fallen person.
void DrawShadowOf(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees) {
    const float width = look.IsRiding || !IsPerson(look) ? 42.5f : 26.25f, height = width * 0.48f;
    if (look.IsRiding || !FallsOver(look, moment)) return pen.SoftShadow(0, 0, width, height, 0.55f);
    Puppet fallen(degrees);
    fallen.Lean(Posture::Of(look, moment).Lean);
    const float middle = fallen.See({0, 70, 0}).X / 2, reach = std::abs(middle);
    pen.SoftShadow(middle, 0, width + reach, height + reach * 0.2f, 0.55f);
}

Rect FigureArea(const FigureLook& look, FigurePose pose) {
    const MonsterKind kind = look.Monster;
    const bool hasNineTails = kind == MonsterKind::NineTails || kind == MonsterKind::RagingNineTails;
    const float reach = IsDragon(kind) || kind == MonsterKind::Imugi || kind == MonsterKind::GateDoor ? 130.f
                        : look.IsRiding || hasNineTails                                               ? 100.f
                        : pose == FigurePose::Die                                                     ? 120.f
                                                                                                      : 80.f;
    return {-reach, look.IsRiding ? -175.f : -150.f, reach * 2, look.IsRiding ? 215.f : 195.f};
}

void DrawFigure(Painter& painter, const FigureLook& look, Vector2 feet, Facing facing, FigurePose pose, float phase,
                float scale, const Color& tint) {
    const int step = FigureMoment::StepAt(pose, phase);
    const Rect around = FigureArea(look, pose),
               area{around.X * scale, around.Y * scale, around.Width * scale, around.Height * scale};
    constexpr int Facings = 8, Poses = 8, Steps = 8; // the most that there can be
    const uint64_t form =
        VariantOf({{static_cast<int>(facing), Facings}, {static_cast<int>(pose), Poses}, {step, Steps}});
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        const FigureMoment moment = FigureMoment::OfStep(pose, step);
        const float degrees = DegreesOf(facing, look, moment);
        DrawShadowOf(pen, look, moment, degrees);
        DrawFigure(pen, look, moment, degrees);
    };
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(KeyOfForm(KeyOf(look), form), area, draw, tint);
    painter.Restore();
}

void DrawMount(Painter& painter, int mount, Vector2 feet, Facing facing, float phase, float scale) {
    const int steps = StepsOf(FigurePose::Stand);
    const int step =
        std::clamp(static_cast<int>((phase - std::floor(phase)) * static_cast<float>(steps)), 0, steps - 1);
    const uint64_t key = KeyOf({.IsRiding = true, .Mount = mount}) +
                         ArtKey(ArtFamily::Mount, static_cast<uint64_t>(facing), static_cast<uint64_t>(step));
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(key, {-100 * scale, -130 * scale, 200 * scale, 170 * scale}, [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.SoftShadow(0, 0, 42, 20, 0.55f);
        Puppet puppet(TurnOf(facing, true));
        BuildMount(puppet, mount, {FigurePose::Stand, static_cast<float>(step) / static_cast<float>(steps)}, 0, false);
        puppet.Draw(pen);
    });
    painter.Restore();
}

void DrawBanner(Painter& painter, const BannerLook& banner, Vector2 feet, Facing facing, float time, float scale,
                float opacity) {
    if (banner.Size <= 0) return;
    const float away = static_cast<float>(facing) * std::numbers::pi_v<float> / 4;
    const Vector2 rear{std::sin(away) * 26 * scale, std::cos(away) * 13 * scale};
    const float width = 34 * banner.Size * scale, height = 46 * banner.Size * scale,
                wave = std::sin(time * 3) * 1.5f * scale, side = rear.X < 0 ? -1.f : 1.f;
    // The pole leans away from the rider, or his head would hide it.
    const Vector2 foot = feet + rear - Vector2{0, 50 * scale},
                  top = foot + Vector2{rear.X * 0.5f, -38 * scale - height * 0.4f};
    const Color wood = Hex(0x9A6A40), dark = Hex(0x1C110B), cloth = Hex(0xB0302A), rim = Hex(0xE6BE5A);
    const auto corner = [&](float across, float down) {
        return top + (foot - top) * (height * down / (foot.Y - top.Y)) + Vector2{side * width * across, wave * across};
    };
    painter.Save();
    painter.Fade(opacity);
    painter.FillPolygon({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, cloth);
    painter.DrawLines({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, rim,
                      std::max(1.f, 1.5f * scale), true);
    const Vector2 tip = top + (top - foot) * 0.16f;
    painter.DrawLine(foot, tip + (tip - foot) * 0.02f, dark, 6 * scale);
    painter.DrawLine(foot, tip, wood, 3.2f * scale);
    for (const float wider : {1.5f, 0.f}) // the holder of the pole on the horse's back, with a dark outline
        painter.FillEllipse({foot.X - (4.5f + wider) * scale, foot.Y - (3.5f + wider) * scale, (9 + 2 * wider) * scale,
                             (7 + 2 * wider) * scale},
                            wider > 0 ? dark : Hex(0x8A5A34));
    const Vector2 middle = corner(0.5f, 0.43f);
    const float mark = width * 0.82f;
    for (const auto& [sprite, tint, size] :
         {std::tuple{&banner.Outer, banner.OuterTint, mark}, std::tuple{&banner.Inner, banner.InnerTint, mark * 0.7f}})
        if (const auto picture = sprite->empty() ? nullptr : SpriteArt::Find(*sprite)) // a clan may have no mark yet
            painter.DrawPicture(*picture, {middle.X - size / 2, middle.Y - size / 2, size, size}, {.Tint = tint});
    painter.Restore();
}

static constexpr float PersonHeight = 96;
float FigureHeight(const FigureLook& look, float scale) {
    if (look.IsRiding) return RiderHeight(look.Mount, scale);
    return (IsPerson(look) ? PersonHeight : HeightOf(look.Monster)) * scale;
}
float RiderHeight(int mount, float scale) {
    constexpr float hat = 8;
    return (PersonHeight + hat + SeatOf(mount).Y) * scale;
}

void DrawMonsterFigure(ArtPen& pen, const SpriteName& name) {
    std::string_view figure = name.Text;
    if (constexpr std::string_view kind = "Monster_"; figure.starts_with(kind)) figure.remove_prefix(kind.size());
    const FigureLook look = FigureLook::OfMonster(figure);
    Puppet puppet(28);
    const bool isLow = FigureHeight(look) < 72;
    if (IsPerson(look)) { // only head and shoulders are shown
        pen.Translate(48, 164);
        pen.Scale(1.55f, 1.55f);
    } else {
        const float grow = isLow ? 1.35f : IsDragon(look.Monster) ? 1 : 1.25f;
        pen.Translate(isLow ? 42 : 48, isLow ? 90 : 118);
        pen.Scale(grow, grow);
    }
    if (IsPerson(look)) BuildPerson(puppet, look, {FigurePose::Stand, 0});
    BuildMonster(puppet, look, {FigurePose::Stand, 0});
    puppet.Draw(pen);
}

void DrawStanding(ArtPen& pen, std::string_view name, float degrees) {
    const FigureLook look = FigureLook::IsMonster(name) ? FigureLook::OfMonster(name) : FigureLook::OfPerson(name);
    DrawFigure(pen, look, {FigurePose::Stand, 0}, degrees);
}

static void DrawHero(ArtPen& pen, Vector2 size, const FigureLook& look, std::optional<Color> glow = {}) {
    constexpr float height = 112;
    const float scale = size.Y / (height + 14);
    pen.Save();
    pen.Translate(size.X / 2, size.Y - 12 * scale);
    pen.Scale(scale, scale);
    if (glow)
        for (float up : {18.f, 45.f, 72.f}) pen.Glow(0, -up, 46, glow->WithAlpha(0.45f));
    pen.SoftShadow(0, 0, 34, 9, 0.5f);
    DrawFigure(pen, look, {FigurePose::Stand, 0}, 24);
    pen.Restore();
}
void DrawHeroSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    DrawHero(pen, size, LookOfHero(name));
}

std::shared_ptr<const Picture> PictureOfHero(const std::string& name, const Wear& wear, const std::string& glow) {
    FigureLook look = LookOfHero(SpriteName(name));
    look.PutOn(wear);
    std::optional<Color> tone;
    if (!glow.empty()) tone = SpriteName(glow).Tone();
    // Windows ask for the picture again after every change, but mostly it is still the same.
    static std::unordered_map<uint64_t, std::weak_ptr<const Picture>> shown;
    std::weak_ptr<const Picture>& known = shown[KeyOf(look) ^ HashOf(glow)];
    if (auto picture = known.lock()) return picture;
    auto picture =
        Picture::FromArt({160, 200}, [look, tone](ArtPen& pen, Vector2 size) { DrawHero(pen, size, look, tone); });
    known = picture;
    return picture;
}
