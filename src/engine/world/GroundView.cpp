/*
 * Works out, for one camera and frame, which ground is visible and where, and answers questions
 * about single cells and points of the viewport. Begin has to run before the rest, since rays are
 * cast through the view that it stores. Its steps build on each other: the maps give the cell
 * size, the look at the middle gives level and focus, and the search for visible cells needs all
 * three. Later calls only read this state.
 */
#include "engine/world/GroundView.h"

#include "engine/SceneObject.h"
#include "engine/world/Shown.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"

uint32_t GroundView::Scatter(int x, int y) {
    uint32_t hash = static_cast<uint32_t>(x) * 0x9E3779B1u ^ static_cast<uint32_t>(y) * 0x85EBCA77u;
    // The shift comes last and leaves 24 bits, so the number stays positive when a caller turns it
    // into an int.
    return (hash ^ hash >> 15) * 0x2C1B3C6Du >> 8;
}

void GroundView::Begin(const Camera& camera, int width, int height) {
    view.emplace(camera, Vector2(static_cast<float>(width), static_cast<float>(height)));
    TakeUpMaps(camera);
    FindInSight(LookAtMiddle());
}

GroundView::Spot GroundView::At(int x, int y) const {
    // Without maps, a visible terrain makes every cell count as ground, with neither look nor map.
    if (layers.empty()) return {hasGround, nullptr};
    // Where maps overlap, the first one whose bounds contain the cell answers. With Left at 10,
    // cell 12 of the world is cell 2 of the map.
    for (const Layer& layer : layers)
        if (layer.Map->CellBounds().Contains(x - layer.Left, y - layer.Bottom))
            return {true, layer.Map->LookAt(x - layer.Left, y - layer.Bottom), layer.Map};
    return {false, nullptr};
}

Vector3 GroundView::CellCenter(int x, int y) const {
    return {(x + 0.5f) * cell.X, level, (y + 0.5f) * cell.Y};
}

std::optional<Vector3> GroundView::GroundAt(Vector2 point) const {
    constexpr float Horizon = 6; // ground that is so many times farther away than the middle isn't looked for
    return FindGround(level, Horizon * focus, point);
}
std::optional<Vector3> GroundView::FindGround(float height, float farthest, Vector2 point) const {
    Vector3 origin = view->ToWorld({point.X, point.Y, 0}), way = view->ToWorld({point.X, point.Y, 1}) - origin;
    // Rays that rise or run almost level never reach the ground at a useful distance, and the
    // division below would blow up.
    if (way.Y > -1e-3f) return std::nullopt;
    // From a height of 10 above the ground, a way that falls by 0.5 arrives after 20 of its
    // lengths.
    const float distance = (origin.Y - height) / -way.Y;
    if (distance <= 0 || distance > farthest) return std::nullopt;
    return origin + way * distance;
}

std::optional<Vector2> GroundView::CellAt(Vector2 viewportPoint) const {
    const std::optional<Vector3> ground = GroundAt(viewportPoint);
    if (!ground) return std::nullopt;
    return Vector2{ground->X / cell.X, ground->Z / cell.Y};
}

// --- Finding the ground

void GroundView::TakeUpMaps(const Camera& camera) {
    layers.clear();
    for (const Tilemap* map : Shown<Tilemap>::All()) {
        if (!map->IsSeen || !camera.Sees(map->Object().Layer)) continue;
        // The lower limit keeps later divisions by the cell size from dividing by zero.
        if (Ref<TileGrid> grid = map->Object().GetComponentInParent<TileGrid>())
            cell = {std::max(grid->CellSize.X, 0.1f), std::max(grid->CellSize.Y, 0.1f)};
        Vector3 corner = map->Object().Position();
        const int left = static_cast<int>(std::lround(corner.X / cell.X)),
                  bottom = static_cast<int>(std::lround(corner.Z / cell.Y));
        const Tilemap::Bounds& bounds = map->CellBounds();
        // The last cells are inclusive: with left 4, bounds.X -2 and a width of 5, the map covers
        // columns 2 to 6.
        layers.push_back({map,
                          map->Version(),
                          left,
                          bottom,
                          {left + bounds.X, bottom + bounds.Y, left + bounds.X + bounds.Width - 1,
                           bottom + bounds.Y + bounds.Height - 1}});
    }
    hasGround = !layers.empty();
    for (const Terrain* terrain : Shown<Terrain>::All()) hasGround = hasGround || camera.Sees(terrain->Object().Layer);
}

static float HeightAt(const Vector3& place) {
    for (const Terrain* terrain : Shown<Terrain>::All())
        if (const std::optional<float> height = terrain->HeightAt(place.X, place.Z)) return *height;
    return 0;
}

// Finds the height and distance of the ground in the middle of the picture, and returns the place there.
std::optional<Vector3> GroundView::LookAtMiddle() {
    constexpr float Anywhere = 6e4f, WithoutGround = 40; // distances
    const Vector2 center{0.5f, 0.5f}, lowerEdge{0.5f, 0};
    // The first look takes the ground to be at height 0. The place that it finds tells the true height, with which the
    // second look finds the place itself.
    std::optional<Vector3> middle = FindGround(0, Anywhere, center);
    // If the middle shows no ground, the lower edge can still tell the height.
    if (!middle) middle = FindGround(0, Anywhere, lowerEdge);
    level = middle ? HeightAt(*middle) : 0;
    if (middle) middle = FindGround(level, Anywhere, center);
    focus = middle ? std::max(1.f, view->ToViewport(*middle).Z) : WithoutGround;
    return middle;
}

// Finds the visible cells, and some more, since things are higher than their cells.
void GroundView::FindInSight(const std::optional<Vector3>& middle) {
    constexpr int most = 128; // cells in each direction
    inSight = {INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (Vector2 corner : {Vector2{-0.05f, -0.3f}, {1.05f, -0.3f}, {-0.05f, 1.05f}, {1.05f, 1.05f}}) {
        // A corner without ground in reach counts as the middle, or as the world's origin if that
        // is missing too.
        const Vector3 ground = GroundAt(corner).value_or(middle.value_or(Vector3()));
        const int x = static_cast<int>(std::floor(ground.X / cell.X)),
                  y = static_cast<int>(std::floor(ground.Z / cell.Y));
        inSight = {std::min(inSight.Left, x), std::min(inSight.Bottom, y), std::max(inSight.Right, x),
                   std::max(inSight.Top, y)};
    }
    // Left and Bottom stay, the far sides give way: -100 to 100 becomes -100 to 28.
    inSight.Right = std::min(inSight.Right, inSight.Left + most);
    inSight.Top = std::min(inSight.Top, inSight.Bottom + most);
}
