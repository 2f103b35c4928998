#include "map/MapPicture.h"

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/world/GroundPainter.h"
#include "engine/world/TileGrid.h"
#include "engine/world/Tilemap.h"
#include "game/GameMain.h"
#include "map/GroupPicture.h"
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "tables/DataHolder.h"

namespace {
constexpr int PictureWidth = 2048, FineWidth = 5200; // the map is that wide at its nearest on a screen of 1280
constexpr const char* Fine = "_Fine";                // behind the name of the wider picture
constexpr float Coast = 0.003f;                      // of the width: a line round all land
constexpr float PropScale = 0.014f; // for each pixel of a tile's width; a little larger than in the field
constexpr float WallScale = 0.011f; // of what must meet its neighbours

struct Spot {
    const GroundLook* Look;
    int Lot, Variant; // of what stands there, and of the ground
    Vector2 Center;
    std::array<GroundKind, 8> Around;
    uint8_t Open = 0;             // see TileNeighbours
    std::optional<PropKind> Roof; // above it
    bool IsLast = false;          // nothing lies beyond it
    float Away = 0;               // of what stands there
};

// The tiles that a map's picture shows, row by row. Maps end in wood or rock; of that as much is left out as gives the
// land a coast, and never what somebody can stand near.
std::vector<bool> LandOf(const MapObject& ground) {
    const int width = ground._BoundSize.Width, height = ground._BoundSize.Height;
    const auto bay = [](int along, float side) {
        const float at = static_cast<float>(along);
        return 3.6f + 3 * std::sin(at * 0.11f + side * 1.7f) + 1.5f * std::sin(at * 0.29f + side) +
               0.9f * std::sin(at * 0.83f + side * 2);
    };
    std::vector<bool> land(static_cast<size_t>(width * height));
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const auto isIn = [](int inwards, float depth) { return static_cast<float>(inwards) >= depth; };
            if (isIn(x, bay(y, 1)) && isIn(width - 1 - x, bay(y, 2)) && isIn(y, bay(x, 3)) &&
                isIn(height - 1 - y, bay(x, 4)))
                land[static_cast<size_t>(y * width + x)] = true;
            if (!ground.CheckTileAccessible({x, y, 0})) continue;
            constexpr int near = 3;
            for (int row = std::max(0, y - near); row <= std::min(height - 1, y + near); ++row)
                for (int column = std::max(0, x - near); column <= std::min(width - 1, x + near); ++column)
                    land[static_cast<size_t>(row * width + column)] = true;
        }
    return land;
}

bool IsGround(PropKind kind) { // of rock, tile beside tile
    return FillsTile(kind) || kind == PropKind::Cavern;
}
float ScaleOf(PropKind kind) {
    return WayOf(kind) != Vector2() || FillsTile(kind) || kind == PropKind::Tower ? WallScale : PropScale;
}

std::map<std::pair<int, int>, PropKind> RoofsOf(const MapObject& ground) { // by tile
    std::map<std::pair<int, int>, PropKind> roofs;
    for (const Ref<InnerFloorObj>& room : ground.Object().GetComponentsInChildren<InnerFloorObj>(true)) {
        const Int3 tile = ground._Grid->WorldToCell(room->RoofObj->Position());
        if (const auto kind = PropNamed(room->RoofObj->GetComponent<Figure>()->Name())) roofs[{tile.X, tile.Y}] = *kind;
    }
    return roofs;
}

std::shared_ptr<const Picture> Draw(const MapInfo& map, int group, const MapObject& ground, const GroupPicture& picture,
                                    int pixels = PictureWidth) {
    const Vector2 size(static_cast<float>(pixels), static_cast<float>(pixels) / 2);
    auto placeOf = [&](int x, int y) {
        const Vector2 place = picture.PlaceOf(x, y, size);
        return Vector2(place.X, size.Y - place.Y);
    };
    const Vector2 corner = placeOf(0, 0), next = placeOf(1, 0);
    const float width = 2 * (next.X - corner.X), height = 2 * (corner.Y - next.Y);

    const Tilemap::Bounds& bounds = ground._BoundSize;
    const std::vector<bool> land = LandOf(ground);
    const auto isShown = [&](int x, int y) {
        const int number = bounds.Contains(x, y) && land[static_cast<size_t>(y * bounds.Width + x)]
                               ? GameMain::GetMapNumber(x, y, ToInt(map.MapSize))
                               : -1;
        return map.InnerMapInfo_.Has(number) && map.InnerMapInfo_[number].i_Group == group;
    };

    // From the back to the front, so that what stands there hides what is behind it.
    const auto roofs = RoofsOf(ground);
    std::vector<Spot> spots;
    for (int away = bounds.Width + bounds.Height - 2; away >= 0; --away)
        for (int x = std::max(0, away - bounds.Height + 1); x <= std::min(away, bounds.Width - 1); ++x) {
            const int y = away - x;
            if (!isShown(x, y)) continue;
            const GroundLook& look = GroundLook::Of(ground.LookAt(x, y));
            Spot& spot = spots.emplace_back(&look, x * 31 + y, static_cast<int>(GroundPainter::Scatter(x, y)),
                                            placeOf(x, y) - Vector2(0, height / 2));
            if (const auto roof = roofs.find({x, y}); roof != roofs.end()) spot.Roof = roof->second;
            const auto lookAt = [&](int aside, int up) -> const GroundLook& { // what ends with the map seems to go on
                return bounds.Contains(x + aside, y + up) ? GroundLook::Of(ground.LookAt(x + aside, y + up)) : look;
            };
            for (size_t i = 0; i < 8; ++i) {
                const GroundLook& beside = lookAt(TilesAround[i][0], TilesAround[i][1]);
                spot.Around[i] = beside.Ground;
                if (!beside.IsBlock()) spot.Open |= static_cast<uint8_t>(1 << i);
            }
            if (look.Prop && look.Way() != Vector2()) spot.Open = FreeEnds(look.Way(), lookAt);
            spot.Away = static_cast<float>(away) - (look.Prop ? 2 * look.Forward() : 0);
            spot.IsLast = !isShown(x - 1, y) || !isShown(x + 1, y) || !isShown(x, y - 1) || !isShown(x, y + 1);
        }
    Painter painter(pixels, pixels / 2);
    painter.Begin();
    painter.Clear(Color::Clear);
    for (const Spot& spot : spots) {
        if (!spot.IsLast) continue;
        const Vector2 far(width / 2 + size.X * Coast * 2, height / 2 + size.X * Coast);
        painter.FillPolygon({spot.Center - Vector2(far.X, 0), spot.Center - Vector2(0, far.Y),
                             spot.Center + Vector2(far.X, 0), spot.Center + Vector2(0, far.Y)},
                            Color(0.22f, 0.3f, 0.25f, 1));
    }
    for (const Spot& spot : spots) DrawGround(painter, spot.Look->Ground, spot.Variant, spot.Center, width, height);
    for (const Spot& spot : spots)
        DrawGroundEdges(painter, spot.Look->Ground, spot.Around, spot.Variant, spot.Center, width, height);
    std::ranges::stable_sort(spots, std::greater(), &Spot::Away);
    for (const Spot& spot : spots)
        for (const std::optional<PropKind>& prop : {spot.Look->Prop, spot.Look->Upon, spot.Roof})
            if (prop)
                DrawProp(painter, *prop, IsGround(*prop) ? spot.Variant : spot.Lot,
                         spot.Center - Vector2(0, prop == spot.Look->Upon ? BlockHeight * width * WallScale : 0),
                         width * ScaleOf(*prop), Color::White, spot.Look->Ground,
                         {{(FillsTile(*prop) ? 1 : WayOf(*prop).X - WayOf(*prop).Y) * width / 2, height / 2},
                          {-width / 2, height / 2},
                          spot.Open});
    return painter.ToPicture();
}

std::shared_ptr<const Picture> Draw(int index, int group, int pixels) {
    const auto& grounds = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto text = grounds ? grounds->Load<TextAsset>(fmt::format("Map_{:04}_Object", index)) : nullptr;
    const std::shared_ptr<MapInfo> map = text && Game().mapManage ? Game().mapManage->GetMapInfo(index) : nullptr;
    if (!map) return nullptr;
    if (const Ref<MapObject> loaded = MapObject::Loaded(); loaded && loaded->_MyMapInfo == map)
        return Draw(*map, group, *loaded, GroupPicture(*map, group), pixels);
    const Ref<MapObject> ground = MapObject::Make(index, text->Text(), nullptr, MapObject::Parts::ComeAndGo);
    if (!ground) return nullptr;
    ground->Object().SetActive(false); // only for its looks
    SceneObject::Destroy(&ground->Object());
    return Draw(*map, group, *ground, GroupPicture(*map, group), pixels);
}
} // namespace

std::shared_ptr<const Picture> MapPicture::Whole(const MapInfo& map, int group, const MapObject& ground) {
    return Draw(map, group, ground, GroupPicture());
}

std::shared_ptr<Sprite> MapPicture::FindFine(const std::string& name) {
    const auto& pictures = DataHolder::Instance().AssetBundle_Image;
    if (const auto brought = pictures ? pictures->Load<Sprite>(name) : nullptr) return brought;
    const auto drawn = name.starts_with("Map_") ? Find(name + Fine) : nullptr;
    return drawn ? drawn : Find(name);
}
std::shared_ptr<Sprite> MapPicture::Find(const std::string& name) {
    const auto& pictures = DataHolder::Instance().AssetBundle_Image;
    if (const auto brought = pictures ? pictures->Load<Sprite>(name) : nullptr) return brought;
    int index = 0, group = 0;
    if (!SpriteArt::Has(name)) {
        const bool isMap = std::sscanf(name.c_str(), "Map_%4d_%d", &index, &group) == 2;
        const auto drawn = isMap ? Draw(index, group, name.ends_with(Fine) ? FineWidth : PictureWidth) : nullptr;
        if (!drawn) return nullptr;
        SpriteArt::Add(name, drawn);
    }
    return std::make_shared<Sprite>(Sprite{name});
}
