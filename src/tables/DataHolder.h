// Holds all loaded content except tables: sounds, sprite atlases and the open content packs. The loader fills it at
// start, and it is kept as long as the client runs.
#pragma once

#include "engine/Containers.h"

class ContentPack;
class SpriteAtlas;
struct AudioClip;
struct Sprite;

// A sound that was loaded on demand. When there are too many, those that weren't used for long are removed.
struct AudioData {
    std::shared_ptr<AudioClip> audioClip;
    float useTime = 0; // when the sound was last used, in seconds since the start
};

class DataHolder {
public:
    static DataHolder& Instance();

    // --- Sounds by name
    // From the sound pack, and music that was fetched in a pack of its own. They stay until the client ends.
    Dictionary<std::string, std::shared_ptr<AudioClip>> m_dicHold_AudioClip;
    // Effects that were fetched in packs of their own. GameSounds drops those that weren't heard for long.
    Dictionary<std::string, AudioData> m_dicHold_AudioClip_Bundle;
    // The names of both kinds that were already asked for, whether they were found or not.
    Dictionary<std::string, bool> m_dicHold_AudioClip_CoolTime;

    // --- Sprites. BgAtlas stays empty: no pack has it
    std::shared_ptr<SpriteAtlas> MapAtlas, PictureUIAtlas, ItemIcon_BigAtlas, BgAtlas, BundleIconAtlas, BundleUIAtlas,
        BundleBaseScreenAtlas, BundleTransform, BundleSinsu, BundleDogam, BundleMapae, BundleMunpamark, BundleSkill,
        BundleSlotUI, BundleNonSlice, BundleSlice, BundleCastle;

    // --- Packs
    std::shared_ptr<ContentPack> AssetBundle_Image, AssetBundle_Audio, AssetBundle_LoginBgEffects, AssetBundle_MapInfo,
        AssetBundle_NPCInfo, AssetBundle_NPCSkillInfo, AssetBundle_PCParts, AssetBundle_PetInfo, AssetBundle_SkillInfo,
        AssetBundle_BuffInfo, AssetBundle_Prefabs, AssetBundle_Prefab_Cashstore, AssetBundle_Prefab_Spine,
        AssetBundle_Prefab_Map, AssetBundle_Prefab_Effect, AssetBundle_PCModel, AssetBundle_NPCModel,
        AssetBundle_PetModel, AssetBundle_HorseModel, AssetBundle_ItemModel, AssetBundle_PoolingObject,
        AssetBundle_MapInfoControl, AssetBundle_UIConPrefab, AssetBundle_CharBGEffects, AssetBundle_CameraActionInfo;

    // A large picture from the pack "image" by its name, the same each time. Null if the pack doesn't have it.
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey) const;
    std::shared_ptr<Sprite> GetRandomSprite() const; // one of the pictures "Loading_1" to "Loading_4"

    // The member that holds each pack or atlas, by the name that the list of packs or the pack of atlases uses.
    static const Dictionary<std::string, std::shared_ptr<ContentPack> DataHolder::*>& PackPlaces();
    static const Dictionary<std::string, std::shared_ptr<SpriteAtlas> DataHolder::*>& AtlasPlaces();

    Dictionary<std::string, bool> mapInfoDic; // the names of the scenes that the player has seen so far

private:
    DataHolder() = default;
};
