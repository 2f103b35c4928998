// Descriptions of bodies and of the looks of buffs, as content packs hold them. The values here are the defaults. Times
// are seconds, and places are units of the world from the feet, if nothing else is said.
#pragma once

#include "engine/Containers.h"
#include "engine/ContentPack.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/World.h"

class Character;
class EffectEndEvent;

constexpr int BetterLookFrom = 10; // the level from which on skills and buffs look better

// One effect with its sound.
struct EffectData {
    std::string ShotEff_Obj;        // name of its template
    bool bShotEff_Attach = false;   // it moves with the character
    bool bShotEff_Rotation = false; // it is turned like the model
    SKILL_EFFECT_POS ShotEff_Pos{};
    float ShotEfff_DelayTime = 0;
    float ShotEff_LifeTime = 0; // 0: until somebody ends it
    std::string ShotSound_Clip;
    float ShotSound_Delay = 0;   // not used
    SKILL_TARGET Skill_Target{}; // not used
};

// The effect of a buff that lasts.
struct TargetEffectData : EffectData {
    float TargetEfff_DelayTime_After_EffectOn = 0; // how much later it begins if the buff's first effect is shown
};

class BuffInfo {
public:
    static constexpr std::string_view PackType = "buffinfo";
    static std::shared_ptr<BuffInfo> FromPack(const PackEntry& entry);

    // One strength of the buff; there are three.
    struct Look {
        EffectData _effectData;             // once, when the buff comes
        TargetEffectData _TargeteffectData; // as long as the buff lasts
        bool _IsShake = false;              // the camera shakes if the buff comes from the player
        float _ShakeDelay = 0, _ShakeRange = 0;
    };
    Array<Look, 3> Levels;
    const Look& OfLevel(int level) const { return Levels[level < BetterLookFrom ? 0 : 1]; } // the third isn't used
};

// How a skill shows: on who casts it, on its way, where it hits and on whom.
class SkillInfo {
public:
    static constexpr std::string_view PackType = "skillinfo";
    static std::shared_ptr<SkillInfo> FromPack(const PackEntry& entry);

    virtual ~SkillInfo() = default;
    // Whether the target already has this effect, and must not get it twice.
    virtual bool CheckAlreadyHasEff(uint32_t /*Target*/) const { return false; }
    // The target keeps the effect as long as it is under the skill's influence.
    virtual bool CheckNeedCharacterManaged() const;
    virtual void GiveTo(Character& target, const Ref<EffectEndEvent>& effect) const;

    struct Stage {
        std::string Obj; // name of its template
        // The TargetEff of a skill that gives a buff needs a LifeTime, or it vanishes at once; what lasts as long as
        // the buff is the BuffInfo's.
        float DelayTime = 0, LifeTime = 0;
        std::string Sound_Clip;
        float Sound_Delay = 0;
    };
    struct Tier {
        Stage CastingEff, ProjectileEff, ShotEff, TargetEff;
        float SkillDamage_DelayTime = 0;
        SKILL_SHAKE CameraShake{}; // the stage that shakes the camera
        float ShakeDelay = 0, ShakeRange = 0;
    };
    // From BetterLookFrom on, skills look still better with a proficiency of 10.
    const Tier& TierOf(int level, int proficiency) const {
        return Tiers[level < BetterLookFrom ? 0 : proficiency < 10 ? 1 : 2];
    }

    int _Skill_Index = 0;
    SKILL_EFFECT_TYPE2 _CastingEff_Type{}, _ShotEff_Type{}, _TargetEff_Type{};
    SKILL_EFFECT_TYPE1 _ProjectileEff_Type{};
    SKILL_EFFECT_POS _CastingEff_Pos{}, _ShotEff_Pos{}, _TargetEff_Pos{};
    SKILL_ANIMATION _SkillAnimation{};
    SKILL_TARGET _Skill_Target{}; // not used
    Array<Tier, 3> Tiers;
};

// The same for a state, such as a stun.
class SpecialSkillInfo : public SkillInfo {
public:
    static constexpr std::string_view PackType = "specialskillinfo";
    static std::shared_ptr<SpecialSkillInfo> FromPack(const PackEntry& entry);

    bool CheckAlreadyHasEff(uint32_t Target) const override; // also true if it is no longer in that state
    bool CheckNeedCharacterManaged() const override;
    void GiveTo(Character& target, const Ref<EffectEndEvent>& effect) const override;
};

// The body of a player, in his own look or transformed.
class PCInfo {
public:
    static constexpr std::string_view PackType = "pcinfo";
    static std::shared_ptr<PCInfo> FromPack(const PackEntry& entry);

    int Index = 0;
    Vector3 topPos, centerPos, botPos;            // the points of the body where effects and messages appear
    float move_Timing = 1, Walking_Timing = 1;    // factors for the speed of its animations
    bool IsIdleing = true;                        // it moves while it stands idly
    float IdleingTime = 1.5f;                     // for so long, with pauses
    float offSet_BodyX = 0, offSet_BodyY = 0.18f; // how far the figure is moved aside and up
    float UpScale = 1;                            // the size of the figure
    // The middle and the size of the area that takes touches, on foot and up on a mount.
    Vector2 offSet{0, 1}, size{1, 2};
    Vector2 Collider_offSet_fly{0, 1.5f}, Collider_size_fly{1.4f, 3};
};

// The art of something that players wear.
class PCPart {
public:
    static constexpr std::string_view PackType = "pcpart";
    static std::shared_ptr<PCPart> FromPack(const PackEntry& entry);

    std::string Controller; // empty: the art has the name of the part
};

// The body of an NPC or a monster.
class NPCInfo {
public:
    static constexpr std::string_view PackType = "npcinfo";
    static std::shared_ptr<NPCInfo> FromPack(const PackEntry& entry);

    int Index = 0;                     // the key of its row in the NPC table
    Vector3 topPos, centerPos, botPos; // as for players
    float dieEffectSize = 1, respawnEffectSize = 1;
    std::string dieEffectName = "ETC_EFF_Die", respawnEffectName = "ETC_EFF_Respawn";
    float Move_Timing = 1, Walking_Timing = 1; // as for players
    float _MoveAniSpeed = 1;                   // a further factor for the animation of running
    bool IsIdleing = true;                     // as for players, like the next one
    float IdleingTime = 1.5f;
    Vector3 center{0, 1, 0}; // of the capsule that takes touches
    float radius = 1, height = 2;
    float offSet_BodyX = 0, offSet_BodyY = 0.18f;
    int TileSize = 0, BodySize = 0; // tiles around its own: on which nobody else can stand, and on which it can be hit
    bool bOutLine = false;          // can't be selected
};

class PetInfo {
public:
    static constexpr std::string_view PackType = "petinfo";
    static std::shared_ptr<PetInfo> FromPack(const PackEntry& entry);

    int Index = 0;
    float move_Timing = 1;
    bool IsFlying = false;
    bool IsIdleing = true;    // it moves while it rests
    float IdleingTime = 1.5f; // for so long, with pauses
    Vector3 centerPos;
};
