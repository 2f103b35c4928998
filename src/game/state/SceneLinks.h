// The managers, pools and scene objects, so that all parts of the game can reach each other.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class AudioSource;
class AutoManager;
class AutoPlay;
class BasicCameraFollow;
class DataInfoManage;
class DirectionArrow3D;
class EffectCreater;
class FadeInOutManager;
class FieldObjectManage;
class GOPoolManager;
class HudManage;
class MapContainer;
class MapManage;
class Material;
class MaterialPoolManager;
class ModelManage;
class MyCharacterEffect;
class NetworkMain;
class NetworkProcess;
class NPCManage;
class ObjectManage;
class PCManage;
class PetManage;
class PlayData;
class PlayerControl;
class PlayUIManager;
class PostProcessManage;
class SceneObject;
class SkillManage;
class UIClickEffManager;
class UIManager;
struct AutoDecompData;
struct GameOption;
struct ReserchData;

struct SceneLinks {
    // --- References to scene objects and assets
    std::shared_ptr<Material> _ClickableMaterialRed, _ClickableMaterialBlue, _PlayerMaterial, _AfterimageMaterial;
    Ref<SceneObject> _PlayerLight; // follows the own character
    Ref<PostProcessManage> _PostProcessManage, _UIPostProcessManage;
    Ref<EffectCreater> _EffectCreater; // effects that the handlers of fights create
    Ref<DirectionArrow3D> _Dir_Arrow;  // points to the player's destination
    Ref<BasicCameraFollow> basicCameraFollow;
    Ref<AudioSource> audioSource; // music and interface sounds
    Ref<AudioSource> voiceAudioSource;

    // --- Managers and sub-objects
    std::shared_ptr<ObjectManage> _ObjectManage; // registry of map objects and their sockets
    std::shared_ptr<DataInfoManage> _DataInfoManage;
    std::shared_ptr<PlayData> _PlayData;
    std::shared_ptr<FieldObjectManage> _FieldObjectManage;
    std::shared_ptr<GameOption> gameOption;
    Ref<PlayerControl> playerControl;
    Ref<AutoPlay> autoPlay;
    Ref<AutoManager> AutoManager_;
    Ref<NetworkMain> networkMain;
    std::shared_ptr<NetworkProcess> networkProcess;
    Ref<PCManage> pcManage;
    Ref<NPCManage> npcManage;
    Ref<PetManage> petManage;
    Ref<MapManage> mapManage;
    Ref<MapContainer> _MapContainer;
    Ref<PlayUIManager> PlayUIManager_; // the older window root
    Ref<UIManager> UIManager_;
    Ref<UIClickEffManager> UIClickEffManager_;
    Ref<FadeInOutManager> FadeInOutManager_;
    Ref<HudManage> _HudManage; // shows damage and the like over the field
    Ref<MyCharacterEffect> MyCharacterEff;
    Ref<SkillManage> SkillManage_;
    std::shared_ptr<ModelManage> _ModelManage;
    std::shared_ptr<ReserchData> _ReserchData;
    std::shared_ptr<AutoDecompData> autoDecompData;

    // --- Object pools and their limits
    Ref<GOPoolManager> PCPoolManager;
    Ref<GOPoolManager> NPCPoolManager, EffectPoolManager, FieldItemPoolManager, PetPoolManager,
        ModelAfterimagePoolManager, MapObjectPoolManager;
    Ref<GOPoolManager> ModelPoolManager, HorseModelPoolManager, ItemModelPoolManager;
    Ref<MaterialPoolManager> MaterialPoolManager_;
    // How many body files are cached at most, and how many remain when the least used ones are dropped.
    int PcInfoLimitedCnt_Total = 0, PcInfoManaged_Dic = 0;
    int PetInfoLimitedCnt_Total = 0, PetInfoManaged_Dic = 0;
};
