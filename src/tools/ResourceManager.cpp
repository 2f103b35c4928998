/*
 * Answers requests by name from Packs, which someone else has to fill first. Data and sounds come
 * straight from their pack, and pictures from one of two atlases. Models and effects go through
 * TemplateFrom, which builds a template at the first request and hands out that same object later.
 * Failures aren't remembered, so a name that gave null can succeed once its pack is there.
 */
#include "tools/ResourceManager.h"

#include "art/field/Figure.h"
#include "engine/Assets.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/World.h"
#include "world/Model.h"
#include "world/field/AssetInfos.h"

COMPONENT(ResourceManager, Component, FIELDS(), ACTIONS())

Ref<ResourceManager> ResourceManager::Instance;

// A pack keeps what it has loaded itself.
template <typename T>
std::shared_ptr<T> ResourceManager::AssetFrom(const std::string& pack, const std::string& name) {
    const std::shared_ptr<ContentPack> from = Packs.Get(pack);
    return from ? from->Load<T>(name) : nullptr;
}
std::shared_ptr<PCInfo> ResourceManager::GetPCInfo(const std::string& PCInfoName) {
    return AssetFrom<PCInfo>("pc_info", PCInfoName);
}
std::shared_ptr<NPCInfo> ResourceManager::GetNPCInfo(const std::string& NPCInfoName) {
    return AssetFrom<NPCInfo>("npc_info", NPCInfoName);
}
std::shared_ptr<BuffInfo> ResourceManager::GetBuffInfo(const std::string& BuffName) {
    return AssetFrom<BuffInfo>("buff_info", BuffName);
}
std::shared_ptr<SkillInfo> ResourceManager::GetSkillInfo(const std::string& SkillName) {
    return AssetFrom<SkillInfo>("skill_info", SkillName);
}
std::shared_ptr<AudioClip> ResourceManager::GetAudioClip(const std::string& ClipName) {
    return AssetFrom<AudioClip>("audio_clip", ClipName);
}
std::shared_ptr<Sprite> ResourceManager::GetSprite(const std::string& Name, AtlasType Type) {
    // Null means a type other than these two, an atlas that isn't filled yet, or an unknown name.
    const std::shared_ptr<SpriteAtlas> atlas = Type == AtlasType::BundleUIAtlas     ? BundleUIAtlas
                                               : Type == AtlasType::BundleIconAtlas ? BundleIconAtlas
                                                                                    : nullptr;
    return atlas ? atlas->Find(Name) : nullptr;
}

Ref<SceneObject> ResourceManager::TemplateFrom(const std::string& pack, const std::string& name) {
    // The pack belongs to the key because two packs may use one name: "pc_model/a" and
    // "npc_model/a" are separate entries.
    const std::string key = pack + "/" + name;
    // Callers share this object, so whoever changes it changes it for later callers too.
    if (const Ref<SceneObject> known = templates.Get(key)) return known;
    const std::shared_ptr<ObjectTemplate> found = AssetFrom<ObjectTemplate>(pack, name);
    if (!found) return nullptr;
    Ref<SceneObject> shelf = Object().FindChild("Templates"); // hidden, so that nothing on it begins to live
    if (!shelf) {
        shelf = SceneObject::Create("Templates", &Object());
        shelf->SetActive(false);
    }
    // Make gets just the name, so the layout must be registered under it beforehand.
    Templates::SetLayout(name, found->Layout);
    const Ref<SceneObject> made = Templates::Make(name, shelf);
    templates.Set(key, made);
    return made;
}
Ref<Model> ResourceManager::ModelFrom(MODEL_TYPE type, const std::string& name) {
    // Any type besides PC and NPC ends up in pet_model.
    const char* const pack = type == MODEL_TYPE::PC ? "pc_model" : type == MODEL_TYPE::NPC ? "npc_model" : "pet_model";
    const Ref<SceneObject> made = TemplateFrom(pack, name);
    const Ref<Model> model = made ? made->GetComponent<Model>() : nullptr;
    // The template is kept between calls, so this check stops SetFigure from running again once a
    // Figure is there. The search is told to include inactive parts, since everything on the shelf
    // is inactive.
    if (model && !made->GetComponentInChildren<Figure>(true)) model->SetFigure(type, name);
    return model;
}
