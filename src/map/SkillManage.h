// Shows skills in the field: an effect on who casts, one that flies, one where it hits and one on whom, with their
// sounds and the shake of the camera. What each looks like is told by the skill's description.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Maps.h"

class SkillInfo;
class SpecialSkillInfo;

// A step of a skill that somebody uses, as its effects show it.
struct SkillStep {
    int Level = 1, Proficiency = 0;
    int Type = 0; // an SP_Skill::Step, of which the last one shows nothing
    uint32_t Who = 0, Target = 0;
    float LetsGoAfter = 0, Flight = 0; // seconds: until the animation lets go, and of the flight
    float Distance = 0;                // that it flies
};

class SkillManage : public Component {
public:
    // Descriptions; none when the tables or the content don't know them.
    std::shared_ptr<SkillInfo> GetSkillInfo(int skillID, int iSkillLevel);
    std::shared_ptr<SkillInfo> GetSkillInfo(const std::string& Name);
    std::shared_ptr<SpecialSkillInfo> GetSpecialSkillInfo(int skillID); // of a state

    void SkillEff(int sid, const SkillStep& step); // only with the target in the field
    void SkillEff(const std::shared_ptr<SkillInfo>& sid, const SkillStep& step);
    void SpecialSkillEff(int sid, const SkillStep& step); // of a state
    void SkillShake(float Delay, float Range);            // of the camera

    static bool AreHidden();                           // the player has switched them off
    static uint32_t GetSetting_Simplify_SkillEffect(); // 0 no, 1 on castle maps, 2 and 3 everywhere
    // Whether the skills of that character look plainer. Those of the own one never do.
    static bool bUse_Simplify_SkillEffect(uint32_t ui32who);

    SkillManage() : Component(Steps::None) {}

private:
    // One use of a skill, as each of its effects needs it.
    struct Use;
    void CastEff(const Use& use, float wait);
    void ShotEff(const Use& use, float wait);
    struct StageOnBody;
    void ShowOnBody(const Use& use, const StageOnBody& stage, float wait);
    void TargetEff(const Use& use, float wait);
    void TargetEff_Base_New(Use use, float wait);
    void ShakeAround(const Use& use, float wait);
    Routine Show(Use use, StageOnBody stage, float wait);
    Routine ShowOnTarget(Use use, float wait);
    Routine Fly(Use use, float wait, float time);

    Dictionary<std::string, std::shared_ptr<SkillInfo>> Str_skillEffInfoDic;
    Dictionary<std::string, std::shared_ptr<SpecialSkillInfo>> SpecialSkillEffInfoDic;
};
