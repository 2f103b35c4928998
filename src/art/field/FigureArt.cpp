#include "art/field/FigureArt.h"

#include <numbers>

#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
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

void DrawFan(Puppet& puppet, Place hand, const Color& color) {
    std::vector<Place> points{hand};
    for (int i = 0; i <= 6; ++i) {
        float angle = (static_cast<float>(i) * 26 + 12) * std::numbers::pi_v<float> / 180;
        points.push_back(hand + Place(-std::cos(angle) * 17, std::sin(angle) * 17, 2));
    }
    puppet.Plate(std::move(points), color, 6);
}

void DrawWeapon(Puppet& puppet, int job, Place right, Place left, Place along) {
    const Color steel = Hex(0xD3DEE6), wood = Hex(0x8A5A30), gold = Hex(0xE0B04E);
    switch (job) {
    case 1: // sword
        puppet.Limb(right - along * 5, right + along * 5, 1.7f, 1.7f, wood, 4);
        puppet.Ball(right + along * 6, 2.9f, gold, 5);
        puppet.Limb(right + along * 8, right + along * 39, 2.6f, 0.8f, steel, 4);
        break;
    case 2: { // bow in the left hand
        Place up(0, 1, 0), front(1, 0, 0);
        puppet.Cord({left + up * 23 - front * 7, left + up * 13 + front * 2, left + front * 4,
                     left - up * 13 + front * 2, left - up * 23 - front * 7},
                    3, wood, 4);
        puppet.Cord({left + up * 23 - front * 7, right.Y > 40 ? right : left - front * 7, left - up * 23 - front * 7},
                    0.7f, Hex(0xF3EAD2), 3);
        break;
    }
    case 3: DrawFan(puppet, right, Hex(0xF0E4C8)); break;
    case 4: // spear
        puppet.Limb(right - along * 30, right + along * 36, 1.5f, 1.5f, wood, 4);
        puppet.Ball(right + along * 35, 3.4f, Hex(0xB5392B), 5);
        puppet.Limb(right + along * 38, right + along * 53, 3.4f, 0.6f, steel, 5);
        break;
    case 5: // needles between the fingers
        for (float side : {-3.f, 0.f, 3.f})
            puppet.Cord({right, right + along * 14 + Place(0, 0, side)}, 1.1f, steel, 4);
        break;
    case 6: // claws on both fists
        for (Place hand : {right, left})
            for (float side : {-2.6f, 0.f, 2.6f})
                puppet.Cord({hand + Place(2, 0, side), hand + Place(9, 3, side), hand + Place(14, 0, side)}, 1.6f,
                            steel, 4);
        break;
    case 7: // gun
        puppet.Limb(right - along * 8 - Place(0, 3, 0), right + along * 4, 3, 2.4f, wood, 4);
        puppet.Limb(right + along * 4, right + along * 32, 1.9f, 1.6f, Hex(0x6E7A84), 4);
        break;
    case 8: // club
        puppet.Limb(right - along * 4, right + along * 26, 2, 5.5f, wood, 4);
        for (float at : {16.f, 22.f}) puppet.Ball(right + along * at + Place(0, 0, 4), 1.4f, Hex(0xD9CDB0), 7);
        break;
    default: break;
    }
}

void DrawHeadwear(Puppet& puppet, const FigureLook& look, const Color& hair, float up) {
    const Color black = Hex(0x34313A), straw = Hex(0xD8B470), gold = Hex(0xE0B04E), red = Hex(0xB5392B);
    Place top(-1, up + 15, 0);
    if (look.IsWoman) {
        puppet.Ball(top + Place(-5, 2, 0), 6.5f, hair, 2);
        puppet.Cord({top + Place(-5, 3, -11), top + Place(-5, 4, 11)}, 1.8f, gold, 8);
        puppet.Ball(top + Place(-5, 4, 11.5f), 2.2f, look.Variant % 2 ? red : Hex(0x4FBF98), 9);
        puppet.Limb({-11, up, 0}, {-14, up - 26, 0}, 7, 3.5f, hair, -2);
        return;
    }
    switch (look.Job) {
    case 2: // a feather in the band
        puppet.Ball(top + Place(-3, 3, 0), 5, hair, 2);
        puppet.Band({0, up + 7, 0}, 14.4f, 3.4f, Hex(0x2C7F60), 18);
        puppet.Limb({-4, up + 12, 9}, {-12, up + 30, 11}, 2.6f, 0.8f, Hex(0xEDE6D6), 4);
        break;
    case 3: // the scholar's hat
        puppet.Disc({0, up + 10, 0}, 23, black);
        puppet.Cone({0, up + 27, 0}, {0, up + 12, 0}, 8, 10, black, 14);
        break;
    case 4: // a straw cone against sun and rain
        puppet.Cone({0, up + 24, 0}, {0, up + 6, 0}, 2, 23, straw, 14);
        break;
    case 7: // a soldier's felt hat with its tassel
        puppet.Disc({0, up + 9, 0}, 20, black);
        puppet.Limb({0, up + 11, 0}, {0, up + 18, 0}, 10, 8, black, 14);
        puppet.Limb({0, up + 24, 0}, {-8, up + 16, 0}, 2.6f, 3.6f, red, 18);
        break;
    case 5: // the healer's cap
        puppet.Limb({-2, up + 10, 0}, {-3, up + 18, 0}, 12, 8, Hex(0xE9E3D3), 8);
        break;
    default:
        puppet.Ball(top + Place(-2, 4, 0), 5.4f, hair, 2);
        puppet.Band({0, up + 7, 0}, 14.4f, 3.4f, look.Job == 6 ? red : look.Trim, 18);
    }
}

} // namespace

float FigureMoment::Swing(float shift) const {
    return std::sin((Phase + shift) * 2 * std::numbers::pi_v<float>);
}

void BuildPerson(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
    const bool isBones = look.Monster == MonsterKind::Skeleton;
    const Color skin = isBones ? Hex(0xE6DEC8) : Hex(look.IsWoman ? 0xF4D0B0 : 0xE6B68E);
    static constexpr uint32_t hairs[] = {0x2A211D, 0x3A2820, 0x1F222C, 0x54382A, 0xC9C2B8};
    const Color hair = Pick(hairs, look.Monster == MonsterKind::None ? 5 : 3, static_cast<uint32_t>(look.Variant));
    const Color robe = look.Robe, trousers = isBones ? skin : Hex(0xE2DACA), boot = Hex(0x3A2A22);

    float t = moment.Phase, bob = 0, stride = 0, breath = moment.Swing() * 0.7f;
    Place right(5, 30, 15), left(5, 30, -15), along(0.25f, 0.95f, 0.1f);
    if (look.Job == 7) along = {0.3f, 0.95f, 0};
    switch (moment.Pose) {
    case FigurePose::Walk:
        stride = moment.Swing();
        bob = std::abs(moment.Swing(0.25f)) * 2;
        right = Place(5 - stride * 9, 31, 14);
        left = Place(4 + stride * 9, 31, -14);
        break;
    case FigurePose::Attack: {
        float blow = t < 0.35f ? -t / 0.35f : t < 0.55f ? -1 + (t - 0.35f) * 10 : 1 - (t - 0.55f) / 0.45f;
        float raise = std::max(-blow, 0.f), hit = std::max(blow, 0.f);
        if (look.Job == 2) {
            left = {19, 47, -4};
            right = {10 - raise * 12, 47, 2};
        } else if (look.Job == 7) {
            right = {12 - hit * 4, 45, 5}, left = {22 - hit * 4, 45, 1}, along = {1, 0.05f * hit, 0};
        } else if (look.Job == 4) {
            right = {8 + hit * 14 - raise * 6, 38, 10}, left = {16 + hit * 12, 40, 2}, along = {1, 0.1f, -0.15f};
        } else {
            right = Place(5, 30, 15) + Place(-9, 34, 0) * raise + Place(17, 10, -8) * hit;
            along = Place(0.25f, 0.95f, 0.1f) + Place(-0.8f, -0.1f, 0.1f) * raise + Place(0.75f, -1.1f, -0.35f) * hit;
            if (look.Job == 6) left = Place(5, 30, -15) + Place(14, 12, 6) * raise;
        }
        stride = -0.5f * hit - 0.3f;
        puppet.Lean(-hit * 9 + raise * 5);
        break;
    }
    case FigurePose::Cast:
        right = {11, 54 + moment.Swing() * 3, 10}, left = {11, 54 - moment.Swing() * 3, -10};
        puppet.Glow({16, 62, 0}, 22, Lighter(look.Trim, 0.3f).WithAlpha(0.9f), 20);
        break;
    case FigurePose::Hit:
        puppet.Lean(16 * std::sin(t * std::numbers::pi_v<float>));
        right = {9, 44, 14}, left = {9, 44, -14};
        break;
    case FigurePose::Die: puppet.Lean(std::min(t * 1.6f, 1.f) * 84); break;
    case FigurePose::Gather:
        puppet.Lean(-24);
        right = {16, 24 + moment.Swing() * 7, 6}, left = {15, 22, -6};
        along = {0.7f, 0.6f, 0};
        break;
    default: bob = breath; right.Y += breath * 0.6f, left.Y += breath * 0.6f;
    }
    along = along.Normalized();

    if (!look.IsRiding) {
        for (float side : {1.f, -1.f}) {
            float step = stride * side;
            Place foot(step * 10,
                       3 + std::max(0.f, -moment.Swing(side > 0 ? 0.25f : 0.75f)) *
                               (moment.Pose == FigurePose::Walk ? 4.f : 0.f),
                       5 * side);
            puppet.Limb({0, 20, 4.5f * side}, foot + Place(0, 4, 0), isBones ? 2 : 4.6f, isBones ? 2 : 3.8f, trousers,
                        -12);
            puppet.Limb(foot, foot + Place(4, 0, 0), 3.9f, 3.4f, boot, -10);
        }
        puppet.Cone({0, 46 + bob, 0}, {0, 11 + bob * 0.5f, 0}, 9.5f, look.IsWoman ? 18.f : 15.f, robe, 1);
    } else {
        puppet.Cone({0, 46, 0}, {0, 20, 0}, 9.5f, 13, robe, 1);
        for (float side : {1.f, -1.f}) {
            puppet.Limb({2, 24, 9 * side}, {8, 10, 13 * side}, 5, 4, trousers, side * 2);
            puppet.Limb({8, 8, 13 * side}, {12, 7, 13 * side}, 3.6f, 3, boot, side * 2);
        }
    }
    puppet.Band({0, 35 + bob, 0}, 12.2f, 3.6f, look.Trim);
    puppet.Mark({9, 52 + bob, -4}, {12, 37 + bob, 1}, {1, 0, 0}, 3, Hex(0xF3EBDA));
    puppet.Mark({9, 52 + bob, 4}, {11, 43 + bob, 0}, {1, 0, 0}, 3, Hex(0xF3EBDA));
    if (look.IsWoman) puppet.Mark({12, 40 + bob, 2}, {15, 24 + bob, 4}, {1, 0, 0}, 2.6f, look.Trim);

    for (auto [hand, side] : {std::pair{right, 1.f}, {left, -1.f}}) {
        puppet.Limb({0, 48 + bob, 9.5f * side}, hand, isBones ? 2.2f : 4.6f, isBones ? 2 : 5.2f,
                    isBones ? skin : Darker(robe, 0.06f), 1.5f);
        puppet.Ball(hand + (hand - Place(0, 48, 9.5f * side)).Normalized() * 4, 3.1f, skin, 2);
    }

    // A large head reads well from far above.
    float up = 66 + bob;
    if (!isBones) puppet.Ball({-2.5f, up + 3, 0}, 14.6f, hair, 2);
    puppet.Ball({4.2f, up - 1.4f, 0}, 12.4f, skin, 4.5f);
    for (float side : {1.f, -1.f}) {
        puppet.Dot({15.4f, up - 1, 5 * side}, {1, 0, 0.5f * side}, isBones ? 5 : 4.f, isBones ? 5.5f : 6.2f,
                   Hex(0x241712));
        if (!isBones) {
            puppet.Dot({15.6f, up + 0.8f, 5 * side + 0.7f}, {1, 0, 0.5f * side}, 1.5f, 1.8f, Hex(0xFFFFFF));
            puppet.Dot({13, up - 5.4f, 8 * side}, {1, 0, 0.5f * side}, 4, 2.4f, Hex(0xE2705A, 0.4f));
        }
    }
    if (look.Monster == MonsterKind::Bandit) puppet.Limb({7, up - 7, 0}, {9, up - 8, 0}, 9, 8.4f, Hex(0x3A3540), 16);
    if (look.Monster == MonsterKind::Soldier) {
        puppet.Cone({0, up + 20, 0}, {0, up + 4, 0}, 4, 16, Hex(0x7E8A96), 12);
        puppet.Band({0, up + 5, 0}, 15.6f, 3.4f, Hex(0xE0B04E), 20);
        puppet.Limb({0, up + 22, 0}, {-7, up + 26, 0}, 2, 3.6f, Hex(0xB5392B), 12);
    } else if (!isBones) {
        DrawHeadwear(puppet, look, hair, up);
    }
    DrawWeapon(puppet, look.Job, right, left, along);
}

FigureLook FigureLook::OfPlayer(int job, bool isWoman, int variant) {
    static constexpr uint32_t own[] = {0x7A6A56, 0x34578F, 0x2F6F52, 0x6A4690, 0xA2672A, 0xC8C2B2, 0x93352C, 0x44505A};
    FigureLook look;
    look.Job = job >= 0 && job <= 7 ? job : 0;
    look.IsWoman = isWoman;
    look.Variant = variant;
    look.Robe = Hex(own[look.Job]);
    look.Trim = Hex(trims[look.Job == 5 ? 2 : 0]);
    if (isWoman) look.Robe = Lighter(look.Robe, 0.12f);
    return look;
}

// A hero of one of the seven jobs by the words of the name; or the reaper, in black.
static FigureLook LookOfHero(const SpriteName& name) {
    static constexpr const char* jobs[] = {"sword", "archer", "sorcerer", "monk", "doctor", "fighter", "gunner"};
    int job = 1;
    for (int i = 0; i < 7; ++i)
        if (name.Has(jobs[i])) job = i + 1;
    if (!name.Has("reaper")) return FigureLook::OfPlayer(job, name.Has("woman"));
    FigureLook look = FigureLook::OfPlayer(3, false);
    look.Robe = Hex(0x24222B);
    look.Trim = Hex(0x7A2A2A);
    return look;
}

FigureLook FigureLook::OfPerson(std::string_view name) {
    if (name.starts_with("Hero_")) return LookOfHero(SpriteName(name)); // as in the picture of that name
    uint32_t hash = HashOf(name) ^ static_cast<uint32_t>(std::hash<std::string_view>()(name));
    FigureLook look;
    look.IsWoman = hash & 1;
    look.Variant = static_cast<int>(hash >> 1 & 7);
    look.Robe = Pick(robes, std::size(robes), hash >> 4);
    look.Trim = Pick(trims, std::size(trims), hash >> 9);
    return look;
}

namespace {

bool IsPerson(const FigureLook& look) {
    return look.Monster == MonsterKind::None || look.Monster == MonsterKind::Bandit ||
           look.Monster == MonsterKind::BanditChief || look.Monster == MonsterKind::Soldier ||
           look.Monster == MonsterKind::Skeleton;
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
    add(static_cast<uint64_t>(look.Neck & 15) << 48 | static_cast<uint64_t>(look.Mount) << 40 |
        static_cast<uint64_t>(look.Job) << 32 | static_cast<uint64_t>(look.Variant & 0xFFFF) << 8 |
        static_cast<uint64_t>(look.Monster) << 2 | uint64_t(look.IsWoman) << 1 | uint64_t(look.IsRiding));
    return key;
}

// Steps that a pose is drawn in; between them a figure stands still.
int StepsOf(FigurePose pose) {
    return pose == FigurePose::Stand ? 4 : 8;
}

} // namespace

constexpr int mostNewSteps = 10; // a frame

void DrawFigure(Painter& painter, const FigureLook& look, Vector2 feet, Facing facing, FigurePose pose, float phase,
                float scale, const Color& tint) {
    bool isLast = pose == FigurePose::Die || pose == FigurePose::Hit;
    float turns = isLast ? std::clamp(phase, 0.f, 0.999f) : phase - std::floor(phase);
    int steps = StepsOf(pose), step = std::clamp(static_cast<int>(turns * static_cast<float>(steps)), 0, steps - 1);
    float reach = (look.Monster == MonsterKind::Dragon || look.Monster == MonsterKind::Imugi ? 130.f
                   : look.IsRiding                                                           ? 100.f
                   : pose == FigurePose::Die                                                 ? 120.f
                                                                                             : 80.f) *
                  scale;
    Rect area{-reach, -(look.IsRiding ? 165.f : 135.f) * scale, reach * 2, (look.IsRiding ? 205.f : 175.f) * scale};
    uint64_t lookKey = KeyOf(look);
    auto keyOf = [&](int ofStep) {
        return lookKey +
               (static_cast<uint64_t>(facing) * 64 + static_cast<uint64_t>(pose) * 8 + static_cast<uint64_t>(ofStep)) *
                   0xD6E8FEB86659FD93u;
    };
    auto draw = [&](ArtPen& pen) {
        FigureMoment moment{pose, (static_cast<float>(step) + (isLast ? 1.f : 0.f)) / static_cast<float>(steps)};
        pen.Scale(scale, scale);
        float width = look.IsRiding || !IsPerson(look) ? 34.f : 21.f;
        pen.SoftShadow(0, 0, width * 1.25f, width * 0.6f, 0.55f);
        // Screen directions run counterclockwise from away; the puppet counts from the viewer towards the right.
        Puppet puppet(180 + static_cast<float>(facing) * 45);
        if (look.IsRiding && IsPerson(look)) puppet.MoveAll(BuildMount(puppet, look.Mount, moment, look.Neck));
        if (IsPerson(look)) BuildPerson(puppet, look, moment);
        if (look.Monster != MonsterKind::None) BuildMonster(puppet, look, moment);
        puppet.Draw(pen);
    };
    painter.Save();
    painter.Translate(feet);
    // When a crowd comes into sight, a frame has no time for every step: who has another one shows that.
    if (painter.CountDrawnAnew() >= mostNewSteps && !painter.IsKept(keyOf(step), area))
        for (int other = 0; other < steps; ++other)
            if (painter.IsKept(keyOf(other), area)) {
                step = other;
                break;
            }
    painter.DrawKept(keyOf(step), area, std::ref(draw), tint);
    painter.Restore();
}

void DrawMount(Painter& painter, int mount, Vector2 feet, Facing facing, float phase, float scale) {
    const int steps = StepsOf(FigurePose::Stand);
    const int step =
        std::clamp(static_cast<int>((phase - std::floor(phase)) * static_cast<float>(steps)), 0, steps - 1);
    constexpr uint64_t Mounts = 77;
    const uint64_t key = KeyOf({.IsRiding = true, .Mount = mount}) +
                         ArtKey(Mounts, static_cast<uint64_t>(facing), static_cast<uint64_t>(step));
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(key, {-100 * scale, -130 * scale, 200 * scale, 170 * scale}, [&](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.SoftShadow(0, 0, 42, 20, 0.55f);
        Puppet puppet(180 + static_cast<float>(facing) * 45);
        BuildMount(puppet, mount, {FigurePose::Stand, static_cast<float>(step) / static_cast<float>(steps)});
        puppet.Draw(pen);
    });
    painter.Restore();
}

void DrawBanner(Painter& painter, const BannerLook& banner, Vector2 feet, Facing facing, float time, float scale,
                float opacity) {
    if (banner.Size <= 0) return;
    const float away = static_cast<float>(facing) * std::numbers::pi_v<float> / 4;
    const Vector2 rear{std::sin(away) * 30 * scale, std::cos(away) * 16 * scale};
    const float width = 34 * banner.Size * scale, height = 46 * banner.Size * scale,
                wave = std::sin(time * 3) * 1.5f * scale, side = rear.X < 0 ? -1.f : 1.f;
    const Vector2 foot = feet + rear - Vector2{0, 36 * scale}, top = foot - Vector2{0, 52 * scale + height * 0.4f};
    const Color wood = Hex(0x5A3E28), cloth = Hex(0xB0302A), rim = Hex(0xE6BE5A);
    const auto corner = [&](float across, float down) {
        return top + Vector2{side * width * across, height * down + wave * across};
    };
    painter.Save();
    painter.Fade(opacity);
    painter.DrawLine(foot, top - Vector2{0, 5 * scale}, wood, 3 * scale);
    painter.FillPolygon({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, cloth);
    painter.DrawLines({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, rim,
                      std::max(1.f, 1.5f * scale), true);
    const Vector2 middle = corner(0.5f, 0.43f);
    const float mark = width * 0.82f;
    for (const auto& [sprite, tint, size] :
         {std::tuple{&banner.Outer, banner.OuterTint, mark}, std::tuple{&banner.Inner, banner.InnerTint, mark * 0.7f}})
        if (const std::shared_ptr<const Picture> picture = SpriteArt::Find(*sprite))
            painter.DrawPicture(*picture, {middle.X - size / 2, middle.Y - size / 2, size, size}, {.Tint = tint});
    painter.Restore();
}

float FigureHeight(const FigureLook& look, float scale) {
    const float person = look.IsRiding ? 126.f : 96.f;
    return (IsPerson(look) ? person : HeightOf(look.Monster)) * scale;
}

void DrawMonsterFigure(ArtPen& pen, const SpriteName& name) {
    std::string_view figure = name.Text;
    if (constexpr std::string_view kind = "Monster_"; figure.starts_with(kind)) figure.remove_prefix(kind.size());
    const FigureLook look = FigureLook::OfMonster(figure);
    Puppet puppet(28);
    const bool isLow = FigureHeight(look) < 72;
    const float grow = isLow ? 1.35f : look.Monster == MonsterKind::Dragon ? 1 : 1.25f;
    pen.Translate(isLow ? 42 : 48, isLow ? 90 : 118);
    pen.Scale(grow, grow);
    if (IsPerson(look)) BuildPerson(puppet, look, {FigurePose::Stand, 0});
    BuildMonster(puppet, look, {FigurePose::Stand, 0});
    puppet.Draw(pen);
}

// A hero from head to foot.
void DrawHeroSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    constexpr float height = 112;
    float scale = size.Y / (height + 14);
    pen.Save();
    pen.Translate(size.X / 2, size.Y - 12 * scale);
    pen.Scale(scale, scale);
    pen.SoftShadow(0, 0, 34, 9, 0.5f);
    Puppet puppet(24);
    BuildPerson(puppet, LookOfHero(name), {FigurePose::Stand, 0});
    puppet.Draw(pen);
    pen.Restore();
}
