// Townspeople whose trade can be seen. They look like their portraits.
#include "art/Townspeople.h"
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
using Place = Puppet::Place;
// The row that VillagerNamed stored in `look.Trade` is turned back into its entry here. The
// callers below test the result for null, which is how a look without a known trade gets a plain
// answer from them.
const KnownTrade* TradeOf(const FigureLook& look) {
    return KnownTrade::At(look.Trade);
}
} // namespace

// The hair hangs behind the head and gets thinner downwards. `sway` moves only its lower end, by 3
// units for each 1, so the root stays on the head.
void BuildLongHair(Puppet& puppet, const Color& hair, float up, float sway) {
    puppet.Limb({-11, up, 0}, {-14, up - 26, sway * 3}, 7, 3.5f, hair, -2);
}
// Both halves start from the same point in the middle of the face, and `side` mirrors the rest, so
// they meet without a gap.
void BuildMoustache(Puppet& puppet, const Color& hair, float up) {
    for (float side : {1.f, -1.f})
        puppet.Patch({{15.6f, up - 5, 0},
                      {14.4f, up - 5.6f, 4 * side},
                      {12.6f, up - 8.4f, 6.4f * side},
                      {15, up - 6.6f, 1.5f * side}},
                     {1, 0, 0.2f * side}, hair);
}
// A beard is a tube along each side of the jaw, a tuft on the chin, two thinner strands and a
// moustache. `length` changes only the tuft and the strands.
void BuildBeard(Puppet& puppet, const Color& hair, float up, float length) {
    struct Cut {
        float Aside, Down, Radius; // in degrees on the face, counted from its front
    };
    // These run from the chin to the cheek, and the order matters: the loop below stops at the
    // first one that is out of sight, and `cuts[0]` serves as the chin.
    static constexpr Cut cuts[]{{0, 64, 3}, {30, 57, 2.8f}, {54, 46, 2.2f}, {74, 36, 1.5f}, {90, 27, 0.8f}};
    // Turns the two angles into a point on the ball of the face. The chin, at 64 degrees down,
    // lies 0.9 of the radius below the middle and 0.44 of it to the front.
    const auto at = [&](const Cut& cut, float side) {
        const float level = std::cos(cut.Down * degree) * FaceRadius;
        return FaceAt(up) + Place(level * std::cos(cut.Aside * degree), -std::sin(cut.Down * degree) * FaceRadius,
                                  level * std::sin(cut.Aside * degree) * side);
    };
    const float nearer = puppet.Faces({1, 0, 0}) ? 12.f : 0;
    // Pairs with JoinNoMore below. An early return between the two would leave the joining on for
    // whatever is drawn next.
    puppet.JoinAt({12, up - 10, 0});
    for (const float side : {1.f, -1.f}) {
        std::vector<Puppet::Cut> jaw;
        for (const Cut& cut : cuts) {
            // On the far cheek the hair ends at the edge of the face, so that it doesn't cover the eye.
            const float beyond = (cut.Aside + 20) * degree;
            // The test looks 20 degrees further round than the cut itself: the one at 54 stays
            // only if the direction at 74 faces the viewer. It breaks off instead of skipping, so
            // that the tube has no gap. The chin is exempt.
            if (cut.Aside > 0 && !puppet.Faces({std::cos(beyond), 0, std::sin(beyond) * side})) break;
            jaw.push_back({at(cut, side), cut.Radius});
        }
        // A lone chin point has no length to draw; the tuft below covers it.
        if (jaw.size() > 1) puppet.Tube(jaw, hair, nearer);
    }
    const Place chin = at(cuts[0], 1);
    puppet.Limb(chin, chin + Place(0.4f, -2 - length, 0), 4, 1.4f, hair, nearer);
    for (const float side : {1.f, -1.f}) { // in strands
        // The radius of 0 is not used, as `at` reads only the two angles.
        const Place root = at({24, 58, 0}, side);
        puppet.Limb(root, root + Place(0.4f, -2 - length * 0.45f, -0.5f * side), 3, 0.8f, hair, nearer);
    }
    puppet.JoinNoMore();
    BuildMoustache(puppet, hair, up);
}

// An unknown name gives an empty result. For a known one, the fields that aren't set here keep the
// defaults of FigureLook.
std::optional<FigureLook> VillagerNamed(std::string_view name) {
    const KnownTrade* trade = KnownTrade::Of(SpriteName(name));
    if (!trade) return {};
    FigureLook look;
    look.IsWoman = trade->IsWoman;
    look.Trade = trade->Row();
    look.Robe = Hex(trade->Robe);
    look.Trim = Hex(trade->Is == Trade::Guard ? 0xB5392B : 0xE0BC66);
    return look;
}

// Empty when the look has no known trade, so that the caller can tell this from a real colour.
std::optional<Color> VillagersHair(const FigureLook& look) {
    const KnownTrade* trade = TradeOf(look);
    return trade ? std::optional(Hex(trade->Hair)) : std::nullopt;
}

bool IsBarefoot(const FigureLook& look) {
    const KnownTrade* trade = TradeOf(look);
    return trade && trade->IsBarefoot;
}

float BareheadedBy(const FigureLook& look) {
    const KnownTrade* trade = TradeOf(look);
    return trade && (trade->Is == Trade::Herbalist || trade->Is == Trade::Granny) ? 11.f : 0.f;
}

// --- What they wear on their heads. `up` is the height of the middle of the head

static void BuildBeads(Puppet& puppet, float up) { // two strings of amber that hang down from a hat
    // Five beads a side, from 2 above the middle of the head to 12.4 below it. The strings draw in
    // slightly on the way down, from 15.6 to about 13.9.
    for (float side : {1.f, -1.f})
        for (float down : {0.f, 3.6f, 7.2f, 10.8f, 14.4f})
            puppet.Ball({1, up + 2 - down, (15.6f - down * 0.12f) * side}, 1.7f, Hex(0xE8A23A), 9);
}
static void BuildPointedHat(Puppet& puppet, float up) {
    puppet.Cone({-0.5f, up + 15, 0}, {-0.5f, up + 7.4f, 0}, 12.4f, 15, Stuff::black, 14);
    // The middle peak is taller than its neighbours. Comparing with 0 is exact here, since the
    // values come straight from the list.
    for (float side : {-9.f, 0.f, 9.f})
        puppet.Limb({0, up + 14, side}, {0, up + (side == 0 ? 29.f : 23.f), side * 1.2f}, 6, 1.6f, Stuff::black, 15);
}
static void BuildKnot(Puppet& puppet, float up, float size, const Color& hair) { // on top of the head
    puppet.Ball({-3, up + 18, 0}, size, hair, 2);
}
static void BuildOfficialsHat(Puppet& puppet, float up) {
    for (float side : {1.f, -1.f}) // its wings
        puppet.Limb({-9, up + 12, 13 * side}, {-11, up + 13, 29 * side}, 3, 4.4f, Stuff::black, 2);
    puppet.Cone({-1, up + 15, 0}, {-1, up + 7, 0}, 12.6f, 15.4f, Stuff::black, 14);
    puppet.Cone({-4, up + 27, 0}, {-3, up + 14, 0}, 8, 11, Stuff::black, 15);
}
static void BuildKerchief(Puppet& puppet, float up) { // over the hair, tied behind
    const Color cloth = Hex(0xCB5A48), dots = Hex(0xF2E9D4);
    puppet.Cone({-1.5f, up + 10.5f, 0}, {-1.5f, up + 6.4f, 0}, 12.6f, 15.2f, cloth, 14);
    puppet.Band({-1.5f, up + 7.4f, 0}, 15, 2.6f, Darker(cloth, 0.25f), 20, 0.4f);
    for (float side : {1.f, -1.f}) puppet.Limb({-16, up + 4, side}, {-21, up - 5, 5 * side}, 2.6f, 3.8f, cloth, 2);
    // Twelve dots, 30 degrees apart from -165 to 165, take turns between a low and a high row. The
    // nearest to the front are at -15 and 15, so none sits right in the middle.
    for (int dot = 0; dot < 12; ++dot)
        puppet.DotOn({-1.5f, up + 8, 0}, 11.6f, static_cast<float>(dot) * 30 - 165, dot % 2 ? 22.f : 48.f, 2.6f, 2.2f,
                     dots);
}
static void BuildFlowerHood(Puppet& puppet, float up) {
    puppet.Cone({-1, up + 33, 0}, {-1, up + 6, 0}, 1.5f, 16.5f, Hex(0xF2E9D4), 14);
    puppet.Ball({9, up + 16, 0}, 4, Stuff::red, 24);
    puppet.Ball({11.5f, up + 16, 0}, 1.6f, Hex(0xF6D66A), 26);
}

// Returns false before anything is drawn if the look has no known trade, so the caller can still
// build another head. A trade without a case would get no hat, but its beard would still be drawn.
bool BuildVillagersHead(Puppet& puppet, const FigureLook& look, float up) {
    const KnownTrade* trade = TradeOf(look);
    if (!trade) return false;
    const Color hair = Hex(trade->Hair), white = Hex(0xF2E9D4);
    switch (trade->Is) {
    case Trade::Elder: BuildCap(puppet, {.Is = WornPiece::Shape::Gat}, up); break;
    case Trade::Innkeeper:
        BuildCap(puppet, {.Is = WornPiece::Shape::Gat}, up);
        BuildBeads(puppet, up);
        break;
    case Trade::Teacher: BuildPointedHat(puppet, up); break;
    case Trade::Guard: BuildFeltHat(puppet, up); break;
    case Trade::Warrior:
    case Trade::Woodcutter: {
        const Color band = Hex(trade->Band);
        BuildKnot(puppet, up, 5.6f, hair);
        BuildHeadband(puppet, up, band);
        BuildBandsEnds(puppet, up, {-22, 1, 6}, 6, band);
        break;
    }
    case Trade::Trainer: // a grey-haired man who still wears the red band of a fighter
        BuildKnot(puppet, up, 5.4f, hair);
        BuildHeadband(puppet, up, Stuff::red);
        break;
    case Trade::Envoy: BuildOfficialsHat(puppet, up); break;
    case Trade::Smith:
        BuildKnot(puppet, up, 5.2f, hair);
        BuildHeadband(puppet, up, white);
        BuildBandsEnds(puppet, up, {-19, 2, 5}, 5, white);
        break;
    case Trade::Herbalist:
        BuildKerchief(puppet, up);
        puppet.Limb({-11, up, 0}, {-14, up - 24, 0}, 6.4f, 3.2f, hair, -2);
        break;
    case Trade::Granny: // a knot with a pin through it
        puppet.Ball({-14, up - 5, 0}, 6.4f, hair, 2);
        puppet.Cord({{-15, up - 4, -11}, {-15, up - 4, 11}}, 2, Hex(0xC9D2D6), 6);
        break;
    case Trade::Peddler: BuildCap(puppet, {.Is = WornPiece::Shape::CottonHat}, up); break;
    case Trade::Shaman:
        BuildFlowerHood(puppet, up);
        BuildLongHair(puppet, hair, up);
        break;
    }
    constexpr float OfPortrait = 0.55f; // a beard is shorter on the broader face of a figure
    // For example, a beard of 20 in the table becomes 11 here: BuildBeard then hangs the tuft 13
    // down and the strands about 7.
    if (trade->Beard > 0) BuildBeard(puppet, hair, up, static_cast<float>(trade->Beard) * OfPortrait);
    if (trade->Beard == KnownTrade::Moustache) BuildMoustache(puppet, hair, up);
    return true;
}
