// Gives developer tools models, effects, pictures, sounds and data by their names, also before the game has started. It
// keeps what it has found; null is what no pack has.
//
// Models and effects are hidden templates: SceneObject::Copy makes one that can be seen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BuffInfo;
class ContentPack;
class Model;
class NPCInfo;
class PCInfo;
class SkillInfo;
class SpriteAtlas;
struct AudioClip;
struct Sprite;
enum class AtlasType : int32_t;
enum class MODEL_TYPE : int32_t;

class ResourceManager : public Component {
public:
    static Ref<ResourceManager> Instance; // there is one as soon as a tool was opened

    Ref<Model> GetCharacterModel(const std::string& ModelName) { return ModelFrom(MODEL_TYPE::PC, ModelName); }
    Ref<Model> GetNPCModel(const std::string& ModelName) { return ModelFrom(MODEL_TYPE::NPC, ModelName); }
    Ref<Model> GetSinsuModel(const std::string& ModelName) { return ModelFrom(MODEL_TYPE::PET, ModelName); }
    Ref<SceneObject> GetEffect(const std::string& EffectName) { return TemplateFrom("effect_prefab", EffectName); }
    std::shared_ptr<PCInfo> GetPCInfo(const std::string& PCInfoName);
    std::shared_ptr<NPCInfo> GetNPCInfo(const std::string& NPCInfoName);
    std::shared_ptr<BuffInfo> GetBuffInfo(const std::string& BuffName);
    std::shared_ptr<SkillInfo> GetSkillInfo(const std::string& SkillName);
    std::shared_ptr<AudioClip> GetAudioClip(const std::string& ClipName);
    // From BundleIconAtlas or BundleUIAtlas; the others have none for tools.
    std::shared_ptr<Sprite> GetSprite(const std::string& Name, AtlasType Type);

    // Where it looks, by the names that the list of packs uses. ToolResouceReader fills them.
    Dictionary<std::string, std::shared_ptr<ContentPack>> Packs;
    std::shared_ptr<SpriteAtlas> BundleIconAtlas, BundleUIAtlas;

    ResourceManager() : Component(Steps::None) {}

protected:
    void Created() override { Instance = this; }

private:
    Ref<Model> ModelFrom(MODEL_TYPE type, const std::string& name);
    Ref<SceneObject> TemplateFrom(const std::string& pack, const std::string& name);
    template <typename T>
    std::shared_ptr<T> AssetFrom(const std::string& pack, const std::string& name);

    Dictionary<std::string, Ref<SceneObject>> templates; // by pack and name
};
