/*
 * Turns the name of a tile look into a ground, a prop and a thing upon that prop, and draws them.
 * The movement of a tile follows from its place and the time alone: MovementAt packs it into a
 * byte, which DrawThing and DrawStir turn back into a LandMovement. Nothing about movement is kept
 * between frames.
 */
#include "art/field/GroundLook.h"

#include "engine/world/GroundView.h"
#include "engine/world/Tilemap.h"

const GroundLook& GroundLook::Of(const TileLookName* name) {
    // The key is the address, not the text, so a name must stay where it is and keep its words.
    // References to the entries stay valid when the map grows. Null has an entry too, with the
    // default look.
    static std::unordered_map<const TileLookName*, GroundLook> known;
    auto found = known.find(name);
    if (found != known.end()) return found->second;
    static const std::map<std::string_view, GroundKind> grounds = {
        {"Grass", GroundKind::Grass}, {"Earth", GroundKind::Earth}, {"Stone", GroundKind::Stone},
        {"Water", GroundKind::Water}, {"Sand", GroundKind::Sand},   {"Snow", GroundKind::Snow},
        {"Wood", GroundKind::Wood},   {"Cave", GroundKind::Cave},   {"Soil", GroundKind::Soil},
        {"Paddy", GroundKind::Paddy}, {"Cloud", GroundKind::Cloud}, {"Waste", GroundKind::Waste},
    };
    GroundLook look;
    std::string_view rest = name ? std::string_view(name->Name) : "";
    while (!rest.empty()) {
        std::string_view word = rest.substr(0, rest.find(' '));
        // The last word has no space after it, so the step is limited to what is left.
        rest.remove_prefix(std::min(word.size() + 1, rest.size()));
        if (auto ground = grounds.find(word); ground != grounds.end()) look.Ground = ground->second;
        // The order of words counts: a prop goes upon a block only if the block was named before
        // it. Without a block, a later prop replaces the earlier one.
        if (const std::optional<PropKind> prop = PropNamed(word); prop && look.IsBlock())
            look.Upon = prop;
        else if (prop)
            look.Prop = prop;
    }
    return known.emplace(name, look).first->second;
}

void GroundLook::DrawGround(Painter& painter, int variant, Vector2 center, Vector2 size, bool hasDetails) const {
    ::DrawGround(painter, Ground, variant, center, size.X, size.Y, hasDetails);
}

void GroundLook::DrawEdges(Painter& painter, const std::array<const TileLook*, 8>& around, int variant, Vector2 center,
                           Vector2 size) const {
    std::array<GroundKind, 8> neighbours;
    // The cast isn't checked: all eight neighbours must be there and be GroundLooks.
    for (size_t i = 0; i < 8; ++i) neighbours[i] = static_cast<const GroundLook*>(around[i])->Ground;
    DrawGroundEdges(painter, Ground, neighbours, variant, center, size.X, size.Y);
}

void GroundLook::DrawThing(Painter& painter, const ThingOnTile& thing) const {
    const Color tint = Color::White.WithAlpha(thing.Opacity);
    // Needs a Prop; callers must not come here for bare ground.
    DrawProp(painter, *Prop, thing.Variant, thing.Foot, thing.Scale, tint,
             {.Ground = Ground, .Beside = thing.Beside, .Movement = LandMovement{thing.Movement}});
    if (Upon) DrawUpon(painter, thing.Variant, thing.Foot, thing.Scale, thing.Scale, tint);
}
void GroundLook::DrawUpon(Painter& painter, int variant, Vector2 foot, float blockScale, float scale,
                          const Color& tint) const {
    // The block's own scale tells how high its top is, while the other scale only sizes the thing
    // that stands there.
    DrawProp(painter, *Upon, variant, foot - Vector2(0, BlockHeight * blockScale), scale, tint,
             {.Ground = Ground, .IsOnBlock = true});
}

// --- Movement of the land
// `own` shifts the time of each tile a little, so that neighbours don't all have to be drawn anew in one frame.

static LandMovement FlutterOfCloth(float time, float own) {
    using enum LandMovement;
    constexpr std::array Pictures{Rests, WavesQuarter, WavesHalf, WavesThreeQuarters};
    constexpr int Count = Pictures.size();
    // Five pictures a second, so a wave takes 0.8 seconds, and `own` shifts it by less than one
    // wave. The time must not be negative, or the index would be.
    return Pictures[static_cast<size_t>(static_cast<int>(time * 5 + own * Count) % Count)];
}
// The light on water. In each round, one of 18 tiles glints, and the next time others do.
static LandMovement GlintOfWater(int x, int y, float time, float own) {
    constexpr float Length = 1.2f;
    constexpr int Farther = 57; // shifts the choice, so that each round has other tiles
    constexpr uint32_t OneOf = 18;
    const float rounds = time / Length + own, part = rounds - std::floor(rounds);
    // At time 3 with `own` 0, rounds is 2.5: the tile draws its lot as if it lay 114 tiles
    // farther, and if chosen it shines, being in the middle of its round.
    if (GroundView::Scatter(x + static_cast<int>(rounds) * Farther, y) % OneOf != 0) return LandMovement::Rests;
    return part < 0.25f || part > 0.75f ? LandMovement::Glints : LandMovement::Shines;
}
// A gust runs over the land every nine seconds.
static LandMovement LeanInGust(int x, int y, float time, float own) {
    using enum LandMovement;
    constexpr float Every = 9, TilesPerSecond = 9, Step = 0.22f;
    constexpr LandMovement Gust[] = {Leans, Bends, Bends, Leans, SwingsBack};
    const float way = static_cast<float>(x) + static_cast<float>(y) * 0.4f;
    // The gust comes later the farther a tile lies along its way: at x 18, y 0 it arrives after 2
    // seconds. `own` changes that by less than one step.
    const float rounds = (time + own * Step - way / TilesPerSecond) / Every;
    // At time 2.5 that tile is 0.5 seconds into the gust, which is step 2, so it bends. After five
    // steps it rests until the next round. Taking the floor keeps the index from being negative
    // before the first gust arrives.
    const auto since = static_cast<size_t>((rounds - std::floor(rounds)) * Every / Step);
    return since < std::size(Gust) ? Gust[since] : Rests;
}
static LandMovement MovementOf(const GroundLook& look, int x, int y, float time) {
    constexpr uint32_t Moments = 64, GrassThatBends = 10; // only one of ten tiles with grass has blades that bend
    const uint32_t lot = GroundView::Scatter(x, y);
    const float own = static_cast<float>(lot % Moments) / Moments;
    if (!look.Prop && look.Ground == GroundKind::Water) return GlintOfWater(x, y, time, own);
    // Divides by Moments first, so that the choice of tiles doesn't hang on the same part of the
    // lot as `own`.
    const bool isGrass = !look.Prop && look.Ground == GroundKind::Grass && lot / Moments % GrassThatBends == 0;
    switch (look.Prop ? StirringOf(*look.Prop) : isGrass ? Stirring::Gusts : Stirring::Nothing) {
    case Stirring::Gusts: return LeanInGust(x, y, time, own);
    case Stirring::Breeze: return FlutterOfCloth(time, own);
    case Stirring::Nothing: break;
    }
    return LandMovement::Rests;
}
uint8_t GroundLook::MovementAt(int x, int y, float time) const {
    return static_cast<uint8_t>(MovementOf(*this, x, y, time));
}
void GroundLook::DrawStir(Painter& painter, int variant, uint8_t movement, Vector2 center, float scale) const {
    ::DrawStir(painter, variant, LandMovement{movement}, center, scale);
}

std::optional<Color> GroundLook::Shine(int variant) const {
    // Only the prop itself gives light here, not what stands upon it.
    const std::optional<PropLight> light = Prop ? LightOf(*Prop, variant) : std::nullopt;
    return light ? std::optional(light->Around) : std::nullopt;
}

bool GroundLook::IsJoint() const {
    // Prop is tested first because CoverOf needs one.
    return Prop && (Way() != TileStep() || IsBlock() || CoverOf(*Prop).HasRoof);
}

CoveredArea GroundLook::Cover() const {
    if (!Prop) return {};
    CoveredArea cover = CoverOf(*Prop);
    // The area stays that of the block; only the height grows by the thing upon it.
    if (Upon) cover.Height = BlockHeight + CoverOf(*Upon).Height;
    return cover;
}
