// Uses what the player has set to be used automatically: potions, quick-slot items and skills, guardians and
// transforms.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class ItemLiveData_New;
class _TextData_SKillInfo_New;
struct QuickSlot_Info;
enum class ItemDetailType : int32_t;

class AutoManager : public Component {
public:
    // --- (AutoManager.cpp)
    void AutoStart();
    Routine _AutoStart();
    void SetAutoPlay(); // takes over the settings of auto-hunting
    void SetMainHpItemUnique();
    void SetMainMpItemUnique();
    void QuickSlotAuto();
    static void SetAutoUse(int place, int type); // of the bar; 1: by itself
    static Handlers<int> AutoUseChanged;         // there
    static Handlers<int> SkillCast;              // from that place of the bar
    void BujeogAndQuickSlotAuto() { QuickSlotAuto(); }
    int SkillCheck(); // the first automatic skill that can be cast now, or 0
    bool AutoSkillAbleCheck();
    void SuhoAutoRelease();
    void TransformAutoRelease();

    uint64_t MainHpItemUnique = 0, MainMpItemUnique = 0; // the potions; 0: none
    bool bAuto = false;
    RunningRoutine CoAutoStart;
    int setPer = 0, curPer = 0;                             // of the potion checked last
    float nextSinsuSendTime = 0, nextTransformSendTime = 0; // game time

private:
    void DrinkWhenLow(bool isMp);
    void UseItem(const ItemLiveData_New& item);
    // What can be cast now from an automatic slot; null without. onlyAttacks leaves out what the slots cast themselves.
    const _TextData_SKillInfo_New* ReadySkill(const QuickSlot_Info& slot, bool onlyAttacks);
    void ReleaseAuto(ItemDetailType type);
};
