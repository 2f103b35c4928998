// Finds out what is visible in the field: the things on its tiles, figures, effects and lines.
#include "engine/world/FieldView_Frame.h"

#include "engine/Art.h"
#include "engine/Clock.h"
#include "engine/world/Lines.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "engine/world/Shown.h"

namespace {
// Adds something to the list. Null if it can't be seen.
SeenThing* AddThing(const FieldFrame& frame, std::vector<SeenThing>& things, const SeenThing::Kinds& of,
                    const Vector3& position, float margin, int variant = 0) {
    // The position is tested with the margin alone, so something large needs a margin wide enough
    // to keep it while only its edge is in the picture.
    const std::optional<FieldFrame::Place> place = frame.See(position, margin);
    if (!place) return nullptr;
    // The pointer leads into the vector, and the next thing added may move the elements. Callers
    // finish their changes before they add another.
    return &things.emplace_back(SeenThing{of, place->At, place->Distance, frame.ScaleAt(place->Distance), variant});
}

// The step in the picture from a tile to the next one in that direction.
Vector2 StepFrom(const FieldFrame& frame, int x, int y, int right, int up) {
    // Measured between the neighbours on both sides and halved, which evens out the perspective:
    // if they are 60 pixels apart, the step is 30. Between leaves nothing out, so this also works
    // for tiles outside of the picture.
    const GroundView& ground = frame.ground;
    return frame.Between(ground.CellCenter(x - right, y - up), ground.CellCenter(x + right, y + up)) * 0.5f;
}

// Finds out how a block continues on the tiles around it.
void JoinBlock(const FieldFrame& frame, SeenThing& block, int x, int y) {
    const TileLookName* const own = frame.ground.At(x, y).Look;
    // Bit i of OpenSides belongs to TilesAround[i], so an open side at index 2 sets the value 4.
    // The order of that table must fit whoever reads the bits.
    for (size_t i = 0; i < std::size(TilesAround); ++i) {
        const auto& [right, up] = TilesAround[i];
        const GroundView::Spot next = frame.ground.At(x + right, y + up);
        // A side is open only towards an existing tile with another look that is no block. At the
        // edge of the map, and between different blocks, it stays closed.
        if (next.IsThere && next.Look != own && !Art::Used().Look(next.Look).IsBlock())
            block.Beside.OpenSides |= static_cast<uint8_t>(1 << i);
    }
    block.Beside.ToRight = StepFrom(frame, x, y, 0, -1);
    block.Beside.ToLeft = StepFrom(frame, x, y, -1, 0);
}

// Finds out how a wall continues on the next tiles. Other things stand alone.
void JoinWall(const FieldFrame& frame, SeenThing& wall, const TileLook& look, int x, int y) {
    const TileStep way = look.Way();
    // A look without a direction keeps the scale from AddThing, which changes in large steps.
    if (way == TileStep()) return;
    // Where the map ends, the wall's own look is given as the neighbour, as if the wall went on
    // there.
    wall.Beside.FreeEnds = FreeEnds(way, [&](int aside, int away) -> const TileLook& {
        const GroundView::Spot beside = frame.ground.At(x + aside, y + away);
        return beside.IsThere ? Art::Used().Look(beside.Look) : look;
    });
    wall.Beside.AlongWall = StepFrom(frame, x, y, way.X, way.Y);
    // Only a flight shows so many pieces that the steps between their sizes would be seen.
    if (frame.IsFlight()) wall.Scale = frame.ScaleOfPiece(wall.Distance, wall.Beside.AlongWall);
}

uint8_t MovementOf(const FieldFrame& frame, const TileLook& look, int x, int y) {
    // Zero means at rest, and AddStir relies on that to add nothing.
    const bool isMoved = FieldFrame::IsFinest && !frame.IsFlight(); // a flight shows too many tiles to move them
    return isMoved ? look.MovementAt(x, y, Clock::GameTime()) : uint8_t{0};
}
void AddStir(const FieldFrame& frame, std::vector<SeenStir>& stirs, const TileLook& look, int x, int y) {
    const uint8_t movement = MovementOf(frame, look, x, y);
    if (movement == 0) return;
    if (const auto place = frame.See(frame.ground.CellCenter(x, y), frame.HeightOfPerson()))
        stirs.push_back({&look, place->At, frame.ScaleAt(place->Distance), GroundView::LotAt(x, y), movement});
}
void AddThingOfTile(const FieldFrame& frame, std::vector<SeenThing>& things, const TileLook& look, int x, int y) {
    const Vector3 middle = frame.ground.CellCenter(x, y);
    // The margin is four times the height of a person, as things on tiles can be much larger than
    // figures.
    SeenThing* piece = AddThing(frame, things, &look, middle, frame.HeightOfPerson() * 4, GroundView::LotAt(x, y));
    if (!piece) return;
    piece->Movement = MovementOf(frame, look, x, y);
    // The tile at x - 1, y - 1 is the nearer one. With a Forward of 0.5, a tile at distance 20 and
    // that neighbour at 19, the point between them is at 19.5. Reaches becomes -0.5, and the thing
    // is sorted as if it stood there, while its place and scale stay those of the middle.
    if (const float forward = look.Forward(); forward > 0) {
        const Vector3 nearer = frame.ground.CellCenter(x - 1, y - 1);
        piece->Reaches = frame.view.ToViewport(middle + (nearer - middle) * forward).Z - piece->Distance;
    }
    if (look.IsBlock()) JoinBlock(frame, *piece, x, y);
    JoinWall(frame, *piece, look, x, y);
}
void AddTile(const FieldFrame& frame, SeenField& seen, int x, int y) {
    const GroundView::Spot spot = frame.ground.At(x, y);
    const TileLook& look = Art::Used().Look(spot.Look);
    // A tile gives a thing or a stir, never both, and each depends on its own layer being shown.
    if (look.HasThing() && spot.Shows(Tilemap::Things)) AddThingOfTile(frame, seen.Things, look, x, y);
    if (!look.HasThing() && spot.Shows(Tilemap::Details)) AddStir(frame, seen.Stirs, look, x, y);
}

void AddObjects(const FieldFrame& frame, std::vector<SeenThing>& things) {
    const float near = frame.HeightOfPerson() * 2;
    // Parts of others are left out here, and so are figures faded to nothing. The place is that of
    // Ground(), which can be another object than the figure's own.
    for (FieldThing* each : Shown<FieldThing>::All())
        if (!each->IsPartOfOther() && each->Tint.A > 0 && frame.Sees(*each))
            AddThing(frame, things, each, each->Ground().Position(), near);
    constexpr float wideRing = 2; // effects on the ground larger than this have figures inside
    for (const ParticleSystem* each : Shown<ParticleSystem>::All()) {
        if (!frame.Sees(*each) || !each->IsAlive(false)) continue;
        SeenThing* effect = AddThing(frame, things, each, each->Object().Position(), near);
        const bool liesThere = each->Shape == EffectShape::Ring || each->Shape == EffectShape::Mist;
        // A ring of size 5 at distance 20 is sorted as if at 25, so a figure at 22 is drawn after
        // it, although it stands farther away.
        if (effect && liesThere && each->StartSize > wideRing) effect->Reaches = each->StartSize;
    }
    for (const SpriteRenderer* each : Shown<SpriteRenderer>::All()) {
        if (!frame.Sees(*each) || each->Sprite.empty()) continue;
        SeenThing* picture = AddThing(frame, things, each, each->Object().Position(), near);
        if (!picture) continue;
        picture->Order = each->SortingOrder;
        // With a Far of 1000, a shadow at distance 20 is sorted at 1020. See lets nothing through
        // beyond Far, so the shadow comes before the figures that stand on it.
        if (each->SortingLayer == Renderer::ShadowLayer) picture->Reaches = frame.camera.Far;
    }
    for (const LineRenderer* each : Shown<LineRenderer>::All()) {
        if (!frame.Sees(*each) || each->Points.Count() < 2) continue;
        // The first point alone decides whether the line is kept, hence the wide margin. Nearer is
        // subtracted after the scale was found, so it changes the order and not the scale.
        if (SeenThing* line = AddThing(frame, things, each, each->Place(each->Points[0]), FieldFrame::MarginOfLines))
            line->Distance -= each->Nearer;
    }
    // A trail needs two marks to have any length, and its last one gives its place.
    for (const TrailRenderer* each : Shown<TrailRenderer>::All())
        if (frame.Sees(*each) && each->Marks().size() > 1)
            AddThing(frame, things, each, each->Marks().back().Point, near);
}
} // namespace

// Clearing keeps the memory of both lists. The entries hold plain pointers to components and
// looks, so they are good only while those exist.
void FindVisible(const FieldFrame& frame, SeenField& seen) {
    seen.Stirs.clear();
    seen.Things.clear();
    const GroundView::Area& area = frame.ground.InSight();
    for (int y = area.Bottom; y <= area.Top; ++y)
        for (int x = area.Left; x <= area.Right; ++x) AddTile(frame, seen, x, y);
    AddObjects(frame, seen.Things);
    // The key is negative so that the largest distance comes first: 15 gives -15 and goes before
    // -12. At equal distances the lower Order is first. If that is equal too, the stable sort
    // keeps the order of adding, tiles before objects, so such things don't swap places from frame
    // to frame.
    std::ranges::stable_sort(seen.Things, {}, [](const SeenThing& thing) {
        return std::pair(-(thing.Distance + thing.Reaches), thing.Order);
    });
}
