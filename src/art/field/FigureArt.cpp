/*
 * Turns a look, a direction and a moment of movement into drawn figures, mounts and hero pictures,
 * along with their shadows, heights and areas. Direction and phase are continuous at first;
 * FacingOf and StepAt cut them into eight directions and a few steps, and the painter gets a key
 * of such whole values together with a function that draws the picture. That function works from
 * the step, not the phase: DegreesOf finds the angle, then the shadow is drawn and the body over
 * it. Sprites take the same body but draw straight to a pen.
 */
#include "art/field/FigureArt.h"

#include <numbers>

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"

Facing FacingOf(float turn) {
    const int eighths = static_cast<int>(std::lround(turn * (Facings / 2) / std::numbers::pi_v<float>));
    // In C++ the remainder keeps the sign, so 8 is added before the second one: a turn of -π/2
    // gives -2 eighths, then 6, Right. A turn of π/2 gives 2, Left.
    return static_cast<Facing>((eighths % Facings + Facings) % Facings);
}

// One full wave per unit of Phase, and `shift` is in such units as well: at Phase 0, a shift of
// 0.25 gives 1.
float FigureMoment::Swing(float shift) const {
    return std::sin((Phase + shift) * 2 * std::numbers::pi_v<float>);
}

// Monsters with a human build count as people too, so they share PersonHeight and the narrow
// shadow, and fall over when they die.
bool IsPerson(const FigureLook& look) {
    return look.Monster == MonsterKind::None || MonsterBody::Of(look.Monster).Is == MonsterBody::Human;
}

uint64_t KeyOf(const FigureLook& look) {
    // All fields by their order, so that a new one doesn't compile until it has a place in the key.
    const auto& [job, isWoman, robe, trim, variant, trade, form, isLifeless, isRiding, mount, neck, monster, worn,
                 state, coat] = look;
    uint64_t key = KeyOfAll(job, isWoman, variant, trade, form, isLifeless, isRiding, mount, neck, monster, state);
    // A missing coat enters as the default colour, so the key is made of the same number of parts
    // for each look.
    for (const Color& color : {robe, trim, coat.value_or(Color())})
        for (const float part : {color.R, color.G, color.B}) key = KeyWith(key, part);
    for (const WornPiece& piece : worn.Pieces) key = KeyWith(key, piece.Number());
    return key;
}

int FigureMoment::StepAt(FigurePose pose, float phase) {
    const PoseRow& row = PoseRow::Of(pose);
    // What happens once stays in its last step: phase 1 becomes 0.999, which is step 7 of 8. Other
    // poses wrap around, so phase 1.25 of Stand is 0.25, step 1 of 4.
    const float turns = row.HappensOnce ? std::clamp(phase, 0.f, 0.999f) : phase - std::floor(phase);
    return std::clamp(static_cast<int>(turns * static_cast<float>(row.Steps)), 0, row.Steps - 1);
}
FigureMoment FigureMoment::OfStep(FigurePose pose, int step) {
    const PoseRow& row = PoseRow::Of(pose);
    // A movement that happens once is shown as at the end of its step, so the last picture of Die
    // has phase 1 and lies fully down. Repeated ones use the beginning, since phase 1 would show
    // step 0 again.
    return {pose, (static_cast<float>(step) + (row.HappensOnce ? 1.f : 0.f)) / static_cast<float>(row.Steps)};
}

constexpr auto BuildOfMounts = MonsterBody::Long; // mounts are drawn from the same sides as dragons

// The angle at which a figure is drawn. Mounts and most animals are never drawn exactly from the front or from behind:
// their bodies and legs would be hidden. Birds would only show the edges of their wings.
static float TurnOf(Facing facing, MonsterBody::Build build) {
    constexpr float aside = 34;
    const bool isAnimal = build == MonsterBody::OnFours, isBird = build == MonsterBody::Winged,
               isLong = build == MonsterBody::Long;
    if (facing == Facing::Down && (isLong || isAnimal || isBird)) return aside;
    if (facing == Facing::Up && isLong) return 180 - aside;
    if (facing == Facing::Up && isAnimal) return 118;
    // Since Up is already at 118, the usual 135 for UpRight would lie beyond it. 108 keeps it
    // between Right at 90 and Up, and 252 is its mirror image, 360 - 108.
    if (facing == Facing::UpRight && isAnimal) return 108;
    if (facing == Facing::UpLeft && isAnimal) return 252;
    // 0 is towards the viewer: Down gives 180 + 4 * 45 = 360, hence 0, while Right gives 90 and Up
    // 180.
    return std::fmod(180 + static_cast<float>(facing) * 45, 360.f);
}

static bool FallsOver(const FigureLook& look, const FigureMoment& moment) {
    return moment.Pose == FigurePose::Die &&
           (IsPerson(look) || look.Monster == MonsterKind::Goblin || look.Monster == MonsterKind::GoblinChief);
}

float DegreesOf(Facing facing, const FigureLook& look, const FigureMoment& moment) {
    const float degrees = TurnOf(facing, look.IsRiding ? BuildOfMounts : MonsterBody::Of(look.Monster).Is);
    if (!FallsOver(look, moment)) return degrees;
    // The remainder picks the shorter way round: from 0 to 282 it is -78, not 282. The fall ends
    // at -78, the same direction. The turn is complete at phase 0.625, before the movement ends.
    const float lying = degrees > 0 && degrees <= 180 ? 78.f : 282.f, way = std::remainder(lying - degrees, 360.f);
    return degrees + way * std::min(moment.Phase * 1.6f, 1.f);
}

Vector2 ShadowOf(const FigureLook& look) {
    const float width = look.IsRiding || !IsPerson(look) ? 42.5f : 26.25f;
    return {width, width * 0.48f};
}
// Looks that differ only in clothes or colours share a key. Pose and angle aren't in it, though
// they change the shadow of somebody who falls.
uint64_t KeyOfShadow(const FigureLook& look) {
    const auto [width, height] = ShadowOf(look);
    return KeyOfAll(look.IsRiding, width, height);
}
static constexpr float DarknessOfShadows = 0.55f;
// The shadow lies below the feet, and along the whole body of a fallen person.
void DrawShadowOf(ArtPen& pen, const FigureLook& look, const FigureMoment& moment, float degrees) {
    const auto [width, height] = ShadowOf(look);
    if (look.IsRiding || !FallsOver(look, moment)) return pen.SoftShadow(0, 0, width, height, DarknessOfShadows);
    Puppet fallen(degrees);
    fallen.Lean(Posture::Of(look, moment).Lean);
    // The leaning body is probed at height 70. If that point is seen at X -60, the shadow's middle
    // is at -30, and a person's width grows from 26.25 to 56.25.
    const float middle = fallen.See({0, 70, 0}).X / 2, reach = std::abs(middle);
    pen.SoftShadow(middle, 0, width + reach, height + reach * 0.2f, DarknessOfShadows);
}

Rect FigureArea(const FigureLook& look, FigurePose pose) {
    const float own = MonsterBody::Of(look.Monster).Reach;
    // The monster's own reach goes first, even before riding and dying. People need more room when
    // they die, because they end up lying beside their feet.
    const float reach = own > 0 ? own : look.IsRiding ? 100.f : pose == FigurePose::Die ? 120.f : 80.f;
    return {-reach, look.IsRiding ? -175.f : -150.f, reach * 2, look.IsRiding ? 215.f : 195.f};
}

void DrawFigure(Painter& painter, const FigureLook& look, Vector2 feet, Facing facing, FigurePose pose, float phase,
                float scale, const Color& tint) {
    const int step = FigureMoment::StepAt(pose, phase);
    const Rect around = FigureArea(look, pose),
               area{around.X * scale, around.Y * scale, around.Width * scale, around.Height * scale};
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        const FigureMoment moment = FigureMoment::OfStep(pose, step);
        const float degrees = DegreesOf(facing, look, moment);
        DrawShadowOf(pen, look, moment, degrees);
        DrawFigure(pen, look, moment, degrees);
    };
    painter.Save();
    painter.Translate(feet);
    // Place and tint aren't in the key: the painter is moved to the feet beforehand, and the tint
    // is passed separately.
    painter.DrawKept(ArtKey(ArtFamily::Figure, KeyOf(look), pose, step, facing), area, draw, tint);
    painter.Restore();
}

void DrawMount(Painter& painter, int mount, Vector2 feet, Facing facing, float phase, float scale) {
    const int step = FigureMoment::StepAt(FigurePose::Stand, phase);
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.SoftShadow(0, 0, 42, 20, DarknessOfShadows);
        Puppet puppet(TurnOf(facing, BuildOfMounts));
        BuildMount(puppet, mount, FigureMoment::OfStep(FigurePose::Stand, step), 0, false);
        puppet.Draw(pen);
    };
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(ArtKey(ArtFamily::Mount, mount, facing, step),
                     {-100 * scale, -130 * scale, 200 * scale, 170 * scale}, draw);
    painter.Restore();
}

static constexpr float PersonHeight = 96;
float FigureHeight(const FigureLook& look, float scale) {
    if (look.IsRiding) return RiderHeight(look.Mount, scale);
    return (IsPerson(look) ? PersonHeight : MonsterBody::Of(look.Monster).Height) * scale;
}
// Asks for None instead of IsPerson, so a monster with a human build takes the value from its row.
float AirOver(const FigureLook& look) {
    return look.Monster == MonsterKind::None ? BareheadedBy(look) : MonsterBody::Of(look.Monster).Air;
}
float RiderHeight(int mount, float scale) {
    constexpr float hat = 8;
    return (PersonHeight + hat + SeatOf(mount).Y) * scale;
}

// --- Figures as parts of sprites (art/sprites/SpriteArt_Parts.h)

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
        const bool isDragon = look.Monster == MonsterKind::Dragon || look.Monster == MonsterKind::Gangcheori;
        const float grow = isLow ? 1.35f : isDragon ? 1 : 1.25f;
        const float feet = isLow ? 90 : look.Monster == MonsterKind::Ghost ? 126 : 118; // ghosts float
        pen.Translate(isLow ? 42 : 48, feet);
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
    // The size holds 126 units from top to bottom, 12 of them below the feet. At a height of 200
    // the scale is about 1.59 and the feet are 19 above the lower edge.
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
    // Only weak pointers are kept, so a picture lives as long as somebody shows it. After that the
    // entry remains, lock() gives null, and a new picture takes its place.
    std::weak_ptr<const Picture>& known = shown[KeyOf(look) ^ SpriteName(glow).Hash];
    if (auto picture = known.lock()) return picture;
    auto picture =
        Picture::FromArt({160, 200}, [look, tone](ArtPen& pen, Vector2 size) { DrawHero(pen, size, look, tone); });
    known = picture;
    return picture;
}
