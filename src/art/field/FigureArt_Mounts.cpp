// Mounts for players: one piece from the tail to the ears, and broad enough to carry a rider. Also the flag of a clan
// behind the saddle.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

#include <numbers>

namespace {
// A row of the table has one trait, so two of them can't be combined. SteedsBody and SteedsHead
// change the shape for Fabled and LongEars, and SteedsTraits adds what lies on the finished
// animal. A new trait also has to be considered in LookOfMount, which passes on just two of them.
enum class Trait {
    None,
    Spots,
    LongEars,
    Fabled, // a beast of legend, with horns and long hair above its hooves
    Flowers
};
struct Mount {
    std::string_view Word; // a part of the name of its model
    // Written as 0xRRGGBB and turned into a Color by Hex. Mane also colours the tail, the spots,
    // and the hair above the hooves of a Fabled mount.
    uint32_t Coat, Mane, Cloth;
    // A factor for the places and thicknesses in Steed, and for the seat. With 1.1 the seat moves
    // from -3, 35 to -3.3, 38.5.
    float Size;
    Trait Has;
};
// The row with the longest word that is in the name is used; the one without a word is for all other names.
// A new mount also needs a row in art/sprites/SpriteArt_Tablets.cpp: what its tablet shows besides the horse.
constexpr Mount mounts[] = {
    {"", 0x6B4630, 0x2B1D16, 0xA8362A, 1, Trait::None},
    {"GreyPony", 0x8F8F96, 0x4A4A52, 0x3E6E8A, 0.9f, Trait::None},
    {"Pony", 0xB07C48, 0x5E3A20, 0x3F7A4E, 0.9f, Trait::None},
    {"Donkey", 0x8E8072, 0x4E453E, 0x8A6A3A, 0.88f, Trait::LongEars},
    {"Mule", 0x5A4436, 0x2E221C, 0x7A5A34, 0.96f, Trait::LongEars},
    {"Foal", 0xC8965C, 0x8A5A34, 0x4E8AA0, 0.86f, Trait::None},
    {"Packhorse", 0x7A6248, 0x3A2C20, 0x9A8A60, 0.98f, Trait::None},
    {"Jeju", 0x8A4E2A, 0xD8B878, 0x2F7C6A, 0.94f, Trait::None},
    {"Courier", 0x9A6238, 0x3E2A1C, 0x2E58A8, 1, Trait::None},
    {"Station", 0x5E3A24, 0x241812, 0x2F7A46, 1, Trait::None},
    {"SpottedWar", 0xE6DED0, 0x2A2420, 0x8E2A5A, 1.08f, Trait::Spots},
    {"Spotted", 0xD2C2AC, 0x5A4030, 0xA8362A, 1, Trait::Spots},
    {"BlackWar", 0x38343A, 0x16141A, 0xB88A2E, 1.1f, Trait::None},
    {"BlackCloud", 0x4A4A5C, 0xB8BCD0, 0x4E5AA8, 1.04f, Trait::None},
    {"BlackStar", 0x26222C, 0x7A3FC0, 0x6A38B0, 1.08f, Trait::None},
    {"Black", 0x322C30, 0x141014, 0xA8362A, 1.04f, Trait::None},
    {"WhiteSnow", 0xF2F4F8, 0xBFD6EA, 0x4E9AD0, 1.04f, Trait::None},
    {"WhiteDragon", 0xF0F2EE, 0x4FB8C8, 0xD8A63A, 1.1f, Trait::Fabled},
    {"WhiteFlower", 0xF4ECE6, 0xE8B8C0, 0xE2739A, 0.96f, Trait::Flowers},
    {"White", 0xE2DED6, 0xB8B0A4, 0xA8362A, 1, Trait::None},
    {"Blue", 0x5A7094, 0x2A3448, 0xC8B070, 1, Trait::None},
    {"Redwind", 0xB0562C, 0xF0A040, 0x3C5C90, 1.06f, Trait::None},
    {"RedFestival", 0xA84030, 0xF0D070, 0x2F8A5A, 0.98f, Trait::Flowers},
    {"Red", 0xA02A1C, 0x3A100C, 0xE0B04E, 1.1f, Trait::None},
    {"GoldMane", 0x7A4A2A, 0xF2C85A, 0x7A2A2A, 1.04f, Trait::None},
    {"GoldGirin", 0xE8B83C, 0xF6F0D0, 0xB0302A, 1.12f, Trait::Fabled},
    {"Girin", 0x5E9A7A, 0xE8843C, 0xE0B04E, 1.1f, Trait::Fabled},
    {"Grey", 0x80808A, 0x3E3E46, 0xA8362A, 1, Trait::None},
};
} // namespace

// Returns the index of a row, or 0 if no word fits. The search respects upper and lower case.
// "WhiteDragon" contains both "White" with 5 letters and "WhiteDragon" with 11, so the longer one
// wins wherever the rows stand. Between words of the same length the earlier row stays. Inserting
// a row shifts the numbers of those after it.
int MountNamed(std::string_view model) {
    int found = 0;
    // Row 0 is the start value: its empty word has length 0, so the first word that fits replaces
    // it.
    for (int i = 1; i < static_cast<int>(std::size(mounts)); ++i)
        if (mounts[i].Word.size() > mounts[found].Word.size() && model.find(mounts[i].Word) != model.npos) found = i;
    return found;
}

// Needs no check of the range, because MountNamed returns an index of the table in every case.
MountLook LookOfMount(std::string_view model) {
    const Mount& mount = mounts[MountNamed(model)];
    return {Hex(mount.Coat), Hex(mount.Mane), mount.Has == Trait::LongEars, mount.Has == Trait::Fabled};
}

// Numbers outside the table, such as -1, give row 0, so BuildMount and SeatOf can take any number.
static const Mount& MountOf(int number) {
    return mounts[number >= 0 && number < static_cast<int>(std::size(mounts)) ? number : 0];
}
// The origin for the rider, not the top of the saddle, which SteedsHarness puts at a height of
// about 51 to 54. ReinsHand is counted from here.
static Puppet::Place SeatOn(const Mount& mount) {
    return Puppet::Place(-3, 35, 0) * mount.Size;
}
Puppet::Place SeatOf(int mount) {
    return SeatOn(MountOf(mount));
}

namespace {
using Place = Puppet::Place;

// A mount at one moment of its movement. All places are for a mount of the usual size.
struct Steed {
    // Both are references, so a Steed must not outlive the puppet or the row that it was made
    // from.
    Puppet& To;
    const Mount& Look;
    // Nod and Sway are in unscaled units, because they go through At, which applies Size. Nod
    // moves the head up and down, and Sway moves the tail aside.
    float Size, Nod, Sway, Cosine, Sine; // Cosine and Sine belong to the angle of the turned neck

    // x runs towards the head, y upwards and z to the side.
    Place At(float x, float y, float z) const { return Place(x, y, z) * Size; }
    // A place on the head, which turns with the neck.
    Place OnHead(float x, float y, float z) const {
        // Turns the place around an upright axis at x = 23, with the head 19 in front of it. For
        // 0, 0, 0 and no Nod, a straight neck gives At(42, 62, 0), and a quarter turn gives At(23,
        // 62, 19). The result is already scaled and must not go through At again.
        return At(23 + (19 + x) * Cosine - z * Sine, 62 + Nod + y, (19 + x) * Sine + z * Cosine);
    }
    float Long(float length) const { return length * Size; }
};

constexpr float Barrel = 41; // the height of the middle of its body

void SteedsBody(const Steed& s, const FigureMoment& moment, const Color& coat, const Color& mane) {
    // Step is 0 unless the pose is Walk, and Breath is 0 unless it is Stand, so the legs and the
    // trunk don't move at the same time.
    const float stride = moment.Step(), breath = moment.Breath() * 0.6f;
    const Color hoof = Hex(0x2A211D);
    s.To.JoinAt(s.At(0, Barrel, 0));
    for (const float end : {-1.f, 1.f})
        for (const float side : {1.f, -1.f}) {
            // The product of the signs makes diagonal legs move together. With a stride of 1, the
            // front leg at side 1 and the hind leg at side -1 go 9 forward, while the other two go
            // 9 back.
            const float step = stride * end * side * 9;
            // Legs on the far side are darker and get a lower last argument. The hair and the hoof
            // add 0.05 and 0.1 to the same value, so leg, hair and hoof keep their order on both
            // sides.
            const bool isFar = s.To.IsFar(end, side);
            const float nearer = isFar ? -9.f : 0;
            // The hip stays, the knee takes half of the step and the foot all of it. For a front
            // leg with a step of 9, x is 20, 25.5 and 29.5. The foot slides at the same height and
            // isn't lifted.
            const Place hip = s.At(end * 20, Barrel - 4, side * 6.5f),
                        knee = s.At(end * 21 + step * 0.5f, 21, side * 8), foot = s.At(end * 20.5f + step, 5, side * 8);
            s.To.Tube({{hip, s.Long(8)}, {knee, s.Long(4.4f)}, {foot, s.Long(3.4f)}},
                      isFar ? Darker(coat, 0.26f) : coat, nearer);
            // The foot is already scaled, so scaled offsets are added to it. This works because At
            // just multiplies by Size.
            if (s.Look.Has == Trait::Fabled)
                s.To.Limb(foot + s.At(0, 5, 0), foot + s.At(0, 1, 0), s.Long(3.7f), s.Long(4.8f),
                          isFar ? Darker(mane, 0.26f) : mane, nearer + 0.05f);
            s.To.Limb(foot - s.At(0, 1, 0), foot + s.At(2, -2.4f, 0), s.Long(3.7f), s.Long(4.3f), hoof, nearer + 0.1f);
        }
    // The last place comes from OnHead, so the neck follows a turned or nodding head and stays
    // connected to it. Breath lifts the other four places and leaves the head still.
    s.To.Tube({{s.At(-23, Barrel + 1 + breath, 0), s.Long(12.6f)},
               {s.At(-4, Barrel - 1 + breath, 0), s.Long(12)},
               {s.At(19, Barrel + 1 + breath, 0), s.Long(13)},
               {s.At(28, Barrel + 11 + breath, 0), s.Long(9.6f)},
               {s.OnHead(-2, -1, 0), s.Long(6.6f)}},
              coat);
    s.To.JoinNoMore();
}

void SteedsHead(const Steed& s, const Color& coat, const Color& mane) {
    // The sum of the three channels, each from 0 to 1. The brown 0x6B4630 gives 0.88 and is dark,
    // and 0xE2DED6 gives 2.6 and is light. The golden 0xE8B83C gives 1.87 and just counts as dark,
    // so it gets the stripe and the lighter nose, too.
    const bool isDark = coat.R + coat.G + coat.B < 1.9f;
    s.To.JoinAt(s.OnHead(6, 0, 0));
    s.To.Tube(
        {{s.OnHead(0, 0, 0), s.Long(7.6f)}, {s.OnHead(7, -7, 0), s.Long(6.2f)}, {s.OnHead(13, -14, 0), s.Long(5)}},
        coat, 1);
    // The height of the tips above the middle of the head. As the ears begin at 5, they rise by 18
    // or by 10.
    const float ear = s.Look.Has == Trait::LongEars ? 23.f : 15.f;
    for (const float side : {1.f, -1.f})
        s.To.Limb(s.OnHead(-2, 5, 3.6f * side), s.OnHead(-3, ear, 6 * side), s.Long(3), 0.6f, coat, 1);
    s.To.JoinNoMore();
    const Color nose = isDark ? Lighter(coat, 0.22f) : Darker(coat, 0.38f);
    s.To.Ball(s.OnHead(13.6f, -14.6f, 0), s.Long(5.2f), nose, 5);
    // `aside` is at a right angle to `ahead` and 0.4 long, so adding or subtracting it turns the
    // direction by about 22 degrees. Both results have to face the viewer, which drops the stripe
    // before the face is seen from its edge.
    const Place ahead(s.Cosine, 0, s.Sine), aside(-s.Sine * 0.4f, 0, s.Cosine * 0.4f);
    if (isDark && s.To.Faces(ahead + aside) && s.To.Faces(ahead - aside)) // a white stripe down the face
        s.To.Patch({s.OnHead(6.4f, 3, 0), s.OnHead(9, -1, 2.2f), s.OnHead(15, -9.5f, 1.2f), s.OnHead(15, -9.5f, -1.2f),
                    s.OnHead(9, -1, -2.2f)},
                   ahead, Hex(0xF6EFE2));
    for (const float side : {1.f, -1.f}) {
        // Points sideways and a little forward, about 29 degrees for 0.55, and turns with the
        // neck, so that an eye can be seen from the front as well.
        const Place out(0.55f * s.Cosine - side * s.Sine, 0, 0.55f * s.Sine + side * s.Cosine);
        s.To.Dot(s.OnHead(5, 0.5f, 6.6f * side), out, s.Long(4.4f), s.Long(5.4f), Hex(0x140C08));
        s.To.Dot(s.OnHead(5.4f, 2, 6.4f * side), out, s.Long(1.6f), s.Long(1.8f), Hex(0xFFFFFF));
        s.To.Dot(s.OnHead(18, -14, 2.6f * side), {s.Cosine, 0, s.Sine}, s.Long(2), s.Long(2.6f), Hex(0x140C08));
    }
    // The mane falls to one side of the neck, and over the forehead.
    s.To.JoinAt(s.At(24, 66, 0));
    // The first two places stay on the body and the last two follow the head, so the mane
    // stretches along the neck when that turns.
    s.To.Tube({{s.At(17, 55, 0), s.Long(3.6f)},
               {s.At(26, 64, 0), s.Long(4.4f)},
               {s.OnHead(-7, 6, 0), s.Long(4)},
               {s.OnHead(0, 8, 0), s.Long(2.8f)}},
              mane);
    // Strands at four places between the root of the neck and the head. With a straight neck, no
    // Nod and Size 1 the ends are 17, 56 and 36, 68, so 0.4 gives 24.6, 60.8.
    for (const float part : {0.1f, 0.4f, 0.7f, 1.f}) {
        const Place crest = s.At(17, 56, 2) * (1 - part) + s.OnHead(-6, 6, 2) * part;
        s.To.Limb(crest, crest + s.At(-3, -13, 6.5f), s.Long(4.4f), 0.8f, mane);
    }
    s.To.JoinNoMore();
    s.To.Limb(s.OnHead(1, 8, 0), s.OnHead(8.4f, 1, 0), s.Long(3.2f), 1, mane, 12);
}

// A strap around the chest, from the saddle cloth on one side to that on the other. It lies flat on the coat.
void SteedsBreastStrap(const Steed& s, const Color& cloth, const Place& flank) {
    // These follow the third place of the trunk in SteedsBody, which has x = 19, the same height
    // and a thickness of 13. The strap lies 0.4 outside it, so both have to be changed together.
    constexpr float chestAt = 19, chest = 13.4f, middle = Barrel + 1; // the measures of the round front of the body
    std::vector<std::pair<Place, Place>> seen; // places on the coat, and the direction in which the coat faces there
    const auto add = [&](float x, float y, float degrees) {
        // Half the width of a round body at height y: 13.4 in the middle, and 12.8 at 4 above or
        // below it. A height more than 13.4 from the middle would make the root invalid; the strap
        // stays between 38 and 46.
        const float turn = degrees * degree, up = y - middle, reach = std::sqrt(chest * chest - up * up);
        const Place outward(std::cos(turn), 0, std::sin(turn));
        if (s.To.Faces(outward)) seen.emplace_back(Place(x, y, 0) + outward * reach, outward);
    };
    constexpr float rear = 4, high = 46, low = 38;
    add(rear, high, 90);
    // Goes around the front in steps of 10 degrees. The strap sinks from 46 at the rear to 44 at
    // the flank and 38 at the middle of the chest, and rises again on the other side.
    for (float turn = 90; turn >= -90; turn -= 10) add(chestAt, low + (high - low) * std::abs(turn) / 120, turn);
    add(rear, high, -90);
    // One place makes no band, and with none seen.front() below would be invalid.
    if (seen.size() < 2) return;
    // The broad dark band comes first, and the narrow light one over it leaves a rim of 0.8 above
    // and below.
    for (const auto& [half, color] : {std::pair{2.5f, Darker(cloth, 0.55f)}, {1.7f, Lighter(cloth, 0.1f)}}) {
        std::vector<Place> band;
        for (const auto& [at, outward] : seen) band.push_back(s.At(at.X, at.Y + half, at.Z));
        // The lower edge runs backwards, so that the outline closes without crossing itself. The
        // test comes before the decrement because size_t can't go below 0.
        for (size_t i = seen.size(); i-- > 0;)
            band.push_back(s.At(seen[i].first.X, seen[i].first.Y - half, seen[i].first.Z));
        s.To.Patch(band, seen.front().second, color, flank);
    }
}

void SteedsHarness(const Steed& s, bool isRidden) {
    const Color cloth = Hex(s.Look.Cloth), gold = Stuff::brass;
    const Place flank = s.At(0, Barrel, 0); // so that the rider's leg covers what hangs on the flank
    s.To.Cord({s.OnHead(9, -13, -5.6f), s.OnHead(14, -8.5f, 0), s.OnHead(9, -13, 5.6f)}, 1.2f, gold, 10);
    SteedsBreastStrap(s, cloth, flank);
    for (const float side : {1.f, -1.f}) { // the saddle cloth hangs down on both flanks
        // Bends the cloth around the body. At the height of Barrel it is 12.8 from the middle, at
        // 33 about 9.9, and at 53.6 it is 0, so that both sides meet on the back. The clamp keeps
        // the root valid if rounding makes the quotient slightly more than 1.
        const auto at = [&](float x, float y) {
            const float up = std::clamp((y - Barrel) / 12.6f, -0.9f, 1.f);
            return s.At(x, y, 12.8f * std::sqrt(1 - up * up) * side);
        };
        // The golden shape is 2 larger to the front, the rear and below, and has to come first to
        // remain as a rim. Both end at 53.6, so there is none along the back.
        s.To.Patch({at(-15, 53.6f), at(-16, 48), at(-16, Barrel), at(-15, 33), at(9, 33), at(10, Barrel), at(10, 48),
                    at(9, 53.6f)},
                   {0, 0, side}, gold, flank);
        s.To.Patch({at(-13, 53.6f), at(-14, 48), at(-14, Barrel), at(-13, 35), at(7, 35), at(8, Barrel), at(8, 48),
                    at(7, 53.6f)},
                   {0, 0, side}, cloth, flank);
    }
    s.To.JoinAt(flank);
    s.To.Tube({{s.At(-14, 54, 0), s.Long(6.4f)}, {s.At(-4, 51.5f, 0), s.Long(6.6f)}, {s.At(7, 54, 0), s.Long(5.4f)}},
              Hex(0x6E4128), 1);
    s.To.JoinNoMore();
    // The rider holds the reins in one hand. Without a rider they lie on the saddle.
    const Place held = SeatOn(s.Look) + ReinsHand + Place(3, 0, 0);
    // `held` is complete and doesn't go through At: the seat grows with the mount, but the offset
    // of the hand doesn't. With Size 1.1 the reins end at 14.7, 68.5, -2.
    s.To.Cord({s.OnHead(9, -12, 5), isRidden ? s.At(24, 61, 7) : s.At(21, 55, 8.6f), isRidden ? held : s.At(9, 54, 3)},
              1, Hex(0x5A3A24), 4);
}

void SteedsTraits(const Steed& s, const Color& mane) {
    for (const float side : {1.f, -1.f}) {
        const auto onFlank = [&](float x, float y, float z, float size) {
            s.To.Dot(s.At(x, y, z * side), {0, 0.2f, side}, s.Long(size), s.Long(size * 0.8f), mane);
        };
        // None and LongEars need nothing here; the ears are done in SteedsHead.
        switch (s.Look.Has) {
        case Trait::Spots:
            onFlank(-24, 46, 11, 8);
            onFlank(-21, 36, 12, 6);
            onFlank(-28, 39, 9, 5);
            onFlank(15, 35, 12, 7);
            onFlank(21, 46, 11, 6);
            onFlank(28, 54, 8, 5);
            break;
        case Trait::Fabled:
            s.To.Cord({s.OnHead(-1, 6, 3 * side), s.OnHead(-8, 19, 7 * side), s.OnHead(-5, 29, 9 * side)}, 2.8f,
                      Stuff::brass, 5);
            // A branch that begins close to the middle place of the horn above. Both use OnHead,
            // so they turn together.
            s.To.Cord({s.OnHead(-6, 16, 6 * side), s.OnHead(-15, 22, 9 * side)}, 2.2f, Stuff::brass, 5);
            break;
        case Trait::Flowers:
            // The list is for one flank. These places are already scaled, so the other flank just
            // needs the sign of Z changed.
            for (const Place& bloom : {s.At(20, 51, 9), s.At(26, 45, 10), s.At(30, 57, 8), s.At(-20, 51, 10)})
                s.To.Ball({bloom.X, bloom.Y, bloom.Z * side}, s.Long(3.4f), Hex(0xF07AA0), 3);
            break;
        default: break;
        }
    }
}
} // namespace

Puppet::Place BuildMount(Puppet& puppet, int mount, const FigureMoment& moment, int neck, bool isRidden) {
    const Mount& look = MountOf(mount);
    FigureMoment own = moment;
    // A mount has two poses. While its rider attacks, is hit or dies, it stands and breathes with
    // the phase of his pose.
    if (moment.Pose != FigurePose::Walk) own.Pose = FigurePose::Stand;
    const float turn = static_cast<float>(neck) * FigureLook::NeckStep * degree;
    const Steed steed{puppet,
                      look,
                      look.Size,
                      own.Pose == FigurePose::Walk ? moment.Swing(0.2f) * 2 : 0,
                      moment.Swing() * 4,
                      std::cos(turn),
                      std::sin(turn)};
    const Color coat = Hex(look.Coat), mane = Hex(look.Mane);
    SteedsBody(steed, own, coat, mane);
    SteedsHead(steed, coat, mane);
    // The root is fixed and each place further down swings more: with a Sway of 4 they move aside
    // by 0, 1.6, 3.2 and 4.
    puppet.Tube({{steed.At(-33, 47, 0), steed.Long(3)},
                 {steed.At(-39, 41, steed.Sway * 0.4f), steed.Long(5)},
                 {steed.At(-41, 27, steed.Sway * 0.8f), steed.Long(5.4f)},
                 {steed.At(-40, 12, steed.Sway), 0.8f}},
                mane, -4);
    SteedsHarness(steed, isRidden);
    SteedsTraits(steed, mane);
    return SeatOf(mount);
}

void DrawBanner(Painter& painter, const BannerLook& banner, Vector2 feet, Facing facing, float time, float scale,
                float opacity) {
    if (banner.Size <= 0) return;
    const float away = static_cast<float>(facing) * std::numbers::pi_v<float> / 4;
    // The rear moves on an ellipse half as high as it is broad. At scale 1 the facing with value 0
    // puts it 13 below the feet, and value 2 puts it 26 to the right.
    const Vector2 rear{std::sin(away) * 26 * scale, std::cos(away) * 13 * scale};
    const float width = 34 * banner.Size * scale, height = 46 * banner.Size * scale,
                wave = std::sin(time * 3) * 1.5f * scale, side = rear.X < 0 ? -1.f : 1.f;
    // The pole leans away from the rider, or his head would hide it.
    const Vector2 foot = feet + rear - Vector2{0, 50 * scale},
                  top = foot + Vector2{rear.X * 0.5f, -38 * scale - height * 0.4f};
    const Color wood = Hex(0x9A6A40), dark = Hex(0x1C110B), cloth = Hex(0xB0302A), rim = Hex(0xE6BE5A);
    // `across` goes from the pole to the free edge, `down` along the pole, both from 0 to 1. The
    // division makes `down` count in height although the pole leans: for Size 1 and scale 1 the
    // pole is 56.4 high and the cloth 46, so its lower corner is 0.82 of the way to the foot. The
    // wave is 0 at the pole, which keeps that edge attached.
    const auto corner = [&](float across, float down) {
        return top + (foot - top) * (height * down / (foot.Y - top.Y)) + Vector2{side * width * across, wave * across};
    };
    painter.Save();
    painter.Fade(opacity);
    painter.FillPolygon({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, cloth);
    painter.DrawLines({corner(0, 0), corner(1, 0), corner(1, 1), corner(0.5f, 0.86f), corner(0, 1)}, rim,
                      std::max(1.f, 1.5f * scale), true);
    const Vector2 tip = top + (top - foot) * 0.16f;
    // The dark line is broader and slightly longer and comes first, so it remains as an outline.
    // The pole follows the cloth to cover its edge.
    painter.DrawLine(foot, tip + (tip - foot) * 0.02f, dark, 6 * scale);
    painter.DrawLine(foot, tip, wood, 3.2f * scale);
    for (const float wider : {1.5f, 0.f}) // the holder of the pole on the horse's back, with a dark outline
        painter.FillEllipse({foot.X - (4.5f + wider) * scale, foot.Y - (3.5f + wider) * scale, (9 + 2 * wider) * scale,
                             (7 + 2 * wider) * scale},
                            wider > 0 ? dark : Hex(0x8A5A34));
    // Half of 0.86, where the notch in the lower edge ends, so the mark is centred on the cloth
    // above the notch.
    const Vector2 middle = corner(0.5f, 0.43f);
    const float mark = width * 0.82f;
    // Outer comes first and Inner lies over it at 0.7 of its size.
    for (const auto& [sprite, tint, size] :
         {std::tuple{&banner.Outer, banner.OuterTint, mark}, std::tuple{&banner.Inner, banner.InnerTint, mark * 0.7f}})
        if (const auto picture = sprite->empty() ? nullptr : SpriteArt::Find(*sprite)) // a clan may have no mark yet
            painter.DrawPicture(*picture, {middle.X - size / 2, middle.Y - size / 2, size, size}, {.Tint = tint});
    painter.Restore();
}
