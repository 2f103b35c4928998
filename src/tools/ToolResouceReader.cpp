/*
 * When it is created, this component adds a ResourceManager to its own object, gives it packs, and
 * reads the tables if the item texts are still empty. FillPacks prefers what the game already
 * holds and otherwise opens files from the pack folder. It skips what is already set, so it can be
 * called again to fill gaps.
 */
#include "tools/ToolResouceReader.h"

#include "boot/PackList.h"
#include "boot/StartOptions.h"
#include "engine/Assets.h"
#include "engine/Files.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/ResourceManager.h"

#include <filesystem>

COMPONENT(ToolResouceReader, Component, FIELDS(), ACTIONS())

// While the game hasn't opened its packs yet, they are read from its folder.
void ToolResouceReader::FillPacks() {
    ResourceManager& resources = *ResourceManager::Instance;
    const DataHolder& game = DataHolder::Instance();
    const std::string& folder = StartOptions::Current().Packs;
    const auto open = [&](const std::string& name) {
        const std::string path = folder + "/" + name;
        // Without the check for an empty folder, the path would become "/audio_clip", at the root
        // of the file system. A null result leaves the gap open for the next FillPacks.
        return !folder.empty() && std::filesystem::exists(path) ? ContentPack::Open(path) : nullptr;
    };
    for (const char* name : {"audio_clip", "buff_info", "effect_prefab", "npc_info", "npc_model", "pc_info", "pc_model",
                             "pet_model", "skill_info"}) {
        if (resources.Packs.Get(name)) continue;
        // PackPlaces gives, for a name, the member of DataHolder that holds this pack.
        const std::shared_ptr<ContentPack>& pack = game.*DataHolder::PackPlaces()[name];
        resources.Packs.Set(name, pack ? pack : open(name));
    }
    // The UI atlas stands for both: once it is set, neither is fetched again.
    if (resources.BundleUIAtlas) return;
    resources.BundleIconAtlas = game.BundleIconAtlas;
    resources.BundleUIAtlas = game.BundleUIAtlas;
    const std::shared_ptr<ContentPack> atlases = resources.BundleUIAtlas ? nullptr : open(PackName::Atlases);
    if (!atlases) return;
    resources.BundleIconAtlas = atlases->Load<SpriteAtlas>("Bundle_Icon");
    resources.BundleUIAtlas = atlases->Load<SpriteAtlas>("Bundle_UI");
}

void ToolResouceReader::Created() {
    // Must come before FillPacks, which uses ResourceManager::Instance without a check.
    Object().AddComponent<ResourceManager>();
    FillPacks();
    if (!TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Empty()) return;
    std::error_code isMissing;
    const std::filesystem::path tables = StartOptions::Current().Content + "/tables";
    // With the error code, a missing folder gives an empty loop instead of an exception.
    for (const auto& file : std::filesystem::directory_iterator(tables, isMissing))
        if (const std::optional<std::string> text = Files::Read(file.path().string()))
            TableResource::Read(file.path().stem().string(), *text);
}
