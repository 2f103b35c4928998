// Shows skills in the field.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SkillInfo;

class SkillManage : public Component {
public:
    // How a skill shows at a level; none when the tables or the content don't know it.
    std::shared_ptr<SkillInfo> GetSkillInfo(int skillID, int iSkillLevel);
    // Type 0 is the phase of who casts it, 1 that of the target. Times are seconds: until the animation lets go, and of
    // the flight.
    void SkillEff(int sid, int slv, int Proficiency, int type, uint32_t who, uint32_t target, float fAnimT,
                  float fMoveT, float fFlyDistance);
    void SkillShake(float delay, float range); // of the camera

private:
    Dictionary<std::string, std::shared_ptr<SkillInfo>> Str_skillEffInfoDic;
};
