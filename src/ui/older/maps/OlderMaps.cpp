/*
 * Lays the pictures and marks of a map out on one slanted square and passes news of the field on
 * to the older maps that are open. ShowGround fills the square with pictures, and GroundOf later
 * finds them by name and reads their places back, so both rely on the same name, anchor and pivot.
 * Tiles, pictures and marks all go through PlaceOf, which keeps them in line with each other.
 */
#include "ui/older/maps/OlderMaps.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Tilemap.h"
#include "game/GameMain.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapPicture.h"
#include "tables/DataHolder.h"
#include "ui/maps/MapMarks.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "world/FieldNews.h"

// X counts from the middle of the square and is negative on its left half: tile (512, 0) lies at
// the right corner (1024, 512), tile (0, 512) at the left one (-1024, 512).
Vector2 OlderMaps::PlaceOf(int x, int y) {
    return {static_cast<float>(2 * (x - y)), static_cast<float>(x + y)};
}

static constexpr const char* GroundName = "Ground";

// Each group of inner maps has its own picture, which shows only a part of the square.
void OlderMaps::ShowGround(const Ref<RectTransform>& square, const MapInfo& map) {
    // Counting down keeps the remaining indices right if a child leaves the list at once. The name
    // test spares the marks, which can share this parent.
    for (int i = square->Object().ChildCount() - 1; i >= 0; --i)
        if (const Ref<SceneObject> child = square->Object().Child(i); child->Name() == GroundName)
            SceneObject::Destroy(child);
    for (const auto& [group, names] : map.Dic_Group_MiniMapImage) {
        const auto sprite = MapPicture::Find(names.MiniMap_Image_Name);
        if (!sprite) continue;
        const GroupPicture picture(map, group);
        // The places of the first two tiles in the picture, as parts of its size. The picture is scaled so that the
        // step between these tiles is the same as on the square.
        constexpr Vector2 Whole{1, 1};
        const Vector2 first = picture.PlaceOf(0, 0, Whole), next = picture.PlaceOf(1, 0, Whole);
        const Vector2 step = PlaceOf(1, 0);
        // Where the step is 1/256 of the picture's width and 1/128 of its height, the size becomes
        // 2 * 256 = 512 by 1 * 128 = 128. Neither step may be zero.
        const Vector2 size(step.X / (next.X - first.X), step.Y / (next.Y - first.Y));
        const Ref<RectTransform> ground = RectTransform::Create(GroundName, &square->Object());
        ground->SetAnchor({0.5f, 0});
        ground->SetPivot({0, 0});
        ground->SetMeasuredSize(size);
        // Brings tile (0, 0) to the square's lower corner: with first at (0.5, 0.25) and a size of
        // 512 x 128, the picture begins at (-256, -32).
        ground->SetAnchoredPosition({-first.X * size.X, -first.Y * size.Y});
        ground->Object().SetAsFirstSibling();
        const Ref<Image> image = ground->Object().AddComponent<Image>();
        image->SetSprite(sprite);
        image->TakesTouches = false;
    }
}

// The part of the square that the map's tiles cover, with some room above for the trees on the farthest ones.
static Rect TilesOf(const MapInfo& map) {
    constexpr float Trees = 8;
    const auto& grounds = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto text = grounds ? grounds->Load<TextAsset>(fmt::format("Map_{:04}_Object", map.Index)) : nullptr;
    const auto tiles = text ? Tilemap::BoundsIn(text->Text()) : std::nullopt;
    if (!tiles) return {-OlderMaps::Size.X / 2, 0, OlderMaps::Size.X, OlderMaps::Size.Y};
    const int right = tiles->X + tiles->Width, top = tiles->Y + tiles->Height;
    // The corner with the least x and the greatest y lies farthest left. Tiles from 0 to 128 both
    // ways give a left edge of -256, a width of 512 and a height of 256 + 8.
    const float left = OlderMaps::PlaceOf(tiles->X, top).X, lowest = OlderMaps::PlaceOf(tiles->X, tiles->Y).Y;
    return {left, lowest, OlderMaps::PlaceOf(right, tiles->Y).X - left,
            OlderMaps::PlaceOf(right, top).Y - lowest + Trees};
}

Rect OlderMaps::GroundOf(const RectTransform& square, const MapInfo& map) {
    // The corners start the wrong way round, so the first picture replaces them, and without any
    // picture the result below is empty.
    Vector2 low{Size.X, Size.Y}, high{-Size.X, 0};
    for (int i = 0; i < square.Object().ChildCount(); ++i) {
        const Ref<SceneObject> child = square.Object().Child(i);
        if (child->Name() != GroundName) continue;
        const Vector2 from = child->Rectangle()->AnchoredPosition(), to = from + child->Rectangle()->MeasuredSize();
        low = {std::min(low.X, from.X), std::min(low.Y, from.Y)};
        high = {std::max(high.X, to.X), std::max(high.Y, to.Y)};
    }
    const Rect tiles = TilesOf(map); // the pictures can reach beyond the tiles
    low = {std::max(low.X, tiles.X), std::max(low.Y, tiles.Y)};
    high = {std::min(high.X, tiles.X + tiles.Width), std::min(high.Y, tiles.Y + tiles.Height)};
    if (high.X <= low.X || high.Y <= low.Y) return {};
    return {low.X, low.Y, high.X - low.X, high.Y - low.Y};
}

void OlderMaps::ShowMarks(List<Ref<RectTransform>>& points,
                          const std::function<bool(int map, const Int3& tile)>& isShown) {
    MarkMap(points, [&](int map, const Int3& tile) {
        return isShown(map, tile) ? std::optional(PlaceOf(tile.X, tile.Y)) : std::nullopt;
    });
    NameMarksApart(points);
}

// --- News for the maps that are open

static void MarkPartyOnOlderMaps() {
    if (const auto map = OpenedOlder(&PlayUIManager::MiniMapContainer_)) map->ResetPartyMemberPos();
    if (const auto map = OpenedOlder(&PlayUIManager::WorldMpaUIContainer_)) map->ResetPartyMemberPos();
}
// Filling this array is what subscribes the handlers, so the news lists must be usable while
// statics are set up.
static const int olderMapsFollow[] = {
    FieldNews::PartyChanged.Add(MarkPartyOnOlderMaps),
    FieldNews::PartyMoved.Add(MarkPartyOnOlderMaps),
    FieldNews::PartyMemberMoved.Add([](uint32_t) { MarkPartyOnOlderMaps(); }),
    FieldNews::OwnTileChanged.Add([](const Int3& tile) {
        // The minimap is handed the tile, while the world map reads it from the player's
        // character.
        if (const auto map = OpenedOlder(&PlayUIManager::MiniMapContainer_)) map->MiniMapUpdate(tile.X, tile.Y);
        if (const auto map = OpenedOlder(&PlayUIManager::WorldMpaUIContainer_)) map->ShowMyPoint();
    }),
    UICon_Minimap::DangerChanged.Add([] {
        if (const auto map = OpenedOlder(&PlayUIManager::MiniMapContainer_)) map->ShowDanger();
    }),
};
