// Uses what the player has set to be used automatically: potions, quick-slot items and skills, guardians and
// transforms.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class ItemLiveData_New;
class _TextData_SKillInfo_New;
enum class ItemDetailType : int32_t;
struct SettingField;

class AutoManager : public Component {
public:
    // --- The check that runs from the start of the map on
    void AutoStart();
    Routine _AutoStart();
    void SetAutoPlay(); // takes over the settings of auto-hunting
    void SetMainHpItemUnique();
    void SetMainMpItemUnique();
    static std::string GoneText(int potion); // says who sells it
    // The strongest of the potion's kind in the bag that the player may drink; 0: none, or none that is stronger.
    static int StrongestLike(int potion, bool isStronger);
    void QuickSlotAuto();
    void BujeogAndQuickSlotAuto() { QuickSlotAuto(); }

    // --- Places of both bars, numbered as messages do
    struct AutoSkill {
        int Place, Skill;
    };
    static List<AutoSkill> AutoSkills();         // those in use whose skill casts itself
    static void SetAutoUse(int place, int type); // an SP_QuickSlot_Auto_Type
    static Handlers<int> AutoUseChanged;
    static Handlers<int> SkillCast; // from there
    void PauseSkills();             // until the own character's curse has ended

    // --- Skills, guardians and transforms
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
    // What is drunk for life, or for energy.
    struct Drink {
        int Potion;                             // by its index; 0 none
        uint64_t& Held;                         // the one in the bag
        int& Left;                              // when last looked at
        int64_t Now, Most;                      // of life or energy
        const SettingField &IsWanted, &Percent; // by the player, and below which part
    };
    void DrinkWhenLow();
    void DrinkWhenLow(const Drink& drink);
    static void LookForMore(const Drink& drink); // what was in the bag is gone
    static void WarnOfFew(const Drink& drink, int count);
    void WarnOfEmptyEnergy(); // once, until there is enough again
    void ResumeSkills();
    void UseItem(const ItemLiveData_New& item);
    // One request at a time, and only for who has none yet.
    void CallLastGuardian();
    void TransformAgain();
    bool IsForNow(const _TextData_SKillInfo_New& skill); // it would do some good, cast from its slot
    void ReleaseAuto(ItemDetailType type);

    int lifePotionsLeft = 0, energyPotionsLeft = 0;
    bool isToldOfEnergy = false;
    List<AutoSkill> paused; // until a curse has ended
};
