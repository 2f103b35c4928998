#include "map/MapPlan.h"

#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"

MapPlan::MapPlan(const MapInfo& map, int group, const MapObject& ground, const GroupPicture& picture)
    : Place(picture), bounds(ground._BoundSize) {
    const size_t count = static_cast<size_t>(bounds.Width * bounds.Height);
    looks.reserve(count);
    marks.reserve(count);
    for (int y = 0; y < bounds.Height; ++y)
        for (int x = 0; x < bounds.Width; ++x) {
            looks.push_back(&GroundLook::Of(ground.LookAt(x, y)));
            const InnerMapInfo* place = map.InnerMapAt({x, y});
            const bool isOfGroup = place && place->i_Group == group;
            marks.push_back({ground.CheckTileAccessible({x, y, 0}), isOfGroup});
        }
    for (const Ref<InnerFloorObj>& room : ground.Object().GetComponentsInChildren<InnerFloorObj>(true)) {
        const Int3 tile = ground._Grid->WorldToCell(room->RoofObj->Position());
        if (const auto kind = PropNamed(room->RoofObj->GetComponent<Figure>()->Name())) roofs[{tile.X, tile.Y}] = *kind;
    }
}

std::optional<PropKind> MapPlan::RoofAt(int x, int y) const {
    const auto roof = roofs.find({x, y});
    return roof == roofs.end() ? std::nullopt : std::optional(roof->second);
}

// --- Where the land ends

namespace {
enum class MapSide { Left = 1, Right, Lower, Upper };
// How many tiles the coast cuts off at this side of the map. `along`: the row or column.
float BayOf(MapSide side, int along) {
    const float at = static_cast<float>(along), own = static_cast<float>(side);
    return 3.6f + 3 * std::sin(at * 0.11f + own * 1.7f) + 1.5f * std::sin(at * 0.29f + own) +
           0.9f * std::sin(at * 0.83f + own * 2);
}

// The tiles that lie behind the coast on all four sides of the map.
class Shore {
public:
    Shore(int width, int height) : width(width), height(height) {
        for (int x = 0; x < width; ++x) columns.push_back({BayOf(MapSide::Lower, x), BayOf(MapSide::Upper, x)});
        for (int y = 0; y < height; ++y) rows.push_back({BayOf(MapSide::Left, y), BayOf(MapSide::Right, y)});
    }
    bool IsBehind(int x, int y) const {
        return rows[static_cast<size_t>(y)].Hold(x, width) && columns[static_cast<size_t>(x)].Hold(y, height);
    }

private:
    struct Bays { // how much the coast cuts off at both ends of a row or column
        float First, Last;
        bool Hold(int place, int length) const {
            constexpr float Least = 2;
            return static_cast<float>(place) >= std::max(Least, First) &&
                   static_cast<float>(length - 1 - place) >= std::max(Least, Last);
        }
    };
    int width, height;
    std::vector<Bays> rows, columns;
};

// The tiles near free ones, where characters can stand.
class Vicinity {
public:
    explicit Vicinity(const MapPlan& ground)
        : width(ground.Bounds().Width), height(ground.Bounds().Height), inRow(static_cast<size_t>(width * height)) {
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x)
                if (ground.CanStandAt(x, y))
                    std::fill(&inRow[At(std::max(0, x - Near), y)], &inRow[At(std::min(width - 1, x + Near), y)] + 1,
                              uint8_t(1));
    }
    bool Holds(int x, int y) const {
        for (int row = std::max(0, y - Near); row <= std::min(height - 1, y + Near); ++row)
            if (inRow[At(x, row)]) return true;
        return false;
    }

private:
    static constexpr int Near = 3; // in tiles
    size_t At(int x, int y) const { return static_cast<size_t>(y * width + x); }
    int width, height;
    std::vector<uint8_t> inRow; // whether there is a free tile near it in the same row
};
} // namespace

std::vector<uint8_t> MapPlan::Shown() const {
    const Shore shore(bounds.Width, bounds.Height);
    const Vicinity vicinity(*this);
    std::vector<uint8_t> shown;
    shown.reserve(marks.size());
    for (int y = 0; y < bounds.Height; ++y)
        for (int x = 0; x < bounds.Width; ++x)
            shown.push_back(IsOfGroup(x, y) && (shore.IsBehind(x, y) || vicinity.Holds(x, y)));
    return shown;
}
