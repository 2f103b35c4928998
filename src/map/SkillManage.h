// Shows skills in the field: effects on the caster, in flight and on the target, with their sounds and the shake of the
// camera. The skill's description (SkillInfo) says what each looks like.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Maps.h"

class SkillInfo;
class SpecialSkillInfo;

// One step in the use of a skill: what its effects need to know.
struct SkillStep {
    int Level = 1, Proficiency = 0;
    int Type = 0; // an SP_Skill::Step; HitsPlainly shows nothing
    uint32_t Who = 0, Target = 0;
    // Seconds: how long the animation takes to release the skill, and how long that flies.
    float LetsGoAfter = 0, Flight = 0;
    float Distance = 0; // how far the skill flies, in units of the world
};

class SkillManage : public Component {
public:
    // The description of a skill's effects; null when the tables or the content don't have it.
    std::shared_ptr<SkillInfo> GetSkillInfo(int skillID, int iSkillLevel);
    std::shared_ptr<SkillInfo> GetSkillInfo(const std::string& Name);
    std::shared_ptr<SpecialSkillInfo> GetSpecialSkillInfo(int skillID); // for a state, such as stunned

    void SkillEff(int sid, const SkillStep& step); // does nothing when the target isn't in the field
    void SkillEff(const std::shared_ptr<SkillInfo>& info, const SkillStep& step);
    void SpecialSkillEff(int sid, const SkillStep& step); // for a state, such as stunned
    void SkillShake(float Delay, float Range);            // shakes the camera, after so many seconds

    static bool AreHidden(); // whether the player has switched the effects of skills off
    // Where the player sees plain effects; 3 also means everywhere.
    enum PlainEffects : uint32_t { Never = 0, OnCastleMaps = 1, Everywhere = 2 };
    static uint32_t GetSetting_Simplify_SkillEffect();
    // Whether this character's skills show the plain effects. The player's own skills never do.
    static bool bUse_Simplify_SkillEffect(uint32_t ui32who);

    SkillManage() : Component(Steps::None) {}

private:
    // What the effects of one use of a skill need to know.
    struct Use;
    struct StageOnBody;
    void ShowBeginning(const Use& use, const SkillStep& step);
    void ShowHit(const Use& use, const SkillStep& step);
    void CastEff(const Use& use, float wait);
    void ShotEff(const Use& use, float wait);
    void TargetEff(const Use& use, float wait);
    void TargetEff_Base_New(Use use, const SkillStep& step, float wait);
    void ShakeAround(const Use& use, float wait);
    void ShowIfAny(const Use& use, const StageOnBody& stage, float wait); // some skills have no such stage
    Routine Show(Use use, StageOnBody stage, float wait);
    Routine Fly(Use use, float wait, float time);

    Dictionary<std::string, std::shared_ptr<SkillInfo>> Str_skillEffInfoDic;
    Dictionary<std::string, std::shared_ptr<SpecialSkillInfo>> SpecialSkillEffInfoDic;
};
