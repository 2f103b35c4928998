// The own character's stats, counters and locks, and which parts of the field the player wants to see. GameMain makes
// it once; when another character enters the game, only the values change.
#pragma once

#include "engine/Containers.h"
#include "game/player/Shortcuts.h"
#include "game/player/Stat.h"
#include "protocol/enums/GrowthLimits.h"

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
    int _CurrentEpisode = 0; // of the main quest, from 1

    // --- Player killing
    int killCnt = 0;      // how many players the character has killed
    int tendency = 0;     // the points of its standing; PC::tendecy is the grade that follows from them
    int exConvictCnt = 0; // how often it was sent into exile
    std::shared_ptr<csBuff_Villain> _VillainDebuff;
    List<std::shared_ptr<VillainData>> _VillainList; // the wanted players
    int _MyVillainRank = 0;                          // the own character's place in the list of the wanted

    // --- Soul fires
    int _SoulFireCount = 0, _NeedSoulFire = 0; // the player's points, and how many the fires use that are switched on
    Array<int, Limits::RoomForFires> _SoulFireList; // the level of each fire; 0: it hasn't been lit yet
    // The levels of the fires' slots, as SP_SOULFIRE_INFO has them: see protocol/SoulFires.h.
    Array<uint8_t, Limits::RoomForFires * Limits::RoomForFireSteps> _SoulFireEnchantInfoList;
    int _SoulFireDetail = 0;  // which fires are switched on, see SoulFires.h
    bool _SoulFireOn = false; // they burn now
    bool CheckSoulFire() const { return _SoulFireCount < _NeedSoulFire; } // whether there are too few points

    // --- Combat power by where it comes from (PowerOf); the last entry is the sum
    Array<int, 16> _ContentsPower;
    int CombatPower() const; // all of it, for whatever shows it or asks for it

    // --- Presets, last choices, and locks: each lock holds the real time at which it ends
    int _iPresetNumber = 0, _iPresetCount = 2;
    int _LastTransform = 0, _LastSuho = 0;
    float _PresetCooltime = 0, _RideButtonCool = 0, _SerchButtonCool = 0, _MoveCool = 0;
    std::shared_ptr<csTransform_ApplyInfo> TransformInfo;
    std::shared_ptr<csSinsu_ApplyInfo> SinsuInfo;

    // --- Windows that the server has locked, by their number
    Array<bool, 200> _UILock;

    // --- Which parts of the field are shown
    bool _IsCameraShake = true;  // taken from the settings, as the next one
    float _CameraShakeValue = 1; // 0 to 1
    // Switches for developers (SettingCon_Test): 1 or 0.
    int _IsTerrain = 1, _IsTerrainDetail = 1, _IsMapObject = 1, _IsShadow = 1, _IsPostProcessing = 1, _IsEffect = 1;
    int _IsNPCModel = 1, _IsPCModel = 1, _IsSinsuModel = 1, _IsHorseModel = 1;
    bool IsSinsuModel() const; // whether guardians are shown: both that switch and the player's setting allow it
};
