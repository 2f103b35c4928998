// The loaded content that is no table: sounds, sprite atlases and the open content packs. The loader fills it at start,
// and it is kept as long as the client runs.
#pragma once

#include "engine/Containers.h"

class ContentPack;
class SpriteAtlas;
struct AudioClip;

// A clip that was loaded on demand. Those not used for long make room for others.
struct AudioData {
    std::shared_ptr<AudioClip> audioClip;
    float useTime = 0; // of its last use: seconds since the start
};

class DataHolder {
public:
    static DataHolder& Instance();

    // What follows every change of the scene (boot/SceneLoaded.cpp): ends the tutorial that was left open, and sets off
    // the main quest once.
    void InitQuestClick();
    bool bCheck = false; // the first scene is loaded

    // --- Sounds by name
    Dictionary<std::string, std::shared_ptr<AudioClip>> m_dicHold_AudioClip;
    Dictionary<std::string, AudioData> m_dicHold_AudioClip_Bundle; // loaded on demand
    Dictionary<std::string, bool> m_dicHold_AudioClip_CoolTime;    // asked for, found or not

    // --- Sprites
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

    // Where each pack and each atlas is held, by its name in the pack list and in the pack of atlases.
    static const Dictionary<std::string, std::shared_ptr<ContentPack> DataHolder::*>& PackPlaces();
    static const Dictionary<std::string, std::shared_ptr<SpriteAtlas> DataHolder::*>& AtlasPlaces();

    Dictionary<std::string, bool> mapInfoDic; // scenes that were loaded before, by name

private:
    DataHolder() = default;
};
