#include "engine/world/Terrain.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/world/Physics.h"
#include "engine/world/Shown.h"

COMPONENT(Terrain, Collider, FIELDS(Size), ACTIONS())

void Terrain::Enabled() {
    Collider::Enabled();
    Shown<Terrain>::Add(this);
}
void Terrain::Disabled() {
    Collider::Disabled();
    Shown<Terrain>::Remove(this);
}

void Terrain::SetHeights(int newColumns, int newRows, std::vector<float> newHeights) {
    if (newColumns < 2 || newRows < 2 || newHeights.size() != static_cast<size_t>(newColumns) * newRows) {
        columns = rows = 0;
        newHeights.clear();
    } else {
        columns = newColumns;
        rows = newRows;
    }
    heights = std::move(newHeights);
    lowest = highest = 0;
    if (heights.empty()) return;
    auto [low, high] = std::minmax_element(heights.begin(), heights.end());
    lowest = *low;
    highest = *high;
}

bool Terrain::Read(std::string_view text) {
    auto word = [&] {
        text.remove_prefix(std::min(text.find_first_not_of(" \r\n\t"), text.size()));
        std::string_view found = text.substr(0, text.find_first_of(" \r\n\t"));
        text.remove_prefix(found.size());
        return found;
    };
    bool isField = word() == "heights";
    int across = ParseNumberOr<int>(word(), 0), down = ParseNumberOr<int>(word(), 0);
    constexpr int most = 4097;
    if (!isField || across < 2 || down < 2 || across > most || down > most) {
        Log::Error("A height field can't be read: it begins with \"heights\" and two numbers from 2 to {}", most);
        return false;
    }
    std::vector<float> read(static_cast<size_t>(across) * down);
    for (float& height : read) {
        std::optional<float> number = ParseNumber<float>(word());
        if (!number || !std::isfinite(*number)) {
            Log::Error("A height field can't be read: it needs {} x {} numbers", across, down);
            return false;
        }
        height = *number;
    }
    SetHeights(across, down, std::move(read));
    return true;
}

void Terrain::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Terrain&>(original);
    SetHeights(other.columns, other.rows, other.heights);
}

// Each field of the grid is two triangles, split from its smallest to its largest corner.
float Terrain::HeightInside(float x, float z) const {
    if (heights.empty()) return 0;
    float acrossGrid = x / Size.X * (columns - 1), downGrid = z / Size.Y * (rows - 1);
    int column = std::clamp(static_cast<int>(acrossGrid), 0, columns - 2);
    int row = std::clamp(static_cast<int>(downGrid), 0, rows - 2);
    float u = acrossGrid - column, v = downGrid - row;
    const float* at = heights.data() + static_cast<size_t>(row) * columns + column;
    float corner = at[0], far = at[columns + 1];
    return u > v ? corner + (at[1] - corner) * u + (far - at[1]) * v
                 : corner + (at[columns] - corner) * v + (far - at[columns]) * u;
}

std::optional<float> Terrain::HeightAt(float worldX, float worldZ) const {
    Vector3 corner = Object().Position();
    float x = worldX - corner.X, z = worldZ - corner.Z;
    if (!(x >= 0 && z >= 0 && x <= Size.X && z <= Size.Y)) return std::nullopt;
    return corner.Y + HeightInside(x, z);
}

std::optional<float> Terrain::HeightBelow(const Ray& down, float length) const {
    std::optional<float> height = HeightAt(down.Origin.X, down.Origin.Z);
    float depth = height ? down.Origin.Y - *height : -1;
    return depth >= 0 && depth <= length ? height : std::nullopt;
}

Vector3 Terrain::NormalAt(float worldX, float worldZ) const {
    if (heights.empty()) return Vector3::Up;
    Vector3 corner = Object().Position();
    float stepX = Size.X / (columns - 1) / 8, stepZ = Size.Y / (rows - 1) / 8;
    auto height = [&](float x, float z) {
        return HeightInside(std::clamp(x - corner.X, 0.f, Size.X), std::clamp(z - corner.Z, 0.f, Size.Y));
    };
    float slopeX = (height(worldX + stepX, worldZ) - height(worldX - stepX, worldZ)) / (2 * stepX);
    float slopeZ = (height(worldX, worldZ + stepZ) - height(worldX, worldZ - stepZ)) / (2 * stepZ);
    return Vector3(-slopeX, 1, -slopeZ).Normalized();
}

bool Terrain::Meets(const Ray& ray, float length, RayHit& hit) const {
    auto take = [&](float distance) {
        if (distance < 0 || distance > length) return false;
        Vector3 point = ray.At(distance);
        hit.Distance = distance;
        hit.Point = point;
        hit.Normal = NormalAt(point.X, point.Z);
        return true;
    };
    const Vector3& way = ray.Direction;
    if (way.X == 0 && way.Z == 0) {
        std::optional<float> height = HeightAt(ray.Origin.X, ray.Origin.Z);
        return height && way.Y < 0 && take(ray.Origin.Y - *height);
    }

    // The part of the ray within the box of the terrain.
    Box box = WorldBox();
    float from = 0, to = length;
    const float origin[] = {ray.Origin.X, ray.Origin.Y, ray.Origin.Z}, step[] = {way.X, way.Y, way.Z};
    const float low[] = {box.Min.X, box.Min.Y, box.Min.Z}, high[] = {box.Max.X, box.Max.Y, box.Max.Z};
    for (int axis = 0; axis < 3; ++axis) {
        if (std::fabs(step[axis]) < 1e-9f) {
            if (origin[axis] < low[axis] || origin[axis] > high[axis]) return false;
            continue;
        }
        float first = (low[axis] - origin[axis]) / step[axis], second = (high[axis] - origin[axis]) / step[axis];
        from = std::max(from, std::min(first, second));
        to = std::min(to, std::max(first, second));
    }
    if (from > to) return false;
    auto above = [&](float distance) {
        Vector3 point = ray.At(distance);
        return point.Y - box.Min.Y -
               (HeightInside(std::clamp(point.X - box.Min.X, 0.f, Size.X),
                             std::clamp(point.Z - box.Min.Z, 0.f, Size.Y)) -
                lowest);
    };
    if (heights.empty()) return way.Y < 0 && take(from);
    // Walks in steps of half a field until the ray is below the ground, then halves the last step.
    float field = std::min(Size.X / (columns - 1), Size.Y / (rows - 1)) / 2;
    float last = from;
    if (above(from) < 0) return false; // seen from below
    for (float at = from; at < to;) {
        at = std::min(at + field, to);
        if (above(at) <= 0) {
            for (int i = 0; i < 20; ++i) {
                float middle = (last + at) / 2;
                (above(middle) > 0 ? last : at) = middle;
            }
            return take(at);
        }
        last = at;
    }
    return false;
}

Collider::Box Terrain::WorldBox() const {
    Vector3 corner = Object().Position();
    return {corner + Vector3(0, lowest, 0), corner + Vector3(Size.X, highest, Size.Y)};
}
