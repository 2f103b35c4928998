/*
 * Gives access to the one holder of loaded content, and maps the names of packs and atlases to the
 * members that keep them. The two tables hold pointers to members rather than objects, so a loader
 * can look up a name and assign what it has loaded to that member of the holder. Sprites are then
 * read from the image pack, which may not be there yet.
 */
#include "tables/DataHolder.h"

#include "engine/Assets.h"
#include "engine/Random.h"

// The holder is made on the first call, and every later call returns the same one.
DataHolder& DataHolder::Instance() {
    // Never destroyed, since objects may still use it while the client ends.
    static DataHolder& holder = *new DataHolder;
    return holder;
}

std::shared_ptr<Sprite> DataHolder::GetSprite(const std::string& strKey) const {
    // Before the image pack is loaded, the result is null instead of a crash, so callers must be
    // ready for null.
    return AssetBundle_Image ? AssetBundle_Image->Load<Sprite>(strKey) : nullptr;
}
std::shared_ptr<Sprite> DataHolder::GetRandomSprite() const {
    constexpr int Pictures = 4;
    // The upper end of the range is excluded, hence the 1 added: Range(1, 5) gives 1 to 4.
    return GetSprite(fmt::format("Loading_{}", Random::Range(1, Pictures + 1)));
}

// An entry is used together with a holder, as in holder.*place. A new pack needs both a member and
// a row here, or it can't be found by its name.
const Dictionary<std::string, std::shared_ptr<ContentPack> DataHolder::*>& DataHolder::PackPlaces() {
    // Built once, on the first call. The names needn't resemble the members: "pc_info" belongs to
    // AssetBundle_PCParts, so a key must not be derived from a member's name.
    static const Dictionary<std::string, std::shared_ptr<ContentPack> DataHolder::*> places{
        {"map_info", &DataHolder::AssetBundle_MapInfo},
        {"npc_info", &DataHolder::AssetBundle_NPCInfo},
        {"npc_skill_info", &DataHolder::AssetBundle_NPCSkillInfo},
        {"pc_info", &DataHolder::AssetBundle_PCParts},
        {"pet_info", &DataHolder::AssetBundle_PetInfo},
        {"skill_info", &DataHolder::AssetBundle_SkillInfo},
        {"buff_info", &DataHolder::AssetBundle_BuffInfo},
        {"prefabs", &DataHolder::AssetBundle_Prefabs},
        {"spine_prefab", &DataHolder::AssetBundle_Prefab_Spine},
        {"uicon_prefab", &DataHolder::AssetBundle_UIConPrefab},
        {"cashstore_prefab", &DataHolder::AssetBundle_Prefab_Cashstore},
        {"map_prefab", &DataHolder::AssetBundle_Prefab_Map},
        {"pc_model", &DataHolder::AssetBundle_PCModel},
        {"npc_model", &DataHolder::AssetBundle_NPCModel},
        {"pet_model", &DataHolder::AssetBundle_PetModel},
        {"horse_model", &DataHolder::AssetBundle_HorseModel},
        {"item_model", &DataHolder::AssetBundle_ItemModel},
        {"effect_prefab", &DataHolder::AssetBundle_Prefab_Effect},
        {"image", &DataHolder::AssetBundle_Image},
        {"pooling_object", &DataHolder::AssetBundle_PoolingObject},
        {"mapinfo_control", &DataHolder::AssetBundle_MapInfoControl},
        {"charbgeffects", &DataHolder::AssetBundle_CharBGEffects},
        {"cameraaction_info", &DataHolder::AssetBundle_CameraActionInfo},
        {"audio_clip", &DataHolder::AssetBundle_Audio},
        {"login_bg_effects", &DataHolder::AssetBundle_LoginBgEffects}};
    return places;
}

// Works like PackPlaces, but for atlases. The keys are matched exactly, including case, and some
// carry a prefix that the member lacks: "Harvolen_UI_Slice" leads to BundleSlice.
const Dictionary<std::string, std::shared_ptr<SpriteAtlas> DataHolder::*>& DataHolder::AtlasPlaces() {
    static const Dictionary<std::string, std::shared_ptr<SpriteAtlas> DataHolder::*> places{
        {"Bundle_Icon", &DataHolder::BundleIconAtlas},
        {"Bundle_UI", &DataHolder::BundleUIAtlas},
        {"Bundle_BaseScreen", &DataHolder::BundleBaseScreenAtlas},
        {"Bundle_Transform", &DataHolder::BundleTransform},
        {"Bundle_Sinsu", &DataHolder::BundleSinsu},
        {"Bundle_Dogam", &DataHolder::BundleDogam},
        {"Bundle_Mapae", &DataHolder::BundleMapae},
        {"Bundle_MunpaMark", &DataHolder::BundleMunpamark},
        {"Bundle_Skill", &DataHolder::BundleSkill},
        {"Bundle_SlotUI", &DataHolder::BundleSlotUI},
        {"Bundle_Castle", &DataHolder::BundleCastle},
        {"Harvolen_UI_NonSlice", &DataHolder::BundleNonSlice},
        {"Harvolen_UI_Slice", &DataHolder::BundleSlice},
        {"PictureUI", &DataHolder::PictureUIAtlas},
        {"ItemIcon_Big", &DataHolder::ItemIcon_BigAtlas},
        {"Map", &DataHolder::MapAtlas}};
    return places;
}
