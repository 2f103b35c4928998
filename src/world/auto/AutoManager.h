// Uses what the player has set to be used automatically: potions, quick-slot items and skills, guardians and
// transforms.
#pragma once

#include "engine/Component.h"

class AutoManager : public Component {
public:
    // --- (AutoManager.cpp)
    void AutoStart();
    Routine _AutoStart();
    void SetAutoPlay(); // takes over the settings of auto-hunting
    void SetMainHpItemUnique();
    void SetMainMpItemUnique();
    void QuickSlotAuto();
    void BujeogAndQuickSlotAuto() { QuickSlotAuto(); }
    int SkillCheck(); // the first automatic skill that can be cast now, or 0
    bool AutoSkillAbleCheck();
    void SuhoAutoRelease();
    void TransformAutoRelease();

    uint64_t MainHpItemUnique = 0, MainMpItemUnique = 0; // the potions; 0: none
    bool bAuto = false;
    RunningRoutine CoAutoStart;
    float nextSinsuSendTime = 0, nextTransformSendTime = 0; // game time
};
