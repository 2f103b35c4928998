#include "map/MapPicture.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/Cores.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PixelOrder.h"
#include "engine/draw/SpriteArt.h"
#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapLand.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "map/MapPlan.h"
#include "tables/DataHolder.h"

#include <atomic>
#include <chrono>
#include <mutex>
#include <thread>

namespace {
// A picture whose land is prepared by another thread, since that of a large map would hold up the frame.
std::shared_ptr<const Picture> DrawnLater(MapPlan ground) {
    struct Later {
        explicit Later(MapPlan ground) : ground(std::move(ground)) {}
        // The first thread that needs the land prepares it. The others wait, and help with frames meanwhile.
        const MapLand& Land() {
            while (!isMade) {
                if (const std::unique_lock guard(preparing, std::try_to_lock); guard) {
                    if (!isMade) made.emplace(*ground);
                    ground.reset();
                    isMade = true;
                } else {
                    Cores::GiveWay();
                    std::this_thread::sleep_for(std::chrono::microseconds(200));
                }
            }
            return *made;
        }

    private:
        std::optional<MapPlan> ground; // needed until the land is prepared
        std::optional<MapLand> made;
        std::mutex preparing;
        std::atomic<bool> isMade = false;
    };
    const auto later = std::make_shared<Later>(std::move(ground));
    // Begins at once, since the picture is soon shown. All of its parts wait for this, so it comes first.
    PixelOrder::Begin({std::make_shared<PixelOrder>(0, [later] {
        later->Land();
        return PixelsRef();
    })});
    const Vector2 pixels(GroupPicture::Width, GroupPicture::Height);
    return Picture::FromParts(pixels, [later](Painter& painter, Vector2 size) { later->Land().Draw(painter, size); });
}

// Whether a map ends in rock, not in the sea. It's noted when the map's ground is read, since that takes time.
std::map<int, bool> notedRock;

// The ground of a map with its description, for use in this frame only. Null if there is no such map.
Ref<MapObject> ReadAndNote(int index) {
    const auto& grounds = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto text = grounds ? grounds->Load<TextAsset>(fmt::format("Map_{:04}_Object", index)) : nullptr;
    const std::shared_ptr<MapInfo> map = text && Game().mapManage ? Game().mapManage->GetMapInfo(index) : nullptr;
    if (!map) return nullptr;
    Ref<MapObject> ground = MapObject::Loaded();
    if (!ground || ground->_MyMapInfo != map) {
        ground = MapObject::Make(index, text->Text(), nullptr, MapObject::Parts::ComeAndGo);
        if (!ground) return nullptr;
        ground->Object().SetActive(false); // the map isn't shown, only its looks are read
        SceneObject::Destroy(&ground->Object());
    }
    notedRock[index] = GroundLook::Of(ground->LookAt(0, 0)).Ground == GroundKind::Cave;
    return ground;
}
bool EndsInRock(int map) {
    if (!notedRock.contains(map) && !ReadAndNote(map)) return false;
    return notedRock.at(map);
}
// Null if there is no such map.
std::shared_ptr<const Picture> DrawGroup(int index, int group) {
    const Ref<MapObject> ground = ReadAndNote(index);
    if (!ground) return nullptr;
    const MapInfo& map = *ground->_MyMapInfo;
    return DrawnLater({map, group, *ground, GroupPicture(map, group)});
}
} // namespace

std::shared_ptr<const Picture> MapPicture::Whole(const MapInfo& map, int group, const MapObject& ground) {
    return DrawnLater({map, group, ground, GroupPicture()});
}

const char* MapPicture::Around(int map) {
    return EndsInRock(map) ? "BG_Sheet" : "BG_Sea";
}

std::shared_ptr<Sprite> MapPicture::Find(const std::string& name) {
    if (const auto brought = DataHolder::Instance().GetSprite(name)) return brought;
    int index = 0, group = 0;
    if (!SpriteArt::Has(name)) {
        const bool isMap = std::sscanf(name.c_str(), "Map_%4d_%d", &index, &group) == 2;
        const auto drawn = isMap ? DrawGroup(index, group) : nullptr;
        if (!drawn) return nullptr;
        SpriteArt::Add(name, drawn);
    }
    return std::make_shared<Sprite>(Sprite{name});
}
