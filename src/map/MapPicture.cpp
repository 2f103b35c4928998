#include "map/MapPicture.h"

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/world/GroundView.h"
#include "engine/world/TileGrid.h"
#include "engine/world/Tilemap.h"
#include "game/GameMain.h"
#include "map/Coast.h"
#include "map/GroupPicture.h"
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "tables/DataHolder.h"

#include <mutex>

namespace {
constexpr Vector2 OwnSize(2048, 1024);
constexpr float PropScale = 0.014f; // for each pixel of a tile's width; a little larger than in the field
constexpr float WallScale = 0.011f; // of what must meet its neighbours

struct Spot {
    const GroundLook* Look;
    int Lot, Variant; // of what stands there, and of the ground
    Vector2 Center;   // places are parts of the picture's size
    std::array<GroundKind, 8> Around;
    uint8_t OpenSides = 0, FreeEnds = 0; // see TileNeighbours
    std::optional<PropKind> Roof;        // above it
    float Away = 0;                      // of what stands there
};

using RoofsByTile = std::map<std::pair<int, int>, PropKind>;
RoofsByTile RoofsOf(const MapObject& ground) {
    RoofsByTile roofs;
    for (const Ref<InnerFloorObj>& room : ground.Object().GetComponentsInChildren<InnerFloorObj>(true)) {
        const Int3 tile = ground._Grid->WorldToCell(room->RoofObj->Position());
        if (const auto kind = PropNamed(room->RoofObj->GetComponent<Figure>()->Name())) roofs[{tile.X, tile.Y}] = *kind;
    }
    return roofs;
}

// What its picture needs to know of a map, so that any core can draw it later.
class GroundPlan {
public:
    GroundPlan(const MapInfo& map, int group, const MapObject& ground, const GroupPicture& picture)
        : Roofs(RoofsOf(ground)), Place(picture), bounds(ground._BoundSize) {
        const size_t count = static_cast<size_t>(bounds.Width * bounds.Height);
        looks.reserve(count);
        marks.reserve(count);
        for (int y = 0; y < bounds.Height; ++y)
            for (int x = 0; x < bounds.Width; ++x) {
                looks.push_back(&GroundLook::Of(ground.LookAt(x, y)));
                const int number = GameMain::GetMapNumber(x, y, ToInt(map.MapSize));
                const bool isOfGroup = map.InnerMapInfo_.Has(number) && map.InnerMapInfo_[number].i_Group == group;
                marks.push_back({ground.CheckTileAccessible({x, y, 0}), isOfGroup});
            }
    }
    const Tilemap::Bounds& Bounds() const { return bounds; }
    const GroundLook& LookAt(int x, int y) const { return *looks[At(x, y)]; }
    bool CanStandAt(int x, int y) const { return marks[At(x, y)].CanStand; }
    bool IsOfGroup(int x, int y) const { return marks[At(x, y)].IsOfGroup; }

    RoofsByTile Roofs;
    GroupPicture Place;

private:
    size_t At(int x, int y) const { return static_cast<size_t>(y * bounds.Width + x); }
    struct Marks {
        bool CanStand, IsOfGroup;
    };
    Tilemap::Bounds bounds;
    std::vector<const GroundLook*> looks;
    std::vector<Marks> marks;
};

// How deep the coast cuts into one side of the map there, in tiles.
enum class MapSide { Left = 1, Right, Lower, Upper };
float BayOf(MapSide side, int along) {
    const float at = static_cast<float>(along), own = static_cast<float>(side);
    return 3.6f + 3 * std::sin(at * 0.11f + own * 1.7f) + 1.5f * std::sin(at * 0.29f + own) +
           0.9f * std::sin(at * 0.83f + own * 2);
}

// Where the coast lets land begin, from each side of the map.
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
    struct Bays { // that cut into a row or a column, at its beginning and at its end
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

// The tiles near those on which somebody can stand.
class Vicinity {
public:
    explicit Vicinity(const GroundPlan& ground)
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
    static constexpr int Near = 3; // tiles
    size_t At(int x, int y) const { return static_cast<size_t>(y * width + x); }
    int width, height;
    std::vector<uint8_t> inRow; // near one of the same row
};

// The tiles that a map's picture shows, row by row. Maps end in wood or rock; of that as much is left out as gives the
// land a coast, and never what somebody can stand near.
std::vector<uint8_t> LandOf(const GroundPlan& ground) {
    const int width = ground.Bounds().Width, height = ground.Bounds().Height;
    const Shore shore(width, height);
    const Vicinity vicinity(ground);
    std::vector<uint8_t> land;
    land.reserve(static_cast<size_t>(width * height));
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) land.push_back(shore.IsBehind(x, y) || vicinity.Holds(x, y));
    return land;
}

bool IsGround(PropKind kind) { // of rock, tile beside tile
    return FillsTile(kind) || kind == PropKind::Cavern;
}
float ScaleOf(PropKind kind) {
    return WayOf(kind) != Vector2() || FillsTile(kind) || kind == PropKind::Tower ? WallScale : PropScale;
}

// All that a picture shows, from the back to the front, so that what stands there hides what is behind it.
struct Land {
    std::vector<CoastPiece> Coast;
    std::vector<Spot> Spots;
    std::vector<uint32_t> Things; // the spots on which something stands, in the order in which that is drawn
    Vector2 Tile;

    void Draw(Painter& painter, Vector2 size) const;
};

void Land::Draw(Painter& painter, Vector2 size) const {
    const float width = Tile.X * size.X, height = Tile.Y * size.Y;
    const auto placeOf = [&](const Spot& spot) { return Vector2(spot.Center.X * size.X, spot.Center.Y * size.Y); };
    // The largest houses are about six tiles wide, the highest trees as high.
    const auto isSeen = [&](const Spot& spot, float tilesAround) {
        const Vector2 around(tilesAround * width, tilesAround * width), corner = placeOf(spot) - around;
        return painter.IsVisible({corner.X, corner.Y, 2 * around.X, 2 * around.Y});
    };
    CoastPiece::DrawGround(painter, Coast, size);
    std::vector<const Spot*> seen;
    for (const Spot& spot : Spots)
        if (isSeen(spot, 2)) seen.push_back(&spot);
    for (const Spot* spot : seen) DrawGround(painter, spot->Look->Ground, spot->Variant, placeOf(*spot), width, height);
    for (const Spot* spot : seen)
        DrawGroundEdges(painter, spot->Look->Ground, spot->Around, spot->Variant, placeOf(*spot), width, height);
    CoastPiece::DrawRocks(painter, Coast, size, BlockHeight * width * WallScale);
    for (const uint32_t thing : Things) {
        const Spot& spot = Spots[thing];
        if (!isSeen(spot, 8)) continue;
        const Vector2 center = placeOf(spot);
        const auto draw = [&](PropKind prop) {
            const float toNext = FillsTile(prop) ? 1 : WayOf(prop).X - WayOf(prop).Y; // 1 to the right, -1 to the left
            const TileNeighbours beside{.Next = {toNext * width / 2, height / 2},
                                        .Aside = {-width / 2, height / 2},
                                        .OpenSides = spot.OpenSides,
                                        .FreeEnds = spot.FreeEnds};
            DrawProp(painter, prop, IsGround(prop) ? spot.Variant : spot.Lot, center, width * ScaleOf(prop),
                     Color::White, spot.Look->Ground, beside);
        };
        if (spot.Look->Prop) draw(*spot.Look->Prop);
        if (spot.Look->Upon) spot.Look->DrawUpon(painter, spot.Lot, center, width * WallScale, width * PropScale);
        if (spot.Roof) draw(*spot.Roof);
    }
}

// What lies around its tile: the grounds that its own one meets, and the sides where nothing stands in the way. What
// ends with the map seems to go on.
void LookAround(Spot& spot, const GroundPlan& ground, int x, int y) {
    const GroundLook& look = *spot.Look;
    const auto lookAt = [&](int aside, int up) -> const GroundLook& {
        return ground.Bounds().Contains(x + aside, y + up) ? ground.LookAt(x + aside, y + up) : look;
    };
    for (size_t i = 0; i < 8; ++i) {
        const GroundLook& beside = lookAt(TilesAround[i][0], TilesAround[i][1]);
        spot.Around[i] = beside.Ground;
        if (!beside.IsBlock()) spot.OpenSides |= static_cast<uint8_t>(1 << i);
    }
    if (look.Prop && look.Way() != Vector2()) spot.FreeEnds = FreeEnds(look.Way(), lookAt);
}

Land MakeLand(const GroundPlan& ground) {
    auto placeOf = [&](int x, int y) {
        const Vector2 place = ground.Place.PlaceOf(x, y, {1, 1});
        return Vector2(place.X, 1 - place.Y);
    };
    const Vector2 corner = placeOf(0, 0), next = placeOf(1, 0);
    Land land;
    land.Tile = {2 * (next.X - corner.X), 2 * (corner.Y - next.Y)};

    const Tilemap::Bounds& bounds = ground.Bounds();
    std::vector<uint8_t> shown = LandOf(ground); // of that, the tiles of the group
    for (int y = 0; y < bounds.Height; ++y)
        for (int x = 0; x < bounds.Width; ++x)
            if (!ground.IsOfGroup(x, y)) shown[static_cast<size_t>(y * bounds.Width + x)] = false;
    const auto isShown = [&](int x, int y) {
        return bounds.Contains(x, y) && shown[static_cast<size_t>(y * bounds.Width + x)];
    };
    land.Spots.reserve(static_cast<size_t>(std::ranges::count(shown, uint8_t(1))));
    for (int away = bounds.Width + bounds.Height - 2; away >= 0; --away)
        for (int x = std::max(0, away - bounds.Height + 1); x <= std::min(away, bounds.Width - 1); ++x) {
            const int y = away - x;
            if (!isShown(x, y)) continue;
            const GroundLook& look = ground.LookAt(x, y);
            Spot& spot = land.Spots.emplace_back(&look, x * 31 + y, static_cast<int>(GroundView::Scatter(x, y)),
                                                 placeOf(x, y) - Vector2(0, land.Tile.Y / 2));
            if (const auto roof = ground.Roofs.find({x, y}); roof != ground.Roofs.end()) spot.Roof = roof->second;
            LookAround(spot, ground, x, y);
            spot.Away = static_cast<float>(away) - (look.Prop ? 2 * look.Forward() : 0);
            if (look.Prop || look.Upon || spot.Roof)
                land.Things.push_back(static_cast<uint32_t>(land.Spots.size() - 1));
        }
    std::ranges::stable_sort(land.Things, std::greater(), [&](uint32_t thing) { return land.Spots[thing].Away; });
    land.Coast = CoastPiece::Of(
        bounds, isShown, [&](int x, int y) { return &ground.LookAt(x, y); }, placeOf);
    return land;
}

// A large map would hold up the frame that asks for its picture. So who draws the first part of it does that.
std::shared_ptr<const Picture> DrawnLater(GroundPlan ground) {
    struct Later {
        std::optional<GroundPlan> Ground; // until then
        std::once_flag IsMade;
        Land Made;
    };
    const auto later = std::make_shared<Later>(std::move(ground));
    return Picture::FromParts(OwnSize, [later](Painter& painter, Vector2 size) {
        std::call_once(later->IsMade, [&] {
            later->Made = MakeLand(*later->Ground);
            later->Ground.reset();
        });
        later->Made.Draw(painter, size);
    });
}

std::set<int> caves; // of the maps that were drawn

std::shared_ptr<const Picture> PictureOf(const MapInfo& map, int index, int group, const MapObject& ground) {
    if (GroundLook::Of(ground.LookAt(0, 0)).Ground == GroundKind::Cave) caves.insert(index); // they end in rock
    return DrawnLater({map, group, ground, GroupPicture(map, group)});
}
// None without such a map.
std::shared_ptr<const Picture> DrawGroup(int index, int group) {
    const auto& grounds = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto text = grounds ? grounds->Load<TextAsset>(fmt::format("Map_{:04}_Object", index)) : nullptr;
    const std::shared_ptr<MapInfo> map = text && Game().mapManage ? Game().mapManage->GetMapInfo(index) : nullptr;
    if (!map) return nullptr;
    if (const Ref<MapObject> loaded = MapObject::Loaded(); loaded && loaded->_MyMapInfo == map)
        return PictureOf(*map, index, group, *loaded);
    const Ref<MapObject> ground = MapObject::Make(index, text->Text(), nullptr, MapObject::Parts::ComeAndGo);
    if (!ground) return nullptr;
    ground->Object().SetActive(false); // only for its looks
    SceneObject::Destroy(&ground->Object());
    return PictureOf(*map, index, group, *ground);
}
} // namespace

std::shared_ptr<const Picture> MapPicture::Whole(const MapInfo& map, int group, const MapObject& ground) {
    return DrawnLater({map, group, ground, GroupPicture()});
}

const char* MapPicture::Around(int map) {
    return caves.contains(map) ? "BG_Sheet" : "BG_Sea";
}

std::shared_ptr<Sprite> MapPicture::Find(const std::string& name) {
    const auto& pictures = DataHolder::Instance().AssetBundle_Image;
    if (const auto brought = pictures ? pictures->Load<Sprite>(name) : nullptr) return brought;
    int index = 0, group = 0;
    if (!SpriteArt::Has(name)) {
        const bool isMap = std::sscanf(name.c_str(), "Map_%4d_%d", &index, &group) == 2;
        const auto drawn = isMap ? DrawGroup(index, group) : nullptr;
        if (!drawn) return nullptr;
        SpriteArt::Add(name, drawn);
    }
    return std::make_shared<Sprite>(Sprite{name});
}
