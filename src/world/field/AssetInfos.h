// Descriptions of bodies and of the looks of buffs, as content packs hold them. The values here are those of a new
// record.
#pragma once

#include "engine/Containers.h"
#include "engine/ContentPack.h"
#include "engine/Math.h"
#include "game/enums/Maps.h"
#include "game/enums/World.h"

// One effect with its sound. Times are seconds.
struct EffectData {
    std::string ShotEff_Obj; // name of its template
    bool bShotEff_Attach = false, bShotEff_Rotation = false;
    SKILL_EFFECT_POS ShotEff_Pos{};
    float ShotEfff_DelayTime = 0, ShotEff_LifeTime = 0;
    std::string ShotSound_Clip;
    float ShotSound_Delay = 0;
    SKILL_TARGET Skill_Target{};
};

struct TargetEffectData : EffectData {
    float TargetEfff_DelayTime_After_EffectOn = 0;
};

class BuffInfo {
public:
    // One strength of the buff; there are three.
    struct Look {
        EffectData _effectData;
        TargetEffectData _TargeteffectData;
        bool _IsShake = false;
        float _ShakeDelay = 0, _ShakeRange = 0;
    };
    Array<Look, 3> Levels;
};

class PCInfo {
public:
    static constexpr std::string_view PackType = "pc";
    static std::shared_ptr<PCInfo> FromPack(const PackEntry& entry); // (AssetInfos.cpp)

    int Index = 0;
    Vector3 topPos, centerPos, botPos;
    List<float> Attack_Timing = List<float>::Sized(10, 0.5f);
    float move_Timing = 1, Walking_Timing = 1;
    bool IsIdleing = true;
    float IdleingTime = 1.5f;
    Vector2 offSet, size;
    Vector2 Collider_offSet_fly, Collider_size_fly;
    float offSet_BodyX = 0, offSet_BodyY = 0.18f;
    int TileSize = 0, BodySize = 0;
    float UpScale = 1;
};

class NPCInfo {
public:
    static constexpr std::string_view PackType = "npc";
    static std::shared_ptr<NPCInfo> FromPack(const PackEntry& entry); // (AssetInfos.cpp)

    int Index = 0; // the key of its row in the NPC table
    Vector3 topPos, centerPos, botPos;
    float dieEffectSize = 1, respawnEffectSize = 1;
    std::string dieEffectName = "ETC_EFF_Die", respawnEffectName = "ETC_EFF_Respawn";
    List<float> Attack_Timing = List<float>::Sized(10, 0.5f);
    float Move_Timing = 1, Walking_Timing = 1;
    bool IsIdleing = true;
    float IdleingTime = 1.5f, _MoveAniSpeed = 1;
    Vector2 offSet, size;
    Vector3 center{0, 1, 0};
    float radius = 1, height = 2;
    float offSet_BodyX = 0, offSet_BodyY = 0.18f;
    int TileSize = 0, BodySize = 0;
    bool bOutLine = false; // can't be selected
};

class PetInfo {
public:
    static constexpr std::string_view PackType = "pet";
    static std::shared_ptr<PetInfo> FromPack(const PackEntry& entry); // (AssetInfos.cpp)

    int Index = 0;
    float move_Timing = 1, Walking_Timing = 1;
    bool IsFlying = false, IsIdleing = true;
    float IdleingTime = 1.5f;
    Vector3 centerPos;
};
