// The current play: the own character's stats, its counters and locks, and what the player wants to see in the field.
// It lives as long as the client; entering with another character only changes its values.
#pragma once

#include "engine/Containers.h"
#include "game/player/Shortcuts.h"
#include "game/player/Stat.h"

struct VillainData;
struct csBuff_Villain;
struct csSinsu_ApplyInfo;
struct csTransform_ApplyInfo;
enum class GENDER_TYPE : int32_t;
enum class JOB_TYPE : int32_t;

class PlayData {
public:
    PlayData();

    Stat _Stat;
    Shortcuts _Shortcuts;

    uint32_t CharUnique = 0;
    JOB_TYPE _Job{};
    GENDER_TYPE _Gender{};
    int _CurrentEpisode = 0;

    // --- Player killing
    int killCnt = 0, tendency = 0, exConvictCnt = 0;
    std::shared_ptr<csBuff_Villain> _VillainDebuff;
    List<std::shared_ptr<VillainData>> _VillainList; // the wanted
    int _MyVillainRank = 0;                          // the own place among them

    // --- Soul fires
    int _SoulFireCount = 0, _NeedSoulFire = 0;
    Array<int, 10> _SoulFireList;
    Array<uint8_t, 240> _SoulFireEnchantInfoList;
    int _SoulFireDetail = 0;
    bool _SoulFireOn = false;
    bool CheckSoulFire() const { return _SoulFireCount < _NeedSoulFire; } // more are needed

    // --- Combat power by content; the last is the whole
    Array<int, 16> _ContentsPower;

    // --- Presets, last choices, and moments of real time until which something is locked
    int _iPresetNumber = 0, _iPresetCount = 2;
    int _LastTransform = 0, _LastSuho = 0;
    float _PresetCooltime = 0, _RideButtonCool = 0, _SerchButtonCool = 0, _MoveCool = 0;
    std::shared_ptr<csTransform_ApplyInfo> TransformInfo;
    std::shared_ptr<csSinsu_ApplyInfo> SinsuInfo;

    // --- Windows that the server keeps shut, by their number
    Array<bool, 200> _UILock;

    // --- What the field shows: 1 or 0
    bool _IsCameraShake = true;
    float _CameraShakeValue = 1;
    int _IsTerrain = 1, _IsTerrainDetail = 1, _IsMapObject = 1, _IsShadow = 1, _IsPostProcessing = 1, _IsEffect = 1;
    int _IsNPCModel = 1, _IsPCModel = 1, _IsSinsuModel = 1, _IsHorseModel = 1;
    // These say the opposite, 1 for what the player has hidden: Settings::Transform_Off and its like.
    uint32_t _IsTransformModel = 0, _IsSkillEffect = 0, _IsSinsu = 0;
    bool IsSinsuModel() const { return _IsSinsuModel != 0 && _IsSinsu == 0; }
    bool ShowsTransforms() const { return _IsTransformModel == 0; }
    bool ShowsSkillEffects() const { return _IsSkillEffect != 1; }
};
